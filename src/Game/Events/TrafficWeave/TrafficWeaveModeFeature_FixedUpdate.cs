/*
 * Registers the fixed-step systems that score a weaving run, from hits and multipliers to the
 * current points.
 */
namespace Slipline.Game.Events.TrafficWeave;

/// <summary>The multipliers, hits and points of a weaving run.</summary>
public sealed class TrafficWeaveModeFeature_FixedUpdate : Feature
{
    public TrafficWeaveModeFeature_FixedUpdate(ISystemFactory systems)
        : base(systems)
    {
        Add<BlacklistBackgroundCarOnHitSystem>();
        Add<UpdateBlacklistCooldownSystem>();
        Add<UpdateComboMultiplier>();
        Add<UpdateRecentCloseCallMultiplier>();
        Add<UpdateSpeedMultiplier>();
        Add<DecreaseLifesOnPlayerHitSystem>();
        Add<DecreasePointsOnPlayerHitSystem>();
        // Placed after the three multiplier systems, which have thus run in this step before an
        // overtake is scored.
        Add<AddPointsOnBackgroundCarOvertakeSystem>();
        Add<ActualizeCurrentPointsSystem>();
    }
}
