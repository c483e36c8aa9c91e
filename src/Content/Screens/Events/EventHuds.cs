/*
 * Builds the HUD roots for the drift and the traffic run. Each comes back hidden, with a progress
 * bar component on it that holds the labels to fill. The traffic run also gets its animations
 * here: timelines whose tracks write straight to colours, scales and positions of the parts, and a
 * template for the multiplier that flies from the badge to the total.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Events.Drift;
using Slipline.Game.Events.TrafficWeave;
using Slipline.Game.Foundation;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The HUD parts of the two event runs. Score and time of a drift run are at the top left: the top centre is for the running drift.</summary>
internal static class EventHuds
{
    private const float BadgeWidth = 190;
    private const float BadgeHeight = 88;
    /// <summary>
    /// Height of the badge's window, distance between its two labels and length of the roll in one.
    /// These must agree, or the second label would not stop where the first one stood.
    /// </summary>
    private const float BadgeLine = 54;
    private const float HeartSize = 44;

    public static CanvasGroup Drift()
    {
        var root = Layers(
                Row(
                        12,
                        Score(out var points),
                        Row(16, Picture(Icon.Clock, 38, Theme.QuietOnPicture), Number(64).Wide(166).As(out var timer)).Backed()
                    )
                    .At(Anchor.TopLeft, HudMargin, HudTop)
            )
            .Filling()
            .Named("DriftEvent")
            .Hidden();
        root.SceneObject.Add(new DriftEventGameProgressBar { TimerLabel = timer, PointsLabel = points });
        return root;
    }

    public static CanvasGroup TrafficWeave()
    {
        var score = Score(out var points).At(Anchor.TopLeft, HudMargin, HudTop).With(Flash().As(out var pointsLost));
        // With adds the flash after the number; moving it to the front of the children puts it
        // behind the number, so that the points stay readable.
        pointsLost.Transform.SiblingIndex = 0;
        // The badge sits in a layer of height 0, so its 88 units add nothing to the row's height
        // and it may stand out beyond the bar.
        var bar = HudBar(
            860,
            Flash().As(out var crash),
            Row(
                20,
                Figure("Event.Time", 130, out var time),
                Figure("Event.Speed", 150, out var speed),
                Layers(Badge(out var combo).At(Anchor.Center, 0, 0)).Sized(BadgeWidth, 0),
                Figure("Event.Combo", 130, out var total),
                Lives(out var lives)
            )
        );
        var root = Layers(score, bar).Filling().Named("TrafficWeave").Hidden();
        // Root has to exist by now, because both Blink timelines belong to it. Losing points
        // flashes and swells the score plate itself; a crash flashes the whole bar but swells just
        // the hearts.
        root.SceneObject.Add(
            new TrafficWeaveGameProgressBar
            {
                TutorialHighlight = bar.RectTransform,
                PointsLabel = points,
                LeftTimeLabel = time,
                SpeedMultiplierLabel = speed,
                TotalComboMultiplierLabel = total.Colored(Theme.Accent),
                LifesCounter = lives,
                CurrentCombo = combo,
                FlyMultiplierTemplate = new("FlyMultiplier", BuildFlyMultiplier),
                FlyMultiplierFromPoint = combo.Transform,
                FlyMultiplierToPoint = total.Transform,
                DecreasePointsPlayable = Blink(root, pointsLost, score, swell: 1.08f),
                CrashPlayable = Blink(root, crash, lives, swell: 1.4f),
            }
        );
        return root;
    }

    private static Stack Score(out Label points) => Row(0, Number(64).As(out points)).Backed();

    /// <summary>
    /// The fixed width keeps the neighbours in place when the value gains or loses a digit.
    /// </summary>
    private static Stack Figure(string key, float width, out Label value) =>
        Column(
                0,
                HudCaption(key).Aligned(TextAlign.Center).High(24),
                Text(TypeStyle.Number with { Size = 46, MinSize = 30 }).Aligned(TextAlign.Center).High(50).As(out value)
            )
            .Wide(width);

    /// <summary>
    /// Each full heart lies on a faint one of equal size. Switching a full heart off leaves the
    /// faint one, so the row keeps its width and shows how many lives there were.
    /// </summary>
    private static Stack Lives(out TrafficWeaveLifesCounter counter)
    {
        // The array is needed because the hearts are gone through twice below. A lazy query would
        // build a second set for the counter, and that set would not be on the screen.
        var hearts = Enumerable
            .Range(0, TrafficWeaveWinLoseConditionFactory.Lives)
            .Select(static _ => Picture(Icon.Heart, HeartSize, Theme.Worse).At(Anchor.Center))
            .ToArray();
        var row = Row(0, [.. hearts.Select(static heart => Picture(Icon.Heart, HeartSize, Color.White.WithAlpha(0.2f)).With(heart))]);
        counter = row.SceneObject.Add(new TrafficWeaveLifesCounter { Lifes = [.. hearts.Select(static heart => heart.SceneObject)] });
        return row;
    }

    /// <summary>
    /// Two labels stand one line apart behind a window one line high. The roll lifts both by 54
    /// units, so the front one leaves at the top while the back one takes its place.
    /// </summary>
    private static Image Badge(out TrafficWeaveCurrentCombo combo)
    {
        var labels = Layers(BadgeLabel(0).As(out var front), BadgeLabel(BadgeLine).As(out var back)).Filling();
        var window = Layers(labels).Across(Anchor.Bottom, BadgeLine, y: 2);
        // Without the clipping the waiting label would show below the window.
        window.SceneObject.Add(new ClipArea());
        var caption = HudCaption("Hud.ClosePass").Colored(Theme.OnAccent).Aligned(TextAlign.Center).Across(Anchor.Top, 26, sides: 8, y: 5);
        var badge = Box(Theme.Text, 14).Sized(BadgeWidth, BadgeHeight).Named("Combo").With(caption, window);
        var roll = badge.NewTimeline();
        roll.Track<float>(labels.RectTransform.SetAnchoredPositionY).Key(0, 0).Key(0.18f, BadgeLine, Ease.CubicOut);
        // The pop outlasts the roll: it peaks at 0.06 s and settles at 0.26 s, whereas the labels
        // arrive at 0.18 s.
        roll.Track<float>(scale => badge.Transform.LocalScale = new Vector3(scale)).Key(0, 1).Key(0.06f, 1.22f).Key(0.26f, 1);
        combo = badge.SceneObject.Add(
            new TrafficWeaveCurrentCombo
            {
                FrontBufferLabel = front,
                BackBufferLabel = back,
                RollOver = roll,
                ColorHolder = badge,
                ColorsFromMultiplier =
                [
                    new(Theme.Text, 0),
                    new(Theme.Gem, 4),
                    new(Theme.Accent, 6),
                    new(Theme.Coin, 9),
                    new(Color.Hex(0xFF6AD5), 14),
                ],
            }
        );
        // Comes after both tracks, so that the length covers their last key at 0.26 s, and after
        // combo is assigned, since the call goes to it.
        roll.Call(roll.Length, combo.EndRollOver);
        return badge;

        static Label BadgeLabel(float below) =>
            Number(56).Colored(Theme.OnAccent).Aligned(TextAlign.Center).Wide(BadgeWidth).At(Anchor.Center, 0, below);
    }

    /// <summary>The flying multiplier: drops out of the badge, closer to the road, and then flies into the combo.</summary>
    private static SceneObject BuildFlyMultiplier()
    {
        var label = Number(88).Shadowed().Wide(300).At(Anchor.Center);
        var flight = label.NewTimeline();
        flight.GameTime = true;
        var flyer = label.SceneObject.Add(
            new TrafficWeaveFlyMultiplier
            {
                Label = label,
                Flight = flight,
                Sag = 150,
            }
        );
        // Quick to 0.4 of the way, then nearly still until 0.45 s so that it can be read, then on
        // to the end at 0.7 s.
        flight
            .Track<float>(flyer.ShowProgress)
            .Key(0, 0)
            .Key(0.18f, 0.4f, Ease.CubicOut)
            .Key(0.45f, 0.55f, Ease.Linear)
            .Key(0.7f, 1, Ease.SineIn);
        // Uses the key times of the track above, so that the label holds full size while it hovers
        // and shrinks as it flies off. Move the keys of both together.
        flight
            .Track<float>(scale => label.Transform.LocalScale = new Vector3(scale))
            .Key(0, 0.5f)
            .Key(0.18f, 1)
            .Key(0.45f, 1)
            .Key(0.7f, 0.4f, Ease.SineIn);
        return label.SceneObject;
    }

    /// <summary>
    /// Starts clear and so stays unseen until a Blink timeline gives it colour.
    /// </summary>
    private static Image Flash() => Box(Color.Clear, 18).Filling().Named("Flash");

    /// <summary>Flashes a plate red twice, while a part swells and settles.</summary>
    private static Timeline Blink(UiComponent owner, Image plate, UiComponent part, float swell)
    {
        var timeline = owner.NewTimeline();
        timeline
            .Track<float>(alpha => plate.Color = Color.Hex(0x9C0F08, alpha))
            .Key(0, 0)
            .Key(0.05f, 0.9f)
            .Key(0.25f, 0.3f)
            .Key(0.35f, 0.9f)
            .Key(0.9f, 0);
        timeline
            .Track<float>(scale => part.Transform.LocalScale = new Vector3(scale))
            .Key(0, 1)
            .Key(0.1f, swell)
            .Key(0.7f, 1, Ease.SineInOut);
        return timeline;
    }
}
