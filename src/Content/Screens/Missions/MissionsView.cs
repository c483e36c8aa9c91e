/*
 * Builds the missions screen, its menu button and the registration of its data. Template makes two
 * tabs, puts a reward badge on each, and lays the daily page and the achievements page over one
 * another for MissionsScreen to switch between. Each page holds an empty container with a card
 * template, tall for the day's missions and wide for achievements, and shares its badge with its
 * tab.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Assets;
using Slipline.Engine.Data;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Menu;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.ChoiceParts;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The missions screen: the day's missions side by side, the achievements as a list.</summary>
internal static class MissionsView
{
    public static ScreenTemplate<MissionsScreen> Template =>
        new(
            "Missions",
            static () =>
            {
                // The order of these names must match the numbers of MissionScreenTabType, because
                // AddBadge uses the enum value as an index into the buttons.
                var tabs = TabRow("Missions.Daily", "Missions.Achievements");
                // The badge sits on the tab but is handed to the page's view, which knows the
                // missions behind it. The tabs must therefore exist before the pages.
                var daily = Daily(AddBadge(tabs, MissionScreenTabType.DailyMissions));
                var achievements = Achievements(AddBadge(tabs, MissionScreenTabType.Achievements));
                var pages = Layers(daily, achievements);
                return Screen("Missions", Backdrop(), Page("Missions.Title", tabs.WithTabKeys(), pages))
                    .SceneObject.Add(
                        new MissionsScreen
                        {
                            SwitchMissionsTabsBlock = tabs,
                            DailyMissionsHolderView = daily,
                            AchievementsHolderView = achievements,
                        }
                    );
            }
        );

    /// <summary>
    /// The keys come from the services that own them, so each service and its file stay linked
    /// through one constant. The two files are read as different types.
    /// </summary>
    public static void RegisterData(AssetRegistry assets)
    {
        assets.RegisterData<MissionsConfig>(AchievementsService.AchievementsConfigKey, "Missions/achievements.json");
        assets.RegisterData<DailyMissionsConfig>(DailyMissionsService.DailyMissionsConfigKey, "Missions/daily.json");
    }

    /// <summary>
    /// The one badge is both a child of the button and a reference in its component, so the count
    /// that is set there is the one seen in the menu.
    /// </summary>
    public static OpenMissionsButton MenuButton()
    {
        var badge = RewardBadge(44);
        var button = SecondaryButton("Missions.Title", Icon.Gift, badge);
        return button.SceneObject.Add(new OpenMissionsButton { Button = button, Badge = badge });
    }

    /// <summary>
    /// A radius of half the size turns the square into a circle, and the text scales along: 44
    /// gives a number of about 28.
    /// </summary>
    private static RewardCountBadge RewardBadge(float size) =>
        Box(Theme.Accent, size / 2)
            .Sized(size, size)
            .With(
                Text(TypeStyle.Strong with { Size = size * 0.64f, Color = Theme.OnAccent })
                    .Aligned(TextAlign.Center)
                    .Filling()
                    .As(out var count)
            )
            .SceneObject.Add(new RewardCountBadge { CountLabel = count });

    private static RewardCountBadge AddBadge(SegmentButtonsBlock tabs, MissionScreenTabType tab)
    {
        // Relies on the tab row being made of TabButton items. Any other kind would fail at this
        // cast while the screen is being built.
        var badge = RewardBadge(38);
        ((TabButton)tabs.Buttons[(int)tab]).Button.With(badge);
        return badge;
    }

    private static DailyMissionsHolderView Daily(RewardCountBadge badge)
    {
        // These cards have no scroll area, unlike the achievements, since three tall cards take
        // the full width of the page.
        var cards = Row(Theme.WideGap).At(Anchor.TopLeft, 0, Theme.Gap);
        var timer = Row(14, Picture(Icon.Clock, 34, Theme.QuietText), Quiet("Missions.NewIn"), Number(40, "").As(out var timeLeft))
            .At(Anchor.BottomLeft, 0, 40);
        return Layers(cards, timer)
            .Filling()
            .SceneObject.Add(
                new DailyMissionsHolderView
                {
                    MissionCardsHolder = cards.SceneObject.Add(new MissionCardsHolder { CardTemplate = MissionCardView.Tall }),
                    Badge = badge,
                    TimeToMissionsRefreshLabel = timeLeft,
                }
            );
    }

    private static AchievementsHolderView Achievements(RewardCountBadge badge)
    {
        // Starts empty. The cards holder is added to this very column, inside the scroll area, so
        // that the cards it makes scroll with it.
        var cards = Column(Theme.Gap);
        return Layers(ScrollShades.Over(Scroll(cards)).Filling(new Insets(0, 12, 0, Theme.Gap)))
            .Filling()
            .SceneObject.Add(
                new AchievementsHolderView
                {
                    MissionCardsHolder = cards.SceneObject.Add(new MissionCardsHolder { CardTemplate = MissionCardView.Wide }),
                    Badge = badge,
                }
            );
    }
}
