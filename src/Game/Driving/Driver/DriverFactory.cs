/*
 * Gives cars their drivers from pools, one pool for each asset key. DriverSpawnSystem finds cars
 * whose view has spawned and asks DriverFactory for a driver at the seat, linked to the car by the
 * car's id. PrewarmPoolAsync should have finished for a key before drivers with that key are
 * created, since CreateDriver does not load the template itself.
 */
using Slipline.Engine.Entities;
using Slipline.Engine.Physics;

namespace Slipline.Game.Driving;

/// <summary>Adds pooled drivers to cars. A driver returns to its pool together with the car.</summary>
public interface IDriverFactory
{
    Task PrewarmPoolAsync(string assetKey);
    void DestroyPool(string assetKey);
    GameEntity CreateDriver(DriverPosition driverPosition, string assetKey, int parentEntityId);
}

public sealed class DriverFactory(
    IAssetProvider assetProvider,
    IEntityViewPools pools,
    IIdentifierService identifiers,
    PhysicsWorld physics
) : IDriverFactory
{
    public const string PlayerKey = "driver_player";
    public const string PvpBotKey = "driver_pvp_bot";

    private readonly CachedAssetLoader<Template<EntityView>> _templates = new(assetProvider, capacity: 2);

    public async Task PrewarmPoolAsync(string assetKey)
    {
        if (pools.HasPool(assetKey))
            return;
        var template = await _templates.LoadAsync(assetKey) ?? throw RequiredAssets.Missing(assetKey);
        // Checked again because another call for the same key may have created the pool during the
        // await.
        if (!pools.HasPool(assetKey))
            pools.CreatePool(assetKey, [template]);
    }

    public void DestroyPool(string assetKey)
    {
        if (!pools.HasPool(assetKey))
            return;
        // The pool goes first, as it was built from the template that is unloaded next.
        pools.DestroyPool(assetKey);
        _templates.Unload(assetKey);
    }

    public GameEntity CreateDriver(DriverPosition driverPosition, string assetKey, int parentEntityId)
    {
        var driver = CreateEntity.Empty().AddId(identifiers.Next()).AddParentEntityId(parentEntityId);
        // The spawn is scheduled and resolved within this one call, so the caller does not wait
        // for another system to do it.
        driver.ScheduleSpawnViewFromPool(assetKey, driverPosition.SpawnPosition, driverPosition.SpawnRotation, driverPosition.SpawnParent);
        return driver.ResolveSpawnViewFromPool(pools, physics);
    }
}

public sealed class DriverSpawnSystem(GameContext game, IDriverFactory drivers) : IExecuteSystem
{
    /// <summary>
    /// ViewSpawnedCallback keeps cars that have long been on the road out of the group; without it
    /// they would get another driver on each run.
    /// </summary>
    private readonly Group<GameEntity> _newCars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Id, GameMatcher.Transform, GameMatcher.CarController, GameMatcher.ViewSpawnedCallback)
    );

    public void Execute()
    {
        foreach (var car in _newCars)
        {
            // A car without a DriverPosition stays without a driver. Any car that is not the
            // player's gets the bot's.
            if (car.Transform.SceneObject.Get<DriverPosition>() is { } seat)
                drivers.CreateDriver(seat, car.isPlayer ? DriverFactory.PlayerKey : DriverFactory.PvpBotKey, car.Id);
        }
    }
}
