using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Race;

/// <summary>
/// Shows the player's balance of one currency on the finish screen. Rewards fly to it as icons, and it counts up when
/// they arrive.
/// </summary>
public sealed class FinishWallet : UiComponent, IUpdate
{
    private const float CountSeconds = 0.65f;

    private ICurrencyAggregator _currencies = null!;
    private IFlyingCurrencyService _flights = null!;
    private IStringBuilderService _texts = null!;
    private Tween? _counting;
    private int _shown;

    /// <summary>The balance after the flights started so far. Null while the screen is closed.</summary>
    private int? _expected;

    public required CurrencyType Currency { get; init; }
    public required Label Amount { get; init; }
    public required RectTransform Icon { get; init; }

    /// <summary>The parent of the reward holders. A flight starts at the one of its currency.</summary>
    public required SceneObject Rewards { get; init; }

    /// <summary>Plays while the balance counts up.</summary>
    public required Timeline Filling { get; init; }

    private int Balance => _currencies.FindCurrencyController(Currency).GetActualSoftCurrencyCount();

    public void SetDependencies(ICurrencyAggregator currencies, IFlyingCurrencyService flights, IStringBuilderService texts)
    {
        _currencies = currencies;
        _flights = flights;
        _texts = texts;
    }

    public void Open()
    {
        Filling.ShowEnd();
        _expected = Balance;
        Write(Balance);
    }

    public void Close()
    {
        _expected = null;
        _counting?.Kill();
        _flights.ClearAllFlyingCurrencies();
    }

    // Polled, so that all rewards paid in one frame make one flight.
    public void Update()
    {
        if (_expected is not { } expected || Balance == expected)
            return;
        _expected = Balance;
        var reward = Rewards.GetAllInChildren<CurrencyRewardHolder>().FirstOrDefault(holder => holder.CurrencyType == Currency);
        if (reward == null || Balance < expected)
            CountUp();
        else
            _flights
                .AnimateCurrencyStraightFlyAsync(Currency, Balance - expected, reward.GetCurrencyIconPosition(), Icon.Position, CountUp)
                .Forget();
    }

    private void CountUp()
    {
        if (_expected is not { } to)
            return;
        var from = _shown;
        _counting?.Kill();
        _counting = Host.Tweens.Play(
            Tween.Between(0f, 1f, CountSeconds, share => Write(from + (int)Math.Round((double)(to - from) * share))).For(SceneObject)
        );
        Filling.Restart();
    }

    private void Write(int amount)
    {
        _shown = amount;
        Amount.SetText(_texts.CleanReusableSb.AppendInt_CommasBetweenThousands(amount));
    }
}
