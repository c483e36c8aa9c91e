using System.Diagnostics;
using Slipline.Content;
using Slipline.Engine.Diagnostics;
using Slipline.Engine.Entities;
using Slipline.Engine.Input;
using Slipline.Engine.Saving;
using Slipline.Engine.Ui;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Race;
using Slipline.Game.World.Maps;
using Slipline.Game.World.Splines;

namespace Slipline.Bench;

/// <summary>
/// The whole game without a window, played with its keys and buttons: rides [HOW MANY] [SECONDS OF EACH]. Each ride ends with
/// the finish screen, every second one in the garage. Errors, entities that stay behind and memory that grows are complaints.
/// </summary>
internal sealed class Rides
{
    private const float FrameSeconds = 0.02f, Patience = 0.6f;
    private const int RidesToWarmUp = 12;
    private const long MostGrowth = 16 << 20;

    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(30);

    private readonly List<string> _complaints = [];
    private readonly GameHost _host = new();
    private readonly Group<GameEntity> _players = Contexts.sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController, GameMatcher.Forward));

    public static int Run(string[] wishes)
    {
        var folder = Directory.CreateTempSubdirectory("slipline-rides-");
        try
        {
            using var data = new SaveFolder(folder.FullName);
            return new Rides().Play(data, wishes.Length > 0 ? int.Parse(wishes[0]) : 100, wishes.Length > 1 ? int.Parse(wishes[1]) : 30);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private int Play(SaveFolder data, int rides, int seconds)
    {
        Log.Written += (level, message) => { if (level == LogLevel.Error) _complaints.Add(message); };
        var time = Stopwatch.StartNew();
        GameStart.Begin(_host, data);
        var atFirst = 0L; // the largest road counts
        for (var ride = 1; ride <= rides && _complaints.Count == 0; ride++)
        {
            if (ride % 2 == 1) ChooseRoad(ride / 2);
            var metres = Drive(seconds, ride % 2 == 1 ? 2 : -2);
            var isWrecked = !End();
            if (ride % 2 == 1 && ride < rides) { Press<FinishScreen>(static s => s.ReplayButton); continue; }

            Press<FinishScreen>(static s => s.HomeButton);
            Wait("The garage", () => _host.Scenes.FindInScenes<MenuScreen>()?.PlayButton.IsUsable == true);
            foreach (var left in LeftEntities()) _complaints.Add($"After ride {ride} there is still {left}");
            var memory = GC.GetTotalMemory(forceFullCollection: true);
            if (ride <= RidesToWarmUp) atFirst = Math.Max(atFirst, memory);
            else if (memory > atFirst + MostGrowth) _complaints.Add($"The game holds {memory >> 20} MB after ride {ride}, and {atFirst >> 20} MB after the first ones.");
            Console.WriteLine($"Ride {ride}: {metres:0} m{(isWrecked ? ", wrecked" : "")}; {memory >> 20} MB; {time.Elapsed.TotalSeconds:0} s");
        }
        foreach (var complaint in _complaints) Console.WriteLine(complaint);
        return _complaints.Count == 0 ? 0 : 1;
    }

    private static IEnumerable<Entity> LeftEntities()
    {
        var all = Contexts.sharedInstance;
        return [.. all.game.Entities, .. all.gameLifecycle.Entities, .. all.input.Entities, .. all.meta.Entities, .. all.analytics.Entities];
    }

    private void ChooseRoad(int number)
    {
        Press<MenuScreen>(static s => s.PlayButton);
        Press<GameModeSelectionScreen>(static s => s.Buttons.OfType<GameModeSelectionButton>().First(static b => b.GameModeHash == GameModeHash.FreeRide).Button);
        Press<RaceMapsSelectionScreen>(s =>
        {
            var open = s.SceneObject.GetAllInChildren<RaceMapSeasonCard>().Select(static c => c.SelectSeasonButton).Where(static b => b.IsUsable).ToArray();
            return open.Length == 0 ? null : open[number % open.Length];
        });
    }

    /// <summary>Full throttle along a lane, through whatever is there; on the wrong side that is a wreck sooner or later.</summary>
    private float Drive(int seconds, float lane)
    {
        Wait("The road", () => _players.Count == 1 && _host.Scenes.FindInScenes<GameScreen>()?.PauseButton.IsUsable == true);
        var road = _host.Scenes.FindInScenes<IRaceMapSplineBehaviour>()!;
        var backsUpUntil = 0;
        for (var frame = 0; frame < seconds / FrameSeconds && _players.Count == 1; frame++)
        {
            var car = _players.Single();
            var ahead = road.CalculatePointAtDistance(road.CalculateDistanceFromStart(car.WorldPosition) + 12 + car.CarController.SpeedKmh / 6, new Vector3(lane, 0, 0)).Position - car.WorldPosition;
            var turn = car.Forward.Z * ahead.X - car.Forward.X * ahead.Z;
            if (car.CarController.SpeedKmh < 3 && frame > backsUpUntil + 200) backsUpUntil = frame + 100;
            _host.Input.Set(Key.Up, frame >= backsUpUntil);
            _host.Input.Set(Key.Down, frame < backsUpUntil);
            _host.Input.Set(Key.Right, turn > 0.5f);
            _host.Input.Set(Key.Left, turn < -0.5f);
            _host.Frame(FrameSeconds);
        }
        foreach (var key in (Key[])[Key.Up, Key.Down, Key.Right, Key.Left]) _host.Input.Set(key, false);
        return _players.Sum(static p => p.hasTravelDistance ? p.TravelDistance : 0);
    }

    /// <summary>From the pause, unless the car was wrecked before.</summary>
    private bool End()
    {
        if (_host.Scenes.FindInScenes<GameScreen>()?.PauseButton.IsUsable != true) return false;
        Press<GameScreen>(static s => s.PauseButton);
        Press<PauseScreen>(static s => s.EndGameButton);
        return true;
    }

    /// <summary>Again and again, until it is gone: so do impatient players.</summary>
    private void Press<TScreen>(Func<TScreen, Button?> choose) where TScreen : Component
    {
        Button? button = null;
        Wait(typeof(TScreen).Name, () => (button = _host.Scenes.FindInScenes<TScreen>() is { } screen ? choose(screen) : null)?.IsUsable == true);
        Wait($"What follows {typeof(TScreen).Name}", () =>
        {
            button!.Submit();
            for (var waited = 0f; waited < Patience; waited += FrameSeconds) _host.Frame(FrameSeconds);
            return !button.IsUsable;
        });
    }

    /// <summary>Measured by a real clock: files are read while the frames go on.</summary>
    private void Wait(string what, Func<bool> isThere)
    {
        for (var waited = Stopwatch.StartNew(); !isThere(); _host.Frame(FrameSeconds))
            if (waited.Elapsed > LongestWait) throw new TimeoutException($"{what} cannot be used after {LongestWait.TotalSeconds} s. {string.Join(Environment.NewLine, _complaints)}");
    }
}
