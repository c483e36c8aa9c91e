namespace Slipline.Game.Race;

/// <summary>The place for development aids that end a race of any mode. It has none yet.</summary>
public sealed class DebugBaseWinLoseConditionsFeature(ISystemFactory systems) : Feature(systems);
