namespace Slipline.Game.Vehicle;

/// <summary>A part of a car that is updated right after the car, in the order of registration.</summary>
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
