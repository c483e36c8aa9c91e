/*
 * Represents the race camera as an entity and keeps that entity in step with the viewpoint and the
 * player's car. The factory marks a new entity with isGameCamera, and the systems find it through
 * groups on that mark, so they need no reference to it. Two systems copy position and direction
 * from the drawing viewpoint, and two copy travel distances from the player. Until such an entity
 * exists, their loops have nothing to do.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Entities;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Presentation;

public interface IGameCameraFactory
{
    /// <summary>Creates the entity of the race camera. Traffic appears and vanishes depending on what it can see.</summary>
    GameEntity CreateGameCamera();
}

public sealed class GameCameraFactory(IIdentifierService identifiers) : IGameCameraFactory
{
    public GameEntity CreateGameCamera()
    {
        var camera = CreateEntity.Empty().AddId(identifiers.Next());
        camera.isGameCamera = true;
        return camera.BeginUpdateSplinePoint(DirectionAlongSpline.ForwardAlongSpline).TrackMovingDirectionAlongSpline();
    }
}

public sealed class UpdateGameCameraPositionSystem(GameContext game, DrawingWorld drawing) : IExecuteSystem
{
    private readonly Group<GameEntity> _cameras = game.GetGroup(GameMatcher.GameCamera);

    public void Execute()
    {
        foreach (var camera in _cameras)
            camera.ReplaceWorldPosition(drawing.Viewpoint.Position);
    }
}

public sealed class UpdateGameCameraForwardSystem(GameContext game, DrawingWorld drawing) : IExecuteSystem
{
    private readonly Group<GameEntity> _cameras = game.GetGroup(GameMatcher.GameCamera);

    public void Execute()
    {
        // The viewpoint gives a rotation, so the direction comes from turning the +Z axis by it:
        // an identity rotation yields (0, 0, 1).
        foreach (var camera in _cameras)
            camera.ReplaceForward(Vector3.Transform(Vector3.UnitZ, drawing.Viewpoint.Rotation));
    }
}

public sealed class WriteTotalSplineTravelDistanceFromPlayerToCameraSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cameras = game.GetGroup(GameMatcher.GameCamera);
    /// <summary>
    /// Requiring both distance components keeps Execute from reading one that a player has not yet
    /// been given.
    /// </summary>
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTotalTravelDistance, GameMatcher.SplineTravelDistanceInLoop)
    );

    public void Execute()
    {
        // Without a matching player the camera keeps the distances written last; with several, the
        // last one in the group wins.
        foreach (var player in _players)
        foreach (var camera in _cameras)
            camera
                .ReplaceSplineTotalTravelDistance(player.SplineTotalTravelDistance)
                .ReplaceSplineTravelDistanceInLoop(player.SplineTravelDistanceInLoop);
    }
}

public sealed class WriteTravelDistanceFromPlayerToCameraSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cameras = game.GetGroup(GameMatcher.GameCamera);
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.TravelDistance));

    public void Execute()
    {
        foreach (var player in _players)
        foreach (var camera in _cameras)
            camera.ReplaceTravelDistance(player.TravelDistance);
    }
}
