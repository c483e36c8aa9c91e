/*
 * Checks the test play mode, in which a chosen car is driven straight from a spawn point without
 * the normal game flow. One test covers the wait for the start and the traces left in the save,
 * the other the way out of the pause.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.App;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Modes.TestPlay;
using Slipline.Game.Race;

namespace Slipline.Content.Tests.Driving;

public class TestPlayTests
{
    [Fact]
    public void Any_car_waits_at_the_start_until_go_and_nothing_is_saved_of_it()
    {
        // Doesn't wait for the start signal, so that the throttle can be tried before it.
        using var drive = new TestDrive(Ixion.Car, waitsForGo: false);
        var start = TestPlaySpawnPoint.Instance!.Transform.Position;
        drive.Hold(1.5f, Key.W);
        Assert.Equal(0, Vector3.Distance(start, drive.Player.WorldPosition), 0.5f);

        drive.WaitForGo();
        drive.Hold(3, Key.W);
        Assert.InRange(drive.Car.SpeedKmh, 50, 160);
        Assert.False(drive.Player.hasHp);
        Assert.Null(drive.Game.Resolve<IGame>().GetCurrentState());
        var cars = drive.Game.Resolve<IPlayerCarSkinController>();
        // The driven car is selected for this session only. The saved choice is still the default
        // one.
        Assert.Equal((Ixion.Car.Hash, Pebble.Car.Hash), (cars.GetSelectedSkinHash(), cars.GetSavedSelectedSkinHash()));
    }

    [Fact]
    public void The_end_in_the_pause_leads_back_to_the_road()
    {
        using var drive = new TestDrive();
        drive.Tap(Key.Escape);
        drive.Hold(1);
        // The throttle is held while paused, and the car must not move.
        drive.Hold(1, Key.W);
        Assert.InRange(drive.Car.SpeedKmh, 0, 1);

        drive.Host.Scenes.FindInScenes<PauseScreen>()!.EndGameButton.Submit();
        // Ending the game puts the car back on the road instead of leaving to a menu, so the same
        // key must now move it.
        drive.Hold(3, Key.W);
        Assert.True(drive.Car.SpeedKmh > 20);
        Assert.True(drive.Host.Scenes.FindInScenes<GameScreen>()!.PauseButton.IsUsable);
    }
}
