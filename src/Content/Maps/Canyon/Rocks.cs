namespace Slipline.Content.Maps;

/// <summary>The canyon's free-standing rocks, and the faceted surface that they share with its cliffs.</summary>
internal static class Rocks
{
    /// <summary>Metres after which the strata repeat.</summary>
    private const float MapSize = 40;

    /// <summary>1 lights every facet on its own, so that a single one can be black beside its neighbours. 0 hides the facets.</summary>
    private const float Sharpness = 0.45f;

    /// <summary>The least upward component of the normal where sand stays on rock.</summary>
    private const float MinSandySlope = 0.75f;

    // Profiles from the foot up: shares of the height and of the radius, and how strongly the outline's bays show there.
    private static readonly Vector3[] Table =
    [
        new(-0.25f, 1.9f, 0.4f),
        new(0.16f, 1.36f, 0.5f),
        new(0.42f, 1.06f, 0.8f),
        new(0.86f, 1, 1),
        new(0.88f, 0.9f, 1),
        new(1, 0.88f, 1),
        new(1.02f, 0, 0),
    ];

    /// <summary>A table mountain whose upper beds have worn back to a tower on a terrace.</summary>
    private static readonly Vector3[] Terraced =
    [
        new(-0.25f, 1.9f, 0.4f),
        new(0.2f, 1.42f, 0.6f),
        new(0.5f, 1.2f, 1),
        new(0.54f, 0.76f, 1),
        new(0.95f, 0.62f, 1.3f),
        new(1, 0.5f, 1),
        new(1.03f, 0, 0),
    ];
    private static readonly Vector3[] Bench = [new(-0.3f, 1.7f, 0.4f), new(0.35f, 1.2f, 0.7f), new(0.92f, 1, 1), new(1, 0, 0)];
    private static readonly Vector3[] Needle =
    [
        new(-0.15f, 3.4f, 0.4f),
        new(0.14f, 2, 0.5f),
        new(0.34f, 1.1f, 0.8f),
        new(0.8f, 0.95f, 1),
        new(0.83f, 0.72f, 1),
        new(1, 0.62f, 1),
        new(1.01f, 0, 0),
    ];
    private static readonly Vector3[] Capped =
    [
        new(-0.2f, 2.2f, 0.6f),
        new(0.22f, 1.1f, 1),
        new(0.48f, 1, 1),
        new(0.76f, 0.5f, 1),
        new(0.82f, 0.9f, 1),
        new(0.96f, 0.75f, 1),
        new(1, 0, 0),
    ];
    private static readonly Vector3[] Knobbed =
    [
        new(-0.2f, 2.6f, 0.6f),
        new(0.25f, 1.3f, 1.5f),
        new(0.42f, 0.8f, 1),
        new(0.58f, 1.05f, 1.5f),
        new(0.74f, 0.55f, 1),
        new(0.88f, 0.62f, 1.5f),
        new(1, 0, 0),
    ];

    /// <summary>A pillar of soft rock under a hard cap.</summary>
    public static readonly Prop Hoodoo = new(
        "hoodoo",
        DrawDistance.Far,
        static b =>
        {
            var height = b.Between(9, 28);
            b.Place = Matrix4x4.CreateRotationZ(b.Between(-0.07f, 0.07f)) * b.Place;
            Turn(b, b.Chance() < 0.55f ? Capped : Knobbed, height * b.Between(0.13f, 0.2f), height, columns: 6);
        }
    )
    {
        Solids = [new(9, 3, 9)],
    };

    /// <summary>A low bench of rock that the wind has cut out of the flats.</summary>
    public static readonly Prop Ledge = new(
        "rock ledge",
        DrawDistance.Far,
        static b => Turn(b, Bench, b.Between(5, 15), b.Between(1.8f, 5), columns: 7)
    );

    /// <summary>Red sandstone under blown sand.</summary>
    private static readonly RockColors Sandstone = new(Color.Hex(0x84452C), Color.Hex(0xBE7450), Color.Hex(0xCE9C74));

    public static readonly Prop Boulder = new(
        "boulder",
        DrawDistance.Midway,
        static b =>
        {
            var size = b.Between(0.8f, 2.4f);
            b.Rock(Vector3.Zero, new(size, size * 0.85f, size * 0.8f), Sandstone);
            if (!b.IsFar)
                b.Rock(new(size * 1.1f, 0, -size * 0.4f), new Vector3(0.5f, 0.35f, 0.4f) * size, Sandstone, sides: 5);
        }
    );

