using Slipline.Engine.Data;
using Slipline.Game.Driving;

namespace Slipline.Game.World.Traffic;

/// <summary>How all traffic drives, on every map. Distances in metres along the road.</summary>
public sealed record BackgroundCarBehaviourConfigEntity
{
    /// <summary>In one lane and direction.</summary>
    [AtLeast(0)] public required int MaxNumberOfCarsPerRoadLine { get; init; }

    [AtLeast(0)] public required float DestroyDistanceBehindPlayer { get; init; }
    [AtLeast(0)] public required float DestroyDistanceBehindPlayerWhileCountdown { get; init; }
    [AtLeast(0)] public required float DestroyDistanceBehindPlayerMovingOpposite { get; init; }
    [AtLeast(0)] public required float DestroyDistanceBehindPlayerMovingOppositeWhileCountdown { get; init; }

    /// <summary>By how many km/h a car changes its wish in a second.</summary>
    [Above(0)] public required float AccelerationKmh { get; init; }

    /// <summary>How much wider than he is the player counts on each side, when a car looks for him ahead.</summary>
    [AtLeast(0)] public required float PlayerSidewaysDetectionRadius { get; init; }

    public required BrakeReactionConfigEntity PlayerBrakeReactionConfig { get; init; }
    public required BrakeReactionConfigEntity OtherCarBrakeReactionConfig { get; init; }
    public required HornConfigEntity HornConfig { get; init; }
    public required OvertakeConfigEntity OvertakePlayerConfig { get; init; }

    public required BackgroundCarPhysicsConfigEntity NormalBehaviour { get; init; }
    public required BackgroundCarPhysicsConfigEntity HitFromBackBehaviour { get; init; }
    public required BackgroundCarPhysicsConfigEntity HitFromSideBehaviour { get; init; }
}

/// <summary>How a traffic car holds the road, and how it steers, in one state.</summary>
public sealed record BackgroundCarPhysicsConfigEntity
{
    [AtLeast(0)] public required float Drag { get; init; }
    [AtLeast(0)] public required float AngularDrag { get; init; }

    /// <summary>Grip of its tyres.</summary>
    [AtLeast(0)] public required float Mu { get; init; }
    public required SimpleCarBehaviourType BehaviourType { get; init; }
    public required AutoControlConfigEntity AutoControlConfig { get; init; }
}

/// <summary>How hard a car brakes for what is ahead.</summary>
public sealed record BrakeReactionConfigEntity
{
    [AtLeast(0)] public required float ReactDistance { get; init; }

    /// <summary>m/s² that need the full brake input.</summary>
    [Above(0)] public required float MaxDeceleration { get; init; }
    [Between(0, 1)] public required float MaxBrakeInput { get; init; }

    [AtLeast(0)] public required float DangerDistance { get; init; }

    /// <summary>Bumper to bumper.</summary>
    [Between(0, 1)] public required float DangerZoneMaxBrakeInput { get; init; }
}

/// <summary>When a driver who is held up flashes his lights.</summary>
public sealed record HornConfigEntity
{
    [AtLeast(0)] public required float SpeedDifferenceToAct { get; init; }
    public required RangeValue DecisionDuration { get; init; }
    [Between(0, 1)] public required float Probability01WhenBehindOtherCar { get; init; }
}

/// <summary>When a driver overtakes the player.</summary>
public sealed record OvertakeConfigEntity
{
    [AtLeast(0)] public required float OvertakeBelowSpeedKmh { get; init; }
    [AtLeast(0)] public required float OvertakePlayerFromDistance { get; init; }
    public required RangeValue OvertakeDecisionDuration { get; init; }

    /// <summary>Seconds in the other lane.</summary>
    [AtLeast(0)] public required float OvertakeDuration { get; init; }
    [Between(0, 1)] public required float OvertakeProbabilityWhenBehindOtherCar { get; init; }
}
