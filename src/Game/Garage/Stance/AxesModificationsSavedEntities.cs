namespace Slipline.Game.Garage;

/// <summary>The values are part of saved games.</summary>
public enum WheelAxisType
{
    Front = 0,
    Rear = 1,
}

/// <summary>Saved form of one setting on the axles of all cars.</summary>
public sealed class AllCarsAxesModificationsSavedEntity<T>
    where T : struct
{
    public List<CarAxesModificationsSavedEntity<T>> CarsModifications { get; set; } = [];

    public CarAxesModificationsSavedEntity<T>? FindCarRimsSavedEntity(int carHash) => CarsModifications.Find(car => car.C == carHash);

    /// <summary>
    /// Removes cars of a damaged save whose axles and values do not match in number, or whose values are not finite.
    /// </summary>
    public AllCarsAxesModificationsSavedEntity<T> Repaired()
    {
        CarsModifications ??= [];
        CarsModifications.RemoveAll(static car => car is not { A: not null, V: not null } || car.A.Count != car.V.Count);
        CarsModifications.RemoveAll(static car => car.V.Exists(static value => value is float number && !float.IsFinite(number)));
        return this;
    }
}

public sealed class CarAxesModificationsSavedEntity<T>
    where T : struct
{
    /// <summary>The car's hash.</summary>
    public int C { get; set; }

    /// <summary>The axles, in the order of their first save.</summary>
    public List<WheelAxisType> A { get; set; } = [];

    /// <summary>The value of the axle at the same index.</summary>
    public List<T> V { get; set; } = [];

    public bool HasValueForAxis(WheelAxisType axis) => A.Contains(axis);

    public T FindValueForAxis(WheelAxisType axis) => HasValueForAxis(axis) ? V[A.IndexOf(axis)] : default;

    public void RewriteValueForAxis(WheelAxisType axis, T value)
    {
        if (HasValueForAxis(axis))
        {
            V[A.IndexOf(axis)] = value;
            return;
        }
        A.Add(axis);
        V.Add(value);
    }
}
