/*
 * Binds the campaign race to the shared update and fixed-update features, with
 * EliminationModeFeature as its mode.
 */
namespace Slipline.Game.Modes.Campaign;

public sealed class EliminationRaceModeUpdate_Feature(ISystemFactory systems)
    : RaceUpdateFeature(systems, mode: typeof(EliminationModeFeature));

public sealed class EliminationRaceModeFixedUpdate_Feature(ISystemFactory systems) : RaceFixedUpdateFeature(systems);
