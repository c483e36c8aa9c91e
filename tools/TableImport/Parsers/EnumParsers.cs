/*
 * Translates the words used in cells into enum values, one parser for each enum. The parsers are
 * registered in TypeParsers.AllParsers and found there by their exact type. Unknown text throws a
 * FormatException, which the page and row parsers catch to add the position of the cell. Text is
 * compared without trimming, so a stray blank makes a word unknown.
 */
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Modes;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.TableImport;

/// <summary>
/// Case matters here: "line1" is rejected, and so is an empty cell.
/// </summary>
public sealed class RoadLineParser : TypeParser<RoadLine>
{
    public override RoadLine Parse(string text) =>
        text switch
        {
            "Line1" => RoadLine.Line1,
            "Line2" => RoadLine.Line2,
            "Line3" => RoadLine.Line3,
            "Line4" => RoadLine.Line4,
            _ => throw new FormatException($"Not recognized '{text}' for RoadLine parse."),
        };
}

/// <summary>
/// The cell holds the short word without "AlongSpline". Case matters, and an empty cell is an
/// error.
/// </summary>
public sealed class DirectionAlongSplineParser : TypeParser<DirectionAlongSpline>
{
    public override DirectionAlongSpline Parse(string text) =>
        text switch
        {
            "Forward" => DirectionAlongSpline.ForwardAlongSpline,
            "Backward" => DirectionAlongSpline.BackwardAlongSpline,
            _ => throw new FormatException($"Not recognized '{text}' for DirectionAlongSpline parse."),
        };
}

/// <summary>
/// Several spellings lead to one currency: "Performance Points" is lowered to "performance points"
/// and gives PerformancePoints. An empty cell is accepted as undefined and does not count as a
/// mistake.
/// </summary>
public sealed class CurrencyTypeParser : TypeParser<CurrencyType>
{
    public override CurrencyType Parse(string text) =>
        text.ToLowerInvariant() switch
        {
            "money" => CurrencyType.money,
            "gem" or "gems" => CurrencyType.gems,
            "pp" or "performance" or "performancepoints" or "performance points" => CurrencyType.PerformancePoints,
            "xp" or "experience" => CurrencyType.XP,
            "" => CurrencyType.undefined,
            _ => throw new FormatException($"Can not parse currency string {text}"),
        };
}

public sealed class GrantRewardConditionParser : TypeParser<GrantRewardCondition>
{
    /// <summary>
    /// Returns null for unknown text, so a caller can test a cell without catching an exception. An
    /// empty cell is not unknown: it gives GameWin.
    /// </summary>
    public static GrantRewardCondition? TryParse(string text) =>
        text.ToLowerInvariant() switch
        {
            "" or "win" or "gamewin" or "game win" => GrantRewardCondition.GameWin,
            "lose" or "gamelose" or "game lose" => GrantRewardCondition.GameLose,
            _ => null,
        };

    /// <summary>
    /// Turns the null into the FormatException that callers of a type parser expect.
    /// </summary>
    public override GrantRewardCondition Parse(string text) =>
        TryParse(text) ?? throw new FormatException($"Can not parse GrantRewardCondition string {text}");
}

/// <summary>
/// An empty cell means Level1. Both "level4" and "level5" give Level4, so the two can't be told
/// apart after the import.
/// </summary>
public sealed class CarTierLevelParser : TypeParser<CarTierLevel>
{
    public override CarTierLevel Parse(string text) =>
        text.ToLowerInvariant() switch
        {
            "" or "level1" => CarTierLevel.Level1,
            "level2" => CarTierLevel.Level2,
            "level3" => CarTierLevel.Level3,
            "level4" or "level5" => CarTierLevel.Level4,
            _ => throw new FormatException($"Can not CarTierLevel string {text}"),
        };
}

/// <summary>
/// An empty cell means Easy, and "impossible" is a second word for Expert.
/// </summary>
public sealed class DifficultyParser : TypeParser<Difficulty>
{
    public override Difficulty Parse(string text) =>
        text.ToLowerInvariant() switch
        {
            "" or "easy" => Difficulty.Easy,
            "medium" => Difficulty.Medium,
            "hard" => Difficulty.Hard,
            "expert" or "impossible" => Difficulty.Expert,
            _ => throw new FormatException($"Can not parse difficulty string {text}"),
        };
}

/// <summary>
/// NonVip is 0 and thus the default, which a field holds when no cell or initializer sets it.
/// </summary>
public enum VipStatus
{
    NonVip = 0,
    Vip = 1,
}

/// <summary>
/// Unlike the difficulty and tier parsers, this one rejects an empty cell, so the status has to be
/// written out. "Not VIP" works in any case, but with exactly one blank.
/// </summary>
public sealed class VipStatusParser : TypeParser<VipStatus>
{
    public override VipStatus Parse(string text) =>
        text.ToLowerInvariant() switch
        {
            "vip" => VipStatus.Vip,
            "not vip" => VipStatus.NonVip,
            _ => throw new FormatException($"Not recognized '{text}' for VipStatusParser parse."),
        };
}
