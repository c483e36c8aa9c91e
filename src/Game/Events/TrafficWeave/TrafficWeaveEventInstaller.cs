/*
 * Binds the event's services in a sub-container of their own, then exposes to the outer container
 * the few that are needed there. The sub-container keeps this event's leaderboard, player state
 * and rewards apart from those of the other weekly events.
 */
using Slipline.Engine.Injection;

namespace Slipline.Game.Events.TrafficWeave;

public static class TrafficWeaveEventInstaller
{
    public static void BindDependencies(Bindings bind)
    {
        var own = bind.SubContainer(BindOwnServices);
        bind.Single<TrafficWeaveGameMode>().From(own);
        bind.Single<TrafficWeaveEvent>().From(own);
        // Also exposed as a loader, as the asset must be loaded before any configuration is read.
        bind.Single<TrafficWeaveEventDataProvider>().As<ITrafficWeaveEventDataProvider, IWeeklyEventDataLoader>().From(own);
        bind.Single<TrafficWeaveBeforeFinishScreenStrategy>().From(own);

        // For the tutorial, which points at the HUD.
        bind.Single<TrafficWeaveGameUIService>().From(own);
    }

    private static void BindOwnServices(Bindings bind)
    {
        WeeklyEventInstaller.BindPerEventServices(bind);
        // The types bound with AndItself are the ones that BindDependencies takes out by their
        // concrete type.
        bind.Single<TrafficWeaveGameMode>().AndItself();
        bind.Single<TrafficWeaveEvent>().AndItself();
        bind.Single<TrafficWeaveEventDataProvider>().AndItself();
        bind.Single<TrafficWeaveBeforeFinishScreenStrategy>().AndItself();
        bind.Single<TrafficWeaveLeaderboardDataProvider>();
        bind.Single<TrafficWeavePlayerLeaderboardPointsSaveKeyService>();
        bind.Single<TrafficWeaveRewardServiceDataProvider>();
        bind.Single<TrafficWeaveBackgroundCarsSpawnConfigProvider>();
        bind.Single<TrafficWeaveGameUIService>().AndItself();
        bind.Single<TrafficWeaveWinLoseConditionFactory>();
    }
}
