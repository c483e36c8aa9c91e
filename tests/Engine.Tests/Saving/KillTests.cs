/*
 * Checks that saved progress outlives a sudden end of the process. Each round lets a separate
 * program save into several folders, kills it, and collects the last state it reported for each
 * folder. Check then damages one file per folder, reopens the folder and compares what it finds
 * with that report. The folders stay for the next round, so every round builds on what the last
 * one left.
 */
using System.Diagnostics;
using Slipline.Engine.Saving;

namespace Slipline.Engine.Tests.Saving;

public class KillTests
{
    private const int Kills = 20;
    private const int FoldersKilledAtOnce = 15;
    private const int LongestLifeMs = 60;

    /// <summary>
    /// Kills a program that saves continuously, many times, and damages a file after each. No state that it reported as saved may be lost.
    /// </summary>
    [Fact]
    public void Saved_states_survive_a_kill_at_any_moment()
    {
        using var home = new TemporaryFolder();
        var folders = Enumerable.Range(0, FoldersKilledAtOnce).Select(i => Path.Combine(home.Path, $"player{i}")).ToArray();
        for (var kill = 0; kill < Kills; kill++)
        {
            var safe = SaveUntilKilled(folders);
            // A folder without a report gets 0, which leaves only the checks that its values agree
            // with each other.
            foreach (var folder in folders)
                Check(folder, safe.GetValueOrDefault(folder));
        }
    }

    private static void Check(string path, int safe)
    {
        var damaged = DamageOneFile(path);
        using var found = new SaveFolder(path);
        var (goods, money) = (found.Open("settings"), found.Open("progress"));
        foreach (var store in new[] { goods, money })
        {
            var state = store.Get("state", 0);
            // The state may be higher than reported, because the kill can fall between a save and
            // its report.
            Assert.InRange(state, safe, int.MaxValue);
            Assert.Equal(state, store.Get("check", 0));
            // The length ties the text to the same save as the number: state 437 needs 37 * 100 =
            // 3700 characters.
            Assert.Equal(state % 200 * 100, store.Get("ballast", "").Length);
        }
        Assert.True(goods.Get("state", 0) >= money.Get("state", 0), "Money was taken for goods that were not saved.");
        Assert.True(found.Flush());
        var setAside = Directory.GetFiles(path, "*damaged*");
        Assert.Equal(damaged, setAside.Length);
        Array.ForEach(setAside, File.Delete);
    }

    /// <summary>Each file has a copy that can replace it.</summary>
    /// <returns>How many files were damaged: none if the program was killed before its first save.</returns>
    private static int DamageOneFile(string path)
    {
        Directory.CreateDirectory(path);
        if (Directory.GetFiles(path, "*.json") is not [_, ..] files)
            return 0;
        File.WriteAllText(Random.Shared.GetItems(files, 1)[0], "\0\0\0");
        return 1;
    }

    private static Dictionary<string, int> SaveUntilKilled(string[] folders)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Slipline.Saver.dll");
        using var saver = Process.Start(new ProcessStartInfo("dotnet", [program, .. folders]) { RedirectStandardOutput = true })!;
        var safe = new Dictionary<string, int>();
        // Waiting for the first report keeps the start of the program out of its random lifetime
        // of 0 to 59 ms.
        Note(saver.StandardOutput.ReadLine());
        Thread.Sleep(Random.Shared.Next(LongestLifeMs));
        saver.Kill();
        // Reports written before the kill can still be in the pipe, and they count as promises
        // too.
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
