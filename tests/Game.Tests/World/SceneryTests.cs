/*
 * Checks trains that circle on a waypoint line and borrow a view only while the player is near. A
 * frame moves the trains, then the mediator's static call matches views to them, so each change of
 * the player's distance needs another such call before the views are read. The line's distances
 * run from 100 to 400, which makes a loop of 300 m.
 */
using Slipline.Game.World;

namespace Slipline.Game.Tests.World;

public class SceneryTests
{
    private static readonly Waypoint[] Line = [new(100, new(0, 0, 100), Vector3.UnitZ), new(400, new(0, 0, 400), Vector3.UnitZ)];

    /// <summary>
    /// 72 km/h is 20 m/s, or 0.4 m in a frame of 0.02 s. A negative speed reverses both the
    /// movement and the way the train faces.
    /// </summary>
    [Theory]
    [InlineData(72, 1, 1)]
    [InlineData(-72, -1, -1)]
    public void Trains_run_in_a_loop_and_show_themselves_near_the_player(float speed, int step, int facing)
    {
        var race = new TestRace();
        var root = new SceneObject("trains");
        var line = root.Add(new WaypointSpline(Line));
        var trains = root.Add(
            new TrainsController(line, 3)
            {
                TrainSpeed = speed,
                VisibleRange = 50,
                OffsetX = 4,
            }
        );
        root.Add(new TrainsControllersRoot(new Template<TrainView>("train", Build), [trains]));
        race.Container.Inject(root);
        race.Host.Scenes.Active.Add(root);
        var player = race.Contexts.game.CreateEntity();
        player.isPlayer = true;
        // Three trains on 300 m stand at 100, 200 and 300; only the one at 200 is within 50 m of
        // 210.
        player.AddSplineTravelDistanceInLoop(210);

        race.Host.RunFrames(1);
        TrainsControllersMediator.Execute();
        var views = race.Host.Scenes.Persistent.Roots.SelectMany(static r => r.GetAllInChildren<TrainView>()).ToList();
        var view = Assert.Single(views);
        var (first, second) = (view.Transform.Children[0], view.Transform.Children[1]);
        Assert.Equal(200 + step * 0.4f, first.Position.Z, 0.01f);
        Assert.Equal(4, first.Position.X, 0.01f);
        Assert.Equal(first.Position.Z - step * 12, second.Position.Z, 0.01f);
        Assert.Equal(facing, Vector3.Transform(Vector3.UnitZ, first.Rotation).Z, 0.01f);

        // After 100 m the next train appears, and the first one has lost its view.
        player.ReplaceSplineTravelDistanceInLoop(800);
        TrainsControllersMediator.Execute();
        Assert.False(view.SceneObject.ActiveInHierarchy);
        // Back at 210 the train would be in view again, but an inactive root must not show it.
        root.SetActive(false);
        player.ReplaceSplineTravelDistanceInLoop(210);
        TrainsControllersMediator.Execute();
        Assert.False(view.SceneObject.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(400, 100)]
    [InlineData(410, 110)]
    [InlineData(50, 350)]
    public void A_railway_line_begins_again_at_its_end(float distance, float expected) =>
        Assert.Equal(expected, new WaypointSpline(Line).LoopDistance(distance), 0.01f);

    private static SceneObject Build()
    {
        var item = new SceneObject("train");
        Transform[] wagons = [new SceneObject("engine", item).Transform, new SceneObject("wagon", item).Transform];
        item.Add(new TrainView(wagons, 12));
        return item;
    }
}
