using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Race;

/// <summary>The player's money on the finish screen, so that he sees the reward arrive.</summary>
public sealed class FinishWallet : UiComponent
{
    private ICurrencyAggregator _currencies = null!;
    private IStringBuilderService _texts = null!;
    private int _shown;

    public required Label Amount { get; init; }

    /// <summary>Plays whenever the amount begins to grow.</summary>
    public required Timeline Filling { get; init; }

    private SoftCurrencyController Money => _currencies.FindCurrencyController(CurrencyType.money);

    public void SetDependencies(ICurrencyAggregator currencies, IStringBuilderService texts) => (_currencies, _texts) = (currencies, texts);

    public void Open()
    {
        Filling.ShowEnd();
        Write();
        Money.VisualSoftCurrencyCountChanged += Count;
    }

    public void Close() => Money.VisualSoftCurrencyCountChanged -= Count;

    private void Count()
    {
        if (Money.GetVisualSoftCurrencyCount() > _shown && !Filling.IsPlaying)
            _ = Filling.PlayFromStart();
        Write();
    }

    private void Write() =>
        Amount.SetText(_texts.CleanReusableSb.AppendInt_CommasBetweenThousands(_shown = Money.GetVisualSoftCurrencyCount()));
}
