/*
 * Plays the weekly events from unlocking to payment in the whole game. Time stands still at a
 * fixed Tuesday and moves only when a test sets the clock on, so a week ends exactly when the test
 * wants it to. Scores are either written to a leaderboard directly or earned in a driven run, and
 * the tests then compare the week's index, the gems and the screens. To restart the game, a test
 * disposes it and makes a new one on the same folder and at the same time, so only what was saved
 * carries over.
 */
using System.Globalization;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ecs;
using Slipline.Game.Events;
using Slipline.Game.Events.Drift;
using Slipline.Game.Events.TrafficWeave;
using Slipline.Game.Foundation;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Content.Tests.Events;

/// <summary>The weekly cycle and its screens in the whole game.</summary>
public sealed class WeeklyEventTests : IDisposable
{
    private const GameModeHash Weave = GameModeHash.TrafficWeaveEvent;
    private const GameModeHash Drift = GameModeHash.DriftEvent;

    /// <summary>
    /// The remaining time shown in the first test, 5 d 9 h, counts from this noon to Sunday at
    /// 21:00.
    /// </summary>
    private static readonly DateTime Tuesday = new(2030, 1, 1, 12, 0, 0);

    private readonly TemporaryFolder _folder = new();
    private PlayedGame _game;

    public WeeklyEventTests() => _game = new PlayedGame(_folder.Path, StoppedClock.At(Tuesday));

    /// <summary>
    /// Looked up anew at each use, because tests replace the game and an object kept from the old
    /// one would be stale.
    /// </summary>
    private IFullScreenUIService Ui => _game.Get<IFullScreenUIService>();
    private int Gems => _game.Get<GemsController>().GetActualSoftCurrencyCount();
    private int Week => _game.Get<IGameEventSaveData>().GetEventIndex(GameEventsIds.WeeklyEvents);

