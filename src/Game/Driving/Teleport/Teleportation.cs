/*
 * Moves cars through requests stored as components on the car itself. The factory or the extension
 * method writes a request, and TeleportCarControllerSystem later carries it out and removes it.
 * The car therefore holds one request at most, and it waits until the car has a CarController.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Presentation;

namespace Slipline.Game.Driving;

public static class TeleportationExtensions
{
    /// <summary>Moves the car in the next physics step. A later request replaces an earlier one.</summary>
    public static GameEntity CreateTeleportationRequest(this GameEntity car, Vector3 position, Quaternion rotation)
    {
        // The system needs the flag and both values, so all three are set together.
        car.isTeleportationRequest = true;
        return car.ReplaceTeleportationPosition(position).ReplaceTeleportationRotation(rotation);
    }

    /// <summary>
    /// Can be called without a pending request, since each value is removed only if present.
    /// </summary>
    public static GameEntity RemoveTeleportationRequest(this GameEntity car)
    {
        car.isTeleportationRequest = false;
        if (car.hasTeleportationPosition)
            car.RemoveTeleportationPosition();
        if (car.hasTeleportationRotation)
            car.RemoveTeleportationRotation();
        return car;
    }
}

/// <summary>
/// Targets are found by group, so callers need no entity. With several opponents, all receive the
/// same position and rotation.
/// </summary>
public sealed class TeleportationRequestFactory(GameContext game) : ITeleportationRequestFactory
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.Player);
    private readonly Group<GameEntity> _pvpBots = game.GetGroup(GameMatcher.PvpBot);

    public void CreateTeleportationForPlayer(Vector3 position, Quaternion rotation)
    {
        foreach (var player in _players)
            player.CreateTeleportationRequest(position, rotation);
    }

    public void CreateTeleportationForPvpBot(Vector3 position, Quaternion rotation)
    {
        foreach (var bot in _pvpBots)
            bot.CreateTeleportationRequest(position, rotation);
    }
}

public sealed class TeleportCarControllerSystem(GameContext game, IGameCameraService camera) : IExecuteSystem
{
    private readonly Group<GameEntity> _requests = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.CarController,
            GameMatcher.TeleportationRequest,
            GameMatcher.TeleportationPosition,
            GameMatcher.TeleportationRotation
        )
    );

    public void Execute()
    {
        foreach (var car in _requests)
        {
            car.CarController.Teleport(car.TeleportationPosition, car.TeleportationRotation);
            car.isRelocated = true;
            // Comes after the values have been used, and is needed so that the car is not moved
            // again on the next run.
            car.RemoveTeleportationRequest();
            // The camera follows the player, so moving an opponent leaves it alone.
            if (car.isPlayer)
                camera.ResetCamera();
        }
    }
}
