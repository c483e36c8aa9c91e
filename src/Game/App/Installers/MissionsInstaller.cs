/*
 * Registers the achievements and daily missions, each as two implementations and a proxy, with the
 * helpers that describe missions and pay their rewards.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Economy;

namespace Slipline.Game.App;

/// <summary>Binds the missions. Their aggregator replaces the do-nothing one.</summary>
public static class MissionsInstaller
{
    public static void InstallBindings(Bindings bind)
    {
        bind.Single<MissionAmounts>().Itself();
        bind.Single<MissionDescriptionBuilder>();
        bind.Single<MissionRewardClaimer>();
        bind.Single<AchievementsService>().Itself();
        bind.Single<DailyMissionsService>().Itself();
        bind.Single<DummyAchievementsService>().Itself();
        bind.Single<DummyDailyMissionsService>().Itself();
        // The implementations above are bound with Itself, under their own types only, which
        // leaves the shared interfaces to the proxies.
        bind.Single<AchievementsServiceProxy>();
        bind.Single<DailyMissionsServiceProxy>();
        bind.Single<MissionsAggregator>();
        bind.Single<NotifyDayChangeMission>();
    }
}
