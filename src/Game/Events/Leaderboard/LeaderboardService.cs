namespace Slipline.Game.Events;

/// <summary>One row of a leaderboard. Place 1 is the top.</summary>
/// <param name="NameSeed">A rival's name is made from it. It stays with the rival whom the player passes.</param>
public readonly record struct LeaderboardEntity(int Place, int Points, bool IsPlayer, int NameSeed = 0);

public enum LeaderboardReinitializeParam
{
    None = 0,
    ClearPlayerPoints = 1,
}

/// <summary>The field of the current occurrence. It stops changing at the end date.</summary>
public interface ILeaderboardDataProvider
{
    DateTime GetStartDate();
    DateTime GetEndDate();
    FakeLeaderboardState GetStartState();
    FakeLeaderboardState GetEndState();

    /// <summary>Other events and other weeks have rivals with other names.</summary>
    int GetNamesSeed();
}

/// <summary>Ranks the player's best score among the simulated rivals of one event. Ties go to the player.</summary>
public interface ILeaderboardService
{
    /// <summary>Rebuilds the field from the data provider.</summary>
    void Reinitialize(LeaderboardReinitializeParam param);

    /// <summary>The rivals and the player.</summary>
    int GetUsersCount(DateTime dateTime);

    LeaderboardEntity GetUserInfoAtPlace(DateTime dateTime, int place);
    LeaderboardEntity GetPlayerInfo(DateTime dateTime);

    /// <summary>Keeps the points if they beat the player's best.</summary>
    void TryUpdatePlayerRecord(int points);
}

public sealed class LeaderboardService(
    IDateTimeService dateTimeService,
    IPlayerLeaderboardStateService playerState,
    ILeaderboardDataProvider data,
    IPlayerLeaderboardPointsService playerPoints
) : ILeaderboardService
{
    private IFakeLeaderboard? _rivals;

    private IFakeLeaderboard Rivals => _rivals ??= CreateRivals();

    public void Reinitialize(LeaderboardReinitializeParam param)
    {
        _rivals = CreateRivals();
        if (param == LeaderboardReinitializeParam.ClearPlayerPoints)
            playerPoints.SetPlayerPoints(0);
    }

    public int GetUsersCount(DateTime dateTime) => Rivals.GetUsersCount(dateTime) + 1;

    public LeaderboardEntity GetUserInfoAtPlace(DateTime dateTime, int place)
    {
        var player = GetPlayerInfo(dateTime);
        if (place == player.Place)
            return player;

        var rival = Rivals.GetUserAtPlace(dateTime, place < player.Place ? place : place - 1);
        return new LeaderboardEntity(place, rival.Score, IsPlayer: false, rival.NameSeed);
    }

    public LeaderboardEntity GetPlayerInfo(DateTime dateTime)
    {
        var points = playerPoints.GetPlayerPoints();
        return new LeaderboardEntity(CountBetterRivals(dateTime, points) + 1, points, IsPlayer: true);
    }

    public void TryUpdatePlayerRecord(int points)
    {
        if (points <= playerPoints.GetPlayerPoints())
        {
            playerState.OnRecordNotBeaten();
            return;
        }

        var now = dateTimeService.CalculateDateTime();
        var before = GetPlayerInfo(now);
        playerPoints.SetPlayerPoints(points);
        playerState.OnRecordBeaten(now, before, GetPlayerInfo(now));
    }

    private FakeLeaderboard CreateRivals() =>
        new(data.GetStartDate(), data.GetEndDate(), data.GetStartState(), data.GetEndState(), data.GetNamesSeed());

    /// <summary>A binary search: scores never rise with the place number.</summary>
    private int CountBetterRivals(DateTime dateTime, int points)
    {
        var low = 1;
        var high = Rivals.GetUsersCount(dateTime);
        while (low <= high)
        {
            var middle = low + (high - low) / 2;
            if (points < Rivals.GetUserAtPlace(dateTime, middle).Score)
                low = middle + 1;
            else
                high = middle - 1;
        }
        return high;
    }
}
