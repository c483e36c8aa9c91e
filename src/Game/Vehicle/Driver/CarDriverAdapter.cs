using Slipline.Game.Driving;

namespace Slipline.Game.Vehicle;

/// <summary>Tells a driver about the car that he sits in.</summary>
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

    /// <summary>Takes the place that the car has for its driver. A driver from a pool may have changed his car.</summary>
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
