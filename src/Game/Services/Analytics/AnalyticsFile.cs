/*
 * Opens the log at the first event, appends each event as a line and flushes it at once. When the
 * file has grown past the limit, it is closed and renamed, and the next event opens a new one.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Slipline.Game.Services;

/// <summary>Writes analytics events to a local file, one JSON object per line. A full file replaces the previous one.</summary>
public sealed class AnalyticsFile(string path, IGameLogger logger) : IAnalyticsMediator, IDisposable
{
    /// <summary>
    /// In bytes: 4 &lt;&lt; 20 is 4,194,304.
    /// </summary>
    private const long MaxFileSize = 4 << 20;

    /// <summary>
    /// Leaves non-Latin letters readable. Line breaks inside values are still escaped, which keeps
    /// each event on one line.
    /// </summary>
    private static readonly JsonWriterOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private FileStream? _file;
    private bool _hasFailed;

    public int Priority => 1;

    public Task InitializeAsync() => Task.CompletedTask;

    public void SendEvent(string name, IReadOnlyDictionary<string, string> parameters)
    {
        if (_hasFailed)
            return;
        try
        {
            // Appending keeps the events of earlier sessions, and their size counts towards the
            // limit.
            _file ??= new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite);
            Write(_file, name, parameters);
            // Checked after the write, so an event is never split between files, and a file may
            // pass the limit by its last line.
            if (_file.Length > MaxFileSize)
                StartAnew();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Analytics must not interrupt the game, so writing stops after the first failure.
            _hasFailed = true;
            logger.LogWarning(GameLogType.Analytics, $"No more events are written to {path}: {e.Message}");
        }
    }

    public void Dispose() => _file?.Dispose();

    private static void Write(FileStream file, string name, IReadOnlyDictionary<string, string> parameters)
    {
        // Disposing the writer pushes its buffered JSON into the stream but leaves the stream
        // open. The block must therefore end before the line break is written.
        using (var json = new Utf8JsonWriter(file, Plain))
        {
            json.WriteStartObject();
            json.WriteString("event", name);
            json.WriteStartObject("parameters");
            foreach (var (key, value) in parameters)
                json.WriteString(key, value);
            json.WriteEndObject();
            json.WriteEndObject();
        }
        file.WriteByte((byte)'\n');
        file.Flush();
    }

    /// <summary>
    /// The stream is closed before the move and set to null so that the next event opens the path
    /// again. A file named events.json becomes events.previous.json.
    /// </summary>
    private void StartAnew()
    {
        _file!.Dispose();
        _file = null;
        File.Move(path, Path.ChangeExtension(path, ".previous" + Path.GetExtension(path)), overwrite: true);
    }
}
