using Slipline.Engine;
using Slipline.Game.App;

namespace Slipline.Game.Modes.TestPlay;

/// <summary>A race on the loaded map, without traffic, rewards or analytics. Its mode enters it without the game's state machine.</summary>
public sealed class TestPlayGSM(RaceServices services, GameHost host) : IGSMState
{
    private TestPlayGameInitializeSystem? _gameModeInitializeSystem;
    private GameModeLoop? _gameModeLoop;

    public async Task OnEnterAsync()
    {
        try
        {
            await StartRaceAsync();
        }
        catch (Exception e)
        {
            // There is no menu to fall back to.
            host.QuitAsFailed(e);
        }
    }

    public Task OnExitAsync()
    {
        services.Camera.HideCamera();
        _gameModeLoop?.TearDownAndDeactivate();
        return services.HideDrivingAsync();
    }

    private async Task StartRaceAsync()
    {
        _gameModeInitializeSystem ??= services.Instantiator.Construct<TestPlayGameInitializeSystem>();
        _gameModeLoop ??= await services.CreateLoopAsync<TestPlayUpdate_Feature, TestPlayFixedUpdate_Feature>();

        await services.StartMusicAsync();
        await services.ShowDrivingAsync();
        _gameModeLoop.Activate();
        // The lane assist reads the type of the map from this entity.
        services.GameModes.CreateGameMode();
        await _gameModeInitializeSystem.InitializeAsync();
        services.FadeCarSoundIn();
        _gameModeLoop.RunLoopAsyncAndForget();
    }
}
