/*
 * Copies camber and offset from two services to the stance on waking, then passes on each
 * onValueChanged event until it is destroyed.
 */
namespace Slipline.Game.Garage;

/// <summary>Applies the saved camber and wheel offset to the player's car, and then every tried value.</summary>
public sealed class CarWheelModificationsFetcher : Component
{
    private ICarWheelAngleService _angles = null!;
    private ICarWheelOffsetService _offsets = null!;

    public required CarStance Stance { get; init; }

    public void SetDependencies(ICarWheelAngleService angles, ICarWheelOffsetService offsets)
    {
        _angles = angles;
        _offsets = offsets;
    }

    protected override void OnWake()
    {
        foreach (var axis in Enum.GetValues<WheelAxisType>())
        {
            Stance.SetupAngle(axis, _angles.GetSavedValue(axis));
            Stance.SetupOffset(axis, _offsets.GetSavedValue(axis));
        }
        // The stance's own methods serve as handlers, since their parameters match the event's
        // axis and value. Removing them later works because Stance cannot be reassigned.
        _angles.onValueChanged += Stance.SetupAngle;
        _offsets.onValueChanged += Stance.SetupOffset;
    }

    /// <summary>
    /// Without this, the services would go on calling the stance after this component is gone.
    /// </summary>
    protected override void OnDestroyed()
    {
        _angles.onValueChanged -= Stance.SetupAngle;
        _offsets.onValueChanged -= Stance.SetupOffset;
    }
}
