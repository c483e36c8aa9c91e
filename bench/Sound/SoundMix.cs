/*
 * Takes one game from scene to scene, while a recorder in the place of its sound card collects
 * what would be heard. Each scene cuts its part out by the recorder's clock, measures it and hands
 * the values with their ranges to Report, which prints them and remembers a miss for the exit
 * code. Drive starts the recording anew, so the pause, the result and the written file that follow
 * share its recording and clock. Cars at top speed, single engines and crash clips are measured
 * outside that game.
 */
using Slipline.Content.Cars;
using Slipline.Content.Sounds;
using Slipline.Engine.Sound;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Vehicle;
using Slipline.Tuning;

namespace Slipline.Bench;

/// <summary>
/// Records the menu, free rides, pauses, crashes, results, a campaign race and cars at top speed through the game's own mixer: sound
/// [ROADS] [CARS] [FOLDER FOR THE RECORDINGS]. Roads are numbers in the order of the selection, and both lists may be "all". The exit code is 1 if
/// anything is out of its range.
/// </summary>
internal sealed class SoundMix : IDisposable
{
    private const int AllRoads = 12,
        RacesThatOpenAllRoads = 20;
    private const float MenuSeconds = 16,
        RideSeconds = 25,
        CrashSeconds = 1,
        PauseSeconds = 4,
        ResultSeconds = 6;

    /// <summary>The countdown, the start and the first gears are left out of a ride's loudness.</summary>
    private const float StartSeconds = 8;

    /// <summary>Metres behind another car and m/s above its speed, from where the player's car rams it.</summary>
    private const float RamDistance = 14,
        RamSpeed = 35;

    /// <summary>In LUFS. At 300 km/h a car may roar, but within 3 LU of the menu.</summary>
    private const float LoudestAtTopSpeed = -15.5f;

    /// <summary>In LUFS. A result may be a little quieter than the menu and the rides.</summary>
    private const float MinResultLoudness = -20;

    private static readonly (GameCameraMode View, string Name)[] Views =
    [
        (GameCameraMode.TPV_Rig, "behind the car"),
        (GameCameraMode.FPV_Rig, "driver's seat"),
    ];

    private readonly TemporaryFolder _folder = new();
    private readonly PlayedGame _game;
    private readonly GameRecorder _recorder;
    private readonly string? _recordings;
    /// <summary>
    /// Times of the notable crashes in the current drive, in seconds of the recording. They mean
    /// nothing once it restarts, so Drive clears both together.
    /// </summary>
    private readonly List<float> _crashes = [];
    private bool _isMissed;

    private SoundMix(string? recordings)
    {
        _recordings = recordings;
        _game = new PlayedGame(_folder.Path);
        _game.CompleteCampaignRaces(RacesThatOpenAllRoads);
        // Comes after the campaign races are completed, so that the recording begins with the menu
        // and Menu can cut from 0.
        _recorder = new GameRecorder(_game.Host.Sound);
    }

    public static int Run(string[] arguments)
    {
        using var mix = new SoundMix(arguments.ElementAtOrDefault(2));
        mix.Menu();
        var roads =
            arguments.Text(0, "0") == "all" ? [.. Enumerable.Range(0, AllRoads)] : arguments.List(0, "0").Select(int.Parse).ToArray();
        foreach (var road in roads)
            mix.Ride(road);
        // A chosen car stays selected, so the campaign race below is driven in the last one given.
        foreach (var car in CarList.All.Where(IsGiven))
        {
            mix.Select(car);
            mix.Ride(roads[0]);
        }
        mix.Race();
        // The slowest and the fastest car, unless others are given.
        foreach (var car in CarList.All.Where(car => IsGiven(car) || car == CarList.All[0] || car == CarList.All[^1]))
            mix.TopSpeed(car);
        foreach (var car in CarList.All)
            mix.Report(car.Name, SoundSources.StrongestPartial(car));
        foreach (var crash in CrashSounds.Names.Skip(1))
            mix.Report(crash, SoundSources.HeardOnSmallSpeakers(crash));
        return mix._isMissed ? 1 : 0;

        // Looks for the name anywhere in the argument, so the separator does not matter. Without
        // the argument no car is given.
        bool IsGiven(PlayerCar car) => arguments.Text(1, "") is var cars && (cars == "all" || cars.Contains(car.Name));
    }

