/*
 * Checks how a duel against a bot runs and is decided, along with its debug aids, the ladder of
 * rivals, and the session waits and streaks. The constructor sets up a race with the player and
 * one bot level at 100 and a battle that stays inactive until the countdown ends or a test
 * activates it. Most battle tests then run frames of 0.02 s, in which the distance gap picks a
 * drain time from a curve. Results are read from the battle entity, the finished entity or the
 * recording hud.
 */
using Slipline.Engine.Input;
using Slipline.Engine.Saving;
using Slipline.Game.Ai;
using Slipline.Game.Config;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Race;
using Slipline.Game.Tests.Garage;

namespace Slipline.Game.Tests.Modes;

public class BattleRuleTests
{
    private readonly Hud _hud = new();
    private readonly TestRace _race;
    private readonly GameEntity _player;
    private readonly GameLifecycleEntity _battle;

    public BattleRuleTests()
    {
        _race = new TestRace(bind =>
        {
            bind.Single<WinLoseFactory>();
            bind.Instance<IBattleProgressUIService>(_hud);
            bind.Instance(
                Stub.Of<IPvpBotConfigSelector>(
                    static (_, _) =>
                        new PvpBotCreationEntityConfig
                        {
                            CarHash = 1,
                            CarTierLevel = default,
                            CarPerformancePoints = 0,
                            Difficulty = default,
                        }
                )
            );
        });
        _player = CreateEntity.Empty().AddSplineTotalTravelDistance(100);
        _player.isPlayer = true;
        CreateEntity.Empty().AddSplineTotalTravelDistance(100).isPvpBot = true;

        // The curve gives the seconds a full bar takes to empty at a given gap: 20 when level, 10
        // at 50 and 0 at 90.
        var config = new BattleModeConfigEntity
        {
            BattleModeBarConfig = new() { DurationToWinFromDistanceDifference = Curve.Lines(new(0, 20), new(50, 10), new(90, 0)) },
            TrafficDensityMultiplierFromMaxSpeed = default!,
            TrafficDistanceMultiplierFromWinsCountAbVariants = null!,
            PvpBotPreviewHolderTemplate = null!,
            BotsStatsFromPlayer = [],
        };
        // Only the multiplier for draining the bot is overridden, with 0.5; other keys get back
        // the second argument of the request.
        var remote = Stub.Of<IRemoteConfigService>(
            static (_, asked) => asked[0] is RemoteConfigKeys.BotBattleDecreaseMultiplier ? 0.5f : asked[1]
        );
        _battle = new BattleModeWinLoseConditionFactory(
            remote,
            Stub.Of<IStaticDataProvider>((_, _) => config)
        ).CreateWinLoseConditionInPvpBotBattle(WinReason.battle_win, LoseReason.battle_lose);
        _race.Start<BattleModeFeature, NoSystems>();
    }

    [Fact]
    public void A_developer_can_try_rivals_of_the_own_class_and_at_a_fixed_power()
    {
        var cars = new TestCars(new ValueStore());
        cars.Initialize();
        // The random car is 7 and any other question gets 300, which is where the rivals'
        // performance points come from.
        var looks = Stub.Of<IPvpBotVisualsService>(
            static (name, _) => name == nameof(IPvpBotVisualsService.CalculateRandomCarHash) ? 7 : 300
        );
        var rivals = new TestPvpBotConfigCreatorStrategy(cars, looks).CreateConfigs();
        Assert.Equal(5, rivals.Count);
        Assert.All(
            rivals,
            static rival =>
                Assert.Equal(
                    (7, 300, Difficulty.Hard, false),
                    (rival.CarHash, rival.CarPerformancePoints, rival.Difficulty, rival.IsLocked)
                )
        );

        var bot = CreateEntity.Empty().AddAdaptiveBehaviourRelativePower(0.2f);
        bot.isPvpBot = true;
        var power = new ResetPvpBotAdaptivePowerToDefaultFromDebugConfigSystem(_race.Contexts.game);
        // The config carries -0.5 with its switch off, so the first run leaves 0.2 alone. Turning
        // the switch on makes the second run overwrite it.
        bot.AddUtilityAIConfig(new BotUtilityAIConfig { DebugAdaptiveBehaviourRelativeToPlayerPower = -0.5f });
        power.Execute();
        Assert.Equal(0.2f, bot.AdaptiveBehaviourRelativePower);
        bot.ReplaceUtilityAIConfig(bot.UtilityAIConfig with { DebugAdaptiveBehaviourRelativeToPlayer = true });
        power.Execute();
        Assert.Equal(-0.5f, bot.AdaptiveBehaviourRelativePower);
    }

