/*
 * Builds the three screens that surround a weekly event: its statistics with the leaderboard, the
 * result after a run, and the rewards at the end of the week, plus the settings line for the
 * player's name. Each builder lays out its parts, keeps the ones that change through out
 * variables, and adds the screen component that receives them together with its timelines. Events
 * and their photos come from WeeklyEventCards.Events, so a new event there reaches the statistics
 * and reward screens too. Texts, scores and places are left for the components to fill.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Events;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The screens of one weekly event: before its run, after it, and at the end of the week.</summary>
internal static class WeeklyEventViews
{
    private const float SideWidth = 740;
    private const float ScoreSize = 170;
    /// <summary>
    /// Sets both the number of rows on the result board and its height: 6 rows of 80 units make
    /// 480.
    /// </summary>
    private const int ResultRows = 6;

    public static ScreenTemplate<WeeklyEventStatisticsScreen> Statistics => new("EventStatistics", BuildStatistics);

    public static ScreenTemplate<WeeklyEventFinishScreen> Finish => new("EventFinish", BuildFinish);

    public static ScreenTemplate<WeeklyEventsRewardScreen> Reward => new("EventReward", BuildReward);

    /// <summary>The setting for the player's name on the leaderboards.</summary>
    public static Stack NameSetting()
    {
        // The text box takes at most 16 characters. PlayerNameSetting gets the box and sits on the
        // line itself, so it lives as long as the line does.
        var line = SettingLine("Settings.Name", TextBox(420, maxLength: 16).As(out var field), "Settings.Name.Hint");
        line.SceneObject.Add(new PlayerNameSetting { Field = field });
        return line;
    }

    private static WeeklyEventStatisticsScreen BuildStatistics()
    {
        // The name and the description start without text and the reward table is handed over as a
        // view, because the same screen serves whichever event is opened.
        var side = Column(
                10,
                Text(TypeStyle.Title with { Size = 96 }).High(100).As(out var name),
                Paragraph("", SideWidth).Colored(Theme.QuietOnPicture).As(out var description),
                Spacer(),
                Strong("Event.Rewards"),
                LeaderboardParts.RewardTable().As(out var rewards),
                Spacer(8),
                PrimaryButton("Map.Drive", Icon.Play).Main().As(out var play)
            )
            .Wide(SideWidth)
            .Along(Anchor.Left, SideWidth);
        description.Size = 28;
        // The column of texts keeps to the left and the board to the bottom right of one fixed
        // box, so both fade as one page.
        var page = Layers(side, LeaderboardParts.ScrollingBoard(visibleRows: 9, out var board).At(Anchor.BottomRight))
            .Sized(ChoiceParts.Width, 880)
            .At(Anchor.Center, 0, 38);
        // One full-size picture is made per event, under its mode as the key. Two cards with the
        // same mode would make this throw.
        var pictures = WeeklyEventCards.Events.ToDictionary(static card => card.Mode, BackgroundPicture);
        // The pictures lie on top of each other, which is why the screen gets them by mode and can
        // tell them apart. The shade comes after them, so it darkens whichever shows behind the
        // column of texts.
        var background = Layers([.. pictures.Values]).Filling().With(Shade(Anchor.Left, 1500, 0.96f));
        var root = Screen("EventStatistics", ChoiceParts.Backdrop(), background, page);
        // The pictures are handed over as scene objects under the same keys. The timelines fade
        // the page alone; the background is not part of them.
        return root.SceneObject.Add(
            new WeeklyEventStatisticsScreen
            {
                Pictures = pictures.ToDictionary(static entry => entry.Key, static entry => entry.Value.SceneObject),
                EventNameLabel = name,
                EventDescriptionLabel = description,
                LeaderboardView = board,
                RewardTableView = rewards,
                PlayButton = play,
                ShowTimeline = root.NewTimeline().Fades(page, seconds: 0.2f),
                HideTimeline = root.NewTimeline().FadesOut(page, at: 0, seconds: 0.12f),
            }
        );
    }

    /// <summary>Dark enough for small text.</summary>
    private static Image BackgroundPicture(WeeklyEventCards.Card card) =>
        Element(
                card.Name,
                new Image
                {
                    Sprite = card.OpenPicture(),
                    Color = Color.Hex(0x6C6F80),
                    KeepsAspect = false,
                }
            )
            .Filling();

    private static WeeklyEventFinishScreen BuildFinish()
    {
        // Two references to one headline are kept: the screen writes the number into points, while
        // the timeline moves score, the part around it.
        var score = ResultParts.Headline(Number(ScoreSize).As(out var points), Theme.Text).High(146);
        // Lets a long score shrink from 170 down to 80 instead of outgrowing the column.
        points.MinSize = 80;
        // The confetti is tied to the row for a new best, the same row that the screen holds as
        // NewRecordHolder.
        var root = Screen(
            "EventFinish",
            ResultParts.Backdrop().As(out var dim),
            Column(
                    0,
                    HudCaption("Event.YourRun"),
                    score,
                    Row(16, Picture(Icon.Star, 46, Theme.Accent), Heading("Event.NewBest").Colored(Theme.Accent)).As(out var record),
                    Spacer(18),
                    LeaderboardParts.ClimbingBoard(ResultRows, ResultParts.Width).High(80 * ResultRows).As(out var board),
                    Spacer(22)
                )
                .Wide(ResultParts.Width)
                .At(Anchor.TopLeft, Theme.Margin, 100),
            ShownWith.Any(Confetti.Build(), record),
            PrimaryButton("Finish.Garage", Icon.Home).Main().Wide(470).At(Anchor.BottomLeft, Theme.Margin, 90).As(out var next)
        );
        // The parts come in one after another: the score at 0.1, the board at 0.4, the record at
        // 0.5. The button has a timeline of its own, so the screen can bring it in at a time of
        // its choosing.
        return root.SceneObject.Add(
            new WeeklyEventFinishScreen
            {
                LeaderboardView = board,
                RunPointsLabel = points,
                NewRecordHolder = record.SceneObject,
                NextButton = next,
                ShowTimeline = root.NewTimeline().Fades(dim).Lands(score, 0.1f, from: 1.6f).Fades(board, at: 0.4f).Lands(record, at: 0.5f),
                ShowButtonTimeline = root.NewTimeline().Lands(next, from: 1.15f),
            }
        );
    }

    private static WeeklyEventsRewardScreen BuildReward()
    {
        // Filled by FinalPlace as a side effect while the cards are built.
        var results = new List<WeeklyEventsRewardScreen.EventResult>();
        // The spread runs the query at once, so results is complete, in the order of Events,
        // before the screen below receives it. A query left lazy would hand over an empty list.
        var cards = Row(28, [.. WeeklyEventCards.Events.Select(card => FinalPlace(card, results))]).At(Anchor.Center, 0, -20);
        var amounts = Row(48).At(Anchor.Center);
        // Doubles the total without other sizes for its parts. The entrance moves the box around
        // this row, so it leaves this scale alone.
        amounts.Transform.LocalScale = new Vector3(2);
        var root = Screen(
            "EventReward",
            ChoiceParts.Backdrop(),
            Confetti.Build(),
            // Below a toast, such as that about a damaged save.
            Title("Event.WeekOver").Wide(1500).At(Anchor.Center, 0, -262).As(out var title),
            cards,
            Layers(amounts).Sized(900, 120).At(Anchor.Center, 0, 222).As(out var reward),
            PrimaryButton("Finish.Claim", Icon.Gift).Main().Wide(470).At(Anchor.Center, 0, 380).As(out var claim)
        );
        // The title starts, the cards follow at 0.2 and the total at 0.6. The claim button is not
        // in the timeline.
        return root.SceneObject.Add(
            new WeeklyEventsRewardScreen
            {
                CurrencyRewardHoldersBlock = RewardsIn(amounts),
                Events = results,
                ClaimRewardButton = claim,
                Entrance = root.NewTimeline().Lands(title).Rises(cards, at: 0.2f).Lands(reward, at: 0.6f),
            }
        );
    }

    /// <summary>
    /// The row is both the home of the component and the parent for the rewards, so it must be
    /// handed in empty. The total and the cards of the events share this.
    /// </summary>
    private static CurrencyRewardHoldersBlock RewardsIn(Stack row) =>
        row.SceneObject.Add(new CurrencyRewardHoldersBlock { RewardsParent = row.RectTransform });

    /// <summary>
    /// Returns the picture for the layout and also adds the event's labels to results, so it must
    /// run exactly once per event.
    /// </summary>
    private static Image FinalPlace(WeeklyEventCards.Card card, List<WeeklyEventsRewardScreen.EventResult> results)
    {
        var place = Number(96).Colored(Theme.Accent);
        var reward = Row(28);
        results.Add(new(card.Mode, place, RewardsIn(reward)));
        // Darkens from 0.1 at the top to 0.9 at the bottom, where the text stands. The radius
        // matches that of the picture, or the corners would show.
        var shade = Element(
            "Shade",
            new Image
            {
                Color = Theme.Dark.WithAlpha(0.1f),
                ColorBelow = Theme.Dark.WithAlpha(0.9f),
                Radius = 16,
            }
        );
        // 608 by 342 is 16:9, the default ratio of OpenPicture, so the photo fills the card
        // undistorted. The text is 544 wide: 608 less 32 on both sides.
        return Element(
                "Picture",
                new Image
                {
                    Sprite = card.OpenPicture(),
                    Radius = 16,
                    KeepsAspect = false,
                }
            )
            .Sized(608, 342)
            .With(
                shade.Filling(),
                Column(0, Text(TypeStyle.Heading with { Size = 48 }, card.NameKey), Row(0, place.Growing(), reward))
                    .Wide(544)
                    .At(Anchor.BottomLeft, 32, 16)
            );
    }
}
