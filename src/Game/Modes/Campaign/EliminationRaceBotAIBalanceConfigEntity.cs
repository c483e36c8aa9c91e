using Slipline.Engine.Data;
using Slipline.Game.Ai;

namespace Slipline.Game.Modes.Campaign;

/// <summary>How one of the opponents drives, and how strong it is against the player.</summary>
public sealed record EliminationRaceBotAIBalanceConfigEntity(BotUtilityAIConfig UtilityAIConfig, EliminationRaceBotAIStatFromPP Stats);

/// <summary>
/// An opponent's strength by how far the player's performance points lie from what the race is made for: a stronger car
/// meets weaker opponents, a weaker car stronger ones.
/// </summary>
public readonly record struct EliminationRaceBotAIStatFromPP
{
    /// <summary>The distance at which the outer bounds are reached.</summary>
    [Above(0)]
    public required int PpMaxDifference { get; init; }
    public required PpRange RelativePower { get; init; }

    /// <summary>km/h that are added to the race's pace.</summary>
    public required PpRange MaxSpeed { get; init; }

    public float MinimumRelativePower => RelativePower.Lower;
    public float MinimumMaxSpeedModifier => MaxSpeed.Lower;

    /// <param name="difference">The player's points minus the race's.</param>
    public float EvaluateRelativePower(float difference) => RelativePower.Evaluate(difference / PpMaxDifference);

    /// <inheritdoc cref="EvaluateRelativePower"/>
    public float EvaluateMaxSpeedModifier(float difference) => MaxSpeed.Evaluate(difference / PpMaxDifference);
}

/// <summary>Values for a player who is far too strong, just right from above, just right from below, and far too weak.</summary>
public readonly record struct PpRange(float Lower, float LowerMiddle, float UpperMiddle, float Upper)
{
    public float Evaluate(float share) =>
        share >= 0 ? float.Lerp(LowerMiddle, Lower, MathF.Min(share, 1)) : float.Lerp(UpperMiddle, Upper, MathF.Min(-share, 1));
}
