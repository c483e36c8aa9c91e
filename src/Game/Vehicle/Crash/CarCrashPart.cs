using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>A part of a car that reacts to crashes.</summary>
public abstract class CarCrashPart : CarPart
{
    private ICarController? _car;

    /// <param name="severity">See <see cref="CrashSeverity"/>. Always above 0.</param>
    protected abstract void OnCrash(Collision collision, float severity);

    protected override void OnWake()
    {
        _car = SceneObject.GetInParents<ICarController>();
        _car?.onCollision += OnCollision;
    }

    protected override void OnDestroyed()
    {
        _car?.onCollision -= OnCollision;
        base.OnDestroyed();
    }

    private void OnCollision(Collision collision)
    {
        if (collision.Other.Layer != Layers.Ground && CrashSeverity.Of(collision, _car!.Body) is > 0 and var severity)
            OnCrash(collision, severity);
    }
}
