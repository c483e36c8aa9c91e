/*
 * Plays missions from earning to claiming, with a stopped clock and a remote configuration file
 * that switches them on. Start writes that file and opens a game on the shared folder; calling it
 * again restarts the game with the same saves at another time. Progress comes from short rides
 * with a replaced travel distance or from direct increments of the achievements. The tests then
 * claim by key, pad or mouse and compare money, labels and badges. Start has to run before
 * anything else in a test, because the other helpers use its game.
 */
using Slipline.Engine.Data;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Economy;
using Slipline.Game.Menu;
using Slipline.Game.Services;
using Slipline.Game.World;

namespace Slipline.Content.Tests.App;

/// <summary>Missions in the whole game.</summary>
public sealed class MissionPlayTests : IDisposable
{
    private const string SwitchedOn = """{ "missions_enabled": true }""";

    /// <summary>
    /// Noon matters for the countdown: an hour later, at 13:00, the label shows 23 hours, so the
    /// missions change 24 hours after this moment.
    /// </summary>
    private static readonly DateTime FirstDay = new(2030, 1, 1, 12, 0, 0);

    private readonly TemporaryFolder _folder = new();
    private PlayedGame _game = null!;

    /// <summary>
    /// This and the following properties look their object up on each use, so they keep working
    /// after a restart has replaced the game.
    /// </summary>
    private int Money => _game.Get<MoneyController>().GetActualSoftCurrencyCount();
    private OpenMissionsButton MenuButton => _game.Find<MenuScreen>()!.MissionsButton;
    private MissionsScreen Screen => _game.Find<MissionsScreen>()!;
    private IReadOnlyList<MissionCard> Daily => Screen.DailyMissionsHolderView.MissionCardsHolder.Cards;
    private IReadOnlyList<MissionCard> Achievements => Screen.AchievementsHolderView.MissionCardsHolder.Cards;

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    /// <summary>
    /// The second text is cut off in the middle, so a broken configuration must count as switched
    /// off.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "missions_enabled": tru""")]
    public void Without_the_switch_there_are_no_missions(string remote)
    {
        Start(remote, FirstDay);
        Assert.IsType<DummyMissionsAggregator>(_game.Get<IMissionsAggregator>());
        Assert.False(MenuButton.Button.IsUsable);
    }

