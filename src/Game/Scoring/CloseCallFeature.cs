namespace Slipline.Game.Scoring;

/// <summary>Forgets passed cars that are about to end.</summary>
public sealed class CloseCallFeature(ISystemFactory systems) : Feature(systems);
