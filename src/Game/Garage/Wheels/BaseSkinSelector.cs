/*
 * Runs the try, unlock and save steps for one kind of part, while subclasses supply the catalogue
 * rows, names and icons. _trySkinHash holds the current try, and null means that the car shows its
 * saved entry; GetSelectionSkinHash joins the two cases. A purchase goes through TrySkinAtIndex,
 * UnlockTrySkinForPrice and then TrySaveTrySkinAsSelected, as unlocking alone does not save the
 * choice. DiscardTrySkin goes back to the saved entry.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

/// <summary>Holds one try for the selector, not one per car: callers discard it before another car is selected.</summary>
public abstract class BaseSkinSelector<TRow, TPriceRow>(
    IPlayerCarSkinController cars,
    IPlayerCustomizationService customization,
    IPlayerCustomizationDefaultHashService defaults,
    IDrevantAnalytics analytics,
    IMissionsAggregator missions,
    IRemoteConfigService remoteConfig
) : ISkinSelector
    where TRow : class, IHashableSkinConfigEntity
    where TPriceRow : class, IHashableSkinConfigEntity, IPriceSkinConfigEntity
{
    private int? _trySkinHash;

    public event Action<int>? onSkinForSelectedCarChanged;

    protected abstract CustomizationType CustomizationType { get; }
    protected abstract IReadOnlyList<TRow> AllConfigEntities { get; }
    protected abstract IReadOnlyList<TPriceRow> PriceConfigEntities { get; }

    /// <summary>
    /// Read anew at each use, so a try left over from one car would be saved or discarded on the
    /// next one.
    /// </summary>
    private int CarHash => cars.GetSelectedSkinHash();

    public int GetSkinsCount() => AllConfigEntities.Count;

    public int GetSavedSkinHashForSelectedCar()
    {
        var saved = customization.GetSavedCustomizationHash(CarHash, CustomizationType);
        // A saved hash that is not in the catalogue gives way to the car's default. The default
        // itself is not checked, which is how the selection index can be -1.
        return AllConfigEntities.IndexOfHash(saved) >= 0 ? saved : defaults.GetDefaultHash(CarHash, CustomizationType);
    }

    public int GetSelectionSkinIndexForSelectedCar() => AllConfigEntities.IndexOfHash(GetSelectionSkinHash());

    public void TrySkinAtIndex(int skinIndex)
    {
        var hash = AllConfigEntities[skinIndex].SkinHash;
        // This comparison has to come before _trySkinHash is set, or the two would match and the
        // event would not be raised. Listeners therefore run before the try is stored and should
        // use the hash they are given.
        if (hash != GetSelectionSkinHash())
            onSkinForSelectedCarChanged?.Invoke(hash);
        _trySkinHash = hash;
        customization.TryCustomization(CarHash, CustomizationType, hash);
    }

    public void UnlockTrySkinForPrice()
    {
        // The shown entry, even if none is tried: a saved entry that was never bought is locked once it is no longer the car's default.
        var hash = GetSelectionSkinHash();
        // An owned entry stops here, so a repeated call adds no second report or mission step.
        if (!IsSkinLocked(hash))
            return;
        customization.UnlockCustomization(CarHash, CustomizationType, hash);
        analytics.ReportRimBuy(hash);
        missions.IncrementValue_WithoutSave(MissionType.UnlockRims, 1);
        missions.SaveChanges();
    }

    public bool TrySaveTrySkinAsSelected()
    {
        // Without a try this returns false too, even if the shown entry is owned.
        if (_trySkinHash is not { } hash || IsSkinLocked(hash))
            return false;
        customization.SaveSelectedCustomizationHash(CarHash, CustomizationType, hash);
        _trySkinHash = null;
        return true;
    }

    public void DiscardTrySkin()
    {
        var saved = GetSavedSkinHashForSelectedCar();
        // Listeners are told only if the car shows something else than the saved entry.
        if (GetSelectionSkinHash() != saved)
            onSkinForSelectedCarChanged?.Invoke(saved);
        customization.DiscardCustomizationTry(CarHash, CustomizationType);
        _trySkinHash = null;
    }

    public SelectedSkinInfoUIEntity CalculateSelectedUIEntity() => CalculateUIEntity(GetSelectionSkinHash());

    public SelectedSkinInfoUIEntity CalculateUIEntityAtIndex(int skinIndex) => CalculateUIEntity(AllConfigEntities[skinIndex].SkinHash);

    protected abstract Sprite? GetIcon(TRow row);
    protected abstract string GetName(TRow row);

    private int GetSelectionSkinHash() => _trySkinHash ?? GetSavedSkinHashForSelectedCar();

    private bool IsSkinLocked(int hash) => !customization.IsCustomizationUnlocked(CarHash, CustomizationType, hash);

    private SelectedSkinInfoUIEntity CalculateUIEntity(int hash)
    {
        var row = AllConfigEntities.FindByHash(hash) ?? throw new KeyNotFoundException($"Not found config with hash {hash}");
        var entity = new SelectedSkinInfoUIEntity
        {
            Name = GetName(row),
            Icon = GetIcon(row),
            IsSelected = hash == GetSelectionSkinHash(),
        };
        // Owned entries return before the price lookup, so only a locked entry needs a price row.
        if (!IsSkinLocked(hash))
        {
            var isSaved = hash == GetSavedSkinHashForSelectedCar();
            return entity with { IsUnlockedAndSelectionSaved = isSaved, IsUnlockedAndSelectionNotSaved = !isSaved };
        }
        var price = PriceConfigEntities.FindByHash(hash) ?? throw new KeyNotFoundException($"Not found price config with hash {hash}");
        var variant = remoteConfig.GetInt(RemoteConfigKeys.RimsPriceIndex, RemoteConfigKeys.RimsPriceIndexDefaultValue);
        return entity with
        {
            IsLocked = true,
            UnlockPrice = price.GetPriceForAbVariant(variant),
            UnlockPriceCurrency = price.GetCurrencyTypeForAbVariant(variant),
        };
    }
}
