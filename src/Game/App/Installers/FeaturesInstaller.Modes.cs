/*
 * Binds mode selection, travel, the test modes and free ride. BindGameModes and BindFreeRideMode
 * are separate because InstallBindings calls BindBattleMode between them. Merging them would
 * change the order of the modes in injected lists.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Modes;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Modes.TestDrive;
using Slipline.Game.Modes.TestPlay;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindGameModes(Bindings bind)
    {
        bind.Single<GameModeAnalyticsFactory>();
        bind.Single<GameModeAnalyticsService>();
        bind.Single<GameModeSelector>();
        bind.Single<Travel>();
        // Itself makes this available by its class, so consumers ask for RaceServices directly.
        bind.Single<RaceServices>().Itself();
        bind.Single<GameModeSelectorUIService>();
        bind.Single<TestPlayGameMode>();
        bind.Single<TestDriveGameMode>();
    }

    private static void BindFreeRideMode(Bindings bind)
    {
        bind.Single<FreeRideGameMode>();
        bind.Single<FreeRideBackgroundCarsSpawnConfigProvider>();
        bind.Single<DoubleRewardWhenFreeRideRule>();
        bind.Single<FreeRideTutorial>();
    }
}