    /// <summary>
    /// At a gap of 50 a bar lasts 10 s, so one second costs the player 1/10 but the rival only half
    /// of that, 0.05. Level cars use the 20 s end of the curve: 1/20 x 0.5 = 0.025 off the rival's
    /// bar.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0.975f)] // A tie drains the rival, here at half speed.
    [InlineData(50, 1, 0.95f)]
    [InlineData(-50, 0.9f, 1)]
    public void After_the_countdown_the_leader_drains_the_other_bar(float gap, float playerBar, float botBar)
    {
        _player.ReplaceSplineTotalTravelDistance(100 + gap);
        // Before the countdown is over, frames must change neither the bars nor the clock.
        _race.Host.RunFrames(10);
        Assert.Equal((1, 1, 99), (_battle.PlayerProgress01, _battle.BotProgress01, _battle.TimeLeft));

        var start = CreateEntity.EmptyMeta();
        start.isCountdownCallback = true;
        start.isCountdownAnimationFinished = true;
        // Fifty frames of 0.02 s make up the one second that Duration confirms below.
        _race.Host.RunFrames(50);
        Assert.Equal(playerBar, _battle.PlayerProgress01, 0.001f);
        Assert.Equal(botBar, _battle.BotProgress01, 0.001f);
        Assert.Equal(1, _battle.Duration, 0.001f);
    }

    [Fact]
    public void A_curve_that_falls_to_zero_neither_breaks_a_pause_nor_empties_a_bar_at_once()
    {
        _battle.isActive = true;
        // The rival is now 100 ahead, beyond the curve's last point, where the drain time is 0. In
        // a paused frame a plain division would be 0 / 0, and the bar must stay at 1 instead of
        // becoming NaN.
        _player.ReplaceSplineTotalTravelDistance(0);
        _race.Host.Clock.TimeScale = 0;
        _race.Host.RunFrames(5);
        Assert.Equal(1, _battle.PlayerProgress01);

        _race.Host.Clock.TimeScale = 1;
        // One frame takes 0.2 off the bar, as if the drain time were 0.1 s (0.02 / 0.1). Taken
        // literally, a time of 0 would empty it at once.
        _race.Host.RunFrames(1);
        Assert.Equal(0.8f, _battle.PlayerProgress01, 0.001f);
    }

    [Theory]
    [InlineData(0.5f, 0, 50, true)]
    [InlineData(0, 0.5f, 50, false)]
    [InlineData(0, 0, 50, false)]
    [InlineData(0.4f, 0.4f, 0, true)]
    [InlineData(0.39f, 0.4f, 0, false)]
    [InlineData(0, 0, 0, false)] // The bars decide before the clock does.
    public void An_empty_bar_or_the_clock_decides(float playerBar, float botBar, float timeLeft, bool isWon)
    {
        // With time stopped, the bars are judged just as they are set here. An empty player bar
        // loses even if the rival's is empty too, whereas equal bars win once the clock is at 0.
        _race.Host.Clock.TimeScale = 0;
        _battle.ReplacePlayerProgress01(playerBar).ReplaceBotProgress01(botBar).ReplaceTimeLeft(timeLeft).isActive = true;
        _race.Host.RunFrames(1);
        Assert.Equal(isWon, _race.Contexts.gameLifecycle.Entities.Single(static entity => entity.isGameFinished).isGameWin);
    }

    [Theory]
    [InlineData(Key.Z, true)]
    [InlineData(Key.X, false)]
    public void The_debug_keys_decide_a_battle(Key key, bool isWon)
    {
        // The debug systems are added to a feature built apart from the running one, so the test
        // executes it by hand instead of running frames.
        var battle = _race.Container.Resolve<ISystemFactory>().Create<BattleModeFeature>();
        battle.AddDebugWinLoseConditionSystems();
        _battle.isActive = true;
        _race.Host.Input.Set(key, true);
        battle.Execute();
        // The key is still set in this second run. Single below throws unless there is exactly one
        // finished entity, so the battle must not end twice.
        battle.Execute();
        Assert.Equal(isWon, _race.Contexts.gameLifecycle.Entities.Single(static entity => entity.isGameFinished).isGameWin);
    }

