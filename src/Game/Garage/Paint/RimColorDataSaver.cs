/*
 * Keeps the rim colours of all cars in one saved object. It is read and repaired on first use,
 * then held in memory, where lookups and saves share it. Saving one car's colour changes its entry
 * and writes the whole object back.
 */
using System.Text.Json.Serialization;

namespace Slipline.Game.Garage;

public interface IRimColorDataSaver
{
    /// <summary>The saved colour, or the car's default.</summary>
    ColorMaterialInfo GetRimColorForCar(int carHash);
    void SaveRimColorForCar(int carHash, ColorMaterialInfo color);
}

public sealed class RimColorDataSaver(ISaveLoad saveLoad, IPlayerCarSkinController cars) : IRimColorDataSaver
{
    private const string SavedDataKey = "rm_clrs_v3";

    private AllRimsColorsSavedEntity Saved => field ??= saveLoad.Read<AllRimsColorsSavedEntity>(SavedDataKey).Repaired();

    public ColorMaterialInfo GetRimColorForCar(int carHash) =>
        Saved.FindCarRimsSavedEntity(carHash)?.RimColor ?? cars.FindSkinSettingsByHash(carHash).Config.DefaultRimColor;

    public void SaveRimColorForCar(int carHash, ColorMaterialInfo color)
    {
        // A car without an entry gets a new one, and the variable then refers to the object in the
        // list, so the colour set below reaches the save.
        if (Saved.FindCarRimsSavedEntity(carHash) is not { } car)
            Saved.Cars.Add(car = new() { CarHash = carHash });
        car.RimColor = color;
        saveLoad.Write(SavedDataKey, Saved);
    }
}

/// <summary>Saved rim colours of all cars.</summary>
public sealed class AllRimsColorsSavedEntity
{
    /// <summary>
    /// The short names are the save format, so renaming one loses stored data. "c" is used at two
    /// levels: the list here and the car hash inside each entry.
    /// </summary>
    [JsonPropertyName("c")]
    public List<CarRimsColorSavedEntity> Cars { get; set; } = [];

    public CarRimsColorSavedEntity? FindCarRimsSavedEntity(int carHash) => Cars.Find(car => car.CarHash == carHash);

    /// <summary>Removes entries without a colour from a damaged save, and clamps the other colours.</summary>
    public AllRimsColorsSavedEntity Repaired()
    {
        // A null stored for the list overrides the property's initial empty list.
        Cars ??= [];
        // The null-conditional access also removes entries that are themselves null.
        Cars.RemoveAll(static car => car?.RimColor == null);
        foreach (var car in Cars)
            car.RimColor = car.RimColor?.Clamped();
        return this;
    }
}

public sealed class CarRimsColorSavedEntity
{
    [JsonPropertyName("c")]
    public int CarHash { get; set; }

    [JsonPropertyName("cl")]
    public ColorMaterialInfo? RimColor { get; set; }
}
