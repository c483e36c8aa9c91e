using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>Tries, unlocks and keeps one kind of part on the selected car. Every car owns its parts separately.</summary>
public interface ISkinSelector
{
    /// <summary>Gives the hash of the entry that the car now shows.</summary>
    event Action<int>? onSkinForSelectedCarChanged;

    int GetSavedSkinHashForSelectedCar();

    /// <summary>The index of the tried entry, else of the saved one; -1 if that is not listed.</summary>
    int GetSelectionSkinIndexForSelectedCar();

    void TrySkinAtIndex(int skinIndex);

    /// <summary>Makes the shown entry owned. The caller has taken its price.</summary>
    void UnlockTrySkinForPrice();

    /// <summary>Keeps the tried entry if it is owned.</summary>
    bool TrySaveTrySkinAsSelected();
    void DiscardTrySkin();

    SelectedSkinInfoUIEntity CalculateSelectedUIEntity();
    SelectedSkinInfoUIEntity CalculateUIEntityAtIndex(int skinIndex);
    int GetSkinsCount();
}

/// <summary>What the store says about one rim or tyre look on the selected car.</summary>
public sealed record SelectedSkinInfoUIEntity
{
    public required string Name { get; init; }
    public Sprite? Icon { get; init; }

    /// <summary>On the car now, tried or saved.</summary>
    public bool IsSelected { get; init; }
    public bool IsLocked { get; init; }

    /// <summary>0 unless locked.</summary>
    public int UnlockPrice { get; init; }
    public CurrencyType UnlockPriceCurrency { get; init; }

    public bool IsUnlockedAndSelectionSaved { get; init; }
    public bool IsUnlockedAndSelectionNotSaved { get; init; }
}
