using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>
/// Lists the cars by class. A tapped car appears in the garage at once, and its stats are compared with the player's car.
/// </summary>
public sealed partial class StoreCarSelectionTab : UiComponent, ISkinsStoreScreenTab
{
    private const int PooledCards = 7;
    private const float TurnSeconds = 0.7f;

    /// <summary>The "all classes" segment comes before those of the classes.</summary>
    private const int AllTiers = 0;

    private IPlayerCarSelector _selector = null!;
    private IPlayerCarLoader _loader = null!;
    private IPlayerCustomizationService _customization = null!;
    private IDrevantAnalytics _analytics = null!;
    private IRemoteConfigService _remoteConfig = null!;
    private IFullScreenUIService _ui = null!;
    private RecycleViewAdapterForStoreCarSkins _list = null!;

    private SkinsStoreScreen _storeScreen = null!;
    private Action? _customClickCloseAction;
    private CarTierLevelFilter _selectedCarTierLevelFilter = CarTierLevelFilter.CreateAllTiers();
    private bool _allowCarTierSwitch = true;
    private bool _isSelectedCarLoading;

    public required Template<PlayerCarSkinUICard> CarSkinUICardTemplate { get; init; }
    public required IRecycleView SkinCarsRecycleView { get; init; }
    public required ISegmentButtonsBlock CarTierSegmentButtonsBlock { get; init; }

    /// <summary>Parent of the buttons. The keys' focus moves to the first active one.</summary>
    public required UiComponent Actions { get; init; }
    public required ExtendedButton SelectSkinButton { get; init; }
    public required ExtendedButton ModifyCarButton { get; init; }
    public required DoublePriceButton BuySkinForPriceButton { get; init; }
    public required ExtendedButton BuyVipSkinButton { get; init; }
    public required ExtendedButton EnterPreviewModeButton { get; init; }
    public required TestDriveButton TestDriveButton { get; init; }

    public void SetDependencies(
        IPlayerCarSelector selector,
        IPlayerCarLoader loader,
        IPlayerCustomizationService customization,
        IDrevantAnalytics analytics,
        IRemoteConfigService remoteConfig,
        IFullScreenUIService ui,
        RecycleViewAdapterForStoreCarSkins list
    )
    {
        _selector = selector;
        _loader = loader;
        _customization = customization;
        _analytics = analytics;
        _remoteConfig = remoteConfig;
        _ui = ui;
        _list = list;
    }

    public void Initialize(SkinsStoreScreen storeScreen)
    {
        _storeScreen = storeScreen;
        SceneObject.SetActive(true);
        TestDriveButton.Initialize();
        BuySkinForPriceButton.Subscribe(Click_BuySkinForPrice, Click_OpenShop_CurrencyTab);
        BuyVipSkinButton.Clicked += Click_OpenShop_VipTab;
        EnterPreviewModeButton.Clicked += () => Click_EnterPreviewModeScreenAsync().Forget();
        SelectSkinButton.Clicked += Click_SelectUnlockedSkin;
        ModifyCarButton.Clicked += Click_ShowModifyCarTab;
        _list.Initialize(CarSkinUICardTemplate, PooledCards);
        _list.onClickCarSkinCardAtIndex += Click_TrySkinAtIndex;
        SkinCarsRecycleView.Initialize(_list);
        CarTierSegmentButtonsBlock.onSelectionChanged += OnCarTierSelectionChanged;
        LiverySegmentButtonsBlock.onSelectionChanged += OnLiverySelectionChanged;
        LiverySegmentButtonsBlock.onClickedOnSelected += _ => StoreCard.GoOnTo(Actions);
        SceneObject.SetActive(false);
    }

    public void ShowWithCleanState(Action? clickClose) => ShowWithCleanState(clickClose, CarTierLevelFilter.CreateAllTiers());

    public void ShowWithCleanState(Action? clickClose, CarTierLevelFilter filter, bool allowCarTierSwitch = true) =>
        Show(RestoreStateFlag.ClearState, clickClose, filter, allowCarTierSwitch);

    public void ShowWithRestore() => Show(RestoreStateFlag.RestoreState, null, _selectedCarTierLevelFilter, _allowCarTierSwitch);

    public void Hide(SaveStateFlag saveStateFlag)
    {
        if (saveStateFlag == SaveStateFlag.ClearState)
        {
            _customization.DiscardCustomizationTry(_selector.GetSelectedSkinHash(), CustomizationType.Livery);
            _selector.FinishSelectionWithResetTrySkin();
        }
        else
            _selector.FinishSelectionWithSaveTrySkin();
        SkinCarsRecycleView.HideView();
        _isSelectedCarLoading = false;
        SceneObject.SetActive(false);
        _selector.onStartSpawnCar -= OnStartSpawnCar;
        _selector.onFinishSpawnCar -= OnFinishSpawnCar;
    }

    public void Click_CloseTab() => _customClickCloseAction?.Invoke();

