/*
 * Checks the geometry and the lifetime of debug lines. The static drawers leave their lines in the
 * host's drawing, from where `Lines` reads them, so the host is created before anything is drawn.
 * Frames remove lines whose time is over, and gizmos have to be drawn within the host's own pass
 * to appear.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Game.Tests.Foundation;

public class DebugDrawingTests
{
    private readonly GameHost _host = TestGame.Create();

    private IReadOnlyList<DebugLine> Lines => _host.Drawing.Debug.Lines;

    [Fact]
    public void An_arc_is_walked_in_even_steps()
    {
        // The resolution is the longest step along the arc. A quarter circle of radius 10 is 15.7
        // long, which takes four steps of at most 5, hence five points 22.5 degrees apart.
        var path = SphericalHelper.CalculatePath(new(10, 0, 0), new(0, 10, 0), resolution: 5);
        Assert.Equal([0, 22.5, 45, 67.5, 90], path.Select(static point => Math.Round(Angles.Between(point, Vector3.UnitX), 1)));
        Assert.All(path, static point => Assert.Equal(10, point.Length(), 0.001f));
    }

    /// <summary>
    /// Half a circle of radius 3 is 9.42 long: ten steps of at most 1, eleven points. A tiny or
    /// zero resolution is capped at MaxSteps, and a negative one gives no points. In the last row
    /// the target is the centre itself, which has no direction.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 3, 0.5f, 1)] // equal points
    [InlineData(3, 0.001f, 2.9f, 0.5f, 2)] // a cosine above 1
    [InlineData(-3, 0, 3, 1, 11)] // opposite points
    [InlineData(0, 3, 3, 1e-9f, SphericalHelper.MaxSteps + 1)]
    [InlineData(0, 3, 3, 0, SphericalHelper.MaxSteps + 1)]
    [InlineData(0, 3, 3, -1, 0)]
    [InlineData(0, 0, 0, 1, 2)]
    public void Awkward_arcs_stay_finite_and_short(float x, float y, float radius, float resolution, int points)
    {
        var path = SphericalHelper.CalculatePath(new(3, 0, 0), new(x, y, 0), radius, resolution);
        Assert.Equal(points, path.Count);
        Assert.All(path, static point => Assert.True(float.IsFinite(point.Length())));
        DebugDrawer.DrawSphericalDoubleSideArrow(new Vector3(3, 0, 0), new Vector3(x, y, 0), Color.White, resolution: resolution);
        Assert.All(Lines, static line => Assert.True(float.IsFinite(line.From.Length() + line.To.Length())));
    }

    [Fact]
    public void Lines_last_their_time_and_arrow_heads_point_back_from_the_tip()
    {
        DebugDrawer.DrawCurvedLine([Vector3.Zero, Vector3.One], time: 1);
        DebugDrawer.DrawArrow(Vector3.Zero, new(0, 0, 5), Color.White, arrowHeadLength: 1, arrowHeadAngle: 30);
        // The head's ends lie 1 back from the tip at 30 degrees: sin 30° = 0.5 to either side and
        // 5 - cos 30° = 4.13 along the arrow.
        Assert.Equal([(1, 1), (0, 5), (-0.5, 4.13), (0.5, 4.13)], Lines.Select(static l => (Math.Round(l.To.X, 2), Math.Round(l.To.Z, 2))));

        // The arrow, drawn without a time, is gone by now. The curve's one second ends between the
        // 45th and the 55th frame.
        _host.RunFrames(45);
        Assert.False(Assert.Single(Lines).IsDepthTested);
        _host.RunFrames(10);
        Assert.Empty(Lines);
    }

    [Fact]
    public void Both_drawers_sweep_the_same_box_but_gizmos_only_in_their_pass()
    {
        var halfExtents = new Vector3(1, 2, 3);
        var turned = Angles.FromEuler(0, 90, 0);
        var direction = new Vector3(0, 0, 10);
        DebugDrawer.DrawBoxCastBox(Vector3.Zero, halfExtents, direction, turned, 4, Color.White);
        // Copied, because the lines are gone when the gizmo's are compared with them. Two boxes of
        // 12 edges and 8 lines between their corners make 32.
        var expected = Lines.Select(static line => (line.From, line.To)).ToList();
        Assert.Equal(32, expected.Distinct().Count());
        // The turn swaps the extents to (3, 2, 1). The direction gives only the way and 4 the
        // distance, so the far corner is at z = 4 + 1.
        Assert.True(Vector3.Distance(new(3, 2, 5), expected.Select(static line => line.To).Aggregate(Vector3.Max)) < 0.001f);

        // The rotation comes before the direction here, the other way round than in DebugDrawer.
        var gizmo = new Gizmo(() => GizmosDrawer.DrawBoxCastBox(Vector3.Zero, halfExtents, turned, direction, 4));
        _host.Scenes.Active.Add(new SceneObject("Gizmo")).Add(gizmo);
        _host.RunFrames(1);
        // Called outside the host's pass, this must leave no lines.
        gizmo.DrawGizmos();
        Assert.Empty(Lines);

        _host.Drawing.Debug.ShowsGizmos = true;
        _host.RunFrames(2);
        Assert.Equal(expected, Lines.Select(static line => (line.From, line.To)));
    }

    private sealed class Gizmo(Action draw) : Component, IDrawGizmos
    {
        public void DrawGizmos() => draw();
    }
}
