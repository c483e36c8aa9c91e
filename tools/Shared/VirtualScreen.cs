using System.Diagnostics;

namespace Slipline;

/// <summary>A virtual X display for tests and machines without a screen. Linux only, needs Xvfb.</summary>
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

    /// <summary>The value of DISPLAY for programs that open their windows on this display.</summary>
    public string Name { get; }

    /// <summary>Opens a virtual display for this process if it has none.</summary>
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

    // .NET keeps its own copy of the environment, which native libraries do not see.
    [System.Runtime.InteropServices.DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetEnvironment(string name, string value, int overwrite);
}
