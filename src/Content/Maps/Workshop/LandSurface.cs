using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps.Workshop;

/// <summary>The land's triangles, painted and cut into pieces.</summary>
internal sealed class LandSurface(RoadLayout road, LandForm land)
{
    private const float NearCell = 300;
    private const float FarCell = 1500;
    private const float MapSize = 7;
    private const float YardMapSize = 32;

    private static readonly Color Concrete = Color.Hex(0x9E9A92);
    private static readonly Color QuayWall = Color.Hex(0x7D7A74);

    public IEnumerable<MapPiece> Pieces(IReadOnlyList<(Vector3 A, Vector3 B, Vector3 C)> triangles)
    {
        var paint = new LandPaint(road);
        var normals = new Dictionary<Vector3, Vector3>();
        foreach (var (a, b, c) in triangles)
        {
            var facing = Vector3.Cross(b - a, c - a);
            foreach (var corner in (ReadOnlySpan<Vector3>)[a, b, c]) normals[corner] = normals.GetValueOrDefault(corner) + facing;
        }
        foreach (var corner in normals.Keys) normals[corner] = Vector3.Normalize(normals[corner]);

        var cells = new SortedDictionary<(int, int, int), MeshBuilder>();
        foreach (var (a, b, c) in triangles)
        {
            var middle = (a + b + c) / 3;
            if (MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) < road.Plan.Land.SeaLevel - 0.5f) continue;
            var isNear = MathF.Abs(road.Find(middle.X, middle.Z).Offset) < 500;
            var size = isNear ? NearCell : FarCell;
            var key = (isNear ? 0 : 1, (int)MathF.Floor(middle.X / size), (int)MathF.Floor(middle.Z / size));
            if (!cells.TryGetValue(key, out var mesh)) cells[key] = mesh = new MeshBuilder { Part = (int)Stuff.Land };

            var slope = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            var isYard = land.Yard?.Contains(middle.X, middle.Z) == true;
            mesh.Part = (int)(isYard ? Stuff.Concrete : Stuff.Land);
            mesh.Triangle(Corner(a), Corner(b), Corner(c));

            uint Corner(Vector3 at)
            {
                mesh.Color = isYard ? slope.Y > 0.5f ? Concrete : QuayWall : paint.At(at, middle, slope);
                // Between rounded and cut with a knife.
                return mesh.Point(at, Vector3.Lerp(normals[at], slope, 0.35f), new Vector2(at.X, at.Z) / (isYard ? YardMapSize : MapSize));
            }
        }
        foreach (var (key, mesh) in cells) yield return new MapPiece(mesh.Build($"land {key}"), null, 0, 20000);
    }
}
