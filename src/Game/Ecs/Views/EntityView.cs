using Slipline.Engine.Physics;

namespace Slipline.Game.Ecs;

/// <summary>
/// Binds a scene object to the entity that it shows: its registrars give the entity components, and its colliders answer
/// for the entity in contacts. A pooled view shows many entities in its life, one at a time.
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

    /// <summary>Takes back what the binding gave. The entity keeps its <c>View</c> until it ends.</summary>
    public void ReleaseEntity()
    {
        if (Entity is not { } entity)
            return;
        entity.RemoveCollisionCallbackListenersFromRigidbody();
        entity.RemoveTriggerCallbackListenersFromRigidbody();
        // Those of the binding: other views may sit below this one by now.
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

/// <summary>Gives the entity of a view a part of the view's object, and takes it back.</summary>
public abstract class EntityViewComponentRegistrar : Component
{
    public abstract void RegisterComponents(GameEntity entity);
    public abstract void UnregisterComponents(GameEntity entity);
}

/// <summary>Fills in an entity of its own for a part of a view. It ends with the view's entity.</summary>
public abstract class EntityViewChildEntityCreator : Component
{
    public abstract void SetupChildEntity(GameEntity child);
}
