using Slipline.Content.Cars;

namespace Slipline.Content.Maps;

/// <summary>
/// A car of about 80 triangles in one draw call, whose windows, wheels and lamps are only colours. It stands in for cars that
/// are scenery while they are far away.
/// </summary>
internal static class DistantCar
{
    private static readonly Color Sky = Color.Hex(0xA8BCD0);

    /// <summary>The share of the sky in the paint: what the gloss of the detailed body reflects on average.</summary>
    private const float Reflection = 0.2f;

    private static readonly Shape Saloon = new(0.76f, 0.98f, 1.44f, Windscreen: (1.05f, 0.2f), Tail: (-1.75f, -0.95f), WindowsTo: -1.1f);
    private static readonly Shape Estate = Saloon with { Tail = (-2.12f, -1.8f), WindowsTo = -1.75f };
    private static readonly Shape Van = new(0.95f, 1.2f, 2.25f, Windscreen: (1.9f, 1), Tail: (-2.58f, -2.5f), WindowsTo: 0.6f);

    /// <summary>A car seen from its side: heights of bonnet, window sill and roof, and positions along its length at sill and roof.</summary>
    private sealed record Shape(
        float Nose,
        float Sill,
        float Roof,
        (float AtSill, float AtRoof) Windscreen,
        (float AtSill, float AtRoof) Tail,
        float WindowsTo
    );

    public static void Build(PropBuilder b, CarBlueprint kind, Color paint)
    {
        var color = Color.Lerp(paint, Sky, Reflection);
        if (kind == Lorry.Blueprint)
            BuildLorry(b, kind.Body.Front, color);
        else
            BuildCar(
                b,
                kind,
                kind == FamilyCars.Estate ? Estate
                    : kind == Cars.Van.Blueprint ? Van
                    : Saloon,
                color
            );
        Wheels(b, kind.Wheels);
    }

    private static void BuildCar(PropBuilder b, CarBlueprint kind, Shape shape, Color paint)
    {
        var (half, front, back) = (kind.Wheels.HalfTrack + kind.Wheels.Width / 2, kind.Body.Front, kind.Body.Back);
        b.In(SurfaceKind.Matt, paint);
        // The bonnet rises to the windscreen; behind it the body is level.
        var cowl = shape.Windscreen.AtSill;
        b.Block(-half, 0.22f, back, half, shape.Nose, front, top: false);
        b.Frustum(shape.Nose, -half, half, back, front, shape.Sill, 0.05f, back + 0.05f, cowl);
        const float lean = 0.16f;
        var wide = half - 0.07f;
        b.Frustum(shape.Sill, -wide, wide, shape.Tail.AtSill, cowl, shape.Roof, lean, shape.Tail.AtRoof, shape.Windscreen.AtRoof);

        b.In(SurfaceKind.Glass, 0);
        Pane(OnWindscreen(-0.88f, 0.06f), OnWindscreen(0.88f, 0.06f), OnWindscreen(0.88f, 0.88f), OnWindscreen(-0.88f, 0.88f));
        Pane(OnTail(0.8f, 0.2f), OnTail(-0.8f, 0.2f), OnTail(-0.8f, 0.85f), OnTail(0.8f, 0.85f));

        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var (frontLow, rearLow) = (OnSide(side, 0.08f, cowl - 0.18f), OnSide(side, 0.08f, shape.WindowsTo - 0.2f));
            var (frontHigh, rearHigh) = (OnSide(side, 0.82f, shape.Windscreen.AtRoof + 0.05f), OnSide(side, 0.82f, shape.WindowsTo));
            b.In(SurfaceKind.Glass, 0);
            if (side > 0)
                Pane(frontLow, rearLow, rearHigh, frontHigh);
            else
                Pane(rearLow, frontLow, frontHigh, rearHigh);

            var (x0, x1) = (side * half * 0.75f - 0.17f, side * half * 0.75f + 0.17f);
            b.In(SurfaceKind.Matt, 0xE4E8EC).Pane(x0, shape.Nose - 0.17f, x1, shape.Nose - 0.04f, front + 0.01f);
            b.In(SurfaceKind.Matt, 0xB01C18)
                .Mesh.Face(
                    new(x1, 0.72f, back - 0.01f),
                    new(x0, 0.72f, back - 0.01f),
                    new(x0, 0.9f, back - 0.01f),
                    new(x1, 0.9f, back - 0.01f)
                );
        }

        // Points just outside the cabin's walls, at a share of their height.
        Vector3 OnWindscreen(float across, float up) =>
            At(across * (wide - lean * up), up, float.Lerp(shape.Windscreen.AtSill, shape.Windscreen.AtRoof, up) + 0.02f);
        Vector3 OnTail(float across, float up) =>
            At(across * (wide - lean * up), up, float.Lerp(shape.Tail.AtSill, shape.Tail.AtRoof, up) - 0.02f);
        Vector3 OnSide(float side, float up, float z) => At(side * (wide - lean * up + 0.02f), up, z);
        Vector3 At(float x, float up, float z) => new(x, float.Lerp(shape.Sill, shape.Roof, up) + 0.01f, z);
        void Pane(Vector3 p, Vector3 q, Vector3 r, Vector3 s) => b.Mesh.Face(p, q, r, s);
    }

    private static void BuildLorry(PropBuilder b, float front, Color paint)
    {
        const float half = 1.15f,
            back = -3.7f,
            cab = 1.7f;
        b.In(SurfaceKind.Matt, 0x202124).Block(0.1f - half, 0.45f, back + 0.3f, half - 0.1f, 1.05f, cab, top: false);
        b.In(SurfaceKind.Matt, 0xC8C6BE).Box(-half, 1, back, half, 3.2f, cab - 0.1f);
        b.In(SurfaceKind.Matt, paint).Frustum(0.45f, -half, half, cab, front, 2.5f, 0.06f, cab, front - 0.35f);
        b.In(SurfaceKind.Glass, 0)
            .Frustum(1.55f, 0.02f - half, half - 0.02f, cab + 0.5f, front - 0.1f, 2.3f, 0.04f, cab + 0.5f, front - 0.28f);
    }

    private static void Wheels(PropBuilder b, WheelSet wheels)
    {
        foreach (var (place, radius, width) in wheels.All)
        {
            var side = MathF.Sign(place.X);
            b.Place =
                Matrix4x4.CreateRotationY(side * MathF.PI / 2)
                * Matrix4x4.CreateTranslation(place with { X = place.X + side * (width / 2 + 0.02f) });
            b.In(SurfaceKind.Matt, 0x17181A).Disc(Vector3.Zero, radius, 6);
            b.In(SurfaceKind.Matt, 0xA4A8AE).Disc(new(0, 0, 0.02f), radius * 0.62f, 4);
        }
        b.Place = Matrix4x4.Identity;
    }
}
