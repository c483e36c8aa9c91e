using Slipline.Engine.Data;
using Slipline.Game.Modes;

namespace Slipline.Game.Ai;

/// <summary>The behaviours and paces of one difficulty.</summary>
public sealed record PvpBotAIFromDifficultyConfigEntity : ICheckedData
{
    public required Difficulty Difficulty { get; init; }

    /// <summary>One behaviour for each A/B variant. The first is the normal one and stands in for those that are missing.</summary>
    public required BotUtilityAIConfig[] AdaptiveConfigAbVariants { get; init; }

    /// <summary>The speed that it drives beside the player, by the top speed of the player's car, both in km/h.</summary>
    public required Curve TwoWayPace { get; init; }

    /// <inheritdoc cref="TwoWayPace"/>
    public required Curve OneWayPace { get; init; }

    public BotUtilityAIConfig GetAdaptiveConfigAbVariant(int variant) =>
        AdaptiveConfigAbVariants[variant >= 0 && variant < AdaptiveConfigAbVariants.Length ? variant : 0];

    public IEnumerable<string> FindMistakes()
    {
        if (AdaptiveConfigAbVariants.Length == 0)
            yield return $"{Difficulty} needs at least one behaviour";
    }
}
