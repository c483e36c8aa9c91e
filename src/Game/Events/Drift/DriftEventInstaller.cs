/*
 * Binds the services of the drift event in a sub-container and offers four of them to the outer
 * container. The others, such as the HUD service and the gate spawner, are bound inside only.
 */
using Slipline.Engine.Injection;

namespace Slipline.Game.Events.Drift;

public static class DriftEventInstaller
{
    public static void BindDependencies(Bindings bind)
    {
        // The outer bindings below take their instances from this sub-container, so a type offered
        // there must also be bound in BindOwnServices.
        var own = bind.SubContainer(BindOwnServices);
        bind.Single<DriftEventGameMode>().From(own);
        bind.Single<DriftEvent>().From(own);
        bind.Single<DriftEventDataProvider>().As<IDriftEventDataProvider, IWeeklyEventDataLoader>().From(own);
        bind.Single<DriftEventBeforeFinishScreenStrategy>().From(own);
    }

    private static void BindOwnServices(Bindings bind)
    {
        WeeklyEventInstaller.BindPerEventServices(bind);
        // The outer container asks for this type by its class, so it is bound as itself too.
        bind.Single<DriftEventGameMode>().AndItself();
        bind.Single<DriftEvent>().AndItself();
        bind.Single<DriftEventDataProvider>().AndItself();
        bind.Single<DriftEventBeforeFinishScreenStrategy>().AndItself();
        bind.Single<DriftEventLeaderboardDataProvider>();
        bind.Single<DriftEventPlayerLeaderboardPointsSaveKeyService>();
        bind.Single<DriftEventRewardServiceDataProvider>();
        bind.Single<DriftEventGameUIService>();
        bind.Single<DriftEventWinLoseConditionFactory>();
        bind.Single<DriftPointsMultiplierFactory>();
        bind.Single<DriftEventPointsMultipliersSpawner>();
    }
}
