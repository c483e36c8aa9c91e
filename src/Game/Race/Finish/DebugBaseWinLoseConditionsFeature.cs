namespace Slipline.Game.Race;

/// <summary>Ways to force the end of a race during development: none so far.</summary>
public sealed class DebugBaseWinLoseConditionsFeature(ISystemFactory systems) : Feature(systems);
