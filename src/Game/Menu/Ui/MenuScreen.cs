/*
 * Shows the state of the selected car and leads to the other menu screens. Initialize wires the
 * buttons, and OnShown works out the texts from the services each time, so that a purchase or
 * upgrade made elsewhere appears on return. The ways out share one pattern: hide this screen, show
 * the next one, and give it an action that brings the menu back. SetDependencies must run before
 * either method.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

/// <summary>The menu in the garage: the player's car, and the buttons to races, store, upgrades and missions.</summary>
public sealed class MenuScreen : FullScreenUI, IOpenableAtShopCurrency
{
    private const float FadeDuration = 0.25f;

    private IGameModeSelectorUIService _modes = null!;
    private ITopBarButtonsService _topBar = null!;
    private IFullScreenUIService _ui = null!;
    private IPlayerCarSkinController _cars = null!;
    private IPlayerPerformancePoints _points = null!;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Button PlayButton { get; init; }
    public required Button StoreButton { get; init; }
    public required Button UpgradesButton { get; init; }
    public required OpenMissionsButton MissionsButton { get; init; }
    public required Button QuitButton { get; init; }
    public required Label CarName { get; init; }
    public required Label OwnedCars { get; init; }

    /// <summary>The performance points that upgrades can still add. The parent also holds the unit.</summary>
    public required Label PointsToGain { get; init; }

    /// <summary>Fades the menu in. It takes input at once, since it is shown without an animation, like other screens.</summary>
    public required Timeline Entrance { get; init; }

    /// <summary>The parent of the weekly events' button.</summary>
    public required RectTransform WeeklyEventsPivot { get; init; }

    public void SetDependencies(
        IGameModeSelectorUIService modes,
        ITopBarButtonsService topBar,
        IFullScreenUIService ui,
        IPlayerCarSkinController cars,
        IPlayerPerformancePoints points
    )
    {
        _modes = modes;
        _topBar = topBar;
        _ui = ui;
        _cars = cars;
        _points = points;
    }

    public override void Initialize()
    {
        PlayButton.Clicked += Play;
        StoreButton.Clicked += () => OpenStore(SkinsStoreTabFlag.CarSkins);
        UpgradesButton.Clicked += () => OpenStore(SkinsStoreTabFlag.CarUpgrade);
        MissionsButton.Button.Clicked += OpenMissions;
        QuitButton.IsQuit = true;
        QuitButton.Clicked += Host.Quit;
    }

    public override void OnShown()
    {
        // Guards the calls that need a selected car. Without one the name is empty, the upgrades
        // button is hidden and the gain is 0.
        var hasCar = _cars.HasSavedSelectedSkin();
        CarName.Text = hasCar ? _cars.GetSelectedSkinSettings().Config.CarGameName : "";
        UpgradesButton.SceneObject.SetActive(hasCar);
        OwnedCars.Text = $"{_cars.GetUnlockedSkinHashes().Length} / {_cars.GetSkinsCount()}";
        // With a maximum of 500 points and 420 at present the label reads +80. At the maximum the
        // difference is 0, and the parent is hidden so that the unit does not stand there alone.
        var toGain = hasCar ? _points.GetMaxPerformancePointsForSelectedCar() - _points.GetPerformancePointsForSelectedCar() : 0;
        PointsToGain.Text = $"+{toGain}";
        PointsToGain.SceneObject.Parent!.SetActive(toGain > 0);
        MissionsButton.UpdateView();
        _topBar.ShowSettingsButton(OpenSettings);
        Entrance.PlayFromStart(1).Forget();
    }

    /// <summary>
    /// Undoes ShowSettingsButton from OnShown. The top bar is shared with other screens, so the
    /// button would otherwise stay on it with this screen's action.
    /// </summary>
    public override void OnHidden() => _topBar.HideSettingsButton();

    /// <summary>
    /// The way back given to the shop only shows the menu, whereas CloseStore, CloseMissions and
    /// CloseSettings also hide the screen they return from.
    /// </summary>
    public void OpenShopAtCurrencyTab(CurrencyType currencyType)
    {
        _ui.InstantHide<MenuScreen>();
        _ui.ShowAsync<ShopScreen, ShopScreenUIEntity>(ShopScreenUIEntity.CreateAtCurrencyTab(_ui.InstantShow<MenuScreen>, currencyType))
            .Forget();
    }

    protected override UIAnimation CreateShowAnimation() => new FadeUIAnimation(CanvasGroup, 0, 1, FadeDuration);

    protected override UIAnimation CreateHideAnimation() => new FadeUIAnimation(CanvasGroup, 1, 0, FadeDuration);

    /// <summary>
    /// A race needs a car, so a player without a saved one is sent to the car skins in the store
    /// instead.
    /// </summary>
    private void Play()
    {
        if (_cars.HasSavedSelectedSkin())
            _modes.ShowUIFromMenu();
        else
            OpenStore(SkinsStoreTabFlag.CarSkins);
    }

    /// <summary>
    /// Serves the store and upgrades buttons as well as Play without a car; they differ just in the
    /// tab that opens first. CloseStore travels along as the way back.
    /// </summary>
    private void OpenStore(SkinsStoreTabFlag tab)
    {
        _ui.InstantHide<MenuScreen>();
        _ui.InstantShow<SkinsStoreScreen, SkinsStoreScreenShowUIEntity>(SkinsStoreScreenShowUIEntity.ClearState(tab, CloseStore));
    }

    private void CloseStore()
    {
        _ui.InstantHide<SkinsStoreScreen, SkinsStoreScreenHideUIEntity>(SkinsStoreScreenHideUIEntity.ClearStateEntity);
        _ui.InstantShow<MenuScreen>();
    }

    private void OpenMissions()
    {
        _ui.InstantHide<MenuScreen>();
        _ui.InstantShow<MissionsScreen, MissionsScreenShowUIEntity>(new(CloseMissions, MissionScreenTabType.DailyMissions));
    }

    private void CloseMissions()
    {
        _ui.InstantHide<MissionsScreen>();
        _ui.InstantShow<MenuScreen>();
    }

    /// <summary>
    /// Hiding comes first, so that OnHidden takes the settings button off the shared top bar before
    /// the next screen appears.
    /// </summary>
    private void OpenSettings()
    {
        _ui.InstantHide<MenuScreen>();
        _ui.InstantShow<SettingsScreen, SettingsScreenShowUIEntity>(new(CloseSettings));
    }

    private void CloseSettings()
    {
        _ui.InstantHide<SettingsScreen>();
        _ui.InstantShow<MenuScreen>();
    }
}
