/*
 * Keeps one setting for all cars in a single object, which is read on first use and then held in
 * memory. Reads fall back to the subclass's default, while a save changes the object and writes
 * the whole of it under the subclass's key. Subclasses therefore need different keys, or they
 * would overwrite each other's data.
 */
namespace Slipline.Game.Garage;

/// <summary>Saves one setting for each axle of each car.</summary>
public interface ICarWheelAxisModificationDataSaver<T>
{
    T FindDefaultValueForAxis(int carHash, WheelAxisType axis);

    /// <summary>The saved value, or the default.</summary>
    T GetAxisValueForCar(int carHash, WheelAxisType axis);
    void SaveAxisValueForCar(int carHash, WheelAxisType axis, T value);
}

public abstract class CarWheelAxisModificationDataSaver<T>(ISaveLoad saveLoad) : ICarWheelAxisModificationDataSaver<T>
    where T : struct
{
    private AllCarsAxesModificationsSavedEntity<T> Saved =>
        field ??= saveLoad.Read<AllCarsAxesModificationsSavedEntity<T>>(GetSavedDataKey()).Repaired();

    public abstract T FindDefaultValueForAxis(int carHash, WheelAxisType axis);

    /// <summary>
    /// The check for the axle is needed because FindValueForAxis returns default(T), 0 for a float,
    /// when the axle has no value.
    /// </summary>
    public T GetAxisValueForCar(int carHash, WheelAxisType axis) =>
        Saved.FindCarRimsSavedEntity(carHash) is { } car && car.HasValueForAxis(axis)
            ? car.FindValueForAxis(axis)
            : FindDefaultValueForAxis(carHash, axis);

    public void SaveAxisValueForCar(int carHash, WheelAxisType axis, T value)
    {
        // A new entry joins the list before the write below, so that it is saved with the rest.
        if (Saved.FindCarRimsSavedEntity(carHash) is not { } car)
            Saved.CarsModifications.Add(car = new() { C = carHash });
        car.RewriteValueForAxis(axis, value);
        saveLoad.Write(GetSavedDataKey(), Saved);
    }

    protected abstract string GetSavedDataKey();
}
