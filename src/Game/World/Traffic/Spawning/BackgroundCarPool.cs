/*
 * Creates and destroys the view pools for the lanes of a traffic config that have car templates.
 * Pools are identified by the PoolKey of the templates, and BackgroundCarFactory requests its
 * views under the same key.
 */
namespace Slipline.Game.World;

/// <summary>The object pools of traffic cars.</summary>
public interface IBackgroundCarPool
{
    void CreateCarPools(TrafficConfig trafficConfig);
    void DestroyCarPools(TrafficConfig trafficConfig);
}

public sealed class BackgroundCarPool(IEntityViewPools pools, ISceneObjectInstantiator instantiator) : IBackgroundCarPool
{
    /// <summary>Dense traffic has about this many cars of each template on the road.</summary>
    private const int CarsOfTemplate = 3;

    /// <summary>Lanes and maps can share a pool.</summary>
    public void CreateCarPools(TrafficConfig trafficConfig)
    {
        foreach (var cars in TemplatesOf(trafficConfig))
        {
            // The first lane with a key fills the pool and later ones reuse it, so configs with
            // the same key need the same templates.
            if (pools.HasPool(cars.PoolKey))
                continue;
            var pool = new TemplatesPoolWithoutCallbacks<EntityView>(cars.PoolKey, instantiator, cars.Templates);
            pool.Prepare(CarsOfTemplate);
            pools.CreatePool(cars.PoolKey, pool);
        }
    }

    public void DestroyCarPools(TrafficConfig trafficConfig)
    {
        foreach (var cars in TemplatesOf(trafficConfig))
            pools.DestroyPool(cars.PoolKey);
    }

    /// <summary>
    /// Lanes without templates are filtered out before GetBackgroundCarTemplates is called on them.
    /// </summary>
    private static IEnumerable<BackgroundCarRoadLineTemplatesConfig> TemplatesOf(TrafficConfig traffic) =>
        traffic
            .CarsVisualsConfig.RoadLinesVisualConfigs.Where(static line => line.HasBackgroundCarTemplates)
            .Select(static line => line.GetBackgroundCarTemplates());
}
