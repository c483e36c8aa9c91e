/*
 * Tells the container how to supply what a race needs: factories for cars, traffic, ghosts,
 * rewards, bots and win or lose conditions, and the services behind the race UI. InstallBindings
 * is the only way in and hands the same Bindings object to one private method per feature; the
 * class keeps no state. Types are bound with Single, except for two that use PerRequest. As names
 * the interfaces under which a type is to be asked for.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Ai;
using Slipline.Game.Driving;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.Services;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Game.App;

/// <summary>Binds the factories of race entities and the services that race systems call.</summary>
public static class GameECSInstaller
{
    public static void InstallBindings(Bindings bind)
    {
        BindRaceEntities(bind);
        BindCarController(bind);
        BindPlayerServices(bind);
        BindAI(bind);
        // The methods of the modes run without any condition, so the bindings of each mode are
        // present whichever mode is played. A binding added for one mode must therefore not clash
        // with those of the others.
        BindDriftModeFeature(bind);
        BindFreeRideMode(bind);
        BindBattleMode(bind);
        BindEliminationMode(bind);
    }

    private static void BindRaceEntities(Bindings bind)
    {
        bind.Single<InputFactory>().As<IInputFactory>();
        bind.Single<CountdownFactory>().As<ICountdownFactory>();
        bind.Single<CountdownCallbackFactory>().As<ICountdownCallbackFactory>();
        bind.Single<CountdownStatusService>().As<ICountdownStatusService>();
        // Without As, a type is still supplied through its interfaces: EnterStartStateController
        // is bound in this plain form, and LoadGSM receives it as IEnterStartStateController.
        bind.Single<FlyCameraCountdownFactory>();
        bind.Single<SmartCountdownFactory>();
        // PerRequest gives each consumer a factory of its own, so state kept in one
        // PlayerCarFactory is not seen by the holder of another.
        bind.PerRequest<PlayerCarFactory>();
        bind.Single<PlayerCarAnalyticsFactory>();
        bind.Single<GameCameraFactory>();
        bind.Single<GhostSystemFactory>();
        bind.Single<GhostSystemService>();
        bind.Single<CloseCallFactory>();
        bind.Single<CloseCallRewardUIService>();
        bind.Single<BackgroundCarSpawnerFactory>().As<IBackgroundCarSpawnerFactory>();
        bind.Single<BackgroundCarTrafficConfigLoader>();
        // A single pool, so that the code that takes traffic cars and the code that gives them
        // back work on the same stock.
        bind.Single<BackgroundCarPool>();
        bind.Single<BackgroundCarFactory>().As<IBackgroundCarFactory>();
        bind.Single<BackgroundCarInfoProvider>().As<IBackgroundCarInfoProvider>();
        bind.Single<BattleModeBackgroundCarTrafficDensityService>().As<IBattleModeBackgroundCarTrafficDensityService>();
        bind.Single<RewardFactory>().As<IRewardFactory>();
        bind.Single<RewardRequestsFactory>().As<IRewardRequestsFactory>();
        bind.Single<DummyRewardHolderIdToNameService>().As<IRewardHolderIdToNameService>();
        // One instance answers to both interfaces, so a parent registered through
        // IRewardUIHoldersParentRegistrar reaches the object that is used as IRewardUIService. Two
        // separate bindings would split that state between two objects.
        bind.Single<RewardUIService>().As<IRewardUIService, IRewardUIHoldersParentRegistrar>();
        bind.Single<GameModeFactory>();
        bind.Single<AnalyticsTrackerFactory>();
        bind.Single<WinLoseFactory>().As<IWinLoseFactory>();
        bind.Single<WinLoseConditionFactory>();
        bind.Single<ReviveCallbackFactory>().As<IReviveCallbackFactory>();
        bind.Single<TeleportationRequestFactory>();
        bind.Single<DriverFactory>();
    }

    private static void BindCarController(Bindings bind)
    {
        // Bound per request like PlayerCarFactory, so controllers do not share the state of one
        // drift module.
        bind.PerRequest<CarControllerDriftModuleV2>();
    }

    private static void BindPlayerServices(Bindings bind)
    {
        bind.Single<PlayerCarService>();
        bind.Single<PlayerCarAnalyticsService>();
        bind.Single<PlayerDamageUIService>();
        bind.Single<PlayerHpUIService>();
    }

    private static void BindAI(Bindings bind)
    {
        bind.Single<WhenFactory>();
        bind.Single<ValueTakerFactory>();
        bind.Single<ValueModifierFactory>();
        bind.Single<BotValueApplierFactory>();
        bind.Single<PvpBotAiConfigProvider>();
        bind.Single<PvpBotUtilityAIFactory>();
        bind.Single<PvpBotFactory>();
    }

    private static void BindDriftModeFeature(Bindings bind)
    {
        bind.Single<DriftTrackerFactory>();
        bind.Single<DriftSpinTrackerFactory>();
    }

    private static void BindFreeRideMode(Bindings bind)
    {
        bind.Single<FreeRideLabelUIService>();
        bind.Single<CloseCallUIService>();
    }

    private static void BindBattleMode(Bindings bind)
    {
        bind.Single<BattleModeWinLoseConditionFactory>();
        bind.Single<BattleProgressUIService>();
    }

    private static void BindEliminationMode(Bindings bind)
    {
        bind.Single<EliminationModeWinLoseConditionFactory>();
        bind.Single<EliminationRaceBotConfigCreator>();
        bind.Single<EliminationRaceCheckpointsService>();
        bind.Single<EliminationRaceProgressBarUIService>();
    }
}
