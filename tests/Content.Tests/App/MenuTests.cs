/*
 * Drives the garage menus with simulated pad and mouse input. One test changes settings by pad,
 * saves, and opens a second game on the same folder to see that the choices were kept. The other
 * drags the camera, enters the store and leaves it again, and compares the orbit's angle with the
 * one at the start. Walk turns a list of pad buttons into separate presses, so its sequences
 * depend on the layout and the initial focus of the settings tabs.
 */
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using static Slipline.Engine.Input.PadButton;

namespace Slipline.Content.Tests.App;

/// <summary>The garage and the settings in the whole game, without a window.</summary>
public sealed class MenuTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void The_game_starts_in_the_garage_and_remembers_every_choice_made_with_a_pad()
    {
        // The first game must be disposed before another opens the same folder.
        using (var game = new PlayedGame(_folder.Path))
        {
            var host = game.Host;
            Assert.NotNull(host.Scenes.FindInScenes<Turntable>()!.SceneObject.GetInChildren<CarModel>());
            // Its shadow turns with it.
            Assert.NotNull(host.Scenes.FindInScenes<Turntable>()!.SceneObject.GetInChildren<Game.Vehicle.CarShadow>());
            Assert.Equal("Race", PlayCaption(host));

            Walk(host, East, Down, Left, Down, Left); // picture quality and 30 frames a second
            Walk(host, RightBumper, Down, Left, Left); // music
            Walk(host, RightBumper, Down, Down, Down, South); // German
            Walk(host, RightBumper, Down, Left, Down, South); // miles and ghosts
            Walk(host, East);
            // The caption of the play button stands in for the chosen language: it reads Race at
            // the start and Rennen after the switch to German.
            Assert.Equal("Rennen", PlayCaption(host));
            game.Data.SaveChanges();
        }

        using var later = new PlayedGame(_folder.Path);
        var again = later.Host;
        Assert.Equal("Rennen", PlayCaption(again));
        Assert.Equal((Engine.Drawing.Quality.Low, 30), (again.Drawing.Quality, again.Clock.TargetFrameRate));
        // From here the pad only moves between tabs, so the values that are read are the loaded
        // ones.
        Walk(again, East, Right);
        Assert.Equal(0.9f, again.Scenes.FindInScenes<SoundSettingsTab>()!.Music.Value, 0.001f);
        Walk(again, Right, Right);
        var gameplay = again.Scenes.FindInScenes<GameplaySettingsTab>()!;
        Assert.Equal((0, true), (gameplay.Units.SelectionIndex, gameplay.OpponentGhost.IsChecked));
    }

    [Fact]
    public void The_player_turns_the_camera_with_the_mouse_and_the_store_takes_it_over()
    {
        using var game = new PlayedGame(_folder.Path);
        var host = game.Host;
        var framings = host.Scenes.FindInScenes<RigMenuCameraState>()!;
        var (orbit, home) = (framings.Orbit, framings.Orbit.Horizontal.Value);
        // The pointer is in place before the button goes down, so the drag starts at 900 and
        // covers 200 units to the right.
        host.Input.Pointer = new(900, 400);
        host.Input.SetPointer(true);
        host.RunFrames(2);
        host.Input.Pointer = new(1100, 400);
        host.RunFrames(2);
        host.Input.SetPointer(false);
        // The absolute value accepts a turn in either direction.
        Assert.InRange(MathF.Abs(orbit.Horizontal.Value - home), 30, 90);

        host.Scenes.FindInScenes<MenuScreen>()!.UpgradesButton.Submit();
        host.RunFrames(300);
        // The store moves the centre of the orbit, and after 300 frames the camera must have
        // settled there in spite of the earlier drag.
        Assert.NotEqual(home, orbit.Horizontal.Center);
        Assert.Equal(orbit.Horizontal.Center, orbit.Horizontal.Value, 1f);
        Walk(host, East);
        host.RunFrames(300);
        // Leaving the store returns to the starting angle, not to the one that the player had
        // dragged to.
        Assert.Equal(home, orbit.Horizontal.Value, 1f);
    }

    private static string PlayCaption(GameHost host) =>
        host.Scenes.FindInScenes<MenuScreen>()!.PlayButton.SceneObject.GetInChildren<Label>()!.Text;

    private static void Walk(GameHost host, params PadButton[] buttons)
    {
        foreach (var button in buttons)
        {
            host.Input.Set(button, true);
            // The frames between the two changes let the game see the button down and then up;
            // without them, a repeated button such as Left, Left would merge into one press.
            host.RunFrames(2);
            host.Input.Set(button, false);
            host.RunFrames(5);
        }
    }
}
