namespace Slipline.Game.Events.Drift;

/// <summary>The drift event: its clock, its end, its screen.</summary>
public sealed class DriftEventModeFeature(ISystemFactory systems) : Feature(systems);
