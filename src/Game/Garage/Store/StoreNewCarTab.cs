using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>The moment after a car is bought: prices and lists make room, and the car has the garage for itself.</summary>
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

    public void Click_CloseTab() => _store.ChangeTab(_store.CarSelectionTab, SaveStateFlag.ClearState, RestoreStateFlag.RestoreState);
}
