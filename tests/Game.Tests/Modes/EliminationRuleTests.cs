/*
 * Tests the elimination rule and what is built on the same distances: the standing, the hud and
 * the announcements, plus the debug keys. Cars are moved by setting their travelled distance;
 * Place does just that, and Drive also runs the rule once, so one Drive is one judgement. The
 * tests execute the systems directly and read the outcome from the win and lose flags and from the
 * cars marked as destructed. Car 0 is the player throughout.
 */
using Slipline.Engine.Entities;
using Slipline.Engine.Input;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Presentation;
using Slipline.Game.Race;

namespace Slipline.Game.Tests.Modes;

/// <summary>Four cars, with gates at 150 and 300 m and the finish at 500 m.</summary>
public class EliminationRuleTests
{
    private readonly TestRace _race = new(static bind =>
    {
        bind.Single<WinLoseFactory>();
        bind.Single<EliminationModeWinLoseConditionFactory>();
    });

    private readonly GameLifecycleEntity _condition;
    private readonly GameEntity[] _cars;
    private readonly ProcessEliminationModeSystem _rule;

    public EliminationRuleTests()
    {
        // The gates are given as lengths of track counted on from the start at 50: 50 + 100 = 150,
        // 150 + 150 = 300 and 300 + 200 = 500.
        _condition = _race.Container.Resolve<IEliminationModeWinLoseConditionFactory>().CreateRaceWinLoseCondition(50, [100, 150, 200]);
        _cars = [.. Enumerable.Range(0, 4).Select(static _ => CreateEntity.Empty().AddSplineTotalTravelDistance(50))];
        foreach (var car in _cars)
            car.isGameCharacter = true;
        _cars[0].isPlayer = true;
        _rule = new(_race.Contexts.gameLifecycle, _race.Contexts.game, _race.Container.Resolve<IWinLoseFactory>());
    }

    /// <summary>
    /// A finished race hides which cars are out, since win and loss are looked up first. Otherwise
    /// the indices of the removed cars are joined: "out:23" means cars 2 and 3, and a bare "out:"
    /// means that all four are still racing.
    /// </summary>
    private string Outcome =>
        _race.Contexts.gameLifecycle.Entities.Any(static end => end.isGameWin) ? "won"
        : _race.Contexts.gameLifecycle.Entities.Any(static end => end.isGameLose) ? "lost"
        : "out:" + string.Concat(_cars.Index().Where(static car => car.Item.isDestructed).Select(static car => car.Index));

    /// <summary>
    /// At 149.8 the player counts as 150.8, ahead of car 2 at 150.3, so car 2 goes although it has
    /// crossed the line as well. At 148.8 he counts as 149.8, still short of the gate, and loses.
    /// </summary>
    [Theory]
    [InlineData(160, 160, 150, 100, "out:")] // A car on the line has not passed it.
    [InlineData(160, 160, 151, 100, "out:3")]
    [InlineData(149.8f, 160, 150.3f, 160, "out:2")] // The player's head start of a metre.
    [InlineData(148.8f, 160, 150.3f, 160, "lost")]
    public void The_first_gate_takes_the_last_car_once_all_others_are_through(
        float player,
        float first,
        float second,
        float third,
        string outcome
    )
    {
        Drive(player, first, second, third);
        Assert.Equal(outcome, Outcome);
    }

    [Theory]
    [InlineData(Key.Z, "won")]
    [InlineData(Key.X, "lost")]
    [InlineData(Key.C, "out:")]
    public void A_developer_can_end_the_race_by_a_key(Key key, string outcome)
    {
        var (lifecycle, input, winLose) = (_race.Contexts.gameLifecycle, _race.Host.Input, _race.Container.Resolve<IWinLoseFactory>());
        // Both aids run for each key, so Z and X must set off only their own, and C neither.
        IExecuteSystem[] aids = [new Debug_WinMode_System(lifecycle, input, winLose), new Debug_LoseMode_System(lifecycle, input, winLose)];
        input.Set(key, true);
        foreach (var aid in aids)
            aid.Execute();
        Assert.Equal(outcome, Outcome);
    }

