/*
 * Connects car parts in the scene to components of the car's entity. EntityView.SetEntity finds
 * the registrars at or below its object and calls RegisterComponents on them, and ReleaseEntity
 * later calls UnregisterComponents on the same ones. As a pooled view serves one entity after
 * another, whatever a registrar adds must be taken off again.
 */
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Game.Ecs;

// Registrars for the parts of cars. Each stands on the object that carries the part.

public sealed class CarControllerRegistrar : EntityViewComponentRegistrar
{
    public override void RegisterComponents(GameEntity entity) => entity.AddCarController(SceneObject.Require<ICarController>());

    public override void UnregisterComponents(GameEntity entity)
    {
        // The component may be gone before the view is released, so it is removed only if present.
        // The other registrars of components check in the same way.
        if (entity.hasCarController)
            entity.RemoveCarController();
    }
}

public sealed class CarConditionRegistrar : EntityViewComponentRegistrar
{
    public override void RegisterComponents(GameEntity entity) => entity.AddCarCondition(SceneObject.Require<CarCondition>());

    public override void UnregisterComponents(GameEntity entity)
    {
        if (entity.hasCarCondition)
            entity.RemoveCarCondition();
    }
}

public sealed class SimpleCarControllerRegistrar : EntityViewComponentRegistrar
{
    public override void RegisterComponents(GameEntity entity) =>
        entity.AddSimpleCarController(SceneObject.Require<ISimpleCarController>());

    public override void UnregisterComponents(GameEntity entity)
    {
        if (entity.hasSimpleCarController)
            entity.RemoveSimpleCarController();
    }
}

/// <summary>Registers the lights on its object or below it. A car may have none.</summary>
public sealed class CarTurnLightsRegistrar : EntityViewComponentRegistrar
{
    public override void RegisterComponents(GameEntity entity)
    {
        // Without lights nothing is added, which is why UnregisterComponents has to check for the
        // component first.
        if (SceneObject.GetInChildren<ICarLightsController>() is not { } lights)
            return;
        // Done at every binding, as the counterpart of TearDown, so reused lights start anew for
        // the next entity.
        lights.Initialize();
        entity.AddCarLightsController(lights);
    }

    public override void UnregisterComponents(GameEntity entity)
    {
        if (!entity.hasCarLightsController)
            return;
        // Has to come before the removal, because the lights are reached through the component.
        entity.CarLightsController.TearDown();
        entity.RemoveCarLightsController();
    }
}

/// <summary>Marks traffic that gives way when it is hit.</summary>
public sealed class HitableBackgroundCarRegistrar : EntityViewComponentRegistrar
{
    /// <summary>
    /// A plain flag with no reference to the object, so releasing it is just setting it to false.
    /// </summary>
    public override void RegisterComponents(GameEntity entity) => entity.isHitableBackgroundCar = true;

    public override void UnregisterComponents(GameEntity entity) => entity.isHitableBackgroundCar = false;
}
