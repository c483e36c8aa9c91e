using Slipline.Game.Ecs;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Plays battles in a <see cref="PlayedGame"/>, by its buttons.</summary>
public static class PlayedBattles
{
    public const int RacesToOpenBattles = 3;

    /// <summary>The entity with both bars and the clock, or null outside a battle.</summary>
    public static GameLifecycleEntity? Condition =>
        Contexts.sharedInstance.gameLifecycle.Entities.FirstOrDefault(static entity => entity.isGameWinLoseConditionInPvpBotBattle);

    /// <summary>Sets campaign races as won, which unlocks battles and further roads.</summary>
    public static void CompleteCampaignRaces(this PlayedGame game, int count)
    {
        var campaign = game.Get<IEliminationRaceProgressionService>();
        for (var i = 0; i < count; i++)
        {
            campaign.OnRaceCompleted();
            campaign.ActualizeCurrentRaceNumber();
        }
    }

    /// <summary>From the garage to the rival selection.</summary>
    /// <param name="map">A map's hash, or its first word.</param>
    public static PvpBotSelectionScreen OpenRivalSelection(this PlayedGame game, string map = "coast")
    {
        game.ChooseMode(GameModeHash.Battle);
        game.Press<RaceMapsSelectionScreen>(s =>
            s.SceneObject.GetAllInChildren<RaceMapSeasonCard>()
                .FirstOrDefault(card => card.RaceMap.MapHash.StartsWith(map))
                ?.SelectSeasonButton
        );
        return game.WaitForRivalSelection();
    }

    public static PvpBotSelectionScreen WaitForRivalSelection(this PlayedGame game)
    {
        game.Wait(
            "The rival selection",
            () => !game.Get<ITravel>().IsUnderWay && game.Host.Ui.Focused?.SceneObject.GetInParents<PvpBotSelectionScreen>() != null
        );
        return game.Find<PvpBotSelectionScreen>()!;
    }

    /// <summary>From the rival selection to the countdown.</summary>
    public static void Challenge(this PlayedGame game, Difficulty difficulty)
    {
        var screen = game.WaitForRivalSelection();
        var rivals = game.Get<IPvpBotConfigSelector>();
        for (var i = 0; i < rivals.GetBotConfigsCount() && rivals.GetSelectedBotConfig().Difficulty != difficulty; i++)
            game.PressOnce(rivals.GetSelectedBotConfig().Difficulty < difficulty ? screen.NextButton : screen.PreviousButton);
        game.Press<PvpBotSelectionScreen>(static s => s.PlayButton);
        game.WaitForTheStart();
    }

    public static void WaitForTheStart(this PlayedGame game) =>
        game.Wait("The start of the battle", () => game.Player != null && Condition is { isActive: false, Duration: 0 });

    /// <summary>Drives from the countdown until the battle is decided.</summary>
    public static BattleRecord Fight(this PlayedGame game, Driver driver)
    {
        var battle = Condition!;
        var road = game.Find<IRaceMapSplineBehaviour>()!;
        var standings = new BattleStandingReader(Contexts.sharedInstance.game);
        var record = new BattleRecord();
        while (battle.isActive || battle.Duration == 0)
        {
            driver.Drive(game.Host.Input, game.Player!, road);
            game.Host.RunFrames(1);
            if (battle.isActive)
                record.Note(standings.Read(battle)!.Value, game.Player!.CarController.SpeedKmh);
        }
        Driver.LetGo(game.Host.Input);
        record.IsWon = Contexts.sharedInstance.gameLifecycle.Entities.Any(static entity => entity.isGameWin);
        record.Margin = battle.PlayerProgress01 - battle.BotProgress01;
        return record;
    }
}

/// <summary>The course of one battle.</summary>
public sealed class BattleRecord
{
    private const float CloseMetres = 60;

    private int _frames;
    private int _closeFrames;
    private float _kmhSum;
    private bool? _isPlayerLeading;

    public bool IsWon { get; set; }

    /// <summary>The player's bar minus the rival's, at the end.</summary>
    public float Margin { get; set; }

    /// <summary>Changes of a clear lead, as the game announces them. The first lead does not count.</summary>
    public int LeadChanges { get; private set; }
    public float Seconds => _frames * TestGame.FrameSeconds;
    public float MeanKmh => _kmhSum / _frames;

    /// <summary>Share of the time in which the cars were within 60 m of each other.</summary>
    public float CloseShare => (float)_closeFrames / _frames;

    public void Note(BattleStanding standing, float kmh)
    {
        _frames++;
        _kmhSum += kmh;
        var gap = MathF.Abs(standing.Gap);
        if (gap <= CloseMetres)
            _closeFrames++;
        if (gap < AnnounceBattleLeadSystem.ClearLead)
            return;

        if (_isPlayerLeading == !standing.IsPlayerLeading)
            LeadChanges++;
        _isPlayerLeading = standing.IsPlayerLeading;
    }
}
