/*
 * Runs in the execute phase, in two halves. The first four systems copy from the Transform to the
 * entity, each for entities that carry the matching read flag, which TransformExtensions sets and
 * clears. The last two go the other way and apply layer changes that were left on the entity as
 * requests. An entity without a Transform is passed over by all six, so its requests wait until it
 * has one.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

/// <summary>
/// Copies positions and rotations from scene objects to their entities, so that race systems need only entities.
/// </summary>
public sealed class TransformFeature : Feature
{
    public TransformFeature(ISystemFactory systems)
        : base(systems)
    {
        // Must run before the position is read. If WorldPosition is 5 along an axis and the object
        // now stands at 7, this order gives a previous value of 5 and a current one of 7. The
        // other order would give 7 for both.
        Add<UpdatePreviousWorldPositionFromTransformSystem>();
        Add<ReadWorldPositionFromTransformSystem>();
        Add<ReadWorldRotationFromTransformSystem>();
        Add<ReadForwardFromTransformSystem>();
        Add<UpdateTransformLayerSystem>();
        Add<UpdateTransformCustomLayerSystem>();
    }
}

public sealed class UpdatePreviousWorldPositionFromTransformSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// WorldPosition is required as well, so an entity that has none yet gets no previous position
    /// from this system in its first pass.
    /// </summary>
    private readonly Group<GameEntity> _read = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.ReadWorldPositionFromTransform, GameMatcher.Transform, GameMatcher.WorldPosition)
    );

    public void Execute()
    {
        foreach (var entity in _read)
            entity.ReplacePreviousWorldPosition(entity.WorldPosition);
    }
}

public sealed class ReadWorldPositionFromTransformSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _read = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.ReadWorldPositionFromTransform, GameMatcher.Transform)
    );

    public void Execute()
    {
        foreach (var entity in _read)
            entity.ReplaceWorldPosition(entity.Transform.Position);
    }
}

public sealed class ReadWorldRotationFromTransformSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _read = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.ReadWorldRotationFromTransform, GameMatcher.Transform)
    );

    public void Execute()
    {
        foreach (var entity in _read)
            entity.ReplaceWorldRotation(entity.Transform.Rotation);
    }
}

public sealed class ReadForwardFromTransformSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _read = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.ReadForwardFromTransform, GameMatcher.Transform)
    );

    public void Execute()
    {
        foreach (var entity in _read)
        {
            // Saves the old direction before it is overwritten, in one system instead of two as
            // for positions. On the first read there is no Forward, and so nothing to save.
            if (entity.hasForward)
                entity.ReplaceForwardPreviousFrame(entity.Forward);
            entity.ReplaceForward(entity.Transform.Forward);
        }
    }
}

public sealed class UpdateTransformLayerSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _requests = game.GetGroup(GameMatcher.AllOf(GameMatcher.Transform, GameMatcher.Layer));

    public void Execute()
    {
        foreach (var entity in _requests)
        {
            entity.Transform.SetNonCustomLayerInChildren(entity.Layer);
            // Removing the component ends the request, so the layer is applied once. If Layer was
            // replaced several times before this pass, only the last value counts.
            entity.RemoveLayer();
        }
    }
}

public sealed class UpdateTransformCustomLayerSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _requests = game.GetGroup(GameMatcher.AllOf(GameMatcher.Transform, GameMatcher.CustomLayers));

    public void Execute()
    {
        foreach (var entity in _requests)
        {
            // Unlike Layer, these requests add up, and they are applied in the order in which they
            // were added.
            foreach (var layer in entity.CustomLayers)
                entity.Transform.SetCustomLayerInChildren(layer);
            // Only the list is emptied. The entity stays in the group, where an empty list does
            // nothing, and ModifyCustomLayerInTransformAndChildren adds to the same list next
            // time.
            entity.CustomLayers.Clear();
        }
    }
}
