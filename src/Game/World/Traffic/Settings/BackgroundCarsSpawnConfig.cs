namespace Slipline.Game.World;

/// <summary>The source of the distance multiplier.</summary>
public enum DistanceMultiplierType
{
    FromComplexity01ToMultiplierRange = 0,
    Constant = 1,
    ComplexityAsMultiplier = 2,
}

/// <summary>The spawning of traffic in one mode. Each race gets its own copies.</summary>
public interface IBackgroundCarsSpawnConfig
{
    List<BackgroundCarSpawnForRoadLineConfigEntity> CreateLinesSpawnConfigs();

    /// <summary>Copies of the lanes' settings, scaled for a complexity. No car appears farther away than the given end.</summary>
    List<BackgroundCarSpawnForRoadLineConfigEntity> CreateLinesSpawnConfigs(float complexity, float maxSpawnRangeEnd);

    /// <summary>A higher multiplier means less traffic.</summary>
    float CalculateDistanceMultiplier(float complexity);
}

public sealed record BackgroundCarsSpawnConfig : IBackgroundCarsSpawnConfig
{
    public DistanceMultiplierType DistanceMultiplierType { get; init; } = DistanceMultiplierType.Constant;

    /// <summary>The multiplier at complexity 0 and at complexity 1.</summary>
    public Vector2 FromComplexity01ToDistanceMultiplier { get; init; } = Vector2.One;
    public float ConstantDistanceMultiplier { get; init; } = 1;

    public IReadOnlyList<BackgroundCarSpawnForRoadLineConfigEntity> RoadLinesSpawnConfigs { get; init; } = [];

    public List<BackgroundCarSpawnForRoadLineConfigEntity> CreateLinesSpawnConfigs() =>
        [.. RoadLinesSpawnConfigs.Select(static line => line.Duplicate())];

    public List<BackgroundCarSpawnForRoadLineConfigEntity> CreateLinesSpawnConfigs(float complexity, float maxSpawnRangeEnd)
    {
        var multiplier = CalculateDistanceMultiplier(complexity);
        var lines = CreateLinesSpawnConfigs();
        foreach (var line in lines)
            line.MultiplySpawnRangeDistance(multiplier, maxSpawnRangeEnd).MultiplyDistanceBetweenCars(multiplier);
        return lines;
    }

    public float CalculateDistanceMultiplier(float complexity) =>
        DistanceMultiplierType switch
        {
            DistanceMultiplierType.FromComplexity01ToMultiplierRange => float.Lerp(
                FromComplexity01ToDistanceMultiplier.X,
                FromComplexity01ToDistanceMultiplier.Y,
                Math.Clamp(complexity, 0, 1)
            ),
            DistanceMultiplierType.Constant => ConstantDistanceMultiplier,
            DistanceMultiplierType.ComplexityAsMultiplier => complexity,
            _ => throw new NotImplementedException($"Traffic knows no {DistanceMultiplierType}."),
        };
}
