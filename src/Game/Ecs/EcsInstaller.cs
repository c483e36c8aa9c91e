/*
 * Registers the shared contexts and the services around them, so that the container can pass them
 * to the constructors of systems and other services.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Presentation;

namespace Slipline.Game.Ecs;

/// <summary>Binds the services of the entity framework.</summary>
public static class EcsInstaller
{
    public static void BindEcs(this Bindings bind)
    {
        var contexts = Contexts.sharedInstance;
        // These must be the instances in Contexts.sharedInstance. CreateEntity works on those
        // directly, and systems given other contexts would not see the entities it creates.
        bind.Instance(contexts);
        bind.Instance(contexts.game);
        bind.Instance(contexts.gameLifecycle);
        bind.Instance(contexts.meta);
        bind.Instance(contexts.input);
        bind.Instance(contexts.analytics);
        bind.Single<GameEntityIndices>();

        bind.Single<ColliderRegistry>();
        bind.Single<Physics2DService>();
        bind.Single<CollisionCallbackFactory>();
        bind.Single<TriggerCallbackFactory>();
        bind.Single<PhysicsCallbacksService>();

        bind.Single<SystemFactory>();
        bind.Single<EntityViewPools>();
        bind.Single<RaceSpeaker>().Itself();
    }
}
