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
                var tabs = TabRow("Missions.Daily", "Missions.Achievements");
                var daily = Daily();
                var achievements = Achievements();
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

    public static void RegisterData(AssetRegistry assets)
    {
        assets.RegisterData<MissionsConfig>(AchievementsService.AchievementsConfigKey, "Missions/achievements.json");
        assets.RegisterData<DailyMissionsConfig>(DailyMissionsService.DailyMissionsConfigKey, "Missions/daily.json");
    }

    public static OpenMissionsButton MenuButton()
    {
        var badge = Box(Theme.Accent, 22)
            .Sized(44, 44)
            .With(Text(TypeStyle.Strong with { Size = 28, Color = Theme.OnAccent }).Aligned(TextAlign.Center).Filling().As(out var count));
        var button = SecondaryButton("Missions.Title", Icon.Gift, badge);
        return button.SceneObject.Add(
            new OpenMissionsButton
            {
                Button = button,
                Badge = badge.SceneObject,
                BadgeLabel = count,
            }
        );
    }

    private static DailyMissionsHolderView Daily()
    {
        var cards = Row(Theme.WideGap).At(Anchor.TopLeft, 0, Theme.Gap);
        var timer = Row(14, Picture(Icon.Clock, 34, Theme.QuietText), Quiet("Missions.NewIn"), Number(40, "").As(out var timeLeft))
            .At(Anchor.BottomLeft, 0, 40);
        return Layers(cards, timer)
            .Filling()
            .SceneObject.Add(
                new DailyMissionsHolderView
                {
                    MissionCardsHolder = cards.SceneObject.Add(new MissionCardsHolder { CardTemplate = MissionCardView.Tall }),
                    TimeToMissionsRefreshLabel = timeLeft,
                }
            );
    }

    private static AchievementsHolderView Achievements()
    {
        var cards = Column(Theme.Gap);
        return Layers(ScrollShades.Over(Scroll(cards)).Filling(new Insets(0, 12, 0, Theme.Gap)))
            .Filling()
            .SceneObject.Add(
                new AchievementsHolderView
                {
                    MissionCardsHolder = cards.SceneObject.Add(new MissionCardsHolder { CardTemplate = MissionCardView.Wide }),
                }
            );
    }
}
