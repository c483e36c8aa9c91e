/*
 * Puts the drift mode's features into the shared race loops. The frame loop leaves out two
 * features, and the fixed loop places the drift mode after the cars.
 */
using Slipline.Game.Driving;
using Slipline.Game.Modes;
using Slipline.Game.Presentation;

namespace Slipline.Game.Events.Drift;

public sealed class DriftEventFeature(ISystemFactory systems)
    : RaceUpdateFeature(systems, mode: typeof(DriftEventModeFeature), without: [typeof(PlayerCarRacingFeature), typeof(RadialBlurFeature)]);

public sealed class DriftEventFeature_FixedUpdate(ISystemFactory systems)
    : RaceFixedUpdateFeature(systems, afterCars: typeof(DriftEventModeFeature_FixedUpdate));
