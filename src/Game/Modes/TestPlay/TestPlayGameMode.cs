using Slipline.Game.App;
using Slipline.Game.Race;

namespace Slipline.Game.Modes.TestPlay;

/// <summary>An empty road for testing cars and maps. It ends when the window is closed.</summary>
public sealed class TestPlayGameMode(IGsmStateFactory gsmStateFactory, RaceServices services) : IGameMode
{
    public GameModeHash GameModeHash => GameModeHash.TestPlayMode;
    public GameModeFinishScreenUIEntity LoseScreenUIEntity =>
        new(FinishLabelType.RaceFinish, GoToMenuButtonAvailability.noButton, NextGameButtonType.none);
    public GameModeFinishScreenUIEntity WinScreenUIEntity => LoseScreenUIEntity;

    public Task EnterModeAsync() => gsmStateFactory.Create<TestPlayGSM>().OnEnterAsync();

    /// <summary>Continues the drive, since there is no menu to return to.</summary>
    public Task EndGameAsync()
    {
        services.Time.SetTimeScale(1);
        services.FadeCarSoundIn();
        return services.ShowDrivingAsync();
    }

    public Task GoHomeAsync() => Task.CompletedTask;
}
