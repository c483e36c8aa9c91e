namespace Slipline.Game.Scoring;

/// <summary>The drift event: its clock, its end, its screen.</summary>
public sealed class DriftEventModeFeature(ISystemFactory systems) : Feature(systems);
