/*
 * Registers the layer on which the other installers build: input, time, scenes, saving,
 * localization, base UI and the game's state machine. InstallBindings runs five private steps; the
 * first also opens two stores in the save folder and passes them to the save services as
 * constructor arguments. The rest only add bindings.
 */
using Slipline.Engine.Injection;
using Slipline.Engine.Saving;
using Slipline.Game.Driving;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <summary>Binds the base services that every feature uses.</summary>
public static class ProjectInstaller
{
    public static void InstallBindings(Bindings bind, SaveFolder data)
    {
        InstallServices(bind, data);
        InstallLocalization(bind);
        InstallUIServices(bind);
        InstallVehicleSystem(bind);
        InstallGameGSM(bind);
    }

    private static void InstallServices(Bindings bind, SaveFolder data)
    {
        // The settings store is opened first, since it is also written first: upgrades before the money that paid for them.
        var settings = data.Open("settings");
        // The two stores must not be swapped: settings goes to PreferencesSaveLoad and progress to
        // SecureSaveLoad, and each service looks for its data only in the store it is given.
        var progress = data.Open("progress");

        bind.Single<PlatformMobileInput>();
        bind.Single<InternetConnectionService>();
        // This is a first-pass loader. LoadGSM sorts the loaders by LoadPriority, here -990, so
        // its place in this list does not decide when it runs.
        bind.Single<CheckInternetConnectionOnLoad>();
        bind.Single<NoInternetConnectionScreenFactory>();
        bind.Single<SceneLoader>();
        bind.Single<KeyedSceneLoader>();
        bind.Single<GarbageCollectorService>();
        bind.Single<RoutineService>();
        bind.Single<UpdateService>();
        bind.Single<TimeService>();
        bind.Single<DateTimeService>();
        // AndItself adds the concrete type to the interfaces, so that code may also ask for
        // PlatformTargetFrameRate directly. Itself, as used for the missions, offers the concrete
        // type alone.
        bind.Single<PlatformTargetFrameRate>().AndItself();
        bind.Single<ApplySavedFrameRateOnLoad>();
        bind.Single<UserSessionDurationMeter>();
        bind.Single<UserSessionService>();
        bind.Single<DummyFrameRateMeter>();
        bind.Single<TextModifier>();
        bind.Single<StringBuilderService>();
        bind.Single<DefaultJsonParser>();
        bind.Single<PreferencesSaveLoad>(settings).As<ISaveLoad>();
        bind.Single<SecureSaveLoad>(progress).As<ISecureSaveLoad>();
        // Has an interface of its own, so a consumer of ISaveLoad or ISecureSaveLoad cannot be
        // given this one by accident.
        bind.Single<DummySaveLoad>().As<IDummySaveLoad>();
        // Receives the whole folder, not one store, so it is not tied to either settings or
        // progress.
        bind.Single<SaveNoticeReporter>(data);
        bind.Single<KeyedAssetProvider>();
        bind.Single<QualityService>();
        bind.Single<FullScreenService>();
        bind.Single<ContainerSceneObjectInstantiator>();
        bind.Single<UserLogInService>();
        bind.Single<GameVersionService>();
        bind.Single<ReleaseGameLogger>();
        bind.Single<DummyAppReviewService>();
        bind.Single<IdentifierService>();
        bind.Single<PlatformRandomService>();
    }

    private static void InstallLocalization(Bindings bind)
    {
        bind.Single<LocalizationFirstPassLoader>();
        bind.Single<ChangeLanguageService>();
        bind.Single<PlatformLocalizationProvider>();
        bind.Single<PlatformDefaultSystemLanguage>();
    }

    private static void InstallUIServices(Bindings bind)
    {
        bind.Single<FullScreenUIService>();
        bind.Single<FullScreenUIParentingService>();
        bind.Single<ToastService>();
    }

    private static void InstallVehicleSystem(Bindings bind)
    {
        bind.Single<InputSettings>();
    }

    private static void InstallGameGSM(Bindings bind)
    {
        bind.Single<GsmStateFactory>();
        // EntryPoint receives this as IGame once the container is composed and starts it; LoadGSM
        // uses it to register the states.
        bind.Single<Game>();
    }
}
