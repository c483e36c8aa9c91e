/*
 * Binds the elimination races: their config, progress, reward rule, cameras before the finish
 * screen, selection screen and tutorial.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Modes.Campaign;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindEliminationMode(Bindings bind)
    {
        bind.Single<EliminationRaceConfigProvider>();
        bind.Single<PrizeCarRaces>();
        bind.Single<EliminationRaceProgressionService>();
        bind.Single<EliminationRaceChapterProgressService>();
        bind.Single<EliminationRaceGameMode>();
        bind.Single<DoubleRewardWhenEliminationRaceWin>();
        bind.Single<EliminationRaceWinCameraBeforeFinishScreenStrategy>();
        bind.Single<EliminationRaceLoseCameraBeforeFinishScreenStrategy>();
        bind.Single<EliminationRaceSelectionUIService>();
        // PerRequest gives each consumer an adapter of its own, whereas a Single is shared. Itself
        // binds it under its class, so it is requested by that type.
        bind.PerRequest<RecycleViewAdapterForEliminationRaceCards>().Itself();
        bind.Single<EliminationModeTutorial>();
    }
}
