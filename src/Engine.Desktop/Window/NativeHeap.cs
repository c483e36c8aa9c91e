using System.Runtime.InteropServices;

namespace Slipline.Engine.Desktop.Window;

/// <summary>The allocator that the graphics driver uses. Not every system's library lets it be controlled.</summary>
internal static partial class NativeHeap
{
    /// <summary>
    /// Stops the allocator from returning freed memory to the system. Software drivers allocate anew for every frame, which would cost
    /// more than the drawing.
    /// </summary>
    public static void KeepFreedMemory()
    {
        const int trimThreshold = -1;
        Try(static () => SetOption(trimThreshold, 1 << 30));
    }

    /// <summary>Returns what is free now, such as after loading.</summary>
    public static void ReturnFreedMemory() => Try(static () => Trim(0));

    private static void Try(Action call)
    {
        try
        {
            if (OperatingSystem.IsLinux())
                call();
        }
        catch (EntryPointNotFoundException) { }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
