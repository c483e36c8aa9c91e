namespace Slipline.Game.Scoring;

/// <summary>Counts close passes, and those in a row.</summary>
public sealed class CloseCallFeature_FixedUpdate(ISystemFactory systems) : Feature(systems);
