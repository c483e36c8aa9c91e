/*
 * Puts together the fixed-step features that the race modes share. The constructor adds them in
 * running order, and a derived class may pass one feature type to run just before the car
 * controllers and one to run just after them.
 */
using Slipline.Game.Ai;
using Slipline.Game.Driving;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.World;

namespace Slipline.Game.Modes;

/// <summary>One physics step of a race, in order. It runs before the bodies move, and reads the contacts of the step before.</summary>
public abstract class RaceFixedUpdateFeature : Feature
{
    protected RaceFixedUpdateFeature(ISystemFactory systems, Type? beforeCars = null, Type? afterCars = null)
        : base(systems)
    {
        // Comes first, so that the features below do not meet callbacks whose receiver is gone.
        Add<DestroyCollisionCallbacksWithMissingReceiversFeature>();
        Add<SpeedFeature_FixedUpdate>();
        Add<HpFixedUpdateFeature>();
        Add<GroundedFeature_FixedUpdate>();
        Add<ReadCarControllerStatsFeature_FixedUpdate>();
        Add<DriftTrackerFeature_FixedUpdate>();
        Add<CloseCallFeature_FixedUpdate>();
        Add<BackgroundCarFeature_FixedUpdate>();
        Add<PvpBotFixedUpdateFeature>();
        Add<PlayerCarFeature_FixedUpdate>();
        Add<TeleportationFeature>();
        if (beforeCars != null)
            Add(beforeCars);
        Add<RunCarControllerFixedUpdate_Feature>();
        if (afterCars != null)
            Add(afterCars);
        Add<CleanupEntityViewSpawnedFixedUpdateCallbackSystem>();
        // Has to stay behind the features that read contacts. Contacts reported after this step
        // then last until the next one has read them.
        Add<CleanupCollisionCallbacksFeature>();
    }
}
