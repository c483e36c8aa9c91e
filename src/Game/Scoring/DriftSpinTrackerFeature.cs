namespace Slipline.Game.Scoring;

/// <summary>Counts spins.</summary>
public sealed class DriftSpinTrackerFeature(ISystemFactory systems) : Feature(systems);
