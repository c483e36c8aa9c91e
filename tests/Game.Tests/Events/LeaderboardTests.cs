/*
 * Checks the simulated field of rivals, the player's place and reward in it, and the rivals'
 * names. The test class is itself the data provider, the source of the save key and the source of
 * the rewards, so the expected numbers follow from the small states and tables that it returns.
 * xUnit creates a new instance for each case, which gives each one an empty store, no player
 * record and week 0. Dates are passed in or come from a clock stopped at the start.
 */
using Slipline.Engine.Saving;
using Slipline.Game.Economy;
using Slipline.Game.Events;

namespace Slipline.Game.Tests.Events;

public class LeaderboardTests : ILeaderboardDataProvider, IPlayerLeaderboardPointsSaveKeyService, IRewardServiceDataProvider
{
    private static readonly DateTime Start = new(2030, 1, 1);

    private readonly PlayerLeaderboardStateService _state = new();
    private readonly RandomUserName _names = new(new PlatformRandomService(), new StringBuilderService());
    private readonly LeaderboardService _board;
    private int _week;

    public LeaderboardTests()
    {
        // `this` is handed over before the constructor has finished. That works because the
        // provider methods need just the static start date, constants and `_week`, which are set
        // by then.
        var points = new PlayerLeaderboardPointsService(new SecureSaveLoad(new ValueStore(), new DefaultJsonParser()), this);
        _board = new LeaderboardService(new StoppedClock(TestGame.Create().Tasks) { Now = Start }, _state, this, points);
    }

    public DateTime GetStartDate() => Start;

    public DateTime GetEndDate() => Start.AddDays(4);

    public FakeLeaderboardState GetStartState() => new(new FakeLeaderboardStateSegment(10, 1000));

    /// <summary>
    /// Twenty rivals in two segments: the upper five fall from 3000 towards 1500, where the lower
    /// fifteen begin. Place 6 is the first of the lower segment and has 1500.
    /// </summary>
    public FakeLeaderboardState GetEndState() => new(new(15, 1500), new(5, 3000));

    public int GetNamesSeed() => _week;

    public string GetSaveKey() => "points";

    /// <summary>
    /// The first number is the last place that a row covers, so the rows pay place 1, places 2 to 3
    /// and places 4 to 10.
    /// </summary>
    public RewardConfigEntity[] GetRewardConfigs() =>
        [new(1, CurrencyType.gems, 100), new(3, CurrencyType.gems, 50), new(10, CurrencyType.money, 1000)];

    /// <summary>
    /// Between the two dates the field is interpolated, and outside them it stays at the nearer
    /// end. After one of four days there are 10 + 10 / 4 = 12 rivals, rounded down, and the first
    /// has 1000 + 2000 / 4 = 1500. The player, still without points, comes after them all.
    /// </summary>
    [Theory]
    [InlineData(-1, 10, 1000, 500)]
    [InlineData(1, 12, 1500, 750)]
    [InlineData(2, 15, 2000, 1000)]
    [InlineData(9, 20, 3000, 1500)]
    public void The_field_grows_from_its_start_to_its_end(int days, int rivals, int first, int sixth)
    {
        var date = Start.AddDays(days);
        Assert.Equal((rivals + 1, rivals + 1), (_board.GetUsersCount(date), _board.GetPlayerInfo(date).Place));
        Assert.Equal((first, sixth), (_board.GetUserInfoAtPlace(date, 1).Points, _board.GetUserInfoAtPlace(date, 6).Points));
    }

