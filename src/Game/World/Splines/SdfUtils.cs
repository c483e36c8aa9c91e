/*
 * Turns a road spline into a grid and interpolates that grid to answer closest-point queries
 * without projecting onto the road. Baking stores the direction to the road, the signed distance
 * to it and the distance from the start. Reading blends the cell around a place with three
 * neighbours and rebuilds the closest position and the road's forward direction from the blend.
 */
namespace Slipline.Game.World;

/// <summary>Bakes a distance field from a road, and reads it.</summary>
public static class SdfUtils
{
    /// <param name="maxOffsetXToCapturePixelData">Cells farther from the road than this stay empty.</param>
    public static SdfTexture BakeSdfTexture(
        IRaceMapSpline spline,
        (int X, int Y) texSize,
        Vector2 center,
        Vector2 halfExtentXZ,
        float offsetXSpread,
        float maxOffsetXToCapturePixelData
    )
    {
        ArgumentNullException.ThrowIfNull(spline);
        if (texSize.X < 1 || texSize.Y < 1)
            throw new ArgumentOutOfRangeException(nameof(texSize));
        // The negated form rejects NaN too. Cells are square with a side taken from X, so Y needs
        // the same ratio to texSize.Y.
        if (!(halfExtentXZ.X > 0) || !(halfExtentXZ.Y > 0))
            throw new ArgumentOutOfRangeException(nameof(halfExtentXZ));

        var texture = new SdfTexture(texSize.X, texSize.Y, offsetXSpread, spline.SplineLengthFloat, center, halfExtentXZ);
        var closest = new SplinePointExtended();
        for (var y = 0; y < texSize.Y; y++)
        {
            for (var x = 0; x < texSize.X; x++)
            {
                var place = texture.CenterOf(x, y);
                spline.CalculateClosestPoint(place, closest);
                var toRoad = (closest.Position - place) with { Y = 0 };
                var away = toRoad.Length();
                if (away >= maxOffsetXToCapturePixelData)
                    continue;
                var direction = away > 1e-5f ? toRoad / away : Vector3.Zero;
                // The offset is the straight distance with the sign of the side: 12 m away with a
                // negative OffsetX gives -12. Packing clamps it to offsetXSpread.
                texture.AddPixel(
                    x,
                    y,
                    new SdfPixel(direction, MathF.CopySign(away, closest.OffsetX), spline.CalculateDistanceFromStart(place))
                );
            }
        }
        return texture;
    }

    /// <summary>Interpolates the four cells around a place. False if one of them is empty.</summary>
    public static bool TryCalculateClosestPoint(Vector3 position, SdfTexture texture, out SplinePointJobResult found)
    {
        found = default;
        var corner = texture.Center - texture.WorldSpaceHalfExtent;
        // Leaves a cell free at each edge, so that the neighbours on both sides exist. With fewer
        // than three cells along a side, Math.Clamp throws.
        var x = Math.Clamp((int)((position.X - corner.X) / texture.PixelWidth), 1, texture.Width - 2);
        var z = Math.Clamp((int)((position.Z - corner.Y) / texture.PixelWidth), 1, texture.Height - 2);
        var center = texture.CenterOf(x, z);
        var (dx, dz) = (position.X - center.X, position.Z - center.Z);
        var (nextX, nextZ) = (dx > 0 ? x + 1 : x - 1, dz > 0 ? z + 1 : z - 1);
        if (
            !texture.TryGetPixel(x, z, out var own)
            || !texture.TryGetPixel(nextX, z, out var beside)
            || !texture.TryGetPixel(x, nextZ, out var ahead)
            || !texture.TryGetPixel(nextX, nextZ, out var across)
        )
            return false;

        // With cells of 10 m, a dx of 2 and a dz of -4 give shares of 0.2 and 0.4 and weights of
        // 0.48, 0.12, 0.32 and 0.08, which add up to 1.
        var (tx, tz) = (MathF.Abs(dx) / texture.PixelWidth, MathF.Abs(dz) / texture.PixelWidth);
        Span<SdfPixel> pixels = [own, beside, ahead, across];
        Span<float> weights = [(1 - tx) * (1 - tz), tx * (1 - tz), (1 - tx) * tz, tx * tz];
        var offset = 0f;
        for (var i = 0; i < 4; i++)
            offset += pixels[i].OffsetX * weights[i];

        var direction = WeightedAverageDirection_Hemisphere(pixels, weights);
        // The direction points to the road from either side, so the offset's sign decides the
        // turn: (-1, 0, 0) with a positive offset and (1, 0, 0) with a negative one both give
        // forward (0, 0, 1).
        var side = offset < 0 ? -1 : 1;
        var forward = side * Vector3.Cross(Vector3.UnitY, direction);
        // Close to the road's middle the cells lie on both sides of it, and the interpolated direction may point backwards.
        if (Vector3.Dot(forward, (own.OffsetX < 0 ? -1 : 1) * Vector3.Cross(Vector3.UnitY, own.Direction)) < 0)
            (direction, forward) = (-direction, -forward);

        var distance = WeightedAverageDistanceFromStart(pixels, weights, texture.SplineLength);
        found = new SplinePointJobResult(distance, offset, position with { Y = 0 } + direction * MathF.Abs(offset), forward);
        return true;
    }

    /// <summary>
    /// Cells on opposite sides of the road point against each other and would cancel out, so those
    /// opposed to the heaviest cell are flipped: (1, 0, 0) at 0.6 and (-1, 0, 0) at 0.4 sum to
    /// length 1, not 0.2.
    /// </summary>
    private static Vector3 WeightedAverageDirection_Hemisphere(ReadOnlySpan<SdfPixel> pixels, ReadOnlySpan<float> weights)
    {
        var heaviest = 0;
        for (var i = 1; i < 4; i++)
            if (weights[i] > weights[heaviest])
                heaviest = i;
        var reference = pixels[heaviest].Direction;
        var sum = Vector3.Zero;
        for (var i = 0; i < 4; i++)
            sum += pixels[i].Direction * (Vector3.Dot(pixels[i].Direction, reference) < 0 ? -weights[i] : weights[i]);
        return sum.LengthSquared() < 1e-8f ? reference : Vector3.Normalize(sum);
    }

    /// <summary>Where the loop closes, cells beyond its end count as the end itself.</summary>
    private static float WeightedAverageDistanceFromStart(ReadOnlySpan<SdfPixel> pixels, ReadOnlySpan<float> weights, float length)
    {
        var own = pixels[0].DistanceFromStart;
        // On a loop of 1000, cells at 990 and 10 with equal weights would average 500. If own is
        // 990, the 10 counts as 1000 and the result is 995; if own is 10, the 990 counts as 0 and
        // the result is 5.
        var seam = own < length / 2 ? 0 : length;
        var sum = 0f;
        for (var i = 0; i < 4; i++)
        {
            var distance = pixels[i].DistanceFromStart;
            sum += weights[i] * (MathF.Abs(distance - own) > length / 2 ? seam : distance);
        }
        return sum;
    }
}
