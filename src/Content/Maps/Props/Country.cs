namespace Slipline.Content.Maps;

/// <summary>Farms, fields and forests.</summary>
internal static class Country
{
    /// <summary>Metres: half the thickness of the aqueduct.</summary>
    private const float Thick = 1.9f;

    /// <summary>Metres that the aqueduct's texture covers.</summary>
    private const float MasonrySize = 4;

    public static readonly Prop HayBale = new(
        "hay bale",
        DrawDistance.Midway,
        static b =>
            b.In(SurfaceKind.Matt, Color.Hex(0xDDB65A) * b.Between(0.85f, 1.05f))
                .Drum(new(-0.7f, 0.75f, 0), new(0.7f, 0.75f, 0), 0.8f, b.IsFar ? 6 : 10)
    );

    public static readonly Prop Barn = new(
        "barn",
        DrawDistance.Far,
        static b =>
        {
            var (wall, roof) = (Color.Hex(b.Pick<uint>([0xA23B2E, 0x8E3B30, 0x7A5A3E])), Color.Hex(0x6E6A66));
            b.In(SurfaceKind.Matt, wall).Block(-6, -1, -18, 6, 5, 0, top: false);
            b.Gable(-6, 6, -18, 0, 5, 9.5f, 0.6f, roof, wall);
            b.In(SurfaceKind.Matt, 0xF2ECDD).Pane(-1.9f, 0, 1.9f, 3.6f, 0.05f);
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Matt, wall * 0.8f).Pane(-1.7f, 0, 1.7f, 3.4f, 0.08f);
            b.In(SurfaceKind.Matt, 0xF2ECDD).Pane(-0.8f, 5.6f, 0.8f, 7.1f, 0.05f);
            b.In(SurfaceKind.LitWindow, 0xFFFFFF).Pane(-0.6f, 5.8f, 0.6f, 6.9f, 0.08f);
        }
    );

    public static readonly Prop Silo = new(
        "silo",
        DrawDistance.Far,
        static b =>
        {
            b.In(SurfaceKind.Satin, 0xC9CBC8).Bar(new(0, -1, 0), new(0, 13, 0), 2.3f, b.IsFar ? 6 : 12);
            b.Cone(new(0, 13, 0), 2.4f, 1.6f, b.IsFar ? 6 : 12, Color.Hex(0xA8ABA8), Color.Hex(0xD8DAD6));
        }
    );

    /// <summary>An old aqueduct whose widest arch spans the road, for <see cref="Overhead"/>. One end has lost its upper arches.</summary>
    public static readonly Prop Aqueduct = new(
        "aqueduct",
        DrawDistance.Landmark,
        static b =>
        {
            const float crown = 17;
            const float ledge = 19.4f;
            const float top = 25.4f;
            const float end = 81.5f;
            const int upperArches = 20;
            const float every = 2 * end / upperArches;
            b.In(SurfaceKind.Stone, 0xD0B48C);
            Arch(b, 0, 12.5f, crown, ledge, b.IsFar ? 6 : 10);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Pier(b, side * 15, 5, -20, ledge);
                for (var i = 0; i < 4; i++)
                {
                    Arch(b, side * (23.5f + 16 * i), 6, crown, ledge, b.IsFar ? 3 : 6);
                    Pier(b, side * (31.5f + 16 * i), 4, -40, ledge);
                }
            }
            for (var i = 0; i < upperArches - 4; i++)
            {
                var left = i * every - end;
                Arch(b, left + every / 2, 2.7f, top - 1, top, b.IsFar ? 2 : 4);
                Pier(b, left + every, every - 5.4f, ledge, top);
            }
            b.In(SurfaceKind.Stone, 0xDCC49C).Box(-end, ledge, -2.3f, end, ledge + 0.7f, 2.3f);
            b.Box(-end, top, -2.2f, end - 4 * every + 1.4f, top + 1.3f, 2.2f);
        }
    );

    public static readonly Prop LogPile = new(
        "log pile",
        DrawDistance.Midway,
        static b =>
        {
            for (var row = 0; row < 3; row++)
            for (var i = 0; i < 5 - row; i++)
            {
                var at = new Vector3((i - (4 - row) / 2f) * 0.62f, 0.3f + row * 0.53f, 0);
                b.In(SurfaceKind.Matt, Color.Hex(0x7B5C3C) * b.Between(0.85f, 1.1f));
                if (b.IsFar)
                {
                    if (i == 0)
                        b.Block(at.X - 0.3f, at.Y - 0.3f, -2.4f, -at.X + 0.3f, at.Y + 0.3f, 2.4f);
                    continue;
                }
                b.Drum(at - Vector3.UnitZ * 2.4f, at + Vector3.UnitZ * 2.4f, 0.3f, 6, Color.Hex(0xD9B98A));
            }
        }
    );

    public static readonly Prop Cabin = new(
        "cabin",
        DrawDistance.Far,
        static b =>
        {
            var (wall, roof) = (Color.Hex(0x7A5638), Color.Hex(0x4C5148));
            b.In(SurfaceKind.Matt, wall).Block(-3.5f, -1.5f, -6, 3.5f, 2.8f, 0);
            b.Gable(-3.5f, 3.5f, -6, 0, 2.8f, 5.4f, 0.7f, roof, wall);
            b.In(SurfaceKind.LitWindow, 0xFFFFFF).Pane(-2.5f, 1, -1.1f, 2.2f, 0.05f);
            b.Pane(1.1f, 1, 2.5f, 2.2f, 0.05f);
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Matt, 0x4A3524).Pane(-0.5f, 0, 0.5f, 2.1f, 0.05f);
            b.Block(-3.8f, -1.5f, 0, 3.8f, 0, 1.8f);
            b.In(SurfaceKind.Matt, 0x8B8378).Block(1.6f, 2.8f, -4.2f, 2.4f, 6.2f, -3.4f);
        }
    );

    /// <summary>
    /// A shed over the end of a railway. It is longer than a wagon both ways, so that trains can appear and vanish in it.
    /// </summary>
    public static readonly Prop EngineShed = new(
        "engine shed",
        DrawDistance.Landmark,
        static b =>
        {
            var wall = Color.Hex(0x8A4A36);
            b.In(SurfaceKind.Matt, wall).Block(-5, -5, -14, 5, 7, 16, top: false);
            b.Gable(-5, 5, -14, 16, 7, 9.5f, 0.5f, Color.Hex(0x55565A), wall);
            b.In(SurfaceKind.Matt, 0x0C0C0E).Pane(-2.6f, 0, 2.6f, 6, 16.1f);
        }
    );

    /// <summary>The mast of a wind turbine. The rotor is a separate moving object.</summary>
    public static readonly Prop TurbineMast = new(
        "wind turbine",
        DrawDistance.Landmark,
        static b =>
        {
            b.In(SurfaceKind.Satin, 0xF3F3F0).Bar(new(0, -2, 0), new(0, 60, 0), 1.9f, b.IsFar ? 5 : 10, 1.1f);
            b.Box(-1.3f, 59.2f, -4, 1.3f, 61.8f, 2.6f);
        }
    );

    /// <summary>The masonry around a round opening, up to a level top.</summary>
    private static void Arch(PropBuilder b, float middle, float radius, float crown, float top, int steps)
    {
        for (var i = 0; i < steps; i++)
        {
            var (a, c) = (On(i), On(i + 1));
            Face(new(a, Thick), new(c, Thick), new(c with { Y = top }, Thick), new(a with { Y = top }, Thick));
            Face(new(c, -Thick), new(a, -Thick), new(a with { Y = top }, -Thick), new(c with { Y = top }, -Thick));
            Face(new(a, -Thick), new(c, -Thick), new(c, Thick), new(a, Thick));
        }

        Vector2 On(int step)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * step / steps);
            return new(middle - radius * cos, crown - radius + radius * sin);
        }

        void Face(Vector3 p, Vector3 q, Vector3 r, Vector3 s)
        {
            var normal = Vector3.Cross(q - p, r - p);
            if (normal.LengthSquared() < 1e-6f)
                normal = Vector3.Cross(r - p, s - p);
            uint Corner(Vector3 at) => b.Mesh.Point(at, normal, new Vector2(at.X, at.Y + at.Z) / MasonrySize);
            b.Mesh.Quad(Corner(p), Corner(q), Corner(r), Corner(s));
        }
    }

    private static void Pier(PropBuilder b, float middle, float wide, float low, float high) =>
        b.Walls(middle - wide / 2, low, -Thick, middle + wide / 2, high, Thick, MasonrySize);
}
