using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Economy;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Content.Tests.App;

/// <summary>The campaign in the whole game, played by keys and buttons.</summary>
public sealed class CampaignPlayTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private PlayedGame _game;

    public CampaignPlayTests() => _game = new PlayedGame(_folder.Path);

    private int Money => _game.Get<MoneyController>().GetActualSoftCurrencyCount();
    private int Completed => _game.Get<IEliminationRaceChapterProgressService>().GetCompletedRacesCount();
    private RaceConfigEntity[] FirstChapter => _game.Get<IEliminationRaceConfigProvider>().FindChapterConfig(0)!.Races;

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void A_player_who_stands_is_eliminated_and_a_win_of_the_replay_leads_to_the_next_card()
    {
        var before = Money;
        var race = FirstChapter[0] = FirstChapter[0] with { EliminationDistances = [150, 60, 60] };
        _game.OpenRaceCards();
        _game.Tap(Key.Enter);
        _game.WaitForTheCampaignRace();
        Assert.False(_game.RaceTheCampaign(new LaneDriver(2, kmh: 0)).IsWon);
        Assert.Equal("Place 4 of 4", WaitFor<FinishScreen>().SceneObject.GetInChildren<EliminationResultLines>()!.PlaceLabel.Text);
        _game.Press<FinishScreen>(static s => s.ReplayButton);
        _game.WaitForTheCampaignRace();
        Assert.Equal((0, before + race.LoseReward.Count), (Completed, Money));

        _game.DecideCampaignRace(isWon: true);
        var camera = _game.Find<FinishCameraBehaviour>()!.VirtualCamera;
        _game.Pass(1);
        Assert.True(camera.IsLive);
        Assert.InRange(_game.Host.Clock.TimeScale, 0.01f, 0.3f);

        var mode = _game.Get<IGameModeSelector>().GetCurrentGameMode();
        _game.Press<FinishScreen>(static s => s.NextButton);
        Assert.Equal("2", _game.WaitForRaceCards().RaceNumberLabel.Text);
        Assert.Equal((1, before + race.LoseReward.Count + race.WinReward.Count), (Completed, Money));
        Assert.Null(_game.Find<EliminationRaceFinish>());
        Assert.Empty(PlayedGame.Entities);

        _game.StartCampaignRace();
        Assert.False(camera.IsLive);

        // A "next" that is refused during another transition must release its place in the scheduler.
        _game.Wait("The curtain", () => !_game.Get<ITravel>().IsUnderWay);
        mode.EndGameAsync().Forget();
        _game.Host.Run(mode.NextGameAsync());
        _game.Pass(0.1f);
        Assert.False(_game.Get<IPriorityScheduler>().IsBusy);
    }

    [Fact]
    public void No_traffic_comes_between_the_winner_and_the_camera()
    {
        _game.OpenRaceCards();
        _game.StartCampaignRace();
        _game.Drive(RacingDriver.Bold(), 8);
        var traffic = _game.Get<GameContext>().GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.Transform));
        var winner = _game.Player!.Transform;
        var cars = traffic.ToArray();
        Assert.True(cars.Length >= 2);
        foreach (var (car, side) in cars.Zip([-1, 1]))
            car.Rigidbody.Teleport(winner.Position + winner.Forward * 8 + winner.Right * (side * 3), winner.Rotation);

        _game.DecideCampaignRace(isWon: true);
        var camera = _game.Find<FinishCameraBehaviour>()!.VirtualCamera;
        _game.Wait("The shot", () => camera.IsLive);
        for (var i = 0; i < 40; i++)
        {
            _game.Pass(0.1f);
            var eye = _game.Host.Drawing.Viewpoint.Position;
            Assert.DoesNotContain(traffic, car => ((car.Transform.Position - eye) with { Y = 0 }).Length() < 3);
        }
    }

    /// <summary>The gate waits for three cars, and one of the opponents starts behind the player.</summary>
    [Fact]
    public void An_opponent_that_the_player_pins_with_the_rear_bumper_does_not_hold_up_the_race()
    {
        FirstChapter[0] = FirstChapter[0] with { EliminationDistances = [100, 60, 60] };
        _game.OpenRaceCards();
        RandomSource.Rules.Seed(100);
        _game.StartCampaignRace();
        _game.Host.Input.Set(Key.Down, true);
        for (var second = 0; second < 40 && PlayedCampaign.Condition!.isActive; second++)
            _game.Pass(1);
        Assert.False(PlayedCampaign.Condition!.isActive);
    }

    /// <summary>A pause needs a moment to stop the cars, which can still cross a line meanwhile.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_race_decided_while_the_pause_opens_goes_on_to_its_result(bool isWon)
    {
        var before = Money;
        _game.OpenRaceCards();
        _game.StartCampaignRace();
        _game.Wait("The HUD", () => _game.Host.Ui.CanReach(_game.Find<GameScreen>()!.PauseButton));
        _game.Find<GameScreen>()!.PauseButton.Submit();
        _game.Host.RunFrames(3);
        _game.DecideCampaignRace(isWon);
        _game.LeaveCampaignResult();
        var reward = isWon ? FirstChapter[0].WinReward : FirstChapter[0].LoseReward;
        Assert.Equal((isWon ? 1 : 0, before + reward.Count, 1f), (Completed, Money, _game.Host.Clock.TimeScale));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_won_car_and_its_money_are_kept_once_whether_or_not_they_are_claimed(bool isClaimed)
    {
        var before = Money;
        var race = FirstChapter[0] = FirstChapter[0] with { CarRewardHash = Solenne.Car.Hash };
        _game.OpenRaceCards();
        _game.StartCampaignRace();
        _game.DecideCampaignRace(isWon: true);
        if (isClaimed)
        {
            var claim = WaitFor<FinishScreenClaimCar>();
            _game.Pass(1);
            Assert.Equal(before + race.WinReward.Count, Money);
            Assert.False(_game.Find<CampaignCompletedNotice>()!.Holder.ActiveSelf);
            _game.Press<FinishScreenClaimCar>(static s => s.ClaimButton);
            WaitFor<MenuScreen>();
            Assert.False(claim.IsLive);
        }

        _game.Dispose();
        _game = new PlayedGame(_folder.Path);
        Assert.Equal((1, before + race.WinReward.Count), (Completed, Money));
        Assert.Equal(Solenne.Car.Hash, _game.Get<IPlayerCarSkinController>().GetSelectedSkinHash());
    }

    [Fact]
    public void The_warnings_say_what_the_car_lacks_and_lead_to_the_store_and_back()
    {
        _game.CompleteCampaignRaces(1);
        _game.Get<MoneyController>().IncreaseSoftCurrency(100_000);
        Assert.Equal("Upgrade advised", _game.OpenRaceCards().BadBadgeInfoLabel.Text);
        _game.Tap(Key.Enter);
        Assert.True(WaitFor<EliminationRaceWarning>().PlayAnywayButton.IsLive);
        _game.Tap(Key.Escape);
        _game.Tap(Key.Enter);
        _game.Tap(Key.Enter);
        WaitFor<StoreCarUpgradesTab>();
        _game.Get<IStatInfoService>().UpgradeStatForCar(StatType.MaxSpeed, Pebble.Car.Hash);
        _game.Tap(Key.Escape);
        Assert.True(_game.WaitForRaceCards().GoodBadge.ActiveSelf);

        // The arrows reach cards that were outside the list when it opened. Those start nothing.
        for (var i = 0; i < 6; i++)
            _game.Tap(Key.Right);
        Assert.Equal("8", _game.Host.Ui.Focused!.SceneObject.GetInParents<EliminationRaceCard>()!.RaceNumberLabel.Text);
        _game.Tap(Key.Enter);
        Assert.False(_game.Get<ITravel>().IsUnderWay);

        _game.CompleteCampaignRaces(4);
        Assert.Equal("Car required", ReopenCards().BadBadgeInfoLabel.Text);
        _game.Tap(Key.Enter);
        var warning = WaitFor<EliminationRaceWarning>();
        Assert.Equal("Purchase a Class D car from the Store to enter this race", warning.DescriptionLabel.Text);
        Assert.False(warning.PlayAnywayButton.IsLive);
        _game.Tap(Key.Escape);
        _game.Get<IPlayerCarSkinController>().TryForceUnlockSkinByHash(Aldane.Car.Hash);
        _game.Tap(Key.Enter);
        Assert.Equal("Car not selected", warning.HeaderLabel.Text);
        _game.Tap(Key.Escape);

        _game.CompleteCampaignRaces(15);
        var last = ReopenCards();
        Assert.Equal("20", last.RaceNumberLabel.Text);
        Assert.True(last.RewardCompletedHolder.ActiveSelf);
        _game.PressOnce(last.Button);
        Assert.False(warning.IsLive || _game.Get<ITravel>().IsUnderWay);
    }

    [Fact]
    public void A_complete_campaign_lets_the_free_ride_go_first()
    {
        _game.CompleteCampaignRaces(20);
        _game.Tap(Key.Enter);
        _game.Tap(Key.Right);
        Assert.Equal(GameModeHash.Battle, _game.Host.Ui.Focused!.Get<GameModeSelectionButton>()!.GameModeHash);
        _game.Tap(Key.Left);
        _game.Tap(Key.Enter);
        WaitFor<RaceMapsSelectionScreen>();

        _game.Tap(Key.Escape);
        _game.Tap(Key.Escape);
        Assert.Equal("20", _game.OpenRaceCards().RaceNumberLabel.Text);
    }

    private EliminationRaceCard ReopenCards()
    {
        _game.Tap(Key.Escape);
        _game.Tap(Key.Escape);
        return _game.OpenRaceCards();
    }

    private T WaitFor<T>()
        where T : Component
    {
        _game.Wait(typeof(T).Name, () => _game.Find<T>() is { IsLive: true });
        return _game.Find<T>()!;
    }
}
