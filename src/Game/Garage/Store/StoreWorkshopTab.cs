using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>
/// A tab that sells changes to the selected car. It closes to the modify tab unless its opener gave another way out.
/// </summary>
public abstract class StoreWorkshopTab : UiComponent, ISkinsStoreScreenTab
{
    private SkinsStoreScreen _storeScreen = null!;
    private Action? _customClickCloseAction;

    public void Initialize(SkinsStoreScreen storeScreen)
    {
        _storeScreen = storeScreen;
        // The controls need their wake call before they are wired.
        SceneObject.SetActive(true);
        OnInitialize();
        SceneObject.SetActive(false);
    }

    public void ShowWithCleanState(Action? clickClose)
    {
        _customClickCloseAction = clickClose;
        SceneObject.SetActive(true);
        OnShow(RestoreStateFlag.ClearState);
    }

    public void ShowWithRestore()
    {
        SceneObject.SetActive(true);
        OnShow(RestoreStateFlag.RestoreState);
    }

    public void Hide(SaveStateFlag saveStateFlag)
    {
        OnHide(saveStateFlag);
        SceneObject.SetActive(false);
    }

    public void Click_CloseTab()
    {
        if (_customClickCloseAction != null)
            _customClickCloseAction();
        else
            _storeScreen.Click_ShowModifyCarTab();
    }

    protected void Click_OpenShop(CurrencyType currencyType) => _storeScreen.Click_OpenShopAtCurrencyTab(currencyType);

    protected abstract void OnInitialize();
    protected abstract void OnShow(RestoreStateFlag restoreStateFlag);

    protected virtual void OnHide(SaveStateFlag saveStateFlag) { }
}
