/*
 * Binds the free ride's set-up, analytics and update features to the shared game mode base through
 * type arguments, adding no behaviour of its own.
 */
using Slipline.Game.App;
using Slipline.Game.Services;

namespace Slipline.Game.Modes.FreeRide;

public sealed class FreeRideGSM(RaceServices services)
    : BaseGameModeGSM<FreeRideGameInitializeSystem, FreeRideGameModeAnalytics, FreeRideUpdate_Feature, FreeRideFixedUpdate_Feature>(
        services
    );

public sealed class FreeRideGameModeAnalytics(IDrevantAnalytics analytics, IPlayerCarAnalyticsService playerCar)
    : RideAnalytics("FreeRide", analytics, playerCar);
