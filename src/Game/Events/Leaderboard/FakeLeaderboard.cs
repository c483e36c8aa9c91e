namespace Slipline.Game.Events;

public readonly record struct FakeLeaderboardUserInfo(int Score, int Place);

/// <summary>The simulated rivals, without the player. Scores are computed on demand, so memory does not depend on their number.</summary>
public interface IFakeLeaderboard
{
    int GetUsersCount(DateTime dateTime);
    FakeLeaderboardUserInfo GetUserAtPlace(DateTime dateTime, int place);
}

/// <summary>Interpolates between two states by time. Both are read at the same place number, so new rivals appear at the bottom.</summary>
public sealed class FakeLeaderboard(DateTime startDate, DateTime endDate, FakeLeaderboardState startState, FakeLeaderboardState endState)
    : IFakeLeaderboard
{
    public int GetUsersCount(DateTime dateTime) => Interpolate(startState.UsersCount, endState.UsersCount, dateTime);

    public FakeLeaderboardUserInfo GetUserAtPlace(DateTime dateTime, int place) =>
        new(Interpolate(startState.GetScoreAt(place), endState.GetScoreAt(place), dateTime), place);

    private int Interpolate(float start, float end, DateTime dateTime) => (int)MathF.Round(start + GetT(dateTime) * (end - start));

    private float GetT(DateTime dateTime)
    {
        if (dateTime <= startDate)
            return 0;
        return dateTime >= endDate ? 1 : (float)((dateTime - startDate) / (endDate - startDate));
    }
}