    [Fact]
    public void A_ride_completes_one_mission_pit_stops_skip_another_and_the_next_day_brings_new_ones()
    {
        Start(SwitchedOn, FirstDay);
        Assert.False(MenuButton.Badge.SceneObject.ActiveSelf);
        _game.Get<IDistanceUnitService>().SelectUnitType(DistanceUnitType.kilometers);
        // An empty road keeps traffic from ending the ride early.
        _game.Get<ITrafficPresetService>().SavePreset(TrafficSpeedPreset.Normal, TrafficDensityPreset.None);
        _game.StartFreeRide(0);
        _game.Drive(new LaneDriver(2), 7);
        // Replacing the distance saves driving 6 km. That is beyond the 5 km mission, whose label
        // still stops at 5/5.
        _game.Player!.ReplaceTravelDistance(6000);
        _game.EndRide();
        _game.GoHome();
        Assert.Equal("1", MenuButton.Badge.CountLabel.Text);

        OpenMissions();
        Assert.Equal(("Drive 5 km", "5/5"), (Daily[0].DescriptionLabel.Text, Daily[0].MissionProgressionLabel.Text));
        var before = Money;
        Daily[0].ClaimRewardsButton.Submit();
        Assert.Contains(_game.Find<FlyingCurrencyScreen>()!.SceneObject.GetAllInChildren<FlyingCurrencyView>(), static coin => coin.IsLive);

        // Claimed and unfinished cards pay nothing, and an aborted pit stop does not count.
        Tap(Key.Down, Key.Enter, Key.Right, Key.Enter, Key.Right, Key.Enter, Key.Escape);
        // Only the 300 from the button above has arrived, although the keys pressed Enter on three
        // cards.
        Assert.Equal(before + 300, Money);
        Assert.Equal("0/2", Daily[2].WatchAdsToSkipInfoLabel.Text);
        // Two pit stops watched to their end complete the skip; the extra second gives the screen
        // time to close.
        for (var stops = 1; stops <= 2; stops++)
        {
            Tap(Key.Enter);
            _game.Pass(PitStopScreen.Duration + 1);
            Assert.Equal($"{stops}/2", Daily[2].WatchAdsToSkipInfoLabel.Text);
        }
        // Enter is pressed twice, but the 500 may be paid only once.
        Tap(Key.Enter, Key.Enter);
        Assert.Equal(before + 300 + 500, Money);

        Start(SwitchedOn, FirstDay.AddHours(1));
        OpenMissions();
        // The claimed cards are the driven one and the skipped one, and both survive the restart.
        Assert.Equal([true, false, true], Daily.Select(IsClaimed));
        Assert.Equal("23h 0m 0s", Screen.DailyMissionsHolderView.TimeToMissionsRefreshLabel.Text);

        Start(SwitchedOn, FirstDay.AddDays(1));
        OpenMissions();
        Assert.Equal([21, 22, 23], Daily.Select(static card => card.MissionHash));
        Assert.DoesNotContain(Daily, IsClaimed);
        // Here the day changes while the missions screen is open, so the cards must be replaced
        // without a restart.
        _game.Clock().Now += TimeSpan.FromDays(1);
        _game.Pass(2);
        Assert.Equal("Make 40 close passes", Daily[0].DescriptionLabel.Text);

        Tap(Key.E);
        // The ride of 6 km also counts towards the first achievement.
        Assert.Equal("6/10", Achievements[0].MissionProgressionLabel.Text);
        Assert.Equal("Drive 1,000 km", Achievements[^1].DescriptionLabel.Text);
        // Neither the restarts nor the new days may pay anything.
        Assert.Equal(before + 300 + 500, Money);
        Tap(Key.Escape);
        Assert.True(MenuButton.Button.IsUsable);

        static bool IsClaimed(MissionCard card) => card.RewardClaimedHolders[0].ActiveSelf;
    }

    /// <summary>The reward is on the other tab, below the rows that it shows first.</summary>
    [Theory]
    [InlineData("keys")]
    [InlineData("pad")]
    [InlineData("mouse")]
    public void A_reward_is_found_by_the_number_on_its_tab(string device)
    {
        // The index counts from zero, so this is row 11.
        const int buyCar = 10;
        Start(SwitchedOn, FirstDay);
        // One unlocked car completes exactly one achievement and no daily mission, as the two
        // badges show.
        _game.Get<IAchievementsService>().IncrementValue_WithoutSave(MissionType.UnlockCars, 1);
        OpenMissions();
        Assert.False(Screen.DailyMissionsHolderView.Badge.SceneObject.ActiveSelf);
        Assert.Equal("1", Screen.AchievementsHolderView.Badge.CountLabel.Text);

        var before = Money;
        if (device == "keys")
            Tap(Key.E, Key.Enter);
        else if (device == "pad")
        {
            Press(PadButton.RightBumper);
            Press(PadButton.South);
        }
        else
        {
            Click(Screen.AchievementsHolderView.Badge);
            // The click aims at the centre of the button's bounds, so the tab must already have
            // scrolled to that row.
            Click(Achievements[buyCar].ClaimRewardsButton);
        }
        Assert.Equal(before + 1000, Money);
        Assert.False(Screen.AchievementsHolderView.Badge.SceneObject.ActiveSelf);
    }

    /// <summary>The rewards are rows 1, 11, 12 and 22.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_claim_the_next_reward_can_be_claimed_at_once(bool usesKeys)
    {
        Start(SwitchedOn, FirstDay);
        _game.Get<IAchievementsService>().IncrementValue_WithoutSave(MissionType.UnlockCars, 1);
        // A million metres are 1,000 km, enough for the last achievement as well; the distance
        // adds three rewards to the one for the car.
        _game.Get<IAchievementsService>().IncrementValue_WithoutSave(MissionType.DriveMeters, 1_000_000);
        OpenMissions();
        if (usesKeys)
            Tap(Key.E);
        else
            Click(Screen.AchievementsHolderView.Badge);
        // The array is fixed before the first claim, because claiming changes the property that
        // the filter reads.
        var rewards = Achievements.Where(static card => card.IsReadyToClaim).ToArray();
        Assert.Equal(4, rewards.Length);

        foreach (var reward in rewards)
        {
            // No arrow key is pressed between claims, so the focus must move on to the next reward
            // in the order of the rows.
            if (usesKeys)
                Tap(Key.Enter);
            else
                Click(reward.ClaimRewardsButton);
            Assert.False(reward.IsReadyToClaim);
        }
    }

