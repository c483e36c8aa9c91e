using System.Collections.Concurrent;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;

namespace Slipline.Game.Developer;

/// <summary>Shows a page of the latest log lines, which it also collects while hidden. Page Up and Page Down scroll.</summary>
public sealed class LogPopup : Component, IUpdate
{
    private const int MaxLines = 500;

    // Thread-safe, because saving logs from another thread.
    private readonly ConcurrentQueue<(LogLevel Level, string Message)> _arrived = new();
    private readonly List<(LogLevel Level, string Text)> _lines = [];
    private int _linesBelowPage;

    public required SceneObject Window { get; init; }

    /// <summary>From top to bottom.</summary>
    public required IReadOnlyList<Label> Rows { get; init; }
    public required Func<LogLevel, Color> ColorOf { get; init; }

    /// <summary>The number of characters that fit in a row.</summary>
    public required int RowLength { get; init; }

    public void Update()
    {
        while (_arrived.TryDequeue(out var entry))
            Append(entry.Level, entry.Message);
        if (!Window.ActiveSelf)
            return;

        if (Host.Input.WasPressed(Key.PageUp))
            _linesBelowPage += Rows.Count;
        if (Host.Input.WasPressed(Key.PageDown))
            _linesBelowPage -= Rows.Count;
        var lastPageStart = Math.Max(0, _lines.Count - Rows.Count);
        _linesBelowPage = Math.Clamp(_linesBelowPage, 0, lastPageStart);
        ShowPage(lastPageStart - _linesBelowPage);
    }

    protected override void OnEnabled() => Log.WrittenInGame += OnLogged;

    protected override void OnDisabled() => Log.WrittenInGame -= OnLogged;

    private void OnLogged(LogLevel level, string message) => _arrived.Enqueue((level, message));

    private void Append(LogLevel level, string message)
    {
        foreach (var line in message.Split('\n', StringSplitOptions.TrimEntries))
        foreach (var piece in line.Chunk(RowLength))
        {
            _lines.Add((level, new string(piece)));
            // Keeps a scrolled page in place.
            if (_linesBelowPage > 0)
                _linesBelowPage++;
        }
        _lines.RemoveRange(0, Math.Max(0, _lines.Count - MaxLines));
    }

    private void ShowPage(int firstLine)
    {
        for (var i = 0; i < Rows.Count; i++)
        {
            var (level, text) = firstLine + i < _lines.Count ? _lines[firstLine + i] : (LogLevel.Info, "");
            Rows[i].Text = text;
            Rows[i].Color = ColorOf(level);
        }
    }
}
