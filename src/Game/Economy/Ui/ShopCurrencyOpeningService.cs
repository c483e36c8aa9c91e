using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>A screen that can open the shop at the offers for a currency.</summary>
public interface IOpenableAtShopCurrency
{
    void OpenShopAtCurrencyTab(CurrencyType currencyType);
}

/// <summary>Opens the shop through the latest shown screen that can. Does nothing if there is none.</summary>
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
