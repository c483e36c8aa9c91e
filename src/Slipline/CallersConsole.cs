using System.Runtime.InteropServices;

namespace Slipline;

/// <summary>The published game opens no console window on Windows. Started from a terminal, it still writes there.</summary>
internal static partial class CallersConsole
{
    private const int ParentProcess = -1;

    public static void Attach()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(ParentProcess);
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);
}
