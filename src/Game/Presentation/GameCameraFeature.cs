namespace Slipline.Game.Presentation;

/// <summary>Updates the entity of the race camera, from which distances are measured, and what it shows behind the result.</summary>
public sealed class GameCameraFeature : Feature
{
    public GameCameraFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<LeaveSeatSystem>();
        Add<KeepParticlesMovingSystem>();
        Add<UpdateGameCameraPositionSystem>();
        Add<UpdateGameCameraForwardSystem>();
        Add<WriteTotalSplineTravelDistanceFromPlayerToCameraSystem>();
        Add<WriteTravelDistanceFromPlayerToCameraSystem>();
    }
}
