namespace Slipline.Game.World;

/// <summary>The spawning of traffic in one lane and direction. Ranges run from x to y, in metres from the player.</summary>
public sealed class BackgroundCarSpawnForRoadLineConfigEntity(
    RoadLine roadLine,
    DirectionAlongSpline directionAlongSpline,
    Vector2 spawnRangeFromPlayerWhileCountdown,
    Vector2 spawnRangeFromPlayer,
    Vector2 oppositeSpawnRangeFromPlayer,
    IEnumerable<Vector2> spawnDistancesBetweenCars
)
{
    private readonly Vector2[] _spawnDistancesBetweenCars = [.. spawnDistancesBetweenCars];

    public RoadLine RoadLine => roadLine;
    public DirectionAlongSpline DirectionAlongSpline => directionAlongSpline;

    /// <summary>Shortest and longest gap to the previous car. One entry for each car, repeated.</summary>
    public IReadOnlyList<Vector2> SpawnDistancesBetweenCars => _spawnDistancesBetweenCars;

    /// <summary>Factor on the lane's speed.</summary>
    public float SpeedMultiplier { get; private set; } = 1;

    /// <summary>For cars that drive the player's way.</summary>
    public float StartSpawnOffset => spawnRangeFromPlayer.X;
    public float FinishSpawnOffset => spawnRangeFromPlayer.Y;
    public float StartSpawnOffsetWhileCountdown => spawnRangeFromPlayerWhileCountdown.X;
    public float FinishSpawnOffsetWhileCountdown => spawnRangeFromPlayerWhileCountdown.Y;

    /// <summary>For cars that come towards the player.</summary>
    public float OppositeMovementStartSpawnOffset => oppositeSpawnRangeFromPlayer.X;
    public float OppositeMovementFinishSpawnOffset => oppositeSpawnRangeFromPlayer.Y;

    /// <summary>A car farther ahead than the end of the spawn range is removed.</summary>
    public float FrontOffsetToDestroy => FinishSpawnOffset;

    /// <summary>A copy with a speed factor of 1.</summary>
    public BackgroundCarSpawnForRoadLineConfigEntity Duplicate() =>
        new(
            roadLine,
            directionAlongSpline,
            spawnRangeFromPlayerWhileCountdown,
            spawnRangeFromPlayer,
            oppositeSpawnRangeFromPlayer,
            _spawnDistancesBetweenCars
        );

    // Methods that change the entity and return it. Ranges can grow at their far end, but not shrink.

    public BackgroundCarSpawnForRoadLineConfigEntity MultiplySpawnRangeDistance(float distanceMultiplier, float maxEndDistance) =>
        ChangeRanges(range => new(range.X * distanceMultiplier, GrowEnd(range.Y, distanceMultiplier, maxEndDistance)));

    /// <summary>A range that already reaches beyond the given end is not changed.</summary>
    public BackgroundCarSpawnForRoadLineConfigEntity MultiplyEndSpawnRangeDistanceWithCap(float distanceMultiplier, float maxEndDistance) =>
        ChangeRanges(range => range with { Y = GrowEnd(range.Y, distanceMultiplier, MathF.Max(maxEndDistance, range.Y)) });

    public BackgroundCarSpawnForRoadLineConfigEntity MultiplyDistanceBetweenCars(float distanceMultiplier)
    {
        foreach (ref var gap in _spawnDistancesBetweenCars.AsSpan())
            gap *= distanceMultiplier;
        return this;
    }

    public BackgroundCarSpawnForRoadLineConfigEntity OverrideSpeedMultiplier(float multiplier)
    {
        SpeedMultiplier = multiplier;
        return this;
    }

    private BackgroundCarSpawnForRoadLineConfigEntity ChangeRanges(Func<Vector2, Vector2> change)
    {
        spawnRangeFromPlayerWhileCountdown = change(spawnRangeFromPlayerWhileCountdown);
        spawnRangeFromPlayer = change(spawnRangeFromPlayer);
        oppositeSpawnRangeFromPlayer = change(oppositeSpawnRangeFromPlayer);
        return this;
    }

    private static float GrowEnd(float end, float multiplier, float most) =>
        end * multiplier < end ? end : MathF.Min(end * multiplier, most);
}
