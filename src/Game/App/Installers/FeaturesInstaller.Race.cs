/*
 * Binds what a race needs around the driving: pausing, maps and road data, traffic presets, the
 * drift display and the steps from the end of a race to its reward. BindWinLose is the largest
 * part, with revival, double rewards, payment and the strategies that run before the finish
 * screen. The modes bind their own strategies and reward rules in their own methods.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.World;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindGamePauser(Bindings bind)
    {
        bind.Single<GamePauser>().As<IGamePauser>();
    }

    private static void BindRaceMap(Bindings bind)
    {
        bind.Single<RaceMapsProvider>();
        bind.Single<RaceMapsService>();
        bind.Single<RaceMapUnlockStatusService>();
        bind.Single<RaceMapSelectorUIService>();
        bind.Single<RaceMapSpawnPointService>();
        // PvpBotAiConfigProvider depends on this road data to choose between its two paces.
        bind.Single<RoadLinesInfoProvider>();
    }

    private static void BindWinLose(Bindings bind)
    {
        bind.Single<ReviveApplicableRuleFactory>();
        bind.Single<ReviveApplicableService>().As<IReviveApplicableService>();
        bind.Single<DoubleRewardApplicableService>().As<IDoubleRewardApplicableService>();
        bind.Single<FinishScreenRewardPreviewService>().As<IFinishScreenRewardPreviewService>();
        bind.Single<PendingRewardService>().As<IPendingRewardService>();
        bind.Single<UnpaidRewardService>();
        bind.Single<BeforeFinishScreenWinStrategyController>();
        bind.Single<BeforeFinishScreenLoseStrategyController>();
        // BindWinLose runs after the battle and elimination bindings, so in a shared list this
        // strategy follows those of the modes. Moving the call would change that order.
        bind.Single<ReviveScreenBeforeFinishScreenWinStrategy>();
        bind.Single<GameWinLoseProcessorService>();
        bind.Single<TextBeforeFinishScreenService>();
        bind.Single<DummyFinishReasonStringCreator>();
    }

    private static void BindDriftUIServices(Bindings bind)
    {
        bind.Single<GameScreenDriftTrackerUIService>();
    }

    private static void BindBackgroundCarsSpawner(Bindings bind)
    {
        bind.Single<TrafficPresetService>();
    }
}
