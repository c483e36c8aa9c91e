/*
 * Builds the label for close passes, the label for the drift and the popups for their pay. Each
 * builder lays out its widgets, describes timelines that capture them, and hands both to the
 * component that works with them. The labels give that component to the caller through an out
 * parameter, while PayPopups stays on the returned group. No timeline is started here.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The running row of close passes and the running drift, in one line at the top edge, and the pay that they bring.</summary>
internal static class ScoreLabels
{
    private const float Height = 68;
    /// <summary>
    /// Both labels keep this much free at the lower edge for the time meter, which leaves 68 - 7 =
    /// 61 units for their contents.
    /// </summary>
    private const float MeterHeight = 7;

    private static readonly Color Broken = Color.Hex(0xFF4B3A);

    /// <summary>Each label takes room only while it is shown.</summary>
    public static Stack Build(out CloseCallInfoLabel closePasses, out DriftTrackerInfoUIHolder drift) =>
        Row(12, Row(0, ClosePasses(out closePasses)), Drift(out drift)).FromTop();

    public static CanvasGroup PayPopups(RectTransform scoreCoin)
    {
        // Each popup has a timeline of its own, so passes on both sides and a drift can pay at
        // once without cutting each other short.
        var (left, right, drift) = (PayPopup.Build(scoreCoin), PayPopup.Build(scoreCoin), PayPopup.Build(scoreCoin));
        var place = Layers(left, right, drift).Filling().Named("Pay");
        var pay = place.SceneObject.Add(
            new PayPopups
            {
                LeftPass = left,
                RightPass = right,
                Drift = drift,
            }
        );
        // SeatSwitch reports on enabling as well as on each change of camera mode, so the flag is
        // also right when the HUD appears with the camera already in the seat.
        place.SceneObject.Add(new SeatSwitch { Switched = isInSeat => pay.IsInSeat = isInSeat });
        return place;
    }

    private static CanvasGroup ClosePasses(out CloseCallInfoLabel label)
    {
        const float width = 364;
        var contents = Layers(
                Row(
                        20,
                        Number(60, "1X").Colored(Theme.Accent).As(out var combo),
                        Text(TypeStyle.Heading with { Size = 34, MinSize = 20 }, "Hud.ClosePass").Wide(0).Growing().As(out var words)
                    )
                    .Filling(new Insets(22, MeterHeight, 18, 0)),
                TimeLeft(out var timeLeft)
            )
            .Filling();
        contents.SceneObject.Add(HudBacking());
        // Without it a 7 leans over the X and looks like a 1.
        combo.Spacing = 0.08f;
        // The place keeps a fixed size while the contents move within it, so a shake doesn't push
        // the drift label beside it.
        var place = Layers(contents).Sized(width, Height).Named("ClosePasses");

        // Swells the number to 1.2 at 0.07 seconds and lets it settle by 0.25. The call added
        // further down relies on the time of that peak.
        var pulse = place.NewTimeline();
        pulse
            .Track<float>(scale => combo.Transform.LocalScale = new Vector3(scale))
            .Key(0, 1)
            .Key(0.07f, 1.2f, Ease.SineOut)
            .Key(0.25f, 1, Ease.CubicOut);
        var shake = place.NewTimeline();
        // Read once, while the contents are at rest. The shake adds its offsets to this fixed
        // place and not to the current one, so shakes that are interrupted or repeated can't add
        // up to a drift.
        var home = contents.RectTransform.AnchoredPosition;
        // The swings shrink from 20 to 6 units and end at 0.36 seconds. The second zero only holds
        // the label still and stretches the timeline to 0.5.
        shake
            .Track<float>(x => contents.RectTransform.AnchoredPosition = home with { X = home.X + x })
            .Key(0, 0)
            .Key(0.05f, -20)
            .Key(0.13f, 10)
            .Key(0.21f, -10)
            .Key(0.29f, 6)
            .Key(0.36f, 0)
            .Key(0.5f, 0);
        // It grows into its place, so that it never covers a drift beside it.
        var show = place.NewTimeline().Lands(contents, from: 0.7f);
        // Resets the scale, in case a pulse was interrupted.
        show.Track<float>(scale => combo.Transform.LocalScale = new Vector3(scale)).Key(0, 1);

        // The colour entries name the Image of the time meter, while the progress bar is the meter
        // itself, so colour and fill change independently.
        var infoLabel = place.SceneObject.Add(
            new CloseCallInfoLabel
            {
                ComboLabel = combo,
                ComboTimeoutProgressBar = timeLeft,
                StateObjects =
                [
                    new(combo, Theme.Accent, Broken),
                    new(words, Theme.Text, Broken),
                    new(timeLeft.SceneObject.Require<Image>(), Theme.Accent, Broken),
                ],
                ShowPlayable = show,
                HidePlayable = place.NewTimeline().FadesOut(contents, 0, 0.25f),
                ComboIncreasePlayable = pulse,
                ShakeAnimation = shake,
            }
        );
        // Swaps the number at the peak of the pulse, so this time must match the pulse's second
        // key. It is added last because the callback belongs to the label component, which needs
        // the pulse to be created.
        pulse.Call(0.07f, infoLabel.UpdateComboToActualCallback);
        label = infoLabel;
        return place;
    }

    /// <summary>
    /// The drift label: points, the time left, and the multiplier in a badge whose ring fills towards the next step.
    /// </summary>
    private static Stack Drift(out DriftTrackerInfoUIHolder holder)
    {
        const float width = 330;
        const float badgeSize = 54;
        // The points start at width 0 and grow into what the row leaves: 330 minus 32 for the
        // insets, 28 for two gaps, 38 for the icon and 54 for the badge, which is 178 units.
        var points = Layers(Number(54).Filling().As(out var pointsLabel)).Sized(0, Height - MeterHeight).Growing();
        // From the back: a faint full ring as the track, the radial ring that fills over it, the
        // larger and thicker ring for the ready state, and the number on top.
        var multiplier = Layers(
                Ring(Color.White.WithAlpha(0.18f), badgeSize, 4).At(Anchor.Center),
                Ring(Theme.Accent, badgeSize, 4, FillKind.Radial).At(Anchor.Center).As(out var ring),
                Ring(Theme.Accent, badgeSize + 4, 7).At(Anchor.Center).As(out var ready),
                Number(24, "x{0}.{1}").Colored(Theme.Accent).Aligned(TextAlign.Center).Filling().As(out var multiplierLabel)
            )
            .Sized(badgeSize, badgeSize);
        // Sits on the radial ring itself, so the progress it is given shows as the filled part of
        // that ring.
        var nextStep = ring.SceneObject.Add(new ProgressBarFill());
        var panel = Layers(
                Row(14, Picture(Icon.Drift, 38, Theme.Accent), points, multiplier).Filling(new Insets(20, MeterHeight, 12, 0)),
                TimeLeft(out var timeLeft)
            )
            .Sized(width, Height)
            .Named("Panel")
            .Hidden();
        panel.SceneObject.Add(HudBacking());
        var gate = Number(110, "X2.0").Colored(Theme.Accent).Shadowed().Sized(width, 130).At(Anchor.Top, 0, Height);
        // The gate is a sibling of the panel and not its child, so it can still be seen while the
        // panel is hidden. Its offset equals the panel's height, which puts it below the panel.
        var place = Row(0, panel, gate).Named("Drift");
        var bang = place.NewTimeline();
        // The gate has no hidden state of its own; this alpha of 0 keeps it out of sight until the
        // bang timeline first runs.
        var gateGroup = gate.SceneObject.Add(new CanvasGroup { Alpha = 0 });
        // Fully visible from 0.1 to 0.9 seconds and gone at 1.2. Ending on 0 leaves the gate ready
        // for the next run.
        bang.Track<float>(alpha => gateGroup.Alpha = alpha).Key(0, 0).Key(0.1f, 1).Key(0.9f, 1).Key(1.2f, 0);
        // Begins at 1.8 while the alpha is still 0, so the gate is already shrinking when it comes
        // into view.
        bang.Track<float>(scale => gate.Transform.LocalScale = new Vector3(scale)).Key(0, 1.8f).Key(0.25f, 1, Ease.CubicOut);
        // The shake moves the label inside the points, and the pop scales the number inside the
        // badge. The boxes that the row arranges keep their size and place, so neither effect
        // disturbs the line or the rings.
        holder = place.SceneObject.Add(
            new DriftTrackerInfoUIHolder
            {
                ShowHideAnimationHolder = panel,
                DriftInfoVisibilityHolder = panel.SceneObject,
                DriftPointsLabel = pointsLabel,
                MultiplierLabel = multiplierLabel.SceneObject.Add(new TextFormatter()),
                ShakePointsOnDriftChange = points.SceneObject.Add(
                    new ShakeAnimatorOnChange
                    {
                        Target = pointsLabel.RectTransform,
                        DurationToStartShake = 2.5f,
                        DurationToStopShake = 0.3f,
                        Magnitude = 12,
                        Frequency = 14,
                    }
                ),
                PointsMultiplierPopAnimator = multiplier.SceneObject.Add(
                    new PopAnimator
                    {
                        Scale = 1.5f,
                        NormalColor = Theme.Accent,
                        PopColor = Theme.Text,
                        Label = multiplierLabel,
                        Scaler = multiplierLabel.Transform,
                    }
                ),
                MultiplierProgressBar = nextStep,
                LeftDurationProgressBar = timeLeft,
                ReadyForComboHolder = ready.SceneObject,
                PointsMultiplierLabel = gate,
                PointsMultiplierAnimation = bang,
            }
        );
        return place;
    }

    /// <summary>The lower edge of a plate, which empties with the time left.</summary>
    private static Image TimeLeft(out IProgressBar bar) =>
        HudMeter(out bar, Theme.Accent, MeterHeight).Across(Anchor.Bottom, MeterHeight, sides: 18, y: 6);
}
