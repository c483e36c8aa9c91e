using Slipline.Engine.Input;
using Slipline.Game.Economy;
using Slipline.Game.Ecs;
using Slipline.Game.Race;
using Slipline.Game.World.Traffic;

namespace Slipline;

/// <summary>One way to spend a free ride.</summary>
/// <param name="Road">Its place in the map selection.</param>
/// <param name="IsLazy">Asks no skill or no attention.</param>
public sealed record WayToDrive(string Name, int Road, TrafficDensityPreset Traffic, Func<Driver> Driver, bool IsLazy = false)
{
    private const int Coast = 0, Harbour = 3;

    public static readonly WayToDrive Good = new("Good: fast, and close past everybody", Coast, TrafficDensityPreset.Moderate, TrafficDriver.Good);
    public static readonly WayToDrive Careful = new("Careful: 115 km/h, with room to spare", Coast, TrafficDensityPreset.Moderate, TrafficDriver.Careful);

    public static readonly WayToDrive[] All =
    [
        Good,
        Good with { Name = "Good, in extreme traffic", Traffic = TrafficDensityPreset.Extreme },
        Careful,
        new("Full throttle through whatever comes", Coast, TrafficDensityPreset.Moderate, static () => new KeyHolder(Key.Up), IsLazy: true),
        new("Empty road, lane assist", Coast, TrafficDensityPreset.None, static () => new KeyHolder(Key.Up), IsLazy: true),
        new("Empty road, flat out and steered", Coast, TrafficDensityPreset.None, static () => new LaneDriver(GapFinder.Home), IsLazy: true),
        new("Turns on the spot", Harbour, TrafficDensityPreset.None, static () => new KeyHolder(Key.Up, Key.Left), IsLazy: true),
        new("Parked on the centre line", Coast, TrafficDensityPreset.Extreme, static () => new Relay(new LaneDriver(0, 30), 15, new KeyHolder(Key.Space)), IsLazy: true),
    ];
}

/// <summary>What the finish screen paid for a ride, and for what.</summary>
/// <param name="Seconds">Fewer than were planned if the car was wrecked.</param>
public readonly record struct RidePay(int Money, int ForClosePasses, int ForDrift, int ClosePasses, float Metres, float Seconds)
{
    /// <summary>From the garage and back, in the car that stands there. Nobody takes the pit stop that doubles the pay.</summary>
    public static RidePay Of(PlayedGame game, WayToDrive way, float seconds)
    {
        var purse = game.Get<MoneyController>();
        var before = purse.GetActualSoftCurrencyCount();
        game.Get<ITrafficPresetService>().SavePreset(TrafficSpeedPreset.Normal, way.Traffic);
        game.StartFreeRide(way.Road);
        var driven = game.Drive(way.Driver(), seconds);
        var scores = Contexts.sharedInstance.meta.Entities.ToArray();
        var pay = new RidePay(0,
            scores.Sum(static e => e is { isRewardForCloseCall: true, hasRewardValue: true } ? e.RewardValue : 0),
            scores.Sum(static e => e is { isRewardForDrift: true, hasRewardValue: true } ? e.RewardValue : 0),
            scores.Single(static e => e.isCloseCall).TotalCount, game.Player is { hasTravelDistance: true } car ? car.TravelDistance : 0, driven);
        game.EndRide();
        game.GoHome();
        return pay with { Money = purse.GetActualSoftCurrencyCount() - before };
    }
}
