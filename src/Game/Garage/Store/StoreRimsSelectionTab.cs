/*
 * Two adapters, one for rims and one for tyre looks, take turns in a single recycling list and
 * share one pool of cards. The current adapter also supplies the selector, so trying, buying and
 * saving act on whichever list is open. Each of these steps ends by redrawing the name, state
 * holders and visible cards. SetDependencies must run before initialisation, which already uses
 * the selectors and the instantiator.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Lists the rims or the tyre looks, tries the chosen one on the selected car, and sells it for that car.</summary>
public sealed class StoreRimsSelectionTab : StoreWorkshopTab
{
    private const int PooledCards = 7;

    private IRimSkinSelector _rimSelector = null!;
    private IWheelSkinSelector _wheelSelector = null!;
    private IMenuCameraService _camera = null!;
    private ISceneObjectInstantiator _instantiator = null!;
    private StoreSkinRecycleViewAdapter _rimsAdapter = null!;
    private StoreSkinRecycleViewAdapter _wheelsAdapter = null!;
    private StoreSkinRecycleViewAdapter _currentAdapter = null!;

    /// <summary>In the order of the segments.</summary>
    private enum SkinType
    {
        Rims = 0,
        Wheels = 1,
    }

    public required Template<PlayerSkinUICard> SkinUICardTemplate { get; init; }
    public required IRecycleView SkinsRecycleView { get; init; }
    public required ISegmentButtonsBlock SkinTypeSegments { get; init; }
    public required Label SkinName { get; init; }

    /// <summary>Parent of the buttons and the state holders.</summary>
    public required UiComponent Actions { get; init; }
    public required ExtendedButton SelectSkinButton { get; init; }
    public required DoublePriceButton BuySkinForPriceButton { get; init; }
    public required SceneObject SkinLockedHolder { get; init; }
    public required SceneObject SkinUnlockedSelectedHolder { get; init; }
    public required SceneObject SkinUnlockedNotSelectedHolder { get; init; }

    /// <summary>
    /// Follows _currentAdapter, so the same call reaches another selector once the list has been
    /// switched.
    /// </summary>
    private ISkinSelector Selector => _currentAdapter.Selector;

    public void SetDependencies(
        IRimSkinSelector rimSelector,
        IWheelSkinSelector wheelSelector,
        IMenuCameraService camera,
        ISceneObjectInstantiator instantiator
    )
    {
        _rimSelector = rimSelector;
        _wheelSelector = wheelSelector;
        _camera = camera;
        _instantiator = instantiator;
    }

    public void Click_TrySkinAtIndex(int skinIndex)
    {
        // Choosing the card that is already selected moves the keys' focus to the actions. The try
        // and the redraw below still run.
        if (skinIndex == Selector.GetSelectionSkinIndexForSelectedCar())
            StoreCard.GoOnTo(Actions);
        Selector.TrySkinAtIndex(skinIndex);
        UpdateSelectedSkinAndCardsInfo();
    }

    protected override void OnInitialize()
    {
        BuySkinForPriceButton.Subscribe(Click_BuySkinForPrice, Click_OpenShop);
        SelectSkinButton.Clicked += Click_SelectUnlockedSkin;
        SkinTypeSegments.onSelectionChanged += OnSkinTypeSelectionChanged;
        var pool = StoreSkinRecycleViewAdapter.CreatePool("store.skins", _instantiator, SkinUICardTemplate, PooledCards);
        _rimsAdapter = new(pool, _rimSelector);
        _wheelsAdapter = new(pool, _wheelSelector);
        _rimsAdapter.onClickCarSkinCardAtIndex += Click_TrySkinAtIndex;
        _wheelsAdapter.onClickCarSkinCardAtIndex += Click_TrySkinAtIndex;
        // Sets _currentAdapter, without which Selector would fail on null.
        InitializeRecycleView(SkinType.Rims);
    }

    protected override void OnShow(RestoreStateFlag restoreStateFlag)
    {
        if (restoreStateFlag == RestoreStateFlag.ClearState)
        {
            _camera.EnterRimsCameraAngle();
            // Selecting without an event keeps OnSkinTypeSelectionChanged from running, so the
            // rims adapter is attached by hand on the next line. A restore skips this block and
            // stays on the list that was open.
            SkinTypeSegments.ForceSelectAtIndexWithoutNotify((int)SkinType.Rims);
            InitializeRecycleView(SkinType.Rims);
        }
        ShowSelectedRecycleView();
    }

    protected override void OnHide(SaveStateFlag saveStateFlag)
    {
        if (saveStateFlag == SaveStateFlag.ClearState)
        {
            _camera.ExitRimsCameraAngle();
            // Both selectors are cleared, whichever list is open. When state is saved the tries
            // survive, and only the list is hidden.
            _rimSelector.DiscardTrySkin();
            _wheelSelector.DiscardTrySkin();
        }
        SkinsRecycleView.HideView();
    }

    /// <summary>Called after the button has taken the price.</summary>
    private void Click_BuySkinForPrice()
    {
        Selector.UnlockTrySkinForPrice();
        // Buying also fits the skin: the tried skin is unlocked first, then saved as the selected
        // one by the same path as an owned skin.
        Click_SelectUnlockedSkin();
    }

    private void Click_SelectUnlockedSkin()
    {
        Selector.TrySaveTrySkinAsSelected();
        UpdateSelectedSkinAndCardsInfo();
    }

    private void OnSkinTypeSelectionChanged(int segment)
    {
        // This has to come before the adapter changes. Going from rims to segment 1, Selector
        // still means the rims here, so the rim try is dropped; after InitializeRecycleView it
        // would mean the tyre looks.
        Selector.DiscardTrySkin();
        SkinsRecycleView.HideView();
        InitializeRecycleView((SkinType)segment);
        ShowSelectedRecycleView();
    }

    private void InitializeRecycleView(SkinType type)
    {
        _currentAdapter = type == SkinType.Rims ? _rimsAdapter : _wheelsAdapter;
        SkinsRecycleView.Initialize(_currentAdapter);
    }

    private void ShowSelectedRecycleView()
    {
        // A negative index means there is no entry to highlight, so the list opens plainly. Index
        // 0 is a real entry and is highlighted.
        if (Selector.GetSelectionSkinIndexForSelectedCar() is var index and >= 0)
            SkinsRecycleView.ShowViewAndHighlightElement(index);
        else
            SkinsRecycleView.ShowView();
        UpdateSelectedSkinAndCardsInfo();
    }

    private void UpdateSelectedSkinAndCardsInfo()
    {
        var skin = Selector.CalculateSelectedUIEntity();
        SkinName.Text = skin.Name;
        SkinLockedHolder.SetActive(skin.IsLocked);
        SkinUnlockedNotSelectedHolder.SetActive(skin.IsUnlockedAndSelectionNotSaved);
        SkinUnlockedSelectedHolder.SetActive(skin.IsUnlockedAndSelectionSaved);
        // An unlocked skin leaves the button's previous price untouched.
        if (skin.IsLocked)
            BuySkinForPriceButton.SetPrice(skin.UnlockPriceCurrency, skin.UnlockPrice);
        // Reaches only the cards now on screen; others are filled when they scroll into view.
        _currentAdapter.UpdateShownCardsInfo();
    }
}