    public void Dispose()
    {
        // The game goes first, since it works in the folder.
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void The_fifth_race_opens_the_events_and_a_week_is_paid_once_even_if_the_game_ends_before_the_claim()
    {
        _game.CompleteCampaignRaces(4);
        _game.Pass(0.5f);
        Assert.Null(_game.Find<OpenWeeklyEventsButton>());

        _game.UnlockEvents();
        _game.Pass(0.1f);
        Assert.Equal("5d 9h", _game.Find<OpenWeeklyEventsButton>()!.TimerLabel.Text);

        // A week without a run has no reward.
        var gems = Gems;
        var money = _game.Get<MoneyController>().GetActualSoftCurrencyCount();
        _game.SkipWeek();
        Assert.Equal((1, gems, money), (Week, Gems, _game.Get<MoneyController>().GetActualSoftCurrencyCount()));

        // The highest possible score takes first place. The line below shows that it does so on
        // its own board only.
        _game.Event(Weave).LeaderboardService.TryUpdatePlayerRecord(int.MaxValue);
        Assert.NotEqual(1, _game.Event(Drift).GetCurrentPlace());
        _game.Event(Drift).LeaderboardService.TryUpdatePlayerRecord(int.MaxValue);
        _game.OpenEvent(Drift);
        _game.Clock().Now += TimeSpan.FromDays(7);
        _game.Wait("The reward", Ui.IsShown<WeeklyEventsRewardScreen>);
        Assert.False(Ui.IsShown<WeeklyEventStatisticsScreen>());
        // Two first places at 100 gems each are paid as a single reward of 200, while the screen
        // lists 100 for each event.
        Assert.Equal(200, Assert.Single(_game.Get<IWeeklyEventsRewardScreenPresenter>().GetRewards()).Count);
        Assert.All(
            _game.Find<WeeklyEventsRewardScreen>()!.Events,
            static result => Assert.Equal("100", result.Reward.SceneObject.GetInChildren<CurrencyRewardHolder>()!.RewardLabel.Text)
        );
        // The gems are booked before the player claims them, and only the displayed count lags
        // behind. That is why quitting on this screen loses nothing.
        Assert.Equal((gems + 200, gems), (Gems, _game.Get<GemsController>().GetVisualSoftCurrencyCount()));

        // The time is read before the game is disposed, and the new clock starts from it, so the
        // restart falls in the same week.
        var now = _game.Clock().Now;
        _game.Dispose();
        _game = new PlayedGame(_folder.Path, StoppedClock.At(now));
        _game.WaitForTheWeek();
        // Still 200 more and not 400: the restart must not pay the week a second time.
        Assert.Equal((2, gems + 200), (Week, Gems));
        Assert.Equal(0, _game.Event(Weave).LeaderboardService.GetPlayerInfo(now).Points);
    }

    [Fact]
    public void A_new_week_is_paid_although_a_damaged_save_has_given_it_the_index_of_a_paid_one()
    {
        // Marks index 0 as paid while the first week, which has that index, is still running.
        _game.Get<ISecureSaveLoad>().SetInt(WeeklyEventGrantRewardService.LastGrantedEventIndexSaveKey, 0);
        _game.UnlockEvents();
        _game.Event(Weave).LeaderboardService.TryUpdatePlayerRecord(int.MaxValue);
        var gems = Gems;

        _game.Clock().Now += TimeSpan.FromDays(7);
        _game.Pass(1);
        Assert.Equal(gems + 100, Gems);
    }

    [Fact]
    public void A_week_that_begins_anew_for_a_damaged_record_keeps_its_scores_and_pays_for_them()
    {
        _game.UnlockEvents();
        _game.SkipWeek();
        _game.Event(Weave).LeaderboardService.TryUpdatePlayerRecord(int.MaxValue);
        // Overwrites the record of the current week, which by now has index 1. After the restart
        // the count begins again at 0, but the score must still hold first place.
        _game.Get<ISecureSaveLoad>().SetInt(GameEventSaveData.SaveKey, 12);
        var gems = Gems;

        var now = _game.Clock().Now;
        _game.Dispose();
        _game = new PlayedGame(_folder.Path, StoppedClock.At(now));
        _game.WaitForTheWeek();
        Assert.Equal((0, 1), (Week, _game.Event(Weave).GetCurrentPlace()));

        _game.Clock().Now += TimeSpan.FromDays(7);
        _game.Pass(1);
        Assert.Equal(gems + 100, Gems);
    }

    [Fact]
    public void A_week_that_ends_as_a_run_begins_waits_for_the_garage_and_pays_that_run()
    {
        _game.UnlockEvents();
        _game.Event(Drift).LeaderboardService.TryUpdatePlayerRecord(int.MaxValue);
        _game.OpenEvent(Weave);
        var play = _game.Find<WeeklyEventStatisticsScreen>()!.PlayButton;
        _game.Clock().Now += TimeSpan.FromDays(7);
        // The frames let the game notice that the week is over while the statistics screen is
        // still open.
        _game.Host.RunFrames(8);
        play.Submit();
        // Pressed twice with no frame in between, as by a hasty double tap.
        play.Submit();

        var run = _game.WaitForTheRun();
        Assert.Equal("city-evening", _game.Get<IRaceMapSelector>().GetCurrentRaceMap()!.MapHash);
        var hud = _game.Get<ITrafficWeaveGameUIService>();
        // Showing a pass and a hit during a run must not allocate memory, which could cause
        // garbage collection while driving.
        Assert.Equal(0, Allocations.Of(() => ShowPassAndHit(hud)));
        Assert.True(_game.DriveRun(run.ReplaceTimeLeft(20), RacingDriver.Bold()) > 0);
        Assert.False(Ui.IsShown<WeeklyEventsRewardScreen>());
        // Asks for the standing as of Tuesday, because the clock is already a week further on.
        Assert.Equal(run.TotalPoints, _game.Event(Weave).LeaderboardService.GetPlayerInfo(Tuesday).Points);

        var gems = Gems;
        _game.LeaveRun();
        _game.Wait("The reward", Ui.IsShown<WeeklyEventsRewardScreen>);
        _game.Find<WeeklyEventsRewardScreen>()!.ClaimRewardButton.Submit();
        _game.Pass(0.1f);
        // The claimed gems fly across the screen, and the displayed count reaches the new sum only
        // after that.
        Assert.Contains(_game.Find<FlyingCurrencyScreen>()!.SceneObject.GetAllInChildren<FlyingCurrencyView>(), static gem => gem.IsLive);
        _game.WaitForTheWeek();
        _game.Pass(0.6f);
        Assert.Equal((1, gems + 100), (Week, _game.Get<GemsController>().GetVisualSoftCurrencyCount()));
        // Time must run at normal speed again after the run and the reward screens.
        Assert.Equal(1, _game.Host.Clock.TimeScale);
    }

    [Fact]
    public void A_drift_run_through_the_gates_climbs_the_board_under_the_name_from_the_settings()
    {
        _game.Tap(Key.Escape);
        var field = _game.Find<SettingsScreen>()!.SceneObject.GetInChildren<TextField>(includeInactive: true)!;
        // The name field sits on one of the tabs, so E is pressed until it is live, at most eight
        // times.
        for (var tab = 0; tab < 8 && !field.IsLive; tab++)
            _game.Tap(Key.E);
        _game.PressOnce(field);
        foreach (var letter in " Queen ")
            _game.Host.Input.Type(letter);
        // While the field is edited, Q must neither end the editing nor add a letter, as text
        // comes in through Type alone. The spaces around the name are gone when the board shows
        // it.
        _game.Tap(Key.Q);
        Assert.True(field.IsEditing);
        _game.Tap(Key.Enter);
        _game.Tap(Key.Escape);

        _game.UnlockEvents();
        var placeBefore = _game.Event(Drift).GetCurrentPlace();
        var run = _game.StartRun(Drift);
        var gates = _game.Get<GameContext>().GetGroup(GameMatcher.AllOf(GameMatcher.DriftPointsMultiplier, GameMatcher.Active));
        // The ids are copied because the group is live and will hold other gates after the run.
        var firstGates = gates.Select(static gate => gate.Id).ToList();
        AssertEveryGateStandsFree();

        // The points of two gates alone would not be enough to leave the last place.
        _game.Get<MetaContext>().GetGroup(MetaMatcher.DriftTracker).Single().ReplaceGainedPoints(5000);
        var points = _game.DriveRun(run.ReplaceTimeLeft(16), GateDrifter.Good());
        // As many gates stand as before, but some of the first are gone: gates that were used up
        // have been replaced by others.
        Assert.Equal(firstGates.Count, gates.Count);
        Assert.NotEmpty(firstGates.Except(gates.Select(static gate => gate.Id)));

        _game.Wait("The result", () => _game.Find<WeeklyEventFinishScreen>() is { IsLive: true });
        var rows = _game.Find<AnimatableLeaderboardView>()!.Rows;
        _game.Wait(
            "The climb",
            () =>
            {
                // Checked at every poll of the wait, so the order has to be right all through the
                // climb and not just at its end.
                AssertPlayerFitsBetweenNeighbours(rows);
                return _game.Find<WeeklyEventFinishScreen>()!.NextButton.IsUsable;
            }
        );
        var place = _game.Event(Drift).GetCurrentPlace();
        Assert.True(place < placeBefore);
        Assert.Equal(
            ($"#{place:n0}", "Queen", $"{points:n0}"),
            (rows.PlayerView.UserPlace.Text, rows.PlayerView.UserName.Text, rows.PlayerView.UserPoints.Text)
        );
        // Indices count from 0, and the player's own row is kept apart from the shown ones. For
        // place 500 the range is 496 to 501 without 499, that is three rivals above and two below.
        Assert.Equal(Enumerable.Range(place - 4, 6).Except([place - 1]), rows.Shown.Select(static row => row.Index).Order());
        _game.LeaveRun();
        Assert.Empty(PlayedGame.Entities);
    }

    [Fact]
    public void The_board_is_reached_and_scrolled_by_keys_and_keeps_the_player_in_view()
    {
        _game.UnlockEvents();
        _game.Pass(0.5f);
        // The keys must lead from the menu to the board without a pointer. The last two scroll it
        // by one row each.
        foreach (var key in (Key[])[Key.Right, Key.Enter, Key.Enter, Key.Right, Key.Down, Key.Down])
            _game.Tap(key);
        var board = _game.Find<LeaderboardView>()!;
        var rows = board.Rows;
        Assert.Equal(2 * rows.Geometry.GetElementStep(), rows.ScrollPosition, tolerance: 1);
        // The player is in last place, far below the visible rows, so the player's row is held at
        // the lower edge.
        Assert.Equal(-rows.Geometry.GetElementCenterOffset(board.VisibleUsersCount), rows.PlayerView.RectTransform.AnchoredPosition.Y);

        board.ScrollToPlayer();
        _game.Pass(0.1f);
        // One row more than fits may be in use when the edge cuts through a row.
        Assert.InRange(rows.Shown.Count, board.VisibleUsersCount, board.VisibleUsersCount + 1);
        // The last index, Count - 1, belongs to the player, so the lowest rival row has Count - 2.
        Assert.Equal(rows.Count - 2, rows.Shown.Max(static row => row.Index));

        _game.Tap(Key.Escape);
        _game.Tap(Key.Escape);
        Assert.True(Ui.IsShown<MenuScreen>());
    }

    private static void AssertPlayerFitsBetweenNeighbours(LeaderboardRows rows)
    {
        var (place, points) = (NumberOf(rows.PlayerView.UserPlace), NumberOf(rows.PlayerView.UserPoints));
        // Equal points are allowed on both sides, since rivals may have the same score as the
        // player.
        foreach (var (_, rival) in rows.Shown)
            if (NumberOf(rival.UserPlace) < place)
                Assert.True(NumberOf(rival.UserPoints) >= points);
            else
                Assert.True(NumberOf(rival.UserPoints) <= points);

        // Reverses the display format: "#1,234" becomes 1234 where the comma separates thousands.
        static int NumberOf(Label label) => int.Parse(label.Text.Trim('#'), NumberStyles.AllowThousands);
    }

    private void ShowPassAndHit(ITrafficWeaveGameUIService hud)
    {
        hud.AnimateComboMultiplier(5);
        hud.AnimatePointsLose();
        _game.Pass(1);
    }

    /// <summary>The gates are stored separately from the harbour's scenery, so a container could end up in one.</summary>
    private void AssertEveryGateStandsFree()
    {
        var map = _game.Get<IRaceMapSelector>().GetCurrentRaceMap()!.MapHash;
        var zones = _game.Get<IDriftEventDataProvider>().GetGlobalConfig().GetDriftPointsMultiplierConfigs(map).Zones;
        Assert.All(
            zones.SelectMany(static zone => zone.Points),
            point =>
                Assert.Equal(
                    0,
                    _game.Host.Physics.OverlapSphere(point.ToWorldPoint().position + Vector3.UnitY, 6, [], Layers.Mask(Layers.Wall))
                )
        );
    }
}
