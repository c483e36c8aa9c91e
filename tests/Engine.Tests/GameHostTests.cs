/*
 * Runs flows that fail on purpose and checks where the failure surfaces. The first test expects an
 * exception that names the call, the second expects the failure to be collected as a report of the
 * game it belongs to. Both lean on FailAsync, which waits some frames of the given host and then
 * throws.
 */
namespace Slipline.Engine.Tests;

public class GameHostTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void An_unawaited_flow_that_throws_fails_the_test_and_names_its_call(int frames)
    {
        var host = TestGame.Create();
        // Forget and RunFrames both sit inside the assertion, so the failure may surface from
        // either of them.
        var failure = Assert.Throws<InvalidOperationException>(() =>
        {
            FailAsync(host, frames).Forget();
            host.RunFrames(frames);
        });
        Assert.EndsWith("FailAsync(host, frames) in GameHostTests.cs: Broken.", failure.Message);
    }

    [Fact]
    public void Games_on_one_thread_keep_their_state_failures_and_log_lines_apart()
    {
        var frames = new PerGame<int>();
        var (first, firstReports, firstLines) = Start();
        // The flow starts before the second game exists, and its failure may appear only in the
        // first game's reports.
        FailAsync(first, 2).Forget();
        var (second, secondReports, secondLines) = Start();

        first.RunFrames(1);
        second.RunFrames(2);
        first.RunFrames(2);
        Log.Info("From the first game.");

        Assert.Equal((3, 2), (frames.Of(first), frames.Of(second)));
        Assert.Equal((1, 0), (firstReports.Count, secondReports.Count));
        Assert.Equal((1, 0), (firstLines.Count, secondLines.Count));

        (GameHost, List<string>, List<string>) Start()
        {
            var host = TestGame.Create();
            var lines = new List<string>();
            host.FrameEnded += () => frames.Value++;
            Log.WrittenInGame += (_, line) => lines.Add(line);
            return (host, host.CollectReports(), lines);
        }
    }

    private static async Task FailAsync(GameHost host, int frames)
    {
        await host.Tasks.Frames(frames);
        throw new IOException("Broken.");
    }
}
