using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Merges props that stand close together into one map piece, which reduces the draw calls.</summary>
internal sealed class SceneryBatcher
{
    private const float DistantCellSize = 600;

    // Metres. The lowest quality multiplies the last two by little more than a half.
    private static readonly Dictionary<DrawDistance, (float Cell, float FarFrom, float VisibleTo)> Reaches = new()
    {
        [DrawDistance.Near] = (80, 90, 190),
        [DrawDistance.Midway] = (110, 80, 600),
        [DrawDistance.Far] = (125, 80, 1500),
        [DrawDistance.Landmark] = (250, 200, MapPiece.Everywhere),
    };

    private readonly Dictionary<
        (int X, int Z, DrawDistance DrawDistance),
        (MeshBuilder Near, MeshBuilder Far, MeshBuilder Shadow)
    > _cells = [];
    private readonly Dictionary<(int X, int Z), MeshBuilder> _distant = [];

    public void Put(Prop prop, Matrix4x4 place) =>
        Shape(
            place.Translation,
            prop.DrawDistance,
            SeedAt(place),
            brush =>
            {
                brush.Place = place;
                prop.Shape(brush);
            }
        );

    /// <summary>Adds a prop that is always far from the road: only its far mesh is built.</summary>
    public void PutDistant(Prop prop, Matrix4x4 place)
    {
        var key = ((int)MathF.Floor(place.M41 / DistantCellSize), (int)MathF.Floor(place.M43 / DistantCellSize));
        if (!_distant.TryGetValue(key, out var mesh))
            _distant[key] = mesh = new MeshBuilder();
        prop.Shape(new PropBuilder(mesh, isFar: true, SeedAt(place)) { Place = place });
    }

    /// <summary>Builds a shape in world space that belongs to a place.</summary>
    public void Shape(Vector3 around, DrawDistance seen, int seed, Action<PropBuilder> shape)
    {
        var size = Reaches[seen].Cell;
        var key = ((int)MathF.Floor(around.X / size), (int)MathF.Floor(around.Z / size), seen);
        if (!_cells.TryGetValue(key, out var cell))
            _cells[key] = cell = (new MeshBuilder(), new MeshBuilder(), new MeshBuilder());
        foreach (var mesh in (ReadOnlySpan<MeshBuilder>)[cell.Near, cell.Far, cell.Shadow])
        {
            mesh.Place = Matrix4x4.Identity;
            shape(new PropBuilder(mesh, isFar: mesh != cell.Near, seed) { IsShadow = mesh == cell.Shadow });
        }
    }

    public IEnumerable<MapPiece> Pieces()
    {
        foreach (var (key, mesh) in _distant.OrderBy(static cell => cell.Key))
            yield return new MapPiece(mesh.Build($"distant {key}"), null, 0, MapPiece.Everywhere);
        foreach (var ((x, z, seen), (near, far, shadow)) in _cells.OrderBy(static cell => cell.Key))
        {
            var name = $"{seen} {x} {z}";
            var (_, farFrom, visibleTo) = Reaches[seen];
            yield return new MapPiece(near.Build(name), far.VertexCount > 0 ? far.Build(name + " far") : null, farFrom, visibleTo)
            {
                ShadowMesh = shadow.VertexCount > 0 ? shadow.Build(name + " shadow") : null,
            };
        }
    }

    /// <summary>The seed depends only on the place, so that a prop looks the same when others are added to the map.</summary>
    private static int SeedAt(Matrix4x4 place) => (int)(place.M41 * 10) * 40503 + (int)(place.M43 * 10);
}
