namespace Slipline.Game.Vehicle;

/// <summary>A part of a car that the controller updates, until either of them is destroyed.</summary>
public abstract class CarPart : Component, ICarUpdatableListener
{
    private ICarUpdatableRegistrar? _updatableRegistrar;

    public virtual void OnUpdate(float deltaTime) { }

    public virtual void OnFixedUpdate(float deltaTime) { }

    public virtual void OnCarControllerDestroyed() => Unregister();

    protected override void OnDestroyed() => Unregister();

    protected void Register()
    {
        _updatableRegistrar = SceneObject.GetInParents<ICarUpdatableRegistrar>();
        _updatableRegistrar?.Register(this);
    }

    protected void Unregister()
    {
        _updatableRegistrar?.Unregister(this);
        _updatableRegistrar = null;
    }
}
