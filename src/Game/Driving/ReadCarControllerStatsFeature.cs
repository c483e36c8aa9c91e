namespace Slipline.Game.Driving;

/// <summary>What is read from every car once a frame: nothing so far.</summary>
public sealed class ReadCarControllerStatsFeature(ISystemFactory systems) : Feature(systems);
