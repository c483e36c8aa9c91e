using System.Diagnostics;
using System.Globalization;
using Slipline.Engine.Drawing;

namespace Slipline;

/// <summary>Games for tests: a failing callback fails the test, and flows advance with the test's frames.</summary>
public static class TestGame
{
    public const float FrameSeconds = 0.02f;

    /// <summary>Real time after which a test gives up waiting. Loading a map takes half of it on a busy machine.</summary>
    public static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(60);

    /// <summary>Seeds the game's random numbers, and fixes its loading times and picture quality, so that a test always runs the same way.</summary>
    public static GameHost Create(ulong seed = 1)
    {
        // New players get the system's language and units, and tests read English texts and kilometres.
        CultureInfo.DefaultThreadCurrentUICulture = new CultureInfo("en");
        var host = new GameHost
        {
            Region = new RegionInfo("IE"),
            Report = (where, e) => throw new InvalidOperationException($"{where}: {e.Message}", e),
        };
        host.Tasks.IsRepeatable = true;
        host.Drawing.Quality = Quality.Medium;
        RandomSource.Rules.Seed(seed);
        RandomSource.Looks.Seed(seed);
        return host;
    }

    /// <summary>For tests that provoke failures: collects them as "where: message" instead of throwing.</summary>
    public static List<string> CollectReports(this GameHost host)
    {
        var reports = new List<string>();
        host.Report = (where, failure) => reports.Add($"{where}: {failure.Message}");
        return reports;
    }

    /// <summary>Runs frames until the flow ends, and rethrows its failure.</summary>
    public static void Run(this GameHost host, Task flow)
    {
        for (var started = Stopwatch.StartNew(); !flow.IsCompleted; )
        {
            if (started.Elapsed > LongestWait)
                throw new TimeoutException($"The flow has not ended after {host.Clock.FrameCount} frames.");
            host.Frame(FrameSeconds);
        }
        flow.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="Run(GameHost, Task)"/>
    public static T Run<T>(this GameHost host, Task<T> flow)
    {
        host.Run((Task)flow);
        return flow.Result;
    }

    public static void RunFrames(this GameHost host, int count)
    {
        for (var i = 0; i < count; i++)
            host.Frame(FrameSeconds);
    }
}
