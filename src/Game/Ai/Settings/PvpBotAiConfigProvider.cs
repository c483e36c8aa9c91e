/*
 * Builds the behaviour that one opponent drives with, from static data, remote config and the
 * player's situation. The difficulty selects a row, the remote index selects a behaviour in that
 * row, and the road selects one of the row's two pace curves. That curve, read at the top speed of
 * the player's car, gives the pace put on the behaviour. The class keeps no result, so a call
 * after a change of road or car gives a new pace.
 */
using Slipline.Game.Config;
using Slipline.Game.Garage;
using Slipline.Game.Modes;
using Slipline.Game.World;

namespace Slipline.Game.Ai;

public interface IPvpBotAiConfigProvider
{
    /// <summary>The behaviour, at the pace that fits the loaded road and the player's selected car.</summary>
    BotUtilityAIConfig FindAdaptiveBehaviourConfigForDifficulty(Difficulty difficulty);
}

public sealed class PvpBotAiConfigProvider(
    IGameLogger logger,
    IStaticDataProvider staticData,
    IRemoteConfigService remoteConfig,
    IRoadLinesInfoProvider road,
    IPlayerCarSkinController cars,
    IStatInfoService stats
) : IPvpBotAiConfigProvider
{
    public BotUtilityAIConfig FindAdaptiveBehaviourConfigForDifficulty(Difficulty difficulty)
    {
        var variant = remoteConfig.GetInt(RemoteConfigKeys.PvpBotAIConfigIndex, RemoteConfigKeys.PvpBotAIConfigIndexDefaultValue);
        var row = FindRow(difficulty);
        // The road is judged at distance 0 alone, so oncoming lanes that begin further on do not
        // switch the pace to TwoWayPace.
        var pace = road.HasOncomingLanesAtDistance(0) ? row.TwoWayPace : row.OneWayPace;
        var playerTopSpeed = stats.GetStatValueForCar(StatType.MaxSpeed, cars.GetSelectedSkinHash());
        // An index outside the row's variants gives the first behaviour: with two variants, both 2
        // and -1 end at index 0.
        return row.GetAdaptiveConfigAbVariant(variant).WithPace(pace.Evaluate(playerTopSpeed));
    }

    private PvpBotAIFromDifficultyConfigEntity FindRow(Difficulty difficulty)
    {
        var rows = staticData.GetPvpBotConfig().AIConfigsFromDifficulty;
        if (rows.Find(row => row.Difficulty == difficulty) is { } found)
            return found;
        // The random row may belong to another difficulty, and repeated calls may give different
        // ones. It needs a list that is not empty, which PvpBotConfigEntity.FindMistakes checks.
        logger.LogError(GameLogType.Game, $"Did not found config with difficulty {difficulty}, getting random.");
        return rows.GetRandomElement();
    }
}
