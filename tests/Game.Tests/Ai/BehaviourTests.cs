/*
 * Tests the opponent's rule-based AI and the rating of the player's driving. The constructor
 * creates one bot and one player, and the expected numbers are worked out from their components.
 * Holds asks a single condition and Build assembles a whole AI; both pass BotId, not the entity.
 * Components mix units: TargetSpeed 50 is in m/s, SpeedKmh 150 in km/h. xUnit makes a new instance
 * for each case, so changed or destroyed entities do not reach the next one.
 */
using Slipline.Game.Ai;
using static Slipline.Game.Ai.WhenType;

namespace Slipline.Game.Tests.Ai;

public class BehaviourTests
{
    private const int BotId = 7;

    private readonly TestRace _race = new(static bind =>
    {
        bind.Single<WhenFactory>();
        bind.Single<ValueTakerFactory>();
        bind.Single<ValueModifierFactory>();
        bind.Single<BotValueApplierFactory>();
        bind.Single<PvpBotUtilityAIFactory>();
    });
    private readonly GameEntity _bot;
    private readonly GameEntity _player;

    // The opponent is 5 m behind at 150 km/h, with a target of 180. The player drives at 108 of 216 km/h.
    public BehaviourTests()
    {
        _bot = CreateEntity.Empty().AddId(BotId).AddSplineTotalTravelDistance(95).AddSpeedKmh(150).AddTargetSpeed(50);
        _bot.AddTravelDistance(500).AddTimeBeforePlayer(3).AddTimeAfterPlayer(0).isPvpBot = true;
        _player = CreateEntity.Empty().AddSplineTotalTravelDistance(100).AddSpeed(30).AddSpeedKmh(108).AddMaxSpeed(60);
        // The highest speed reached is 40 m/s or 144 km/h. It differs from the current 108 and the
        // possible 216, so a step that takes the wrong speed shows.
        _player.AddMaxReachedSpeed(40).AddNoThrottleDuration(0.01f).isPlayer = true;
    }

    /// <summary>
    /// The two values of a row lie close around the border of its condition. The bot's actual speed
    /// minus the player's is 150 - 108 = 42, so "less than" holds at 43 and fails at 42 itself. The
    /// bot's target minus the player's maximum is 180 - 216 = -36, between -37 and -35. The seconds
    /// conditions include the border: 3 s before the player holds at 3.
    /// </summary>
    [Theory]
    [InlineData(BotAfter_RelativeDistanceToPlayer, -5, -4)]
    [InlineData(BotBefore_RelativeDistanceToPlayer, -4, -5)]
    [InlineData(BotBefore_PlayerForSeconds, 3, 4)]
    [InlineData(BotAfter_PlayerForSeconds, 0, 1)]
    [InlineData(BotTravelDistanceLess, 501, 500)]
    [InlineData(BotTravelDistanceMore, 499, 500)]
    [InlineData(BotRelativeActualSpeedToBotTargetSpeedMoreThan, -31, -29)]
    [InlineData(BotRelativeActualSpeedToPlayerLessThan, 43, 42)]
    [InlineData(BotRelativeActualSpeedToPlayerMaxSpeedLessThan, -65, -67)]
    [InlineData(BotRelativeTargetSpeedToPlayerMoreThan, 71, 73)]
    [InlineData(BotRelativeTargetSpeedToPlayerMaxSpeedMoreThan, -37, -35)]
    [InlineData(AbsDiffBetween_BotTargetSpeed_And_PlayerMaxSpeed_Less, 37, 35)]
    [InlineData(AbsDiffBetween_BotTargetSpeed_And_PlayerMaxSpeed_More, 35, 37)]
    [InlineData(AbsDiffBetween_PlayerSpeed_And_PlayerMaxSpeed_More, 107, 109)]
    [InlineData(PlayerSpeedLess, 109, 107)]
    [InlineData(PlayerSpeedMore, 107, 109)]
    public void A_condition_compares_in_its_own_unit(WhenType type, float holdsAt, float failsAt) =>
        Assert.Equal((true, false), (Holds(type, holdsAt), Holds(type, failsAt)));

