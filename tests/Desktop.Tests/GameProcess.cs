using System.Diagnostics;

namespace Slipline.Desktop.Tests;

/// <summary>The real program in a process of its own, with its own data folder.</summary>
internal sealed class GameProcess : IDisposable
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(60);

    private readonly Process _process;
    private readonly string _data = Directory.CreateTempSubdirectory("slipline-").FullName;
    private readonly Task<string> _errors;

    /// <summary>Without a PATH the game finds no program that shows a fault, and ends at once.</summary>
    public GameProcess(string? display, string folder, params string[] arguments)
        : this(new Dictionary<string, string> { ["DISPLAY"] = display ?? "", ["PATH"] = "" }, folder, arguments) { }

    public GameProcess(Dictionary<string, string> environment, string folder, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(folder, "Slipline.dll"), "--data", _data, .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.Environment.Remove("WAYLAND_DISPLAY");
        // Only the test process itself plays into the file of its sound tests.
        start.Environment.Remove("ALSOFT_CONF");
        foreach (var (name, value) in environment)
            start.Environment[name] = value;
        _process = Process.Start(start)!;
        _process.BeginOutputReadLine();
        _errors = _process.StandardError.ReadToEndAsync();
    }

    public bool IsRunning => !_process.HasExited;

    /// <summary>Asks the game to save and end, as the system does when it shuts down.</summary>
    public void Terminate() => Process.Start("kill", ["-TERM", $"{_process.Id}"]).WaitForExit();

    /// <summary>Waits for the exit, and returns the exit code and the error output.</summary>
    public (int ExitCode, string Errors) End()
    {
        if (!_process.WaitForExit(LongestWait))
            throw new TimeoutException("The game goes on instead of ending.");
        return (_process.ExitCode, _errors.Result.Trim());
    }

    public void Dispose()
    {
        if (IsRunning)
            _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
        Directory.Delete(_data, recursive: true);
    }
}
