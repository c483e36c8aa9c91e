using Slipline.Content.Cars;
using Slipline.Game.Economy;

namespace Slipline.Content.Tests.App;

/// <summary>A short version of the benchmark "balance".</summary>
public sealed class BalanceTests
{
    [Fact]
    public void A_new_player_can_buy_something_and_no_lazy_way_pays_like_good_driving()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var car = CarList.All[0];
        Assert.InRange(
            game.Get<MoneyController>().GetActualSoftCurrencyCount(),
            PlayerCar.SoldUpgrades.Min(stat => car.UpgradePrices(stat)[0]),
            CarList.All[1].Price / 4
        );
        var earnings = Earnings.Measure(
            game,
            car,
            [WayToDrive.Good, .. WayToDrive.All.Where(static way => way.IsLazy)],
            seconds: 80,
            rides: 5
        );
        Assert.Equal("", string.Join('\n', earnings.Complaints()));
    }
}
