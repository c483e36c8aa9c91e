using System.Globalization;

namespace Slipline;

/// <summary>Writes down what the console shows. The log of the session before stays beside it.</summary>
internal sealed class LogFile : IDisposable
{
    private readonly StreamWriter _file;

    public LogFile(string path)
    {
        if (File.Exists(path))
            File.Move(path, Path.ChangeExtension(path, "previous.txt"), overwrite: true);
        _file = new StreamWriter(path) { AutoFlush = true };
        Log.Written += Write;
    }

    /// <summary>What the file should have and the console should not: where a fault came from.</summary>
    public void Write(LogLevel level, string message)
    {
        lock (_file)
            _file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {level, -7} {message}"));
    }

    public void Dispose()
    {
        Log.Written -= Write;
        lock (_file)
            _file.Dispose();
    }
}
