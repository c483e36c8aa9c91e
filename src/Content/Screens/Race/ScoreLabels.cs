using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The running row of close passes and the running drift, above the road, and the pay that they bring.</summary>
internal static class ScoreLabels
{
    private const float Width = 440;
    private const int PopupCount = 4;

    private static readonly Color Broken = Color.Hex(0xFF4B3A);

    /// <summary>Each label takes room only while it is shown.</summary>
    public static Stack Build(out CloseCallInfoLabel closePasses, out DriftTrackerInfoUIHolder drift) =>
        Column(8, Column(0, ClosePasses(out closePasses)), Drift(out drift)).Wide(Width);

    public static CanvasGroup PayPopups(RectTransform scoreCoin)
    {
        PayPopup[] popups = [.. Enumerable.Range(0, PopupCount).Select(_ => PayPopup.Build(scoreCoin))];
        var place = Layers(popups).Filling().Named("Pay");
        place.SceneObject.Add(new PayPopups { Popups = popups });
        return place;
    }

    private static CanvasGroup ClosePasses(out CloseCallInfoLabel label)
    {
        var contents = Row(
                20,
                Number(96, "1X").Colored(Theme.Accent).As(out var combo),
                Column(
                        8,
                        Text(TypeStyle.Heading with { Size = 40, Smallest = 24 }, "Hud.ClosePass").As(out var words),
                        HudMeter(out var timeLeft, Theme.Accent, 9)
                    )
                    .Wide(0)
                    .Growing()
            )
            .Backed(26, 0)
            .Filling();
        var place = Layers(contents).Sized(Width, 112).Named("ClosePasses");

        var pulse = place.NewTimeline();
        pulse
            .Track<float>(scale => combo.Transform.LocalScale = new Vector3(scale))
            .Key(0, 1)
            .Key(0.07f, 1.35f, Ease.SineOut)
            .Key(0.25f, 1, Ease.CubicOut);
        var shake = place.NewTimeline();
        var home = contents.RectTransform.AnchoredPosition;
        shake
            .Track<float>(x => contents.RectTransform.AnchoredPosition = home with { X = home.X + x })
            .Key(0, 0)
            .Key(0.05f, -26)
            .Key(0.13f, 24)
            .Key(0.21f, -16)
            .Key(0.29f, 10)
            .Key(0.36f, 0)
            .Key(0.5f, 0);
        var show = place.NewTimeline().Lands(contents, from: 1.7f);
        // Resets the scale, in case a pulse was interrupted.
        show.Track<float>(scale => combo.Transform.LocalScale = new Vector3(scale)).Key(0, 1);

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
        pulse.Call(0.07f, infoLabel.UpdateComboToActualCallback);
        label = infoLabel;
        return place;
    }

    /// <summary>
    /// The drift label: points, the time left, and the multiplier in a badge whose ring fills towards the next step.
    /// </summary>
    private static Stack Drift(out DriftTrackerInfoUIHolder holder)
    {
        const float badgeSize = 84;
        var points = Layers(Number(76).Filling().As(out var pointsLabel)).Sized(0, 78).Growing();
        var multiplier = Layers(
                Ring(Color.White.WithAlpha(0.18f), badgeSize, 5).At(Anchor.Center),
                Ring(Theme.Accent, badgeSize, 5, FillKind.Radial).At(Anchor.Center).As(out var ring),
                Ring(Theme.Accent, badgeSize + 8, 11).At(Anchor.Center).As(out var ready),
                Number(34, "x{0}.{1}").Colored(Theme.Accent).Aligned(TextAlign.Center).Filling().As(out var multiplierLabel)
            )
            .Sized(badgeSize, badgeSize);
        var nextStep = ring.SceneObject.Add(new ProgressBarFill());
        var panel = Row(
                20,
                Column(0, Row(14, Picture(Icon.Drift, 46, Theme.Accent), points), HudMeter(out var timeLeft, Theme.Accent, 9), Spacer(8))
                    .Wide(0)
                    .Growing(),
                multiplier
            )
            .Backed(26, 0)
            .High(116)
            .Named("Panel")
            .Hidden();
        var gate = Number(96, "X2.0").Colored(Theme.Accent).Shadowed().Sized(240, 116).At(Anchor.TopLeft, Width + 20);
        var place = Column(0, panel, gate).Named("Drift");
        var group = panel.SceneObject.Add(new CanvasGroup());
        var bang = place.NewTimeline();
        var gateGroup = gate.SceneObject.Add(new CanvasGroup { Alpha = 0 });
        bang.Track<float>(alpha => gateGroup.Alpha = alpha).Key(0, 0).Key(0.1f, 1).Key(0.9f, 1).Key(1.2f, 0);
        bang.Track<float>(scale => gate.Transform.LocalScale = new Vector3(scale)).Key(0, 1.8f).Key(0.25f, 1, Ease.CubicOut);
        holder = place.SceneObject.Add(
            new DriftTrackerInfoUIHolder
            {
                ShowHideAnimationHolder = group,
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
}
