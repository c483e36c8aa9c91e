/*
 * Builds the battle strip at the top of the race HUD and hands its parts to a
 * PvpBattleProgressBar, which drives them. Build lays out the plate from two calls to Side with
 * the clock badge between them, then adds a flash over it and the lead words below it. LeadChange
 * and Pulse supply the timelines for a change of lead and for the last seconds. The strip starts
 * hidden, and the timeline that shows it is handed over with the rest.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Modes.Battle;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The battle's part of the race HUD. The player is in the accent colour, the rival in red, and the clock in the colour of the leader. Both bars drain towards it.</summary>
internal static class BattleBarView
{
    public static readonly Color PlayerColor = Theme.Accent;
    public static readonly Color RivalColor = Theme.Worse;

    private const float Width = 840;
    private const float ClockWidth = 150;
    private const float MeterHeight = 26;
    private const float PlateHeight = HudBarBottom - HudTop;

    public static CanvasGroup Build()
    {
        var plate = Row(
                14,
                Side(HudCaption("Battle.You"), PlayerColor, FillKind.ToLeft, out var player),
                Box(PlayerColor, 13)
                    .Sized(ClockWidth, PlateHeight - 14)
                    .With(
                        Picture(Icon.Clock, 32, Theme.OnAccent).At(Anchor.Top, -39, 10),
                        Number(58, "99").Colored(Theme.OnAccent).Sized(90, 60).At(Anchor.Top, 14, -6).As(out var clock),
                        Number(30, "").Colored(Theme.OnAccent).Aligned(TextAlign.Center).Across(Anchor.Bottom, 34, y: 0).As(out var gap)
                    )
                    .As(out var badge),
                Side(HudCaption().Aligned(TextAlign.Right).As(out var rivalName), RivalColor, FillKind.ToRight, out var rival)
            )
            .Backed(ends: 6)
            .Filling();
        var flash = Box(PlayerColor.WithAlpha(0.45f), 18).Filling();
        // Both words sit at the same spot, so their holders are handed over separately for one to
        // be shown at a time. They hang 14 units below the plate, outside the root's own height.
        var words = Layers(Words("Battle.LeadTaken", PlayerColor).As(out var taken), Words("Battle.LeadLost", RivalColor).As(out var lost))
            .Sized(Width, 90)
            .At(Anchor.Top, 0, PlateHeight + 14);
        var root = Layers(plate, flash, words).Sized(Width, PlateHeight).At(Anchor.Top, 0, HudTop).Named("Battle").Hidden();

        // The out variables get their values while the layout above is built, so the component has
        // to come after it.
        root.SceneObject.Add(
            new PvpBattleProgressBar
            {
                PlayerProgressBar = player,
                BotProgressBar = rival,
                BotNameLabel = rivalName,
                TimeLeftLabel = clock,
                GapLabel = gap,
                LeadGraphics = [badge, flash],
                PlayerColor = PlayerColor,
                BotColor = RivalColor,
                ClockColor = Theme.OnAccent,
                LastSecondsColor = Theme.Text,
                LeadTakenHolder = taken.SceneObject,
                LeadLostHolder = lost.SceneObject,
                ShowTimeline = root.NewTimeline().Lands(root, from: 1.15f),
                LeadTimeline = LeadChange(root, flash, words),
                LastSecondTimeline = Pulse(root.NewTimeline(), clock, 1.7f),
            }
        );
        return root;
    }

    private static Stack Side(Label name, Color color, FillKind direction, out BattleSideBar bar)
    {
        // The tip is added before the coloured fill, so that the fill lies over it.
        var meter = Box(Color.White.WithAlpha(0.16f), 6)
            .High(MeterHeight)
            .With(Fill(Theme.Text).As(out var tip), Fill(color).As(out var fill));
        bar = meter.SceneObject.Add(new BattleSideBar { Fill = fill, Tip = tip });
        // A side is (840 - 150) / 2 - 38 = 307 wide. Two sides, the clock and two gaps of 14 make
        // 792, which leaves 48 of the full width for the ends.
        return Column(4, name, meter, Spacer(4)).Wide((Width - ClockWidth) / 2 - 38);

        Image Fill(Color tint) =>
            Element(
                    "Fill",
                    new Image
                    {
                        Color = tint,
                        Radius = 6,
                        Fill = direction,
                    }
                )
                .Filling();
    }

    private static Stack Words(string key, Color color) =>
        Row(0, Text(TypeStyle.Heading with { Size = 52, Color = color }, key)).Backed(30, 4).At(Anchor.Top);

    private static Timeline LeadChange(CanvasGroup owner, Image flash, CanvasGroup words)
    {
        var timeline = Pulse(owner.NewTimeline(), words, 1.4f).FadesOut(flash, at: 0.05f, seconds: 0.45f);
        // The words appear within 0.1 s, hold until 1.1 s and are gone at 1.4 s. Both ends are 0,
        // so a replay starts from invisible words again.
        timeline.Track<float>(alpha => words.Alpha = alpha).Key(0, 0).Key(0.1f, 1).Key(1.1f, 1).Key(1.4f, 0, Ease.SineIn);
        return timeline;
    }

    private static Timeline Pulse(Timeline timeline, UiComponent part, float from)
    {
        // The scale ends at exactly 1, so the part is back at its laid-out size after 0.35 s.
        timeline.Track<float>(scale => part.Transform.LocalScale = new Vector3(scale)).Key(0, from).Key(0.35f, 1, Ease.CubicOut);
        return timeline;
    }
}
