using Slipline.Game.Race;

namespace Slipline.Game.Modes;

/// <summary>The numbers and names are reported.</summary>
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

/// <summary>What a pause does to the time of the race.</summary>
public enum GameTimeAction
{
    Nothing = 0,
    Pause = 1,
}

/// <summary>One way to play: it leads into its races and out of them.</summary>
public interface IGameMode
{
    GameModeHash GameModeHash { get; }

    /// <summary>How many times the reward is paid after a pit stop.</summary>
    float RV_RewardMultiplier => 2;

    GameModeFinishScreenUIEntity LoseScreenUIEntity { get; }
    GameModeFinishScreenUIEntity WinScreenUIEntity { get; }

    /// <summary>Shows the mode's own way to choose what to race.</summary>
    Task EnterModeAsync();

    GameTimeAction GetTimeActionOnPause() => GameTimeAction.Pause;

    /// <summary>The player ends the race from the pause.</summary>
    Task EndGameAsync();
    Task GoHomeAsync();
    Task ReplayGameAsync() => Task.CompletedTask;
    Task NextGameAsync() => Task.CompletedTask;
}
