using Slipline.Game.App;
using Slipline.Game.Race;

namespace Slipline.Game.Modes.TestPlay;

/// <summary>An empty road for whoever builds cars and maps. There is no way out of it but to close the window.</summary>
public sealed class TestPlayGameMode(IGsmStateFactory gsmStateFactory, RaceServices services) : IGameMode
{
    public GameModeHash GameModeHash => GameModeHash.TestPlayMode;
    public GameModeFinishScreenUIEntity LoseScreenUIEntity =>
        new(FinishLabelType.RaceFinish, GoToMenuButtonAvailability.noButton, NextGameButtonType.none);
    public GameModeFinishScreenUIEntity WinScreenUIEntity => LoseScreenUIEntity;

    public Task EnterModeAsync() => gsmStateFactory.Create<TestPlayGSM>().OnEnterAsync();

    /// <summary>There is nothing to end, so the drive goes on.</summary>
    public Task EndGameAsync()
    {
        services.Time.SetTimeScale(1);
        services.FadeCarSoundIn();
        return services.ShowDrivingAsync();
    }

    public Task GoHomeAsync() => Task.CompletedTask;
}
