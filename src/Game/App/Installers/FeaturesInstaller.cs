using Slipline.Engine.Injection;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Modes.TestDrive;
using Slipline.Game.Modes.TestPlay;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.Services;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Game.App;

/// <summary>
/// Binds the services of every feature of the game, in this order. A line that is commented out holds the place
/// of a service that has not been written yet.
/// </summary>
public static class FeaturesInstaller
{
    public static void InstallBindings(Bindings bind)
    {
        BindGeneralServices(bind);
        BindGeneralGameServices(bind);
        BindMobileInputHUD(bind);
        BindCarPaint(bind);
        BindGameModes(bind);
        BindBattleMode(bind);
        BindFreeRideMode(bind);
        BindEliminationMode(bind);
        BindGamePauser(bind);
        BindPlayerServices(bind);
        BindCamera(bind);
        BindPlayerCarSkins(bind);
        BindRimSkins(bind);
        BindSuspensionModifications(bind);
        BindPvpBot(bind);
        BindPvpBotSelection(bind);
        BindRaceMap(bind);
        BindSoftCurrencies(bind);
        BindSoundServices(bind);
        BindStaticDataProvider(bind);
        BindStatsAndUpgrades(bind);
        BindDistanceServices(bind);
        BindGameEvents(bind);
        BindWinLose(bind);
        BindFlyingCurrencyService(bind);
        BindDriftUIServices(bind);
        BindMissions(bind);
        BindBackgroundCarsSpawner(bind);
        BindDialogScreen(bind);
        BindUI(bind);
        BindTutorials(bind);
        BindAnalytics(bind);
        // WeeklyEventInstaller.BindDependencies(bind);
        // TrafficWeaveEventInstaller.BindDependencies(bind);
        // DriftEventInstaller.BindDependencies(bind);
    }

    private static void BindGeneralServices(Bindings bind)
    {
        bind.Single<GameCancellationTokenServices>();
        bind.Single<PriorityScheduler>();
        // bind.Single<PutEditorSafeOnPause>();
        bind.Single<RadialBlurService>();
        bind.Single<BloomService>();
    }

    private static void BindGeneralGameServices(Bindings bind)
    {
        bind.Single<VipClubService>();
        bind.Single<UserInfoService>();
        // bind.Single<GameAppReview>();
        // bind.Single<PlayerUserNameService>();
        // bind.Single<RandomUserName>();
    }

    private static void BindMobileInputHUD(Bindings bind)
    {
        bind.Single<CarMobileInputHUD>();
    }

    private static void BindCarPaint(Bindings bind)
    {
        bind.Single<PlayerCarBodyPaintService>().As<IPlayerCarBodyPaintService>();
        bind.Single<PlayerCarLiveryPaintService>();
        // bind.Single<PvpBotCarBodyPaintService>();
    }

    private static void BindGameModes(Bindings bind)
    {
        bind.Single<GameModeAnalyticsFactory>();
        bind.Single<GameModeAnalyticsService>();
        bind.Single<GameModeSelector>();
        bind.Single<Travel>();
        bind.Single<RaceServices>().Itself();
        bind.Single<GameModeSelectorUIService>();
        bind.Single<TestPlayGameMode>();
        bind.Single<TestDriveGameMode>();
    }

    private static void BindBattleMode(Bindings bind)
    {
        // bind.Single<BattleGameMode>();
        // bind.Single<BattleModeBeforeFinishScreenStrategy>();
        // bind.Single<DoubleRewardWhenBattleWinRule>();
        bind.Single<BattleModeBackgroundCarsSpawnConfigProvider>();
        // bind.Single<BattleModeWinRateAnalytics>();
        // bind.Single<BattleModeSessionsAnalytics>();
        // bind.Single<BattleModeTutorial>();
    }

    private static void BindFreeRideMode(Bindings bind)
    {
        bind.Single<FreeRideGameMode>();
        // bind.Single<FreeRideTutorial>();
        bind.Single<FreeRideBackgroundCarsSpawnConfigProvider>();
        bind.Single<DoubleRewardWhenFreeRideRule>();
    }

