using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The collision meshes along a road: the asphalt with its verges, and a smooth wall behind each rail.</summary>
internal sealed class RoadCollision(RoadLayout road)
{
    /// <summary>Metres from the asphalt's edge to the face of rails, kerbs and parapets.</summary>
    public const float WallBeside = 0.75f;

    private const float GroundBeside = 3.5f;
    private const float WallBelow = 1.5f;
    private const float WallAbove = 5;

    public Mesh BuildGround()
    {
        var mesh = new MeshBuilder();
        Loft(mesh, -road.HalfWidth - GroundBeside, 0, 0, 0);
        Loft(mesh, 0, 0, road.HalfWidth + GroundBeside, 0);
        return mesh.Build("ground");
    }

    public Mesh BuildWalls()
    {
        var mesh = new MeshBuilder();
        var (left, right) = (road.Beside(-1, WallBeside), road.Beside(1, WallBeside));
        Loft(mesh, right, -WallBelow, right, WallAbove);
        Loft(mesh, left, WallAbove, left, -WallBelow);
        return mesh.Build("walls");
    }

    /// <summary>A closed strip along the whole road with shared vertices, so that wheels and bumpers meet no seams.</summary>
    private void Loft(MeshBuilder mesh, float left, float leftLift, float right, float rightLift)
    {
        var first = (uint)mesh.VertexCount;
        var stations = road.Stations;
        for (var i = 0; i < stations.Count; i++)
        {
            mesh.Point(road.Point(stations[i], left, leftLift), Vector3.UnitY);
            mesh.Point(road.Point(stations[i], right, rightLift), Vector3.UnitY);
        }
        for (var i = 0u; i < stations.Count; i++)
        {
            var (here, next) = (first + i * 2, first + (i + 1) % (uint)stations.Count * 2);
            mesh.Quad(here, next, next + 1, here + 1);
        }
    }
}