    [Fact]
    public void Conditions_have_fixed_results_without_cars_and_bars()
    {
        _bot.Destroy();
        _player.Destroy();

        // The expected list follows the order of the enum's values, as GetValues sorts by them. A
        // new WhenType that holds without entities has to be added here at its place.
        Assert.Equal(
            [
                AbsDiffBetween_BotTargetSpeed_And_PlayerMaxSpeed_More,
                BotBattleProgressLessThan,
                BotBattleProgressMoreThan,
                PlayerBattleProgressLessThan,
                PlayerBattleProgressMoreThan,
                Any,
            ],
            Enum.GetValues<WhenType>().Where(type => type != Missing && Holds(type, 0.5f))
        );
    }

    [Theory]
    [InlineData(UtilityAIFunctionsExecutionWay.FirstSatisfiedWhen, new[] { 1 }, 1)]
    [InlineData(UtilityAIFunctionsExecutionWay.AllSatisfiedWhen, new[] { 1, 3 }, 3)]
    public void Functions_are_chosen_before_any_is_applied(UtilityAIFunctionsExecutionWay way, int[] chosen, float lastValue)
    {
        var stop = new ThenDTO { take = TakeValueType.ZeroValue, ApplyTo = ApplyValueType.BotTargetSpeed };
        // Function 0 has no condition and is not chosen. Function 2 shows the order: its condition
        // is false at first, as 150 - 180 = -30 is not above 0, but would turn true once function
        // 1 has set the target speed to 0. Its index must therefore be missing even when all
        // satisfied functions run. Each Note overwrites the temporary value, so the last function
        // applied leaves its number there.
        var ai = Build(
            way,
            new() { Then = [Note(0)] },
            new() { When = [new(Any)], Then = [stop, Note(1)] },
            new() { When = [new(BotRelativeActualSpeedToBotTargetSpeedMoreThan)], Then = [Note(2)] },
            new()
            {
                When = [new(Any), new(PlayerNoThrottle)],
                OrWhen = [new(Any)],
                Then = [Note(3)],
            }
        );

        ai.ApplyBestAction();

        Assert.Equal(chosen, ai.GetLastExecutedFunctionIndexes());
        Assert.Equal(lastValue, _bot.AITempValue);
    }

    /// <summary>
    /// Note(10) runs first and supplies the temporary value. PlayerMaxSpeed gives 216 + 10 = 226.
    /// The per-second rows scale by a frame of 0.02 s: 180 + 2 * 0.02 = 180.04 and 42 + 10 * 0.02 =
    /// 42.2. Remap carries 3 s from the range 10..0 to 0..100, which gives 70. The tolerance is
    /// below 0.04, so a lost per-second part fails.
    /// </summary>
    [Theory]
    [InlineData(TakeValueType.PlayerSpeed, ValueModifierType.Add, 110)]
    [InlineData(TakeValueType.PlayerMaxReachedSpeed, ValueModifierType.Multiply, 288)]
    [InlineData(TakeValueType.PlayerMaxSpeed, ValueModifierType.AddTempValue, 226)]
    [InlineData(TakeValueType.BotTargetSpeed, ValueModifierType.AddPerSecond, 180.04f)]
    [InlineData(TakeValueType.RelativeSpeedToPlayer, ValueModifierType.AddTempValuePerSecond, 42.2f)]
    [InlineData(TakeValueType.BotSecondsBeforePlayer, ValueModifierType.Remap, 70)]
    [InlineData(TakeValueType.RelativeDistanceToPlayer, ValueModifierType.None, 0)]
    public void A_step_takes_modifies_and_applies_in_kmh(TakeValueType take, ValueModifierType modify, float kmh)
    {
        _race.Host.RunFrames(1);
        var step = new ThenDTO
        {
            take = take,
            Modify = modify,
            ModifyValue = 2,
            Range1 = new(10, 0),
            Range2 = new(0, 100),
            ApplyTo = ApplyValueType.BotTargetSpeed,
        };

        Build(default, new BotUtilityFunctionConfigEntity { When = [new(Any)], Then = [Note(10), step] }).ApplyBestAction();

        Assert.Equal(kmh, _bot.TargetSpeed * 3.6f, 0.005f);
    }

