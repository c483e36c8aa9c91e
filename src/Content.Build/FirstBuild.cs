namespace Slipline.Content.Build;

/// <summary>
/// Shows how far the first build is, in the terminal that it was started from: "dotnet run" hides whatever a build prints. Later builds
/// bake little and stay silent.
/// </summary>
internal sealed class FirstBuild
{
    private const string Terminal = "/dev/tty";
    private const int PercentStep = 10;

    private readonly TextWriter _terminal;
    private readonly int _total;
    private int _done;

    private FirstBuild(TextWriter terminal, int total)
    {
        (_terminal, _total) = (terminal, total);
        Show();
    }

    /// <returns>Null in a later build, or without a terminal.</returns>
    public static FirstBuild? Begin(int missing, int all)
    {
        if (missing <= all / 2 || !File.Exists(Terminal))
            return null;
        try
        {
            return new FirstBuild(new StreamWriter(Terminal) { AutoFlush = true }, missing);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Advance()
    {
        lock (_terminal)
        {
            var before = _done * 100 / _total / PercentStep;
            _done++;
            if (_done * 100 / _total / PercentStep != before)
                Show();
        }
    }

    private void Show()
    {
        try
        {
            _terminal.WriteLine($"Generating cars, maps and music: {_done * 100 / _total} %");
        }
        catch (IOException) { } // The terminal was closed; the build goes on.
    }
}