    public void Dispose()
    {
        // The recorder goes before the game whose sound it takes, and the folder last, since the
        // game was opened on it.
        _recorder.Dispose();
        _game.Dispose();
        _folder.Dispose();
    }

    private void Menu()
    {
        _game.Pass(MenuSeconds);
        var menu = _recorder.Cut(0, _recorder.Now);
        Report("menu", Loudness(menu), Peak(menu));
    }

    private void Ride(int road)
    {
        _game.StartFreeRide(road);
        var name = $"{_game.Get<Game.World.IRaceMapSelector>().GetCurrentRaceMap()!.MapHash}, {SelectedCar.Name}";
        Drive(name, TrafficDriver.Good());
        Pause(name);
        _game.EndRide();
        Result(name);
        Write(name);
        _game.GoHome();
    }

    private void Race()
    {
        // The constructor has completed 20 campaign races. The saved race number is put back to
        // its default, and the service is told to update its own, before the race cards open.
        _game.Get<ISecureSaveLoad>().Write("el.rc.cmpg", default(Game.Modes.Campaign.RaceNumber));
        _game.Get<Game.Modes.Campaign.IEliminationRaceProgressionService>().ActualizeCurrentRaceNumber();
        _game.OpenRaceCards();
        _game.StartCampaignRace();
        Drive("race", RacingDriver.Middling());
        _game.DecideCampaignRace(isWon: true);
        Result("race");
        Write("race");
        _game.LeaveCampaignResult();
    }

    private void TopSpeed(PlayerCar car)
    {
        foreach (var (view, name) in Views)
        {
            var (all, withoutMusic) = TopSpeedDrive.Record(car, view);
            var scene = $"{car.Name} at top speed, {name}";
            Write(scene, all);
            Report(scene, Loudness(all, LoudestAtTopSpeed), MusicAdds(all, withoutMusic), Peak(all));
        }
    }

    /// <summary>Drives, and rams another car.</summary>
    private void Drive(string scene, Driver driver)
    {
        _recorder.Restart();
        _crashes.Clear();
        _game.Wait("The car", () => _game.Player != null);
        _game.Player!.CarController.Crashed += NoteCrash;
        _game.Drive(driver, RideSeconds);
        var end = _recorder.Now;
        // A copy, because the list grows on. With two bumps in the drive, the wait below ends at
        // the third crash, and _crashes[2] is the time of the ramming.
        var bumps = _crashes.ToArray();
        Ram(_game.Player!);
        _game.Wait("The crash", () => _crashes.Count > bumps.Length);
        _game.Pass(CrashSeconds);

        var (drive, withoutMusic) = (_recorder.Cut(StartSeconds, end), _recorder.Cut(StartSeconds, end, withMusic: false));
        // Begins at the crash and lasts about 1 s, which gives seven overlapping blocks of 0.4 s.
        // A cut shorter than one block would give none, and Max would throw.
        var wreck = _recorder.Cut(_crashes[bumps.Length], _recorder.Now);
        Report(
            scene,
            Loudness(drive),
            MusicAdds(drive, withoutMusic),
            new("a crash stands out by, LU", (float)(LoudnessMeter.Momentary(wreck).Max() - LoudnessMeter.Integrated(drive)), 4, 10),
            new("  its true peak, dB", (float)LoudnessMeter.TruePeak(wreck), -12, 1)
        );
        // Only a crash may need the limiter.
        if (bumps.Length == 0)
            Report(scene, Peak(drive));

        void NoteCrash(Crash crash)
        {
            // Weaker hits are left out, so they neither end the wait for the ramming nor keep the
            // drive's peak from being checked.
            if (crash.Severity > Crash.Notable)
                _crashes.Add(_recorder.Now);
        }
    }

