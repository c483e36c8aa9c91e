/*
 * Plays the real game by pressing its buttons and prints the time, frame lengths and memory of
 * each stage. RunAsNewPlayer starts the program again with an empty home; Run opens the window and
 * the services, and Play walks through the stages. Time advances only through Frame, which Pass
 * repeats for a fixed time and Wait until a condition holds. Frame collects lengths in _frames,
 * and Report sums them up and empties the list, so each line covers the frames since the last one.
 */
using System.Diagnostics;
using Slipline.Content;
using Slipline.Engine.Desktop.Sound;
using Slipline.Engine.Desktop.Window;
using Slipline.Engine.Injection;
using Slipline.Engine.Saving;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Foundation;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Race;
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>
/// Measures what a new player waits for and what the game takes of the machine's memory, in the real window and in real time: from the
/// start through the first campaign race and a ride on every map, back to the garage.
/// </summary>
internal sealed class Evening : IDisposable
{
    /// <summary>Seconds.</summary>
    private const float LongestWait = 120;
    private const float SecondsOnTheRoad = 5;
    private const float SecondsInTheGarage = 5;
    private const float SecondsAfterClick = 0.6f;

    private readonly GameHost _host = new();
    private readonly SaveFolder _data;
    private readonly GameWindow _window;
    private readonly IDisposable? _sound;
    private readonly ShaderCache? _shaders;
    /// <summary>
    /// Play first reads this once the menu is usable; until then it only needs Find, which searches
    /// the scenes.
    /// </summary>
    private readonly Lazy<Container> _services;
    /// <summary>
    /// In seconds. Report needs at least one entry.
    /// </summary>
    private readonly List<float> _frames = [];

    private Evening(string folder)
    {
        // The shader cache needs the window and the save folder, and the game's start needs the
        // folder, so these come first.
        _data = new SaveFolder(folder);
        _window = new GameWindow(_host, FrameMeter.Width, FrameMeter.Height);
        _host.Drawing.Quality = _window.DefaultQuality;
        _sound = SoundCard.Connect(_host.Sound);
        _shaders = ShaderCache.Start(_host, _window, _data);
        _services = GameStart.Begin(_host, _data, AllRoadsOpen.Bind);
    }

    /// <summary>
    /// A curtain that is not found counts as not shown, just like one that is not live.
    /// </summary>
    private bool IsCurtainShown => Find<LoadingCurtainBetweenMenuAndGame>() is { IsLive: true };

    /// <summary>Runs in a new process, with neither saved games nor compiled shaders.</summary>
    /// <returns>Its exit code.</returns>
    public static int RunAsNewPlayer(int rides)
    {
        using var home = new TemporaryFolder();
        var start = new ProcessStartInfo("dotnet", [typeof(Evening).Assembly.Location, "evening", $"{rides}", home.Path]);
        // Shader caches can lie outside the save folder, so the new process gets its home and
        // cache paths in the temporary folder too. Otherwise shaders compiled earlier could
        // shorten the start.
        foreach (var variable in (string[])["HOME", "XDG_CACHE_HOME", "MESA_SHADER_CACHE_DIR"])
            start.Environment[variable] = home.Path;
        using var evening = Process.Start(start)!;
        // The folder is deleted on return, so the process must have ended by then.
        evening.WaitForExit();
        return evening.ExitCode;
    }

    public static void Run(int rides, string folder)
    {
        // Taken before the constructor, so that "start" includes opening the window and starting
        // the services.
        var began = Stopwatch.GetTimestamp();
        using var evening = new Evening(folder);
        CodeWarmUp.StartAsync(evening._host).Forget();
        evening.Play(began, rides);
    }

    public void Dispose()
    {
        // The reverse of the order of creation: the shader cache was given the window and the
        // folder, so it goes before them.
        _shaders?.Dispose();
        _sound?.Dispose();
        _window.Dispose();
        _data.Dispose();
    }

    private void Play(long began, int rides)
    {
        Console.WriteLine("                      seconds  frames: median  longest  resident  managed");
        Wait(() => LoadingSplashView.Instance == null && Find<MenuScreen>()?.PlayButton.IsUsable == true);
        foreach (var tutorial in Get<IReadOnlyList<ITutorial>>())
            Get<ISaveLoad>().SetBool(tutorial.SaveKey, true);
        Report("start", began);
        LookAround();

        ChooseMode(GameModeHash.Campaign);
        EliminationRaceCard? card = null;
        // The condition also stores the card, which is why it is not null afterwards. The button
        // must be reachable and no travel under way before it is pressed.
        Wait(() =>
            (
                card = Find<EliminationRaceSelectionScreen>()
                    ?.SceneObject.GetAllInChildren<EliminationRaceCard>()
                    .Find(static c => c.Button.IsMain)
            ) != null
            && _host.Ui.CanReach(card.Button)
            && !Get<ITravel>().IsUnderWay
        );
        GoTo("first race", card!.Button);
        Leave();
        for (var ride = 0; ride < rides; ride++)
        {
            ChooseMode(GameModeHash.FreeRide);
            Wait(() => Find<RaceMapsSelectionScreen>() is { } screen && Cards(screen).Any());
            var open = Cards(Find<RaceMapsSelectionScreen>()!).ToList();
            // Starts over when the usable maps run out: with three of them, the fourth ride takes
            // the first again. Fewer rides than maps leave some out.
            GoTo($"ride {ride + 1}", open[ride % open.Count]);
            Leave();
        }

        static IEnumerable<Button> Cards(RaceMapsSelectionScreen screen) =>
            screen.SceneObject.GetAllInChildren<RaceMapSeasonCard>().Select(static c => c.SelectSeasonButton).Where(static b => b.IsUsable);
    }

