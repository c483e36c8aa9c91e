using Slipline.Content.Icons;
using Slipline.Engine.Input;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>What stands around the road in a race, besides the driver's own instruments. The middle stays free.</summary>
internal static class GameView
{
    private const float NoticeHeight = 64;

    public static ScreenTemplate<GameScreen> Template =>
        new(
            "Game",
            static () =>
            {
                var root = Screen(
                    "Game",
                    Shade(Anchor.Top, 170, 0.36f),
                    OffScreenMarks.Build(out var marks),
                    FreeRide().At(Anchor.TopLeft, Theme.Margin, 34),
                    HitPoints().At(Anchor.Top, 0, 38),
                    Row(
                            12,
                            KeyButton("C", "Hud.Camera", Key.C, PadButton.North, Number(30).Colored(Theme.Accent).As(out var number))
                                .As(out var camera),
                            KeyButton("Esc", "Hud.Pause", Key.Escape, PadButton.Start).As(out var pause)
                        )
                        .At(Anchor.TopRight, Theme.Margin, 38),
                    ScoreLabels.ClosePasses(out var closePasses).At(Anchor.Top, 0, 132),
                    ScoreLabels.Drift(out var drift).At(Anchor.Bottom, 0, 40),
                    Notices(out var notices).At(Anchor.Top, 0, 120),
                    Countdown(out var countdown).At(Anchor.Center, 0, -230)
                );
                camera.SceneObject.Add(new ChangeCameraButton { CameraButton = camera, CameraNumberLabel = number });
                // The keys drive here.
                root.TakesFocus = false;
                return root.SceneObject.Add(
                    new GameScreen
                    {
                        CanvasGroup = root,
                        PauseButton = pause,
                        OffScreenIndicatorsHolder = marks,
                        CountdownHolder = countdown,
                        InfoViewHolder = notices,
                        CloseCallLabel = closePasses,
                        DriftTrackerHolder = drift,
                    }
                );
            }
        );

    private static Stack FreeRide()
    {
        var column = Column(
                2,
                Number(68).Wide(460).As(out var total),
                Body().Saying("0").As(out var distance),
                Spacer(6),
                Row(12, Picture(Icon.Car, 34), Strong().As(out var passes), Spacer(14), Picture(Icon.Drift, 32), Strong().As(out var drift))
            )
            .Shadowed()
            .Named("FreeRide");
        column.SceneObject.Add(
            new FreeRideInfoLabel
            {
                TutorialHighlightTransform = column.RectTransform,
                TotalPointsLabel = total,
                DistanceLabel = distance,
                OvertakesLabel = passes,
                DriftPointsLabel = drift,
            }
        );
        return column;
    }

    private static CanvasGroup HitPoints()
    {
        var bar = ProgressBar(out var left, height: 14);
        bar.Color = Theme.Pill;
        bar.With(
            Element(
                    "Trail",
                    new Image
                    {
                        Color = Theme.Worse,
                        Radius = 7,
                        Fill = FillKind.ToRight,
                        FillAmount = 0,
                    }
                )
                .Filling()
                .As(out var trail)
        );
        trail.Transform.SiblingIndex = 0;
        var holder = Column(6, Row(10, Strong("Hud.Car"), Spacer(), Number(38, "100%").As(out var percent)).Shadowed(), bar)
            .Wide(440)
            .Filling();
        var place = Layers(
                holder,
                Number(56, "").Colored(Theme.Worse).Shadowed().Wide(200).At(Anchor.Right, -244, -4).Aligned(TextAlign.Left).As(out var loss)
            )
            .Sized(440, 66)
            .Named("HitPoints");
        var hit = place.NewTimeline().FadesOut(loss, at: 1.1f, seconds: 0.3f);
        var display = place.SceneObject.Add(
            new HpLossDisplay
            {
                Trail = trail,
                Loss = loss,
                Hit = hit,
            }
        );
        hit.Track<float>(display.ShowTrail).Key(0, 1).Key(0.7f, 1).Key(1.3f, 0, Ease.SineInOut);
        hit.Track<float>(scale => holder.Transform.LocalScale = new Vector3(scale)).Key(0, 1.12f).Key(0.3f, 1, Ease.CubicOut);
        place.SceneObject.Add(
            new HpProgressBarScreen
            {
                Holder = holder.SceneObject,
                ProgressBar = left,
                Label = percent,
                ColorBars = [left.SceneObject.Require<Image>(), percent],
                MaxHpColor = Theme.Text,
                MinHpColor = Theme.Worse,
                ColorClampRange01 = new Vector2(0.25f, 0.5f),
            }
        );
        return place;
    }

    private static CanvasGroup Countdown(out CountdownUIHolder holder)
    {
        var place = Layers(Number(330, "").Shadowed().Aligned(TextAlign.Center).Filling().As(out var number))
            .Sized(900, 340)
            .Named("Countdown");
        CountdownRing.AddTo(place, number);
        holder = place.SceneObject.Add(new CountdownUIHolder { TikLabel = number });
        return place;
    }

    private static CanvasGroup Notices(out InfoViewHolder holder)
    {
        var window = Layers().Sized(760, NoticeHeight).Named("Notices");
        window.SceneObject.Add(new ClipArea());
        holder = window.SceneObject.Add(
            new InfoViewHolder
            {
                InfoLabelParent = window.RectTransform,
                InfoLabelTemplate = new("InfoLabel", Build),
                DelayBetweenShowInfos = 0.8f,
            }
        );
        return window;

        static SceneObject Build()
        {
            var row = Row(14, Picture(Icon.Info, 34, Theme.Accent).As(out var icon), Strong().As(out var text))
                .Shadowed()
                .At(Anchor.Center);
            return row
                .SceneObject.Add(
                    new InfoLabel
                    {
                        HiddenFromY = -NoticeHeight,
                        ShownY = 0,
                        HiddenToY = NoticeHeight,
                        Label = text,
                        Icon = icon,
                        IconByTypes = new Dictionary<InfoLabelIconType, Sprite>
                        {
                            [InfoLabelIconType.Damage] = Icon.Warning.Sprite(),
                            [InfoLabelIconType.NearMiss] = Icon.Rivals.Sprite(),
                            [InfoLabelIconType.Drift] = Icon.Drift.Sprite(),
                            [InfoLabelIconType.Drift360] = Icon.Replay.Sprite(),
                            [InfoLabelIconType.DriftDonuts] = Icon.Replay.Sprite(),
                        },
                    }
                )
                .SceneObject;
        }
    }
}
