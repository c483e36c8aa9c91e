namespace Slipline.Game.World.Scenery;

/// <summary>Trains beside the road.</summary>
public sealed class TrainFeature(ISystemFactory systems) : Feature(systems);
