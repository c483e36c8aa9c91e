namespace Slipline.Game.Modes.Campaign;

/// <summary>The race that the last one leaves at each mark.</summary>
public sealed class EliminationModeFeature(ISystemFactory systems) : Feature(systems);
