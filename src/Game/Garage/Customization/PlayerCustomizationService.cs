/*
 * Tracks for each car and type which customisations are owned, which is saved and which is being
 * tried. Owned and saved ones live in one object that is read on first use, changed in place and
 * written back whole by Save. Tries live only in memory and hide the saved choice. Where the save
 * has no entry, the default service supplies the hash.
 */
namespace Slipline.Game.Garage;

public delegate void CustomizationChangedAction(int carHash, CustomizationType type, int hash);

/// <summary>The owned, saved and tried livery, rims and tyres of each car.</summary>
public interface IPlayerCustomizationService
{
    /// <summary>Raised when a try changes what a car shows.</summary>
    event CustomizationChangedAction? onCustomizationChanged;

    bool IsCustomizationUnlocked(int carHash, CustomizationType type, int hash);
    void UnlockCustomization(int carHash, CustomizationType type, int hash);
    void TryCustomization(int carHash, CustomizationType type, int hash);
    void DiscardCustomizationTry(int carHash, CustomizationType type);

    /// <summary>Saves the choice and ends the try. Does not check whether it is owned.</summary>
    void SaveSelectedCustomizationHash(int carHash, CustomizationType type, int hash);
    int GetSavedCustomizationHash(int carHash, CustomizationType type);

    /// <summary>The tried hash, or the saved one without a try.</summary>
    int GetSelectedCustomizationHash(int carHash, CustomizationType type);
}

public sealed class PlayerCustomizationService(ISecureSaveLoad saveLoad, IPlayerCustomizationDefaultHashService defaults)
    : IPlayerCustomizationService
{
    private const string DataKey = "cars_customization";

    private readonly Dictionary<CustomizationTryKey, int> _tries = [];
    private CustomizationSavedDto? _loaded;

    public event CustomizationChangedAction? onCustomizationChanged;

    /// <summary>
    /// Loaded once and then shared, so a change to an entry reaches the save only when Save
    /// follows.
    /// </summary>
    private CustomizationSavedDto Saved => _loaded ??= saveLoad.Read<CustomizationSavedDto>(DataKey).Repaired();

    /// <summary>
    /// The default counts as owned without being listed. With no entry, Find gives null and the
    /// comparison gives false.
    /// </summary>
    public bool IsCustomizationUnlocked(int carHash, CustomizationType type, int hash) =>
        hash == defaults.GetDefaultHash(carHash, type) || Find(carHash, type)?.UnlockedCustomizationHashes.Contains(hash) == true;

    public void UnlockCustomization(int carHash, CustomizationType type, int hash)
    {
        var unlocked = FindOrCreate(carHash, type).UnlockedCustomizationHashes;
        if (!unlocked.Contains(hash))
            unlocked.Add(hash);
        Save();
    }

    public void TryCustomization(int carHash, CustomizationType type, int hash)
    {
        // Compares with what is shown, not with the save. With 3 saved and 8 tried, trying 3 is a
        // new try and raises the event.
        if (hash == GetSelectedCustomizationHash(carHash, type))
            return;
        _tries[new(carHash, type)] = hash;
        onCustomizationChanged?.Invoke(carHash, type, hash);
    }

    public void DiscardCustomizationTry(int carHash, CustomizationType type)
    {
        // The try is removed first, so handlers that ask for the selected hash get the saved one.
        if (_tries.Remove(new(carHash, type)))
            onCustomizationChanged?.Invoke(carHash, type, GetSavedCustomizationHash(carHash, type));
    }

    /// <summary>
    /// Raises no event, unlike starting or discarding a try.
    /// </summary>
    public void SaveSelectedCustomizationHash(int carHash, CustomizationType type, int hash)
    {
        FindOrCreate(carHash, type).SavedCustomizationHash = hash;
        _tries.Remove(new(carHash, type));
        Save();
    }

    public int GetSavedCustomizationHash(int carHash, CustomizationType type) =>
        Find(carHash, type)?.SavedCustomizationHash ?? defaults.GetDefaultHash(carHash, type);

    public int GetSelectedCustomizationHash(int carHash, CustomizationType type) =>
        _tries.TryGetValue(new(carHash, type), out var hash) ? hash : GetSavedCustomizationHash(carHash, type);

    private CustomizationTypeDto? Find(int carHash, CustomizationType type) =>
        Saved.Cars.Find(car => car.CarHash == carHash)?.Customizations.Find(kind => kind.CustomizationType == type);

    private CustomizationTypeDto FindOrCreate(int carHash, CustomizationType type)
    {
        if (Find(carHash, type) is { } found)
            return found;
        if (Saved.Cars.Find(car => car.CarHash == carHash) is not { } car)
            Saved.Cars.Add(car = new() { CarHash = carHash });
        // Starts with the default as the saved hash. GetSavedCustomizationHash stops falling back
        // once an entry exists, so after a mere unlock a car with default rims 12 would otherwise
        // report 0.
        var created = new CustomizationTypeDto
        {
            CustomizationType = type,
            SavedCustomizationHash = defaults.GetDefaultHash(carHash, type),
        };
        car.Customizations.Add(created);
        return created;
    }

    private void Save() => saveLoad.Write(DataKey, Saved);

    /// <summary>
    /// A record struct compares by value, so a key built anew in each call finds the stored try.
    /// </summary>
    private readonly record struct CustomizationTryKey(int CarHash, CustomizationType Type);
}
