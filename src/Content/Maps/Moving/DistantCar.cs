using Slipline.Content.Cars;

namespace Slipline.Content.Maps;

/// <summary>
/// A car of about 140 triangles in one draw call, whose windows, wheels, lamps and livery are only colours. It stands in for
/// cars that are scenery while they are far away.
/// </summary>
internal static class DistantCar
{
    /// <summary>
    /// Sky and Road are never drawn as such; they are only mixed into the paint to imitate
    /// reflections.
    /// </summary>
    private static readonly Color Sky = Color.Hex(0xA8BCD0);
    private static readonly Color Road = Color.Hex(0x484A50);
    private static readonly Color Plastic = Color.Hex(0x2A2C30);
    private static readonly Color Lens = Color.Hex(0x5C646C);
    private static readonly Color TailLamp = Color.Hex(0x6C1210);

    /// <summary>The share of the sky in the paint: what the gloss of the detailed body reflects on average.</summary>
    private const float ReflectionAbove = 0.3f;

    /// <summary>The share of the road in the paint.</summary>
    private const float ReflectionBeside = 0.16f;

    /// <summary>Little light reaches the sides near the ground.</summary>
    private const float Shade = 0.72f;

    /// <summary>
    /// The windscreen runs from z 1.05 at the sill back to 0.2 at the roof. Lean is how much
    /// narrower each side of the cabin is at the roof than at the sill.
    /// </summary>
    private static readonly Shape Saloon = new(
        Skirt: 0.36f,
        Nose: 0.72f,
        Sill: 0.96f,
        Roof: 1.43f,
        Windscreen: (1.05f, 0.2f),
        Tail: (-1.75f, -0.95f),
        WindowsTo: -1.1f,
        Lean: 0.16f
    );
    /// <summary>
    /// Only the rear differs: the roof reaches back to -1.8 instead of -0.95, and the side windows
    /// follow it.
    /// </summary>
    private static readonly Shape Estate = Saloon with { Tail = (-2.12f, -1.8f), WindowsTo = -1.75f };
    /// <summary>
    /// The side windows end at 0.6, which leaves the panel behind them free for the upper print,
    /// from 0.3 back to -2.25. The lower print lies below the sill.
    /// </summary>
    private static readonly Shape Van = new(
        Skirt: 0.54f,
        Nose: 0.95f,
        Sill: 1.2f,
        Roof: 2.27f,
        Windscreen: (1.9f, 1),
        Tail: (-2.58f, -2.5f),
        WindowsTo: 0.6f,
        Lean: 0.1f
    )
    {
        Livery = [new(Color.Hex(0xD8541C), 0.79f, 0.91f, 1.9f, -2.3f), new(Color.Hex(0xBCB8B0), 1.36f, 1.9f, 0.3f, -2.25f)],
    };

    /// <summary>A car seen from its side: heights of skirt, bonnet, window sill and roof, and positions along its length at sill and roof.</summary>
    private sealed record Shape(
        float Skirt,
        float Nose,
        float Sill,
        float Roof,
        (float AtSill, float AtRoof) Windscreen,
        (float AtSill, float AtRoof) Tail,
        float WindowsTo,
        float Lean
    )
    {
        public Print[] Livery { get; init; } = [];
    }

    /// <summary>A rectangle of one colour on both sides, by its heights and its ends along the car.</summary>
    private readonly record struct Print(Color Color, float Low, float High, float Front, float Back);

