using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Where one chooses what to do to a car.</summary>
public sealed class StoreModifyCarTab : UiComponent, ISkinsStoreScreenTab
{
    private Action? _customClickCloseAction;
    private SkinsStoreScreen _store = null!;

    public required ExtendedButton UpgradesButton { get; init; }
    public required ExtendedButton PaintButton { get; init; }

    public void Initialize(SkinsStoreScreen storeScreen)
    {
        _store = storeScreen;
        UpgradesButton.Clicked += _store.Click_ShowUpgradesTab;
        PaintButton.Clicked += _store.Click_ShowPaintTab;
        SceneObject.SetActive(false);
    }

    public void ShowWithCleanState(Action? clickClose)
    {
        _customClickCloseAction = clickClose;
        SceneObject.SetActive(true);
    }

    public void ShowWithRestore() => SceneObject.SetActive(true);

    public void Hide(SaveStateFlag saveStateFlag) => SceneObject.SetActive(false);

    public void Click_CloseTab()
    {
        if (_customClickCloseAction != null)
            _customClickCloseAction();
        else
            _store.Click_ShowCarSelectionTabFromModifyTab();
    }
}
