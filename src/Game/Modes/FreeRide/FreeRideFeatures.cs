using Slipline.Game.Scoring;

namespace Slipline.Game.Modes.FreeRide;

/// <summary>The features of free rides and of test drives from the store.</summary>
public sealed class FreeRideUpdate_Feature(ISystemFactory systems)
    : RaceUpdateFeature(systems, beforeCars: typeof(FreeRideInfoFeature_Update));

public sealed class FreeRideFixedUpdate_Feature(ISystemFactory systems)
    : RaceFixedUpdateFeature(systems, beforeCars: typeof(CloseCallUIFeature_FixedUpdate));
