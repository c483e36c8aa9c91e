/*
 * Creates the race entity and advances its clock. The factory marks the entity as a game mode,
 * sets its map flags from the selected map and starts its duration at 0. The system then adds the
 * frame time to it, which works only because the duration is already there: without it the entity
 * would not match the group.
 */
using Slipline.Engine.Entities;
using Slipline.Game.World;

namespace Slipline.Game.Race;

public interface IGameModeFactory
{
    /// <summary>Creates the entity of the race, with the selected map.</summary>
    GameLifecycleEntity CreateGameMode();
}

public sealed class GameModeFactory(IRaceMapSelector raceMaps) : IGameModeFactory
{
    public GameLifecycleEntity CreateGameMode()
    {
        // Without a selected map this is null, which equals neither drift type, so both map flags
        // become false.
        var drift = raceMaps.GetCurrentRaceMap()?.PlayerDriftType;
        var race = CreateEntity.EmptyGameLifecycle();
        race.isGameMode = true;
        race.isDriftMap = drift == PlayerRaceMapDriftType.FreeRoam;
        race.isHighwayMap = drift == PlayerRaceMapDriftType.Highway;
        race.AddDuration(0);
        return race;
    }
}

/// <summary>Counts the seconds of the race, without the countdown and pauses.</summary>
public sealed class UpdateGameModeDurationWhenNoCountdownSystem(GameLifecycleContext lifecycle, MetaContext meta, ITimeService time)
    : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _races = lifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameMode, GameLifecycleMatcher.Duration)
    );
    private readonly Group<MetaEntity> _countdowns = meta.GetGroup(MetaMatcher.Countdown);

    public void Execute()
    {
        // A single countdown entity holds the clock of every race.
        if (_countdowns.Count > 0)
            return;
        foreach (var race in _races)
            race.ReplaceDuration(race.Duration + time.DeltaTime);
    }
}
