/*
 * Checks a button that asks for two prices at once, against real currency controllers in a small
 * container. The constructor builds the button through the container's instantiator, which
 * supplies its dependencies, and subscribes to both outcomes, which end up as words in _told. A
 * case then sets the prices, fills the balances, presses the button and compares the answer and
 * what is left.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Injection;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Foundation;

namespace Slipline.Content.Tests.Screens;

public class PriceButtonTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly Container _container;
    private readonly DoublePriceButton _button;
    private readonly List<string> _told = [];

    public PriceButtonTests()
    {
        _container = Container.Build(
            _host,
            static bind =>
            {
                NullService.BindAll(bind);
                bind.Single<ContainerSceneObjectInstantiator>();
                bind.Single<SessionOnlySaveLoad>();
                // Bound as itself, too, because the test resolves the concrete controller to fill
                // and read the balance.
                bind.Single<MoneyController>().AndItself();
                bind.Single<GemsController>().AndItself();
                bind.Single<PerformancePointsController>().AndItself();
                bind.Single<XPController>().AndItself();
                bind.Single<CurrencyAggregator>();
                bind.Single<StageCurrencyIcons>();
            }
        );
        _container
            .Resolve<ISceneObjectInstantiator>()
            .InstantiateWithDependencies(
                new Template(
                    "Shop",
                    () =>
                    {
                        var canvas = Canvas.Create("Shop");
                        Parts.PriceButton("", out var button).Transform.SetParent(canvas.Transform);
                        button.Subscribe(() => _told.Add("bought"), missing => _told.Add($"no {missing}"));
                        return canvas.SceneObject;
                    }
                )
            );
        _button = _host.Scenes.FindInScenes<DoublePriceButton>()!;
    }

    /// <summary>
    /// The first price is always 1000 money. With 1200 money, 1000 and 500 could each be paid
    /// alone, but not their sum of 1500, so nothing is taken. With 5 gems for a price of 10, the
    /// 1000 money must stay as well. A second price of 0 doesn't stand in the way.
    /// </summary>
    [Theory]
    [InlineData(1200, 0, CurrencyType.money, 500, "no money", 1200, 0)]
    [InlineData(1500, 0, CurrencyType.money, 500, "bought", 0, 0)]
    [InlineData(1000, 5, CurrencyType.gems, 10, "no gems", 1000, 5)]
    [InlineData(1000, 10, CurrencyType.gems, 10, "bought", 0, 0)]
    [InlineData(1000, 0, CurrencyType.gems, 0, "bought", 0, 0)]
    public void Two_prices_are_paid_together_or_not_at_all(
        int money,
        int gems,
        CurrencyType second,
        int secondPrice,
        string answer,
        int moneyLeft,
        int gemsLeft
    )
    {
        var (wallet, purse) = (_container.Resolve<MoneyController>(), _container.Resolve<GemsController>());
        _button.SetPrices(CurrencyType.money, 1000, second, secondPrice);
        // The button updates with the balance.
        wallet.IncreaseSoftCurrency(money);
        purse.IncreaseSoftCurrency(gems);
        _host.RunFrames(2);

        // Exactly one of the two buttons may be usable, and that is the one pressed next.
        Assert.NotEqual(_button.AffordableButton.IsUsable, _button.NotAffordableButton.IsUsable);
        (_button.AffordableButton.IsUsable ? _button.AffordableButton : _button.NotAffordableButton).Submit();
        // One press gives one answer: either the purchase or the currency that is missing.
        Assert.Equal([answer], _told);
        Assert.Equal((moneyLeft, gemsLeft), (wallet.GetActualSoftCurrencyCount(), purse.GetActualSoftCurrencyCount()));
    }
}
