/*
 * Registers the game's screens as assets, in four canvases with fixed orders: road at -20, race at
 * 0, menu at 100 and top at 500. A list of paths under GameUILoadSystem.ConfigPath names the
 * canvases, and each path leads to a config with groups of screens. What is registered are
 * functions, so a config comes into being when its asset is asked for, not during Register. Within
 * a group the order of the lines decides what covers what.
 */
using Slipline.Engine.Assets;
using Slipline.Game.App;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>
/// All screens of the game. A new one gets its line in the canvas where it belongs; later ones lie above earlier ones.
/// </summary>
public static class GameScreens
{
    /// <summary>
    /// Only stores functions under keys, so it has to run before anything asks for these assets.
    /// </summary>
    public static void Register(AssetRegistry assets)
    {
        // Stands alone, outside the four canvases and their list.
        assets.Register("no_internet_screen", static () => CoreScreens.NoInternet);
        // These paths must match the keys registered below to the letter. A new canvas needs both
        // an entry here and a registration.
        assets.Register(GameUILoadSystem.ConfigPath, static () => new UIScreensAssetPathsConfig("ui/road", "ui/race", "ui/menu", "ui/top"));
        // Below the instruments, which have order -10.
        assets.Register("ui/road", static () => new UIScreensConfig(-20, Group("Road", Later(DamageEffectView.Template))));
        // At 0 this lies above the instruments at -10. The pause screen comes last, so it covers
        // the others, the finish screens included.
        assets.Register(
            "ui/race",
            static () =>
                new UIScreensConfig(
                    0,
                    Group(
                        "Race",
                        Later(GameView.Template),
                        Later(TutorialView.Template),
                        Later(MonologView.Template),
                        Later(FinishingViews.Words),
                        Later(CampaignViews.CinematicLines),
                        Later(FinishingViews.Revive),
                        Later(FinishView.Template),
                        Later(PrizeCarView.Template),
                        Later(WeeklyEventViews.Finish),
                        Later(PauseView.Template)
                    )
                )
        );
        // The bar is a group of its own after the menu, so it stays above whichever menu screen is
        // open. Flying currency is last in it, so the icons pass over the counters. The menu and
        // the top bar are the two screens built ahead; the rest would only lengthen loading.
        assets.Register(
            "ui/menu",
            static () =>
                new UIScreensConfig(
                    100,
                    Group(
                        "Menu",
                        First(GarageScreens.Menu),
                        Later(ModeSelectionView.Template),
                        Later(CampaignViews.Races),
                        Later(StoreView.Template),
                        Later(ShopView.Template),
                        Later(MapSelectionView.Maps),
                        Later(TrafficView.Template),
                        Later(MissionsView.Template),
                        Later(RivalSelectionView.Template),
                        Later(WeeklyEventCards.Selection),
                        Later(WeeklyEventViews.Statistics),
                        Later(WeeklyEventViews.Reward),
                        Later(SettingsView.Template)
                    ),
                    Group(
                        "Bar",
                        First(GarageScreens.TopBar),
                        Later(StoreView.CarPreview),
                        Later(CampaignViews.Warning),
                        Later(FlyingCurrencyLayer.Template)
                    )
                )
        );
        // At 500 this covers race and menu alike. Toasts come last, so a message can be read even
        // over the curtain and the loading indicator.
        assets.Register(
            "ui/top",
            static () =>
                new UIScreensConfig(
                    500,
                    Group(
                        "Top",
                        Later(CoreScreens.BlockingInput),
                        Later(CoreScreens.Top),
                        Later(PitStopView.Template),
                        Later(CoreScreens.Curtain),
                        Later(CoreScreens.LoadingIndicator),
                        Later(DevPanelView.Template),
                        Later(NoticeScreens.UpdateRequired),
                        Later(ToastView.Template)
                    )
                )
        );
    }

    /// <summary>
    /// Keeps the screens in the order given, which is their order from bottom to top.
    /// </summary>
    private static ScreensGroupConfigEntity Group(string name, params FullScreenConfigEntity[] screens) => new(name, screens);

    /// <summary>A screen that is built while the game loads, since the player sees it first.</summary>
    private static FullScreenConfigEntity First(ScreenTemplate screen) => new(screen, Prewarm: true);

    /// <summary>A screen that is built when it is first shown.</summary>
    private static FullScreenConfigEntity Later(ScreenTemplate screen) => new(screen);
}
