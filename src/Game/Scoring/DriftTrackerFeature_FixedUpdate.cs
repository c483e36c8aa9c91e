namespace Slipline.Game.Scoring;

/// <summary>Counts the points of a drift and its combos.</summary>
public sealed class DriftTrackerFeature_FixedUpdate(ISystemFactory systems) : Feature(systems);
