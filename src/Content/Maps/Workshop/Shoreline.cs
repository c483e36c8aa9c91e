/*
 * Measures how far a place lies inland by finding the nearest side of the closed outline, taking
 * the sign from a crossing count, and letting islands override the result where they reach closer.
 */
namespace Slipline.Content.Maps;

/// <summary>The border between land and sea.</summary>
internal sealed class Shoreline(ShorePoint[] corners, Island[] islands)
{
    public ShorePoint[] Corners => corners;

    /// <summary>Metres inland, negative out at sea, and the steepness of the nearest coast.</summary>
    public (float Inland, float Cliff) Measure(float x, float z)
    {
        var (best, cliff, crossings) = (float.MaxValue, 0f, 0);
        for (var i = 0; i < corners.Length; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Length]);
            var (dx, dz) = (b.X - a.X, b.Z - a.Z);
            var t = Math.Clamp(((x - a.X) * dx + (z - a.Z) * dz) / (dx * dx + dz * dz), 0, 1);
            var (awayX, awayZ) = (x - a.X - dx * t, z - a.Z - dz * t);
            var distance = awayX * awayX + awayZ * awayZ;
            if (distance < best)
                (best, cliff) = (distance, float.Lerp(a.Cliff, b.Cliff, t));
            // Counts the sides that a ray towards greater X crosses; an odd count means inside.
            // The uneven comparison counts a corner shared by a rising pair once and rules out a
            // dz of 0.
            if (a.Z > z != b.Z > z && x < a.X + dx * (z - a.Z) / dz)
                crossings++;
        }
        var inland = MathF.Sqrt(best) * (crossings % 2 == 1 ? 1 : -1);
        foreach (var island in islands)
        {
            var inside =
                island.Radius * (1 + 0.25f * TerrainNoise.At(x / 220, z / 220, 5)) - Vector2.Distance(new(x, z), new(island.X, island.Z));
            // The greater value wins, so land is joined: 30 m off an island beats 200 m off the
            // coast.
            if (inside > inland)
                (inland, cliff) = (inside, 1);
        }
        return (inland, cliff);
    }
}
