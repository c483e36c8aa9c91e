using System.Runtime.InteropServices;

namespace Slipline;

/// <summary>
/// Switches the shader cache of Mesa's drivers off when its disk is nearly full. The driver maps a file with holes into memory, and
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
}
