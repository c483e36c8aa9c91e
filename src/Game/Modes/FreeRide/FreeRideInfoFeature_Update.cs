namespace Slipline.Game.Modes.FreeRide;

/// <summary>The figures of a free ride on the screen.</summary>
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
