namespace Slipline.Game.Presentation;

/// <summary>The rush at the edges of the picture at speed.</summary>
public sealed class RadialBlurFeature(ISystemFactory systems) : Feature(systems);
