namespace Slipline.Game.Presentation;

/// <summary>Where the race camera is, for all that is measured from it.</summary>
public sealed class GameCameraFeature : Feature
{
    public GameCameraFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<UpdateGameCameraPositionSystem>();
        Add<UpdateGameCameraForwardSystem>();
        Add<WriteTotalSplineTravelDistanceFromPlayerToCameraSystem>();
        Add<WriteTravelDistanceFromPlayerToCameraSystem>();
    }
}