    private void ChooseMode(GameModeHash mode)
    {
        Press<MenuScreen>(static s => s.PlayButton);
        Press<GameModeSelectionScreen>(s =>
            s.Buttons.OfType<GameModeSelectionButton>().FirstOrDefault(b => b.GameModeHash == mode && b.Button.IsLive)?.Button
        );
    }

    /// <summary>
    /// Waits for a usable button, then presses it until it is no longer usable. The choice may
    /// return null while the screen is incomplete; that only prolongs the wait.
    /// </summary>
    private void Press<T>(Func<T, Button?> choose)
        where T : Component
    {
        Button? button = null;
        Wait(() => (button = Find<T>() is { } screen ? choose(screen) : null)?.IsUsable == true);
        Wait(() =>
        {
            button!.Submit();
            // Gives the screen time to react before the button is checked and perhaps pressed
            // again.
            Pass(SecondsAfterClick);
            return !button.IsUsable;
        });
    }

    private void GoTo(string name, Button button)
    {
        // Drops the frames spent choosing, so that the report covers only the loading.
        _frames.Clear();
        var clicked = Stopwatch.GetTimestamp();
        button.Submit();
        Pass(SecondsAfterClick);
        if (Find<EliminationRaceWarning>() is { IsLive: true } warning)
            warning.PlayAnywayButton.Submit();
        // The curtain has to appear before its absence means anything; waiting only for it to be
        // gone could end before loading has begun.
        Wait(() => IsCurtainShown);
        Wait(() => !IsCurtainShown);
        Report(name, clicked);
        Pass(SecondsOnTheRoad);
        // The seconds still count from the click: after 4 seconds of loading this line shows about
        // 9. Its frames are only those on the road.
        Report("on the road", clicked);
    }

    private void Leave()
    {
        var left = Stopwatch.GetTimestamp();
        Press<GameScreen>(static s => s.PauseButton);
        Press<PauseScreen>(static s => s.EndGameButton);
        // A campaign race that is left early has no result.
        Wait(() =>
        {
            if (Find<FinishScreen>() is { HomeButton: { IsUsable: true } home })
                home.Submit();
            return Find<MenuScreen>()?.PlayButton.IsUsable == true && !IsCurtainShown;
        });
        Report("way home", left);
        LookAround();
    }

    private void LookAround()
    {
        var began = Stopwatch.GetTimestamp();
        Pass(SecondsInTheGarage);
        Report("garage", began);
    }

    private void Report(string what, long since)
    {
        // Sorting puts the median in the middle and the longest frame last. The shifts by 20 below
        // turn bytes into units of 1,048,576.
        _frames.Sort();
        Console.WriteLine(
            $"{what, -20} {Stopwatch.GetElapsedTime(since).TotalSeconds, 8:F1} {_frames[_frames.Count / 2] * 1000, 12:F0} ms"
                + $" {_frames[^1] * 1000, 5:F0} ms {Environment.WorkingSet >> 20, 6} MB"
                + $" {GC.GetTotalMemory(forceFullCollection: false) >> 20, 5} MB"
        );
        _frames.Clear();
    }

    private T Get<T>()
        where T : class => _services.Value.Resolve<T>();

    private T? Find<T>()
        where T : Component => _host.Scenes.FindInScenes<T>();

    private void Pass(float seconds)
    {
        // The time is checked before each frame, so the last one may run past the limit.
        for (var since = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(since).TotalSeconds < seconds; )
            Frame();
    }

    private void Wait(Func<bool> isThere)
    {
        // A condition that already holds costs no frame. Time spent inside the condition counts
        // too, such as the frames that Press runs after a click.
        for (var since = Stopwatch.GetTimestamp(); !isThere(); Frame())
            if (Stopwatch.GetElapsedTime(since).TotalSeconds > LongestWait)
                throw new TimeoutException();
    }

    private void Frame()
    {
        var began = Stopwatch.GetTimestamp();
        _window.Frame();
        _frames.Add((float)Stopwatch.GetElapsedTime(began).TotalSeconds);
        // Saving comes after the measurement, so it does not lengthen the recorded frame.
        _data.SaveChanges();
    }
}
