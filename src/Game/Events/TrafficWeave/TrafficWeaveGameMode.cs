/*
 * Connects the event to the shared game mode, race, analytics and finish-screen code, almost
 * wholly through type and constructor arguments. TrafficWeaveGSM names the initialize system, the
 * analytics and the two features with which a race of this mode runs.
 */
using Slipline.Game.App;
using Slipline.Game.Modes;
using Slipline.Game.Race;
using Slipline.Game.Services;

namespace Slipline.Game.Events.TrafficWeave;

public sealed class TrafficWeaveGameMode(EventRunTravel travel, ITrafficWeaveEventDataProvider config, IAdPlacementFactory placements)
    : WeeklyEventGameMode<TrafficWeaveGSM>("traffic_weave_mode", travel, config, placements)
{
    public override GameModeHash GameModeHash => GameModeHash.TrafficWeaveEvent;
}

public sealed class TrafficWeaveGSM(RaceServices services)
    : BaseGameModeGSM<TrafficWeaveInitializeSystem, TrafficWeaveAnalytics, TrafficWeaveFeature, TrafficWeaveFeature_FixedUpdate>(services);

public sealed class TrafficWeaveAnalytics(IDrevantAnalytics analytics, IGameEventSaveData saveData, GameLifecycleContext lifecycle)
    : WeeklyEventAnalytics(TrafficWeaveEvent.NameCode, analytics, saveData, lifecycle);

/// <summary>
/// The base class compares for equality with these two reasons, so a run that ends for another
/// reason is not handled here.
/// </summary>
public sealed class TrafficWeaveBeforeFinishScreenStrategy(EventFinishSequence finish)
    : WeeklyEventBeforeFinishScreenStrategy(
        finish,
        WinReason.traffic_weave_time_finished,
        LoseReason.traffic_weave_crashed,
        "Lbl.Finish.MajCras",
        soundFadeSeconds: 2
    );
