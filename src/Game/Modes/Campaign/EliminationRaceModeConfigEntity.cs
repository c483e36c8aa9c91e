using Slipline.Engine.Data;
using Slipline.Game.Ai;
using Slipline.Game.Garage;

namespace Slipline.Game.Modes.Campaign;

/// <summary>The configuration of the campaign.</summary>
public sealed record EliminationRaceModeConfigEntity : ICheckedData
{
    public const int BotsCount = 3;

    [AssetKey]
    public required string CheckpointTemplateAddress { get; init; }

    [AssetKey]
    public required string FinishTemplateAddress { get; init; }

    /// <summary>One for each of the three opponents.</summary>
    public required EliminationRaceBotAIBalanceConfigEntity[] BotAIBalanceConfigs { get; init; }

    /// <summary>Behaviours for single races, by their place in the whole campaign. Other races use those of the balance entries.</summary>
    public EliminationRaceLevelBotUtilityAIConfigs[] BotUtilityAIConfigsByLevel { get; init; } = [];

    /// <summary>The chapters for each variant. The first is the normal one and stands in for those that are missing.</summary>
    public required RaceModeConfigEntityABVariant[] AbVariants { get; init; }

    public int GetAbVariantsCount() => AbVariants.Length;

    public RaceModeConfigEntityABVariant GetAbVariant(int index) => AbVariants[index >= 0 && index < AbVariants.Length ? index : 0];

    public BotUtilityAIConfig? FindBotUtilityAIConfigForLevel(int levelIndex, int botIndex) =>
        levelIndex >= 0 && levelIndex < BotUtilityAIConfigsByLevel.Length
            ? BotUtilityAIConfigsByLevel[levelIndex].FindConfig(botIndex)
            : null;

    public IEnumerable<string> FindMistakes()
    {
        if (CheckpointTemplateAddress.Length == 0 || FinishTemplateAddress.Length == 0)
            yield return "the gate and the finish both need a template";
        if (BotAIBalanceConfigs.Length < BotsCount)
            yield return $"each of the {BotsCount} opponents needs a balance entry";
        if (AbVariants.Length == 0 || AbVariants.Any(static variant => variant.Chapters.Length == 0))
            yield return "a campaign needs a variant, and every variant a chapter";
    }
}

public sealed record RaceModeConfigEntityABVariant(ChapterConfigEntity[] Chapters);

/// <summary>Races on one map against cars of given classes, one for each opponent.</summary>
public sealed record ChapterConfigEntity(
    string RaceMapHash,
    CarTierLevel RequiredPlayerCarLevel,
    CarTierLevel[] BotCarLevels,
    RaceConfigEntity[] Races
) : ICheckedData
{
    public IEnumerable<string> FindMistakes()
    {
        if (BotCarLevels.Length < EliminationRaceModeConfigEntity.BotsCount)
            yield return $"a chapter needs a car class for each of the {EliminationRaceModeConfigEntity.BotsCount} opponents";
        if (Races.Length == 0)
            yield return "a chapter needs a race";
    }
}

/// <summary>Behaviours for the opponents of one race.</summary>
public sealed record EliminationRaceLevelBotUtilityAIConfigs(BotUtilityAIConfig[] Configs)
{
    public BotUtilityAIConfig? FindConfig(int botIndex) => botIndex >= 0 && botIndex < Configs.Length ? Configs[botIndex] : null;
}

/// <summary>The values from which an opponent is created.</summary>
public readonly record struct BotCreationConfigEntity(int BotCarHash, float RelativePower, BotUtilityAIConfig UtilityAIConfig);
