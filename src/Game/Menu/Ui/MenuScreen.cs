using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Garage.Store;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

/// <summary>The player's car by name, and the ways on from the garage.</summary>
public sealed class MenuScreen : FullScreenUI
{
    private const float FadeDuration = 0.25f;

    private IGameModeSelectorUIService _modes = null!;
    private ITopBarButtonsService _topBar = null!;
    private IFullScreenUIService _ui = null!;
    private IPlayerCarSkinController _cars = null!;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Button PlayButton { get; init; }
    public required Button StoreButton { get; init; }
    public required Label CarName { get; init; }

    /// <summary>The event of the week hangs its button here.</summary>
    public required RectTransform WeeklyEventsPivot { get; init; }

    public void SetDependencies(IGameModeSelectorUIService modes, ITopBarButtonsService topBar, IFullScreenUIService ui, IPlayerCarSkinController cars) =>
        (_modes, _topBar, _ui, _cars) = (modes, topBar, ui, cars);

    public override void Initialize()
    {
        PlayButton.Clicked += _modes.ShowUIFromMenu;
        StoreButton.Clicked += OpenStore;
    }

    public override void OnShown()
    {
        CarName.Text = _cars.GetSelectedSkinSettings().Config.CarGameName;
        _topBar.ShowSettingsButton(OpenSettings);
    }

    public override void OnHidden() => _topBar.HideSettingsButton();

    protected override UIAnimation CreateShowAnimation() => new FadeUIAnimation(CanvasGroup, 0, 1, FadeDuration);
    protected override UIAnimation CreateHideAnimation() => new FadeUIAnimation(CanvasGroup, 1, 0, FadeDuration);

    private void OpenStore()
    {
        _ui.InstantHide<MenuScreen>();
        _ui.InstantShow<SkinsStoreScreen, SkinsStoreScreenShowUIEntity>(SkinsStoreScreenShowUIEntity.ClearStateAtCarSkinsTab(CloseStore));
    }

    private void CloseStore()
    {
        _ui.InstantHide<SkinsStoreScreen, SkinsStoreScreenHideUIEntity>(SkinsStoreScreenHideUIEntity.ClearStateEntity);
        _ui.InstantShow<MenuScreen>();
    }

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