    [Theory]
    [InlineData(501, 480, "won")]
    [InlineData(480, 501, "lost")]
    public void Each_gate_takes_one_car_and_the_finish_decides_between_two(float player, float rival, string outcome)
    {
        Drive(290, 310, 200, 100);
        // Judging the same positions again must take nobody else: the first gate is used up, and
        // only car 1 is past 300.
        Drive(290, 310, 200, 100);
        Assert.Equal("out:3", Outcome);
        // The player and car 1 are now both past 300, so car 2 goes. At 499 neither has reached
        // the finish and the race stays open.
        Drive(301, 310, 200, 100);
        Drive(499, 499, 200, 100);
        Assert.Equal("out:23", Outcome);
        Drive(player, rival, 200, 100);
        Assert.Equal(outcome, Outcome);
        // The finish ends the race with a win or a loss; it does not remove the beaten rival as a
        // gate would.
        Assert.False(_cars[1].isDestructed);
    }

    /// <summary>
    /// The margin is the player's real distance less that of the hindmost rival: 90 - 100 = -10,
    /// and 310 - 100 = 210. The head start affects only the place, so 99.5 is third with a margin
    /// of -0.5. The next gate follows from the player's distance: past 300 it is the finish, 500 -
    /// 310 = 190 away.
    /// </summary>
    [Theory]
    [InlineData(90, 4, -10, 60, false)]
    [InlineData(99.5f, 3, -0.5f, 50.5f, false)] // Safe by the head start, as the rule would judge it.
    [InlineData(310, 1, 210, 190, true)]
    public void The_standing_says_who_is_last_and_how_far_the_gate_is(float player, int place, float margin, float toGate, bool isFinish)
    {
        Place(player, 130, 120, 100);
        Assert.Equal(
            new EliminationStanding(place, 4, margin, toGate, isFinish),
            EliminationStanding.Read(_condition, _race.Contexts.game.RacingCars())
        );
    }

    [Theory]
    [InlineData(90, 95, true)]
    [InlineData(160, 140, false)]
    [InlineData(40, 160, false)] // The player stands at the start, or has turned round.
    public void No_place_is_bad_while_all_cars_are_near_the_start(float player, float rivals, bool isOpen)
    {
        // Stays null if SetStanding is not called, so the rows that expect false also prove that
        // the hud was updated.
        bool? shown = null;
        var hud = new UpdateGameUISystem(
            _race.Contexts.gameLifecycle,
            _race.Contexts.game,
            Stub.Of<IEliminationRaceProgressBarUIService>((name, values) => name == "SetStanding" ? shown = (bool)values[1]! : name)
        );
        Place(player, rivals, rivals, rivals);
        hud.Execute();
        Assert.Equal(isOpen, shown);
    }

    [Fact]
    public void A_place_is_announced_once_it_is_held_and_a_gate_when_it_is_passed()
    {
        List<string> announced = [];
        var announcer = new AnnounceStandingSystem(
            _race.Contexts.gameLifecycle,
            _race.Contexts.game,
            _race.Container.Resolve<ITimeService>(),
            Stub.Of<IEliminationRaceProgressBarUIService>((name, values) => Note($"{name} {string.Join(' ', values)}".Trim())),
            new RaceSpeaker(_race.Host.Sound, _race.Host.Assets)
        );

        // The opening place is not announced, even after a full second. The swaps that follow do
        // change the order, with car 1 ahead at 102 and behind at 98, but 0.2 s is too short for a
        // place to count as held.
        Hold(1, 100, 90, 80, 70);
        for (var swap = 0; swap < 10; swap++)
            Hold(0.2f, 100, swap % 2 == 0 ? 102 : 98, 80, 70);
        Assert.Empty(announced);

        // A second is long enough: behind car 1 gives False, and ahead of it again gives True. At
        // 151 the player keeps the place and passes the gate at 150, so only the gate is
        // announced.
        Hold(1, 100, 110, 80, 70);
        Hold(1, 120, 110, 80, 70);
        Hold(1, 151, 120, 80, 70);
        Assert.Equal(["AnnouncePlace False", "AnnouncePlace True", "AnnounceGate"], announced);

        object Note(string call)
        {
            announced.Add(call);
            return call;
        }

        void Hold(float seconds, params float[] distances)
        {
            Place(distances);
            for (var passed = 0f; passed < seconds; passed += TestGame.FrameSeconds)
            {
                // The frame runs first, so the clock has moved on by the time the announcer looks
                // at it.
                _race.Host.RunFrames(1);
                announcer.Execute();
            }
        }
    }

    private void Place(params float[] distances)
    {
        // Zip pairs by index and stops at the shorter list, so with fewer than four distances the
        // last cars would stay where they were.
        foreach (var (car, distance) in _cars.Zip(distances))
            car.ReplaceSplineTotalTravelDistance(distance);
    }

    private void Drive(params float[] distances)
    {
        Place(distances);
        _rule.Execute();
    }
}
