namespace Slipline.Game.Ai;

/// <summary>Opponents near the player: whether they collide, and whether he sees through them.</summary>
public sealed class NearPlayerFeature(ISystemFactory systems) : Feature(systems);
