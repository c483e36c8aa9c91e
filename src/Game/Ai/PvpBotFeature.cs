/*
 * Registers the opponents' per-frame systems with the base feature, in an order that carries data
 * from one stage to the next. Visibility and the time gaps to the player come first, then the
 * lateral target, then the choice of behaviour, and last the power, top speed and inputs. The
 * stages share state only through the entities, so moving a line can make a system work with
 * values from the frame before.
 */
namespace Slipline.Game.Ai;

/// <summary>Runs the opponents every frame: their standing, lateral target, decision, and the inputs of their cars.</summary>
public sealed class PvpBotFeature : Feature
{
    public PvpBotFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<DisablePvpBotCarControllerAutomaticUpdateSystem>();
        Add<FetchPvpBotAdaptiveParametersFromPlayerOnSpawnSystem>();

        Add<ActualizePvpBotTravelDistanceAfterCountdownAnimationFinishSystem>();
        Add<CheckPvpBotCameraVisibilitySystem>();
        Add<Update_PvpBotInteractabilityWithBackgroundCars_WhenVisibleToCamera_System>();
        Add<Make_PvpBotNonInteractableWithBackgroundCars_WhenNotVisibleToCamera_System>();
        Add<Make_PvpBotCollidable_WithBackgroundCars_WhenBecomeInteractable_ReactiveSystem>();
        Add<Make_PvpBotNotCollidable_WithBackgroundCars_WhenBecomeNonInteractable_ReactiveSystem>();
        Add<CalculateTimeAfterPlayerSystem>();
        Add<CalculateTimeBeforePlayerSystem>();

        // These steps work on one shared lateral target, so a later one can replace what an
        // earlier one chose. The carriageway limit therefore follows the overrides, and the
        // previous target is stored last, ready for the next frame.
        Add<SetupPvpBotPreviousSplineTargetOffsetX_IfNotSetuped_System>();
        Add<InterpolateAndOverridePvpBotTargetOffsetX_WhenNoObstacleAhead_System>();
        Add<InterpolateAndOverridePvpBotTargetOffsetX_WhenObstacleAhead_System>();
        Add<OverridePvpBotTargetOffsetX_ToMoveAwayFromPlayerSystem>();
        Add<OverridePvpBotTargetOffsetX_ToMoveToHitPointSystem>();
        Add<KeepPvpBotTargetOnCarriagewaySystem>();
        Add<AvoidCollisionsSystem>();
        Add<UpdatePvpBotPreviousSplineTargetOffsetXSystem>();

        Add<DisablePvpBotSpeedDifferenceAccelerationSystem>();
        // The reset precedes the behaviours, so that a choice made in an earlier frame does not
        // linger.
        Add<ResetPvpBotAdaptivePowerToDefaultSystem>();
        Add<PvpBotAI_Brakes_WhenTBone_System>();
        Add<PvpBotAI_WhenNoTBone_System>();
        Add<KeepAheadOfPlayerAtBumperSystem>();
        Add<BrakeForObstacleSystem>();
        Add<RecoverStrandedPvpBotSystem>();

        Add<UpdatePvpBotAdaptivePowerSystem>();
        Add<UpdatePvpBotMaxSpeedSystem>();
        Add<UpdatePvpBotInputSystem>();
    }
}
