/*
 * This is a plain menu tab: each button hands over to a method of the store screen, which does the
 * switching. Its only state besides the store is the close action, which a clean show replaces,
 * even with null, and a restore keeps. Initialize must run once, before any other call.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Leads to the upgrades, paint, rims and suspension tabs.</summary>
public sealed class StoreModifyCarTab : UiComponent, ISkinsStoreScreenTab
{
    private Action? _customClickCloseAction;
    private SkinsStoreScreen _store = null!;

    public required ExtendedButton UpgradesButton { get; init; }
    public required ExtendedButton PaintButton { get; init; }
    public required ExtendedButton RimsStoreButton { get; init; }
    public required ExtendedButton SuspensionButton { get; init; }

    public void Initialize(SkinsStoreScreen storeScreen)
    {
        _store = storeScreen;
        UpgradesButton.Clicked += _store.Click_ShowUpgradesTab;
        PaintButton.Clicked += _store.Click_ShowPaintTab;
        RimsStoreButton.Clicked += _store.Click_ShowRimsSelection;
        SuspensionButton.Clicked += _store.Click_ShowSuspensionTab;
        SceneObject.SetActive(false);
    }

    public void ShowWithCleanState(Action? clickClose)
    {
        _customClickCloseAction = clickClose;
        SceneObject.SetActive(true);
    }

    public void ShowWithRestore() => SceneObject.SetActive(true);

    /// <summary>
    /// The flag makes no difference, as the tab holds no tries to discard.
    /// </summary>
    public void Hide(SaveStateFlag saveStateFlag) => SceneObject.SetActive(false);

    public void Click_CloseTab()
    {
        // Without a custom action, closing returns to car selection.
        if (_customClickCloseAction != null)
            _customClickCloseAction();
        else
            _store.Click_ShowCarSelectionTabFromModifyTab();
    }
}
