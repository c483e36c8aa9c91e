using System.Runtime.InteropServices;

namespace Slipline.Engine.Saving;

/// <summary>Replaces files atomically: after a power failure at any moment, the file has the old content or the new one.</summary>
public static partial class SafeFile
{
    private const string UnfinishedSuffix = ".new";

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
        try
        {
            var target = File.ResolveLinkTarget(path, returnFinalTarget: true)!.FullName;
            return Path.GetDirectoryName(target) == "/dev" ? path : target;
        }
        catch (IOException)
        {
            return path;
        }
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

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Sync(int handle);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int handle);
}
