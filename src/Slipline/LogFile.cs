using System.Globalization;
using System.Text;

namespace Slipline;

/// <summary>
/// Copies the console's output to a file, and keeps the previous session's log beside it. It never throws: lines that cannot be
/// written, as on a full disk, are dropped.
/// </summary>
internal sealed class LogFile : IDisposable
{
    private readonly Lock _lock = new();
    private FileStream? _file;

    public LogFile(string path)
    {
        try
        {
            if (File.Exists(path))
                File.Move(path, Path.ChangeExtension(path, "previous.txt"), overwrite: true);
            // Unbuffered, so that nothing is left to fail when it is closed.
            _file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The game runs without its log file: {e.Message}");
        }
        Log.Written += Write;
    }

    /// <summary>Writes to the file but not to the console, for details such as stack traces.</summary>
    public void Write(LogLevel level, string message)
    {
        var line = string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {level, -7} {message}");
        try
        {
            lock (_lock)
                _file?.Write(Encoding.UTF8.GetBytes(line + Environment.NewLine));
        }
        catch (IOException)
        {
            // There is nowhere to report it, and the next line may fit again.
        }
    }

    public void Dispose()
    {
        Log.Written -= Write;
        lock (_lock)
        {
            _file?.Dispose();
            _file = null;
        }
    }
}
