using Slipline.Engine.Entities;
using Slipline.Engine.Physics;

namespace Slipline.Game.Race;

/// <summary>Casts a short ray down a body's own up axis to find whether it stands on the ground.</summary>
public sealed class CheckRigidbodyGrounded(GameContext game, PhysicsWorld physics) : IExecuteSystem
{
    private const float AdditionalDistanceCheck = 0.1f;
    private const float CheckGroundedDistance = 0.2f;

    private readonly Group<GameEntity> _bodies = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.CheckRigidbodyGrounded, GameMatcher.Rigidbody)
    );

    public void Execute()
    {
        foreach (var entity in _bodies)
        {
            var (place, up) = (entity.Rigidbody.Transform.Position, entity.Rigidbody.Transform.Up);
            entity.isGrounded = physics.LineCast(
                place + up * AdditionalDistanceCheck,
                place - up * CheckGroundedDistance,
                out _,
                Layers.Mask(Layers.Ground)
            );
        }
    }
}

public sealed class UpdateRigidbodyWasGroundedInTheEndOfFrameSystem(GameContext game) : ICleanupSystem
{
    private readonly Group<GameEntity> _bodies = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.CheckRigidbodyGrounded, GameMatcher.Rigidbody)
    );

    public void Cleanup()
    {
        foreach (var entity in _bodies)
            entity.isWasGrounded = entity.isGrounded;
    }
}

public sealed class UpdateCarControllerWasGroundedInTheEndOfFrameSystem(GameContext game) : ICleanupSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.CarController);

    public void Cleanup()
    {
        foreach (var car in _cars)
            car.isWasGrounded = car.isGrounded;
    }
}

public sealed class SnapToGroundSystem(GameContext game, PhysicsWorld physics) : IExecuteSystem
{
    private readonly Group<GameEntity> _snapped = game.GetGroup(GameMatcher.AllOf(GameMatcher.SnapToGround, GameMatcher.Transform));

    public void Execute()
    {
        foreach (var entity in _snapped)
            physics.SnapToGround(entity.Transform);
    }
}
