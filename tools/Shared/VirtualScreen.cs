using System.Diagnostics;

namespace Slipline;

/// <summary>A screen that nobody sees, for machines without one and for tests (Linux, needs Xvfb).</summary>
public sealed class VirtualScreen : IDisposable
{
    private readonly Process _process;

    public VirtualScreen(int width = 640, int height = 480)
    {
        _process = Process.Start(
            new ProcessStartInfo("Xvfb", $"-displayfd 1 -screen 0 {width}x{height}x24 +extension GLX")
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            }
        )!;
        _process.BeginErrorReadLine();
        Name = ":" + _process.StandardOutput.ReadLine();
    }

    /// <summary>What DISPLAY has to be for programs that shall open their windows here.</summary>
    public string Name { get; }

    /// <summary>Gives this program a screen if it has none.</summary>
    public static VirtualScreen? OpenIfNeeded(int width = 640, int height = 480)
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 })
            return null;
        var screen = new VirtualScreen(width, height);
        SetEnvironment("DISPLAY", screen.Name, 1);
        Environment.SetEnvironmentVariable("DISPLAY", screen.Name);
        return screen;
    }

    public void Dispose()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
    }

    // .NET's own copy of the environment does not reach native libraries.
    [System.Runtime.InteropServices.DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetEnvironment(string name, string value, int overwrite);
}
