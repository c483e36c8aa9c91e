using System.Buffers;
using System.Text.Json;

namespace Slipline.Engine.Saving;

/// <summary>One store and its file, with the state before the last one beside it.</summary>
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
        Values = TryRead(_path) ?? TryRead(_previousPath) ?? new ValueStore();
        // Whatever had to be repaired is written at the next chance.
        _savedVersion = File.Exists(_path) ? 0 : -1;
    }

    public ValueStore Values { get; }

    public bool HasChanged => Values.Version != _savedVersion;

    /// <summary>Holds on to the present state. The game goes on changing values while this one is written.</summary>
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

    private static ValueStore? TryRead(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return ValueStore.Parse(File.ReadAllBytes(path));
        }
        catch (JsonException e)
        {
            var aside = Path.ChangeExtension(path, $"damaged-{DateTime.Now:yyyyMMdd-HHmmss}.json");
            File.Move(path, aside, overwrite: true);
            Log.Error(
                $"{path} is damaged and was set aside as {Path.GetFileName(aside)}; the game goes on with the last good copy. {e.Message}"
            );
            return null;
        }
    }
}
