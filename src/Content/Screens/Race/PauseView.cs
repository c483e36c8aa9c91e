/*
 * Describes the pause screen as a template whose builder first makes the tree of widgets and then
 * the PauseScreen that works with them. The buttons leave the tree through As, so that the
 * shortcut and the PauseScreen below can refer to the same objects.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Input;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The pause screen: resume, settings and the way out, beside the table of keys.</summary>
internal static class PauseView
{
    /// <summary>
    /// With the gap of 120, buttons and keys span 520 + 120 + 900 = 1540 units. They are centred as
    /// one row, so a change to either width shifts both.
    /// </summary>
    private const float ButtonWidth = 520;
    private const float KeysWidth = 900;

    public static ScreenTemplate<PauseScreen> Template =>
        new(
            "Pause",
            static () =>
            {
                // Resume takes Esc through TakesEsc, which is why the shortcut added after the
                // tree leaves its Key at None and brings only the pad's button.
                var root = Screen(
                    "Pause",
                    Dim().Tinted(Theme.Dim.WithAlpha(0.45f)),
                    Shade(Anchor.Left, 1200, 0.7f),
                    Row(
                            120,
                            Column(
                                Theme.Gap,
                                Title("Pause.Title").Wide(ButtonWidth),
                                Spacer(18),
                                PrimaryButton("Pause.Resume", Icon.Play).Main().TakesEsc().Wide(ButtonWidth).As(out var resume),
                                SecondaryButton("Menu.Settings", Icon.Gear).Wide(ButtonWidth).As(out var settings),
                                SecondaryButton("Pause.End", Icon.Flag).Wide(ButtonWidth).As(out var end)
                            ),
                            Panel(KeysTable.OneColumn()).Wide(KeysWidth)
                        )
                        .At(Anchor.Center)
                );
                // The pad's pause button also resumes.
                resume.SceneObject.Add(
                    new ShortcutKey
                    {
                        Button = resume,
                        Key = Key.None,
                        PadButton = PadButton.Start,
                    }
                );
                // The caption is looked up among the children of the end button, so that button
                // must keep a TextLocalizer. The "!" only silences the compiler: without one, a
                // null would be handed on here.
                return root.SceneObject.Add(
                    new PauseScreen
                    {
                        ResumeButton = resume,
                        SettingsButton = settings,
                        EndGameButton = end,
                        EndGameCaption = end.SceneObject.GetInChildren<TextLocalizer>()!,
                        ShowTimeline = root.NewTimeline().Fades(root, seconds: 0.2f),
                    }
                );
            }
        );
}
