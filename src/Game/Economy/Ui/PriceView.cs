using System.Globalization;
using Slipline.Engine.Ui;

namespace Slipline.Game.Economy;

/// <summary>One price on a button, with the icon of its currency.</summary>
public sealed record PriceView(SceneObject Holder, CurrencyIcon Icon, Label Amount)
{
    public void Show(PriceConfigEntity price)
    {
        Holder.SetActive(true);
        Icon.Show(price.CurrencyType);
        Amount.Text = price.Price.ToString("n0", CultureInfo.InvariantCulture);
    }

    public void Hide() => Holder.SetActive(false);
}
