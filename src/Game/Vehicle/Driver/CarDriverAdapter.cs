using Slipline.Game.Driving;

namespace Slipline.Game.Vehicle;

/// <summary>Gives a driver the values of the car.</summary>
public abstract class ICarDriverAdapter : Component
{
    public abstract event Action? OnUpdateInput;
    public abstract int CurrentGear { get; }
    public abstract bool IsShiftingGear { get; }
    public abstract void Reinitialize();
}

public sealed class CarDriverAdapter : ICarDriverAdapter, IUpdate
{
    private Torvik_CarControllerV3? _carController;

    public override event Action? OnUpdateInput;
    public override int CurrentGear => _carController?.currentGear ?? 0;
    public override bool IsShiftingGear => _carController?.changingGear ?? false;

    /// <summary>Moves the driver to its position in the car, since a pooled driver may come from another car.</summary>
    public override void Reinitialize()
    {
        _carController = SceneObject.GetInParents<Torvik_CarControllerV3>();
        if (_carController is not { } car || Get<CarDriver>() is not { } driver)
            return;
        driver.readOnlySteeringWheel = car.SteeringWheel;
        if (car.Get<DriverPosition>() is not { } seat)
            return;
        driver.SetSteeringWheelIKScale(seat.SteeringWheelScale);
        driver.SetDriverOffset(seat.DriverOffset);
    }

    public void Update()
    {
        if (_carController != null)
            OnUpdateInput?.Invoke();
    }
}
