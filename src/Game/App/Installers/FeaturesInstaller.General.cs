/*
 * Binds the services that belong to no single mode or feature: scheduling, screen effects, sound,
 * static data, units, shared screens and race analytics. Most of them are plain singles that the
 * container builds by itself. The sound services are the exception, as they start from a mixer
 * that is created by hand.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Config;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindGeneralServices(Bindings bind)
    {
        bind.Single<GameCancellationTokenServices>();
        bind.Single<PriorityScheduler>();
        bind.Single<RadialBlurService>();
        bind.Single<BloomService>();
    }

    private static void BindGeneralGameServices(Bindings bind)
    {
        bind.Single<VipClubService>();
        bind.Single<UserInfoService>();
        // No As narrows this binding, so it also counts as an IFirstPassLoader. That is how the
        // review gets started, as IGameAppReview has no members to call.
        bind.Single<GameAppReview>();
    }

    private static void BindSoundServices(Bindings bind)
    {
        // The mixer is created here because SoundService takes three of its parts as arguments.
        // Binding the same instance lets others share the mixer that SoundService works with; a
        // second one would be separate from it.
        var mixer = new GameMixer();
        bind.Instance(mixer);
        bind.Single<SoundService>(mixer.Mixer, mixer.Music, mixer.Sounds);
        bind.Single<EnableGlobalVolumeOnLoad>();
        bind.Single<AudioSourceService>();
        bind.Single<CarSoundService>();
        bind.Single<BackgroundMusicService>();
        bind.Single<MusicUnderwaterEffectService>();
        bind.Single<CarUnderwaterEffectService>();
        bind.Single<SoundMuterOnAdsService>();
    }

    private static void BindStaticDataProvider(Bindings bind)
    {
        // Static data is read through one interface and loaded through the other, and both lead to
        // the same single instance.
        bind.Single<SOStaticDataProvider>().As<IFirstPassLoader, IStaticDataProvider>();
    }

    private static void BindDistanceServices(Bindings bind)
    {
        bind.Single<DistanceUnitService>();
    }

    private static void BindUI(Bindings bind)
    {
        bind.Single<TopBarButtonsAtCurrencyScreenService>();
        bind.Single<DummyInfoViewUIService>();
        bind.Single<LoadingCurtainService>();
        // Each list of store cars gets its own adapter, so lists do not share state through it.
        bind.PerRequest<RecycleViewAdapterForStoreCarSkins>().Itself();
    }

    private static void BindAnalytics(Bindings bind)
    {
        bind.Single<AnyRaceAnalytics>();
    }
}