    public void Click_TrySkinAtIndex(int carIndex)
    {
        // Before the car changes: a livery try discarded later would be taken off the next car.
        if (carIndex != _selector.GetSelectedSkinLocalIndex())
            _customization.DiscardCustomizationTry(_selector.GetSelectedSkinHash(), CustomizationType.Livery);
        else
            StoreCard.GoOnTo(Actions);
        if (_selector.TrySkinAtIndex(carIndex))
            UpdateSelectedCarAndCardsInfo();
    }

    public void Click_SelectUnlockedSkin()
    {
        if (_selector.TrySaveSkinSelection())
            UpdateSelectedCarAndCardsInfo();
    }

    /// <summary>Called after the button has taken the price.</summary>
    public void Click_BuySkinForPrice()
    {
        var car = _selector.CalculateSelectedCarUIEntity();
        var isCarToBuy = car is { IsLocked: true, HasPrice: true };
        if (isCarToBuy && !_selector.TryBuySkinForPrice())
            return;
        var isLiveryTaken = TryBuySelectedLivery();
        if (isLiveryTaken && !car.IsLocked)
            _selector.TrySaveSkinSelection();
        UpdateLiveryBlock();
        UpdateSelectedCarAndCardsInfo();
        if (isCarToBuy)
            _storeScreen.ShowNewCar();
    }

    public void Click_ShowModifyCarTab() => _storeScreen.Click_ShowModifyTabFromCarSelectionTab();

    public void Click_OpenShop_CurrencyTab(CurrencyType currencyType) => _storeScreen.Click_OpenShopAtCurrencyTab(currencyType);

    public void Click_OpenShop_VipTab() => _storeScreen.Click_OpenShopAtVipTab();

    public async Task Click_EnterPreviewModeScreenAsync()
    {
        await Task.WhenAll(
            _ui.HideAsync<SkinsStoreScreen, SkinsStoreScreenHideUIEntity>(SkinsStoreScreenHideUIEntity.SaveStateEntity),
            _ui.HideAsync<CurrenciesScreenWithTopBar>(),
            _ui.ShowAsync<MenuCarPreviewScreen>()
        );
        _analytics.ReportCarPreview(_selector.GetSelectedSkinHash());
    }

    private void Show(RestoreStateFlag restoreStateFlag, Action? clickClose, CarTierLevelFilter filter, bool allowCarTierSwitch)
    {
        _customClickCloseAction = clickClose ?? _customClickCloseAction;
        (_isSelectedCarLoading, _allowCarTierSwitch) = (false, allowCarTierSwitch);
        SceneObject.SetActive(true);
        // First, so that the car counts as loading if the selection starts another load.
        _selector.onStartSpawnCar += OnStartSpawnCar;
        _selector.onFinishSpawnCar += OnFinishSpawnCar;
        _selector.StartSelection();
        CarTierSegmentButtonsBlock.SceneObject.SetActive(allowCarTierSwitch);
        CarTierSegmentButtonsBlock.ForceSelectAtIndexWithoutNotify(filter.HasTierLevel ? (int)filter.TierLevel + 1 : AllTiers);
        SetFilter(filter);
        if (restoreStateFlag == RestoreStateFlag.ClearState)
        {
            EnsureSelectedCarMatchesTierFilter();
            ShowViewAndTryHighlightSelectedSkin();
        }
        else
            SkinCarsRecycleView.ShowView();
        UpdateLiveryBlock();
        UpdateSelectedCarAndCardsInfo();
    }

    private void OnCarTierSelectionChanged(int segment)
    {
        SetFilter(
            segment == AllTiers ? CarTierLevelFilter.CreateAllTiers() : CarTierLevelFilter.CreateOnlyTier((CarTierLevel)(segment - 1))
        );
        ShowViewAndTryHighlightSelectedSkin();
        UpdateSelectedCarAndCardsInfo();
    }

    private void SetFilter(CarTierLevelFilter filter)
    {
        _selectedCarTierLevelFilter = filter;
        SkinCarsRecycleView.HideView();
        _list.SetCarTierLevelFilter(filter);
    }

    private void EnsureSelectedCarMatchesTierFilter()
    {
        if (_list.GetElementCount() == 0 || _list.FindRecycleViewElementIndexBySkinIndex(_selector.GetSelectedSkinLocalIndex()) >= 0)
            return;
        _selector.TrySkinAtIndex(_list.FindFirstFilteredSkinIndex());
    }

    private void ShowViewAndTryHighlightSelectedSkin()
    {
        if (_list.GetElementCount() == 0)
            return;
        SkinCarsRecycleView.ShowViewAndHighlightElement(
            _selectedCarTierLevelFilter.HasTierLevel
                ? 0
                : Math.Max(0, _list.FindRecycleViewElementIndexBySkinIndex(_selector.GetSelectedSkinLocalIndex()))
        );
    }

    private void OnStartSpawnCar()
    {
        _isSelectedCarLoading = true;
        HideNavigationButtons();
        Host.Scenes.FindInScenes<Turntable>()?.ShowBestSide(TurnSeconds);
    }

    private void OnFinishSpawnCar()
    {
        _isSelectedCarLoading = false;
        UpdateLiveryBlock();
        UpdateCarInfo();
    }
}
