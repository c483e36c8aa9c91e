using Slipline.Content.Cars;

namespace Slipline;

/// <summary>The pay of every driving style in one car, and violations of the promises in docs/balance.md.</summary>
public sealed record Earnings(PlayerCar Car, float Seconds, IReadOnlyDictionary<WayToDrive, RidePay> Pay)
{
    private const float FiveMinutes = 300,
        MaxShareForLaziness = 0.6f;
    private const float SoonestClass = 30,
        LatestClass = 90;

    /// <summary>The cheapest car of the next class.</summary>
    public PlayerCar? NextClass => CarList.All.Where(car => car.Class == Car.Class + 1).MinBy(static car => car.Price);

    /// <summary>For a player who saves all money, and drives half the time well and half like a beginner.</summary>
    public float MinutesToNextClass => NextClass!.Price / ((InFiveMinutes(WayToDrive.Good) + InFiveMinutes(WayToDrive.Beginner)) / 10);

    /// <summary>The car must be selected in the garage.</summary>
    /// <param name="rides">
    /// Of good drivers and of beginners, on which the promises rest: their pay varies by a factor of two with the traffic.
    /// </param>
    public static Earnings Measure(PlayedGame game, PlayerCar car, IEnumerable<WayToDrive> ways, float seconds, int rides) =>
        new(
            car,
            seconds,
            ways.ToDictionary(
                static way => way,
                way => MeanPay(game, way, seconds, way == WayToDrive.Good || way == WayToDrive.Beginner ? rides : 1)
            )
        );

    /// <summary>Violations that short rides reveal. Requires the good driving style; others are optional.</summary>
    public IEnumerable<string> Complaints()
    {
        var good = Pay[WayToDrive.Good];
        if (good.ForClosePasses * 2 <= good.Money)
            yield return $"{Car.Name}: close passes bring only {good.ForClosePasses} of {good.Money}.";
        if (InFiveMinutes(WayToDrive.Good) < FirstUpgrades.Max())
            yield return $"{Car.Name}: five good minutes do not pay a first upgrade.";
        foreach (var (way, pay) in Pay)
        {
            if (pay.Money <= 0)
                yield return $"{Car.Name}: \"{way.Name}\" pays nothing.";
            if (way.IsLazy && pay.Money > good.Money * MaxShareForLaziness)
                yield return $"{Car.Name}: \"{way.Name}\" pays {pay.Money}, good driving {good.Money}.";
        }
    }

    /// <summary>Violations that only full rides reveal.</summary>
    public IEnumerable<string> ComplaintsAboutThePace()
    {
        if (InFiveMinutes(WayToDrive.Beginner) * 2 < FirstUpgrades.Min())
            yield return $"{Car.Name}: two rides of a beginner buy nothing.";
        if (NextClass != null && MinutesToNextClass is < SoonestClass or > LatestClass)
            yield return $"{Car.Name}: the next class takes {MinutesToNextClass:0} minutes.";
    }

    private static RidePay MeanPay(PlayedGame game, WayToDrive way, float seconds, int count)
    {
        var rides = new List<RidePay>();
        for (var seed = 1; seed <= count; seed++)
        {
            RandomSource.Rules.Seed((ulong)seed);
            rides.Add(RidePay.Of(game, way, seconds));
        }
        return new(
            Mean(static r => r.Money),
            Mean(static r => r.ForClosePasses),
            Mean(static r => r.ClosePasses),
            Mean(static r => r.Wrecks)
        );

        int Mean(Func<RidePay, int> figure) => (int)Math.Round(rides.Average(figure));
    }

    private IEnumerable<int> FirstUpgrades => PlayerCar.SoldUpgrades.Select(stat => Car.UpgradePrices(stat)[0]);

    private float InFiveMinutes(WayToDrive way) => Pay[way].Money * FiveMinutes / Seconds;
}
