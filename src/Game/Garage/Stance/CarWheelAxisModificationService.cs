namespace Slipline.Game.Garage;

/// <summary>
/// The saved and the tried value of one setting on each axle of the selected car. Tries are not kept per car:
/// callers revert them before another car is selected.
/// </summary>
public interface ICarWheelAxisModificationService<T>
{
    /// <summary>Raised with the value that an axle now shows, after a try or a revert.</summary>
    event Action<WheelAxisType, T>? onValueChanged;

    T GetDefaultValue(WheelAxisType axis);
    T GetSavedValue(WheelAxisType axis);

    /// <summary>The tried value, or the saved one without a try.</summary>
    T GetCurrentValue(WheelAxisType axis);
    bool HasAnyModificationsCompareToDefault(WheelAxisType axis);

    /// <summary>True if a tried value differs from the saved one.</summary>
    bool HasTryValues(WheelAxisType axis);
    void TryValue(WheelAxisType axis, T value);
    void RevertTryValues(WheelAxisType axis);
    void SaveTryValues(WheelAxisType axis);
}

public abstract class CarWheelAxisModificationService<T>(IPlayerCarSkinController cars, ICarWheelAxisModificationDataSaver<T> saver)
    : ICarWheelAxisModificationService<T>
    where T : struct, IEquatable<T>
{
    private readonly Dictionary<WheelAxisType, T> _tryValues = new(2);

    public event Action<WheelAxisType, T>? onValueChanged;

    public T GetDefaultValue(WheelAxisType axis) => saver.FindDefaultValueForAxis(cars.GetSelectedSkinHash(), axis);

    public T GetSavedValue(WheelAxisType axis) => saver.GetAxisValueForCar(cars.GetSelectedSkinHash(), axis);

    public T GetCurrentValue(WheelAxisType axis) => _tryValues.TryGetValue(axis, out var value) ? value : GetSavedValue(axis);

    public bool HasAnyModificationsCompareToDefault(WheelAxisType axis) => !GetCurrentValue(axis).Equals(GetDefaultValue(axis));

    public bool HasTryValues(WheelAxisType axis) => !GetCurrentValue(axis).Equals(GetSavedValue(axis));

    public void TryValue(WheelAxisType axis, T value)
    {
        _tryValues[axis] = value;
        onValueChanged?.Invoke(axis, value);
    }

    public void RevertTryValues(WheelAxisType axis)
    {
        if (_tryValues.Remove(axis))
            onValueChanged?.Invoke(axis, GetSavedValue(axis));
    }

    public void SaveTryValues(WheelAxisType axis)
    {
        if (_tryValues.Remove(axis, out var value))
            saver.SaveAxisValueForCar(cars.GetSelectedSkinHash(), axis, value);
    }
}
