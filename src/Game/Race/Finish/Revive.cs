/*
 * Decides whether a revive is offered by asking a list of rules, of which one satisfied rule is
 * enough. The service has the factory construct its rules once, when it is created itself, and
 * HasRevive asks them on each call. The rule in the list accepts a crashed free ride that has
 * covered the configured distance.
 */
using Slipline.Game.Config;
using Slipline.Game.Services;

namespace Slipline.Game.Race;

/// <summary>Decides whether the player is offered to continue after a race has ended for this reason.</summary>
public interface IReviveApplicableService
{
    bool HasRevive(WinReason winReason);
}

public interface IReviveApplicableRule
{
    bool IsSatisfied(WinReason winReason);
}

public interface IReviveApplicableRuleFactory
{
    IReviveApplicableRule Create<TRule>()
        where TRule : class, IReviveApplicableRule;
}

public sealed class ReviveApplicableRuleFactory(ISceneObjectInstantiator instantiator) : IReviveApplicableRuleFactory
{
    public IReviveApplicableRule Create<TRule>()
        where TRule : class, IReviveApplicableRule => instantiator.Construct<TRule>();
}

public sealed class ReviveApplicableService(IReviveApplicableRuleFactory rules) : IReviveApplicableService
{
    /// <summary>
    /// A new rule takes part only if it is added to this array. Implementing the interface is not
    /// enough.
    /// </summary>
    private readonly IReviveApplicableRule[] _rules = [rules.Create<ReviveWhenEnoughTravelDistanceInFreeDriveRule>()];

    public bool HasRevive(WinReason winReason) => _rules.Any(rule => rule.IsSatisfied(winReason));
}

public sealed class ReviveWhenEnoughTravelDistanceInFreeDriveRule(IStaticDataProvider staticData, IPlayerCarAnalyticsService playerCar)
    : IReviveApplicableRule
{
    /// <summary>
    /// The reason is tested first, so the distance and the setting are read only after a free ride
    /// crash. A distance equal to the setting is enough.
    /// </summary>
    public bool IsSatisfied(WinReason winReason) =>
        winReason == WinReason.free_ride_crashed
        && playerCar.GetTravelDistance() >= staticData.GetFloat(StaticDataKeys.TravelDistanceForRevive);
}
