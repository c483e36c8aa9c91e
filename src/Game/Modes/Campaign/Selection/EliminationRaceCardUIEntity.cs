/*
 * A snapshot of the values one race card draws, filled by the list's adapter each time a card
 * scrolls into view, so the card itself needs no access to progress, garage or configs.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Garage;

namespace Slipline.Game.Modes.Campaign;

public enum EliminationRaceStatus
{
    Completed = 0,
    Current = 1,

    /// <summary>Not reached yet.</summary>
    Next = 2,
}

/// <summary>What a race card shows.</summary>
public readonly record struct EliminationRaceCardUIEntity
{
    /// <summary>Over the whole campaign, counted from 1.</summary>
    public required int RaceNumber { get; init; }
    public required EliminationRaceStatus Status { get; init; }
    public required CarTierLevel RequiredCarTierLevel { get; init; }
    public required CarTierLevel CurrentCarTierLevel { get; init; }
    /// <summary>
    /// A car above the required tier passes too, since only a lower tier fails.
    /// </summary>
    public bool HasRequiredCarTier => CurrentCarTierLevel >= RequiredCarTierLevel;
    public required int CurrentPerformancePoints { get; init; }
    public required int RecommendedPerformancePoints { get; init; }
    /// <summary>
    /// Null when no asset is registered under the race's map icon address.
    /// </summary>
    public required Sprite? MapSprite { get; init; }
    public required string MapName { get; init; }

    /// <summary>The prize is a car.</summary>
    public required bool IsSkinReward { get; init; }
    public required string RewardLabel { get; init; }
    public required Sprite? RewardSprite { get; init; }
}
