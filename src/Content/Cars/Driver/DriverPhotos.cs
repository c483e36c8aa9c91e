/*
 * Parks the first car of the list in the studio, sets a driver at its steering wheel and offers
 * the scene as one subject with three views from outside.
 */
using Slipline.Content.Studio;
using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Game.Ecs;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>The driver in his seat, through the windows.</summary>
internal static class DriverPhotos
{
    public static IEnumerable<StudioSubject> Subjects =>
        [new("driver", Seat, From(new(-2.1f, 1.5f, 0.9f), 115), From(new(1.6f, 1.5f, 1.8f), 222), From(new(-0.7f, 1.5f, 2.6f), 172))];

    private static void Seat(GameHost host)
    {
        var model = CarList.Build(CarList.All[0]).Require<CarModel>();
        StudioRoad.Park(host, model.SceneObject);
        var driver = DriverFigure.Build(Color.Hex(0xF2F0EA), Color.Hex(0x2A3550));
        driver.Require<EntityView>().DestroyNow();
        // Read after Park has placed the car. The wheel gives the position but the body the
        // rotation, so the driver faces along the car however the wheel is tilted.
        driver.Transform.SetPositionAndRotation(model.SteeringWheel!.Transform.Position, model.Body.Transform.Rotation);
        driver.Transform.SetParent(model.Body.Transform);
    }

    private static Viewpoint From(Vector3 place, float yaw) => StudioRoad.See(place, Angles.FromEuler(14, yaw, 0), 50);
}
