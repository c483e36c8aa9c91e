using Slipline.Content.Cars;
using Slipline.Content.Effects;
using Slipline.Content.Garage;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Studio;

/// <summary>Each car in the garage from four sides, and in each of its liveries, on one of its rims each.</summary>
internal static class GaragePhotos
{
    /// <summary>The car's heading, with the sunset behind its front corner.</summary>
    private const float CarYaw = 136;

    public static IEnumerable<StudioSubject> Subjects =>
        CarList.All.SelectMany(static car =>
            (StudioSubject[])
                [
                    new(
                        "garage/" + car.Name.ToLowerInvariant(),
                        host => Show(host, CarList.Build(car)),
                        Around(42, 5, 6),
                        Around(145, 8, 6),
                        Around(-90, 3, 6.2f),
                        Around(-160, 14, 6)
                    ),
                    .. car.BakedLiveries.Select(
                        (livery, i) =>
                            new StudioSubject(
                                $"livery/{car.Name.ToLowerInvariant()}-{i + 1}",
                                host => Show(host, InLivery(car, livery, rim: i % car.Shape.Rims.Length)),
                                Around(i == 0 ? 50 : 120, 9, 6.2f)
                            )
                    ),
                ]
        );

    private static SceneObject InLivery(PlayerCar car, BakedLivery livery, int rim)
    {
        var shown = CarTemplate.Build(car.Shape, BakedCar.Open(car.Shape), rim);
        shown.Require<CarModel>().Shell.Materials[(int)CarSlot.Paint] = livery.Open().LiveryMaterial;
        return shown;
    }

    private static void Show(GameHost host, SceneObject shown)
    {
        foreach (var item in Showroom.Build())
            host.Scenes.Active.Add(item);
        ContactShadow.Add(shown, shown.Require<CarModel>().Size);
        shown.Transform.LocalRotation = Angles.FromEuler(0, CarYaw, 0);
        host.Scenes.Active.Add(shown);
    }

    /// <summary>A viewpoint at a yaw around the car; 0 is in front of it.</summary>
    private static Viewpoint Around(float yaw, float pitch, float distance)
    {
        var turn = Angles.FromEuler(pitch, CarYaw + yaw + 180, 0);
        return new(new Vector3(0, 0.55f, 0) - Vector3.Transform(Vector3.UnitZ, turn) * distance, turn, 29);
    }
}
