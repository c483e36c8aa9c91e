/*
 * Sets a picture to the sprite found for a currency; SetDependencies must run before the first
 * Show, as the icons are null until then.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Economy;

/// <summary>The icon of a currency beside an amount.</summary>
public sealed class CurrencyIcon : UiComponent
{
    private ICurrencyIcons _icons = null!;

    public required Image Picture { get; init; }

    public void SetDependencies(ICurrencyIcons icons) => _icons = icons;

    public void Show(CurrencyType currencyType) => Picture.Sprite = _icons.FindCurrencyActiveIcon(currencyType);
}