    private void Pause(string scene)
    {
        _game.Press<GameScreen>(static s => s.PauseButton);
        var start = _recorder.Now;
        _game.Pass(PauseSeconds);
        Report(scene, new Measurement("pause, LUFS", (float)LoudnessMeter.Integrated(_recorder.Cut(start, _recorder.Now)), -25, -16.5f));
        _game.Press<PauseScreen>(static s => s.ResumeButton);
    }

    private void Result(string scene)
    {
        _game.Pass(2);
        var start = _recorder.Now;
        _game.Pass(ResultSeconds);
        var result = _recorder.Cut(start, _recorder.Now);
        Report(scene + ", result", Loudness(result, least: MinResultLoudness), Peak(result));
    }

    /// <summary>Puts the player's car behind the nearest other one, much faster.</summary>
    private static void Ram(GameEntity player)
    {
        // Only traffic and opponents count, and there has to be at least one of them.
        var other = Contexts
            .sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.Transform, GameMatcher.Rigidbody))
            .Where(car => car != player && (car.isBackgroundCar || car.isPvpBot))
            .MinBy(car => Vector3.Distance(car.Transform.Position, player.Transform.Position))!;
        // Both cars face the same way and the player's is 35 m/s faster, so the 14 m between them
        // close in about 0.4 s if the other keeps its speed.
        player.CarController.Teleport(other.Transform.Position - RamDistance * other.Transform.Forward, other.Transform.Rotation);
        player.Rigidbody.Velocity = other.Rigidbody.Velocity + RamSpeed * other.Transform.Forward;
    }

    private void Select(PlayerCar car)
    {
        var cars = _game.Get<IPlayerCarSkinController>();
        cars.TryForceUnlockSkinByHash(car.Hash);
        cars.TrySaveSelectedSkinByHash(car.Hash);
    }

    private PlayerCar SelectedCar => CarList.All.First(car => car.Hash == _game.Get<IPlayerCarSkinController>().GetSelectedSkinHash());

    /// <summary>
    /// The default range is 3 LU wide. Top speed raises only its upper end, and a result lowers
    /// only its lower end.
    /// </summary>
    private static Measurement Loudness(float[] samples, float most = -16.5f, float least = -19.5f) =>
        new("loudness, LUFS", (float)LoudnessMeter.Integrated(samples), least, most);

    /// <summary>
    /// Both recordings must cover the same time. At -17 LUFS with music and -19.5 without, it adds
    /// 2.5 LU; music as loud as the rest would add about 3.
    /// </summary>
    private static Measurement MusicAdds(float[] all, float[] withoutMusic) =>
        new("music adds, LU", (float)(LoudnessMeter.Integrated(all) - LoudnessMeter.Integrated(withoutMusic)), 1, 5);

    private static Measurement Peak(float[] samples) => new("true peak, dB", (float)LoudnessMeter.TruePeak(samples), -12, -1);

    private void Report(string scene, params Measurement[] values)
    {
        foreach (var value in values)
        {
            Console.WriteLine(
                $"{(value.IsRight ? "ok    " : "MISSED")} {scene}: {value.What} {value.Value:0.0} ({value.Least:0.0} to {value.Most:0.0})"
            );
            _isMissed |= !value.IsRight;
        }
    }

    /// <summary>
    /// Writes everything since the last Restart: for a ride the drive, the crash, the pause and the
    /// result.
    /// </summary>
    private void Write(string name) => Write(name, _recorder.Cut(0, _recorder.Now));

    private void Write(string name, float[] samples)
    {
        if (_recordings == null)
            return;
        // The folder must exist already, and a later scene of the same name replaces the file.
        using var file = File.Create(Path.Combine(_recordings, name + ".wav"));
        AudioClip.From(name, LoudnessMeter.Rate, 2, samples).Write(file);
    }
}
