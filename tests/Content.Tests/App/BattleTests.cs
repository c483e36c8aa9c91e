using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.App;
using Slipline.Game.Economy;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Race;

namespace Slipline.Content.Tests.App;

/// <summary>Battles in the whole game, played by keys and buttons.</summary>
public sealed class BattleTests : IDisposable
{
    private const int RacesToUnlock = 3;

    private readonly TemporaryFolder _folder = new();
    private PlayedGame _game;

    public BattleTests()
    {
        _game = new PlayedGame(_folder.Path);
        _game.CompleteCampaignRaces(RacesToUnlock);
    }

    private int Money => _game.Get<MoneyController>().GetActualSoftCurrencyCount();
    private IPvpBotConfigSelector Rivals => _game.Get<IPvpBotConfigSelector>();

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void A_win_pays_and_opens_the_next_rival_for_good_and_a_loss_offers_a_replay()
    {
        var before = Money;
        var selection = _game.OpenRivalSelection();
        Assert.False(selection.PreviousButton.IsLive);
        _game.Tap(Key.Right);
        Assert.Equal("2/4", selection.IndexLabel.Text);
        Assert.Equal("Win <color=#6BE585FF>Easy</color> to play <color=#FFC02EFF>Medium</color>", selection.LockReasonLabel.Text);
        _game.Tap(Key.Enter);
        Assert.False(_game.Get<ITravel>().IsUnderWay);

        // An arrow key during the closing curtain must not select the locked rival.
        _game.Tap(Key.Left);
        selection.PlayButton.Submit();
        selection.NextButton.Submit();
        _game.WaitForTheStart();
        Assert.Equal(Difficulty.Easy, Rivals.GetSelectedBotConfig().Difficulty);
        Assert.Null(_game.Find<PvpBotPreviewHolder>());

        Decide(playerWins: true);
        Assert.Equal("New difficulty unlocked: Medium", _game.Find<BattleResultLines>()!.UnlockedLabel.Text);
        Assert.True(_game.Find<FinishScreen>()!.DoubleRewardButton.IsLive);
        _game.Press<FinishScreen>(static s => s.NextButton);
        Assert.Equal(before + 900, Money);

        _game.Challenge(Difficulty.Medium);
        var car = Rivals.GetSelectedBotConfig().CarHash;
        Decide(playerWins: false);
        Assert.False(_game.Find<FinishScreen>()!.DoubleRewardButton.IsLive);
        _game.Press<FinishScreen>(static s => s.ReplayButton);
        _game.WaitForTheStart();
        Assert.Equal(car, Rivals.GetSelectedBotConfig().CarHash);
        Assert.Equal(before + 900, Money);
        Assert.Equal(1, _game.Get<ISaveLoad>().GetInt(BattleModeBackgroundCarTrafficDensityService.SaveKey));

        _game.Dispose();
        Assert.Equal(
            [
                "game_start_battle Easy 1",
                "game_finish_battle Easy 1",
                "game_start_battle Medium 2",
                "game_finish_battle Medium 2",
                "game_start_battle Medium 3",
            ],
            ReportedBattles()
        );

        // Restart, and take a car of another class.
        _game = new PlayedGame(_folder.Path);
        var cars = _game.Get<IPlayerCarSkinController>();
        cars.ForceUnlockAllSkins();
        cars.TrySaveSelectedSkinByHash(Ixion.Car.Hash);
        Assert.Equal("2/4", _game.OpenRivalSelection().IndexLabel.Text);
        Assert.Equal([false, false, true, true], Rivals.GetBotConfigs().Select(static rival => rival.IsLocked));
    }

    [Fact]
    public void Leaving_the_selection_or_the_countdown_leads_to_the_garage_with_nothing_left()
    {
        _game.Get<ISaveLoad>().SetInt("pvp.bo.i", 9);
        _game.Host.Run(((IFirstPassLoader)Rivals).LoadAsync());
        var before = Money;
        Assert.False(_game.OpenRivalSelection().NextButton.IsLive);
        _game.Tap(Key.Escape);
        WaitForTheGarage();
        Assert.Null(_game.Find<PvpBotPreviewHolder>());

        _game.OpenRivalSelection();
        _game.Challenge(Difficulty.Easy);
        _game.Wait("The curtain", () => _game.Host.Ui.CanReach(_game.Find<GameScreen>()!.PauseButton));
        Assert.True(_game.Get<ICountdownStatusService>().IsRunning);
        _game.Tap(Key.Escape);
        _game.Press<PauseScreen>(static s => s.EndGameButton);
        WaitForTheGarage();
        Assert.Empty(PlayedGame.Entities);
        Assert.Equal(before, Money);
        Assert.Null(_game.Get<IPvpBotDifficultyProgression>().GetHighestCompletedDifficulty());
    }

    [Fact]
    public void A_win_is_paid_although_the_game_is_closed_on_the_finish_screen()
    {
        var before = Money;
        _game.OpenRivalSelection();
        _game.Challenge(Difficulty.Easy);
        Decide(playerWins: true);

        _game.Dispose();
        _game = new PlayedGame(_folder.Path);

        Assert.Equal(before + 900, Money);
    }

    private void WaitForTheGarage() =>
        _game.Wait(
            "The garage",
            () =>
                _game.Get<IGame>().GetCurrentState() is MenuGSM
                && _game.Host.Ui.Focused == _game.Find<MenuScreen>()?.PlayButton
                && !_game.Get<ITravel>().IsUnderWay
        );

    /// <summary>Runs out the clock with the loser's bar at half, and waits for the finish screen.</summary>
    private void Decide(bool playerWins)
    {
        var battle = PlayedBattles.Condition!;
        _game.Wait("The bars", () => battle.isActive);
        Assert.Equal("99", _game.Find<PvpBattleProgressBar>()!.TimeLeftLabel.Text);
        battle.ReplacePlayerProgress01(playerWins ? 1 : 0.5f).ReplaceBotProgress01(playerWins ? 0.5f : 1).ReplaceTimeLeft(0.1f);
        _game.Wait("The finish screen", () => _game.Find<FinishScreen>() is { IsLive: true });
    }

    private IEnumerable<string> ReportedBattles() =>
        from line in File.ReadLines(Path.Combine(_folder.Path, "analytics.jsonl"))
        let report = System.Text.Json.Nodes.JsonNode.Parse(line)!
        where report["event"]!.ToString().EndsWith("_battle")
        select $"{report["event"]} {report["parameters"]!["difficulty"]} {report["parameters"]!["try_count"]}";
}
