using Slipline.Engine.Data;

namespace Slipline.Game.Ai;

/// <summary>How an opponent judges whether its line is free. Lengths are in metres, times in seconds.</summary>
public sealed record CollisionAvoidanceConfigEntity
{
    /// <summary>A line that is free for less time than this is replaced by a better one.</summary>
    [Between(0, LineForecast.Horizon)]
    public required float FreeSeconds { get; init; }

    /// <summary>The opponent brakes when its best line ends within this time, by the km/h at which it closes in.</summary>
    public required Curve BrakeSecondsFromClosingKmhCurve { get; init; }

    /// <summary>The gap to keep between the sides of two cars.</summary>
    [AtLeast(0)]
    public required float Clearance { get; init; }

    /// <summary>The gap to keep to the rear of the car ahead.</summary>
    [AtLeast(0)]
    public required float FollowDistance { get; init; }

    /// <summary>The gap to the front of a passed car before the opponent pulls in.</summary>
    [AtLeast(0)]
    public required float CutInDistance { get; init; }

    /// <summary>The delay until the car starts to follow a new target.</summary>
    [AtLeast(0)]
    public required float SteeringLag { get; init; }

    /// <summary>The speed in m/s at which the lateral target moves while there is enough time.</summary>
    [Above(0)]
    public required float CalmSwerveSpeed { get; init; }

    /// <summary>The sideways speed in m/s that the car surely reaches, by km/h.</summary>
    public required Curve SwerveSpeedFromKmhCurve { get; init; }
}
