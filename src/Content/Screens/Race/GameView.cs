/*
 * Builds the HUD of a running race as one tree and hands its moving parts to the game's
 * components. The template calls a private builder for each block, and the builders return the
 * element to place and pass out what others need: labels, holders, or the coin that the pay popups
 * refer to. Wrapping layers decide when a block is seen, during the intro or after a crash.
 * Components are added once their elements exist, since they take them on creation.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Input;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The race HUD without the driving instruments. The middle of the screen stays free.</summary>
internal static class GameView
{
    /// <summary>
    /// Both the height of the notice window and the way a notice travels to get in or out of it.
    /// </summary>
    private const float NoticeHeight = 64;
    /// <summary>
    /// Shared by the score panel and the health line below it, so that their edges line up.
    /// </summary>
    private const float RideWidth = 360;
    /// <summary>
    /// Has to clear the score panel, which starts at HudTop. If that panel grows taller, raise this
    /// too.
    /// </summary>
    private const float BelowScore = 168;

    /// <summary>The distance from the lower edge that leaves room for two rows of key hints.</summary>
    private const float AboveKeyHints = 150;

    public static ScreenTemplate<GameScreen> Template =>
        new(
            "Game",
            static () =>
            {
                // Arguments run from top to bottom, so FreeRide must come before PayPopups, which
                // uses its scoreCoin. The buttons sit in two nested layers and show only when
                // neither hides them. Health, score and notices are outside the crash layers and
                // stay visible through a crash, while popups and countdown go.
                var root = Screen(
                    "Game",
                    OffScreenMarks.Build(out var marks),
                    ReverseHintView.Build().At(Anchor.Center, 0, -150),
                    BattleBarView.Build(),
                    EliminationBarView.Build(),
                    EventHuds.TrafficWeave(),
                    EventHuds.Drift(),
                    FreeRide(out var scoreCoin).At(Anchor.TopLeft, HudMargin, HudTop),
                    HiddenDuringIntro.Layer(
                        HitPoints().At(Anchor.TopLeft, HudMargin, BelowScore),
                        HiddenDuringCrash.Layer(
                            ClearOfMirrors.Place(
                                Buttons(out var pause),
                                new(Anchor.TopRight, HudMargin, HudTop),
                                new(Anchor.BottomLeft, HudMargin, AboveKeyHints)
                            )
                        )
                    ),
                    ScoreLabels.Build(out var closePasses, out var drift).At(Anchor.Top, 0, HudTop),
                    HiddenDuringCrash.Layer(ScoreLabels.PayPopups(scoreCoin)),
                    Notices(out var notices).At(Anchor.Top, 0, HudBarBottom),
                    HiddenDuringCrash.Layer(Countdown(out var countdown).At(Anchor.Top, 0, HudBarBottom))
                );
                // The arrow keys steer the car on this screen.
                root.TakesFocus = false;
                root.SceneObject.Add<PointerOnRoad>();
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

    private static Stack Buttons(out ExtendedButton pause)
    {
        // The number label is made inside the button but is also given to ChangeCameraButton,
        // which needs both.
        var camera = KeyButton("C", "Hud.Camera", Key.C, PadButton.North, Number(30).Colored(Theme.Accent).As(out var number));
        camera.SceneObject.Add(new ChangeCameraButton { CameraButton = camera, CameraNumberLabel = number });
        return FadingButtons.AddTo(Row(12, camera, KeyButton("Esc", "Hud.Pause", Key.Escape, PadButton.Start).As(out pause)));
    }

    /// <summary>
    /// Passes out the coin's transform beside the panel, because the pay popups are built elsewhere
    /// in the tree and need it.
    /// </summary>
    private static Stack FreeRide(out RectTransform scoreCoin)
    {
        // The coin is centred in a fixed cell of 50 by 50, so the row lays out the cell and not
        // the coin itself. The total starts from width 0 and grows into what the row has left, so
        // a long number cannot widen the panel.
        var coin = MoneyIcon(Money.Coins, 50).At(Anchor.Center);
        scoreCoin = coin.RectTransform;
        var column = Column(
                0,
                Row(14, Layers(coin).Sized(50, 50), Number(62).Wide(0).Growing().As(out var total)),
                Row(
                    0,
                    Figure(Icon.Road, out var distance),
                    Spacer(),
                    Figure(Icon.Car, out var passes),
                    Spacer(),
                    Figure(Icon.Drift, out var drift)
                )
            )
            .Backed()
            .Wide(RideWidth)
            .Named("FreeRide");
        column.Padding = new Insets(20, 14, 20, 6);
        // The total is set at 62, and this is the smallest size it may take when a long number
        // needs the room.
        total.MinSize = 36;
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

        static Stack Figure(Icon icon, out Label value) =>
            Row(8, Picture(icon, 26, Theme.QuietText), Text(TypeStyle.Strong with { Size = 27 }).Saying("0").As(out value));
    }

    /// <summary>The car's health, in one line below the score.</summary>
    private static CanvasGroup HitPoints()
    {
        const float height = 52;
        // The bar has no width of its own and takes what caption and percentage leave. The
        // percentage keeps a fixed 76, so the bar does not change length between "100%" and "5%".
        var bar = HudMeter(out var left, height: 10).Wide(0).Growing();
        bar.With(
            Element(
                    "Trail",
                    new Image
                    {
                        Color = Theme.Worse,
                        Radius = 5,
                        Fill = FillKind.ToRight,
                        FillAmount = 0,
                    }
                )
                .Filling()
                .As(out var trail)
        );
        // Puts the trail behind the meter's own fill. It was added last and would otherwise cover
        // the health that is left.
        trail.Transform.SiblingIndex = 0;
        var holder = Row(14, HudCaption("Hud.Car"), bar, Number(32, "100%").Aligned(TextAlign.Right).Wide(76).As(out var percent))
            .Backed(20, 0)
            .Sized(RideWidth, height)
            .At(Anchor.Left);
        // The loss plate begins at 372, just past the right edge of the 360 wide line. It is a
        // sibling of the holder, so it is not part of what HpProgressBarScreen gets as its Holder.
        var place = Layers(
                holder,
                Row(0, Number(48, "").Colored(Theme.Worse).As(out var loss))
                    .Backed(18, 0)
                    .At(Anchor.Left, RideWidth + 12)
                    .As(out var lossPlate)
            )
            .Sized(RideWidth, height)
            .Named("HitPoints");
        // The timeline is made before the display, which takes it on creation, and gets its other
        // tracks afterwards, because one of them calls the display.
        var hit = place.NewTimeline().FadesOut(lossPlate, at: 1.1f, seconds: 0.3f);
        var display = place.SceneObject.Add(
            new HpLossDisplay
            {
                Trail = trail,
                Loss = loss,
                Hit = hit,
            }
        );
        // The trail stays full for 0.7 seconds and then shrinks until 1.3; halfway, at 1.0, its
        // share is 0.5. The plate with the loss fades from 1.1 to 1.4, so it is the last to go.
        hit.Track<float>(display.ShowTrail).Key(0, 1).Key(0.7f, 1).Key(1.3f, 0, Ease.SineInOut);
        hit.Track<float>(scale => place.Transform.LocalScale = new Vector3(scale)).Key(0, 1.12f).Key(0.3f, 1, Ease.CubicOut);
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
        // The number starts empty and fills the whole area; CountdownUIHolder and the stripes
        // share this one label.
        var place = Layers(Number(160, "").Colored(Theme.OnAccent).Aligned(TextAlign.Center).Filling().As(out var number))
            .Sized(900, 170)
            .Named("Countdown");
        CountdownStripes.AddTo(place, number);
        holder = place.SceneObject.Add(new CountdownUIHolder { TikLabel = number });
        return place;
    }

    private static CanvasGroup Notices(out InfoViewHolder holder)
    {
        // The clip area makes the slide work: a notice waits 64 units below, rests at 0 and leaves
        // to 64 above, and is cut off at the window's edges on the way.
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

        // Handed over as a function, so a notice is built when the template is used and not
        // together with the HUD.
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
