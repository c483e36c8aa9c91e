/*
 * Returns the index of the sample nearest to a point in the plane. The constructor goes over the
 * samples around each cell three times: to find the closest distance, to count the candidates, and
 * to store them in one shared array. Find compares the candidates of the point's cell; where there
 * are none, or outside the grid, it searches the whole curve. Both ways compare real distances, so
 * the grid changes the speed and not the answer.
 */
namespace Slipline.Game.World;

/// <summary>
/// Finds the sample of a curve that is nearest to a point. Close to the curve a grid limits the search to a few samples;
/// farther away the whole curve is searched in coarse steps first.
/// </summary>
internal sealed class NearestSamples
{
    private const float Cell = 16;
    private const float Reach = 72;
    private const int Stride = 16;

    private readonly Vector2[] _points;
    private readonly float _strideLength;
    private readonly Vector2 _min;
    private readonly int _width;
    private readonly int _height;

    /// <summary>
    /// The samples of cell i are <see cref="_samples"/> from _starts[i] to _starts[i + 1]; none where the grid does not cover
    /// the place.
    /// </summary>
    private readonly int[] _starts;
    private readonly int[] _samples;

    public NearestSamples(Vector2[] points)
    {
        _points = points;
        // An upper bound for the distance from a coarse sample to the others of its stride: gaps
        // of at most 2.5 give 40. The modulo includes the gap that closes the loop.
        for (var i = 0; i < points.Length; i++)
            _strideLength = MathF.Max(_strideLength, Vector2.Distance(points[i], points[(i + 1) % points.Length]) * Stride);
        var (min, max) = (points[0], points[0]);
        foreach (var point in points)
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        _min = min - new Vector2(Reach);
        _width = (int)((max.X + Reach - _min.X) / Cell) + 1;
        _height = (int)((max.Y + Reach - _min.Y) / Cell) + 1;

        var closest = new float[_width * _height];
        Array.Fill(closest, float.MaxValue);
        ForEachNear((cell, _, distance) => closest[cell] = MathF.Min(closest[cell], distance));

        // The nearest sample to any point of a cell is at most the cell's diagonal farther from its middle than the closest sample.
        const float diagonal = Cell * 1.4143f;
        // Samples beyond Reach are not visited, so a cell gets a list only if its whole candidate
        // radius fits within Reach. The diagonal is about 22.6: a closest sample at 40 admits
        // samples up to 62.6, but one at 50 would need 72.6, so that cell stays empty.
        bool IsCandidate(int cell, float distance) => closest[cell] + diagonal <= Reach && distance <= closest[cell] + diagonal;
        _starts = new int[closest.Length + 1];
        ForEachNear(
            (cell, _, distance) =>
            {
                if (IsCandidate(cell, distance))
                    _starts[cell + 1]++;
            }
        );
        // Turns counts into offsets: counts of 2, 0 and 3 give starts of 0, 2, 2 and 5.
        for (var i = 0; i < closest.Length; i++)
            _starts[i + 1] += _starts[i];
        _samples = new int[_starts[^1]];
        var filled = new int[closest.Length];
        ForEachNear(
            (cell, sample, distance) =>
            {
                if (IsCandidate(cell, distance))
                    _samples[_starts[cell] + filled[cell]++] = sample;
            }
        );
    }

    public int Find(Vector2 point)
    {
        var (x, y) = ((point.X - _min.X) / Cell, (point.Y - _min.Y) / Cell);
        // Has to come before the cast, which would turn -0.5 into cell 0.
        if (x >= 0 && y >= 0 && x < _width && y < _height)
        {
            var cell = (int)y * _width + (int)x;
            var (from, to) = (_starts[cell], _starts[cell + 1]);
            if (from < to)
                return FindAmong(_samples.AsSpan(from, to - from), point);
        }
        return FindFromAfar(point);
    }

    private int FindAmong(ReadOnlySpan<int> samples, Vector2 point)
    {
        var (best, found) = (float.MaxValue, 0);
        foreach (var sample in samples)
        {
            var distance = Vector2.DistanceSquared(_points[sample], point);
            if (distance < best)
                (best, found) = (distance, sample);
        }
        return found;
    }

    private int FindFromAfar(Vector2 point)
    {
        var best = float.MaxValue;
        for (var i = 0; i < _points.Length; i += Stride)
            best = MathF.Min(best, Vector2.DistanceSquared(_points[i], point));
        // The nearest sample lies within one stride length of its coarse sample. With a best of
        // 300 and a stride length of 40, coarse samples beyond 340 therefore cannot lead to it and
        // are skipped. The root is taken first because lengths can be added this way, but squares
        // cannot.
        var worthLooking = MathF.Sqrt(best) + _strideLength;
        worthLooking *= worthLooking;

        (best, var found) = (float.MaxValue, 0);
        for (var i = 0; i < _points.Length; i += Stride)
        {
            if (Vector2.DistanceSquared(_points[i], point) > worthLooking)
                continue;
            for (var j = i; j < Math.Min(i + Stride, _points.Length); j++)
            {
                var distance = Vector2.DistanceSquared(_points[j], point);
                if (distance < best)
                    (best, found) = (distance, j);
            }
        }
        return found;
    }

    private void ForEachNear(Action<int, int, float> visit)
    {
        for (var sample = 0; sample < _points.Length; sample++)
        {
            var (fromX, toX) = CellsNear(_points[sample].X - _min.X, _width);
            var (fromY, toY) = CellsNear(_points[sample].Y - _min.Y, _height);
            for (var y = fromY; y <= toY; y++)
            {
                for (var x = fromX; x <= toX; x++)
                {
                    var middle = _min + new Vector2(x + 0.5f, y + 0.5f) * Cell;
                    var distance = Vector2.Distance(middle, _points[sample]);
                    // CellsNear yields a square of cells; this cuts it down to a circle.
                    if (distance <= Reach)
                        visit(y * _width + x, sample, distance);
                }
            }
        }
    }

    private static (int From, int To) CellsNear(float at, int count) =>
        (Math.Max(0, (int)((at - Reach) / Cell)), Math.Min(count - 1, (int)((at + Reach) / Cell)));
}
