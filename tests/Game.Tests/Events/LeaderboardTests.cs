using Slipline.Engine.Saving;
using Slipline.Game.Economy;
using Slipline.Game.Events;

namespace Slipline.Game.Tests.Events;

public class LeaderboardTests : ILeaderboardDataProvider, IPlayerLeaderboardPointsSaveKeyService, IRewardServiceDataProvider
{
    private static readonly DateTime Start = new(2030, 1, 1);

    private readonly PlayerLeaderboardStateService _state = new();
    private readonly LeaderboardService _board;

    public LeaderboardTests()
    {
        var points = new PlayerLeaderboardPointsService(new SecureSaveLoad(new ValueStore(), new DefaultJsonParser()), this);
        _board = new LeaderboardService(new StoppedClock(TestGame.Create().Tasks) { Now = Start }, _state, this, points);
    }

    public DateTime GetStartDate() => Start;

    public DateTime GetEndDate() => Start.AddDays(4);

    public FakeLeaderboardState GetStartState() => new(new FakeLeaderboardStateSegment(10, 1000));

    public FakeLeaderboardState GetEndState() => new(new(15, 1500), new(5, 3000));

    public string GetSaveKey() => "points";

    public RewardConfigEntity[] GetRewardConfigs() =>
        [new(1, CurrencyType.gems, 100), new(3, CurrencyType.gems, 50), new(10, CurrencyType.money, 1000)];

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

    [Theory]
    [InlineData(99, 11, -1)]
    [InlineData(100, 10, 2)]
    [InlineData(800, 3, 1)]
    [InlineData(int.MaxValue, 1, 0)]
    public void A_record_takes_its_place_and_its_reward_and_ties_go_to_the_player(int points, int place, int rewardRow)
    {
        var displaced = _board.GetUserInfoAtPlace(Start, place).Points;
        _board.TryUpdatePlayerRecord(points);
        Assert.True(_state.IsRecordUpdated());
        Assert.Equal(
            (new LeaderboardEntity(11, 0, true), new LeaderboardEntity(place, points, true)),
            (_state.GetStateBeforeRecordUpdate(), _state.GetStateAfterRecordUpdate())
        );
        Assert.Equal(new LeaderboardEntity(place + 1, displaced, false), _board.GetUserInfoAtPlace(Start, place + 1));
        Assert.Equal(rewardRow, new RewardService(_board, this).FindPlayerEligibleRewardIndex(Start));

        _board.TryUpdatePlayerRecord(points);
        Assert.False(_state.IsRecordUpdated());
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
        Assert.Single((week with { Rewards = [new(11, CurrencyType.money, 1)] }).FindMistakes());
    }

    [Fact]
    public void Rivals_have_fixed_names()
    {
        var names = new RandomUserName(new PlatformRandomService(), new StringBuilderService());
        Assert.Equal(
            (426, 210, 212),
            (UserNameWords.UniqueNamesPool.Count, UserNameWords.NickPrefixes.Count, UserNameWords.NickSuffixes.Count)
        );
        Assert.Equal("Player_10186", names.GetUserName(6, 0).ToString());
        Assert.Equal("MsJordan", names.GetUserName(-3, 0).ToString());
        Assert.Equal(UserNameWords.NickPrefixes[101], names.GetUserName(1, 1000).ToString());
        Assert.NotEqual(0, names.GetUserName(int.MinValue, 0).Length);
        for (var i = 0; i < 100; i++)
            Assert.NotEqual(0, names.GetRandomUserName().Length);
    }
}