    [Fact]
    public void A_repaired_ride_counts_once_and_the_next_ride_counts_whole()
    {
        Start(SwitchedOn, FirstDay);
        _game.Get<ITrafficPresetService>().SavePreset(TrafficSpeedPreset.Normal, TrafficDensityPreset.None);
        var achievements = _game.Get<IAchievementsService>();
        _game.StartFreeRide(0);
        _game.Drive(new LaneDriver(2), 6);
        // Health of zero ends the ride at 5 km and brings up the offer of a repair.
        _game.Player!.ReplaceTravelDistance(5000).ReplaceHp(0);
        _game.AcceptRepair();
        _game.Pass(PitStopScreen.Duration + 6);
        _game.EndRide();
        _game.GoHome();
        // The 500 m of slack cover the driving after the repair. Counting the ride at the crash
        // and again at its end would give about 10,000.
        Assert.InRange(achievements.GetValue(MissionType.DriveMeters), 5000, 5500);

        _game.StartFreeRide(0);
        _game.Drive(new LaneDriver(2), 6);
        _game.Player!.ReplaceTravelDistance(2000);
        _game.EndRide();
        // The second ride adds its full 2,000 m to the first 5,000; a total below 7,000 would mean
        // that part of it was held back.
        Assert.InRange(achievements.GetValue(MissionType.DriveMeters), 7000, 7600);
    }

    [Fact]
    public void Every_mission_has_a_sentence_a_reward_and_a_hash_of_its_own()
    {
        Start(SwitchedOn, FirstDay);
        var descriptions = _game.Get<IMissionDescriptionBuilder>();
        MissionConfigEntity[] missions =
        [
            .. DataFiles.Load<MissionsConfig>("Missions/achievements.json").Missions,
            .. DataFiles.Load<DailyMissionsConfig>("Missions/daily.json").DailyMissions.SelectMany(static day => day.Missions),
        ];

        // Achievements and daily missions are checked as one list, so a hash may not occur in
        // both.
        Assert.Distinct(missions.Select(static mission => mission.MissionHash));
        foreach (var mission in missions)
        {
            // A text that contains the raw name of the type counts as a missing sentence.
            Assert.DoesNotContain($"{mission.MissionType}", descriptions.BuildMissionDescription(mission.MissionType, mission.TargetValue));
            Assert.NotEmpty(mission.Rewards);
        }
    }

    private void Start(string remote, DateTime now)
    {
        // The running game has to let go of the folder before the next one opens it; on the first
        // call there is none.
        _game?.Dispose();
        // The configuration must be on the disk before the game is created.
        File.WriteAllText(Path.Combine(_folder.Path, RemoteConfigFile.FileName), remote);
        _game = new PlayedGame(_folder.Path, StoppedClock.At(now));
    }

    private void Click(UiComponent element)
    {
        // The pointer rests on the element for two frames before the button goes down, so that the
        // press finds it there.
        _game.Host.Input.Pointer = _game.Host.Ui.BoundsOf(element.RectTransform).Center;
        _game.Host.RunFrames(2);
        _game.Host.Input.SetPointer(true);
        _game.Host.RunFrames(2);
        _game.Host.Input.SetPointer(false);
        _game.Pass(1);
    }

    private void Press(PadButton button)
    {
        _game.Host.Input.Set(button, true);
        _game.Host.RunFrames(2);
        _game.Host.Input.Set(button, false);
        _game.Pass(1);
    }

    private void OpenMissions() => _game.Press<MenuScreen>(static s => s.MissionsButton.Button);

    private void Tap(params Key[] keys)
    {
        foreach (var key in keys)
            _game.Tap(key);
    }
}
