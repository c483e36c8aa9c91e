using Slipline.Game.Economy;
using Slipline.Game.Garage;

namespace Slipline.Game.Modes.Battle;

/// <summary>One rival that the selection offers.</summary>
public sealed record PvpBotCreationEntityConfig
{
    /// <summary>The hash of the rival's look, not of a player's car.</summary>
    public required int CarHash { get; init; }
    public float AdaptiveBehaviourRelativePower { get; init; }
    public required CarTierLevel CarTierLevel { get; init; }
    public required int CarPerformancePoints { get; init; }
    public required Difficulty Difficulty { get; init; }
    public bool IsLocked { get; init; }

    /// <summary>A format text: {0} is the colour of the required difficulty, {1} that of this rival's. Empty unless locked.</summary>
    public string LockReason { get; init; } = "";

    /// <summary>The difficulty that has to be beaten first, also when it has been beaten already. Null for the lowest.</summary>
    public Difficulty? RequiredDifficulty { get; init; }
    public CurrencyRewardConfigEntity[] Rewards { get; init; } = [];
}
