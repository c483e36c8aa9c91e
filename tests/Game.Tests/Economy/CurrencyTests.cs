/*
 * Covers soft currency bookkeeping and the fallback rules of price and reward variants. The
 * currency tests drive a small controller subclass over an in-memory store, loaded in the
 * constructor before any test body runs. The controller keeps an actual balance, a visual one that
 * catches up by animation, a count for the level and a lifetime total.
 */
using Slipline.Engine.Saving;
using Slipline.Game.Economy;
using Slipline.Game.Race;

namespace Slipline.Game.Tests.Economy;

public class CurrencyTests
{
    private const int StartingBalance = 1000;

    private readonly GameHost _host = TestGame.Create();
    private readonly ValueStore _values = new();
    private readonly Coins _coins;

    /// <summary>
    /// The store is empty, so loading yields the default balance of 1000.
    /// </summary>
    public CurrencyTests() => _host.Run((_coins = new Coins(new SecureSaveLoad(_values, new DefaultJsonParser()), _host)).LoadAsync());

    [Fact]
    public void Gains_are_counted_for_the_race_and_in_total()
    {
        _coins.ResetCountOnLevel();
        _coins.IncreaseSoftCurrency(100);
        // Doubling adds another 100 to the 100 gained, so the balance reaches 1200 before the 200
        // are spent.
        _coins.MultiplySoftCurrencyOnLevel(2);
        Assert.Equal(
            (200, 100, 100),
            (
                _coins.GetSoftCurrencyCountOnLevel(),
                _coins.GetSoftCurrencyCountOnLevelWithoutMultiplier(),
                _coins.GetSoftCurrencyCountOnLevelFromMultiplierOnly()
            )
        );
        _coins.DecreaseSoftCurrency(200);
        Assert.Equal(0, _coins.GetSoftCurrencyCountOnLevel());
        Assert.Equal(StartingBalance, _coins.GetActualSoftCurrencyCount());
        Assert.Equal(StartingBalance, _values.Get("coins", 0));
        // The lifetime total includes the starting balance, and spending does not lower it.
        Assert.Equal(StartingBalance + 200, _coins.GetLifetimeEarnedSoftCurrencyCount());
    }

    [Fact]
    public void Counters_run_to_the_exact_balance_even_while_it_changes()
    {
        // Odd and above 2^24, where a float holds only even whole numbers, so a counter that ended
        // on a float would miss it.
        const int beyondFloats = 20_000_001;
        _coins.IncreaseSoftCurrencyWithoutNotify(500);
        Assert.Equal(StartingBalance, _coins.GetVisualSoftCurrencyCount());
        // Left running on purpose, so that the balance changes while the first animation is under
        // way.
        var first = _coins.AnimateUpdateVisualToActualAsync(0.3f);
        _host.RunFrames(5);
        Assert.InRange(_coins.GetVisualSoftCurrencyCount(), StartingBalance + 1, StartingBalance + 499);

        _coins.IncreaseSoftCurrencyWithoutNotify(beyondFloats - _coins.GetActualSoftCurrencyCount());
        // With game time stopped, both animations must still finish.
        _host.Clock.TimeScale = 0;
        _host.Run(Task.WhenAll(first, _coins.AnimateUpdateVisualToActualAsync(0.3f)));
        Assert.Equal(beyondFloats, _coins.GetVisualSoftCurrencyCount());
    }

    [Fact]
    public void Missing_variants_fall_back_to_the_normal_one()
    {
        var price = new PriceConfigEntityAbVariants(new(500, CurrencyType.money), new(800, CurrencyType.gems));
        Assert.Equal((800, CurrencyType.gems), (price.GetPriceForAbVariant(1), price.GetPriceCurrencyForAbVariant(1)));
        Assert.Equal((500, 500), (price.GetPriceForAbVariant(5), price.GetPriceForAbVariant(-1)));

        CurrencyRewardConfigEntity[] rewards =
        [
            new(CurrencyType.gems, 10, GrantRewardConditionExtensions.All),
            new(CurrencyType.money, 300, []),
            new(CurrencyType.money, 400, []),
        ];
        Assert.Equal(300, rewards.GetFirstMoneyReward());
        // The slice holds only the gems reward, and without any money reward the result is 0.
        Assert.Equal(0, rewards[..1].GetFirstMoneyReward());

        var lists = new CurrencyRewardConfigEntitiesListAbVariants(new CurrencyRewardConfigEntitiesList(rewards));
        // Variant 1 gets a list that starts at the second reward; variant 2 was not set and falls
        // back to the base list.
        lists.SetAbVariant(rewards[1..], variant: 1);
        Assert.Equal((rewards[1], rewards[0]), (lists.GetAbVariant(1)[0], lists.GetAbVariant(2)[0]));
    }

    private sealed class Coins(ISecureSaveLoad saveLoad, GameHost host)
        : SoftCurrencyController(saveLoad, new TimeService(host.Clock, host.Tweens), host.Tasks)
    {
        public override string PersistentDataKey => "coins";
        public override int DefaultSoftCount => StartingBalance;
    }
}
