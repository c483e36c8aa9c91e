namespace Slipline.Game.Ai;

/// <summary>Opponents find a way past obstacles.</summary>
public sealed class AdvancedPathfindFeature(ISystemFactory systems) : Feature(systems);
