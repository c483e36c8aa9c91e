namespace Slipline.Game.Events.Drift;

/// <summary>The drift event: its gates and points.</summary>
public sealed class DriftEventModeFeature_FixedUpdate(ISystemFactory systems) : Feature(systems);
