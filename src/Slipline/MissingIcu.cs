using System.Runtime.InteropServices;

namespace Slipline;

/// <summary>
/// Lets the game start on a Linux system without ICU, the library that knows languages and countries. At the first look at a culture,
/// .NET would end the process there. The game formats its numbers itself, and only loses the system's language.
/// </summary>
internal static partial class MissingIcu
{
    public static void DoWithout()
    {
        if (OperatingSystem.IsLinux() && LoadIcu() == 0)
            AppContext.SetSwitch("System.Globalization.Invariant", true);
    }

    /// <summary>What .NET itself calls first. Returns 0 if there is no ICU.</summary>
    [LibraryImport("libSystem.Globalization.Native", EntryPoint = "GlobalizationNative_LoadICU")]
    private static partial int LoadIcu();
}
