namespace Slipline.Game.Scoring;

/// <summary>Shows close passes.</summary>
public sealed class CloseCallUIFeature_FixedUpdate(ISystemFactory systems) : Feature(systems);