    private static void BindEliminationMode(Bindings bind)
    {
        // bind.Single<EliminationRaceGameMode>();
        // bind.Single<EliminationRaceCheckpointsService>();
        bind.Single<EliminationRaceConfigProvider>();
        bind.Single<EliminationRaceProgressionService>();
        // bind.Single<EliminationRaceBotConfigCreator>();
        bind.Single<EliminationRaceChapterProgressService>();
        // bind.Single<EliminationRaceLoseCameraBeforeFinishScreenStrategy>();
        // bind.Single<EliminationRaceWinCameraBeforeFinishScreenStrategy>();
        // bind.Single<EliminationRaceSelectionUIService>();
        // bind.Single<EliminationRaceProgressBarUIService>();
        // bind.Single<EliminationModeTutorial>();
        // bind.Single<DoubleRewardWhenEliminationRaceWin>();
    }

    private static void BindGamePauser(Bindings bind)
    {
        bind.Single<GamePauser>().As<IGamePauser>();
    }

    private static void BindPlayerServices(Bindings bind)
    {
        bind.Single<PlayerCustomizationDefaultHashService>();
        bind.Single<PlayerCustomizationService>();
        bind.Single<PlayerManualGearboxService>();
        bind.Single<PlayerLineAssistService>();
        bind.Single<ModifyPlayerCarControllerGearboxOnChangeService>();
    }

    private static void BindCamera(Bindings bind)
    {
        bind.Single<GameFpvCameraUnderwaterEffectApplierService>();
        bind.Single<GameCameraService>();
        bind.Single<FirstPersonRigGameCamera>();
        bind.Single<FirstPersonRigCameraCustomValuesService>();
        bind.Single<ThirdPersonRigGameCamera>();
        bind.Single<ThirdPersonRigCameraCustomValuesService>();
        bind.Single<DistantThirdPersonRigGameCamera>();
        bind.Single<DistantThirdPersonRigCameraCustomValuesService>();
    }

    private static void BindPlayerCarSkins(Bindings bind)
    {
        bind.Single<SoCarSkinDataProvider>().As<IFirstPassLoader, ICarSkinDataProvider>();
        bind.Single<PlayerCarSkinController>();
        bind.Single<PlayerCarLoader>();
        bind.Single<CarTemplateLoader>();
    }

    private static void BindRimSkins(Bindings bind)
    {
        // bind.Single<RimSkinDataProvider>();
        // bind.Single<WheelSkinDataProvider>();
        // bind.Single<RimSkinSelector>();
        // bind.Single<WheelSkinSelector>();
        // bind.Single<RimPaintService>();
        // bind.Single<RimColorDataSaver>();
    }

    private static void BindSuspensionModifications(Bindings bind)
    {
        // bind.Single<CarSuspensionHeightDataSaver>().As<ICarSuspensionHeightDataSaver>();
        // bind.Single<CarSuspensionHeightService>().As<ICarSuspensionHeightService>();
        // bind.Single<CarWheelAngleService>().As<ICarWheelAngleService>();
        // bind.Single<CarWheelAngleDataSaver>().As<ICarWheelAngleDataSaver>();
        // bind.Single<CarWheelOffsetService>().As<ICarWheelOffsetService>();
        // bind.Single<CarWheelOffsetDataSaver>().As<ICarWheelOffsetDataSaver>();
    }

    private static void BindPvpBot(Bindings bind)
    {
        // bind.Single<PvpBotVisualsService>().As<IPvpBotVisualsService>();
        // bind.Single<PvpBotVisualPreviewService>().As<IPvpBotVisualPreviewService>();
    }

    private static void BindPvpBotSelection(Bindings bind)
    {
        // bind.Single<PvpBotPreviewHolderFactory>().As<IPvpBotPreviewHolderFactory>();
        // bind.Single<PvpBotDifficultyProgression>().As<IPvpBotDifficultyProgression>();
        // bind.Single<PvpBotConfigSelector>();
        // bind.Single<PvpBotConfigCreatorStrategy>();
        // bind.Single<PvpBotsPreviewManager>().As<IPvpBotsPreviewManager>();
    }

    private static void BindRaceMap(Bindings bind)
    {
        bind.Single<RaceMapsProvider>();
        bind.Single<RaceMapsService>();
        bind.Single<RaceMapUnlockStatusService>();
        bind.Single<RaceMapSelectorUIService>();
        bind.Single<RaceMapSpawnPointService>();
        bind.Single<RoadLinesInfoProvider>();
    }

