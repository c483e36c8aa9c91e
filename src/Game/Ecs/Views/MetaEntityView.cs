/*
 * Ties a scene object and a meta entity to each other. Binding stores the entity, puts this view
 * on it and retains it, and then lets the registrars on the object and below it add their
 * components. Releasing runs the registrars first, while the entity is still retained.
 */
namespace Slipline.Game.Ecs;

/// <summary>Binds a scene object to a meta entity.</summary>
public sealed class MetaEntityView : Component
{
    public MetaEntity? Entity { get; private set; }

    public void SetEntity(MetaEntity entity)
    {
        Entity = entity;
        entity.AddMetaView(this);
        entity.Retain(this);
        foreach (var registrar in FindRegistrars())
            registrar.RegisterComponents(entity);
    }

    public void ReleaseEntity()
    {
        // A view without an entity stops here, so a second release does nothing.
        if (Entity is not { } entity)
            return;
        foreach (var registrar in FindRegistrars())
            registrar.UnregisterComponents(entity);
        entity.Release(this);
        Entity = null;
    }

    private List<MetaEntityViewComponentRegistrar> FindRegistrars() =>
        SceneObject.GetAllInChildren<MetaEntityViewComponentRegistrar>(includeInactive: true);
}

/// <inheritdoc cref="EntityViewComponentRegistrar"/>
public abstract class MetaEntityViewComponentRegistrar : Component
{
    public abstract void RegisterComponents(MetaEntity entity);
    public abstract void UnregisterComponents(MetaEntity entity);
}
