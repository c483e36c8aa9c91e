/*
 * Builds a campaign race in a fixed order. InitializeAsync looks up the current race and awaits
 * the checkpoints, the player's car and then the opponents one by one; the win-lose condition, the
 * rewards and the traffic follow once the cars exist. The race's spawn offset is the common origin
 * from which the cars are placed and the elimination distances are added up.
 */
using Slipline.Game.Ai;
using Slipline.Game.App;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Sets up the current race of the campaign: gates, four cars, rewards and traffic.</summary>
public sealed class EliminationRaceGameInitializeSystem(
    IRaceMapSpawnPointService spawnPoints,
    ICountdownFactory countdown,
    IPlayerCarFactory playerCars,
    IPvpBotFactory bots,
    IBattleModeBackgroundCarsSpawnConfigProvider traffic,
    IBackgroundCarSpawnerFactory spawners,
    IGhostSystemService ghost,
    IEliminationRaceConfigProvider configs,
    IEliminationRaceProgressionService progression,
    IEliminationRaceBotConfigCreator botConfigs,
    IEliminationRaceCheckpointsService checkpoints,
    IEliminationModeWinLoseConditionFactory conditions,
    IRewardFactory rewards
) : IGameModeInitializeSystem
{
    public async Task InitializeAsync()
    {
        // Without a race nothing is created, not even the countdown.
        if (configs.FindRaceConfig(progression.GetCurrentRaceNumber()) is not { } race)
            return;

        var start = race.SplineSpawnOffset;
        await checkpoints.LoadCheckpointsAsync();
        countdown.CreateCountdown();
        await CreatePlayerCarAsync(start);
        await CreateOpponentsAsync(start);
        // Comes after the cars because the elimination rule works on the cars it finds: with the
        // condition active and the player's car alone, no other car has to pass a gate, the player
        // counts as last and the race is lost at once.
        conditions.CreateRaceWinLoseCondition(start, race.EliminationDistances);
        CreateReward(race.WinReward, GrantRewardCondition.GameWin);
        CreateReward(race.LoseReward, GrantRewardCondition.GameLose);
        if (race.HasCarReward)
            rewards.CreateCarReward(race.CarRewardHash);
        spawners.CreateBackgroundCarSpawners(traffic.CreateCarsSpawnConfigForSelectedRaceMap());
    }

    private async Task CreatePlayerCarAsync(float start)
    {
        var car = await playerCars.CreatePlayerCarAsync(
            spawnPoints.CalculatePlayerSpawnPoint(start),
            spawnPoints.CalculatePlayerSpawnSplineOffsetZ(start)
        );
        car.WithRacingTraction()
            .WithTravelDistanceBasedOnSpline()
            .AsNonObstacleWhen(() => ghost.IsGhost)
            .WithNoHpAndDamageReceiver()
            .WithAutoControlWhileCountdown(spawnPoints.CalculatePlayerSpawnSplineOffsetX(start))
            .Build();
    }

    private async Task CreateOpponentsAsync(float start)
    {
        // Read once for all opponents, whereas the player's car gets a delegate that asks the
        // ghost service whenever it is called.
        var interactability = ghost.IsGhost ? PvpBotInteractability.Ghost : PvpBotInteractability.WithCollisions;
        for (var i = 0; i < botConfigs.GetBotsCount(); i++)
        {
            // The index must rise from 0, since the creator compares each drawn car with those of
            // the lower indices to avoid duplicates.
            var opponent = botConfigs.CreateBotCreationConfig(i);
            await bots.CreateBotWithAdaptiveBehaviourAsync(
                interactability,
                opponent.BotCarHash,
                spawnPoints.CalculateBotSpawnPoint(start, i),
                spawnPoints.CalculatePvpBotSpawnSplineOffsetX(start, i),
                spawnPoints.CalculatePvpBotSpawnSplineOffsetZ(start, i),
                opponent.UtilityAIConfig,
                opponent.RelativePower
            );
        }
    }

    private void CreateReward(CurrencyRewardConfigEntity reward, GrantRewardCondition condition)
    {
        // An undefined currency or a count of 0 creates no reward, so a race can offer just a car.
        // The condition is set on a copy, which leaves the race's configuration unchanged.
        if (reward.CurrencyType != CurrencyType.undefined && reward.Count > 0)
            rewards.CreateFixedReward(reward with { GrantRewardConditions = [condition] }, RewardUIHolderId.Race);
    }
}
