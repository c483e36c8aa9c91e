/*
 * Turns an OpponentLook into a complete car object. Build first makes the player car's template,
 * then swaps in the look's paint, and only then adds painters, chassis, colliders and the fading
 * near the player. The later steps search the object for its model, wheels and box collider, so
 * these must exist by the time they run.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Game.Ai;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>Builds an opponent's template: a full car with more grip, its own paint, and the colliders and fading of a rival.</summary>
public static class OpponentCar
{
    public static SceneObject Build(OpponentLook look)
    {
        var blueprint = look.Car.Shape;
        var car = CarTemplate.Build(blueprint, BakedCar.Open(blueprint, look.Plate), look.Rim);
        // The same slot is handed to the body painter below, so both must name CarSlot.Paint.
        car.Require<CarModel>().Shell.Materials[(int)CarSlot.Paint] = BakedLivery.MaterialOf(look.OpenPaint());
        car.Add(new PvpBotVisualIndexMarker { CarHash = look.Hash });
        AddPainters(car, car.Require<CarModel>());
        Chassis.Mount(car, look.Car, isOpponent: true);
        SetUpColliders(car);
        // CarVisibility is added while the initializer runs, so it is on the car before the
        // behaviour that refers to it.
        car.Add(new GhostNearPlayerBehaviour { Visibility = car.Add<CarVisibility>(), Shadow = car.GetInChildren<CarShadow>() });
        car.Add<TransparentNearPlayerRegistrar>();
        return car;
    }

    private static void AddPainters(SceneObject car, CarModel model)
    {
        car.Add(new PvpBotCarBodyPainter { Painters = [Painter(model.Shell, (int)CarSlot.Paint)] });
        car.Add(
            new PvpBotCarRimPainter
            {
                Painters = [.. model.Wheels.Select(wheel => Painter(wheel.RimParent.GetInChildren<MeshRenderer>()!, 0))],
            }
        );

        // Also adds the strategy to the car: one for the body and one for each wheel.
        IPaintStrategy Painter(MeshRenderer renderer, int slot) =>
            car.Add(new PaintMainColorStrategy { Renderer = renderer, MaterialIndex = slot });
    }

    private static void SetUpColliders(SceneObject car)
    {
        // The layer goes on the object that holds the collider, which need not be the car's root.
        var body = car.GetInChildren<BoxCollider>()!.SceneObject;
        body.Layer = Layers.PvpBotPlayerInteraction;
        body.FollowLayerRequests(Layers.PvpBotPlayerInteraction, Layers.PvpBotNoPlayerInteraction);
        PvpBotBackgroundCarColliderSetupHelper.SetupCollider(car);
    }
}
