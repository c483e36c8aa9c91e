using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The level concrete of a yard and its collision meshes.</summary>
internal sealed class YardShape(Yard yard)
{
    /// <summary>Height of the drawn concrete, a little below the road that is painted on it.</summary>
    public const float Drawn = -0.04f;

    private const float GroundCell = 60;
    private const float WallHeight = 6;

    /// <summary>Metres of concrete beyond the wall, up to the water or the next house.</summary>
    public const float Margin = 6;

    public bool Contains(float x, float z) => DistanceInside(x, z) > -Margin;

    /// <summary>Metres to the nearest edge, negative outside.</summary>
    public float DistanceInside(float x, float z)
    {
        var (best, crossings) = (float.MaxValue, 0);
        for (var i = 0; i < yard.Corners.Length; i++)
        {
            var (a, b) = (yard.Corners[i], yard.Corners[(i + 1) % yard.Corners.Length]);
            var along = b - a;
            var t = Math.Clamp(Vector2.Dot(new Vector2(x, z) - a, along) / along.LengthSquared(), 0, 1);
            best = MathF.Min(best, Vector2.Distance(new(x, z), a + along * t));
            if (a.Y > z != b.Y > z && x < a.X + along.X * (z - a.Y) / along.Y)
                crossings++;
        }
        return crossings % 2 == 1 ? best : -best;
    }

    public Mesh BuildGround()
    {
        var mesh = new MeshBuilder();
        var (min, max) = (
            yard.Corners.Aggregate(Vector2.Min) - new Vector2(Margin),
            yard.Corners.Aggregate(Vector2.Max) + new Vector2(Margin)
        );
        for (var x = min.X; x < max.X; x += GroundCell)
        for (var z = min.Y; z < max.Y; z += GroundCell)
            mesh.Face(new(x, 0, z), new(x, 0, z + GroundCell), new(x + GroundCell, 0, z + GroundCell), new(x + GroundCell, 0, z));
        return mesh.Build("ground");
    }

    /// <summary>The collision walls, facing inwards. The corners run anticlockwise, seen from above with z up.</summary>
    public Mesh BuildWalls(IReadOnlyList<CollisionBox> solids)
    {
        var mesh = new MeshBuilder();
        for (var i = 0; i < yard.Corners.Length; i++)
        {
            var (a, b) = (yard.Corners[i], yard.Corners[(i + 1) % yard.Corners.Length]);
            mesh.Face(new(a.X, -1, a.Y), new(b.X, -1, b.Y), new(b.X, WallHeight, b.Y), new(a.X, WallHeight, a.Y));
        }
        foreach (var solid in solids)
            solid.AddTo(mesh);
        return mesh.Build("walls");
    }
}
