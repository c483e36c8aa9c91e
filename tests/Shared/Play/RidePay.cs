using Slipline.Game.Economy;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Money from the finish screens for some time on the road, without the pit stop that doubles it.</summary>
public readonly record struct RidePay(int Money, int ForClosePasses, int ClosePasses, int Wrecks)
{
    /// <summary>Time from the end of one ride to the start of the next.</summary>
    private const float SecondsLostByAWreck = 20;

    /// <summary>In seconds. A ride that ends during its countdown has no finish screen.</summary>
    private const float ShortestRide = 6;

    /// <summary>Starts and ends in the garage. After a wreck, the remaining time is driven in another ride.</summary>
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
