using Slipline.Engine.Data;
using Slipline.Game.Presentation;
using Slipline.Game.Scoring;

namespace Slipline.Game.Driving;

/// <summary>The player's own tuning: his car among others, his helpers, and what drifting is worth.</summary>
public sealed record PlayerConfigEntity
{
    /// <summary>Seconds in which the engine revs up when the garage shows off its sound.</summary>
    [AtLeast(0)]
    public required float DurationToMaxThrottle { get; init; }

    [Between(0, 1)]
    public required float StartEngineSoundVolume { get; init; }

    [AtLeast(0)]
    public required float StartEngineSoundDuration { get; init; }

    /// <summary>For cars without a starting sound of their own.</summary>
    [AssetKey]
    public string StartEngineSound { get; init; } = "";

    /// <summary>Where the speed blur begins, and where it is full.</summary>
    public required Vector2 RadialBlurSpeedRangeKmh { get; init; }

    /// <summary>Metres ahead of an opponent at which he begins to drive around the player.</summary>
    [AtLeast(0)]
    public required float DistanceFromBotFrontToBecomeObstacle { get; init; }

    /// <summary>Radians per second that the car can turn at most, and while somebody rams its side.</summary>
    [Above(0)]
    public required float DefaultMaxAngularVelocity { get; init; }

    [Above(0)]
    public required float TBoneMaxAngularVelocity { get; init; }

    /// <summary>Steering back to the road gets stronger, the more degrees the car has turned from it; not below this speed.</summary>
    [AtLeast(0)]
    public required float MinSpeedKmhForSteerMultiplierFromRoadAngle { get; init; }
    public required Curve SteerMultiplierFromRoadAngle { get; init; }

    [AtLeast(0)]
    public required float MinLineAssistSpeedKmh { get; init; }
    public required float LineAssistSteerMultiplier { get; init; }

    /// <summary>How many sixtieths of a second ahead the line assist looks.</summary>
    public required float LineAssistDistanceMultiplier { get; init; }

    /// <summary>Seconds in which it means to bring the car back to its place in the lane.</summary>
    [Above(0)]
    public required float LineAssistReturnDuration { get; init; }

    /// <summary>Seconds without steering until the line assist has its full strength.</summary>
    [Above(0)]
    public required float NoSteerInputDurationForMaxLineAssist { get; init; }
    public required Curve SteerInputFromAngleDifference { get; init; }

    public required DriftTrackerConfigEntity DriftTrackerConfig { get; init; }
    public required DriftSpinTrackerConfigEntity Drift360TrackerConfig { get; init; }
    public required DriftSpinTrackerConfigEntity DriftDonutsTrackerConfig { get; init; }

    /// <summary>In the order in which the player goes through them.</summary>
    public required List<GameCameraMode> CameraModes { get; init; }

    public required AutoControlConfigEntity AutoControlConfig { get; init; }
}
