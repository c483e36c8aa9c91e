using Slipline.Engine.Input;
using Slipline.Game.Economy;
using Slipline.Game.Ecs;
using Slipline.Game.Menu;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Content.Tests.App;

/// <summary>Ways to end a free ride in the whole game.</summary>
public sealed class RideEndTests : IDisposable
{
    private const float LongEnoughForARevive = 5000,
        PitStop = PitStopScreen.Duration + 1;

    private readonly TemporaryFolder _folder = new();
    private readonly PlayedGame _game;

    public RideEndTests()
    {
        _game = new PlayedGame(_folder.Path);
        _game.Get<ITrafficPresetService>().SavePreset(TrafficSpeedPreset.Normal, TrafficDensityPreset.None);
    }

    private int Money => _game.Get<MoneyController>().GetActualSoftCurrencyCount();

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void Fast_presses_in_the_menus_always_leave_one_usable_screen()
    {
        Tap(Key.Enter, Key.Right);
        foreach (var key in (Key[])[Key.Enter, Key.None, Key.Tab, Key.Escape, Key.Escape])
        {
            _game.Host.Input.Set(key, true);
            _game.Host.Input.Set(key, false);
            _game.Host.RunFrames(2);
        }
        _game.Pass(1);
        Assert.True(IsShown<RaceMapsSelectionScreen>());
    }

    [Fact]
    public void Losing_the_window_focus_pauses_the_ride()
    {
        _game.Host.Input.HasFocus = true;
        _game.StartFreeRide(0);
        _game.Host.Input.HasFocus = false;
        _game.Wait("The pause", IsShown<PauseScreen>);
        Assert.Equal("Pause.End", _game.Find<PauseScreen>()!.EndGameCaption.Key);
        _game.Pass(3);
        _game.Host.Input.HasFocus = true;
        Assert.Equal(0, _game.Host.Clock.TimeScale);
        Tap(Key.Enter);
        Assert.Equal(8, _game.Drive(new LaneDriver(2, 40), 8), 0.1f);
        Assert.True(_game.Player!.CarController.SpeedKmh > 20);
    }

    [Fact]
    public void Losing_the_pad_pauses_the_ride_only_if_the_player_was_using_it()
    {
        var input = _game.Host.Input;
        _game.StartFreeRide(0);
        _game.Wait("The ride", () => _game.Find<GameScreen>() is { } screen && _game.Host.Ui.CanReach(screen.PauseButton));
        input.HasPad = true;
        input.Set(PadAxis.LeftY, 0.3f); // a worn stick
        input.HasPad = false;
        _game.Pass(1);
        Assert.False(IsShown<PauseScreen>());

        input.HasPad = true;
        input.Set(PadAxis.RightTrigger, 1);
        input.HasPad = false;
        _game.Wait("The pause", IsShown<PauseScreen>);
        input.HasPad = true;
        input.Set(PadButton.South, true);
        _game.Pass(1);
        Assert.False(IsShown<PauseScreen>());
    }

    [Fact]
    public void Keys_alone_lead_onto_a_road_to_a_doubled_reward_and_onto_the_same_road_again()
    {
        var before = Money;
        Tap(Key.Enter, Key.Right, Key.Enter, Key.Right);
        _game.Host.Input.Set(Key.Enter, true);
        _game.Host.RunFrames(2);
        _game.Host.Input.Set(Key.Enter, false);
        Tap(Key.Tab); // too late to open the traffic settings
        Assert.False(IsShown<TrafficPresetScreen>());
        _game.Drive(new LaneDriver(2), 12);
        Assert.Equal("Day", _game.Get<IRaceMapSelector>().GetCurrentRaceMap()!.UIConfig.Seasons[0].SeasonName);

        Tap(Key.Escape, Key.Down, Key.Down, Key.Enter);
        var finish = _game.Find<FinishScreen>()!;
        // The reward is not shown yet, so that it can neither be doubled nor left.
        _game.PressOnce(finish.DoubleRewardButton.Button);
        finish.HomeButton.Submit();
        Assert.False(IsShown<PitStopScreen>());
        _game.Pass(2);
        var pay = Money - before;
        Assert.True(pay > 0);
        Assert.Equal($"{pay}", finish.Summary.Distance.Pay.Text);
        Assert.True(finish.Summary.IntactHeadline.ActiveInHierarchy);
        Assert.False(finish.Summary.GoodRunHeadline.ActiveInHierarchy);

        Tap(Key.Up, Key.Enter, Key.Escape);
        Assert.Equal(before + pay, Money);
        Tap(Key.Enter);
        Assert.True(_game.Find<PitStopScreen>()!.Gains["double_win"].ActiveInHierarchy);
        _game.Pass(PitStopScreen.Duration);
        Assert.Contains(_game.Find<FlyingCurrencyScreen>()!.SceneObject.GetAllInChildren<FlyingCurrencyView>(), static coin => coin.IsLive);
        _game.Pass(2);
        Assert.Equal(before + 2 * pay, Money);
        Assert.Equal($"{Money:N0}", finish.Wallet.Amount.Text);

        Tap(Key.Enter);
        finish.HomeButton.Submit();
        _game.Wait("The next ride", () => !finish.IsLive && IsShown<GameScreen>() && !IsShown<LoadingCurtainBetweenMenuAndGame>());
        Assert.Equal(["game_start_FreeRide", "game_finish_FreeRide", "game_start_FreeRide"], RaceEvents());

        // Before the start there is no finish screen, and the menu returns to the selected road.
        Tap(Key.Escape, Key.Down, Key.Down, Key.Enter);
        _game.Wait("The garage", () => IsShown<MenuScreen>() && !IsShown<LoadingCurtainBetweenMenuAndGame>());
        Tap(Key.Enter, Key.Right, Key.Enter);
        Assert.Equal("Day", _game.Host.Ui.Focused!.Get<RaceMapSeasonCard>()!.SeasonName.Text);
        Assert.Equal(before + 2 * pay, Money);
    }

