using System.Diagnostics;

namespace Slipline.Studio;

/// <summary>A screen that nobody sees, for machines without one (Linux, needs Xvfb).</summary>
internal sealed class VirtualScreen(Process process) : IDisposable
{
    public static VirtualScreen? OpenIfNeeded()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }) return null;
        var process = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 640x480x24 +extension GLX") { RedirectStandardOutput = true, RedirectStandardError = true })!;
        SetEnvironment("DISPLAY", ":" + process.StandardOutput.ReadLine(), 1);
        return new VirtualScreen(process);
    }

    public void Dispose() => process.Kill();

    // .NET's own copy of the environment does not reach native libraries.
    [System.Runtime.InteropServices.DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetEnvironment(string name, string value, int overwrite);
}
