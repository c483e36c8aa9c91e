using Slipline.Engine.Data;
using Slipline.Game.Presentation;
using Slipline.Game.Scoring;

namespace Slipline.Game.Driving;

/// <summary>Tuning of the player's car: driving aids, cameras, sounds and the value of drifts.</summary>
public sealed record PlayerConfigEntity
{
    /// <summary>Seconds in which the engine revs up when the garage previews its sound.</summary>
    [AtLeast(0)]
    public required float DurationToMaxThrottle { get; init; }

    [Between(0, 1)]
    public required float StartEngineSoundVolume { get; init; }

    [AtLeast(0)]
    public required float StartEngineSoundDuration { get; init; }

    /// <summary>Used by cars without a starting sound of their own.</summary>
    [AssetKey]
    public string StartEngineSound { get; init; } = "";

    /// <summary>Speeds at which the radial blur begins and reaches its full strength.</summary>
    public required Vector2 RadialBlurSpeedRangeKmh { get; init; }

    /// <summary>Metres in front of an opponent within which it steers round the player.</summary>
    [AtLeast(0)]
    public required float DistanceFromBotFrontToBecomeObstacle { get; init; }

    /// <summary>Maximum turning rate in radians per second: normally, and while an opponent pushes into the car's side.</summary>
    [Above(0)]
    public required float DefaultMaxAngularVelocity { get; init; }

    [Above(0)]
    public required float TBoneMaxAngularVelocity { get; init; }

    /// <summary>Above this speed, steering back towards the road's direction gets stronger with the angle between car and road.</summary>
    [AtLeast(0)]
    public required float MinSpeedKmhForSteerMultiplierFromRoadAngle { get; init; }
    public required Curve SteerMultiplierFromRoadAngle { get; init; }

    [AtLeast(0)]
    public required float MinLineAssistSpeedKmh { get; init; }
    public required float LineAssistSteerMultiplier { get; init; }

    /// <summary>How far ahead the line assist aims, in sixtieths of a second.</summary>
    public required float LineAssistDistanceMultiplier { get; init; }

    /// <summary>Seconds in which it aims to return the car to its position in the lane.</summary>
    [Above(0)]
    public required float LineAssistReturnDuration { get; init; }

    /// <summary>Seconds without steering input until the line assist reaches its full strength.</summary>
    [Above(0)]
    public required float NoSteerInputDurationForMaxLineAssist { get; init; }
    public required Curve SteerInputFromAngleDifference { get; init; }

    public required DriftTrackerConfigEntity DriftTrackerConfig { get; init; }
    public required DriftSpinTrackerConfigEntity Drift360TrackerConfig { get; init; }
    public required DriftSpinTrackerConfigEntity DriftDonutsTrackerConfig { get; init; }

    /// <summary>In the order in which the camera key switches them.</summary>
    public required List<GameCameraMode> CameraModes { get; init; }

    public required AutoControlConfigEntity AutoControlConfig { get; init; }
}
