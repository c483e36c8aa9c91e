/*
 * Opens the drift event in a test game and times two scenes: scrolling through the list, and the
 * finish screen after the player's record has jumped to the highest possible score. Both go
 * through Measure, which repeats a scene and judges its last round by allocated bytes and by the
 * longest frame. The exit code is 0 only if both scenes pass.
 */
using System.Diagnostics;
using Slipline.Game.Events;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Bench;

/// <summary>Measures whole frames of the game while a leaderboard of 10,000 scrolls and climbs.</summary>
internal static class LeaderboardCost
{
    private const double LongestFrameMilliseconds = 2;
    private const int Frames = 120;

    public static int Run()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path, StoppedClock.At(new(2030, 1, 6, 12, 0, 0)));
        game.UnlockEvents();
        var weeklyEvent = game.Event(GameModeHash.DriftEvent);
        var ui = game.Get<IFullScreenUIService>();

        game.OpenEvent(GameModeHash.DriftEvent);
        var list = game.Find<LeaderboardView>()!;
        Console.WriteLine($"{list.Rows.Count:n0} rows.");
        // Each round starts at the top again and scrolls by 120 × 333 = 39,960 in all.
        var isScrollFine = Measure("Scrolling", game, begin: list.ScrollToTop, eachFrame: () => list.Rows.ScrollPosition += 333);
        ui.InstantHide<WeeklyEventStatisticsScreen>();

        weeklyEvent.LeaderboardService.TryUpdatePlayerRecord(int.MaxValue);
        var isClimbFine = Measure("Climbing", game, BeginClimb, static () => { });
        // Both results are already known here, so a failed scroll does not keep the climb from
        // being measured.
        return isScrollFine && isClimbFine ? 0 : 1;

        void BeginClimb()
        {
            // Hiding the screen first lets every round show it anew and play the climb again. The
            // time passed below belongs to the preparation and is not measured.
            ui.InstantHide<WeeklyEventFinishScreen>();
            ui.InstantShow<WeeklyEventFinishScreen, WeeklyEventFinishScreenUIEntity>(
                new(weeklyEvent.LeaderboardService, weeklyEvent.PlayerLeaderboardStateService, 0)
            );
            game.Pass(1.4f);
        }
    }

    /// <summary>The first rounds fill the pools and let the runtime compile the code; only the last one is measured.</summary>
    private static bool Measure(string name, PlayedGame game, Action begin, Action eachFrame)
    {
        // Allocated once, outside the counted part, and overwritten by each round, so the last
        // round's times remain.
        var milliseconds = new double[Frames];
        var bytes = 0L;
        for (var round = 0; round < 5; round++)
        {
            begin();
            // Read after begin, so that what the preparation allocates does not count.
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var frame = 0; frame < Frames; frame++)
            {
                var start = Stopwatch.GetTimestamp();
                eachFrame();
                game.Host.RunFrames(1);
                milliseconds[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(milliseconds);
        Console.WriteLine(
            $"{name}: {bytes} bytes in {Frames} frames; median {milliseconds[Frames / 2]:0.00} ms, longest {milliseconds[^1]:0.00} ms."
        );
        // The times are sorted, so the last is the longest: one slow frame or a single allocated
        // byte is enough to fail.
        return bytes == 0 && milliseconds[^1] <= LongestFrameMilliseconds;
    }
}
