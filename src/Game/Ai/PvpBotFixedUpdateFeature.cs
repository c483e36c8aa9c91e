namespace Slipline.Game.Ai;

/// <summary>Opponents: hits, and what follows.</summary>
public sealed class PvpBotFixedUpdateFeature(ISystemFactory systems) : Feature(systems);
