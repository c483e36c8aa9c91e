namespace Slipline.Game.Modes;

/// <summary>The figures of a free ride on the screen.</summary>
public sealed class FreeRideInfoFeature_Update(ISystemFactory systems) : Feature(systems);
