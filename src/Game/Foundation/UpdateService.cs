/*
 * Lets classes that are not components run code in the engine's frame phases. Loading adds a relay
 * component to a new scene object, and the engine's calls to it come out as this service's events.
 * Before loading, nothing is raised.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

public sealed class UpdateService(ISceneObjectInstantiator instantiator, IReadOnlyList<IUpdatable> updatables)
    : IUpdateService,
        IFirstPassLoader
{
    public event Action? onUpdate;
    public event Action? onFixedUpdate;
    public event Action? onLateUpdate;
    public event Action? onPostLateUpdate;
    public event Action? onDrawGizmos;

    public int LoadPriority => -1000;

    public Task LoadAsync()
    {
        _ = new SceneObject(nameof(UpdateService), instantiator.DefaultParent.SceneObject).Add(new Relay(this));
        return Task.CompletedTask;
    }

    private sealed class Relay(UpdateService service) : Component, IUpdate, IFixedUpdate, ILateUpdate, IPostLateUpdate, IDrawGizmos
    {
        public void Update() => service.Update();

        public void FixedUpdate() => service.onFixedUpdate?.Invoke();

        public void LateUpdate() => service.onLateUpdate?.Invoke();

        public void PostLateUpdate() => service.onPostLateUpdate?.Invoke();

        public void DrawGizmos() => service.onDrawGizmos?.Invoke();
    }

    /// <summary>
    /// Event handlers run before the updatables, which follow in list order. An exception in one of
    /// them skips those after it for this frame.
    /// </summary>
    private void Update()
    {
        onUpdate?.Invoke();
        for (var i = 0; i < updatables.Count; i++)
            updatables[i].OnUpdate();
    }
}
