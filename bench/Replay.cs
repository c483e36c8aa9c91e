/*
 * Finishes a ride on each road, presses the replay button and gives the game frames at the pace of
 * the real clock until the next ride is on screen. The replayed ride is then finished as well,
 * before the game goes home for the next road. The slowest road decides the exit code.
 */
using System.Diagnostics;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Bench;

/// <summary>Measures the real time from "Again" until the curtain has opened, at 60 frames per second, on every road.</summary>
internal static class Replay
{
    private const int Roads = 6;
    private const float MaxSeconds = 2;

    private static readonly TimeSpan Frame = TimeSpan.FromSeconds(1 / 60.0);

    public static int Run()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var longest = 0.0;
        for (var road = 0; road < Roads; road++)
        {
            game.StartFreeRide(road);
            DriveToTheFinish(game);
            var seconds = TimeReplay(game);
            Console.WriteLine($"Road {road + 1}: the curtain is open again after {seconds:0.00} s");
            longest = Math.Max(longest, seconds);
            DriveToTheFinish(game);
            game.GoHome();
        }
        Console.WriteLine($"At most {longest:0.00} s; {MaxSeconds} s are allowed.");
        return longest <= MaxSeconds ? 0 : 1;
    }

    private static void DriveToTheFinish(PlayedGame game)
    {
        game.Drive(new LaneDriver(2, 60), 8);
        game.EndRide();
        game.Pass(3);
    }

    private static double TimeReplay(PlayedGame game)
    {
        // The service is looked up before the clock starts, so its lookup is not timed.
        var (screens, time) = (game.Get<IFullScreenUIService>(), Stopwatch.StartNew());
        game.Find<FinishScreen>()!.ReplayButton.Submit();
        for (var last = TimeSpan.Zero; screens.IsShown<LoadingCurtainBetweenMenuAndGame>() || !screens.IsShown<GameScreen>(); )
        {
            if (time.Elapsed.TotalSeconds > 10 * MaxSeconds)
                throw new TimeoutException("The next ride does not begin.");
            // Sleeps only for what is left of the 16.7 ms. After a frame of 30 ms there is no
            // rest, and the next one gets a step of 0.03 s, so game time keeps up with the clock.
            if (last + Frame - time.Elapsed is { Ticks: > 0 } rest)
                Thread.Sleep(rest);
            var now = time.Elapsed;
            game.Host.Frame((float)(now - last).TotalSeconds);
            last = now;
        }
        return time.Elapsed.TotalSeconds;
    }
}
