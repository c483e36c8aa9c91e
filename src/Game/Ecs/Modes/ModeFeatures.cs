/*
 * Composes the race modes, each from a pair of features: one for the frame and one for the physics
 * step. The two base classes hold the common systems, and a mode only names what differs. It
 * passes feature types rather than objects, through mode, beforeCars or afterCars, and lists
 * unwanted ones in without.
 */
using Slipline.Game.Driving;
using Slipline.Game.Modes;
using Slipline.Game.Presentation;
using Slipline.Game.Scoring;

namespace Slipline.Game.Ecs.Modes;

// What each mode runs in a frame and in a physics step.

public sealed class BattleGameUpdate_Feature(ISystemFactory systems) : RaceUpdateFeature(systems, mode: typeof(BattleModeFeature));

/// <summary>
/// Passes no extra type, so battles run the plain physics step. Their own rules are in the frame
/// feature only.
/// </summary>
public sealed class BattleGameFixedUpdate_Feature(ISystemFactory systems) : RaceFixedUpdateFeature(systems);

public sealed class EliminationRaceModeUpdate_Feature(ISystemFactory systems)
    : RaceUpdateFeature(systems, mode: typeof(EliminationModeFeature));

public sealed class EliminationRaceModeFixedUpdate_Feature(ISystemFactory systems) : RaceFixedUpdateFeature(systems);

/// <summary>Free ride, and test drives from the store.</summary>
public sealed class FreeRideUpdate_Feature(ISystemFactory systems)
    : RaceUpdateFeature(systems, beforeCars: typeof(FreeRideInfoFeature_Update));

public sealed class FreeRideFixedUpdate_Feature(ISystemFactory systems)
    : RaceFixedUpdateFeature(systems, beforeCars: typeof(CloseCallUIFeature_FixedUpdate));

public sealed class TrafficWeaveFeature(ISystemFactory systems) : RaceUpdateFeature(systems, mode: typeof(TrafficWeaveModeFeature));

public sealed class TrafficWeaveFeature_FixedUpdate(ISystemFactory systems)
    : RaceFixedUpdateFeature(systems, beforeCars: typeof(TrafficWeaveModeFeature_FixedUpdate));

/// <summary>
/// The one mode here that also takes features out: normal player racing and radial blur are left
/// out of its frame.
/// </summary>
public sealed class DriftEventFeature(ISystemFactory systems)
    : RaceUpdateFeature(systems, mode: typeof(DriftEventModeFeature), without: [typeof(PlayerCarRacingFeature), typeof(RadialBlurFeature)]);

/// <summary>
/// Its physics part goes in after the cars, unlike the parts of free ride and traffic weave, which
/// go in before them.
/// </summary>
public sealed class DriftEventFeature_FixedUpdate(ISystemFactory systems)
    : RaceFixedUpdateFeature(systems, afterCars: typeof(DriftEventModeFeature_FixedUpdate));

/// <summary>Straight onto a road, for whoever builds it.</summary>
public sealed class TestPlayUpdate_Feature(ISystemFactory systems) : RaceUpdateFeature(systems);

public sealed class TestPlayFixedUpdate_Feature(ISystemFactory systems) : RaceFixedUpdateFeature(systems);
