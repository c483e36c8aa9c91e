/*
 * Runs battles on the shared race features, handing BattleModeFeature to the update as its mode.
 */
namespace Slipline.Game.Modes.Battle;

public sealed class BattleGameUpdate_Feature(ISystemFactory systems) : RaceUpdateFeature(systems, mode: typeof(BattleModeFeature));

public sealed class BattleGameFixedUpdate_Feature(ISystemFactory systems) : RaceFixedUpdateFeature(systems);
