using System.Buffers;
using System.Text.Json;

namespace Slipline.Engine.Saving;

/// <summary>
/// A store with its file and a copy of that file, written one after the other. If one of them is damaged, the other has everything.
/// </summary>
internal sealed class SavedStore
{
    private readonly string _path;
    private readonly string _copyPath;
    private readonly ArrayBufferWriter<byte> _snapshot = new();

    // Each start writes both files again, in case a kill or an earlier version of the game has left them different.
    private int _savedVersion = -1;
    private int _snapshotVersion;

    public SavedStore(string folder, string name)
    {
        _path = TargetOf(Path.Combine(folder, name + ".json"));
        // Earlier versions kept the save before the last one under this name.
        _copyPath = TargetOf(Path.Combine(folder, name + ".previous.json"));
        var existed = File.Exists(_path) || File.Exists(_copyPath);
        var copy = TryRead(_copyPath);
        var latest = TryRead(_path);
        Values = latest ?? copy ?? new ValueStore(name + ".json");
        if (existed && latest == null)
        {
            Damage = copy != null ? SaveNotice.RestoredFromCopy : SaveNotice.Lost;
            Log.Error(copy != null ? $"The game goes on with the copy of {_path}." : $"There is no good copy of {_path}: it starts anew.");
        }
        // One of the two is empty or of another store, but which one cannot be told.
        else if (latest != null && copy != null && latest.AddFromUnrelated(copy))
        {
            Damage = SaveNotice.RestoredFromCopy;
            Log.Error($"{_path} and its copy have no key in common. The game uses the values of both.");
        }
    }

    public ValueStore Values { get; }

    /// <summary>The problem with a file that could not be read.</summary>
    public SaveNotice? Damage { get; }

    public bool HasChanged => Values.Version != _savedVersion;

    /// <summary>Copies the present state for writing, while the game goes on changing values.</summary>
    public void TakeSnapshot()
    {
        _snapshot.ResetWrittenCount();
        Values.WriteTo(_snapshot);
        _snapshotVersion = Values.Version;
    }

    public void WriteSnapshot()
    {
        SafeFile.Write(_path, _snapshot.WrittenSpan);
        SafeFile.Write(_copyPath, _snapshot.WrittenSpan);
        _savedVersion = _snapshotVersion;
    }

    public void DeleteFiles()
    {
        // Delete the copy first, or it would be restored if the program ended in between.
        File.Delete(_copyPath);
        File.Delete(_path);
    }

    /// <summary>A linked file is replaced where it lies, so that the link stays.</summary>
    private static string TargetOf(string path) =>
        new FileInfo(path).LinkTarget == null ? path : File.ResolveLinkTarget(path, returnFinalTarget: true)!.FullName;

    private static ValueStore? TryRead(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return ValueStore.Parse(File.ReadAllBytes(path), Path.GetFileName(path));
        }
        catch (JsonException e)
        {
            var aside = Path.ChangeExtension(path, $"damaged-{DateTime.Now:yyyyMMdd-HHmmss}.json");
            File.Move(path, aside, overwrite: true);
            Log.Error($"{path} is damaged and was set aside as {Path.GetFileName(aside)}. {e.Message}");
            return null;
        }
    }
}
