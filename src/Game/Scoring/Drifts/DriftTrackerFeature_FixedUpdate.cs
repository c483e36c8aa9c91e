/*
 * Registers the drift systems in the order in which their data flows: side, points, combo, end of
 * the drift, banking, total, cooldown, display.
 */
namespace Slipline.Game.Scoring;

/// <summary>Counts the points of a drift and its combos.</summary>
public sealed class DriftTrackerFeature_FixedUpdate : Feature
{
    public DriftTrackerFeature_FixedUpdate(ISystemFactory systems)
        : base(systems)
    {
        Add<UpdatePlayerDriftingSideSystem>();
        Add<IncreaseDriftTrackerPointsSystem>();
        Add<CheckDriftReadyForMultiplierComboSystem>();
        Add<RequestPerformMultiplierComboWhenPlayerChangeSideSystem>();
        Add<RequestPerformMultiplierComboWhenReadyForComboSystem>();
        Add<PerformDriftMultiplierComboSystem>();
        Add<CheckDriftExpirationToGrantCurrentPointsSystem>();
        Add<CheckPlayerHitWhileDriftToGrantCurrentPointsSystem>();
        // Follows both systems that set GrantRewardRequest, so a drift is banked in the step in
        // which it ends.
        Add<GrantDriftCurrentPointsSystem>();
        Add<CalculateDriftTrackerTotalPointsSystem>();
        // Follows the grant, so the points before the hit are banked before the tracker stops
        // scoring.
        Add<DeactivateDriftTrackerForTimeAfterPlayerHitSystem>();
        Add<ExpireDriftTrackerCooldownAfterPlayerHitSystem>();
        Add<UpdateDriftTrackerUISystem>();
    }
}
