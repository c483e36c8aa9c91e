/*
 * Plays the whole game with the developer panel switched on and uses the panel as a player would,
 * with keys and button presses. Open taps F1 and returns the screen; the tests then read labels
 * and services to see what each press did. All games of a test share one temporary folder, so a
 * second start shows what the first one left on disk.
 */
using Slipline.Engine.Input;
using Slipline.Game.Developer;
using Slipline.Game.Economy;
using Slipline.Game.Foundation;
using Slipline.Game.Presentation;
using Slipline.Game.Race;

namespace Slipline.Content.Tests.Developer;

public sealed class DevPanelTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void The_panel_grants_money_and_shows_the_log_and_erases_the_saved_game_for_good()
    {
        // Declared outside the using block because it is compared again after the restart.
        int startMoney;
        using (var game = DeveloperGame.Start(_folder, "devPanel"))
        {
            var money = game.Get<MoneyController>();
            startMoney = money.GetActualSoftCurrencyCount();
            var panel = Open(game);
            Assert.Equal("MenuGSM", panel.CurrentGsmLabel.Text);
            game.PressOnce(panel.CurrencyButtons[0].Button);
            game.Data.Flush();
            Assert.Equal(startMoney + 1000, money.GetVisualSoftCurrencyCount());
            game.PressOnce(panel.ShowFpsButton);
            Assert.True(game.Get<IFrameRateDisplayService>().IsFpsShown);
            game.PressOnce(panel.ShowPlayerCameraButton);
            // No race is running, so there is no player camera and the panel has to say so.
            Assert.True(panel.PlayerCameraInfo.NoCameraNotice.ActiveInHierarchy);
            game.Tap(Key.Escape);

            // Logged before the console opens, to show that it also lists earlier messages.
            Log.Detail("Written while the console was hidden");
            game.PressOnce(panel.DebugConsoleShowButton);
            // Showing the console closes the panel, hence the second Open. The old variable is
            // used afterwards, so the screen must be the same object when it returns.
            Assert.False(panel.IsLive);
            Assert.Contains(game.Find<LogPopup>()!.Rows, static row => row.IsLive && row.Text == "Written while the console was hidden");
            Open(game);
            Assert.Equal((false, true), (panel.DebugConsoleShowButton.IsLive, panel.DebugConsoleHideButton.IsLive));

            game.PressOnce(panel.DeleteAllDataButton);
            Assert.True(game.Host.IsOver);
            // A change after the deletion, just before the game is disposed, must not bring the
            // saved game back. The next start has to find neither this 1 nor the 1000 granted
            // earlier.
            money.IncreaseSoftCurrency(1);
        }

        // Without the switch F1 opens nothing.
        using var again = DeveloperGame.Start(_folder);
        Assert.Equal(startMoney, again.Get<MoneyController>().GetActualSoftCurrencyCount());
        again.Tap(Key.F1);
        Assert.Null(again.Find<DevPanelScreen>());
    }

    [Fact]
    public void In_a_race_the_panel_reads_the_pedals_and_edits_the_chase_camera()
    {
        // The chase camera edited below exists only with olderCameras on.
        using var game = DeveloperGame.Start(_folder, "devPanel", "olderCameras");
        game.StartFreeRide(0);
        game.Drive(new LaneDriver(2), 6);
        var panel = Open(game);
        game.PressOnce(panel.ShowPlayerStatsButton);
        game.Drive(new KeyHolder(Key.Up), 1);
        // The first label shows the input, the second what reached the car; they differ by the
        // colon.
        Assert.Equal(("Throttle 1.00", "Throttle: 1.00"), (panel.PlayerStats.ThrottleInput.Text, panel.PlayerStats.CarThrottleInput.Text));
        game.Tap(Key.Enter);

        var camera = game.Get<IThirdPersonGameCameraScriptProvider>().CameraScript.BaseVariables;
        var before = camera.Distance;
        game.PressOnce(panel.ShowPlayerCameraButton);
        game.PressOnce(panel.PlayerCameraInfo.DistanceField.Field);
        // A lone minus is not yet a number, so the camera keeps its distance while the text is
        // incomplete.
        Type("-");
        Assert.Equal(before, camera.Distance);
        game.Tap(Key.Backspace);
        // A comma is accepted as the decimal sign.
        Type("7,5");
        Assert.Equal(7.5f, camera.Distance);
        // The letter is ignored and leaves 7.5 in the field, so one step to the right gives 7.6.
        Type("x");
        game.Tap(Key.Right);
        Assert.Equal(7.6f, camera.Distance, 0.001f);
        // Esc drops the edit and restores the distance from before it.
        game.Tap(Key.Escape);
        Assert.Equal(before, camera.Distance);

        // Esc closes the view, then the panel, and only then pauses.
        game.Tap(Key.Escape);
        Assert.True(panel.IsLive);
        game.Tap(Key.Escape);
        Assert.False(panel.IsLive);
        // True as well when the pause screen has not been created.
        Assert.False(game.Find<PauseScreen>() is { IsLive: true });
        game.Tap(Key.Escape);
        Assert.True(game.Find<PauseScreen>() is { IsLive: true });

        // The characters are only handed to the input; the frame that follows lets the field react
        // before the next assertion.
        void Type(string text)
        {
            foreach (var character in text)
                game.Host.Input.Type(character);
            game.Host.RunFrames(1);
        }
    }

    private static DevPanelScreen Open(PlayedGame game)
    {
        game.Tap(Key.F1);
        return game.Find<DevPanelScreen>()!;
    }
}
