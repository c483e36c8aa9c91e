namespace Slipline.Content.Maps;

/// <summary>
/// Heights of the drawn land. Props stand on its triangles, not on the finer <see cref="LandForm"/> that these approximate.
/// </summary>
internal sealed class Ground
{
    private const float Cell = 48;

    private readonly Dictionary<(int, int), List<(Vector3 A, Vector3 B, Vector3 C)>> _cells = [];
    private readonly LandForm _land;

    public Ground(LandForm land, IReadOnlyList<(Vector3 A, Vector3 B, Vector3 C)> triangles)
    {
        _land = land;
        foreach (var triangle in triangles)
        {
            var (a, b, c) = triangle;
            var (min, max) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
            for (var x = (int)MathF.Floor(min.X / Cell); x <= (int)MathF.Floor(max.X / Cell); x++)
            for (var z = (int)MathF.Floor(min.Z / Cell); z <= (int)MathF.Floor(max.Z / Cell); z++)
            {
                if (!_cells.TryGetValue((x, z), out var cell))
                    _cells[(x, z)] = cell = [];
                cell.Add(triangle);
            }
        }
    }

    public float Height(float x, float z) => TryFind(x, z, out var height) ? height : _land.Height(x, z);

    /// <summary>The upward component of the land's normal: 1 where it is level.</summary>
    public float Flatness(float x, float z, float reach) =>
        Vector3.Normalize(new(Height(x + reach, z) - Height(x - reach, z), 2 * reach, Height(x, z + reach) - Height(x, z - reach))).Y;

    /// <summary>False on the road and far out at sea, where no land is drawn.</summary>
    public bool TryFind(float x, float z, out float height)
    {
        if (_cells.TryGetValue(((int)MathF.Floor(x / Cell), (int)MathF.Floor(z / Cell)), out var cell))
            foreach (var (a, b, c) in cell)
            {
                var area = (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
                if (area == 0)
                    continue;
                var atB = ((x - a.X) * (c.Z - a.Z) - (c.X - a.X) * (z - a.Z)) / area;
                var atC = ((b.X - a.X) * (z - a.Z) - (x - a.X) * (b.Z - a.Z)) / area;
                height = a.Y + (b.Y - a.Y) * atB + (c.Y - a.Y) * atC;
                if (atB >= 0 && atC >= 0 && atB + atC <= 1)
                    return true;
            }
        height = 0;
        return false;
    }
}
