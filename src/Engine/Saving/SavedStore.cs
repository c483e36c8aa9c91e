using System.Buffers;
using System.Text.Json;

namespace Slipline.Engine.Saving;

/// <summary>A store with its file and the file's previous version.</summary>
internal sealed class SavedStore
{
    private readonly string _path;
    private readonly string _previousPath;
    private readonly ArrayBufferWriter<byte> _snapshot = new();
    private int _savedVersion;
    private int _snapshotVersion;

    public SavedStore(string folder, string name)
    {
        _path = Path.Combine(folder, name + ".json");
        _previousPath = Path.Combine(folder, name + ".previous.json");
        var existed = File.Exists(_path) || File.Exists(_previousPath);
        var latest = TryRead(_path);
        var values = latest ?? TryRead(_previousPath);
        Values = values ?? new ValueStore(name + ".json");
        if (existed && latest == null)
        {
            Damage = values != null ? SaveNotice.RestoredFromCopy : SaveNotice.Lost;
            Log.Error(
                values != null ? $"The game goes on with the copy before {_path}." : $"There is no good copy of {_path}: it starts anew."
            );
        }
        // A repaired store is written at the next opportunity.
        _savedVersion = File.Exists(_path) ? 0 : -1;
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
        SafeFile.Write(_path, _snapshot.WrittenSpan, _previousPath);
        _savedVersion = _snapshotVersion;
    }

    public void DeleteFiles()
    {
        // Delete the copy first, or it would be restored if the program ended in between.
        File.Delete(_previousPath);
        File.Delete(_path);
    }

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
