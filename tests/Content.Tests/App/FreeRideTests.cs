/*
 * Plays the menus up to a free ride, empties the road through the traffic screen on the way, then
 * holds one key and checks speed, lane position and health. The game is disposed when the test
 * method ends, before xUnit disposes the folder that holds its saves.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Input;
using Slipline.Game.Foundation;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Content.Tests.App;

/// <summary>A free ride by keys and buttons, without a window.</summary>
public sealed class FreeRideTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void A_free_ride_starts_from_the_garage_by_keys()
    {
        using var game = new PlayedGame(_folder.Path);
        game.ChooseFreeRide();
        var (host, maps) = (game.Host, game.Find<RaceMapsSelectionScreen>()!);

        maps.TrafficSettingsButton.Submit();
        host.RunFrames(5);
        // The preset's number serves as the button's index, so the buttons must stay in the order
        // of the enum.
        var densities = (SegmentButtonsBlock)host.Scenes.FindInScenes<TrafficPresetScreen>()!.DensityButtonsBlock;
        ((TabButton)densities.Buttons[(int)TrafficDensityPreset.None]).Button.Submit();
        game.Tap(Key.Escape);

        maps.SceneObject.GetAllInChildren<RaceMapSeasonCard>().First().SelectSeasonButton.Submit();
        game.Wait("The car", () => game.Player != null);
        var player = game.Player!;

        // Without steering, the game keeps the lane for a while.
        host.Input.Set(Key.Up, true);
        host.RunFrames(600);
        Assert.InRange(player.CarController.SpeedKmh, 60, 180);
        Assert.InRange(player.SplineOffsetX, 0.5f, 7);
        // The road was emptied above, so any lost health fails the test.
        Assert.Equal(player.MaxHp, player.Hp);
    }
}
