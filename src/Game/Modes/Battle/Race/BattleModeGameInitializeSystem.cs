/*
 * Builds a battle in one awaited pass, from the countdown and both cars to the win and lose
 * condition, the rewards and the traffic. The rival's config is read once at the start, so the
 * car, difficulty and rewards belong to the same choice even if the selection changes during the
 * awaits.
 */
using Slipline.Game.Ai;
using Slipline.Game.App;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Battle;

/// <summary>Sets up a battle against the selected rival.</summary>
public sealed class BattleModeGameInitializeSystem(
    IBattleModeWinLoseConditionFactory conditions,
    IRaceMapSpawnPointService spawnPoints,
    ICountdownFactory countdown,
    IGhostSystemService ghost,
    IPlayerCarFactory playerCars,
    IBattleModeBackgroundCarsSpawnConfigProvider traffic,
    IBackgroundCarSpawnerFactory spawners,
    IPvpBotFactory bots,
    IPvpBotConfigSelector rivals,
    IRewardFactory rewards
) : IGameModeInitializeSystem
{
    /// <summary>
    /// The rival's spawn point and both of its offsets must be read for the same slot.
    /// </summary>
    private const int GridSlot = 0;

    public async Task InitializeAsync()
    {
        var rival = rivals.GetSelectedBotConfig();
        // Must come before both cars, which take their places from this service; a new random
        // point between them could set them apart.
        spawnPoints.RecalculateSpawnPointToBeRandom();
        countdown.CreateCountdown();
        await CreatePlayerCarAsync();
        await CreateRivalAsync(rival);
        conditions.CreateWinLoseConditionInPvpBotBattle(WinReason.battle_win, LoseReason.battle_lose);

        // There is no wallet to pay an undefined currency into.
        foreach (var reward in rival.Rewards.Where(static reward => reward.CurrencyType != CurrencyType.undefined))
            rewards.CreateFixedReward(reward, RewardUIHolderId.PvpBattle);
        // Creating the config also refreshes the cached win count, so this traffic reflects the
        // wins saved so far.
        spawners.CreateBackgroundCarSpawners(traffic.CreateCarsSpawnConfigForSelectedRaceMap());
    }

    private async Task CreatePlayerCarAsync()
    {
        var car = await playerCars.CreatePlayerCarAsync(spawnPoints.GetPlayerSpawnPoint(), spawnPoints.GetPlayerSpawnSplineOffsetZ());
        car.WithRacingTraction()
            .WithTravelDistanceBasedOnSpline()
            .AsNonObstacleWhen(() => ghost.IsGhost)
            .WithNoHpAndDamageReceiver()
            .WithAutoControlWhileCountdown(spawnPoints.GetPlayerSpawnSplineOffsetX())
            .Build();
    }

    private async Task CreateRivalAsync(PvpBotCreationEntityConfig rival)
    {
        // The rival's collisions are settled here from the ghost state at creation, while the
        // player's car receives a delegate that reads the state when called.
        var bot = await bots.CreateBotWithAdaptiveBehaviourAsync(
            ghost.IsGhost ? PvpBotInteractability.Ghost : PvpBotInteractability.WithCollisions,
            rival.CarHash,
            spawnPoints.GetPvpBotSpawnPoint(GridSlot),
            spawnPoints.GetPvpBotSpawnSplineOffsetX(GridSlot),
            spawnPoints.GetPvpBotSpawnSplineOffsetZ(GridSlot),
            rival.Difficulty,
            rival.AdaptiveBehaviourRelativePower
        );
        bot.isDebugPathfind = true;
    }
}
