using Slipline.Game.Ecs;
using Slipline.Game.Events;
using Slipline.Game.Foundation;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Plays the weekly events of a <see cref="PlayedGame"/> by their buttons.</summary>
public static class EventPlay
{
    /// <summary>Sets as many campaign races as won as the weekly events require, and waits for their button.</summary>
    public static void UnlockEvents(this PlayedGame game)
    {
        var won = game.Get<IEliminationRaceChapterProgressService>().GetCompletedRacesCount();
        game.CompleteCampaignRaces(WeeklyEventStarter.RequiredCompletedCampaignRaces - won);
        game.WaitForTheWeek();
    }

    /// <summary>Claims the reward of the week before, without which no new one starts.</summary>
    public static void WaitForTheWeek(this PlayedGame game) =>
        game.Wait(
            "The events' button",
            () =>
            {
                game.Find<WeeklyEventsRewardScreen>()?.ClaimRewardButton.Submit();
                return game.Find<OpenWeeklyEventsButton>()?.Button.IsUsable == true;
            }
        );

    /// <summary>The clock of a game that was started with <see cref="StoppedClock.At"/>.</summary>
    public static StoppedClock Clock(this PlayedGame game) => (StoppedClock)game.Get<IDateTimeService>();

    /// <summary>Starts in the garage, in a week without a reward.</summary>
    public static void SkipWeek(this PlayedGame game)
    {
        game.Clock().Now += TimeSpan.FromDays(7);
        game.Wait("The end of the week", () => game.Find<OpenWeeklyEventsButton>() == null);
        game.WaitForTheWeek();
    }

    public static IWeeklyEvent Event(this PlayedGame game, GameModeHash mode) =>
        game.Get<IReadOnlyList<IWeeklyEvent>>().Single(weeklyEvent => weeklyEvent.GetEventGameModeHash() == mode);

    /// <summary>From the garage to the event's leaderboard.</summary>
    public static void OpenEvent(this PlayedGame game, GameModeHash mode)
    {
        game.Press<OpenWeeklyEventsButton>(static s => s.Button);
        game.Press<WeeklyEventSelectionScreen>(s => s.Buttons.Single(row => row.GameModeHash == mode).Button);
    }

    /// <summary>From the garage to the end of the countdown. Returns the entity with the run's clock and points.</summary>
    public static GameLifecycleEntity StartRun(this PlayedGame game, GameModeHash mode)
    {
        game.OpenEvent(mode);
        game.Press<WeeklyEventStatisticsScreen>(static s => s.PlayButton);
        return game.WaitForTheRun();
    }

    public static GameLifecycleEntity WaitForTheRun(this PlayedGame game)
    {
        var runs = game.Get<GameLifecycleContext>().GetGroup(EventRun.Active);
        game.Wait("The run", () => runs.Count > 0);
        return runs.Single();
    }

    /// <summary>Drives until the run is over, and returns its points.</summary>
    public static int DriveRun(this PlayedGame game, GameLifecycleEntity run, Driver driver)
    {
        var road = game.Find<IRaceMapSplineBehaviour>()!;
        while (run.isActive)
        {
            driver.Drive(game.Host.Input, game.Player!, road);
            game.Host.RunFrames(1);
        }
        Driver.LetGo(game.Host.Input);
        return run.TotalPoints;
    }

    /// <summary>From the event's finish screen to the garage.</summary>
    public static void LeaveRun(this PlayedGame game)
    {
        game.Press<WeeklyEventFinishScreen>(static s => s.NextButton);
        game.Wait(
            "The garage",
            () => !game.Get<ITravel>().IsUnderWay && game.Get<IFullScreenUIService>().IsHidden<LoadingCurtainBetweenMenuAndGame>()
        );
    }
}
