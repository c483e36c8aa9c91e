/*
 * Builds the table that shows which keyboard keys and pad buttons do what, from two fixed lists of
 * lines. OneColumn stacks a group for each list, Group puts a heading row above its lines, and
 * Line turns one entry into a label and two sets of drawn caps. Tab wraps the same table in a
 * KeysSettingsTab for use as a settings page.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Menu;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The table of the race's keys and pad buttons.</summary>
internal static class KeysTable
{
    private const float LineHeight = 45;
    /// <summary>
    /// Shared by the heading row and by each line, which is what keeps the captions above their
    /// caps.
    /// </summary>
    private const float KeysWidth = 218;
    private const float PadWidth = 130;

    private static readonly (string Meaning, string Keys, string Pad)[] Driving =
    [
        ("Keys.Steer", "A D ← →", "LS"),
        ("Keys.Accelerate", "W ↑", "RT"),
        ("Keys.Brake", "S ↓", "LT"),
        ("Keys.Handbrake", "Space", "A"),
        ("Keys.Gears", "Shift Ctrl", "RB LB"),
    ];
    private static readonly (string Meaning, string Keys, string Pad)[] More =
    [
        ("Keys.Drift", "Q", "X"),
        ("Keys.LaneAssist", "E", "↑"),
        ("Keys.Camera", "C", "Y"),
        ("Keys.Pause", "Esc", "Start"),
        ("Settings.FullScreen", "F11", ""),
    ];

    public static KeysSettingsTab Tab() => Column(0, OneColumn()).SceneObject.Add(new KeysSettingsTab());

    public static Stack OneColumn() => Column(24, Group("Keys.Group.Driving", Driving), Group("Keys.Group.More", More));

    private static Stack Group(string key, (string Meaning, string Keys, string Pad)[] lines) =>
        Column(
            2,
            [
                Row(
                        20,
                        Text(TypeStyle.Heading with { Size = 36, MinSize = 24 }, key).Wide(0).Growing(),
                        HudCaption("Keys.Keyboard").Wide(KeysWidth),
                        HudCaption("Keys.Pad").Colored(Theme.Accent).Wide(PadWidth)
                    )
                    .High(LineHeight),
                Parts.Line(),
                .. lines.Select(Line),
            ]
        );

    /// <summary>
    /// The meaning starts from zero width and grows into what the two fixed columns leave, so a
    /// long text can't push the caps out of line.
    /// </summary>
    private static Stack Line((string Meaning, string Keys, string Pad) line) =>
        Row(
                20,
                Body(line.Meaning).Wide(0).Growing(),
                Row(8, [.. Names(line.Keys).Select(static key => KeyCap(key))]).Wide(KeysWidth),
                Row(8, [.. Names(line.Pad).Select(static button => PadCap(button, Theme.Accent))]).Wide(PadWidth)
            )
            .High(LineHeight);

    /// <summary>
    /// Each space starts a new cap, so "Shift Ctrl" gives two. An empty string gives no caps, as
    /// for the pad column of full screen.
    /// </summary>
    private static string[] Names(string names) => names.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
