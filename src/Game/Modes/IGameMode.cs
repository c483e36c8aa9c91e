using Slipline.Game.Race;

namespace Slipline.Game.Modes;

/// <summary>Analytics reports contain the numbers and names, so these must not change.</summary>
public enum GameModeHash
{
    Campaign = 0,
    FreeRide = 1,
    Battle = 2,
    TrafficWeaveEvent = 3,
    DriftEvent = 4,
    TestDrive = 100,
    TestPlayMode = 1000,
}

/// <summary>The effect of a pause on the time scale.</summary>
public enum GameTimeAction
{
    Nothing = 0,
    Pause = 1,
}

/// <summary>A game mode. It controls the way from the menu into its races and back.</summary>
public interface IGameMode
{
    GameModeHash GameModeHash { get; }

    /// <summary>The multiplier of the reward after a pit stop.</summary>
    float RV_RewardMultiplier => 2;

    GameModeFinishScreenUIEntity LoseScreenUIEntity { get; }
    GameModeFinishScreenUIEntity WinScreenUIEntity { get; }

    /// <summary>Shows the mode's selection screen.</summary>
    Task EnterModeAsync();

    GameTimeAction GetTimeActionOnPause() => GameTimeAction.Pause;

    /// <summary>Ends the race from the pause screen.</summary>
    Task EndGameAsync();

    /// <summary>Whether a race that is ended from the pause screen is lost, without a result or pay.</summary>
    bool IsLostWhenEnded => false;

    Task GoHomeAsync();
    Task ReplayGameAsync() => Task.CompletedTask;
    Task NextGameAsync() => Task.CompletedTask;
}