    /// <summary>A level outline of the body with its corners cut off.</summary>
    private readonly record struct Ring(float Height, float HalfWidth, float Back, float Front, float Corner)
    {
        /// <summary>The eight corners in turn, from the left end of the front to the right.</summary>
        public Vector3 this[int corner]
        {
            get
            {
                // With half width 0.9, ends at 2 and -2 and a corner of 0.25, the corners as (x,
                // z) are 0 (-0.65, 2), 1 (0.65, 2), 2 (0.9, 1.75), 3 (0.9, -1.75), 4 (0.65, -2), 5
                // (-0.65, -2), 6 (-0.9, -1.75) and 7 (-0.9, 1.75). Wall and Lid rely on this order
                // for the direction of their faces.
                var isFront = corner is 0 or 1 or 2 or 7;
                var isEnd = corner is 0 or 1 or 4 or 5;
                var x = HalfWidth - (isEnd ? Corner : 0);
                var z = isEnd ? 0 : Corner;
                return new(corner is >= 1 and <= 4 ? x : -x, Height, isFront ? Front - z : Back + z);
            }
        }
    }

    public static void Build(PropBuilder b, CarBlueprint kind, Color paint)
    {
        // Any blueprint other than the lorry, the estate and the van gets the saloon's shape,
        // scaled only by its own front, back and wheels.
        if (kind == Lorry.Blueprint)
            BuildLorry(b, kind.Body.Front, Color.Lerp(paint, Road, ReflectionBeside));
        else
            BuildCar(
                b,
                kind,
                kind == FamilyCars.Estate ? Estate
                    : kind == Cars.Van.Blueprint ? Van
                    : Saloon,
                paint
            );
        Wheels(b, kind.Wheels);
    }

    private static void BuildCar(PropBuilder b, CarBlueprint kind, Shape shape, Color paint)
    {
        // The sides of the body are put level with the outer faces of the wheels: half the track
        // plus half a wheel's width.
        var (half, front, back) = (kind.Wheels.HalfTrack + kind.Wheels.Width / 2, kind.Body.Front, kind.Body.Back);
        var (above, beside) = (Color.Lerp(paint, Sky, ReflectionAbove), Color.Lerp(paint, Road, ReflectionBeside));
        var cowl = shape.Windscreen.AtSill;
        var (wide, lean) = (half - 0.07f, shape.Lean);

        // Sill and cabin have the same height but different lengths. The sill ring reaches almost
        // to the rear, so its lid forms the boot behind the cabin. Its front is at the cowl, so
        // the wall from nose to sill slopes back and becomes the bonnet, which is why that wall
        // takes the sky's tint.
        Ring skirt = new(shape.Skirt, half, back, front, 0.25f),
            nose = new(shape.Nose, half, back, front - 0.08f, 0.3f),
            sill = new(shape.Sill, wide, back + 0.05f, cowl, 0.1f),
            cabin = new(shape.Sill, wide, shape.Tail.AtSill, cowl, 0.14f),
            roof = new(shape.Roof, wide - lean, shape.Tail.AtRoof, shape.Windscreen.AtRoof, 0.14f);
        b.In(SurfaceKind.Matt, Plastic);
        Wall(b, new(0.2f, half - 0.05f, back + 0.1f, front - 0.1f, 0.3f), skirt, Plastic, Plastic);
        Wall(b, skirt, nose, beside * Shade, beside);
        Wall(b, nose, sill, above, above);
        Lid(b, sill);
        Wall(b, cabin, roof, beside, above);
        Lid(b, roof);

        b.In(SurfaceKind.Glass, 0);
        Pane(OnWindscreen(-0.84f, 0.06f), OnWindscreen(0.84f, 0.06f), OnWindscreen(0.82f, 0.9f), OnWindscreen(-0.82f, 0.9f));
        Pane(OnTail(0.78f, 0.2f), OnTail(-0.78f, 0.2f), OnTail(-0.78f, 0.85f), OnTail(0.78f, 0.85f));
        // Between skirt and nose the front recedes by 0.08. On the saloon this plate starts at
        // height 0.46, where the wall is already 0.022 back, so a plane at 0.02 just clears it.
        b.In(SurfaceKind.Matt, Plastic).Pane(-0.4f, shape.Nose - 0.26f, 0.4f, shape.Nose - 0.1f, front - 0.02f);

        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            b.In(SurfaceKind.Glass, 0);
            BothWays(
                OnSide(side, 0.08f, cowl - 0.18f),
                OnSide(side, 0.08f, shape.WindowsTo - 0.2f),
                OnSide(side, 0.82f, shape.WindowsTo),
                OnSide(side, 0.82f, shape.Windscreen.AtRoof + 0.05f)
            );
            foreach (var (color, low, high, from, to) in shape.Livery)
            {
                b.In(SurfaceKind.Matt, color);
                BothWays(Printed(low, from), Printed(low, to), Printed(high, to), Printed(high, from));
            }

            // Headlights and tail lamps share these ends. The outer one is 0.31 from the side,
            // just within the flat part of the front, which ends 0.3 from the side at the nose
            // ring.
            var (x0, x1) = (side * (half - 0.45f) - 0.14f, side * (half - 0.45f) + 0.14f);
            b.In(SurfaceKind.Matt, Lens).Pane(x0, shape.Nose - 0.17f, x1, shape.Nose - 0.04f, front - 0.02f);
            b.In(SurfaceKind.Matt, TailLamp);
            Pane(new(x1, 0.72f, back - 0.01f), new(x0, 0.72f, back - 0.01f), new(x0, 0.92f, back - 0.01f), new(x1, 0.92f, back - 0.01f));

            // Below the sill the side is upright; above it a print must follow the lean of the
            // cabin. The van's upper print, from 1.36 to 1.9, covers the shares 0.15 to 0.65 of
            // the cabin's height. A print is one flat face, so it should not cross the sill.
            Vector3 Printed(float height, float z) =>
                height < shape.Sill
                    ? new(side * (half + 0.01f), height, z)
                    : OnSide(side, (height - shape.Sill) / (shape.Roof - shape.Sill), z);

            // On the left side the corners run the other way round.
            void BothWays(Vector3 p, Vector3 q, Vector3 r, Vector3 s)
            {
                // Swapping the corners in pairs reverses their direction, so that the mirrored
                // face still points outwards.
                if (side > 0)
                    Pane(p, q, r, s);
                else
                    Pane(q, p, s, r);
            }
        }

