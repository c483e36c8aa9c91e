using Slipline.Content.Cars;
using Slipline.Content.Cars.Models;
using Slipline.Content.Skies;
using Slipline.Content.Studio;
using Slipline.Engine;
using Slipline.Engine.Assets;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Garage;

/// <summary>The garage: a hall with a turntable in the middle, on which the player's car stands.</summary>
public static class Showroom
{
    public const string SceneKey = "garage";

    public static void Register(AssetRegistry assets) => assets.RegisterScene(SceneKey, scene =>
    {
        foreach (var item in Build()) scene.Add(item);
    });

    public static IEnumerable<SceneObject> Build()
    {
        yield return ShowroomHall.Build();
        yield return ShowroomFloor.Build();
        foreach (var item in ShowroomFurniture.Build()) yield return item;
        var turntable = new SceneObject("Turntable");
        turntable.Add<Turntable>();
        yield return turntable;
        yield return ShowroomCamera.Build(turntable);
        var air = new SceneObject("Air");
        air.Add(new SceneAtmosphere(DaySkies.Garage));
        yield return air;
    }

    public static IEnumerable<StudioSubject> Subjects => CarList.All.Select(static car =>
        new StudioSubject("garage/" + car.Shape.Name.ToLowerInvariant(), host => Show(host, car), Around(35, 7, 6.4f), Around(150, 9, 6.4f), Around(-90, 4, 6.6f), Around(-140, 22, 7), Around(-25, 3, 5)));

    private static void Show(GameHost host, PlayerCar car)
    {
        foreach (var item in Build()) host.Scenes.Active.Add(item);
        host.Scenes.Active.Add(CarTemplate.Build(car.Shape, CarShape.Build(car.Shape)));
    }

    /// <summary>From a yaw around the car, 0 being in front of it.</summary>
    private static Viewpoint Around(float yaw, float pitch, float distance)
    {
        var turn = Angles.FromEuler(pitch, yaw + 180, 0);
        return new(new Vector3(0, 0.55f, 0) - Vector3.Transform(Vector3.UnitZ, turn) * distance, turn, 42);
    }
}
