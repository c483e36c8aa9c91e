/*
 * Runs the road spline tools against one circular road of radius 100, whose points and headings
 * can be worked out by hand. xUnit builds a new instance for each test case, so each one starts
 * with its own host, road and empty container. Placement tools are added to the scene and take
 * effect as frames run, whereas the converters act at once through ConvertNow. Results are
 * compared as world positions, with a tolerance.
 */
using Slipline.Game.Developer;
using Slipline.Game.World;

namespace Slipline.Game.Tests.Developer;

public class SplineToolTests
{
    private const float Radius = 100;

    private readonly GameHost _host = TestGame.Create();
    private readonly RaceMapProjectedSpline _road;
    private readonly SplineContainer _container;

    /// <summary>A circle that starts on the x axis and heads along z.</summary>
    public SplineToolTests()
    {
        // Twelve knots 30 degrees apart; the negative yaw carries them from +x towards +z, so knot
        // 3 lies at (0, 0, 100). A full lap is about 628 units and a quarter lap about 157.
        Vector3[] knots =
        [
            .. Enumerable.Range(0, 12).Select(static i => Vector3.Transform(Vector3.UnitX * Radius, Angles.FromEuler(0, -30 * i, 0))),
        ];
        _road = Add(new RaceMapProjectedSpline { Curve = new RoadCurve(knots) });
        _container = Add(new SplineContainer());
    }

    /// <summary>
    /// The z offset runs along the road, so 150 + 7 = 157, a quarter lap. There the road heads
    /// along -x, a yaw of 270, and the extra 90 degrees turn the object to face +z. The x offset of
    /// 2 points out of the circle, and the y offset of 9 has no effect on the result.
    /// </summary>
    [Fact]
    public void The_read_out_finds_an_object_where_the_snapper_put_it()
    {
        var snapper = Add(
            new RaceMapSplineSnapper
            {
                Spline = _road,
                DistanceAlongSpline = 150,
                PositionOffset = new(2, 9, 7),
                RotationOffset = new(0, 90, 0),
            }
        );
        // Sits on the snapper's own object, so it measures the position the snapper has just set.
        var info = snapper.SceneObject.Add(new RaceMapSplinePointInfo { Spline = _road });
        _host.RunFrames(5);

        Assert.Equal(157, info.DistanceAlongSpline, 0.05f);
        Assert.Equal(270, info.ClosestRotation.Y, 0.5f);
        AssertNear(new(0, 0, Radius + 2), snapper.Transform.Position);
        AssertNear(Vector3.UnitZ, snapper.Transform.Forward);
    }

    [Fact]
    public void Offsetters_move_an_object_and_a_camera_path_by_the_same_stretch_of_road()
    {
        var sign = Add(
            new RaceMapSplineOffsetter
            {
                Spline = _road,
                InitSplineOffset = 100,
                GroundOffset = 3,
                PositionOffset = new(2, 0, 0),
            }
        );
        // Both waypoints shift by 57, to 157 and 177. The offset lists hold one entry each, so the
        // second waypoint gets no ground or sideways offset and must lie on the road itself.
        var camera = Add(
            new RaceMapSplineRigSmoothPathOffsetter
            {
                Spline = _road,
                ApplyOffset = true,
                Offset = 57,
                InitSplineOffsets = [100, 120],
                GroundOffsets = [3],
                WaypointsOffsets = [new(2, 0, 0)],
            }
        );
        _host.RunFrames(5);
        // Until ApplyOffset is set, the offsetter leaves the object where it was.
        Assert.Equal(Vector3.Zero, sign.Transform.Position);

        sign.Offset = 57;
        sign.ApplyOffset = true;
        _host.RunFrames(1);

        AssertNear(new(0, 3, Radius + 2), sign.Transform.Position);
        AssertNear(sign.Transform.Position, camera.Path!.At(0));
        AssertNear(_road.CalculatePointAtDistance(177, Vector3.Zero).Position, camera.Path.At(1));
    }

    [Fact]
    public void A_road_keeps_its_shape_in_a_moved_container_and_comes_back_flat()
    {
        // Moved and turned before converting, so the test fails if road points are stored without
        // being brought into the container's local space.
        _container.Transform.SetPositionAndRotation(new(40, 0, -7), Angles.FromEuler(0, 70, 0));
        Add(new ProjectedToSplineContainer { Source = _road, Target = _container }).ConvertNow();
        var wrapper = new RaceMapSplineContainerWrapper(_container);
        var found = new SplinePointExtended();
        // Covers distances outside one lap as well: -20 wraps to about 608 and 900 to about 272,
        // so the distance found is compared with the wrapped one.
        foreach (var distance in (float[])[10, 333, -20, 900])
        {
            var place = _road.CalculatePointAtDistance(distance, new(-3, 0, 0)).Position;
            AssertNear(place, wrapper.CalculatePointAtDistance(distance, new(-3, 0, 0)).Position);
            wrapper.CalculateClosestPoint(place, found);
            Assert.Equal(_road.WrapDistance(distance), found.DistanceFromStart, 0.3f);
            Assert.Equal(-3, found.OffsetX, 0.2f);
        }

        // The container moves by (10, 5, 0) but the copy by only (10, 0, 0), because converting
        // back to a projected road drops the height.
        _container.Transform.Position += new Vector3(10, 5, 0);
        var copy = Add(new RaceMapProjectedSpline());
        Add(new SplineContainerToProjected { Source = _container, Target = copy }).ConvertNow();
        AssertNear(_road.Curve!.At(200).Position + new Vector3(10, 0, 0), copy.Curve!.At(200).Position);
    }

    /// <summary>
    /// The cases go from no splines, to an index past the end, to a valid index whose spline has no
    /// knots. Each must log its message once and leave the target with the same curve object.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "Source container has no splines.")]
    [InlineData(2, 3, "splineIndex 3 out of range (0..1).")]
    [InlineData(2, 1, "Source spline is empty.")]
    public void A_conversion_that_cannot_work_says_why_and_changes_nothing(int splines, int index, string expected)
    {
        var logged = new List<string>();
        Log.WrittenInGame += (_, message) => logged.Add(message);
        _container.Splines.AddRange(Enumerable.Repeat(new BezierSpline([], isClosed: true), splines));
        var before = _road.Curve;

        Add(
                new SplineContainerToProjected
                {
                    Source = _container,
                    Target = _road,
                    SplineIndex = index,
                }
            )
            .ConvertNow();

        Assert.Equal([expected], logged);
        Assert.Same(before, _road.Curve);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.4f, $"{actual} is not {expected}");

    /// <summary>
    /// Gives each component an object of its own, so that moving one does not carry another along.
    /// </summary>
    private T Add<T>(T component)
        where T : Component => _host.Scenes.Active.Add(new SceneObject(typeof(T).Name)).Add(component);
}