    /// <summary>
    /// At the start the rivals have 1000, 900 and so on down to 100. A score of 800 equals the
    /// third rival's and takes place 3, and 99 stays behind everyone at place 11, for which there
    /// is no reward row.
    /// </summary>
    [Theory]
    [InlineData(99, 11, -1)]
    [InlineData(100, 10, 2)]
    [InlineData(800, 3, 1)]
    [InlineData(int.MaxValue, 1, 0)]
    public void A_record_takes_its_place_and_its_reward_and_ties_go_to_the_player(int points, int place, int rewardRow)
    {
        // For 99 points this is the player's own row with 0 points. Place 12, read below, lies
        // past the end and gives a row with 0 points that isn't the player's.
        var displaced = _board.GetUserInfoAtPlace(Start, place).Points;
        _board.TryUpdatePlayerRecord(points);
        Assert.True(_state.IsRecordUpdated());
        Assert.Equal(
            (new LeaderboardEntity(11, 0, true), new LeaderboardEntity(place, points, true)),
            (_state.GetStateBeforeRecordUpdate(), _state.GetStateAfterRecordUpdate())
        );
        var passed = _board.GetUserInfoAtPlace(Start, place + 1);
        Assert.Equal((displaced, false), (passed.Points, passed.IsPlayer));
        Assert.Equal(rewardRow, new RewardService(_board, this).FindPlayerEligibleRewardIndex(Start));

        // An equal score is no new record.
        _board.TryUpdatePlayerRecord(points);
        Assert.False(_state.IsRecordUpdated());
    }

    [Fact]
    public void A_rival_keeps_one_name_for_the_week_even_when_the_player_passes()
    {
        var names = NamesAt(Start);
        Assert.Equal(names.Length, names.Distinct().Count());
        Assert.Equal(names, NamesAt(Start.AddDays(3)));

        _board.TryUpdatePlayerRecord(800);
        // The player enters at place 3 under an empty name, the rivals from there move down one,
        // and the tenth drops out of the list.
        Assert.Equal((string[])[.. names[..2], "", .. names[2..^1]], NamesAt(Start));

        // The seed changes first, so that the board is reinitialized with the names of the new
        // week.
        _week++;
        _board.Reinitialize(LeaderboardReinitializeParam.ClearPlayerPoints);
        Assert.Empty(names.Intersect(NamesAt(Start)));
    }

    [Fact]
    public void A_week_whose_rewards_reach_the_last_place_is_a_mistake()
    {
        var week = new EventConfigEntity
        {
            GameSessionDurationSeconds = 1,
            RaceMapHash = "",
            LeaderboardStartState = GetStartState(),
            LeaderboardEndState = GetEndState(),
            Rewards = GetRewardConfigs(),
        };
        Assert.Empty(week.FindMistakes());
        // Ten rivals and the player make eleven places. A reward for place 11 would go even to a
        // player without points.
        Assert.Single((week with { Rewards = [new(11, CurrencyType.money, 1)] }).FindMistakes());
    }

    [Fact]
    public void Rivals_have_fixed_names()
    {
        Assert.Equal(
            (426, 210, 212),
            (UserNameWords.UniqueNamesPool.Count, UserNameWords.NickPrefixes.Count, UserNameWords.NickSuffixes.Count)
        );
        // A word in both tables would stand beside itself.
        Assert.Equal(["xx"], Plain(UserNameWords.NickPrefixes).Intersect(Plain(UserNameWords.NickSuffixes)));
        // These names are pinned to their seeds, negative ones included. int.MinValue is tried
        // because it has no positive counterpart in an int.
        Assert.Equal("Player_10186", _names.GetUserName(6, 0).ToString());
        Assert.Equal("MsJordan", _names.GetUserName(-3, 0).ToString());
        Assert.Equal(UserNameWords.NickPrefixes[101], _names.GetUserName(1, 1000).ToString());
        Assert.NotEqual(0, _names.GetUserName(int.MinValue, 0).Length);
        for (var i = 0; i < 100; i++)
            Assert.NotEqual(0, _names.GetRandomUserName().Length);

        // Underscores and case are dropped, so that a prefix and a suffix count as the same word
        // however they are decorated.
        static IEnumerable<string> Plain(IReadOnlyList<string> words) => words.Select(static word => word.Trim('_').ToLowerInvariant());
    }

    /// <summary>Of the first ten places. The player's is empty.</summary>
    private string[] NamesAt(DateTime date) =>
        [
            .. Enumerable
                .Range(1, 10)
                .Select(place => _board.GetUserInfoAtPlace(date, place))
                .Select(row => row.IsPlayer ? "" : _names.GetUserName(row.NameSeed, 0).ToString()),
        ];
}
