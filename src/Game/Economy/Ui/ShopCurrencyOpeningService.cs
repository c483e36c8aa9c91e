using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>A screen that can open the shop where a currency is to be had.</summary>
public interface IOpenableAtShopCurrency
{
    void OpenShopAtCurrencyTab(CurrencyType currencyType);
}

/// <summary>Asks the screen that was shown last to open the shop; without one that can, nothing happens.</summary>
public interface IShopCurrencyOpeningService
{
    void OpenShopAtCurrencyTab(CurrencyType currencyType);
}

public sealed class ShopCurrencyOpeningService(IFullScreenUIService fullScreenUIService) : IShopCurrencyOpeningService
{
    public void OpenShopAtCurrencyTab(CurrencyType currencyType)
    {
        if (fullScreenUIService.TryFindShownUI<IOpenableAtShopCurrency>(out var screen))
            screen.OpenShopAtCurrencyTab(currencyType);
    }
}
