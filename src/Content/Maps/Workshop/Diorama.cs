using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps.Workshop;

/// <summary>
/// Gathers everything that stands in the landscape and merges what stands together into one piece, so that little has
/// to be drawn for much to be seen.
/// </summary>
internal sealed class Diorama
{
    private const float CellSize = 110;
    private const float DistantCellSize = 450;

    private readonly Dictionary<(int X, int Z, Seen Seen), (MeshBuilder Near, MeshBuilder Far)> _cells = [];
    private readonly Dictionary<(int X, int Z), MeshBuilder> _distant = [];
    private int _placed;

    public void Put(Prop prop, Matrix4x4 place)
    {
        var seed = _placed++;
        Shape(place.Translation, prop.Seen, seed, brush => { brush.Place = place; prop.Shape(brush); });
    }

    /// <summary>Puts a thing where no driver ever comes near it: only its simple shape is made.</summary>
    public void PutDistant(Prop prop, Matrix4x4 place)
    {
        var key = ((int)MathF.Floor(place.M41 / DistantCellSize), (int)MathF.Floor(place.M43 / DistantCellSize));
        if (!_distant.TryGetValue(key, out var mesh)) _distant[key] = mesh = new MeshBuilder();
        prop.Shape(new Brush(mesh, isFar: true, _placed++) { Place = place });
    }

    /// <summary>Shapes something that belongs to a spot, in the world's own space.</summary>
    public void Shape(Vector3 around, Seen seen, int seed, Action<Brush> shape)
    {
        var key = ((int)MathF.Floor(around.X / CellSize), (int)MathF.Floor(around.Z / CellSize), seen);
        if (!_cells.TryGetValue(key, out var cell)) _cells[key] = cell = (new MeshBuilder(), new MeshBuilder());
        shape(new Brush(cell.Near, isFar: false, seed));
        shape(new Brush(cell.Far, isFar: true, seed));
    }

    public IEnumerable<MapPiece> Pieces()
    {
        foreach (var (key, mesh) in _distant.OrderBy(static cell => cell.Key)) yield return new MapPiece(mesh.Build($"distant {key}"), null, 0, 20000);
        foreach (var ((x, z, seen), (near, far)) in _cells.OrderBy(static cell => cell.Key))
        {
            var name = $"{seen} {x} {z}";
            var (farFrom, visibleTo) = seen switch
            {
                Seen.Near => (70f, 190f),
                Seen.Midway => (90f, 800f),
                Seen.Far => (60f, 1200f),
                _ => (250f, 20000f),
            };
            yield return new MapPiece(near.Build(name), far.VertexCount > 0 ? far.Build(name + " far") : null, farFrom, visibleTo) { CastsShadow = true };
        }
    }
}
