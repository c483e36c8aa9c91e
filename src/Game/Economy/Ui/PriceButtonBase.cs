/*
 * Sells for one or two prices and keeps one of two buttons active, depending on whether the
 * balances cover them. Ask stores the prices, shows the first, refreshes the buttons and, while
 * the component is live, listens to the controllers of the currencies involved; enabling and
 * disabling start and stop the same listening. A press leads to Buy, which takes the money and
 * calls the owner, or to Refuse, which reports the lacking currency. SetDependencies must come
 * before a price is set, as each check looks up its controller there.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>
/// A button that sells something. If the player can pay, a press takes the money and then calls the owner. If not, the button
/// shakes and reports the missing currency.
/// </summary>
public abstract class PriceButtonBase : Component
{
    private const float CountDuration = 0.3f;

    private readonly List<SoftCurrencyController> _heard = [];
    private ICurrencyAggregator _currencies = null!;
    private PriceConfigEntity? _first;
    private PriceConfigEntity? _second;
    private Action? _onSuccess;

    /// <summary>Raised when the price or the player's balance has changed.</summary>
    public event Action? Refreshed;

    protected event Action<CurrencyType>? Refused;

    /// <summary>Whether the button takes the money. If not, its owner does.</summary>
    public bool ProcessCurrencyDecrease { get; init; } = true;
    public bool ShakeOnNotEnoughCurrency { get; init; } = true;

    /// <summary>Exactly one of the two is shown.</summary>
    public required ExtendedButton AffordableButton { get; init; }
    public required ExtendedButton NotAffordableButton { get; init; }

    public required IReadOnlyList<PriceView> FirstPrices { get; init; }

    public int Price => _first?.Price ?? 0;
    public CurrencyType Currency => _first?.CurrencyType ?? CurrencyType.undefined;

    public void SetDependencies(ICurrencyAggregator currencies) => _currencies = currencies;

    public void Subscribe(Action onSuccess) => _onSuccess += onSuccess;

    public void SetPrice(CurrencyType currency, int price) => Ask(new(price, currency), null);

    public bool IsCurrencyEnough() => GetFirstInsufficientCurrency() == CurrencyType.undefined;

    /// <summary>Undefined if the player can pay.</summary>
    public CurrencyType GetFirstInsufficientCurrency()
    {
        // Without a price nothing is lacking, so the button counts as affordable and a press calls
        // the owner without taking money.
        if (_first == null)
            return CurrencyType.undefined;
        // Two prices in the same currency must be covered together: with 300 and 200 the player
        // needs 500, though a balance of 300 would pass each check alone.
        var first = _first.Price + (_second?.CurrencyType == _first.CurrencyType ? _second.Price : 0);
        if (!Has(_first.CurrencyType, first))
            return _first.CurrencyType;
        return _second != null && !Has(_second.CurrencyType, _second.Price) ? _second.CurrencyType : CurrencyType.undefined;
    }

    /// <summary>How much of the first insufficient currency the player still needs; 0 if the balance is enough.</summary>
    public int GetMissingCount()
    {
        var currency = GetFirstInsufficientCurrency();
        // Uses the sum of both prices in that currency: prices of 300 and 200 against a balance of
        // 350 give 150.
        return currency == CurrencyType.undefined
            ? 0
            : GetPriceIn(currency) - _currencies.FindCurrencyController(currency).GetActualSoftCurrencyCount();
    }

    public int GetPriceIn(CurrencyType currency) =>
        (_first?.CurrencyType == currency ? _first.Price : 0) + (_second?.CurrencyType == currency ? _second.Price : 0);

    protected virtual void Ask(PriceConfigEntity first, PriceConfigEntity? second)
    {
        // Drops the controllers of the old prices first, or their changes would go on refreshing
        // this button.
        StopListening();
        (_first, _second) = (first, second);
        foreach (var view in FirstPrices)
            view.Show(first);
        Refresh();
        if (IsLive)
            Listen();
    }

    protected override void OnWake()
    {
        AffordableButton.Clicked += Buy;
        NotAffordableButton.Clicked += Refuse;
    }

    protected override void OnEnabled()
    {
        Refresh();
        Listen();
    }

    protected override void OnDisabled() => StopListening();

    private void Buy()
    {
        // Checks the balance again at the press, so that neither price is taken unless both are
        // covered.
        if (!IsCurrencyEnough())
        {
            Refuse();
            return;
        }
        if (ProcessCurrencyDecrease)
        {
            Take(_first);
            Take(_second);
        }
        _onSuccess?.Invoke();
    }

    private void Refuse()
    {
        if (ShakeOnNotEnoughCurrency)
            NotAffordableButton.Shake();
        Refused?.Invoke(GetFirstInsufficientCurrency());
    }

    private void Take(PriceConfigEntity? price)
    {
        // A missing or free price leaves its controller untouched.
        if (price is not { Price: > 0 })
            return;
        var controller = _currencies.FindCurrencyController(price.CurrencyType);
        controller.DecreaseSoftCurrencyWithoutNotify(price.Price);
        // The actual balance has already dropped; the visible count follows over this duration,
        // and the owner is called without waiting for it.
        controller.AnimateUpdateVisualToActualAsync(CountDuration).Forget();
    }

    private void Refresh()
    {
        var isEnough = IsCurrencyEnough();
        AffordableButton.SceneObject.SetActive(isEnough);
        NotAffordableButton.SceneObject.SetActive(!isEnough);
        Refreshed?.Invoke();
    }

    private void Listen()
    {
        ListenTo(_first);
        ListenTo(_second);
    }

    private void ListenTo(PriceConfigEntity? price)
    {
        // Two prices in one currency share a controller, which is heard just once; otherwise each
        // change would refresh twice. The var pattern matches whatever is found and only names the
        // controller.
        if (price == null || _currencies.FindCurrencyController(price.CurrencyType) is var controller && _heard.Contains(controller))
            return;
        controller.ActualSoftCurrencyCountChanged += Refresh;
        _heard.Add(controller);
    }

    private void StopListening()
    {
        // Goes by the controllers heard, not by the current prices, so it can run at any time and
        // a second call does nothing.
        foreach (var controller in _heard)
            controller.ActualSoftCurrencyCountChanged -= Refresh;
        _heard.Clear();
    }

    private bool Has(CurrencyType currency, int count) => _currencies.FindCurrencyController(currency).IsActualSoftCurrencyEnough(count);
}
