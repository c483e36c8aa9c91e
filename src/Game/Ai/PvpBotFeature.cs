namespace Slipline.Game.Ai;

/// <summary>Opponents: what they see, decide and do.</summary>
public sealed class PvpBotFeature(ISystemFactory systems) : Feature(systems);
