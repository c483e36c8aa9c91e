using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Maps;

/// <summary>The canyon's land: a plain that rises with the road, cut by a gorge that runs from the dam to the arch bridge and on.</summary>
internal static class CanyonLand
{
    public const float DamFrom = 4050;
    public const float DamTo = 4550;
    public const float GorgeFloor = -25;
    public const float LakeLevel = 54;

    /// <summary>Metres from the road to the lake's far shore.</summary>
    public const float LakeReach = 760;

    private const float GorgeRim = 225;
    private const float GorgeFoot = 165;
    private const float LakeDepth = 22;

    /// <summary>Metres by which banks beside the road rise above the plain.</summary>
    private const float BankHeight = 5;

    /// <summary>Metres by which gullies beside the road lie below the plain.</summary>
    private const float GullyDepth = 2.6f;

    /// <summary>Metres from the road's line to where banks and gullies are lost in the plain.</summary>
    private const float BankReach = 130;

    /// <summary>Metres from the road's line that stay level, or a bank would come up through the end of a bridge.</summary>
    private const float BankFrom = 9;

    private static readonly Vector2[] Gorge =
    [
        new(-1018, 1000),
        new(-700, 800),
        new(-560, 100),
        new(-900, -440),
        new(-1401, -665),
        new(-2300, -1070),
        new(-4800, -1500),
    ];

    public static float Height(RoadLayout road, Vector2 at)
    {
        var (distance, offset) = road.Find(at.X, at.Y);
        var swell = TerrainNoise.Rough(at.X / 420, at.Y / 420, 3, 2) * 7 * Ramp(MathF.Abs(offset), 60, 500);
        var height = Plain(road, at) - 1 + swell + 1.2f * TerrainNoise.Rough(at.X / 60, at.Y / 60, 2, 6);
        var bank = BankAt(at);
        var beside = Ramp(MathF.Abs(offset), BankFrom, 2 * BankFrom) * Ramp(MathF.Abs(offset), BankReach, BankReach / 2);
        height += bank * (bank > 0 ? BankHeight : GullyDepth) * beside;

        // The lake widens behind the dam, and a low bank keeps the water in.
        var halfLength = (DamTo - DamFrom) / 2 + 0.5f * Math.Clamp(offset, 0, 300);
        var inLake = MathF.Min(halfLength - MathF.Abs(distance - (DamFrom + DamTo) / 2), LakeReach - offset);
        if (offset > 0)
            height = float.Lerp(height, LakeLevel + 6, Ramp(inLake, -220, -60)) - LakeDepth * Ramp(inLake, -20, 70);

        var fromRiver = DistanceToGorge(at) + 25 * TerrainNoise.At(at.X / 130, at.Y / 130, 4);
        return float.Lerp(height, GorgeFloor, Ramp(fromRiver, GorgeRim, GorgeFoot));
    }

    public static Color Tint(Vector3 at, SurfaceKind cover)
    {
        if (cover == SurfaceKind.Rock)
            return Color.White;
        var bank = BankAt(new(at.X, at.Z));
        var patches = TerrainNoise.Rough(at.X / 110, at.Z / 110, 3, 3);
        // Pale washes wind between red earth and ground that is held by dry grass.
        var wash = Ramp(MathF.Abs(TerrainNoise.At(at.X / 75, at.Z / 75, 8)), 0.16f, 0.04f);
        var flats = Color.Lerp(Color.Hex(0xA86C46), Color.Hex(0x948656), Ramp(patches, -0.3f, 0.3f));
        flats = Color.Lerp(flats, Color.Hex(0xDCBC90), wash);
        var uplands = Color.Lerp(Color.Hex(0xA46848), Color.Hex(0xAC8058), Ramp(patches, -0.5f, 0.5f));
        var plain = Color.Lerp(flats, uplands, Ramp(at.Y + 4 * patches, 2, 22));
        // Wind bares the red earth of the banks, and floods leave pale silt in the gullies.
        return Color.Lerp(
            Color.Lerp(plain, Color.Hex(0x945434), 0.55f * Ramp(bank, 0.15f, 0.7f)),
            Color.Hex(0xD8B68C),
            0.7f * Ramp(bank, -0.3f, -0.7f)
        );
    }

    /// <summary>From -1 in a gully to 1 on a bank.</summary>
    private static float BankAt(Vector2 at) => Math.Clamp(1.5f * TerrainNoise.Rough(at.X / 48, at.Y / 48, 2, 12), -1, 1);

    /// <summary>The mean height of the road's knots, weighted by nearness.</summary>
    private static float Plain(RoadLayout road, Vector2 at)
    {
        var (sum, weights) = (0d, 0d);
        foreach (var knot in road.Plan.Road.Knots)
        {
            var weight = Math.Pow(Vector2.DistanceSquared(at, new(knot.X, knot.Z)) + 200 * 200, -3);
            sum += knot.Height * weight;
            weights += weight;
        }
        return (float)(sum / weights);
    }

    private static float DistanceToGorge(Vector2 at)
    {
        var least = float.MaxValue;
        for (var i = 1; i < Gorge.Length; i++)
        {
            var (from, along) = (Gorge[i - 1], Gorge[i] - Gorge[i - 1]);
            least = MathF.Min(
                least,
                Vector2.Distance(at, from + along * Math.Clamp(Vector2.Dot(at - from, along) / along.LengthSquared(), 0, 1))
            );
        }
        return least;
    }
}
