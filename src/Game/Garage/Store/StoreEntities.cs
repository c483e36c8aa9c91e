namespace Slipline.Game.Garage;

/// <summary>The tabs that other screens can open.</summary>
public enum SkinsStoreTabFlag
{
    CarSkins = 0,
    RimSkins = 1,
    Suspension = 2,
    CarPaint = 3,
    CarUpgrade = 4,
}

/// <summary>Whether a tab comes back as it was left, or opens afresh.</summary>
public enum RestoreStateFlag
{
    RestoreState = 0,
    ClearState = 1,
}

/// <summary>Whether a tab is left for a while, or for good: then what was tried on comes off.</summary>
public enum SaveStateFlag
{
    SaveState = 0,
    ClearState = 1,
}

/// <param name="Tab">Counts only for a store that opens afresh.</param>
/// <param name="ClickCloseScreen">The way back to whoever opened the store.</param>
public readonly record struct SkinsStoreScreenShowUIEntity(
    RestoreStateFlag RestoreStateFlag,
    SkinsStoreTabFlag Tab,
    Action? ClickCloseScreen,
    CarTierLevelFilter CarTierLevelFilter,
    bool AllowCarTierSwitch
)
{
    public static SkinsStoreScreenShowUIEntity ClearState(SkinsStoreTabFlag tab, Action clickCloseScreen) =>
        new(RestoreStateFlag.ClearState, tab, clickCloseScreen, CarTierLevelFilter.CreateAllTiers(), true);

    public static SkinsStoreScreenShowUIEntity ClearStateAtCarSkinsTab(Action clickCloseScreen) =>
        ClearState(SkinsStoreTabFlag.CarSkins, clickCloseScreen);

    /// <summary>For a race that asks for a class.</summary>
    public static SkinsStoreScreenShowUIEntity ClearStateAtCarSkinsTab(
        Action clickCloseScreen,
        CarTierLevel tierLevel,
        bool allowCarTierSwitch
    ) =>
        new(
            RestoreStateFlag.ClearState,
            SkinsStoreTabFlag.CarSkins,
            clickCloseScreen,
            CarTierLevelFilter.CreateOnlyTier(tierLevel),
            allowCarTierSwitch
        );

    public static SkinsStoreScreenShowUIEntity RestoreState() =>
        new(RestoreStateFlag.RestoreState, SkinsStoreTabFlag.CarSkins, null, CarTierLevelFilter.CreateAllTiers(), true);
}

public readonly record struct SkinsStoreScreenHideUIEntity(SaveStateFlag SaveStateFlag)
{
    /// <summary>The store is left for good.</summary>
    public static readonly SkinsStoreScreenHideUIEntity ClearStateEntity = new(SaveStateFlag.ClearState);

    /// <summary>The store will be back.</summary>
    public static readonly SkinsStoreScreenHideUIEntity SaveStateEntity = new(SaveStateFlag.SaveState);
}

/// <summary>One tab of the store. All are set up at once; one at a time is shown.</summary>
public interface ISkinsStoreScreenTab
{
    void Initialize(SkinsStoreScreen storeScreen);

    /// <summary>Without an action of its own, closing the tab leads to the one above it.</summary>
    void ShowWithCleanState(Action? clickClose);
    void ShowWithRestore();
    void Hide(SaveStateFlag saveStateFlag);
    void Click_CloseTab();
}
