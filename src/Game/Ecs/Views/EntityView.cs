using Slipline.Engine.Physics;

namespace Slipline.Game.Ecs;

/// <summary>
/// Binds a scene object to the entity that it shows: its registrars add components to the entity, and its colliders stand
/// for the entity in contacts. A pooled view is reused for many entities, one at a time.
/// </summary>
public sealed class EntityView : Component
{
    private readonly List<EntityViewComponentRegistrar> _registrars = [];
    private readonly List<Collider> _colliders = [];
    private readonly List<EntityViewChildEntityCreator> _childEntityCreators = [];
    private IIdentifierService _identifierService = null!;
    private IColliderRegistry _colliderRegistry = null!;
    private IPhysicsCallbacksService _physicsCallbacksService = null!;
    private ICollisionCallbackFactory _collisionCallbackFactory = null!;
    private ITriggerCallbackFactory _triggerCallbackFactory = null!;

    public GameEntity? Entity { get; private set; }

    public void SetDependencies(
        IIdentifierService identifierService,
        IColliderRegistry colliderRegistry,
        IPhysicsCallbacksService physicsCallbacksService,
        ICollisionCallbackFactory collisionCallbackFactory,
        ITriggerCallbackFactory triggerCallbackFactory
    )
    {
        _identifierService = identifierService;
        _colliderRegistry = colliderRegistry;
        _physicsCallbacksService = physicsCallbacksService;
        _collisionCallbackFactory = collisionCallbackFactory;
        _triggerCallbackFactory = triggerCallbackFactory;
    }

    public void SetEntity(GameEntity entity)
    {
        Entity = entity;
        entity.AddView(this);
        entity.Retain(this);

        // Listeners need the body that a registrar puts on the entity.
        foreach (var registrar in FindAll(_registrars))
            registrar.RegisterComponents(entity);
        foreach (var collider in FindAll(_colliders))
            _colliderRegistry.Register(collider, entity);
        entity.AddCollisionCallbackListenersToRigidbody(_collisionCallbackFactory, _physicsCallbacksService);
        entity.AddTriggerCallbackListenersToRigidbody(_triggerCallbackFactory, _physicsCallbacksService);

        foreach (var creator in FindAll(_childEntityCreators))
            creator.SetupChildEntity(CreateEntity.Empty().AddId(_identifierService.Next()).AddParentEntityId(entity.Id));
    }

    /// <summary>Removes what the binding added. The entity keeps its <c>View</c> until it is destroyed.</summary>
    public void ReleaseEntity()
    {
        if (Entity is not { } entity)
            return;
        entity.RemoveCollisionCallbackListenersFromRigidbody();
        entity.RemoveTriggerCallbackListenersFromRigidbody();
        // Only those of the binding: other views may be below this one by now.
        foreach (var registrar in _registrars)
            registrar.UnregisterComponents(entity);
        foreach (var collider in _colliders)
            _colliderRegistry.Unregister(collider);
        entity.Release(this);
        Entity = null;
    }

    private List<T> FindAll<T>(List<T> into)
        where T : class
    {
        into.Clear();
        SceneObject.CollectInChildren(into, includeInactive: true);
        return into;
    }
}

/// <summary>Adds a part of the view's object to the entity as a component, and removes it again.</summary>
public abstract class EntityViewComponentRegistrar : Component
{
    public abstract void RegisterComponents(GameEntity entity);
    public abstract void UnregisterComponents(GameEntity entity);
}

/// <summary>Creates a child entity for a part of a view. It is destroyed with the view's entity.</summary>
public abstract class EntityViewChildEntityCreator : Component
{
    public abstract void SetupChildEntity(GameEntity child);
}
