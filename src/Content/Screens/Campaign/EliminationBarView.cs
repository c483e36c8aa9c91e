/*
 * Builds the HUD bar of an elimination race and connects it to the components that drive it. Build
 * first creates the visual parts and keeps the ones that change through out variables, then hands
 * them to an EliminationStandingDisplay for the place, captions and notice, and to an
 * EliminationRaceProgressBar for the dots and gates. The display is created first because the
 * progress bar receives it as Standing. The timelines from Pop and Announcement are created on the
 * root, which starts hidden.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// The campaign's part of the race HUD: the place on a badge in the accent colour while the player is safe, and red in last
/// place, beside the race as a line.
/// </summary>
internal static class EliminationBarView
{
    private const float Width = 860;
    private const float Height = HudBarBottom - HudTop;
    private const float TrackHeight = 10;
    private const float BadgeWidth = 122;

    public static CanvasGroup Build()
    {
        // The gates come first because each is used twice: its progress bar goes into the track as
        // a child, and the whole checkpoint goes to the progress bar component.
        var (firstGate, secondGate) = (Gate(), Gate());
        // One dot for each bot. The same array is placed in the track and given to the component,
        // so the two cannot differ in number or order.
        IProgressBar[] opponents =
        [
            .. Enumerable.Range(0, EliminationRaceModeConfigEntity.BotsCount).Select(static _ => Mark(Dot(20, Theme.Text))),
        ];
        var player = Mark(Dot(26, Theme.Accent).As(out var playerDot));
        // Later children are drawn over earlier ones, so the player's dot goes in last and stays
        // visible when it passes a gate or an opponent.
        var track = HudMeter(out var driven, Theme.Accent, TrackHeight)
            .Growing()
            .With(firstGate.CheckpointProgressBar, secondGate.CheckpointProgressBar)
            .With(opponents)
            .With(player);
        // The captions for safe and last, and for gate and finish, are all built into the row.
        // They are handed over as scene objects so that each can be switched on or off without
        // rebuilding the row.
        var figures = Row(
                12,
                HudCaption("Campaign.Safe").As(out var safe),
                HudCaption("Campaign.Last").Colored(Theme.Worse).As(out var last),
                Number(38, "").As(out var margin),
                Spacer(),
                HudCaption("Campaign.Gate").As(out var gate),
                HudCaption("Campaign.Finish").As(out var finish),
                Number(38, "").Aligned(TextAlign.Right).Wide(136).As(out var distance)
            )
            .High(46);
        var badge = PlaceBadge(out var place, out var count);
        // Wide(0) with Growing gives the column the width that is left beside the badge, whatever
        // its texts would ask for.
        var plate = Row(22, badge, Column(2, figures, Row(16, track, Picture(Icon.Flag, 28)).High(28), Spacer(8)).Wide(0).Growing())
            .Backed(ends: 0)
            .Filling();
        plate.Padding = new Insets(7, 7, 24, 7);
        var flash = Box(Theme.Accent.WithAlpha(0.5f), 18).Filling().Named("Flash");
        plate.With(flash);
        flash.Transform.SiblingIndex = 0; // Behind the figures.
        // The negative inset puts the frame 10 units outside the plate on each side, so it
        // surrounds the bar without covering the figures.
        var alarm = Outline(Theme.Worse, 28, 12).Filling(-10);
        var notice = EliminationNotice(out var words);
        var root = Layers(plate, alarm, notice).Sized(Width, Height).At(Anchor.Top, 0, HudTop).Named("Elimination").Hidden();

        // StandingGraphics gathers what shares the colour of the standing: the badge, the margin,
        // the player's dot and the driven part of the track. A new part that should follow
        // SafeColor and LastColor belongs in that list. PlaceTimeline and GateTimeline use the
        // same flash image and differ in the part they scale.
        var standing = root.SceneObject.Add(
            new EliminationStandingDisplay
            {
                PlaceLabel = place,
                CarsCountLabel = count,
                MarginLabel = margin,
                GateDistanceLabel = distance,
                SafeCaption = safe.SceneObject,
                LastCaption = last.SceneObject,
                GateCaption = gate.SceneObject,
                FinishCaption = finish.SceneObject,
                StandingGraphics = [badge, margin, playerDot, driven.SceneObject.Require<Image>()],
                SafeColor = Theme.Accent,
                LastColor = Theme.Worse,
                EliminationLabel = words,
                EliminationTimeline = Announcement(root, notice, count),
                DangerTimeline = root.NewTimeline().FadesOut(alarm, at: 0.02f, seconds: 0.22f),
                Flash = flash,
                PlaceTimeline = Pop(root, flash, badge, from: 1.2f),
                GateTimeline = Pop(root, flash, track, from: 1.06f),
            }
        );
        // The player's progress is shown twice, by the filled length of the track and by the dot,
        // so both are listed as player bars.
        root.SceneObject.Add(
            new EliminationRaceProgressBar
            {
                TutorialHighlightHolder = root.RectTransform,
                PlayerProgressBars = [driven, player],
                OpponentMarks = opponents,
                MarkWidth = 0.038f,
                CheckpointCompletedColor = Theme.Accent,
                Checkpoints = [firstGate, secondGate],
                Standing = standing,
            }
        );
        return root;
    }

    /// <summary>
    /// Fixed widths keep the digits in place when the numbers change: 52 + 2 + 48 = 102 of the
    /// badge's 122 units. The height of Height - 14 leaves room for the plate's padding of 7 above
    /// and below.
    /// </summary>
    private static Image PlaceBadge(out Label place, out Label carsCount) =>
        Box(Theme.Accent, 13)
            .Sized(BadgeWidth, Height - 14)
            .Named("Badge")
            .With(
                Row(
                        2,
                        Number(80, "4").Colored(Theme.OnAccent).Aligned(TextAlign.Right).Wide(52).As(out place),
                        Number(40, "/4").Colored(Theme.OnAccent.WithAlpha(0.7f)).Wide(48).As(out carsCount)
                    )
                    .Filling(new Insets(12, 4, 0, 0))
            );

    private static Stack EliminationNotice(out Label words)
    {
        // The notice hangs 16 units below the bar, outside the root's own height. Its label has no
        // text here.
        var notice = Row(
                16,
                Picture(Icon.Cross, 40, Theme.OnAccent),
                Text(TypeStyle.Heading with { Size = 54, Color = Theme.OnAccent }).As(out words)
            )
            .High(76)
            .At(Anchor.Top, 0, Height + 16);
        notice.Padding = new Insets(34, 0);
        // The background sits on the row's own object, so it covers the icon, the words and the
        // padding together.
        notice.SceneObject.Add(new Image { Color = Theme.Accent, Slant = 16 });
        return notice;
    }

    /// <summary>
    /// The arguments are evaluated from left to right, so post is assigned before Mark reads it.
    /// The checkpoint's image and its progress mark are therefore on one object.
    /// </summary>
    private static EliminationRaceProgressBar.Checkpoint Gate() => new(Box(Theme.Text, 2).Sized(6, 28).As(out var post), Mark(post));

    private static Image Dot(float size, Color color)
    {
        // A corner radius of half the size turns the square into a circle: 13 for the player's 26,
        // 10 for an opponent's 20.
        var dot = Box(color, size / 2).Sized(size, size);
        dot.Shadow = new Shadow(Theme.Dark.WithAlpha(0.7f), 4);
        return dot;
    }

    private static IProgressBar Mark(Image shape, float y = 0) => shape.At(Anchor.Center, 0, y).SceneObject.Add(new ProgressBarMark());

    /// <summary>Flashes the plate while a part of it lands.</summary>
    private static Timeline Pop(CanvasGroup owner, Image flash, UiComponent part, float from)
    {
        var timeline = owner.NewTimeline().FadesOut(flash, at: 0.04f, seconds: 0.4f);
        // The part starts enlarged and settles at its normal size after 0.35 seconds. The last key
        // has to be 1, or the part would stay scaled.
        timeline.Track<float>(scale => part.Transform.LocalScale = new Vector3(scale)).Key(0, from).Key(0.35f, 1, Ease.CubicOut);
        return timeline;
    }

    /// <summary>Shows the eliminated car's name and pulses the number of cars.</summary>
    private static Timeline Announcement(CanvasGroup owner, Stack notice, Label count)
    {
        // A group on the notice lets one alpha fade its background, icon and words together.
        var group = notice.SceneObject.Add(new CanvasGroup());
        var timeline = owner.NewTimeline();
        // The two keys with the value 1 hold the notice from 0.1 to 2 seconds. Without the one at
        // 2 it would begin to fade as soon as it had appeared.
        timeline.Track<float>(alpha => group.Alpha = alpha).Key(0, 0).Key(0.1f, 1).Key(2, 1).Key(2.3f, 0, Ease.SineIn);
        timeline.Track<float>(scale => notice.Transform.LocalScale = new Vector3(scale)).Key(0, 1.9f).Key(0.25f, 1, Ease.CubicOut);
        timeline.Track<float>(scale => count.Transform.LocalScale = new Vector3(scale)).Key(0, 2).Key(0.5f, 1, Ease.CubicOut);
        return timeline;
    }
}
