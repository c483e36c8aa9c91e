using Slipline.Content;
using Slipline.Engine.Assets;
using Slipline.Engine.Data;

namespace Slipline.TableImport;

/// <summary>The folder with the game's JSON data.</summary>
public sealed class DataFolder(string path)
{
    /// <summary>Replaces a whole file, but only if the game accepts all data with the new content.</summary>
    /// <exception cref="UserFacingException">The game would not load the result. Nothing was written.</exception>
    public void Edit(string file, Func<JsonSource, JsonSource> edit)
    {
        var target = Path.Combine(path, file);
        var content = edit(new JsonSource(File.ReadAllText(target))).Text;
        CheckInCopy(file, content);

        var unfinished = target + ".new";
        File.WriteAllText(unfinished, content);
        File.Move(unfinished, target, overwrite: true);
    }

    public void CopyTo(string folder)
    {
        foreach (var source in Directory.EnumerateFiles(path, "*.json", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(path, source));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(source, copy);
        }
    }

    private void CheckInCopy(string file, string content)
    {
        var copy = Directory.CreateTempSubdirectory("slipline-import-");
        try
        {
            CopyTo(copy.FullName);
            File.WriteAllText(Path.Combine(copy.FullName, file), content);
            var assets = new AssetRegistry { DataFolder = copy.FullName };
            GameContent.Register(assets);
            if (DataFiles.FindMistakes(assets) is [_, ..] mistakes)
                throw new UserFacingException($"The game would not load this table:\n{string.Join('\n', mistakes)}");
        }
        finally
        {
            copy.Delete(recursive: true);
        }
    }
}