        // Points just outside the cabin's walls, at a share of their height.
        Vector3 OnWindscreen(float across, float up) =>
            At(across * (wide - lean * up), up, float.Lerp(shape.Windscreen.AtSill, shape.Windscreen.AtRoof, up) + 0.02f);
        // The half width shrinks with height like the wall's. The tail faces backwards, so its
        // offset is subtracted where the windscreen's is added.
        Vector3 OnTail(float across, float up) =>
            At(across * (wide - lean * up), up, float.Lerp(shape.Tail.AtSill, shape.Tail.AtRoof, up) - 0.02f);
        Vector3 OnSide(float side, float up, float z) => At(side * (wide - lean * up + 0.02f), up, z);
        Vector3 At(float x, float up, float z) => new(x, float.Lerp(shape.Sill, shape.Roof, up) + 0.01f, z);
        void Pane(Vector3 p, Vector3 q, Vector3 r, Vector3 s) => b.Mesh.Face(p, q, r, s);
    }

    /// <summary>Joins two outlines by a wall that is shaded as if it were round.</summary>
    private static void Wall(PropBuilder b, Ring low, Ring high, Color foot, Color top)
    {
        uint first = 0;
        // Nine columns for eight corners: the last repeats corner 0 to close the loop, and the
        // first only provides the start of the first quad.
        for (var i = 0; i <= 8; i++)
        {
            // The sum of the normals of the two adjoining faces, which blends the light across the
            // edge. Adding 7 instead of subtracting 1 keeps the index from going negative.
            var normal = Vector3.Normalize(Facing(i + 7)) + Vector3.Normalize(Facing(i));
            b.Mesh.Color = foot;
            var next = b.Mesh.Point(low[i % 8], normal);
            b.Mesh.Color = top;
            b.Mesh.Point(high[i % 8], normal);
            // Each column adds its foot and then its top, so the top's index is the foot's plus 1.
            // A point added between the two would break the quads.
            if (i > 0)
                b.Mesh.Quad(first, next, next + 1, first + 1);
            first = next;
        }

        // Points outwards because the corners run from left to right along the front. The two
        // rings must not share a corner, or the product is zero and normalizing it gives NaN.
        Vector3 Facing(int i) => Vector3.Cross(low[(i + 1) % 8] - low[i % 8], high[i % 8] - low[i % 8]);
    }

    /// <summary>
    /// Three quads cover the eight corners: the front, the middle and the rear. No colour is set
    /// here, so the lid takes the one that the preceding Wall set last, its top colour.
    /// </summary>
    private static void Lid(PropBuilder b, Ring ring)
    {
        b.Mesh.Face(ring[0], ring[1], ring[2], ring[7]);
        b.Mesh.Face(ring[7], ring[2], ring[3], ring[6]);
        b.Mesh.Face(ring[6], ring[3], ring[4], ring[5]);
    }

    private static void BuildLorry(PropBuilder b, float front, Color paint)
    {
        // Only the front comes from the blueprint; the rest is fixed. The cab fills the length
        // from z 1.7 to the front, and the load's box ends 0.1 behind it.
        const float half = 1.15f;
        const float back = -3.7f;
        const float cab = 1.7f;
        b.In(SurfaceKind.Matt, 0x202124).Block(0.1f - half, 0.45f, back + 0.3f, half - 0.1f, 1.05f, cab, top: false);
        b.In(SurfaceKind.Matt, 0xC8C6BE).Box(-half, 1, back, half, 3.2f, cab - 0.1f);
        // The box's green wave, and the lettering above it.
        b.In(SurfaceKind.Matt, 0x2C7C54);
        foreach (var side in (ReadOnlySpan<float>)[-half - 0.03f, half + 0.03f])
        {
            b.SidePane(side, back + 0.1f, 1.05f, cab - 0.2f, 1.4f);
            b.SidePane(side, back + 1.9f, 2.2f, cab - 0.6f, 2.6f);
        }
        b.In(SurfaceKind.Matt, Plastic).Block(0.02f - half, 0.42f, cab, half - 0.02f, 0.85f, front + 0.03f);
        b.In(SurfaceKind.Matt, paint).Frustum(0.85f, -half, half, cab, front, 2.5f, 0.06f, cab, front - 0.35f);
        b.Frustum(2.5f, 0.1f - half, half - 0.1f, cab, front - 0.45f, 3.15f, 0.06f, cab, cab + 0.15f);
        // The glass is one shell around the cab, slightly larger than it at these heights, so that
        // it shows as windscreen and side windows at once.
        b.In(SurfaceKind.Glass, 0)
            .Frustum(1.55f, 0.02f - half, half - 0.02f, cab + 0.5f, front - 0.1f, 2.3f, 0.04f, cab + 0.5f, front - 0.28f);
    }

    private static void Wheels(PropBuilder b, WheelSet wheels)
    {
        foreach (var (place, radius, width) in wheels.All)
        {
            var side = MathF.Sign(place.X);
            // A disc faces positive z. It is first turned by a quarter to the left or right, by
            // the sign of x, and then moved 0.02 beyond the wheel's outer face, so that the body
            // does not hide it.
            b.Place =
                Matrix4x4.CreateRotationY(side * MathF.PI / 2)
                * Matrix4x4.CreateTranslation(place with { X = place.X + side * (width / 2 + 0.02f) });
            b.In(SurfaceKind.Matt, 0x17181A).Disc(Vector3.Zero, radius, 8);
            b.In(SurfaceKind.Matt, 0x74787E).Disc(new(0, 0, 0.02f), radius * 0.62f, 5);
        }
        // Otherwise the next shape would be turned and moved like the last wheel.
        b.Place = Matrix4x4.Identity;
    }
}
