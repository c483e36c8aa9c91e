using System.Diagnostics;
using Slipline.Engine.Saving;

namespace Slipline.Engine.Tests.Saving;

public class KillTests
{
    private const int Kills = 20;
    private const int FoldersKilledAtOnce = 15;
    private const int LongestLifeMs = 60;

    /// <summary>Kills a program that saves continuously, many times. No state that it reported as saved may be lost.</summary>
    [Fact]
    public void Saved_states_survive_a_kill_at_any_moment()
    {
        using var home = new TemporaryFolder();
        var folders = Enumerable.Range(0, FoldersKilledAtOnce).Select(i => Path.Combine(home.Path, $"player{i}")).ToArray();
        for (var kill = 0; kill < Kills; kill++)
        {
            var safe = SaveUntilKilled(folders);
            foreach (var folder in folders)
                Check(folder, safe.GetValueOrDefault(folder));
        }
    }

    private static void Check(string path, int safe)
    {
        using var found = new SaveFolder(path);
        var (goods, money) = (found.Open("settings"), found.Open("progress"));
        foreach (var store in new[] { goods, money })
        {
            var state = store.Get("state", 0);
            Assert.InRange(state, safe, int.MaxValue);
            Assert.Equal(state, store.Get("check", 0));
            Assert.Equal(state % 200 * 100, store.Get("ballast", "").Length);
        }
        Assert.True(goods.Get("state", 0) >= money.Get("state", 0), "Money was taken for goods that were not saved.");
        Assert.Empty(Directory.GetFiles(path, "*damaged*"));
    }

    private static Dictionary<string, int> SaveUntilKilled(string[] folders)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Slipline.Saver.dll");
        using var saver = Process.Start(new ProcessStartInfo("dotnet", [program, .. folders]) { RedirectStandardOutput = true })!;
        var safe = new Dictionary<string, int>();
        Note(saver.StandardOutput.ReadLine());
        Thread.Sleep(Random.Shared.Next(LongestLifeMs));
        saver.Kill();
        while (saver.StandardOutput.ReadLine() is { } line)
            Note(line);
        saver.WaitForExit();
        return safe;

        void Note(string? line)
        {
            if (line?.Split(' ') is [var folder, var state] && int.TryParse(state, out var number))
                safe[folder] = number;
        }
    }
}
