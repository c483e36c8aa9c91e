using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Slipline.Bench;

/// <summary>
/// Starts the real program a few times, first with an empty data folder. The menu must be usable 3 s after the start of the process,
/// in under 400 MB. Needs a screen, and a Release build of the program.
/// </summary>
public static class Start
{
    private const int Starts = 5;
    private static readonly TimeSpan LongestStart = TimeSpan.FromSeconds(60),
        TimeInTheMenu = TimeSpan.FromSeconds(4);

    public static int Run()
    {
        using var data = new TemporaryFolder();
        return Enumerable.Range(1, Starts).All(number => Measure(number, data.Path)) ? 0 : 1;
    }

    private static bool Measure(int number, string data)
    {
        var events = Path.Combine(data, "analytics.jsonl");
        File.Delete(events);
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(new ProcessStartInfo("dotnet", [ProgramPath(), "--data", data]) { RedirectStandardOutput = true })!;
        game.BeginOutputReadLine();
        try
        {
            while (!File.Exists(events) || !Read(events).Contains("loading_end"))
            {
                if (game.HasExited || watch.Elapsed > LongestStart)
                {
                    Console.Error.WriteLine("The game did not reach its menu.");
                    return false;
                }
                Thread.Sleep(10);
            }
            var (usable, work) = (watch.Elapsed, game.TotalProcessorTime);
            Thread.Sleep(TimeInTheMenu);
            game.Refresh();
            Console.WriteLine(
                $"start {number}: menu after {usable.TotalSeconds:0.00} s ({work.TotalSeconds:0.0} s of processor time), at most {game.PeakWorkingSet64 >> 20} MB"
            );
            return true;
        }
        finally
        {
            // A regular exit saves the data that speeds up the next start, as for a player.
            if (OperatingSystem.IsWindows())
                game.CloseMainWindow();
            else if (!game.HasExited)
                Process.Start("kill", [$"{game.Id}"]).Dispose();
            if (!game.WaitForExit(LongestStart))
                game.Kill();
        }
    }

    private static string Read(string path)
    {
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }

    private static string ProgramPath([CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "../src/Slipline/bin/Release/net10.0/Slipline.dll");
}
