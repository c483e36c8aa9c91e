using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>Tries, unlocks and saves one kind of part on the selected car. Parts are owned per car.</summary>
public interface ISkinSelector
{
    /// <summary>Raised with the hash of the entry that the car now shows.</summary>
    event Action<int>? onSkinForSelectedCarChanged;

    int GetSavedSkinHashForSelectedCar();

    /// <summary>Index of the tried entry, or of the saved one without a try; -1 if it is not listed.</summary>
    int GetSelectionSkinIndexForSelectedCar();

    void TrySkinAtIndex(int skinIndex);

    /// <summary>Unlocks the shown entry. The caller has taken the price.</summary>
    void UnlockTrySkinForPrice();

    /// <summary>Saves the tried entry as the car's choice. Returns false if it is not owned.</summary>
    bool TrySaveTrySkinAsSelected();
    void DiscardTrySkin();

    SelectedSkinInfoUIEntity CalculateSelectedUIEntity();
    SelectedSkinInfoUIEntity CalculateUIEntityAtIndex(int skinIndex);
    int GetSkinsCount();
}

/// <summary>What the store shows about one rim or tyre for the selected car.</summary>
public sealed record SelectedSkinInfoUIEntity
{
    public required string Name { get; init; }
    public Sprite? Icon { get; init; }

    /// <summary>The car shows it now, tried or saved.</summary>
    public bool IsSelected { get; init; }
    public bool IsLocked { get; init; }

    /// <summary>0 unless locked.</summary>
    public int UnlockPrice { get; init; }
    public CurrencyType UnlockPriceCurrency { get; init; }

    public bool IsUnlockedAndSelectionSaved { get; init; }
    public bool IsUnlockedAndSelectionNotSaved { get; init; }
}
