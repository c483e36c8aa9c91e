/*
 * Binds the battle mode with its rules, analytics and tutorial, and the services for the looks,
 * previews and selection of its opponents. The three methods are separate steps of
 * InstallBindings, which calls the first one well before the other two. Their order in this class
 * therefore has no effect on injected lists.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Ai;
using Slipline.Game.Modes.Battle;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindBattleMode(Bindings bind)
    {
        // In a list that holds all modes, this one stands after the test modes and before free
        // ride and elimination.
        bind.Single<BattleGameMode>();
        bind.Single<BattleModeBeforeFinishScreenStrategy>();
        bind.Single<DoubleRewardWhenBattleWinRule>();
        bind.Single<BattleModeBackgroundCarsSpawnConfigProvider>();
        bind.Single<BattleModeWinRateAnalytics>();
        bind.Single<BattleModeSessionsAnalytics>();
        bind.Single<BattleModeTutorial>();
    }

    private static void BindPvpBot(Bindings bind)
    {
        bind.Single<PvpBotVisualsService>();
        bind.Single<PvpBotVisualPreviewService>();
        bind.Single<PvpBotCarBodyPaintService>();
    }

    private static void BindPvpBotSelection(Bindings bind)
    {
        bind.Single<PvpBotConfigCreatorStrategy>();
        bind.Single<PvpBotsPreviewManager>();
        bind.Single<PvpBotPreviewHolderFactory>();
        bind.Single<PvpBotDifficultyProgression>();
        bind.Single<PvpBotConfigSelector>();
    }
}
