/*
 * Groups the systems that keep the free ride's HUD up to date, and serves by its type as the
 * feature that FreeRideUpdate_Feature names to go before the cars.
 */
namespace Slipline.Game.Modes.FreeRide;

/// <summary>Updates the figures of a free ride on the HUD.</summary>
public sealed class FreeRideInfoFeature_Update : Feature
{
    public FreeRideInfoFeature_Update(ISystemFactory systems)
        : base(systems)
    {
        Add<ShowFreeRideLabelAfterCountdownAnimationFinishSystem>();
        Add<NotifyFreeRideUIAboutPlayerCloseCallsCountSystem>();
        Add<NotifyFreeRideUIAboutPlayerDriftPointsSystem>();
        Add<NotifyFreeRideUIAboutPlayerTotalPointsSystem>();
        Add<NotifyFreeRideUIAboutPlayerTravelDistanceSystem>();
    }
}
