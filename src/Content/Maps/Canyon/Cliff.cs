using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Maps;

/// <summary>A wall of red rock along the road, with buttresses and ledges. It rises out of the ground at both ends.</summary>
/// <param name="Beside">Metres from the asphalt to its foot, where it comes nearest.</param>
internal sealed record Cliff(Side Side, float From, float To, float Beside, float Height) : Scenery
{
    private const float ColumnWidth = 10;
    private const int Chunk = 8;
    private const float EndLength = 90;

    /// <summary>The first row of the top in the profile.</summary>
    private const int TopRow = 6;

    /// <summary>Share of its height that the top of a low bank can lose to the wind.</summary>
    private const float WornShare = 0.5f;

    /// <summary>Steps in which a high cliff rises at each end.</summary>
    private const int EndLedges = 3;

    /// <summary>The cross-section from the foot over the top and down the back: metres behind the foot, and shares of the height.</summary>
    private static readonly Vector2[] Profile =
    [
        new(0, -0.12f),
        new(4, 0.09f),
        new(5, 0.42f),
        new(9, 0.46f),
        new(10, 0.8f),
        new(15, 0.84f),
        new(17, 1),
        new(42, 0.94f),
        new(70, 1.02f),
        new(130, -0.5f),
    ];

    /// <summary>Metres by which the wall recedes between its buttresses.</summary>
    public float Bays { get; init; } = 22;

    /// <summary>Below 1 for banks that are lower than the mountains, and as much shallower and finer.</summary>
    private float Scale => MathF.Min(1, Height / 40);

    public override void Build(Site site)
    {
        var columns = (int)((To - From) / ColumnWidth);
        foreach (var side in Site.Factors(Side))
            for (var first = 0; first < columns; first += Chunk)
            {
                var count = Math.Min(Chunk, columns - first);
                var grid = new Vector3[count + 1, Profile.Length];
                for (var i = 0; i <= count; i++)
                for (var j = 0; j < Profile.Length; j++)
                    grid[i, j] = Corner(site.Road, side, side > 0 ? first + i : first + count - i, j);
                var firstColumn = side > 0 ? first : -first - count;
                site.Diorama.Shape(
                    grid[0, 0],
                    DrawDistance.Landmark,
                    first,
                    b => Rocks.Surface(b, grid, ColumnWidth, firstColumn, hasSand: Scale < 1)
                );
            }
    }

    private Vector3 Corner(RoadLayout road, int side, int column, int row)
    {
        var (at, seed) = (From + column * ColumnWidth, side + 2);
        var back =
            Bays * Ramp(TerrainNoise.At(at / 85, 0, seed), -0.4f, 0.6f)
            + Scale * (4.5f * PositionRandom.Roll(column, row / 2, seed) + PositionRandom.Roll(column, row, seed));
        var end = Ramp(MathF.Min(at - From, To - ColumnWidth - at), 0, EndLength * MathF.Sqrt(Scale));
        var rise =
            float.Lerp(MathF.Ceiling(end * EndLedges) / EndLedges, end, Scale) * (1 + 0.35f * TerrainNoise.Rough(at / 170, 5, 2, seed));
        if (row >= TopRow)
            rise *= 1 - WornShare * (1 - Scale) * PositionRandom.Roll(column, row, seed + 9);
        var up = Profile[row].Y * Height * (Profile[row].Y > 0 ? rise : 1) + Scale * (2 * PositionRandom.Roll(column, row, seed + 5) - 3);
        return road.Point(at, road.Beside(side, Beside + Profile[row].X * Scale + back), up);
    }
}