    /// <summary>
    /// Of the four steps, WithPace changes the first one that applies to BotTargetSpeed in the
    /// function with Any. The Countdown function, the note and the second pace step keep their
    /// values. The shared config is read after the copy was made, so a write through to it would
    /// show as 77.
    /// </summary>
    [Fact]
    public void A_pace_is_written_into_a_copy()
    {
        var pace = Note(100) with { ApplyTo = ApplyValueType.BotTargetSpeed };
        var shared = new BotUtilityAIConfig
        {
            Functions = [new() { When = [new(Countdown)], Then = [pace] }, new() { When = [new(Any)], Then = [Note(1), pace, pace] }],
        };

        Assert.Equal([100, 1, 77, 100], Values(shared.WithPace(77)));
        Assert.Equal([100, 1, 100, 100], Values(shared));

        static float[] Values(BotUtilityAIConfig config) =>
            [.. config.Functions.SelectMany(static f => f.Then, static (_, step) => step.ModifyValue)];
    }

    /// <summary>
    /// The bad duration starts to count after badAfter seconds: 2 s without throttle give 2 - 0.7 =
    /// 1.3. Null means that it stays at 0, as with full throttle and half steering. Afterwards 0.4
    /// s of full throttle straight ahead must bring it back to exactly 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.7f)]
    [InlineData(0.5f, -0.5f, 0.35f)]
    [InlineData(1, 0.5f, null)]
    public void The_rating_turns_bad_after_a_while_and_recovers_flat_out(float throttle, float steer, float? badAfter)
    {
        var rating = _race.Container.Resolve<ISystemFactory>().Create<DrivingPerfectFeature>();
        var input = _race.Contexts.input.CreateEntity().AddThrottleInput(throttle).AddSteerInput(steer);
        _player.StartTrackDrivingPerfect();

        Drive(2);
        Assert.Equal(2 - (badAfter ?? 2), _player.DrivingBadDuration, 0.05f);

        input.ReplaceThrottleInput(1).ReplaceSteerInput(0);
        Drive(0.4f);
        Assert.Equal((true, 0), (_player.isDrivingPerfect, _player.DrivingBadDuration));

        void Drive(float seconds)
        {
            for (var time = 0f; time < seconds; time += TestGame.FrameSeconds)
            {
                // The feature is executed by hand after each frame of the host, so it sees the
                // time move on between two calls.
                _race.Host.RunFrames(1);
                rating.Execute();
            }
        }
    }

    /// <summary>
    /// Leaves a marker in the bot's AITempValue: it starts from zero and adds the value, so earlier
    /// markers do not add up.
    /// </summary>
    private static ThenDTO Note(float value) =>
        new()
        {
            take = TakeValueType.ZeroValue,
            Modify = ValueModifierType.Add,
            ModifyValue = value,
            ApplyTo = ApplyValueType.BotTempValue,
        };

    private bool Holds(WhenType type, float value) => _race.Container.Resolve<IWhenFactory>().CreateWhen(type, value, BotId).IsSatisfied();

    private IUtilityAI Build(UtilityAIFunctionsExecutionWay way, params BotUtilityFunctionConfigEntity[] functions) =>
        _race
            .Container.Resolve<IPvpBotUtilityAIFactory>()
            .CreateUtilityAI(new() { FunctionsExecutionWay = way, Functions = functions }, BotId);
}
