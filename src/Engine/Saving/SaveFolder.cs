using System.Collections.Concurrent;

namespace Slipline.Engine.Saving;

/// <summary>
/// The folder with the player's saved data. All changes of a frame are written together, soon after it and without blocking
/// the game. Stores are written in the order in which they were opened, and none after one of which neither file could be
/// written. So open the store of bought goods before the one of the money that paid for them, or use one store for both.
/// </summary>
public sealed class SaveFolder : IDisposable
{
    private const string LockFile = "in-use";

    /// <summary>The system's error code for a file that another process has locked.</summary>
    private const int LockedOnWindows = unchecked((int)0x80070020);

    /// <summary>The same on Linux.</summary>
    private const int LockedOnLinux = 11;

    /// <summary>The same on macOS.</summary>
    private const int LockedOnMac = 35;

    private static readonly TimeSpan RetryDelay = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan ReminderDelay = TimeSpan.FromMinutes(1);

    private readonly List<SavedStore> _stores = [];
    private readonly List<SavedStore> _writing = [];
    private readonly ConcurrentQueue<(SaveNotice Notice, string File)> _notices = new();
    private FileStream _lock;
    private Task _write = Task.CompletedTask;
    private long _retryAt;
    private long _remindAt;
    private bool _hasFailed;

    /// <exception cref="UserFacingException">The folder cannot be used.</exception>
    public SaveFolder(string path)
    {
        Path = System.IO.Path.GetFullPath(path);
        try
        {
            _lock = CreateAndLock();
        }
        catch (UnauthorizedAccessException e)
        {
            throw new UserFacingException(
                $"The game may not write to its data folder {Path}. Give yourself the right to, or choose another folder with --data DIR.",
                e
            );
        }
        catch (IOException e) when (e.HResult is LockedOnWindows or LockedOnLinux or LockedOnMac)
        {
            throw new UserFacingException(
                $"The data folder {Path} is in use: the game seems to run already. Close it, or choose another folder with --data DIR. ({e.Message})",
                e
            );
        }
        catch (IOException e)
        {
            throw new UserFacingException($"The data folder {Path} cannot be used: {e.Message} Choose another folder with --data DIR.", e);
        }
    }

    public string Path { get; }

    public string PathOf(string fileName) => System.IO.Path.Combine(Path, fileName);

    /// <summary>Opens the store of this name. If its file is damaged, that is set aside and its copy is used.</summary>
    public ValueStore Open(string name)
    {
        try
        {
            var store = new SavedStore(Path, name);
            _stores.Add(store);
            if (store.Damage is { } damage)
                _notices.Enqueue((damage, store.UnreadableFile));
            return store.Values;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new UserFacingException(
                $"The saved game in {Path} cannot be read: {e.Message} Give yourself the right to, or choose another folder with --data DIR.",
                e
            );
        }
    }

    /// <summary>Called after every frame. Starts writing the changes, unless the last write is still running.</summary>
    public void SaveChanges()
    {
        if (!_write.IsCompleted || IsWaiting() || _stores.TrueForAll(static store => !store.HasChanged))
            return;
        TakeSnapshots();
        _write = Task.Run(WriteSnapshots);
    }

    /// <summary>Returns when all changes so far are on the disk. False if that failed; the log says why.</summary>
    public bool Flush()
    {
        _write.Wait();
        TakeSnapshots();
        if (_writing.Count > 0)
            WriteSnapshots();
        return _stores.TrueForAll(static store => store.IsSaved);
    }

    /// <summary>Deletes the files of all stores and their copies, and saves nothing from now on.</summary>
    public void Erase()
    {
        _write.Wait();
        foreach (var store in _stores)
            store.DeleteFiles();
        _stores.Clear();
    }

    /// <summary>Takes the oldest notice that has not been shown yet.</summary>
    /// <param name="file">The name of the file at fault, if the notice is about one that cannot be read.</param>
    public bool TryTakeNotice(out SaveNotice notice, out string file)
    {
        foreach (var store in _stores)
        {
            if (store.Values.TakeNotice() is { } change)
                _notices.Enqueue((change, ""));
        }
        var hasNotice = _notices.TryDequeue(out var oldest);
        (notice, file) = oldest;
        return hasNotice;
    }

    public void Dispose()
    {
        Flush();
        _lock.Dispose();
    }

    /// <summary>A file that cannot be written is tried again later. The other one of its store does not wait for it.</summary>
    private bool IsWaiting() => Environment.TickCount64 < _retryAt && (_hasFailed || _stores.TrueForAll(static store => store.IsSaved));

    private void TakeSnapshots()
    {
        _writing.Clear();
        foreach (var store in _stores)
        {
            store.NoticeDeletion();
            if (!store.HasChanged)
                continue;
            store.TakeSnapshot();
            _writing.Add(store);
        }
    }

    private void WriteSnapshots()
    {
        try
        {
            // The player may have deleted or renamed the folder while the game ran.
            if (!File.Exists(PathOf(LockFile)))
            {
                _lock.Dispose();
                _lock = CreateAndLock();
            }
            foreach (var store in _writing)
            {
                if (!store.WriteSnapshot())
                    RetryLater();
            }
        }
        catch (Exception e)
        {
            NoteFailure(e);
            return;
        }
        if (!_hasFailed)
            return;
        _hasFailed = false;
        _notices.Enqueue((SaveNotice.SavedAgain, ""));
        Log.Info("The game can be saved again.");
    }

    private FileStream CreateAndLock()
    {
        Directory.CreateDirectory(Path);
        return new FileStream(PathOf(LockFile), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
    }

    private void RetryLater() => _retryAt = Environment.TickCount64 + (long)RetryDelay.TotalMilliseconds;

    private void NoteFailure(Exception failure)
    {
        var (now, isFirst) = (Environment.TickCount64, !_hasFailed);
        _hasFailed = true;
        RetryLater();
        if (isFirst || now >= _remindAt)
        {
            _remindAt = now + (long)ReminderDelay.TotalMilliseconds;
            _notices.Enqueue((SaveNotice.CannotSave, ""));
        }
        if (isFirst)
            Log.Error(
                $"The game could not be saved to {Path}: {failure.Message} It keeps trying; make room on the disk or check the folder's rights before you leave the game."
            );
    }
}
