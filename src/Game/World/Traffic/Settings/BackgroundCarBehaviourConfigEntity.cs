using Slipline.Engine.Data;
using Slipline.Game.Driving;

namespace Slipline.Game.World;

/// <summary>How all traffic drives, on every map. Distances in metres along the road.</summary>
public sealed record BackgroundCarBehaviourConfigEntity
{
    /// <summary>In one lane and direction.</summary>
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

    /// <summary>In a straight line from the camera. Nearer than this, no car appears or vanishes in front of it.</summary>
    [AtLeast(0)]
    public required float SightDistance { get; init; }

    /// <summary>The share by which a driver may be faster or slower than his lane.</summary>
    [Between(0, 0.5)]
    public required float PaceSpread { get; init; }

    /// <summary>How far beside the middle of his lane a driver may keep. No line between two lanes is free for ever.</summary>
    [AtLeast(0)]
    public required float PlaceSpread { get; init; }

    /// <summary>Of those who drive the player's way, until "go".</summary>
    [Above(0)]
    public required float SpeedWhileCountdownKmh { get; init; }

    /// <summary>Seconds of blinking before a lane change that is in no hurry.</summary>
    [AtLeast(0)]
    public required float SignalDuration { get; init; }

    /// <summary>By how many km/h a car changes its wish in a second.</summary>
    [Above(0)]
    public required float AccelerationKmh { get; init; }

    /// <summary>How much wider than he is the player counts on each side, when a car looks for him ahead.</summary>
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

/// <summary>How a traffic car holds the road, and how it steers, in one state.</summary>
public sealed record BackgroundCarPhysicsConfigEntity
{
    [AtLeast(0)]
    public required float Drag { get; init; }

    [AtLeast(0)]
    public required float AngularDrag { get; init; }

    /// <summary>Grip of its tyres.</summary>
    [AtLeast(0)]
    public required float Mu { get; init; }
    public required SimpleCarBehaviourType BehaviourType { get; init; }
    public required AutoControlConfigEntity AutoControlConfig { get; init; }
}

/// <summary>How hard a car brakes for what is ahead.</summary>
public sealed record BrakeReactionConfigEntity
{
    [AtLeast(0)]
    public required float ReactDistance { get; init; }

    /// <summary>m/s² that need the full brake input.</summary>
    [Above(0)]
    public required float MaxDeceleration { get; init; }

    [Between(0, 1)]
    public required float MaxBrakeInput { get; init; }

    [AtLeast(0)]
    public required float DangerDistance { get; init; }

    /// <summary>Bumper to bumper.</summary>
    [Between(0, 1)]
    public required float DangerZoneMaxBrakeInput { get; init; }
}

/// <summary>When a driver who is held up flashes his lights.</summary>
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
    /// <summary>By how many km/h the other must be slower than he would like to be.</summary>
    [AtLeast(0)]
    public required float SpeedDifferenceToAct { get; init; }

    /// <summary>Bumper to bumper. He goes back only into a lane that is free for farther than this.</summary>
    [AtLeast(0)]
    public required float FromDistance { get; init; }
    public required RangeValue DecisionDuration { get; init; }
}
