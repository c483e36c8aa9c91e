using Slipline.Content.Screens;
using Slipline.Engine.Input;
using Slipline.Engine.Saving;
using Slipline.Game.App.Loading;
using Slipline.Game.App.States;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Ui;
using Slipline.Game.World.Maps;
using Slipline.Game.World.Traffic;

namespace Slipline.Content.Tests.App;

/// <summary>A ride by keys and buttons, without a window.</summary>
[Collection("The whole game")]
public sealed class FreeRideTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void From_the_garage_onto_the_road()
    {
        using var data = new SaveFolder(_folder.Path);
        Contexts.sharedInstance = new Contexts();
        var host = TestGame.Create();
        GameStart.Begin(host, data);
        host.Run(host.Tasks.Until(() => LoadingSplashView.Instance == null && host.Clock.FrameCount > 10));

        host.Scenes.FindInScenes<MenuScreen>()!.PlayButton.Submit();
        host.RunFrames(60);
        var modes = host.Scenes.FindInScenes<GameModeSelectionScreen>()!;
        modes.Buttons.OfType<GameModeSelectionButton>().First(static b => b.GameModeHash == GameModeHash.FreeRide).Button.Submit();
        host.RunFrames(60);
        var maps = host.Scenes.FindInScenes<RaceMapsSelectionScreen>()!;

        maps.TrafficSettingsButton.Submit();
        host.RunFrames(5);
        var densities = (SegmentButtonsBlock)host.Scenes.FindInScenes<TrafficPresetScreen>()!.DensityButtonsBlock;
        ((TabButton)densities.Buttons[(int)TrafficDensityPreset.None]).Button.Submit();
        host.Input.Set(Key.Escape, true);
        host.RunFrames(2);
        host.Input.Set(Key.Escape, false);
        host.RunFrames(20);

        maps.SceneObject.GetAllInChildren<RaceMapSeasonCard>().First().SelectSeasonButton.Submit();
        var players = Contexts.sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));
        host.Run(host.Tasks.Until(() => players.Count == 1));
        var player = players.First();

        // Nobody steers: the game holds the lane for a while.
        host.Input.Set(Key.Up, true);
        host.RunFrames(600);
        Assert.InRange(player.CarController.SpeedKmh, 60, 180);
        Assert.InRange(player.SplineOffsetX, 0.5f, 7);
        Assert.Equal(player.MaxHp, player.Hp);
    }
}
