namespace Slipline.Game.Scoring;

/// <summary>Reports the run to the missions at its end.</summary>
public sealed class MissionsFeature(ISystemFactory systems) : Feature(systems);
