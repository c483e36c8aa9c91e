using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Slipline;

/// <summary>
/// Keeps the shader cache of Mesa's drivers from ending the game on a full disk. The driver maps a file with holes into memory, and
/// where a hole finds no room on the disk, the process ends with a bus error.
/// </summary>
internal static partial class MesaShaderCache
{
    private const string DisableVariable = "MESA_SHADER_CACHE_DISABLE";

    /// <summary>In bytes.</summary>
    private const long MinFreeSpace = 100_000_000;

    public static void DisableOnFullDisk()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable(DisableVariable) != null || FreeSpace() >= MinFreeSpace)
            return;
        Log.Info("The disk is nearly full, so Mesa's drivers keep no shaders on it. Races may load longer.");
        // .NET has its own copy of the environment. The processes that it starts get that one, and native libraries the other.
        Environment.SetEnvironmentVariable(DisableVariable, "true");
        _ = SetVariable(DisableVariable, "true", 1);
    }

    /// <summary>
    /// Fills the holes while the disk has room, since it may become full during the game. Expects an open window, with which the driver
    /// maps the file.
    /// </summary>
    public static void FillHoles()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            if (FindMappedFile() is not { } path)
                return;
            using var file = File.OpenHandle(path, access: FileAccess.ReadWrite, share: FileShare.ReadWrite);
            var error = Allocate(file, 0, RandomAccess.GetLength(file));
            if (error != 0)
                Log.Detail($"The driver's shader cache keeps its holes: error {error}.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Detail($"The driver's shader cache keeps its holes: {e.Message}");
        }
    }

    /// <summary>The file's folder depends on the driver's version and on several variables, so the process's own mappings tell it.</summary>
    private static string? FindMappedFile() =>
        File.ReadLines("/proc/self/maps")
            .Where(static line => line.Contains("/mesa_shader_cache") && line.EndsWith("/index"))
            .Select(static line => line[line.IndexOf('/')..])
            .FirstOrDefault();

    private static long FreeSpace()
    {
        var folder = CacheFolder();
        while (!Directory.Exists(folder) && Path.GetDirectoryName(folder) is { } parent)
            folder = parent;
        try
        {
            return new DriveInfo(folder).AvailableFreeSpace;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return long.MaxValue;
        }
    }

    /// <summary>Finds it as the driver does.</summary>
    private static string CacheFolder() =>
        Environment.GetEnvironmentVariable("MESA_SHADER_CACHE_DIR")
        ?? Environment.GetEnvironmentVariable("XDG_CACHE_HOME")
        ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrites);

    /// <returns>0, or the system's number of an error.</returns>
    [LibraryImport("libc", EntryPoint = "posix_fallocate")]
    private static partial int Allocate(SafeFileHandle file, long start, long length);
}