    [Fact]
    public void Each_offer_of_a_repair_is_answered_only_once()
    {
        var before = Money;
        _game.StartFreeRide(0);
        _game.Drive(new LaneDriver(2), 6);
        var car = _game.Player!.ReplaceTravelDistance(LongEnoughForARevive);

        // The repair is chosen while the offer still fades in. Its countdown must stop for the pit stop and the ride.
        Wreck().ReviveButton.Button.Submit();
        _game.Pass(PitStop + 6);
        Assert.Equal((car.MaxHp, 1, before), (car.Hp, _game.Host.Clock.TimeScale, Money));
        Assert.True(IsShown<GameScreen>());
        Assert.False(IsShown<FinishScreen>());

        Wreck();
        _game.Pass(10);
        Assert.True(_game.Find<FinishScreen>()!.Summary.WreckedHeadline.ActiveInHierarchy);
        Assert.True(Money > before);
        Assert.Equal(["game_start_FreeRide", "game_finish_FreeRide"], RaceEvents());

        ReviveScreen Wreck()
        {
            car.ReplaceHp(0);
            _game.Wait("The offer of a repair", () => _game.Find<ReviveScreen>() is { IsLive: true });
            return _game.Find<ReviveScreen>()!;
        }
    }

    [Theory]
    [InlineData("running")]
    [InlineData("paused")]
    [InlineData("killed")]
    [InlineData("ended")]
    [InlineData("wrecked")]
    [InlineData("repaired")]
    public void A_ride_is_paid_whenever_the_game_is_closed(string state)
    {
        var before = Money;
        _game.StartFreeRide(0);
        _game.Drive(new LaneDriver(2), 8);
        _game.Player!.ReplaceTravelDistance(LongEnoughForARevive);
        if (state == "paused")
            _game.Tap(Key.Escape);
        if (state == "ended")
            _game.Get<IGamePauser>().EndGameAsync();
        if (state is "wrecked" or "repaired")
            _game.Player!.ReplaceHp(0);
        _game.Host.RunFrames(1);
        if (state == "repaired")
        {
            _game.AcceptRepair();
            _game.Pass(PitStop + 2);
        }
        if (state != "killed")
            _game.Host.Quit();
        _game.Host.RunFrames(1);
        var pay = Contexts
            .sharedInstance.meta.Entities.Where(static reward => reward.isReward && reward.hasRewardValue)
            .Sum(static reward => reward.RewardValue);
        Assert.True(pay > 100);

        _game.Dispose();
        using var next = new PlayedGame(_folder.Path);
        var paid = next.Get<MoneyController>().GetActualSoftCurrencyCount() - before;
        Assert.InRange(paid, state == "killed" ? pay - 50 : pay, pay);
    }

    [Fact]
    public void Walls_damage_the_car_and_an_early_wreck_gets_no_offer_of_a_repair()
    {
        _game.StartFreeRide(0);
        _game.Drive(new LaneDriver(2), 10);
        _game.Player!.ReplaceHp(3);
        _game.Drive(new KeyHolder(Key.Up, Key.Right), 8);
        _game.Pass(1.7f);
        Assert.True(IsShown<FinishScreen>());
        _game.GoHome();
        Assert.Empty(Contexts.sharedInstance.game.Entities);
    }

    private bool IsShown<TScreen>()
        where TScreen : FullScreenUIBase => _game.Get<IFullScreenUIService>().IsShown<TScreen>();

    private void Tap(params Key[] keys)
    {
        foreach (var key in keys)
            _game.Tap(key);
    }

    private IEnumerable<string> RaceEvents() =>
        File.ReadLines(_game.Data.PathOf("analytics.jsonl"))
            .Select(static line => (string)System.Text.Json.Nodes.JsonNode.Parse(line)!["event"]!)
            .Where(static name => name.EndsWith("_FreeRide"));
}
