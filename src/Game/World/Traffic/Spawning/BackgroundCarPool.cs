namespace Slipline.Game.World;

/// <summary>The object pools of traffic cars.</summary>
public interface IBackgroundCarPool
{
    void CreateCarPools(TrafficConfig trafficConfig);
    void DestroyCarPools(TrafficConfig trafficConfig);
}

public sealed class BackgroundCarPool(IEntityViewPools pools) : IBackgroundCarPool
{
    /// <summary>Lanes and maps can share a pool.</summary>
    public void CreateCarPools(TrafficConfig trafficConfig)
    {
        foreach (var cars in TemplatesOf(trafficConfig))
            if (!pools.HasPool(cars.PoolKey))
                pools.CreatePool(cars.PoolKey, cars.Templates);
    }

    public void DestroyCarPools(TrafficConfig trafficConfig)
    {
        foreach (var cars in TemplatesOf(trafficConfig))
            pools.DestroyPool(cars.PoolKey);
    }

    private static IEnumerable<BackgroundCarRoadLineTemplatesConfig> TemplatesOf(TrafficConfig traffic) =>
        traffic
            .CarsVisualsConfig.RoadLinesVisualConfigs.Where(static line => line.HasBackgroundCarTemplates)
            .Select(static line => line.GetBackgroundCarTemplates());
}
