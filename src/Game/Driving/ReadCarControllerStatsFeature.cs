namespace Slipline.Game.Driving;

/// <summary>Per-frame readings from every car. Empty so far.</summary>
public sealed class ReadCarControllerStatsFeature(ISystemFactory systems) : Feature(systems);
