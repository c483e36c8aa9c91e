using Slipline.Game.World.Roads;

namespace Slipline.Game.World.Traffic;

/// <summary>Where the traffic of one lane and direction appears. Ranges run from their x to their y, in metres from the player.</summary>
public sealed class BackgroundCarSpawnForRoadLineConfigEntity
{
    public RoadLine RoadLine { get; init; }
    public DirectionAlongSpline DirectionAlongSpline { get; init; }
    public Vector2 SpawnRangeFromPlayerWhileCountdown { get; init; }

    /// <summary>For cars that drive the player's way.</summary>
    public Vector2 SpawnRangeFromPlayer { get; init; }

    /// <summary>For cars that come towards the player.</summary>
    public Vector2 OppositeSpawnRangeFromPlayer { get; init; }

    /// <summary>Shortest and longest gap to the car before, one entry a car, over and over.</summary>
    public IReadOnlyList<Vector2> SpawnDistancesBetweenCars { get; init; } = [];

    /// <summary>By what this lane's cars are faster than the lane.</summary>
    public float SpeedMultiplier { get; init; } = 1;

    public float StartSpawnOffset => SpawnRangeFromPlayer.X;
    public float FinishSpawnOffset => SpawnRangeFromPlayer.Y;
    public float StartSpawnOffsetWhileCountdown => SpawnRangeFromPlayerWhileCountdown.X;
    public float FinishSpawnOffsetWhileCountdown => SpawnRangeFromPlayerWhileCountdown.Y;
    public float OppositeMovementStartSpawnOffset => OppositeSpawnRangeFromPlayer.X;
    public float OppositeMovementFinishSpawnOffset => OppositeSpawnRangeFromPlayer.Y;

    /// <summary>A car that gets farther ahead than it could appear is removed.</summary>
    public float FrontOffsetToDestroy => FinishSpawnOffset;
}
