using Slipline.Game.Economy;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>What the finish screens paid for some time on the road. Nobody takes the pit stop that doubles it.</summary>
public readonly record struct RidePay(int Money, int ForClosePasses, int ClosePasses, int Wrecks)
{
    /// <summary>From the end of one ride to the start of the next.</summary>
    private const float SecondsLostByAWreck = 20;

    /// <summary>A ride that ends during its countdown has no finish screen.</summary>
    private const float ShortestRide = 6;

    /// <summary>From the garage and back, in the car that stands there. Whoever wrecks it starts again with the time that is left.</summary>
    public static RidePay Of(PlayedGame game, WayToDrive way, float seconds)
    {
        var purse = game.Get<MoneyController>();
        var (before, forClosePasses, closePasses, wrecks) = (purse.GetActualSoftCurrencyCount(), 0, 0, 0);
        game.Get<ITrafficPresetService>().SavePreset(TrafficSpeedPreset.Normal, way.Traffic);
        for (; seconds > ShortestRide; seconds -= SecondsLostByAWreck)
        {
            game.StartFreeRide(way.Road);
            seconds -= game.Drive(way.Driver(), seconds);
            var scores = Contexts.sharedInstance.meta.Entities;
            forClosePasses += scores.Sum(static score =>
                score is { isRewardForCloseCall: true, hasRewardValue: true } ? score.RewardValue : 0
            );
            closePasses += scores.Single(static score => score.isCloseCall).TotalCount;
            if (!game.EndRide())
                wrecks++;
            game.GoHome();
        }
        return new(purse.GetActualSoftCurrencyCount() - before, forClosePasses, closePasses, wrecks);
    }
}
