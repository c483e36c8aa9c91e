namespace Slipline.Game.Economy;

/// <summary>A price button with one price, or with two that are paid together or not at all.</summary>
public sealed class DoublePriceButton : PriceButtonBase
{
    public IReadOnlyList<PriceView> SecondPrices { get; init; } = [];

    /// <summary>Shown between two prices.</summary>
    public IReadOnlyList<SceneObject> Between { get; init; } = [];

    /// <summary>Hidden while there is a second price, to make room for it.</summary>
    public IReadOnlyList<SceneObject> Captions { get; init; } = [];

    public void Subscribe(Action onSuccess, Action<CurrencyType> onFailure)
    {
        Subscribe(onSuccess);
        Refused += onFailure;
    }

    /// <summary>A second price of 0 or less is left out.</summary>
    public void SetPrices(CurrencyType firstCurrency, int firstPrice, CurrencyType secondCurrency, int secondPrice) =>
        Ask(new(firstPrice, firstCurrency), secondPrice > 0 ? new(secondPrice, secondCurrency) : null);

    protected override void Ask(PriceConfigEntity first, PriceConfigEntity? second)
    {
        foreach (var between in Between)
            between.SetActive(second != null);
        foreach (var caption in Captions)
            caption.SetActive(second == null);
        foreach (var view in SecondPrices)
        {
            if (second != null)
                view.Show(second);
            else
                view.Hide();
        }
        base.Ask(first, second);
    }
}
