/*
 * Builds the log window on a canvas of its own and gives its fixed set of row labels to a
 * LogPopup, which also receives ColorOf to pick the colour for a level. The rows are created once,
 * so the window never holds more than RowCount of them.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Developer;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The log along the lower edge of the screen. It takes neither the pointer nor the focus.</summary>
internal static class DebugConsoleView
{
    /// <summary>Above the screens, below the frame rate.</summary>
    private const int Order = 9000;
    private const int RowCount = 9;
    private const float RowHeight = 30;
    private const float Padding = 20;

    public static Template<LogPopup> Template =>
        new(
            "DebugConsole",
            static () =>
            {
                var style = TypeStyle.Body with { Size = 24, MinSize = 16 };
                // Row i starts at 20 + 30 * i, so the last one starts at 260 and ends at 290. That
                // leaves the same padding of 20 below it in a window of 310.
                Label[] rows =
                [
                    .. Enumerable
                        .Range(0, RowCount)
                        .Select(i => Text(style).Across(Anchor.Top, RowHeight, Padding, Padding + i * RowHeight)),
                ];
                // Log messages can contain any characters, so they are shown as plain text.
                foreach (var row in rows)
                    row.IsPlainText = true;
                // Only the window is hidden. The canvas that carries LogPopup stays active.
                var window = Box(Theme.Sheet.WithAlpha(0.9f), 0)
                    .With(rows)
                    .Across(Anchor.Bottom, RowCount * RowHeight + 2 * Padding)
                    .Hidden();
                var canvas = Canvas.Create("DebugConsole", Order);
                window.Transform.SetParent(canvas.Transform, keepWorldPlace: false);
                canvas.SceneObject.Add(
                    new LogPopup
                    {
                        Window = window.SceneObject,
                        Rows = rows,
                        RowLength = 160,
                        ColorOf = ColorOf,
                    }
                );
                return canvas.SceneObject;
            }
        );

    /// <summary>
    /// Levels other than error and warning share the quiet colour, so those two stand out.
    /// </summary>
    private static Color ColorOf(LogLevel level) =>
        level switch
        {
            LogLevel.Error => Theme.Worse,
            LogLevel.Warning => Theme.Coin,
            _ => Theme.QuietOnPicture,
        };
}
