using System.Buffers;
using System.Runtime.ExceptionServices;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Slipline.Engine.Saving;

/// <summary>
/// A store with its file and a copy of that file, written one after the other. If one of them is damaged, the other has everything.
/// </summary>
internal sealed class SavedStore
{
    /// <summary>
    /// Ends a copy whose file could be neither written nor read, and those of earlier versions. Only the times of the two files tell
    /// whether the file has been replaced since.
    /// </summary>
    private static ReadOnlySpan<byte> NewerByTimeMark => "\n// Newer than the file of which this is the copy."u8;

    private readonly string _path;
    private readonly string _copyPath;
    private readonly ArrayBufferWriter<byte> _snapshot = new();

    /// <summary>Files that could not be used, with the reason. Each is set aside before another one takes its place.</summary>
    private readonly Dictionary<string, string> _unused = [];

    // Each start writes both files again, in case a kill or an earlier version of the game has left them different.
    private int _versionInBoth = -1;
    private int _savedVersion = -1;
    private int _snapshotVersion;
    private bool _hasLoggedFailure;

    /// <exception cref="IOException">Neither file can be read, and at least one may still be good.</exception>
    /// <exception cref="UnauthorizedAccessException">The same, for want of rights.</exception>
    public SavedStore(string folder, string name)
    {
        _path = SafeFile.TargetOf(Path.Combine(folder, name + ".json"));
        // Earlier versions kept the save before the last one under this name.
        _copyPath = SafeFile.TargetOf(Path.Combine(folder, name + ".previous.json"));
        var existed = File.Exists(_path) || File.Exists(_copyPath);
        var copy = TryRead(_copyPath, out var copyFailure);
        var latest = TryRead(_path, out var failure);
        if (latest == null && copy == null && (failure ?? copyFailure) is { } fatal)
            ExceptionDispatchInfo.Throw(fatal);

        var (used, other) = latest != null && copy != null && IsCopyNewer() ? (copy, latest) : (latest, copy);
        Values = used ?? other ?? new ValueStore(name + ".json");
        if ((failure ?? copyFailure) is { } problem)
        {
            var unreadable = failure != null ? _path : _copyPath;
            _unused[unreadable] = "unreadable";
            (Damage, UnreadableFile) = (SaveNotice.Unreadable, Path.GetFileName(unreadable));
            Log.Error($"{unreadable} cannot be read, so the game goes on with the other copy. {problem.Message}");
        }
        else if (existed && latest == null)
        {
            Damage = copy != null ? SaveNotice.RestoredFromCopy : SaveNotice.Lost;
            Log.Error(copy != null ? $"The game goes on with the copy of {_path}." : $"There is no good copy of {_path}: it starts anew.");
        }
        // One of the two is empty or of another store, but which one cannot be told.
        else if (used != null && other != null && used.AddFromUnrelated(other))
        {
            Damage = SaveNotice.RestoredFromCopy;
            Log.Error($"{_path} and its copy have no key in common. The game uses the values of both.");
        }
        if (used != null && other != null)
            used.UseCopy(other);
    }

    public ValueStore Values { get; }

    /// <summary>The problem with a file that could not be used.</summary>
    public SaveNotice? Damage { get; }

    /// <summary>The name of the file that could not be read, or empty.</summary>
    public string UnreadableFile { get; } = "";

    /// <summary>Whether at least one of the files has everything. The next start uses that one.</summary>
    public bool IsSaved => Values.Version == _savedVersion;

    /// <summary>Whether a file has to be written, even if the other one has everything.</summary>
    public bool HasChanged => Values.Version != _versionInBoth;

    /// <summary>If a file was deleted since it was written, for instance with its folder, both are written again.</summary>
    public void NoticeDeletion()
    {
        if (File.Exists(_path) && File.Exists(_copyPath))
            return;
        _versionInBoth = -1;
        _savedVersion = -1;
    }

    /// <summary>Copies the present state for writing, while the game goes on changing values.</summary>
    public void TakeSnapshot()
    {
        _snapshot.ResetWrittenCount();
        Values.WriteTo(_snapshot);
        _snapshotVersion = Values.Version;
    }

    /// <summary>Writes one file after the other, so that at any moment one of them is complete.</summary>
    /// <returns>Whether both could be written. If not, the other one has everything, and the log says why.</returns>
    /// <exception cref="Exception">Neither could be written.</exception>
    public bool WriteSnapshot()
    {
        var failure = TryWrite(_path);
        if (failure != null)
            _snapshot.Write(NewerMark());
        var copyFailure = TryWrite(_copyPath);
        if (failure != null && copyFailure != null)
            ExceptionDispatchInfo.Throw(failure);

        _savedVersion = _snapshotVersion;
        if (failure == null && copyFailure == null)
        {
            _versionInBoth = _snapshotVersion;
            _hasLoggedFailure = false;
            return true;
        }
        var (written, outdated) = failure == null ? (_path, _copyPath) : (_copyPath, _path);
        if (!_hasLoggedFailure)
            Log.Warning($"{outdated} cannot be written, so only {written} is up to date. {(failure ?? copyFailure)!.Message}");
        _hasLoggedFailure = true;
        return false;
    }

    public void DeleteFiles()
    {
        // Delete the copy first, or it would be restored if the program ended in between.
        File.Delete(_copyPath);
        File.Delete(_path);
    }

    private bool IsCopyNewer()
    {
        var copy = File.ReadAllBytes(_copyPath).AsSpan();
        return copy.EndsWith(NewerMark())
            || copy.EndsWith(NewerByTimeMark) && File.GetLastWriteTimeUtc(_copyPath) >= File.GetLastWriteTimeUtc(_path);
    }

    /// <summary>
    /// Ends a copy that was written although the file itself could not be. It is a comment, which readers skip. It names the outdated
    /// file by its hash: any other file counts, since the player may have put an earlier save there.
    /// </summary>
    private ReadOnlySpan<byte> NewerMark()
    {
        try
        {
            return Encoding.UTF8.GetBytes(
                $"\n// Newer than the file with the SHA-256 {Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(_path)))}."
            );
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return NewerByTimeMark;
        }
    }

    private Exception? TryWrite(string path)
    {
        try
        {
            if (_unused.TryGetValue(path, out var reason))
            {
                SetAside(path, reason);
                _unused.Remove(path);
            }
            SafeFile.Write(path, _snapshot.WrittenSpan);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e;
        }
    }

    /// <param name="failure">Why the file could not be read, although it may be good.</param>
    private ValueStore? TryRead(string path, out Exception? failure)
    {
        failure = null;
        if (!File.Exists(path))
            return null;
        byte[] content;
        try
        {
            // A link that is left leads to itself or to a device, which may have no end.
            content = new FileInfo(path).LinkTarget == null ? File.ReadAllBytes(path) : [];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            failure = e;
            return null;
        }
        try
        {
            return ValueStore.Parse(content, Path.GetFileName(path));
        }
        catch (JsonException e)
        {
            Log.Error($"{path} is damaged. {e.Message}");
            _unused[path] = "damaged";
            return null;
        }
    }

    private static void SetAside(string path, string reason)
    {
        if (!File.Exists(path))
            return;
        var aside = Path.ChangeExtension(path, $"{reason}-{DateTime.Now:yyyyMMdd-HHmmss}.json");
        File.Move(path, aside, overwrite: true);
        Log.Error($"{path} was set aside as {Path.GetFileName(aside)}.");
    }
}
