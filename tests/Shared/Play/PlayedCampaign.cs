using Slipline.Game.Ecs;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Plays the campaign in a <see cref="PlayedGame"/>, by its buttons.</summary>
public static class PlayedCampaign
{
    /// <summary>The entity with the gates, or null outside a campaign race.</summary>
    public static GameLifecycleEntity? Condition => Contexts.sharedInstance.gameLifecycle.EliminationRaces().First;

    /// <summary>From the garage to the race cards.</summary>
    public static EliminationRaceCard OpenRaceCards(this PlayedGame game)
    {
        game.ChooseMode(GameModeHash.Campaign);
        return game.WaitForRaceCards();
    }

    /// <returns>The card that is selected when the list opens.</returns>
    public static EliminationRaceCard WaitForRaceCards(this PlayedGame game)
    {
        EliminationRaceCard? card = null;
        game.Wait(
            "The race cards",
            () =>
                (
                    card = game.Find<EliminationRaceSelectionScreen>()
                        ?.SceneObject.GetAllInChildren<EliminationRaceCard>()
                        .Find(static c => c.Button.IsMain)
                ) != null
                && game.Host.Ui.CanReach(card.Button)
                && !game.Get<ITravel>().IsUnderWay
        );
        return card!;
    }

    /// <summary>From the race cards to the countdown, past a warning about the car's points.</summary>
    public static void StartCampaignRace(this PlayedGame game)
    {
        game.PressOnce(game.WaitForRaceCards().Button);
        if (game.Find<EliminationRaceWarning>() is { IsLive: true } warning)
            game.PressOnce(warning.PlayAnywayButton);
        game.WaitForTheCampaignRace();
    }

    public static void WaitForTheCampaignRace(this PlayedGame game) =>
        game.Wait("The start of the race", () => game.Player != null && Condition is { isActive: true } && !game.Get<ITravel>().IsUnderWay);

    /// <summary>From a decided race to the garage, through the finish screen or the prize.</summary>
    public static void LeaveCampaignResult(this PlayedGame game)
    {
        game.Wait(
            "The result",
            () => game.Find<FinishScreen>() is { IsLive: true } || game.Find<FinishScreenClaimCar>() is { IsLive: true }
        );
        if (game.Find<FinishScreenClaimCar>() is { IsLive: true })
        {
            game.Press<FinishScreenClaimCar>(static s => s.ClaimButton);
            game.WaitForTheGarage();
        }
        else
            game.GoHome();
    }

    /// <summary>Ends the race at once, as its rules would.</summary>
    public static void DecideCampaignRace(this PlayedGame game, bool isWon)
    {
        if (isWon)
            game.Get<IWinLoseFactory>().TryWin(WinReason.elimination_race_win);
        else
            game.Get<IWinLoseFactory>().TryLose(LoseReason.elimination_race_lose);
        game.Host.RunFrames(1);
    }

    /// <summary>Drives from the countdown until the race is decided.</summary>
    public static CampaignRaceRecord RaceTheCampaign(this PlayedGame game, Driver driver)
    {
        var race = Condition!;
        var road = game.Find<IRaceMapSplineBehaviour>()!;
        var cars = Contexts.sharedInstance.game.RacingCars();
        var record = new CampaignRaceRecord();
        while (race.isActive)
        {
            driver.Drive(game.Host.Input, game.Player!, road);
            record.Note(cars);
            game.Host.RunFrames(1);
        }
        Driver.LetGo(game.Host.Input);
        record.End(
            Contexts.sharedInstance.gameLifecycle.Entities.Any(static entity => entity.isGameWin),
            game.Player!.SplineTotalTravelDistance - race.EliminationStartDistanceAtSpline
        );
        return record;
    }
}
