using Slipline.Engine.Injection;
using Slipline.Game.App;

namespace Slipline.Game.Events;

public static class WeeklyEventInstaller
{
    /// <summary>Binds what all weekly events share. Each event has an installer of its own.</summary>
    public static void BindDependencies(Bindings bind)
    {
        bind.Single<GrantRewardOnWeeklyEventsFinishedCallback>();
        bind.Single<WeeklyEventCustomStartDate>();
        bind.Single<WeeklyEventDataProvider>();
        bind.Single<WeeklyEventLifecycleController>();
        bind.Single<WeeklyEventStarter>();
        bind.Single<WeeklyEventGrantRewardService>();
        bind.Single<OpenWeeklyEventsButtonPresenter>();
        bind.Single<WeeklyEventSelectionScreenPresenter>();
    }

    /// <summary>Binds, in one event's sub-container, the services of which every event needs its own instance.</summary>
    public static void BindPerEventServices(Bindings bind)
    {
        // With these, the event's race state, systems and scene objects are built from the sub-container and get its leaderboard.
        bind.Single<SystemFactory>();
        bind.Single<ContainerSceneObjectInstantiator>();
        bind.Single<GsmStateFactory>();
        bind.Single<RaceServices>().Itself();

        bind.Single<LeaderboardService>();
        bind.Single<PlayerLeaderboardPointsService>();
        bind.Single<PlayerLeaderboardStateService>();
        bind.Single<RewardService>();
        bind.Single<WeeklyEventServices>().Itself();
        bind.Single<EventRunTravel>().Itself();
        bind.Single<EventFinishSequence>().Itself();
    }
}
