using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Game.Ecs;
using Slipline.Game.Garage;

namespace Slipline.Studio;

/// <summary>Studio subjects that show the driver in an open car.</summary>
internal static class DriverPhotos
{
    public static IEnumerable<StudioSubject> Subjects =>
        [
            new(
                "driver",
                static host => StudioRoad.Park(host, WithDriver(Solenne.Car)),
                From(new(-2.1f, 1.5f, 0.6f), 115),
                From(new(1.2f, 1.5f, 1.6f), 222),
                From(new(-0.9f, 1.7f, -2.8f), 12)
            ),
        ];

    public static SceneObject WithDriver(PlayerCar car)
    {
        var model = CarList.Build(car).Require<CarModel>();
        var driver = DriverFigure.BuildPlayer();
        driver.Require<EntityView>().DestroyNow();
        driver.Transform.SetPositionAndRotation(model.SteeringWheel!.Transform.Position, model.Body.Transform.Rotation);
        driver.Transform.SetParent(model.Body.Transform);
        return model.SceneObject;
    }

    private static Viewpoint From(Vector3 place, float yaw) => StudioRoad.See(place, Angles.FromEuler(14, yaw, 0), 50);
}
