using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>Shows below a price how much money is still missing, as a text and as a bar of the part that the player has.</summary>
public sealed class MissingMoneyLabel : Component
{
    private ILocalizationProvider _localization = null!;

    public required DoublePriceButton Button { get; init; }
    public required Label Label { get; init; }
    public required IProgressBar Saved { get; init; }

    public void SetDependencies(ILocalizationProvider localization) => _localization = localization;

    protected override void OnWake()
    {
        Button.Refreshed += Show;
        Show();
    }

    private void Show()
    {
        var missing = Button.GetMissingCount();
        if (missing <= 0)
            return;
        Saved.SetProgress01(1 - missing / (float)Button.GetPriceIn(Button.GetFirstInsufficientCurrency()));
        var format = _localization.TryLocalize(TextLocalizer.GameTable, "Store.NotEnoughMoney", out var text) ? text : "{0}";
        Label.Text = string.Format(CultureInfo.InvariantCulture, format, missing.ToString("n0", CultureInfo.InvariantCulture));
    }
}
