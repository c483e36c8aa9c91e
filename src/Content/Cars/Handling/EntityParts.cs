/*
 * Puts on a car the registrars for its transform, rigid body, controller, condition and size,
 * along with the CarCondition component itself.
 */
using Slipline.Game.Ecs;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>Connects a car's components to its entity.</summary>
internal static class EntityParts
{
    public static void Add(SceneObject car, Vector3 size)
    {
        car.Add<TransformRegistrar>();
        car.Add<RigidbodyRegistrar>();
        car.Add<CarControllerRegistrar>();
        car.Add<CarCondition>();
        car.Add<CarConditionRegistrar>();
        car.Add(new Size3DRegistrar(size));
    }
}
