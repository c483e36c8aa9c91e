/*
 * Runs a test drive with the initialization and features of the free ride, but with analytics of
 * its own.
 */
using Slipline.Game.App;
using Slipline.Game.Garage;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Services;

namespace Slipline.Game.Modes.TestDrive;

public sealed class TestDriveGSM(RaceServices services, IPlayerCarTestDrive testDrive)
    : BaseGameModeGSM<FreeRideGameInitializeSystem, TestDriveGameModeAnalytics, FreeRideUpdate_Feature, FreeRideFixedUpdate_Feature>(
        services
    )
{
    public override async Task OnEnterAsync()
    {
        await base.OnEnterAsync();
        // Called as soon as the race has been entered, not when it ends. If entering throws, the
        // call is skipped.
        testDrive.OnTestDriveCompleted();
    }
}

public sealed class TestDriveGameModeAnalytics(IDrevantAnalytics analytics, IPlayerCarAnalyticsService playerCar)
    : RideAnalytics("TestDrive", analytics, playerCar);
