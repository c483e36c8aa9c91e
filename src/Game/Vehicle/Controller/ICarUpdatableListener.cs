namespace Slipline.Game.Vehicle;

/// <summary>A part that follows its car: it is updated right after it, in the order of registration.</summary>
public interface ICarUpdatableListener
{
    void OnCarControllerDestroyed();
    void OnUpdate(float deltaTime);
    void OnFixedUpdate(float deltaTime);
}

public interface ICarUpdatableRegistrar
{
    void Register(ICarUpdatableListener listener);
    void Unregister(ICarUpdatableListener listener);
}
