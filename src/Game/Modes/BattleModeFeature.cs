namespace Slipline.Game.Modes;

/// <summary>The battle against one opponent.</summary>
public sealed class BattleModeFeature(ISystemFactory systems) : Feature(systems);