    /// <summary>Large rocks that rest on each other.</summary>
    public static readonly Prop Tor = new(
        "tor",
        DrawDistance.Far,
        static b =>
        {
            var size = b.Between(2.4f, 4.6f);
            b.Rock(Vector3.Zero, new(size, size * 1.1f, size * 0.9f), Sandstone, sides: 9);
            b.Rock(new(size * 1.25f, 0, size * 0.3f), new(size * 0.8f, size * 0.6f, size * 0.7f), Sandstone);
            b.Rock(new(size * 0.5f, size * 0.75f, 0), new(size * 0.65f, size * 0.6f, size * 0.6f), Sandstone);
            if (!b.IsFar)
                b.Rock(new(-size * 1.4f, 0, size * 0.6f), new Vector3(0.4f, 0.3f, 0.35f) * size, Sandstone, sides: 5);
        }
    );

    /// <summary>A few stones that fell off the slopes, for the strip behind the rails.</summary>
    public static readonly Prop Stones = new(
        "stones",
        DrawDistance.Near,
        static b =>
        {
            // Too small to be seen from afar.
            for (var i = 0; i < 2 && !b.IsFar; i++)
            {
                var size = b.Between(0.25f, 0.6f);
                b.Rock(new(i * 0.9f, 0, i * 0.5f), new(size, size * 0.8f, size * 0.9f), Sandstone, sides: 5);
            }
        }
    );

    /// <summary>A natural arch of rock, for <see cref="Overhead"/>.</summary>
    public static readonly Prop Arch = new(
        "rock arch",
        DrawDistance.Landmark,
        static b =>
        {
            const int steps = 22;
            const int sides = 8;
            var grid = new Vector3[steps + 1, sides + 1];
            var (bays, lean) = (b.Between(0, MathF.Tau), b.Chance() < 0.5f ? -1 : 1);
            for (var i = 0; i <= steps; i++)
            {
                var angle = MathF.PI * (1.2f * i / steps - 0.1f);
                var (sin, cos) = MathF.SinCos(angle);
                // A level roof on two feet, one of them broader.
                var middle = new Vector3(26 * cos, 25 * MathF.CopySign(MathF.Pow(MathF.Abs(sin), 0.7f), sin), 0);
                var thick = (3.4f + 7 * cos * cos * (1 + 0.3f * lean * cos)) * (1 + 0.13f * MathF.Sin(9 * angle + bays));
                for (var j = 0; j < sides; j++)
                {
                    var (deep, high) = MathF.SinCos(MathF.Tau * j / sides);
                    var reach = thick * b.Between(0.9f, 1.1f);
                    grid[i, j] = middle + (new Vector3(cos, sin, 0) * high + Vector3.UnitZ * deep * 1.3f) * reach;
                }
                grid[i, sides] = grid[i, 0];
            }
            Surface(b, grid, 7);
        }
    );

    /// <summary>A table mountain on a skirt of rubble; a slim one is a butte.</summary>
    public static Prop Mesa(float radius, float height) =>
        new(
            "mesa",
            DrawDistance.Landmark,
            b =>
            {
                var profile =
                    radius < height * 0.4f ? Needle
                    : b.Chance() < 0.4f ? Terraced
                    : Table;
                Turn(b, profile, radius, height, columns: radius < 100 ? 14 : 24, lean: b.Between(0, 0.2f));
            }
        );

