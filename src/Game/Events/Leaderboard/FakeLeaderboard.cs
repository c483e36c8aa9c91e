namespace Slipline.Game.Events;

/// <param name="NameSeed">Stays the same for a rival as long as the leaderboard runs.</param>
public readonly record struct FakeLeaderboardUserInfo(int Score, int Place, int NameSeed);

/// <summary>The simulated rivals, without the player. Scores are computed on demand, so memory does not depend on their number.</summary>
public interface IFakeLeaderboard
{
    int GetUsersCount(DateTime dateTime);
    FakeLeaderboardUserInfo GetUserAtPlace(DateTime dateTime, int place);
}

/// <summary>Interpolates between two states by time. Both are read at the same place number, so new rivals appear at the bottom.</summary>
public sealed class FakeLeaderboard(
    DateTime startDate,
    DateTime endDate,
    FakeLeaderboardState startState,
    FakeLeaderboardState endState,
    int namesSeed
) : IFakeLeaderboard
{
    public int GetUsersCount(DateTime dateTime) => Interpolate(startState.UsersCount, endState.UsersCount, dateTime);

    public FakeLeaderboardUserInfo GetUserAtPlace(DateTime dateTime, int place) =>
        new(Interpolate(startState.GetScoreAt(place), endState.GetScoreAt(place), dateTime), place, GetNameSeed(place));

    private int Interpolate(float start, float end, DateTime dateTime) => (int)MathF.Round(start + GetT(dateTime) * (end - start));

    /// <summary>Scattered, since neighbouring seeds give neighbouring words of the alphabet.</summary>
    private int GetNameSeed(int place)
    {
        var seed = unchecked((uint)place * 0x9E3779B1 + (uint)namesSeed * 0x85EBCA77);
        return (int)(seed ^ (seed >> 15));
    }

    private float GetT(DateTime dateTime)
    {
        if (dateTime <= startDate)
            return 0;
        return dateTime >= endDate ? 1 : (float)((dateTime - startDate) / (endDate - startDate));
    }
}
