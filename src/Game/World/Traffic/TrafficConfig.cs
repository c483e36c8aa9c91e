namespace Slipline.Game.World.Traffic;

/// <summary>The traffic of one place.</summary>
public sealed record TrafficConfig;
