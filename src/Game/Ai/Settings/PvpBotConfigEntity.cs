using Slipline.Engine.Data;
using Slipline.Game.Driving;

namespace Slipline.Game.Ai;

/// <summary>The tuning that all opponents share. Lengths are in metres, times in seconds, angles in degrees.</summary>
public sealed record PvpBotConfigEntity : ICheckedData
{
    /// <summary>The opponent counts as visible while its lead is above this; negative is behind the player.</summary>
    public required float DistanceFromPlayerToBeInvisibleForCamera { get; init; }

    /// <summary>Size of the opponent's marker by its lead.</summary>
    public required Curve OffscreenIndicatorScaleFromDistance { get; init; }

    /// <summary>Radians per second.</summary>
    [Above(0)]
    public required float DefaultMaxAngularVelocity { get; init; }

    [Above(0)]
    public required float FrontHitMaxAngularVelocity { get; init; }

    /// <summary>The rate per second at which the wheels follow the automatic steering.</summary>
    [Above(0)]
    public required float SteerInputLerp { get; init; }

    /// <summary>Extra acceleration in km/h per second, by the km/h missing to the target speed.</summary>
    public Curve AdditionalAccelerationFromSpeedKmhDifferenceCurve { get; init; } = Curve.Constant(0);

    /// <summary>The distance to an obstacle below which the opponent swerves at once.</summary>
    public required float DistanceToAheadObstacleForInstantReachTargetOffsetX { get; init; }
    public required Curve ReachTargetOffsetXStepMultiplierFromDistanceToAheadObstacle { get; init; }

    /// <summary>Metres per second by which its lateral target moves, by km/h.</summary>
    public required Curve ReachTargetOffsetXStepFromKmhCurve { get; init; }

    /// <summary>The free distance ahead that an opponent needs before it makes room for another racer.</summary>
    public required float MoveAwayFromPlayerSafeDistanceToAheadObstacle { get; init; }

    [AtLeast(0)]
    public required float MoveAwayFromPlayerSpeed { get; init; }

    /// <summary>Across and along the road: a ghost is fully faded inside the first range, and opaque outside the second.</summary>
    public required Vector2 NearPlayerEnterRange { get; init; }
    public required Vector2 NearPlayerExitRange { get; init; }

    public required AdvancedPathfindConfigEntity PathfindConfig { get; init; }
    public required CollisionAvoidanceConfigEntity CollisionAvoidanceConfig { get; init; }

    /// <summary>The rate per second at which the steering limits return to <see cref="AutoControlConfig"/> after a hit.</summary>
    [Above(0)]
    public required float StepToAutoControlConfig { get; init; }
    public required AutoControlConfigEntity AutoControlConfig { get; init; }

    [AtLeast(0)]
    public required float InteractableWithBackgroundCarsDurationAfterHit { get; init; }

    /// <summary>The duration of a hit after the last contact.</summary>
    [Above(0)]
    public required float HitBehaviourDuration { get; init; }

    /// <summary>The braking in km/h per second after the opponent has run into the player's rear half.</summary>
    [AtLeast(0)]
    public required float TBoneBrakeSpeedKmh { get; init; }

    /// <summary>
    /// The distance by which an opponent moves aside after a front hit, by the angle through which the hit turned it in
    /// one frame.
    /// </summary>
    public required Curve SplineOffsetFromAngleOnFrontHit { get; init; }

    [Above(0)]
    public required float OffsetXForMaxTurnAngleOnHit { get; init; }

    [Above(0)]
    public required float HitMaxTurnAngleLimit { get; init; }

    [Above(0)]
    public required float BackHitDurationToMaxTurnAngle { get; init; }

    [Above(0)]
    public required float FrontHitDurationToMaxTurnAngle { get; init; }

    /// <summary>Shares of the car's steering angle at the start and at the end of a front hit's ramp.</summary>
    public required Vector2 FrontHitMaxTurnAngleMultiplierRange { get; init; }

    public required List<PvpBotAIFromDifficultyConfigEntity> AIConfigsFromDifficulty { get; init; }
    public IReadOnlyList<PvpBotVisualConfig> BotVisualConfigs { get; init; } = [];

    public IEnumerable<string> FindMistakes()
    {
        if (AIConfigsFromDifficulty.Count == 0)
            yield return "AIConfigsFromDifficulty needs at least one difficulty";
        if (NearPlayerEnterRange.X > NearPlayerExitRange.X || NearPlayerEnterRange.Y > NearPlayerExitRange.Y)
            yield return "NearPlayerEnterRange has to lie inside NearPlayerExitRange";
    }
}
