using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>The car store over the garage scene. Shows one tab at a time and owns the navigation between them.</summary>
public sealed class SkinsStoreScreen
    : FullScreenUIBase,
        IFullScreenShowableWithParam<SkinsStoreScreenShowUIEntity>,
        IFullScreenHideableWithParam<SkinsStoreScreenHideUIEntity>,
        IOpenableAtShopCurrency
{
    private const float FadeDuration = 0.2f;

    private IFullScreenUIService _ui = null!;
    private IOfferCatalogue _offers = null!;
    private IMenuCameraService _camera = null!;
    private ITopBarButtonsService _topBar = null!;
    private ISkinsStoreScreenTab? _currentTab;

    public event Action? onStoreShown;
    public event Action? onStoreHidden;

    public required CanvasGroup CanvasGroup { get; init; }
    public required StoreCarSelectionTab CarSelectionTab { get; init; }
    public required StoreModifyCarTab ModifyCarTab { get; init; }
    public required StoreCarUpgradesTab CarUpgradesTab { get; init; }
    public required StoreCarPaintTab CarPaintTab { get; init; }
    public required StoreRimsSelectionTab RimsSelectionTab { get; init; }
    public required StoreCarSuspensionTab CarSuspensionTab { get; init; }
    public required StoreNewCarTab NewCarTab { get; init; }

    public void SetDependencies(IFullScreenUIService ui, IMenuCameraService camera, ITopBarButtonsService topBar, IOfferCatalogue offers)
    {
        _ui = ui;
        _camera = camera;
        _topBar = topBar;
        _offers = offers;
    }

    public override void Initialize()
    {
        ISkinsStoreScreenTab[] tabs =
        [
            CarSelectionTab,
            ModifyCarTab,
            CarUpgradesTab,
            CarSuspensionTab,
            CarPaintTab,
            RimsSelectionTab,
            NewCarTab,
        ];
        foreach (var tab in tabs)
            tab.Initialize(this);
    }

    public void OnShown(SkinsStoreScreenShowUIEntity param)
    {
        var isFresh = param.RestoreStateFlag == RestoreStateFlag.ClearState;
        if (isFresh)
        {
            // Before the tab is shown, since a tab may choose a camera view of its own.
            _camera.OnEnterStore();
            _currentTab = FindTab(param.Tab);
            EnterTab(() =>
            {
                if (param.Tab == SkinsStoreTabFlag.CarSkins)
                    CarSelectionTab.ShowWithCleanState(param.ClickCloseScreen, param.CarTierLevelFilter, param.AllowCarTierSwitch);
                else
                    _currentTab.ShowWithCleanState(param.ClickCloseScreen);
            });
        }
        else
            _currentTab?.ShowWithRestore();
        _topBar.ShowBackButton<SkinsStoreScreen>(Click_Back);
        onStoreShown?.Invoke();
    }

    public void OnHidden(SkinsStoreScreenHideUIEntity param)
    {
        ExitCurrentTab(param.SaveStateFlag);
        _topBar.HideBackButton<SkinsStoreScreen>();
        onStoreHidden?.Invoke();
        if (param.SaveStateFlag == SaveStateFlag.ClearState)
            _camera.OnExitStore();
    }

    public void ChangeTab(ISkinsStoreScreenTab tab, SaveStateFlag saveStateFlag, RestoreStateFlag restoreStateFlag)
    {
        ExitCurrentTab(saveStateFlag);
        _currentTab = tab;
        EnterTab(() =>
        {
            if (restoreStateFlag == RestoreStateFlag.ClearState)
                tab.ShowWithCleanState(null);
            else
                tab.ShowWithRestore();
        });
    }

    /// <summary>Keeps the tried car while the player is in the modify tab.</summary>
    public void Click_ShowModifyTabFromCarSelectionTab() => ChangeTab(ModifyCarTab, SaveStateFlag.SaveState, RestoreStateFlag.ClearState);

    public void Click_ShowCarSelectionTabFromModifyTab() =>
        ChangeTab(CarSelectionTab, SaveStateFlag.ClearState, RestoreStateFlag.RestoreState);

    public void Click_ShowModifyCarTab() => ChangeTab(ModifyCarTab, SaveStateFlag.ClearState, RestoreStateFlag.ClearState);

    public void Click_ShowUpgradesTab() => ChangeTab(CarUpgradesTab, SaveStateFlag.ClearState, RestoreStateFlag.ClearState);

    public void Click_ShowPaintTab() => ChangeTab(CarPaintTab, SaveStateFlag.ClearState, RestoreStateFlag.ClearState);

    public void Click_ShowRimsSelection() => ChangeTab(RimsSelectionTab, SaveStateFlag.ClearState, RestoreStateFlag.ClearState);

    public void Click_ShowSuspensionTab() => ChangeTab(CarSuspensionTab, SaveStateFlag.ClearState, RestoreStateFlag.ClearState);

    public void ShowNewCar() => ChangeTab(NewCarTab, SaveStateFlag.SaveState, RestoreStateFlag.ClearState);

    public void Click_Back() => _currentTab?.Click_CloseTab();

    public void Click_OpenShopAtCurrencyTab(CurrencyType currencyType) => OpenShopAtCurrencyTab(currencyType);

    public void Click_OpenShopAtVipTab() => OpenShop(ShopScreenUIEntity.CreateAtVipTab(ReturnFromShop));

    public void OpenShopAtCurrencyTab(CurrencyType currencyType) =>
        OpenShop(ShopScreenUIEntity.CreateAtCurrencyTab(ReturnFromShop, currencyType));

    protected override UIAnimation CreateShowAnimation() => new FadeUIAnimation(CanvasGroup, 0, 1, FadeDuration);

    protected override UIAnimation CreateHideAnimation() => new FadeUIAnimation(CanvasGroup, 1, 0, FadeDuration);

    private ISkinsStoreScreenTab FindTab(SkinsStoreTabFlag tab) =>
        tab switch
        {
            SkinsStoreTabFlag.RimSkins => RimsSelectionTab,
            SkinsStoreTabFlag.Suspension => CarSuspensionTab,
            SkinsStoreTabFlag.CarPaint => CarPaintTab,
            SkinsStoreTabFlag.CarUpgrade => CarUpgradesTab,
            _ => CarSelectionTab,
        };

    /// <summary>Does nothing without offers: the refused price button already says how much is missing.</summary>
    private void OpenShop(ShopScreenUIEntity where)
    {
        if (!_offers.HasOffers)
            return;
        _ui.InstantHide<SkinsStoreScreen, SkinsStoreScreenHideUIEntity>(SkinsStoreScreenHideUIEntity.SaveStateEntity);
        _ui.ShowAsync<ShopScreen, ShopScreenUIEntity>(where).Forget();
    }

    private void ReturnFromShop() =>
        _ui.InstantShow<SkinsStoreScreen, SkinsStoreScreenShowUIEntity>(SkinsStoreScreenShowUIEntity.RestoreState());

    private void EnterTab(Action show)
    {
        _camera.DisableAutomaticRecentering();
        show();
        _camera.RecenterCamera();
    }

    private void ExitCurrentTab(SaveStateFlag saveStateFlag)
    {
        _currentTab?.Hide(saveStateFlag);
        if (saveStateFlag != SaveStateFlag.ClearState)
            return;
        _camera.EnableAutomaticRecentering();
        _camera.RecenterCamera();
    }
}
