/*
 * Plugs the mode's per-frame and fixed-step systems into the shared race features, the latter
 * ahead of the cars.
 */
using Slipline.Game.Modes;

namespace Slipline.Game.Events.TrafficWeave;

public sealed class TrafficWeaveFeature(ISystemFactory systems) : RaceUpdateFeature(systems, mode: typeof(TrafficWeaveModeFeature));

public sealed class TrafficWeaveFeature_FixedUpdate(ISystemFactory systems)
    : RaceFixedUpdateFeature(systems, beforeCars: typeof(TrafficWeaveModeFeature_FixedUpdate));
