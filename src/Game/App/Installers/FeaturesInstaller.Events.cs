/*
 * Binds the shared machinery of game events and then the events themselves. BindGameEvents names
 * no single weekly event; those come from their own installers through BindWeeklyEvents.
 * InstallBindings calls that method at its very end, long after the machinery.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Events;
using Slipline.Game.Events.Drift;
using Slipline.Game.Events.TrafficWeave;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindGameEvents(Bindings bind)
    {
        bind.Single<GameEventSaveData>();
        bind.Single<GameEventCustomStartDatesAggregator>();
        bind.Single<GameEventDataProvidersAggregator>();
        bind.Single<GameEventStartersAggregator>();
        bind.Single<GameEventLifecycleControllerAggregator>();
        bind.Single<GameEventCompletionAggregator>();
        bind.Single<GameEventFinishedCallbackAggregator>();
        bind.Single<GameEventsService>();
        bind.Single<GameEventsServiceRunner>();
        bind.Single<GameEventInfoProvider>();
        bind.Single<PlayerUserNameService>();
        bind.Single<RandomUserName>();
    }

    /// <summary>The events are listed, shown and paid in this order.</summary>
    private static void BindWeeklyEvents(Bindings bind)
    {
        // A new event goes at the place where the player should see it: added below drift, it
        // would be listed and paid after the other three.
        WeeklyEventInstaller.BindDependencies(bind);
        TrafficWeaveEventInstaller.BindDependencies(bind);
        DriftEventInstaller.BindDependencies(bind);
    }
}
