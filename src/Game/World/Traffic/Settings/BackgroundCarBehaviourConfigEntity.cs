using Slipline.Engine.Data;
using Slipline.Game.Driving;

namespace Slipline.Game.World;

/// <summary>The behaviour of all traffic on every map. Distances in metres along the road.</summary>
public sealed record BackgroundCarBehaviourConfigEntity
{
    /// <summary>For one lane and direction.</summary>
    [AtLeast(0)]
    public required int MaxNumberOfCarsPerRoadLine { get; init; }

    [AtLeast(0)]
    public required float DestroyDistanceBehindPlayer { get; init; }

    [AtLeast(0)]
    public required float DestroyDistanceBehindPlayerWhileCountdown { get; init; }

    [AtLeast(0)]
    public required float DestroyDistanceBehindPlayerMovingOpposite { get; init; }

    [AtLeast(0)]
    public required float DestroyDistanceBehindPlayerMovingOppositeWhileCountdown { get; init; }

    /// <summary>Straight distance from the camera. No car appears or vanishes in view closer than this.</summary>
    [AtLeast(0)]
    public required float SightDistance { get; init; }

    /// <summary>The share by which a driver may be faster or slower than the lane's speed.</summary>
    [Between(0, 0.5)]
    public required float PaceSpread { get; init; }

    /// <summary>Metres by which a driver may keep to the side of the lane's middle, so that the gaps between the lanes vary.</summary>
    [AtLeast(0)]
    public required float PlaceSpread { get; init; }

    /// <summary>The speed of cars in the player's direction until the race starts.</summary>
    [Above(0)]
    public required float SpeedWhileCountdownKmh { get; init; }

    /// <summary>Seconds of signalling before a lane change without hurry.</summary>
    [AtLeast(0)]
    public required float SignalDuration { get; init; }

    /// <summary>km/h by which a car's wanted speed changes in a second.</summary>
    [Above(0)]
    public required float AccelerationKmh { get; init; }

    /// <summary>Metres added to the player's width on each side when a car checks the way ahead.</summary>
    [AtLeast(0)]
    public required float PlayerSidewaysDetectionRadius { get; init; }

    public required BrakeReactionConfigEntity PlayerBrakeReactionConfig { get; init; }
    public required BrakeReactionConfigEntity OtherCarBrakeReactionConfig { get; init; }
    public required HornConfigEntity HornConfig { get; init; }
    public required OvertakeConfigEntity OvertakePlayerConfig { get; init; }
    public required OvertakeCarConfigEntity OvertakeCarConfig { get; init; }

    public required BackgroundCarPhysicsConfigEntity NormalBehaviour { get; init; }
    public required BackgroundCarPhysicsConfigEntity HitFromBackBehaviour { get; init; }
    public required BackgroundCarPhysicsConfigEntity HitFromSideBehaviour { get; init; }
}

/// <summary>Grip and steering of a traffic car in one state.</summary>
public sealed record BackgroundCarPhysicsConfigEntity
{
    [AtLeast(0)]
    public required float Drag { get; init; }

    [AtLeast(0)]
    public required float AngularDrag { get; init; }

    /// <summary>Friction coefficient of the tyres.</summary>
    [AtLeast(0)]
    public required float Mu { get; init; }
    public required SimpleCarBehaviourType BehaviourType { get; init; }
    public required AutoControlConfigEntity AutoControlConfig { get; init; }
}

/// <summary>How strongly a car brakes for an obstacle ahead.</summary>
public sealed record BrakeReactionConfigEntity
{
    [AtLeast(0)]
    public required float ReactDistance { get; init; }

    /// <summary>m/s² at which the brake input is full.</summary>
    [Above(0)]
    public required float MaxDeceleration { get; init; }

    [Between(0, 1)]
    public required float MaxBrakeInput { get; init; }

    /// <summary>Bumper to bumper.</summary>
    [AtLeast(0)]
    public required float DangerDistance { get; init; }

    /// <summary>The brake input when the bumpers touch.</summary>
    [Between(0, 1)]
    public required float DangerZoneMaxBrakeInput { get; init; }
}

/// <summary>When a driver who is held up flashes the headlights.</summary>
public sealed record HornConfigEntity
{
    [AtLeast(0)]
    public required float SpeedDifferenceToAct { get; init; }
    public required RangeValue DecisionDuration { get; init; }

    [Between(0, 1)]
    public required float Probability01WhenBehindOtherCar { get; init; }
}

/// <summary>When a driver overtakes the player.</summary>
public sealed record OvertakeConfigEntity
{
    [AtLeast(0)]
    public required float OvertakeBelowSpeedKmh { get; init; }

    [AtLeast(0)]
    public required float OvertakePlayerFromDistance { get; init; }
    public required RangeValue OvertakeDecisionDuration { get; init; }

    /// <summary>Seconds in the other lane.</summary>
    [AtLeast(0)]
    public required float OvertakeDuration { get; init; }

    [Between(0, 1)]
    public required float OvertakeProbabilityWhenBehindOtherCar { get; init; }
}

/// <summary>When a driver overtakes other traffic.</summary>
public sealed record OvertakeCarConfigEntity
{
    /// <summary>km/h by which the other car has to be slower than the driver's wanted speed.</summary>
    [AtLeast(0)]
    public required float SpeedDifferenceToAct { get; init; }

    /// <summary>Bumper to bumper. The car returns only to a lane that is free for farther than this.</summary>
    [AtLeast(0)]
    public required float FromDistance { get; init; }
    public required RangeValue DecisionDuration { get; init; }
}