    /// <summary>Adds faceted rock over a grid. Columns follow each other to the viewer's left, rows go up.</summary>
    /// <param name="columnWidth">Metres, for the texture.</param>
    /// <param name="hasSand">Covers what is level with the ground's sand. The grid has to be in world space.</param>
    public static void Surface(PropBuilder b, Vector3[,] grid, float columnWidth, int firstColumn = 0, bool hasSand = false)
    {
        var rounded = RoundedNormals(grid);
        for (var i = 0; i + 1 < grid.GetLength(0); i++)
        for (var j = 0; j + 1 < grid.GetLength(1); j++)
        {
            Triangle((i, j), (i + 1, j), (i + 1, j + 1));
            Triangle((i, j), (i + 1, j + 1), (i, j + 1));
        }

        void Triangle((int I, int J) p, (int I, int J) q, (int I, int J) r)
        {
            var normal = Vector3.Cross(grid[q.I, q.J] - grid[p.I, p.J], grid[r.I, r.J] - grid[p.I, p.J]);
            if (normal.LengthSquared() < 1e-4f)
                return;
            normal = Vector3.Normalize(normal);
            var isSand = hasSand && normal.Y > MinSandySlope;
            b.In(isSand ? SurfaceKind.Land : SurfaceKind.Rock, Color.White);
            b.Mesh.Triangle(Corner(p), Corner(q), Corner(r));

            uint Corner((int I, int J) index)
            {
                var (at, along) = (grid[index.I, index.J], (firstColumn + index.I) * columnWidth);
                if (isSand)
                    b.Mesh.Color = CanyonLand.Tint(at, SurfaceKind.Land);
                return b.Mesh.Point(
                    at,
                    Vector3.Lerp(rounded[index.I, index.J], normal, Sharpness),
                    isSand
                        ? new Vector2(along, Vector3.Distance(at, grid[index.I, 0])) / LandSurface.MapSize
                        : new Vector2(along, at.Y + b.Place.M42) / MapSizeFor(columnWidth)
                );
            }
        }
    }

    /// <summary>The normals of the smooth surface through a grid. A grid that ends where it begins is closed.</summary>
    private static Vector3[,] RoundedNormals(Vector3[,] grid)
    {
        var (columns, rows) = (grid.GetLength(0), grid.GetLength(1));
        var isClosed = grid[0, 0] == grid[columns - 1, 0];
        var normals = new Vector3[columns, rows];
        for (var i = 0; i < columns; i++)
        for (var j = 0; j < rows; j++)
        {
            var (before, after) = isClosed
                ? ((i + columns - 2) % (columns - 1), (i + 1) % (columns - 1))
                : (Math.Max(0, i - 1), Math.Min(columns - 1, i + 1));
            var up = grid[i, Math.Min(rows - 1, j + 1)] - grid[i, Math.Max(0, j - 1)];
            var normal = Vector3.Cross(grid[after, j] - grid[before, j], up);
            normals[i, j] = normal.LengthSquared() > 1e-4f ? Vector3.Normalize(normal) : Vector3.UnitY;
        }
        return normals;
    }

    /// <summary>Large rocks are seen from afar, where fine strata would blur, so their texture is larger.</summary>
    private static float MapSizeFor(float columnWidth) => columnWidth > 14 ? MapSize * 3 : MapSize;

    /// <param name="lean">Share of the height by which the top is lower on one side.</param>
    private static void Turn(PropBuilder b, Vector3[] profile, float radius, float height, int columns, float lean = 0)
    {
        var grid = new Vector3[columns + 1, profile.Length];
        var (stretch, lobes) = (b.Between(0.7f, 1), b.Between(0, MathF.Tau));
        for (var i = 0; i < columns; i++)
        {
            var angle = MathF.Tau * (i + b.Between(-0.3f, 0.3f)) / columns;
            var bay = 0.14f * MathF.Sin(3 * angle + lobes) + b.Between(-0.15f, 0.15f);
            for (var j = 0; j < profile.Length; j++)
            {
                // Spurs taper towards the top, or their ends would overhang.
                var spur = bay > 0 ? MathF.Min(profile[j].Z, 1.1f - profile[j].X) : profile[j].Z;
                var reach = radius * profile[j].Y * (1 + bay * spur + b.Between(-0.025f, 0.025f));
                var up = profile[j].X + (j < 3 ? b.Between(-0.05f, 0.05f) : 0);
                var sunk = 1 - lean * Math.Max(0, up) * (0.5f + 0.5f * MathF.Sin(angle + lobes) * MathF.Min(1, profile[j].Y));
                grid[i, j] = new(MathF.Sin(angle) * reach, height * up * sunk, MathF.Cos(angle) * reach * stretch);
            }
        }
        for (var j = 0; j < profile.Length; j++)
            grid[columns, j] = grid[0, j];
        Surface(b, grid, MathF.Tau * radius / columns);
    }
}
