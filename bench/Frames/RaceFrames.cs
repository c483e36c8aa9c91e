using System.Diagnostics;
using Slipline.Content.Cars;
using Slipline.Engine.Desktop.Window;
using Slipline.Engine.Drawing;
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>
/// Measures the first race of a chapter in the real window, with rivals, traffic and HUD: from the opening curtain through the first
/// gate, and into a crash.
/// </summary>
internal sealed class RaceFrames(PlayedGame game)
{
    private const int Chapters = 4;
    private const double LongFrame = 50;
    private const float SecondsAfterGate = 3;
    private const float SecondsAfterCrash = 2;
    private const float LongestWayToGate = 90;
    private const float LongestCrash = 10;

    /// <summary>Change of velocity within one frame, in m/s, that only a crash can cause.</summary>
    private const float CrashJolt = 2;

    private readonly List<FrameCost> _frames = [];

    /// <summary>Runs each race in a new process, so that the cost of first uses is included.</summary>
    public static bool RunAll()
    {
        Console.WriteLine(
            "map             quality  frames/s  wanted  processor ms  over 50 ms  longest ms  bytes/frame  frames without  crashed"
        );
        var isMet = true;
        foreach (var quality in (Quality[])[Quality.Medium, Quality.High])
        {
            for (var chapter = 1; chapter <= Chapters; chapter++)
            {
                using var race = Process.Start("dotnet", [typeof(RaceFrames).Assembly.Location, "race", $"{chapter}", $"{quality}"]);
                race.WaitForExit();
                isMet &= race.ExitCode == 0;
            }
        }
        return isMet;
    }

    /// <returns>True if the target frame rate was reached without a long frame.</returns>
    /// <param name="isFromSeat">Through the camera in the driver's seat.</param>
    public static bool Run(int chapterIndex, Quality quality, bool isFromSeat)
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        game.Get<IQualityService>().SelectQuality((GameGraphicsQuality)quality);
        var map = Enter(game, chapterIndex);

        game.Host.Input.ScreenSize = new(FrameMeter.Width, FrameMeter.Height);
        using var window = new GameWindow(game.Host, FrameMeter.Width, FrameMeter.Height);
        game.StartCampaignRace();
        game.Wait("The open curtain", () => game.Find<LoadingCurtainBetweenMenuAndGame>() is not { IsLive: true });
        // As for a player, whose game compiles the code of crashes behind the menu, and loads in the background.
        CodeWarmUp.Compile();
        game.Host.Tasks.IsRepeatable = false;
        for (var i = 0; isFromSeat && i < 2; i++)
            game.Tap(Key.C);
        return new RaceFrames(game).Race(map, quality);
    }

    /// <summary>Opens the race cards at a chapter, with the best car of its class.</summary>
    /// <returns>The chapter's map.</returns>
    public static string Enter(PlayedGame game, int chapterIndex)
    {
        var campaign = game.Get<IEliminationRaceConfigProvider>();
        var chapter = campaign.FindChapterConfig(chapterIndex)!;
        game.CompleteCampaignRaces(Enumerable.Range(0, chapterIndex).Sum(campaign.GetRacesCount));
        var garage = game.Get<IPlayerCarSkinController>();
        garage.ForceUnlockAllSkins();
        garage.TrySaveSelectedSkinByHash(
            CarList.All.Where(car => car.Class == chapter.RequiredPlayerCarLevel).MaxBy(static car => car.Points)!.Hash
        );
        game.OpenRaceCards();
        return chapter.RaceMapHash;
    }

    private bool Race(string map, Quality quality)
    {
        var cars = Contexts.sharedInstance.game.RacingCars();
        var starters = cars.Count;
        var racer = RacingDriver.Bold();
        Drive(racer, LongestWayToGate, () => cars.Count < starters);
        Drive(racer, SecondsAfterGate);

        var hasCrashed = DriveIntoTheWall();
        Drive(racer, SecondsAfterCrash);
        return Report(map, quality, hasCrashed);
    }

    private bool DriveIntoTheWall()
    {
        var velocity = game.Player?.Rigidbody.Velocity ?? default;
        var hasCrashed = false;
        Drive(new LaneDriver(offset: 30), LongestCrash, HasCrashed);
        return hasCrashed;

        bool HasCrashed()
        {
            var before = velocity;
            velocity = game.Player!.Rigidbody.Velocity;
            hasCrashed = Vector3.Distance(before, velocity) > CrashJolt;
            return hasCrashed;
        }
    }

    private void Drive(Driver driver, float seconds, Func<bool>? isDone = null)
    {
        var road = game.Find<IRaceMapSplineBehaviour>()!;
        Action frame = () => game.Host.RunFrames(1);
        for (var driven = 0f; driven < seconds && game.Player is { } car && isDone?.Invoke() != true; driven += TestGame.FrameSeconds)
        {
            driver.Drive(game.Host.Input, car, road);
            _frames.Add(FrameMeter.Measure(frame));
        }
    }

    private bool Report(string map, Quality quality, bool hasCrashed)
    {
        var rate = 1000 / _frames.Average(static frame => frame.Milliseconds);
        var wanted = quality == Quality.High ? 45 : 60;
        var longFrames = _frames.Index().Where(static frame => frame.Item.Milliseconds > LongFrame).ToList();
        Console.WriteLine(
            $"{map, -15} {quality, -8} {rate, 8:F1} {wanted, 7} {_frames.Average(static frame => frame.ProcessorMilliseconds), 13:F1}"
                + $" {longFrames.Count, 11} {_frames.Max(static frame => frame.Milliseconds), 11:F0}"
                + $" {_frames.Average(static frame => frame.Bytes), 12:F0}"
                + $" {_frames.Count(static frame => frame.Bytes == 0) / (float)_frames.Count, 15:P0}  {(hasCrashed ? "yes" : "no")}"
        );
        foreach (var (index, frame) in longFrames.OrderByDescending(static frame => frame.Item.Milliseconds).Take(5))
            Console.WriteLine(
                $"    {frame.Milliseconds:F0} ms at {index * TestGame.FrameSeconds:F1} s, with {frame.ProcessorMilliseconds:F0} ms of processor time and {frame.Bytes:N0} bytes"
            );
        return rate >= wanted && longFrames.Count == 0;
    }
}
