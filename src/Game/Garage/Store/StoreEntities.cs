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

/// <summary>Whether a tab is shown as it was left, or opens in its first state.</summary>
public enum RestoreStateFlag
{
    RestoreState = 0,
    ClearState = 1,
}

/// <summary>Whether a hidden tab keeps its tries because it will be restored, or discards them.</summary>
public enum SaveStateFlag
{
    SaveState = 0,
    ClearState = 1,
}

/// <param name="Tab">Used only with <see cref="RestoreStateFlag.ClearState"/>.</param>
/// <param name="ClickCloseScreen">Closes the store and shows the screen that opened it.</param>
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

    /// <summary>Shows only one class, for a race that requires it.</summary>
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
    /// <summary>Discards all tries and moves the camera back to the menu view.</summary>
    public static readonly SkinsStoreScreenHideUIEntity ClearStateEntity = new(SaveStateFlag.ClearState);

    /// <summary>Keeps all tries, for a store that will be restored.</summary>
    public static readonly SkinsStoreScreenHideUIEntity SaveStateEntity = new(SaveStateFlag.SaveState);
}

/// <summary>One tab of the store. All are initialised with the screen; one at a time is shown.</summary>
public interface ISkinsStoreScreenTab
{
    void Initialize(SkinsStoreScreen storeScreen);

    /// <summary>Without a close action, closing the tab shows the parent tab.</summary>
    void ShowWithCleanState(Action? clickClose);
    void ShowWithRestore();
    void Hide(SaveStateFlag saveStateFlag);
    void Click_CloseTab();
}
