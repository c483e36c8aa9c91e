using Slipline.Game.Ai;
using Slipline.Game.Garage;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Decides the car, behaviour and strength of each opponent in the current race.</summary>
public interface IEliminationRaceBotConfigCreator
{
    int GetBotsCount();
    BotCreationConfigEntity CreateBotCreationConfig(int botIndex);
}

public sealed class EliminationRaceBotConfigCreator(
    IEliminationRaceProgressionService progression,
    IEliminationRaceChapterProgressService progress,
    IEliminationRaceConfigProvider configs,
    IPvpBotVisualsService looks,
    IPlayerPerformancePoints points
) : IEliminationRaceBotConfigCreator
{
    /// <summary>Enough for any class that has a car for each opponent.</summary>
    private const int MaxDraws = 5;

    /// <summary>The cars of the current race, by opponent.</summary>
    private readonly int[] _cars = new int[EliminationRaceModeConfigEntity.BotsCount];

    public int GetBotsCount() => EliminationRaceModeConfigEntity.BotsCount;

    public BotCreationConfigEntity CreateBotCreationConfig(int botIndex)
    {
        var number = progression.GetCurrentRaceNumber();
        var campaign = configs.GetGlobalConfig();
        var car = DrawCar(botIndex, configs.FindChapterConfig(number.ChapterIndex)!.BotCarLevels[botIndex]);
        if (campaign.FindBotUtilityAIConfigForLevel(progress.GetCompletedRacesCount(), botIndex) is { } fixedBehaviour)
            return new(car, RelativePower: 0, fixedBehaviour);

        var race = configs.FindRaceConfig(number)!;
        var (behaviour, stats) = campaign.BotAIBalanceConfigs[botIndex];
        var isFirstRace = number == default;
        var surplus = points.GetPerformancePointsForSelectedCar() - race.PlayerTargetPp;
        var power = isFirstRace ? stats.MinimumRelativePower : stats.EvaluateRelativePower(surplus);
        var speed = isFirstRace ? stats.MinimumMaxSpeedModifier : stats.EvaluateMaxSpeedModifier(surplus);
        return new(car, power, behaviour.WithPace(race.OpponentPace + speed));
    }

    /// <summary>Draws again for a car that another opponent has, since a new round of draws can begin in the middle of a race.</summary>
    private int DrawCar(int botIndex, CarTierLevel level)
    {
        var others = _cars.AsSpan(0, botIndex);
        var car = looks.CalculateRandomCarHash(level);
        for (var draws = 1; draws < MaxDraws && others.Contains(car); draws++)
            car = looks.CalculateRandomCarHash(level);
        return _cars[botIndex] = car;
    }
}
