using Slipline.Engine.Data;

namespace Slipline.Game.Events;

/// <summary>A number of rivals whose scores rise evenly from the segment below's maximum to this one's.</summary>
public readonly record struct FakeLeaderboardStateSegment([AtLeast(1)] int UserCount, [AtLeast(0)] int MaxScore);

/// <summary>The scores of all simulated rivals at one moment, from the lowest places upwards.</summary>
public sealed class FakeLeaderboardState(params FakeLeaderboardStateSegment[] segments) : ICheckedData
{
    public IReadOnlyList<FakeLeaderboardStateSegment> Segments => segments;

    public int UsersCount { get; } = segments.Sum(static segment => segment.UserCount);

    /// <summary>0 for a place outside the field.</summary>
    public float GetScoreAt(int place)
    {
        if (place < 1 || place > UsersCount)
            return 0;

        var usersBelow = UsersCount - place;
        var floor = 0;
        foreach (var segment in segments)
        {
            if (usersBelow < segment.UserCount)
                return floor + (segment.MaxScore - floor) * ((usersBelow + 1f) / segment.UserCount);

            usersBelow -= segment.UserCount;
            floor = segment.MaxScore;
        }
        return 0;
    }

    public IEnumerable<string> FindMistakes()
    {
        for (var i = 1; i < segments.Length; i++)
            if (segments[i].MaxScore < segments[i - 1].MaxScore)
                yield return $"the scores must rise from segment to segment, but {segments[i].MaxScore} follows {segments[i - 1].MaxScore}";
    }
}
