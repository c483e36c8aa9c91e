namespace Slipline.Game.Vehicle;

/// <summary>A part of a car that reacts to crashes.</summary>
public abstract class CarCrashPart : CarPart
{
    private ICarController? _car;

    /// <summary>Called for each crash that is more than a touch.</summary>
    protected abstract void OnCrash(Crash crash);

    protected override void OnWake()
    {
        _car = SceneObject.GetInParents<ICarController>();
        _car?.Crashed += OnCrash;
    }

    protected override void OnDestroyed()
    {
        _car?.Crashed -= OnCrash;
        base.OnDestroyed();
    }
}
