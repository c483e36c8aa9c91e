/*
 * Composes battle mode from its initializer, analytics and two update features; the base does the
 * rest.
 */
using Slipline.Game.App;

namespace Slipline.Game.Modes.Battle;

public sealed class BattleModeGSM(RaceServices services)
    : BaseGameModeGSM<BattleModeGameInitializeSystem, BattleGameModeAnalytics, BattleGameUpdate_Feature, BattleGameFixedUpdate_Feature>(
        services
    );
