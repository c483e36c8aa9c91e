namespace Slipline.Game.Race;

public enum WinReason
{
    battle_win = 0,
    free_ride_exit = 1,
    free_ride_crashed = 2,
    elimination_race_win = 3,
    traffic_weave_time_finished = 4,
    drift_event_time_finished = 5,
}

public enum LoseReason
{
    crashed = 0,
    battle_lose = 1,
    elimination_race_lose = 2,
    traffic_weave_crashed = 3,
    drift_crashed = 4,
}

public static class WinLoseReasons
{
    /// <summary>Whether the car was wrecked. The crash is shown in slow motion, and a win like this sounds like a loss.</summary>
    public static bool IsWreck(this WinReason reason) => reason == WinReason.free_ride_crashed;

    /// <inheritdoc cref="IsWreck(WinReason)"/>
    public static bool IsWreck(this LoseReason reason) =>
        reason is LoseReason.crashed or LoseReason.traffic_weave_crashed or LoseReason.drift_crashed;
}
