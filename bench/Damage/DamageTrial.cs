using System.Text.Json.Nodes;
using Slipline.Game.Ui;

namespace Slipline.Bench;

/// <summary>One start with a damaged copy of a saved game.</summary>
/// <param name="CutFiles">Files that lose their second half.</param>
internal sealed record DamageTrial(string Name, ValueDamage[] Values, params string[] CutFiles)
{
    /// <summary>Cuts the file alone, and together with its copy.</summary>
    public static DamageTrial[] Cuts(string file) =>
        [new($"{file} cut", [], file), new($"{file} and its copy cut", [], file, Path.ChangeExtension(file, "previous.json"))];

    /// <summary>Prints a line with the result, and the complaints. Returns whether there were none.</summary>
    public bool Run(string original)
    {
        using var folder = new TemporaryFolder();
        CopyDamaged(original, folder.Path);
        var complaints = new List<string>();
        var wasTold = Play(folder.Path, complaints);

        var setAside = CutFiles.Count(file => Directory.GetFiles(folder.Path, Path.ChangeExtension(file, "damaged-*")).Length > 0);
        if (setAside < CutFiles.Length)
            complaints.Add("No copy of a cut file was kept.");
        foreach (var damage in Values)
        {
            var saved = Read(folder.Path, damage.File);
            if (saved.ContainsKey($"{damage.Key}.damaged"))
                setAside++;
            else if (damage.IsUnreadable && saved[damage.Key]?.ToJsonString() != damage.Json)
                complaints.Add($"{damage.Key} was overwritten without a copy.");
        }
        if (wasTold != setAside > 0)
            complaints.Add(wasTold ? "The player was told of damage, but none was set aside." : "The player was not told.");

        Console.WriteLine($"{Name}: {setAside} set aside{(complaints.Count > 0 ? " WRONG" : "")}");
        foreach (var complaint in complaints.Distinct())
            Console.WriteLine($"    {complaint}");
        return complaints.Count == 0;
    }

    private static JsonObject Read(string folder, string file) => JsonNode.Parse(File.ReadAllText(Path.Combine(folder, file)))!.AsObject();

    private void CopyDamaged(string original, string folder)
    {
        foreach (var path in Directory.GetFiles(original, "*.json"))
        {
            var file = Path.GetFileName(path);
            var content = Read(original, file);
            // The copy is damaged, too, or its values would be used in place of the defaults.
            foreach (var damage in Values.Where(damage => damage.File == file.Replace(".previous", "")))
                content[damage.Key] = JsonNode.Parse(damage.Json);
            var text = content.ToJsonString();
            File.WriteAllText(Path.Combine(folder, file), CutFiles.Contains(file) ? text[..(text.Length / 2)] : text);
        }
    }

    /// <summary>Returns whether the player was shown a notice.</summary>
    private bool Play(string folder, List<string> complaints)
    {
        var wasTold = false;
        Log.Written += NoteError;
        try
        {
            using var game = FullSave.Start(folder);
            ToastScreen? toast = null;
            game.Host.FrameEnded += () => wasTold = wasTold || (toast ??= game.Find<ToastScreen>()) is { IsLive: true };
            GameTour.Go(game);
        }
        catch (Exception e)
        {
            complaints.Add($"{e.Message}\n{e.GetBaseException().StackTrace}");
        }
        Log.Written -= NoteError;
        return wasTold;

        // A cut file is logged as an error with its path.
        void NoteError(LogLevel level, string message)
        {
            if (level == LogLevel.Error && !(CutFiles.Length > 0 && message.Contains(folder)))
                complaints.Add(message);
        }
    }
}
