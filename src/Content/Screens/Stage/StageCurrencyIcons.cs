using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Content.Screens;

/// <summary>The currency icons for screens that are shown without the game's static data.</summary>
public sealed class StageCurrencyIcons : ICurrencyIcons
{
    public Sprite FindCounterCurrency(CurrencyType currencyType) => FindCurrencyActiveIcon(currencyType);

    public Sprite FindCurrencyActiveIcon(CurrencyType currencyType) => (currencyType == CurrencyType.gems ? Icon.Gem : Icon.Coin).Sprite();
}
