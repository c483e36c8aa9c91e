namespace Slipline.Game.Ai;

/// <summary>Rates how well the player drives.</summary>
public sealed class DrivingPerfectFeature(ISystemFactory systems) : Feature(systems);
