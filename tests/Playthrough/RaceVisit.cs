using Slipline.Game.Economy;
using Slipline.Game.Events;
using Slipline.Game.Foundation;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Race;
using Slipline.Game.World;
using static Slipline.Playthrough.Player;

namespace Slipline.Playthrough;

/// <summary>Plays a campaign race, a battle and a weekly event to their results, each with its tutorial.</summary>
internal static class RaceVisit
{
    /// <summary>In seconds.</summary>
    private const float LongestRace = 200;

    /// <summary>In metres to the right of the middle of the road.</summary>
    private const float OncomingLane = -2;

    public static void Go(Player player)
    {
        RaceTheCampaign(player);
        FightBattle(player);
        RunEvent(player);
    }

    /// <summary>The current campaign race, the best weaving score and the money, as shown on the screens.</summary>
    public static string Achievements(Player player)
    {
        var race = OpenRaceCards(player).RaceNumberLabel.Text;
        GoBack(player);
        var score = OpenLeaderboard(player).SceneObject.GetInChildren<LeaderboardRows>()!.PlayerView.UserPoints.Text;
        GoBack(player);
        var money = player.Host.Scenes.FindInScenes<SoftCurrencyHolder>()!.CurrencyLabel.Text;
        return $"race {race}, score {score}, money {money}";
    }

    private static void RaceTheCampaign(Player player)
    {
        var card = OpenRaceCards(player);
        player.Remember("campaign-cards");
        player.Click(card.Button);
        if (player.Sees<EliminationRaceWarning>(static s => s.PlayAnywayButton))
            player.Click(player.See<EliminationRaceWarning>(static s => s.PlayAnywayButton).PlayAnywayButton);
        Race(player, "campaign", RacingDriver.Middling());
        LeaveFinishScreen(player, "campaign");
    }

    private static void FightBattle(Player player)
    {
        Visits.ChooseMode(player, GameModeHash.Battle);
        player.See<RaceMapsSelectionScreen>(static s => s.SceneObject.GetAllInChildren<RaceMapSeasonCard>().First().SelectSeasonButton);
        player.Tap("Return");
        player.See<PvpBotSelectionScreen>(static s => s.PlayButton);
        player.Remember("rivals");
        player.Tap("Return");
        Race(player, "battle", RacingDriver.Middling());
        LeaveFinishScreen(player, "battle");
    }

    private static void RunEvent(Player player)
    {
        player.Click(OpenLeaderboard(player).PlayButton);
        // Driving against the traffic uses up all lives, which ends the run before its time is over.
        Race(player, "weaving", new HandoverDriver(RacingDriver.Bold(), 45, new LaneDriver(OncomingLane)));
        var finish = player.See<WeeklyEventFinishScreen>(static s => s.NextButton);
        player.Pass(3);
        player.Remember("weaving-result");
        Expect(finish.NewRecordHolder.ActiveInHierarchy, "The first run of the week is no record.");
        player.ClickUntilGone(finish.NextButton);
        GoBack(player);
    }

    private static void Race(Player player, string name, Driver driver)
    {
        player.See<GameScreen>(static s => s.PauseButton);
        player.Drive(driver, 15, IsOver);
        player.Remember(name);
        player.Drive(driver, LongestRace, IsOver);

        bool IsOver() =>
            player.Sees<FinishScreen>(static s => s.HomeButton) || player.Sees<WeeklyEventFinishScreen>(static s => s.NextButton);
    }

    private static void LeaveFinishScreen(Player player, string name)
    {
        var finish = player.See<FinishScreen>(static s => s.HomeButton);
        player.Pass(3);
        player.Remember($"{name}-result");
        player.ClickUntilGone(finish.HomeButton);
        Visits.SeeGarage(player);
    }

    private static EliminationRaceCard OpenRaceCards(Player player)
    {
        Visits.ChooseMode(player, GameModeHash.Campaign);
        player.Wait("The race cards", () => FocusedCard() is { } card && player.Host.Ui.CanReach(card.Button));
        player.Pass(1);
        return FocusedCard()!;

        EliminationRaceCard? FocusedCard() => player.Host.Ui.Focused?.SceneObject.GetInParents<EliminationRaceCard>();
    }

    private static WeeklyEventStatisticsScreen OpenLeaderboard(Player player)
    {
        player.Click(player.See<OpenWeeklyEventsButton>(static s => s.Button).Button);
        player.Click(Weaving(player.See<WeeklyEventSelectionScreen>(Weaving)));
        var screen = player.See<WeeklyEventStatisticsScreen>(static s => s.PlayButton);
        player.Pass(1);
        return screen;

        static Button Weaving(WeeklyEventSelectionScreen screen) =>
            screen.Buttons.Single(static row => row.GameModeHash == GameModeHash.TrafficWeaveEvent).Button;
    }

    /// <summary>Presses Esc until the garage is shown.</summary>
    private static void GoBack(Player player)
    {
        player.Wait(
            "The garage",
            () =>
            {
                player.Pass(1);
                if (player.Sees<MenuScreen>(static s => s.PlayButton))
                    return true;
                player.Tap("Escape");
                return false;
            }
        );
    }
}
