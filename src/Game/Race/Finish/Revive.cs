using Slipline.Game.Config;
using Slipline.Game.Services.Analytics;

namespace Slipline.Game.Race;

/// <summary>Whether the player may go on after this end.</summary>
public interface IReviveApplicableService
{
    bool HasRevive(WinReason winReason);
}

public interface IReviveApplicableRule
{
    bool IsSatisfied(WinReason winReason);
}

public sealed class ReviveApplicableService(IStaticDataProvider staticData, IPlayerCarAnalyticsService playerCar) : IReviveApplicableService
{
    private readonly IReviveApplicableRule[] _rules = [new ReviveWhenEnoughTravelDistanceInFreeDriveRule(staticData, playerCar)];

    public bool HasRevive(WinReason winReason) => _rules.Any(rule => rule.IsSatisfied(winReason));
}

public sealed class ReviveWhenEnoughTravelDistanceInFreeDriveRule(IStaticDataProvider staticData, IPlayerCarAnalyticsService playerCar) : IReviveApplicableRule
{
    public bool IsSatisfied(WinReason winReason) =>
        winReason == WinReason.free_ride_crashed && playerCar.GetTravelDistance() >= staticData.GetFloat(StaticDataKeys.TravelDistanceForRevive);
}
