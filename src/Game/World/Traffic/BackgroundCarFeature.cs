/*
 * Builds the traffic logic of a frame by adding its systems in one list, through the factory that
 * the constructor hands to the base class. The list runs from looking down the road and direction
 * updates, through removal and spawning, to lane choice, speed and the drivers' decisions. Removal
 * on revive and the two counting systems close it. The class keeps no state of its own.
 */
namespace Slipline.Game.World;

/// <summary>Traffic in each frame: spawning, removal, and the drivers' decisions.</summary>
public sealed class BackgroundCarFeature : Feature
{
    public BackgroundCarFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<LookDownTheRoadWhileCountdownSystem>();
        Add<IgnoreShortLooksBackSystem>();
        Add<KeepBackgroundCarsInPlayersLapSystem>();
        // Both direction updates stand ahead of the removal and spawn systems that are named for a
        // direction.
        Add<UpdateBackgroundCarSpawnersMovingDirectionRelativeToPlayerSystem>();
        Add<UpdateBackgroundCarsMovingDirectionRelativeToPlayerSystem>();
        Add<DestructBackgroundCarsAtBackMovingOppositeDirectionToPlayerSystem>();
        Add<DestructBackgroundCarsAtBackMovingSameDirectionAsPlayerSystem>();
        Add<DestructBackgroundCarsAtFrontMovingSameDirectionAsPlayerSystem>();
        Add<DestructBackgroundCarsBelowYSystem>();
        Add<SpawnBackgroundCarsOppositeToPlayerSystem>();
        Add<SpawnBackgroundCarsSameDirectionAsPlayerSystem>();
        Add<ChangeRoadLineIfLineEndSystem>();
        Add<MoveToInitialRoadLineSystem>();
        Add<ProcessRoadLineChangeSystem>();
        Add<UpdateBackgroundCarTargetOffsetXWhenNotChaningLines>();
        Add<LeaveGapForPlayerSystem>();
        Add<SlowDownForBendsSystem>();
        Add<CrawlWhileCountdownSystem>();
        Add<UpdateFrontCarDataSystem>();
        Add<SetHornDesicionCooldownSystem>();
        Add<UpdateHornDesicionCooldownSystem>();
        Add<WarnOncomingPlayerSystem>();
        Add<SetOvertakePlayerDesicionCooldownSystem>();
        Add<UpdateOvertakePlayerDesicionCooldownSystem>();
        Add<ExpirePlayerOvertakeCooldownSystem>();
        Add<OvertakeSlowerCarSystem>();
        Add<GiveWayWhenPushedSystem>();
        Add<DestructBackgroundCarsOnReviveSystem>();
        // The counting systems come after the systems listed for spawning and removal, the one for
        // a revive included.
        Add<IncrementBackgroundCarsCountOnSpawnCleanupSystem>();
        Add<DecrementBackgroundCarsCountOnSpawnCleanupSystem>();
    }
}
