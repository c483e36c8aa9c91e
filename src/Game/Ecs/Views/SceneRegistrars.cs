/*
 * Each registrar puts one engine part of the scene object on the entity when the view is bound,
 * and takes it off again when the view is released, so that systems can reach the part through the
 * entity. The removals check for the component first and so tolerate an entity that has already
 * lost it.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Game.Ecs;

// Registrars for the engine's own parts of a scene object.

public sealed class TransformRegistrar : EntityViewComponentRegistrar
{
    public override void RegisterComponents(GameEntity entity) => entity.AddTransform(Transform);

    public override void UnregisterComponents(GameEntity entity)
    {
        if (entity.hasTransform)
            entity.RemoveTransform();
    }
}

public sealed class RigidbodyRegistrar : EntityViewComponentRegistrar
{
    public override void RegisterComponents(GameEntity entity)
    {
        var body = SceneObject.Require<RigidBody>();
        // A pooled body still has the velocity of its last use.
        if (!body.IsKinematic)
            body.Stop();
        entity.AddRigidbody(body);
    }

    public override void UnregisterComponents(GameEntity entity)
    {
        if (entity.hasRigidbody)
            entity.RemoveRigidbody();
    }
}

public sealed class SpriteRendererRegistrar : EntityViewComponentRegistrar
{
    /// <summary>
    /// Despite the component's name, the value is the object's MeshRenderer.
    /// </summary>
    public override void RegisterComponents(GameEntity entity) => entity.AddSpriteRenderer(SceneObject.Require<MeshRenderer>());

    public override void UnregisterComponents(GameEntity entity)
    {
        if (entity.hasSpriteRenderer)
            entity.RemoveSpriteRenderer();
    }
}
