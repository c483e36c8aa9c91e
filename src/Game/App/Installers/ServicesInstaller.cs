/*
 * Selects and registers these services from two inputs: the developer settings decide the random
 * seed and the answer about the connection, and the save folder supplies the file paths. Besides
 * binding, it may seed a static random source, so a call can change state outside the container.
 */
using Slipline.Engine.Injection;
using Slipline.Engine.Saving;
using Slipline.Game.Config;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <summary>
/// Binds local stand-ins for online services: remote configuration, analytics and ads. They use files in the player's data folder.
/// </summary>
public static class ServicesInstaller
{
    public static void InstallBindings(Bindings bind, SaveFolder data, DeveloperSettings developer)
    {
        bind.Instance(developer);
        // The pattern tests for null only: a seed of 0 is applied like any other, and without a
        // seed the source is left as it is.
        if (developer.RandomSeed is { } seed)
            RandomSource.Rules.Seed((ulong)seed);
        // Exactly one provider is bound. AskTheSystem takes the real one; otherwise the answer is
        // fixed, true for Connected and false for any other value.
        if (developer.Connection == ConnectionAnswer.AskTheSystem)
            bind.Single<InternetConnectionProvider>();
        else
            bind.Single<EditorConnectionProvider>(
                new EditorInternetConnectionConfig { HasInternetConnection = developer.Connection == ConnectionAnswer.Connected }
            );

        bind.Single<RemoteConfigFile>(data.PathOf(RemoteConfigFile.FileName));
        bind.Single<RemoteConfigAnalyticsMediator>();
        bind.Single<RemoteConfigRuleChecker>().AndItself();
        bind.Single<UpdateRequiredService>();
        bind.Single<AnalyticsFile>(data.PathOf("analytics.jsonl"));
        bind.Single<AnalyticsProvider>();
        bind.Single<DrevantAnalytics>();
        bind.Single<NotifyInputChangeAnalytics>();

        bind.Single<UserIdInitializer>();
        bind.Single<PitStopProvider>();
        bind.Single<AdsProviderRunner>();
        bind.Single<InterstitialCooldownService>();
        bind.Single<AdPlacementFactory>();
        bind.Single<NoOffers>();
        bind.Single<NoAdsService>();
        bind.Single<NoStarterPackOffer>();
    }
}