    [Fact]
    public void Only_a_clear_change_of_lead_and_each_of_the_last_ten_seconds_are_announced()
    {
        _battle.ReplaceTimeLeft(12).isActive = true;
        // A small gap keeps the last leader: after 5 has put the player ahead, -1 and 1 flip
        // nothing. The rival's lead is announced by -20 at the latest, and the player's again by
        // 4.
        foreach (var gap in (float[])[1, -1, 5, -1, 1, 8, -4, -20, 2, 4])
        {
            _player.ReplaceSplineTotalTravelDistance(100 + gap);
            _race.Host.RunFrames(1);
        }
        Assert.Equal([true, false, true], _hud.Leads);
        // Ten frames used up 0.2 s, and the remaining 11.8 s are shown as 12.
        Assert.Equal(12, _hud.Seconds);

        // These frames last 12 s, more than is left, so the clock must stop at 0. At a gap of 4
        // the curve gives 19.2 s, doubled to 38.4 s for the rival's bar, so the bar cannot end the
        // battle before the ten ticks are counted.
        _race.Host.RunFrames(600);
        Assert.Equal((10, 0), (_hud.Ticks, _hud.Seconds));
    }

    [Theory]
    [InlineData(15, null, Difficulty.Easy, Difficulty.Easy)]
    [InlineData(15, 1, Difficulty.Easy, Difficulty.Medium)]
    [InlineData(15, 7, Difficulty.Medium, Difficulty.Medium)] // A damaged value counts as none.
    [InlineData(13, null, Difficulty.Easy, Difficulty.Expert)]
    public void The_ladder_only_rises(int firstVersion, int? saved, Difficulty beaten, Difficulty highest)
    {
        var store = new SessionOnlySaveLoad();
        if (saved is { } value)
            store.SetInt("pvp.bo.diff", value);
        // The stub answers yes if the first version is below the one asked about, which holds for
        // 13 and not for 15. With the older version and no saved value the ladder already stands
        // at Expert, so beating Easy changes nothing.
        var ladder = new PvpBotDifficultyProgression(store, Stub.Of<IGameVersionService>((_, asked) => firstVersion < (int)asked[0]!));
        ladder.CompleteDifficulty(beaten);
        Assert.Equal(highest, ladder.GetHighestCompletedDifficulty());
    }

    [Fact]
    public void Waits_for_battles_end_at_their_count_and_the_streak_stays_within_three()
    {
        var store = new SessionOnlySaveLoad();
        var sessions = new BattleModeSessionsAnalytics(store);
        var resumed = new List<string>();
        // The text is built on resuming, so it shows that the count has already gone up by then.
        // The later starts must not resume either waiter again.
        new WaitForStartBattleModeSession(sessions).GetAwaiter().OnCompleted(() => resumed.Add($"next at {sessions.SessionsCount}"));
        new WaitForStartBattleModeSessionsForTimes(sessions, 2).OnCompleted(() => resumed.Add($"second at {sessions.SessionsCount}"));
        var streak = new BattleModeWinRateAnalytics(store);
        // Five losses stop at 3, so the single win afterwards brings the loss rate to 2 and not 4,
        // while the win rate is still 0.
        for (var i = 0; i < 5; i++)
        {
            sessions.OnBattleModeSessionStarted();
            streak.OnLose();
        }
        streak.OnWin();
        Assert.Equal(["next at 1", "second at 2"], resumed);
        Assert.Equal((0, 2), (streak.GetWinsRate(), streak.GetLoseRate()));
    }

    private sealed class NoSystems(ISystemFactory systems) : Feature(systems);

    /// <summary>
    /// Keeps what the battle reports for comparison: the leads in order, the ticks as a count, and
    /// just the latest seconds. The standing is dropped. Asking for the tutorial highlight throws,
    /// so a test that came to depend on it would fail.
    /// </summary>
    private sealed class Hud : IBattleProgressUIService
    {
        public event Action? onBattleModeProgressBarShown;

        public List<bool> Leads { get; } = [];
        public int Ticks { get; private set; }
        public int Seconds { get; private set; }

        public Engine.Ui.RectTransform GetTutorialHighlightTransform() => throw new NotSupportedException();

        public void ShowPvpBattleProgressBar() => onBattleModeProgressBarShown?.Invoke();

        public void SetPvpBattleProgress(float playerProgress01, float botProgress01, int secondsLeft) => Seconds = secondsLeft;

        public void SetStanding(BattleStanding standing) { }

        public void AnnounceLead(bool isPlayerLeading) => Leads.Add(isPlayerLeading);

        public void AnnounceLastSecond() => Ticks++;
    }
}
