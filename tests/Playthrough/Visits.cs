using Slipline.Game.App.Loading;
using Slipline.Game.Garage.Store;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using Slipline.Game.World.Maps;
using static Slipline.Playthrough.Player;

namespace Slipline.Playthrough;

/// <summary>What a new player does on his first two evenings.</summary>
internal static class Visits
{
    /// <returns>What he has chosen and bought.</returns>
    public static string First(Player player)
    {
        var menu = SeeGarage(player);
        player.Remember("garage");
        LookRound(player);
        RideTwice(player);
        Upgrade(player, menu);
        var choices = Belongings(menu) + VisitSettings(player, change: true);
        Quit(player, menu);
        return choices;
    }

    public static void Second(Player player, string before)
    {
        var menu = SeeGarage(player);
        var now = Belongings(menu) + VisitSettings(player, change: false);
        Expect(now == before, $"The game has forgotten something.\nIt was left with:\n{before}\nand starts with:\n{now}");
        Quit(player, menu);
    }

    private static MenuScreen SeeGarage(Player player)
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

    /// <summary>The way onto the road by keys, the way back by mouse.</summary>
    private static void RideTwice(Player player)
    {
        player.Tap("Return");
        player.See<GameModeSelectionScreen>(static s => s.Buttons.OfType<GameModeSelectionButton>().First(static b => b.GameModeHash == GameModeHash.FreeRide).Button);
        player.Remember("modes");
        player.Tap("Return");
        player.See<RaceMapsSelectionScreen>(static s => s.SceneObject.GetAllInChildren<RaceMapSeasonCard>().First().SelectSeasonButton);
        player.Remember("roads");
        player.Tap("Return");

        player.See<GameScreen>(static s => s.PauseButton);
        for (var i = 1; i <= 6; i++)
        {
            player.Drive(TrafficDriver.Beginner(), 10);
            player.Remember($"race-{i}");
            if (i == 1) PauseAndResume(player);
        }
        var finish = EndRide(player);
        player.Remember("finish");
        player.Click(finish.ReplayButton);

        player.See<GameScreen>(static s => s.PauseButton);
        player.Drive(TrafficDriver.Beginner(), 8);
        player.Click(EndRide(player).HomeButton);
        SeeGarage(player);
    }

    private static void PauseAndResume(Player player)
    {
        Expect(player.Car is { TravelDistance: > 50 }, "The keys do not drive the car.");
        player.Tap("Escape");
        player.See<PauseScreen>(static s => s.ResumeButton);
        player.Remember("pause");
        var paused = player.Car!.TravelDistance;
        player.Pass(1);
        Expect(player.Car.TravelDistance == paused, "The car goes on in a pause.");
        player.Tap("Return");
        player.Wait("The end of the pause", () => player.Car.TravelDistance > paused);
    }

    private static FinishScreen EndRide(Player player)
    {
        if (player.Car is { Hp: > 0 })
        {
            player.Tap("Escape");
            player.Click(player.See<PauseScreen>(static s => s.EndGameButton).EndGameButton);
        }
        var finish = player.See<FinishScreen>(static s => s.ReplayButton);
        player.Pass(2);
        return finish;
    }

    private static void Upgrade(Player player, MenuScreen menu)
    {
        var before = Belongings(menu);
        player.Click(menu.StoreButton);
        player.Pass(2);
        player.Remember("store");
        player.Tap("Escape");
        player.Click(SeeGarage(player).UpgradesButton);
        player.Click(player.See<SkinsStoreScreen>(static s => s.CarUpgradesTab.UpgradePriceButton.AffordableButton).CarUpgradesTab.UpgradePriceButton.AffordableButton);
        player.Remember("upgrades");
        for (var tabs = 0; tabs < 3 && !player.Sees<MenuScreen>(static s => s.PlayButton); tabs++) player.Tap("Escape");
        Expect(Belongings(SeeGarage(player)) != before, "An upgrade has not made the car better.");
    }

    private static string Belongings(MenuScreen menu) => $"{menu.CarName.Text}, {menu.OwnedCars.Text}, {menu.PointsToGain.Text}\n";

    /// <returns>What the tabs show.</returns>
    private static string VisitSettings(Player player, bool change)
    {
        player.Tap("Escape");
        var settings = player.See<SettingsScreen>(static s => s.QuitButton);
        var shown = "";
        foreach (var (tab, button) in settings.Tabs.Zip(settings.TabButtons.SceneObject.GetAllInChildren<ISegmentButton>()))
        {
            player.Click(button);
            Expect(tab.IsLive, $"{tab.GetType().Name} does not open.");
            var before = ValuesOn(tab);
            // The list of keys is only to be read.
            if (change && before != "")
            {
                ChangeSomething(player, tab);
                Expect(ValuesOn(tab) != before, $"The mouse changes nothing on {tab.GetType().Name}.");
                player.Remember($"settings-{tab.GetType().Name}");
            }
            shown += $"{tab.GetType().Name}: {ValuesOn(tab)}\n";
        }
        player.Tap("Escape");
        return shown;
    }

    private static void ChangeSomething(Player player, SettingsTab tab)
    {
        if (tab.SceneObject.GetAllInChildren<Slider>().FirstOrDefault(static s => s.IsUsable) is { } slider)
        {
            var bounds = player.Host.Ui.BoundsOf(slider.RectTransform);
            player.Drag(bounds.Center, bounds.Center - new Vector2(bounds.Size.X / 3, 0));
            return;
        }
        var row = tab.SceneObject.GetAllInChildren<SegmentButtonsBlock>().First(static b => b.IsLive);
        player.Click(row.Buttons[row.SelectionIndex == 0 ? 1 : 0]);
    }

    private static string ValuesOn(SettingsTab tab) => string.Join(' ', tab.SceneObject.GetAllInChildren<UiComponent>().Where(static c => c.IsLive).Select(static c => c switch
    {
        ISegmentButtonsBlock row => row.SelectionIndex.ToString(),
        ICheckboxButton box => box.IsChecked.ToString(),
        Slider slider => slider.Value.ToString("F2"),
        _ => null,
    }).OfType<string>());

    private static void Quit(Player player, MenuScreen menu)
    {
        SeeGarage(player);
        player.Click(menu.QuitButton);
        Expect(player.HasLeft, "The game does not end.");
    }
}