    private static void BindSoftCurrencies(Bindings bind)
    {
        bind.Single<MoneyController>().AndItself();
        bind.Single<GemsController>().AndItself();
        bind.Single<PerformancePointsController>().AndItself();
        bind.Single<XPController>().AndItself();
        bind.Single<CurrencyAggregator>().As<ICurrencyAggregator>();
        bind.Single<CurrencyRewardHolderPoolFactory>();
        bind.Single<ShopCurrencyOpeningService>();
    }

    private static void BindSoundServices(Bindings bind)
    {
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
        bind.Single<SOStaticDataProvider>().As<IFirstPassLoader, IStaticDataProvider>();
    }

    private static void BindStatsAndUpgrades(Bindings bind)
    {
        bind.Single<PlayerPerformancePoints>();
        bind.Single<StatDecoratorFactory>().As<IStatDecoratorFactory>();
        bind.Single<StatInfoDataSaver>().As<IStatInfoDataSaver>();
        bind.Single<StatInfoService>().As<IFirstPassLoader, IStatInfoService>();
        bind.Single<StatUIEntityCalculator>().As<IStatUIEntityCalculator>();
    }

    private static void BindDistanceServices(Bindings bind)
    {
        bind.Single<DistanceUnitService>();
    }

    private static void BindGameEvents(Bindings bind)
    {
        // bind.Single<GameEventDataProvidersAggregator>();
        // bind.Single<GameEventStartersAggregator>();
        // bind.Single<GameEventCustomStartDatesAggregator>();
        // bind.Single<GameEventLifecycleControllerAggregator>();
        // bind.Single<GameEventFinishedCallbackAggregator>();
        // bind.Single<GameEventCompletionAggregator>();
        // bind.Single<GameEventSaveData>();
        // bind.Single<GameEventsService>();
        // bind.Single<GameEventInfoProvider>();
        // bind.Single<GameEventsServiceRunner>();
    }

    private static void BindWinLose(Bindings bind)
    {
        bind.Single<ReviveApplicableRuleFactory>();
        bind.Single<ReviveApplicableService>().As<IReviveApplicableService>();
        bind.Single<DoubleRewardApplicableService>().As<IDoubleRewardApplicableService>();
        bind.Single<FinishScreenRewardPreviewService>().As<IFinishScreenRewardPreviewService>();
        bind.Single<PendingRewardService>().As<IPendingRewardService>();
        bind.Single<BeforeFinishScreenWinStrategyController>();
        bind.Single<BeforeFinishScreenLoseStrategyController>();
        bind.Single<ReviveScreenBeforeFinishScreenWinStrategy>();
        bind.Single<GameWinLoseProcessorService>();
        bind.Single<TextBeforeFinishScreenService>();
        bind.Single<DummyFinishReasonStringCreator>();
    }

    private static void BindFlyingCurrencyService(Bindings bind)
    {
        // bind.Single<FlyingCurrencyService>().As<IFlyingCurrencyService>();
    }

    private static void BindDriftUIServices(Bindings bind)
    {
        bind.Single<GameScreenDriftTrackerUIService>();
    }

    private static void BindMissions(Bindings bind)
    {
        bind.Single<DummyMissionsAggregator>();
    }

    private static void BindBackgroundCarsSpawner(Bindings bind)
    {
        bind.Single<TrafficPresetService>();
    }

    private static void BindDialogScreen(Bindings bind)
    {
        // bind.Single<MonologService>().As<IMonologService>();
    }

    private static void BindUI(Bindings bind)
    {
        bind.Single<TopBarButtonsAtCurrencyScreenService>();
        bind.Single<DummyInfoViewUIService>();
        bind.Single<LoadingCurtainService>();
        bind.PerRequest<RecycleViewAdapterForStoreCarSkins>().Itself();
        // bind.PerRequest<RecycleViewAdapterForEliminationRaceCards>().Itself();
    }

    private static void BindTutorials(Bindings bind)
    {
        // bind.Single<TutorialBubbleFactory>();
        // bind.Single<FingerPressAnimationFactory>();
        // bind.Single<TutorialScreenService>();
        // bind.Single<TutorialsRunner>();
        // bind.Single<TrafficWeaveEventTutorial>();
        // bind.Single<HpBarTutorial>();
    }

    private static void BindAnalytics(Bindings bind)
    {
        bind.Single<AnyRaceAnalytics>();
    }
}
