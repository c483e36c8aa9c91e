namespace Slipline.Game.Presentation;

/// <summary>Updates the entity of the race camera, from which distances are measured.</summary>
public sealed class GameCameraFeature : Feature
{
    public GameCameraFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<LeaveSeatSystem>();
        Add<UpdateGameCameraPositionSystem>();
        Add<UpdateGameCameraForwardSystem>();
        Add<WriteTotalSplineTravelDistanceFromPlayerToCameraSystem>();
        Add<WriteTravelDistanceFromPlayerToCameraSystem>();
    }
}
