using Slipline.Game.App;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Race;
using Slipline.Game.World;
using static Slipline.Playthrough.Player;

namespace Slipline.Playthrough;

/// <summary>The first sessions of a new player.</summary>
internal static class Visits
{
    public static void Ride(Player player)
    {
        SeeGarage(player);
        player.Remember("garage");
        LookRound(player);
        RideTwice(player);
        SettingsTour.Go(player, change: true);
    }

    /// <summary>Buys the cheapest car, upgrades it and drives it.</summary>
    public static void Shop(Player player)
    {
        var menu = SeeGarage(player);
        var oldCar = menu.CarName.Text;
        player.Click(menu.StoreButton);
        var store = player.See<SkinsStoreScreen>(static s => s.CarSelectionTab.ModifyCarButton);
        // The card between them is a prize of the campaign.
        player.Tap("Right");
        player.Tap("Right");
        Press(player, static s => s.CarSelectionTab.BuySkinForPriceButton.AffordableButton, "store");
        Press(player, static s => s.NewCarTab.ContinueButton, "new-car");
        Press(player, static s => s.CarSelectionTab.ModifyCarButton);
        Press(player, static s => s.ModifyCarTab.UpgradesButton);
        Press(player, static s => s.CarUpgradesTab.UpgradePriceButton.AffordableButton, "upgrades");
        for (var tabs = 0; tabs < 3 && store.IsLive; tabs++)
            player.Tap("Escape");
        Expect(SeeGarage(player).CarName.Text != oldCar, "The new car does not stand in the garage.");

        StartRide(player);
        player.Drive(TrafficDriver.Beginner(), 8);
        player.ClickUntilGone(EndRide(player).HomeButton);
    }

    /// <summary>The car and the settings, as shown on the screens.</summary>
    public static string Belongings(Player player)
    {
        var menu = SeeGarage(player);
        return $"{menu.CarName.Text}, {menu.OwnedCars.Text}, {menu.PointsToGain.Text}\n{SettingsTour.Go(player, change: false)}";
    }

    public static void Quit(Player player)
    {
        player.Click(SeeGarage(player).QuitButton);
        Expect(player.HasLeft, "The game does not end.");
    }

    public static void ChooseMode(Player player, GameModeHash mode)
    {
        player.Click(SeeGarage(player).PlayButton);
        player.Click(CardOf(player.See<GameModeSelectionScreen>(s => CardOf(s, mode)), mode));
    }

    private static Button CardOf(GameModeSelectionScreen screen, GameModeHash mode) =>
        screen.Buttons.OfType<GameModeSelectionButton>().First(card => card.GameModeHash == mode && card.Button.IsLive).Button;

    private static void Press(Player player, Func<SkinsStoreScreen, Control> button, string? picture = null)
    {
        var store = player.See(button);
        player.Pass(1);
        if (picture != null)
            player.Remember(picture);
        player.Click(button(store));
    }

    public static MenuScreen SeeGarage(Player player)
    {
        player.See<MenuScreen>(static s => s.PlayButton);
        player.Wait("The end of the splash", static () => LoadingSplashView.Instance == null);
        return player.See<MenuScreen>(static s => s.PlayButton);
    }

    private static void LookRound(Player player)
    {
        var (before, size) = (player.Host.Drawing.Viewpoint.Position, player.Host.Input.ScreenSize);
        player.Drag(size * new Vector2(0.5f, 0.5f), size * new Vector2(0.9f, 0.5f));
        Expect(Vector3.Distance(before, player.Host.Drawing.Viewpoint.Position) > 1, "The mouse does not take the camera round the car.");
    }

    private static void StartRide(Player player)
    {
        player.Click(SeeGarage(player).PlayButton);
        player.See<GameModeSelectionScreen>(static s => CardOf(s, GameModeHash.FreeRide));
        player.Tap("Right");
        player.Tap("Return");
        player.See<RaceMapsSelectionScreen>(static s => s.SceneObject.GetAllInChildren<RaceMapSeasonCard>().First().SelectSeasonButton);
        player.Tap("Return");
        player.See<GameScreen>(static s => s.PauseButton);
    }

    /// <summary>Drives for a minute with a pause, or longer until the tutorial has come, and then again.</summary>
    private static void RideTwice(Player player)
    {
        StartRide(player);
        for (var i = 1; i <= 6; i++)
        {
            player.Drive(TrafficDriver.Beginner(), 10);
            player.Remember($"race-{i}");
            if (i == 1)
                PauseAndResume(player);
        }
        // The tutorial waits for a safe moment, which a minute may not offer.
        for (var i = 0; i < 12 && !player.HasReadTutorial && player.Car is { Hp: > 0 }; i++)
            player.Drive(TrafficDriver.Beginner(), 10);
        var finish = EndRide(player);
        player.Remember("finish");
        player.ClickUntilGone(finish.ReplayButton);

        player.See<GameScreen>(static s => s.PauseButton);
        player.Drive(TrafficDriver.Beginner(), 8);
        player.ClickUntilGone(EndRide(player).HomeButton);
        SeeGarage(player);
    }

    private static void PauseAndResume(Player player)
    {
        Expect(player.Car is { TravelDistance: > 50 }, "The keys do not drive the car.");
        Pause(player);
        player.Remember("pause");
        var paused = player.Car!.TravelDistance;
        player.Pass(1);
        player.ExpectMusic("The pause");
        Expect(player.Car.TravelDistance == paused, "The car goes on in a pause.");
        player.Tap("Return");
        player.Wait("The end of the pause", () => player.Car.TravelDistance > paused);
    }

    /// <summary>Opens the pause. A tutorial may appear just before and take the key.</summary>
    private static PauseScreen Pause(Player player)
    {
        for (var tries = 0; tries < 2 && !player.Sees<PauseScreen>(static s => s.ResumeButton); tries++)
        {
            player.ReadTutorial();
            player.Tap("Escape");
        }
        return player.See<PauseScreen>(static s => s.ResumeButton);
    }

    private static FinishScreen EndRide(Player player)
    {
        if (player.Car is { Hp: > 0 })
            player.Click(Pause(player).EndGameButton);
        var finish = player.See<FinishScreen>(static s => s.ReplayButton);
        player.Pass(2);
        return finish;
    }
}
