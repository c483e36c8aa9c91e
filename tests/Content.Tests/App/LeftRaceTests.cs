/*
 * Decides races around the moment when the player leaves them and checks that no result screen
 * turns up in the garage. Apart from free rides, a case first gives up from the pause screen and
 * then triggers the decision. Each case then starts a race, decides it and goes home while the
 * result is still pending. Both routes end in AssertOnlyTheGarageRemains, which waits long enough
 * for a late result to appear.
 */
using Slipline.Content.Cars;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Content.Tests.App;

/// <summary>Races that the player leaves around the moment of their decision, whose result appears seconds later.</summary>
public sealed class LeftRaceTests : IDisposable
{
    /// <summary>
    /// Game seconds to wait in the garage; the value must exceed the longest delay before a result,
    /// or a late one would go unnoticed.
    /// </summary>
    private const float LongestDelay = 6;

    private readonly TemporaryFolder _folder = new();
    private readonly PlayedGame _game;

    public LeftRaceTests() => _game = new PlayedGame(_folder.Path);

    public void Dispose()
    {
        // The game goes first, because its files are in the folder.
        _game.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData(GameModeHash.Campaign, WinReason.elimination_race_win)]
    [InlineData(GameModeHash.Campaign, WinReason.elimination_race_win, true)]
    [InlineData(GameModeHash.Campaign, LoseReason.elimination_race_lose)]
    [InlineData(GameModeHash.Battle, WinReason.battle_win)]
    [InlineData(GameModeHash.Battle, LoseReason.battle_lose)]
    [InlineData(GameModeHash.FreeRide, WinReason.free_ride_crashed)]
    [InlineData(GameModeHash.TrafficWeaveEvent, WinReason.traffic_weave_time_finished)]
    [InlineData(GameModeHash.DriftEvent, LoseReason.drift_crashed)]
    public void The_result_does_not_follow_the_player_into_the_garage(GameModeHash mode, Enum reason, bool hasCarReward = false)
    {
        // The reward has to be in the race configuration before a race starts from it.
        if (hasCarReward)
            PutCarUpAsReward();
        if (mode != GameModeHash.Campaign)
            _game.UnlockEvents();

        if (mode != GameModeHash.FreeRide) // whose end from the pause is a result itself
        {
            Start(mode);
            _game.Find<GameScreen>()!.PauseButton.Submit();
            _game.Host.RunFrames(3);
            var pause = _game.Find<PauseScreen>()!;
            Assert.Equal("Pause.GiveUp", pause.EndGameCaption.Key);
            pause.EndGameButton.Submit();
            _game.Host.RunFrames(3);
            // Giving up must let time run again after the pause.
            Assert.True(_game.Host.Clock.TimeScale > 0);
            Decide(reason);
            AssertOnlyTheGarageRemains();
        }

        Start(mode);
        Decide(reason);
        // Half a second is short enough that the result is still pending, which the next assertion
        // confirms before the player leaves.
        _game.Pass(0.5f);
        Assert.False(ShowsResult());
        // The task is not awaited here; the frames that run while waiting for the garage carry it
        // to its end.
        _game.Get<IGameModeSelector>().GetCurrentGameMode().GoHomeAsync().Forget();
        AssertOnlyTheGarageRemains();
    }

    private void PutCarUpAsReward()
    {
        var races = _game.Get<IEliminationRaceConfigProvider>().FindChapterConfig(0)!.Races;
        // The with expression makes a changed copy, so it has to be stored back into the array
        // that the game reads.
        for (var i = 0; i < races.Length; i++)
            races[i] = races[i] with { CarRewardHash = Solenne.Car.Hash };
    }

    private void Start(GameModeHash mode)
    {
        switch (mode)
        {
            case GameModeHash.Campaign:
                _game.OpenRaceCards();
                _game.StartCampaignRace();
                break;
            case GameModeHash.Battle:
                _game.OpenRivalSelection();
                _game.Challenge(Difficulty.Easy);
                break;
            case GameModeHash.FreeRide:
                _game.StartFreeRide(0);
                break;
            default:
                _game.StartRun(mode);
                break;
        }
        // Loading takes several frames, and the pause button counts only once nothing covers it.
        // The player is tested first, so that the screen is looked up only after the car exists.
        _game.Wait("The road", () => _game.Player != null && _game.Host.Ui.CanReach(_game.Find<GameScreen>()!.PauseButton));
    }

    private void Decide(Enum reason)
    {
        // The parameter is a plain Enum so that one theory can mix both reason types; a value of a
        // third enum would fail in the cast.
        if (reason is WinReason winReason)
            _game.Get<IWinLoseFactory>().TryWin(winReason);
        else
            _game.Get<IWinLoseFactory>().TryLose((LoseReason)reason);
    }

    private void AssertOnlyTheGarageRemains()
    {
        _game.WaitForTheGarage();
        _game.Pass(LongestDelay);
        Assert.False(ShowsResult());
        // A result or a pause that outlived the race could leave time slowed or stopped.
        Assert.Equal(1, _game.Host.Clock.TimeScale);
    }

    private bool ShowsResult()
    {
        var ui = _game.Get<IFullScreenUIService>();
        // The screen for claiming a car is asked for separately, which matters for the case with a
        // car reward.
        return ui.ShowsResult() || ui.IsShown<FinishScreenClaimCar>();
    }
}
