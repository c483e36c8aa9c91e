using System.Runtime.InteropServices;
using System.Text;

namespace Slipline.Engine.Saving;

/// <summary>Replaces files atomically: after a power failure at any moment, the file has the old content or the new one.</summary>
public static partial class SafeFile
{
    private const string UnfinishedSuffix = ".new";

    /// <summary>As many as Linux follows. More lead round in a circle.</summary>
    private const int MaxLinks = 40;

    /// <summary>Bytes that the system may write for a path.</summary>
    private const int LongestPath = 4096;

    /// <summary>Returns when the content is on the disk.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var unfinished = path + UnfinishedSuffix;
        // A remainder that belongs to another user cannot be overwritten, but it can be deleted.
        File.Delete(unfinished);
        using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(unfinished, path, overwrite: true);
        SyncFolder(Path.GetDirectoryName(path)!);
    }

    /// <summary>
    /// A linked file is replaced where it lies, so that the link stays. A link to itself or to a device, such as /dev/null, is replaced.
    /// </summary>
    public static string TargetOf(string path)
    {
        var target = path;
        for (var links = 0; new FileInfo(target).LinkTarget is { } link; links++)
        {
            link = Path.Combine(RealPathOf(Path.GetDirectoryName(target)!), link);
            target = Path.Combine(RealPathOf(Path.GetDirectoryName(link) ?? link), Path.GetFileName(link));
            if (links == MaxLinks || IsDevice(target))
                return path;
        }
        return target;
    }

    private static bool IsDevice(string path) =>
        path.StartsWith("/dev/", StringComparison.Ordinal) && !path.StartsWith("/dev/shm/", StringComparison.Ordinal);

    /// <summary>
    /// The folder without links in its path, since ".." leads up from where a link ends. As given if there is none, and on Windows.
    /// </summary>
    private static string RealPathOf(string folder)
    {
        var buffer = new byte[LongestPath];
        if (OperatingSystem.IsWindows() || RealPath(folder, buffer) == 0)
            return folder;
        var real = Encoding.UTF8.GetString(buffer.AsSpan(..buffer.AsSpan().IndexOf((byte)0)));
        // Names in another encoding cannot be decoded.
        return Directory.Exists(real) ? real : folder;
    }

    // A new file name is safe only when its folder is on the disk too. Windows does that by itself.
    private static void SyncFolder(string folder)
    {
        if (OperatingSystem.IsWindows())
            return;
        var handle = Open(folder, 0);
        if (handle < 0)
            return;
        _ = Sync(handle);
        _ = Close(handle);
    }

    [LibraryImport("libc", EntryPoint = "realpath", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint RealPath(string path, [Out] byte[] real);

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Sync(int handle);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int handle);
}
