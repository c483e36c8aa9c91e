using Slipline.Engine.Data;

namespace Slipline.Game.Ai;

/// <summary>The corridor in which an opponent looks for obstacles. All values are in metres.</summary>
public sealed record AdvancedPathfindConfigEntity
{
    /// <summary>Clearance to an obstacle on each side.</summary>
    [AtLeast(0)]
    public required float SafeSidewaysDistance { get; init; }

    /// <summary>Where the corridor starts, from the car's rear.</summary>
    public required float ObstacleZCheckStartOffset { get; init; }

    /// <summary>Where the corridor ends, from the car's front, by km/h.</summary>
    public required Curve ObstacleZCheckEndOffsetFromSpeedKmhCurve { get; init; }

    /// <summary>The smallest gap at which it still searches for a free line, by km/h.</summary>
    public required Curve SafeDistanceToOvertakeFromSpeedKmhCurve { get; init; }
}
