/*
 * A clean show plays the ceremony from its start, while a restore jumps to its end so that it is
 * not played twice. Continue and closing take the same path back to the car selection tab.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>Celebrates a bought car: hides the lists and prices, and shows only the car and its name.</summary>
public sealed class StoreNewCarTab : UiComponent, ISkinsStoreScreenTab
{
    private SkinsStoreScreen _store = null!;

    public required Button ContinueButton { get; init; }
    public required Timeline Ceremony { get; init; }

    public void Initialize(SkinsStoreScreen storeScreen)
    {
        _store = storeScreen;
        ContinueButton.Clicked += Click_CloseTab;
        SceneObject.SetActive(false);
    }

    /// <summary>
    /// The close action is ignored.
    /// </summary>
    public void ShowWithCleanState(Action? clickClose)
    {
        SceneObject.SetActive(true);
        Ceremony.PlayFromStart().Forget();
    }

    public void ShowWithRestore()
    {
        SceneObject.SetActive(true);
        Ceremony.ShowEnd();
    }

    public void Hide(SaveStateFlag saveStateFlag) => SceneObject.SetActive(false);

    /// <summary>
    /// Car selection is restored, not reset, so it comes back as it was left.
    /// </summary>
    public void Click_CloseTab() => _store.ChangeTab(_store.CarSelectionTab, SaveStateFlag.ClearState, RestoreStateFlag.RestoreState);
}
