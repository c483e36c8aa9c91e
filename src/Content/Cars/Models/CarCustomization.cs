using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>Lets a mounted car show what the player has chosen for it: paint, livery, rims, tyres and stance.</summary>
internal static class CarCustomization
{
    public static void Add(SceneObject car, PlayerCar card)
    {
        var model = car.Require<CarModel>();
        AddPaint(car, model);
        car.Add(new PlayerCarRims { Rims = [.. model.Wheels.Select(ClearForRim)] });
        var stance = StanceRig.Add(car, card);
        car.Add(new CarWheelModificationsFetcher { Stance = stance });
        car.Add(new CarSuspensionHeightFetcher { Stance = stance });
    }

    private static void AddPaint(SceneObject car, CarModel model)
    {
        var body = new PaintMainColorStrategy { Renderer = model.Shell, MaterialIndex = (int)CarSlot.Paint };
        var accents = new PaintMainColorStrategy
        {
            Renderer = model.Shell,
            MaterialIndex = (int)CarSlot.Accent,
            // Liveries are drawn for the body beside accents in their factory colour.
            LiveryStandIn = model[CarSlot.Accent].Copy(),
        };
        car.Add(new PlayerCarBodyPainter { Batches = [new(car.Add(body)), new(car.Add(accents))] });
    }

    private static CarRim ClearForRim(CarWheel wheel)
    {
        wheel.RimParent.Transform.Children[0].SceneObject.DestroyNow();
        return wheel.RimParent.Add<CarRim>();
    }
}
