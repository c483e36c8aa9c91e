namespace Slipline.Game.Modes.Battle;

/// <summary>The battle against one opponent.</summary>
public sealed class BattleModeFeature(ISystemFactory systems) : Feature(systems);
