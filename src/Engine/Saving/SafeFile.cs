using System.Runtime.InteropServices;
using System.Text;

namespace Slipline.Engine.Saving;

/// <summary>Replaces files atomically: after a power failure at any moment, the file has the old content or the new one.</summary>
public static partial class SafeFile
{
    private const string UnfinishedSuffix = ".new";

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
        if (new FileInfo(path).LinkTarget == null)
            return path;
        // A relative link counts from where its folder really lies.
        var link = Path.Combine(RealPathOf(Path.GetDirectoryName(path)!), Path.GetFileName(path));
        try
        {
            var target = File.ResolveLinkTarget(link, returnFinalTarget: true)!.FullName;
            var isDevice =
                target.StartsWith("/dev/", StringComparison.Ordinal) && !target.StartsWith("/dev/shm/", StringComparison.Ordinal);
            return isDevice ? path : target;
        }
        catch (IOException)
        {
            return path;
        }
    }

    /// <summary>The folder without links in its path. On Windows, as given.</summary>
    private static string RealPathOf(string folder)
    {
        var real = new byte[LongestPath];
        return !OperatingSystem.IsWindows() && RealPath(folder, real) != 0
            ? Encoding.UTF8.GetString(real.AsSpan(..real.AsSpan().IndexOf((byte)0)))
            : folder;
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
