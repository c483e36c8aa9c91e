using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Praise for what the player has just done: close passes above the road, drifts below the car.</summary>
internal static class ScoreLabels
{
    private const float DriftWidth = 500,
        BarWidth = 260;

    private static readonly Color Broken = Color.Hex(0xFF4B3A);

    public static CanvasGroup ClosePasses(out CloseCallInfoLabel label)
    {
        var bar = ProgressBar(out var timeLeft, Theme.Accent, 9);
        var contents = Column(
                0,
                Number(132, "1X").Colored(Theme.Accent).Aligned(TextAlign.Center).High(124).As(out var combo),
                Caption(Strong("Hud.ClosePass").As(out var words), Pay().As(out var pay)),
                Spacer(10),
                Row(0, Spacer(), bar.Wide(BarWidth), Spacer())
            )
            .Shadowed()
            .Filling();
        var place = Layers(contents).Sized(560, 250).Named("ClosePasses");

        place.SceneObject.Add(new CloseCallPayLabel { Amount = pay });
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
        // A pulse that was cut short leaves no trace.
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
                    new(pay, Theme.Accent, Broken),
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

    public static CanvasGroup Drift(out DriftTrackerInfoUIHolder holder)
    {
        var points = Layers(Number(96).Shadowed().Aligned(TextAlign.Right).Filling().As(out var pointsLabel)).Sized(280, 96);
        var multiplier = Layers(Number(62, "x{0}.{1}").Colored(Theme.Accent).Shadowed().Filling().As(out var multiplierLabel))
            .Sized(140, 80);
        var panel = Column(
                8,
                Row(16, points, multiplier, Picture(Icon.Up, 40, Theme.Accent).As(out var ready)),
                Caption(Strong("Hud.DriftMode"), Pay().As(out var pay)),
                Row(
                    0,
                    Spacer(),
                    Column(6, ProgressBar(out var timeLeft, Theme.Accent, 9), ProgressBar(out var nextStep, Theme.Text, 5)).Wide(BarWidth),
                    Spacer()
                )
            )
            .Wide(DriftWidth)
            .At(Anchor.Bottom)
            .Named("Panel")
            .Hidden();
        panel.SceneObject.Add(new DriftPayLabel { Amount = pay });
        var gate = Number(120, "X2.0").Colored(Theme.Accent).Shadowed().Aligned(TextAlign.Center).Across(Anchor.Top, 120);
        var place = Layers(panel, gate).Sized(DriftWidth, 330).Named("Drift");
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

    /// <summary>On a plate of its own: the sky and the quays are too bright for small letters.</summary>
    private static Stack Caption(Label words, Label pay)
    {
        var plate = Row(14, words, pay).High(54);
        plate.Padding = new Insets(24, 0);
        plate.SceneObject.Add(new Image { Color = Theme.Pill, Radius = 27 });
        return Row(0, Spacer(), plate, Spacer());
    }

    private static Label Pay() => Number(40, "").Colored(Theme.Accent).Hidden();
}
