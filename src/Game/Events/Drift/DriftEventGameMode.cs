/*
 * Fills the shared game mode classes with the drift event's types and values. DriftEventGSM joins
 * the initialisation, the analytics and the two update loops of a run, and the finish strategy
 * names the reasons for winning and losing.
 */
using Slipline.Game.App;
using Slipline.Game.Modes;
using Slipline.Game.Race;
using Slipline.Game.Services;

namespace Slipline.Game.Events.Drift;

public sealed class DriftEventGameMode(EventRunTravel travel, IDriftEventDataProvider config, IAdPlacementFactory placements)
    : WeeklyEventGameMode<DriftEventGSM>("drift_event", travel, config, placements)
{
    public override GameModeHash GameModeHash => GameModeHash.DriftEvent;
}

public sealed class DriftEventGSM(RaceServices services)
    : BaseGameModeGSM<DriftEventInitializeSystem, DriftEventAnalytics, DriftEventFeature, DriftEventFeature_FixedUpdate>(services);

public sealed class DriftEventAnalytics(IDrevantAnalytics analytics, IGameEventSaveData saveData, GameLifecycleContext lifecycle)
    : WeeklyEventAnalytics(DriftEvent.NameCode, analytics, saveData, lifecycle);

/// <summary>
/// DriftEventWinLoseConditionFactory puts the same win reason on the run, so change the two
/// together.
/// </summary>
public sealed class DriftEventBeforeFinishScreenStrategy(EventFinishSequence finish)
    : WeeklyEventBeforeFinishScreenStrategy(
        finish,
        WinReason.drift_event_time_finished,
        LoseReason.drift_crashed,
        "Lbl.Finish.Crashed",
        soundFadeSeconds: 0.3f
    );
