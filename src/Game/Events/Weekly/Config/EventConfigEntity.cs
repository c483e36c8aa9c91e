using Slipline.Engine.Data;
using Slipline.Game.Economy;

namespace Slipline.Game.Events;

/// <summary>One week of one event.</summary>
public sealed record EventConfigEntity : ICheckedData
{
    [Above(0)]
    public required float GameSessionDurationSeconds { get; init; }

    public required string RaceMapHash { get; init; }

    /// <summary>Hours before the week's end from which the rivals' scores stay the same.</summary>
    [Between(0, 168)]
    public double LeaderboardFreezeDurationHours { get; init; }

    public required FakeLeaderboardState LeaderboardStartState { get; init; }
    public required FakeLeaderboardState LeaderboardEndState { get; init; }

    /// <summary>From the top place downwards.</summary>
    public required RewardConfigEntity[] Rewards { get; init; }

    public double LeaderboardFreezeDurationSeconds => LeaderboardFreezeDurationHours.FromHoursToSeconds();

    public IEnumerable<string> FindMistakes()
    {
        for (var i = 1; i < Rewards.Length; i++)
            if (Rewards[i].TopPlace <= Rewards[i - 1].TopPlace)
                yield return $"the rewards must run from the top place downwards, but {Rewards[i].TopPlace} follows {Rewards[i - 1].TopPlace}";

        if (Rewards.Any(static reward => reward.CurrencyType is not (CurrencyType.money or CurrencyType.gems)))
            yield return "a reward must be money or gems";

        // Ties go to the player, so the rival at the last paid place needs at least one point.
        if (
            Rewards is [.., { TopPlace: var last }]
            && MathF.Min(LeaderboardStartState.GetScoreAt(last), LeaderboardEndState.GetScoreAt(last)) < 1
        )
            yield return $"place {last} is paid, and a player who has never driven could have it";
    }
}
