/*
 * Assembles the pit stop screen: a panel with the reward rows, the animation, a progress bar, the
 * seconds and a leave button. The out variables filled while the tree is built are then wired into
 * a PitCrew, which drives film, bar and seconds from one progress value. The PitStopScreen is
 * added last, as it needs the crew, the button and the rows.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Services;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The pit stop screen: the reward, an animation of the crew, and the time left.</summary>
public static class PitStopView
{
    /// <summary>The rewards, by the names of their ad placements.</summary>
    private static readonly (string Placement, Icon Icon, string Key)[] Gains =
    [
        ("double_win", Icon.Coin, "PitStop.Gain.Reward"),
        ("revive", Icon.Wrench, "PitStop.Gain.Repair"),
        ("test_drive", Icon.Road, "PitStop.Gain.TestDrive"),
        ("SkipMission", Icon.Replay, "PitStop.Gain.Mission"),
    ];

    public static ScreenTemplate<PitStopScreen> Template =>
        new(
            "PitStop",
            static () =>
            {
                // Each placement may occur once in Gains, as ToDictionary throws on a duplicate
                // key.
                var gains = Gains.ToDictionary(static gain => gain.Placement, static gain => Gain(gain.Icon, gain.Key));
                var root = Screen(
                    "PitStop",
                    Dim(),
                    Panel(
                            Column(0, [HudCaption("Finish.PitStop"), .. gains.Values]),
                            PitScene.Build(out var film),
                            ProgressBar(out var bar, Theme.Accent),
                            Row(
                                Theme.Gap,
                                Number(60).Colored(Theme.Accent).Wide(40).As(out var seconds),
                                Body("PitStop.Text").Wide(0).Growing(),
                                SecondaryButton("PitStop.Leave", null, KeyCap("Esc", "B", Theme.QuietText)).GoesBack().As(out var leave)
                            )
                        )
                        .At(Anchor.Center)
                );
                var crew = root.SceneObject.Add(
                    new PitCrew
                    {
                        Film = film,
                        Bar = bar,
                        Seconds = seconds,
                    }
                );
                // Building the scene evaluates no track, so this puts film, bar and seconds at
                // their start before the template hands out the screen.
                crew.SetProgress01(0);
                return root.SceneObject.Add(
                    new PitStopScreen
                    {
                        Progress = crew,
                        LeaveButton = leave,
                        Gains = gains.ToDictionary(static gain => gain.Key, static gain => gain.Value.SceneObject),
                    }
                );
            }
        );

    /// <summary>
    /// Rows start inactive, and PitStopScreen receives them by placement. The heading has no width
    /// of its own and grows into what the icon leaves free.
    /// </summary>
    private static Stack Gain(Icon icon, string key) =>
        Row(18, Picture(icon, 56, icon == Icon.Coin ? Color.White : Theme.Accent), Heading(key).Wide(0).Growing()).Hidden();
}
