using Slipline.Engine.Data;

namespace Slipline.Game.Ai;

/// <summary>How an opponent judges whether its line is free. Lengths are in metres, times in seconds.</summary>
public sealed record CollisionAvoidanceConfigEntity
{
    /// <summary>A line that is free for less time is given up for a better one.</summary>
    [Between(0, LineForecast.Horizon)]
    public required float FreeSeconds { get; init; }

    /// <summary>It brakes when its best line ends within this time, by the km/h at which it closes in.</summary>
    public required Curve BrakeSecondsFromClosingKmhCurve { get; init; }

    /// <summary>Between the sides of two cars.</summary>
    [AtLeast(0)]
    public required float Clearance { get; init; }

    /// <summary>To the rear of the car that it follows.</summary>
    [AtLeast(0)]
    public required float FollowDistance { get; init; }

    /// <summary>To the front of a car that it has passed, before it pulls in.</summary>
    [AtLeast(0)]
    public required float CutInDistance { get; init; }

    /// <summary>Until the car begins to follow a new target.</summary>
    [AtLeast(0)]
    public required float SteeringLag { get; init; }

    /// <summary>Metres per second by which its target moves while there is no hurry.</summary>
    [Above(0)]
    public required float CalmSwerveSpeed { get; init; }

    /// <summary>Metres per second that the car can be relied on to move sideways, by km/h.</summary>
    public required Curve SwerveSpeedFromKmhCurve { get; init; }
}
