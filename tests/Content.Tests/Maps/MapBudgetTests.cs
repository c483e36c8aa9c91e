/*
 * Counts what would be drawn along the road of every daytime map and holds it against fixed
 * limits. The test puts the eye 2 m above the road every 60 m and runs a frame with that
 * viewpoint. Count then adds up the renderers that are near enough and pass IsSeen. Each view must
 * stay below the maximum, and the mean of all views below the usual number.
 */
using Slipline.Content.Maps;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Tests.Maps;

/// <summary>Triangle limits for a machine without a graphics card.</summary>
public class MapBudgetTests
{
    private const int MaxTriangles = 54_000;
    private const int UsualTriangles = 30_000;
    private const int MaxDraws = 400;

    // Half the horizontal and vertical view angle, at 16:9 and a vertical field of view of 62 degrees.
    private const float HalfWide = 47;
    /// <summary>
    /// Half of 62 degrees is 31. Its tangent, 0.6, times 16/9 is 1.07, the tangent of about 47
    /// degrees.
    /// </summary>
    private const float HalfHigh = 31;

    public static TheoryData<string> Places => [.. OpenMap.Hashes.Where(static hash => hash.EndsWith("day"))];

    [Theory]
    [MemberData(nameof(Places))]
    public void Every_view_along_the_road_keeps_its_triangle_budget(string hash)
    {
        var host = TestGame.Create();
        var map = OpenMap.Load(host, hash);
        host.RunFrames(1);
        var all = new List<int>();
        for (var distance = 0f; distance < map.Curve.Length; distance += 60)
        {
            var (eye, rotation) = map.PlaceAt(distance, 2);
            host.Drawing.Viewpoint = new Viewpoint(eye + Vector3.UnitY * 2, rotation, 62);
            host.RunFrames(1);
            var (triangles, draws) = Count(host.Drawing, eye + Vector3.UnitY * 2, rotation);
            all.Add(triangles);
            Assert.True(
                triangles < MaxTriangles && draws < MaxDraws,
                $"{triangles} triangles in {draws} draws are in view at {distance} m."
            );
        }
        Assert.InRange(all.Average(), 0, UsualTriangles);
    }

    private static (int Triangles, int Draws) Count(DrawingWorld world, Vector3 eye, Quaternion rotation)
    {
        var (triangles, draws) = (0, 0);
        // The conjugate of a unit quaternion is its inverse, so this turns world directions into
        // those of the viewer.
        var toView = Quaternion.Conjugate(rotation);
        foreach (var renderer in world.Renderers)
        {
            var mesh = renderer.Mesh!;
            var centre = renderer.Transform.TransformPoint((mesh.Min + mesh.Max) / 2);
            var radius = Vector3.Distance(mesh.Min, mesh.Max) / 2;
            // Measured to the near side of the sphere around the mesh, and 0 when the eye is
            // inside it.
            var away = MathF.Max(0, Vector3.Distance(centre, eye) - radius);
            if (away > renderer.VisibleTo || !IsSeen(Vector3.Transform(centre - eye, toView), radius))
                continue;
            var shown = renderer.FarMesh is { } far && away > renderer.FarFrom ? far : mesh;
            triangles += shown.TriangleCount;
            draws += shown.Parts.Count(static part => part.Length > 0);
        }
        return (triangles, draws);
    }

    private static bool IsSeen(Vector3 centre, float radius)
    {
        return Inside(centre.X, HalfWide) && Inside(-centre.X, HalfWide) && Inside(centre.Y, HalfHigh) && Inside(-centre.Y, HalfHigh);

        bool Inside(float sideways, float halfAngle)
        {
            // The left side is the distance of the centre from a side plane of the view. At 47
            // degrees, a centre at X 10 and Z 0 lies 6.8 m outside, so a radius of 7 is seen and
            // one of 6 is not.
            var (sin, cos) = MathF.SinCos(halfAngle * Angles.ToRadians);
            return sideways * cos - centre.Z * sin < radius;
        }
    }
}
