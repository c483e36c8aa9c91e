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
