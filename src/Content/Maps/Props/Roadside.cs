/*
 * Holds the small props that line a road, each a callback that draws one post, lamp, sign or piece
 * of furniture around its own origin. Posts start below height 0 so that uneven ground doesn't
 * show their feet. Where a callback asks IsFar, it uses fewer sides or leaves parts out, often by
 * returning early, so shapes needed at a distance must come first. Chevron is a method because its
 * shape depends on the bend; the others are shared objects.
 */
namespace Slipline.Content.Maps;

/// <summary>Props at the edge of the road: posts, lamps and signs.</summary>
internal static class Roadside
{
    private const uint Steel = 0xA9ADB2;
    private const uint DarkSteel = 0x4A5058;

    public static readonly Prop RailPost = new(
        "rail post",
        DrawDistance.Near,
        static b =>
        {
            // From afar nothing is added at all, so only the rail itself remains visible.
            if (!b.IsFar)
                b.In(SurfaceKind.Satin, 0x8B8F94).Bar(new(0, -0.4f, -0.1f), new(0, 0.72f, -0.1f), 0.07f, 3);
        }
    );

    /// <summary>A white post with a dark band and a reflector.</summary>
    public static readonly Prop Marker = new(
        "marker post",
        DrawDistance.Near,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0xEDEBE4).Block(-0.06f, -0.3f, -0.05f, 0.06f, 0.95f, 0.05f);
            if (b.IsFar)
                return;
            // The band is 5 mm larger than the post on each side, so the two never share a face
            // and flicker.
            b.In(SurfaceKind.Matt, 0x26282C).Block(-0.065f, 0.62f, -0.055f, 0.065f, 0.84f, 0.055f);
            // The reflector starts inside the band and ends 1.5 cm in front of it, on the +z side
            // only.
            b.In(SurfaceKind.RedLight, 0xE8692A).Box(-0.03f, 0.67f, 0.05f, 0.03f, 0.8f, 0.07f);
        }
    );

    /// <summary>A weathered post of a fence whose wires are long gone. It is tall enough to be seen over the rail.</summary>
    public static readonly Prop FencePost = new(
        "fence post",
        DrawDistance.Near,
        static b =>
        {
            // The lean is how far the top is shifted, up to 12 cm along x and z, while the foot
            // stays in place.
            var (lean, height) = (new Vector2(b.Between(-0.12f, 0.12f), b.Between(-0.12f, 0.12f)), b.Between(1.75f, 2.15f));
            b.In(SurfaceKind.Matt, Color.Lerp(Color.Hex(0x6C5442), Color.Hex(0x94806C), b.Chance()))
                .Bar(new(0, -0.3f, 0), new(lean.X, height, lean.Y), 0.1f, 3, 0.08f);
        }
    );

    /// <summary>A tall mast whose arm reaches over the road.</summary>
    public static readonly Prop Lamp = new(
        "road lamp",
        DrawDistance.Far,
        static b =>
        {
            // Lights can't use these constants and repeats them as numbers: z = 2.6 is the arm's
            // end, and 8.95 lies 3 cm under the axis of the lamp at 8.6 + 0.38. Change them
            // together.
            const float height = 8.6f;
            const float arm = 2.6f;
            b.In(SurfaceKind.Satin, DarkSteel).Bar(new(0, -0.4f, 0), new(0, height, 0), 0.11f, b.IsFar ? 3 : 6, 0.07f);
            b.Bar(new(0, height - 0.06f, 0), new(0, height + 0.45f, arm), 0.05f, b.IsFar ? 3 : 4);
            if (!b.IsFar)
                b.Box(-0.16f, height + 0.36f, arm - 0.5f, 0.16f, height + 0.5f, arm + 0.5f);
            b.In(SurfaceKind.Lamp, 0xB8B4AC).Bar(new(0, height + 0.38f, arm - 0.4f), new(0, height + 0.38f, arm + 0.4f), 0.11f, 3);
            if (!b.IsFar)
                b.In(SurfaceKind.Satin, DarkSteel).Block(-0.18f, -0.2f, -0.18f, 0.18f, 0.5f, 0.18f);
        }
    )
    {
        Lights = [new(new(0, 8.95f, 2.6f), 23)],
        Solids = [new(0.4f, 3, 0.4f)],
    };

    /// <summary>A street lamp with a round globe on an old-fashioned post.</summary>
    public static readonly Prop Lantern = new(
        "lantern",
        DrawDistance.Far,
        static b =>
        {
            // The globe fills the space between the two plates, from 4.37 to 4.88, and the light
            // at 4.6 sits close to its middle. A new height needs a new light position.
            const float height = 4.3f;
            b.In(SurfaceKind.Satin, 0x2C3A3A).Bar(new(0, -0.3f, 0), new(0, height, 0), 0.09f, b.IsFar ? 3 : 6, 0.05f);
            if (!b.IsFar)
            {
                b.Bar(new(0, -0.3f, 0), new(0, 0.7f, 0), 0.17f, 6, 0.1f);
                b.Box(-0.2f, height, -0.2f, 0.2f, height + 0.07f, 0.2f);
                b.Box(-0.2f, height + 0.58f, -0.2f, 0.2f, height + 0.66f, 0.2f);
            }
            b.In(SurfaceKind.Lamp, 0xFFF0D0).Bar(new(0, height + 0.07f, 0), new(0, height + 0.58f, 0), 0.14f, b.IsFar ? 3 : 6, 0.22f);
        }
    )
    {
        Lights = [new(new(0, 4.6f, 0), 14)],
        Solids = [new(0.3f, 3, 0.3f)],
    };

    /// <summary>Red arrows on white that point through a bend to the left or right.</summary>
    public static Prop Chevron(int turn) =>
        new(
            "bend board",
            DrawDistance.Midway,
            b =>
            {
                // The callback captures turn, so each call makes a new prop. The value is a factor
                // in the coordinates and has to be 1 or -1; 0 would squeeze the arrow to no width.
                b.In(SurfaceKind.Satin, Steel).Block(-0.05f, -0.3f, -0.03f, 0.05f, 0.75f, 0.03f);
                b.In(SurfaceKind.Matt, 0xF4F2EC).Block(-0.55f, 0.75f, -0.03f, 0.55f, 1.65f, 0.03f);
                b.In(SurfaceKind.Matt, 0xC8322B);
                // Seen from the front, the prop's own +x is on the left. Both faces point to the inside of the bend.
                var (x, m) = (-turn * 0.18f, b.Mesh);
                foreach (var face in (ReadOnlySpan<float>)[-1, 1])
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                {
                    // Gives a corner of one half of the arrow: side mirrors it up or down about
                    // the board's middle at 1.2 m, and face puts it 2 cm in front of the front or
                    // back.
                    Vector3 P(float px, float py) => new(x + turn * px, 1.2f + side * py, face * 0.05f);
                    // With turn = 1 these lie at x = -0.34, 0.02, 0.32 and -0.04. The tip is thus
                    // at -x, which is to the right for someone in front of the sign.
                    var (p, q, r, s) = (P(-0.16f, 0), P(0.2f, 0.42f), P(0.5f, 0.42f), P(0.14f, 0));
                    // Each of the three signs mirrors the quad, and each mirroring reverses its
                    // winding. The sign of the product tells which order of corners makes the face
                    // look outwards.
                    if (face * side * turn > 0)
                        m.Face(s, r, q, p);
                    else
                        m.Face(p, q, r, s);
                }
            }
        );

    /// <summary>A round limit sign.</summary>
    public static readonly Prop Limit = new(
        "limit sign",
        DrawDistance.Midway,
        static b =>
        {
            b.In(SurfaceKind.Satin, Steel).Bar(new(0, -0.3f, 0), new(0, 2.9f, 0), 0.04f, b.IsFar ? 3 : 5);
            // The layers are stacked towards the viewer, at 0.05, 0.06 and 0.075, so that they
            // don't flicker. The white disc is 11 cm smaller in radius, which leaves the red rim.
            b.In(SurfaceKind.Matt, 0xC8322B).Disc(new(0, 2.55f, 0.05f), 0.46f, b.IsFar ? 8 : 16);
            b.In(SurfaceKind.Matt, 0xF6F5F0).Disc(new(0, 2.55f, 0.06f), 0.35f, b.IsFar ? 8 : 14);
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Matt, 0x1C1D20);
            // The 9 has the larger x because +x is on the left when seen from the front, so the
            // sign reads 90.
            b.Digit(9, new(0.11f, 2.55f, 0.075f), 0.3f);
            b.Digit(0, new(-0.11f, 2.55f, 0.075f), 0.3f);
        }
    );

    public static readonly Prop Bench = new(
        "bench",
        DrawDistance.Near,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0x9A6B43).Box(-0.9f, 0.42f, -0.2f, 0.9f, 0.48f, 0.25f);
            b.Box(-0.9f, 0.6f, -0.28f, 0.9f, 0.95f, -0.22f);
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Satin, DarkSteel).Block(-0.8f, 0, -0.22f, -0.74f, 0.45f, 0.2f);
            b.Block(0.74f, 0, -0.22f, 0.8f, 0.45f, 0.2f);
        }
    );

    public static readonly Prop Planter = new(
        "planter",
        DrawDistance.Near,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0xD9D2C2).Block(-0.7f, 0, -0.35f, 0.7f, 0.5f, 0.35f);
            var flowers = Color.Hex(b.Pick<uint>([0xD8486A, 0xE8B23A, 0xC95FB0, 0xE7703C]));
            // The colours come from the two arguments, foliage and flowers, not from the In call.
            // The second lump reuses this surface and the same flower colour.
            b.In(SurfaceKind.Leaves, 0).Lump(new(-0.3f, 0.62f, 0), new(0.42f, 0.28f, 0.34f), 5, Color.Hex(0x4B6A2E), flowers, 0.3f);
            if (!b.IsFar)
                b.Lump(new(0.32f, 0.6f, 0), new(0.4f, 0.25f, 0.34f), 5, Color.Hex(0x4B6A2E), flowers, 0.3f);
        }
    );

    /// <summary>A wooden pole with two wires' insulators; the wires hang in <see cref="Wires"/>.</summary>
    public static readonly Prop PowerPole = new(
        "power pole",
        DrawDistance.Far,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0x6B5138).Bar(new(0, -0.5f, 0), new(0, 8.6f, 0), 0.14f, b.IsFar ? 3 : 5, 0.1f);
            // The crossbars run along z. From afar only this upper one is kept.
            b.Box(-0.08f, 7.9f, -1.1f, 0.08f, 8.05f, 1.1f);
            if (!b.IsFar)
                b.Box(-0.08f, 7.2f, -0.8f, 0.08f, 7.33f, 0.8f);
        }
    );
}
