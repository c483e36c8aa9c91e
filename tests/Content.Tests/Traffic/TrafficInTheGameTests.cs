/*
 * Plays the whole game through PlayedGame with simulated keys and drivers, and checks how the
 * traffic behaves around the player. A test starts a free ride or walks through the menus, lets a
 * driver play for some seconds, and then reads the cars from the shared ECS context. SpawnWatcher
 * wraps another driver, so that it can compare the cars of two successive calls before that driver
 * steers. xUnit makes a new instance for each test, so each one has its own game and folder.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Content.Tests.Traffic;

/// <summary>Traffic in the whole game, with the real car and camera.</summary>
public sealed class TrafficInTheGameTests : IDisposable
{
    private const int Coast = 0,
        Harbour = 3;

    private readonly TemporaryFolder _folder = new();
    private readonly PlayedGame _game;

    public TrafficInTheGameTests() => _game = new PlayedGame(_folder.Path);

    /// <summary>
    /// Asks the shared context at each call, and counts an entity only while it has all three
    /// components.
    /// </summary>
    private static Engine.Entities.Group<GameEntity> Cars =>
        Contexts.sharedInstance.game.GetGroup(
            GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.WorldPosition, GameMatcher.FrontPlayerCarData)
        );

    public void Dispose()
    {
        // The game goes first, because it works with the folder that is deleted next.
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void The_slowest_car_meets_traffic_from_its_first_seconds()
    {
        _game.StartFreeRide(Coast);
        var eye = new SpawnWatcher(_game, new LaneDriver(1.95f));
        _game.Drive(eye, 10.5f);
        Assert.Empty(eye.Pops);
        // A forward car with a smaller travel distance than the player is behind him.
        Assert.InRange(
            Cars.Count(car => car.isMovingForwardAlongSpline && car.SplineTotalTravelDistance < _game.Player!.SplineTotalTravelDistance),
            2,
            5
        );
        Assert.Equal(_game.Player!.MaxHp, _game.Player.Hp);
    }

    [Fact]
    public void Harbour_traffic_never_appears_or_disappears_in_view_of_a_circling_player()
    {
        _game.StartFreeRide(Harbour);
        var eye = new SpawnWatcher(_game, new HandoverDriver(new LaneDriver(0, 40), 9, new KeyHolder(Key.Up, Key.Left)));
        _game.Drive(eye, 30);
        Assert.Empty(eye.Pops);
        // Without a lower bound, the check above would also pass on an empty road.
        Assert.InRange(eye.CarsSeen, 15, 1000);
    }

    [Fact]
    public void Harbour_traffic_stops_for_a_player_who_stands_in_its_lane()
    {
        _game.StartFreeRide(Harbour);
        _game.Drive(new LaneDriver(-2.25f, 20), 9);
        _game.Drive(new KeyHolder(Key.Space), 3);
        // Read after three seconds of holding Space, so damage from the drive into the lane does
        // not count.
        var hpAtRest = _game.Player!.Hp;
        _game.Drive(new KeyHolder(Key.Space), 9);
        // The time until the next car in this lane is random.
        for (var seconds = 0; seconds < 30 && !Cars.Any(HasStopped); seconds++)
            _game.Drive(new KeyHolder(Key.Space), 1);
        Assert.Contains(Cars, HasStopped);
        Assert.Equal(hpAtRest, _game.Player.Hp);

        // Both conditions are needed: a slow car with nothing close in front has not stopped for
        // anybody.
        static bool HasStopped(GameEntity car) => car.FrontPlayerCarData.DistanceToFrontCar < 20 && car.SimpleCarController.SpeedKmh < 3;
    }

    [Fact]
    public void The_traffic_settings_are_saved_and_apply_on_the_road()
    {
        _game.ChooseFreeRide();
        _game.Press<RaceMapsSelectionScreen>(static s => s.TrafficSettingsButton);
        var screen = _game.Find<TrafficPresetScreen>()!;
        Assert.Equal(
            ((int)TrafficSpeedPreset.Normal, (int)TrafficDensityPreset.Moderate),
            (screen.SpeedButtonsBlock.SelectionIndex, screen.DensityButtonsBlock.SelectionIndex)
        );
        Choose(screen.SpeedButtonsBlock, (int)TrafficSpeedPreset.Insane);
        Choose(screen.DensityButtonsBlock, (int)TrafficDensityPreset.Extreme);
        _game.Tap(Key.Escape);

        _game.ChooseRoad(Coast);
        _game.Drive(new KeyHolder(), 1);
        Assert.InRange(Cars.Count, 34, 70);
        Assert.All(
            Cars.Where(static car => car.isMovingBackwardAlongSpline),
            static car => Assert.InRange(car.SimpleCarController.SpeedKmh, 70, 130)
        );

        void Choose(ISegmentButtonsBlock row, int index) => _game.PressOnce(((TabButton)((SegmentButtonsBlock)row).Buttons[index]).Button);
    }

    /// <summary>Drives, and records every car that appears or disappears in view.</summary>
    private sealed class SpawnWatcher(PlayedGame game, Driver driver) : Driver
    {
        private const float Sight = 380,
            Aspect = 16 / 9f;
        /// <summary>
        /// Up to this frame the cars are compared with themselves, so the first fill of the road is
        /// neither a pop nor counted in CarsSeen.
        /// </summary>
        private const int FramesBehindTheCurtain = 15;

        private Dictionary<int, Vector3> _before = [];
        private int _frames;

        public List<string> Pops { get; } = [];
        public int CarsSeen { get; private set; }

        public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
        {
            var now = Cars.ToDictionary(static other => other.Id, static other => other.WorldPosition);
            var before = ++_frames > FramesBehindTheCurtain ? _before : now;
            CarsSeen += now.Keys.Except(before.Keys).Count();
            // A car in both dictionaries comes up twice here, but the first condition drops it. A
            // new car is judged by its present place, a vanished one by its last.
            foreach (var (id, place) in now.Concat(before))
                if (now.ContainsKey(id) != before.ContainsKey(id) && IsInPicture(place))
                    Pops.Add($"Car {id}, {Vector3.Distance(place, car.WorldPosition):0} m away");
            _before = now;
            driver.Drive(input, car, road);
        }

        private bool IsInPicture(Vector3 place)
        {
            var view = game.Host.Drawing.Viewpoint;
            // The conjugate of the camera's rotation turns the place into the camera's own axes,
            // with Z pointing ahead. Half the picture's width at depth Z is Z * tan(half the
            // angle) * Aspect: with 60 degrees and 100 m that is about 103 m to each side. Behind
            // the camera Z is negative, so the comparison fails. Height is not looked at.
            var seen = Vector3.Transform(place - view.Position, Quaternion.Conjugate(view.Rotation));
            return seen.Length() < Sight && MathF.Abs(seen.X) < seen.Z * MathF.Tan(view.FieldOfView / 2 * Angles.ToRadians) * Aspect;
        }
    }
}
