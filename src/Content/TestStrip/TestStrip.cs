/*
 * Offers studio subjects that show the strip under several skies, a car in a garage, a seated
 * driver and a blur effect, each with its viewpoints. Build makes the scene from StripRoad and
 * StripLand and makes it the active one; Show adds a car at Start. Subjects hold functions that
 * get the host, so a scene is built when its subject is shown and not when the list is read.
 */
using Slipline.Content.Cars;
using Slipline.Content.Cars.Driver;
using Slipline.Content.Cars.Handling;
using Slipline.Content.Skies;
using Slipline.Content.Studio;
using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Game.Driving;
using Slipline.Game.Ecs;

namespace Slipline.Content.TestStrip;

/// <summary>An evening road of 1.6 km for trying things out: everything that the engine can do should be visible here.</summary>
public static class TestStrip
{
    public static IEnumerable<StudioSubject> Subjects =>
    [
        At("strip", DaySkies.Evening),
        At("strip/dawn", DaySkies.Dawn),
        At("strip/day", DaySkies.Day),
        At("strip/overcast", DaySkies.Overcast),
        At("strip/night", DaySkies.Night),
        new("strip/rush", static host =>
        {
            Show(host, DaySkies.Evening, PlainCar.Build(Color.Hex(0xD8262C)));
            (host.Drawing.Effects.RadialBlur, host.Drawing.Effects.RadialBlurIntensity) = (true, 1);
        }, Behind(8)),
        new("strip/garage", static host => BuildGarage(host), new Viewpoint(new(3.6f, 1.3f, 5.4f), Angles.FromEuler(7, 214, 0), 38), new Viewpoint(new(-4.6f, 1.9f, -5), Angles.FromEuler(13, 43, 0), 38)),
        new("strip/driver", static host => ShowDriver(host), BesideCar(new(-2.1f, 1.5f, 0.9f), 115), BesideCar(new(1.6f, 1.5f, 1.8f), 222), BesideCar(new(-0.36f, 1.16f, -0.12f), 0), BesideCar(new(-0.7f, 1.5f, 2.6f), 172)),
        StudioSubject.Of("strip/car", static () => PlainCar.Build(Color.Hex(0xD8262C))),
    ];

    /// <summary>
    /// In the lane just right of the middle line. The course is still straight and flat at z = 14,
    /// as its bends begin at 60, so a height of 0 puts the wheels on the road.
    /// </summary>
    internal static readonly Vector3 Start = new(2, 0, 14);

    /// <summary>The strip alone, as the active scene.</summary>
    public static Scene Build(GameHost host, Atmosphere air)
    {
        var scene = host.Scenes.Active = host.Scenes.Create("Test strip");
        host.Drawing.Atmosphere = air;
        // Both sequences are lazy: the meshes are made here, while the items are added one by one.
        // The sky's darkness sets the glow of the lamp glass.
        foreach (var item in StripRoad.Build().Concat(StripLand.Build(air.Darkness))) scene.Add(item);
        return scene;
    }

    /// <summary>
    /// Moves the given car to Start, so a place set by the caller is lost.
    /// </summary>
    internal static void Show(GameHost host, Atmosphere air, SceneObject car)
    {
        car.Transform.Position = Start;
        Build(host, air).Add(car);
    }

    private static StudioSubject At(string name, Atmosphere air) => new(name, host => Show(host, air, PlainCar.Build(Color.Hex(0xD8262C))),
        Behind(8), new(new(-6, 3, 26), Angles.FromEuler(8, 155, 0), 50), new(new(-30, 14, 0), Angles.FromEuler(14, 35, 0), 60));

    private static void ShowDriver(GameHost host)
    {
        var car = CarList.Build(CarList.All[0]);
        car.Transform.Position = Start;
        Chassis.Mount(car, CarList.All[0]);
        // Build runs first, as an argument, so the strip is already the active scene when the car
        // is brought to life.
        TestServices.BringToLife(car, Build(host, DaySkies.Evening));
        var (driver, seat) = (DriverFigure.Build(Color.Hex(0xF2F0EA), Color.Hex(0x2A3550)), car.Require<DriverPosition>());
        driver.Require<EntityView>().DestroyNow();
        driver.Transform.SetPositionAndRotation(seat.SpawnPosition, seat.SpawnRotation);
        driver.Transform.SetParent(seat.SpawnParent);
    }

    /// <summary>
    /// Unlike the other scenes this one builds no strip: it adds to whichever scene is active, with
    /// the car at the origin and a mirroring floor of 60 by 60 under its wheels.
    /// </summary>
    private static void BuildGarage(GameHost host)
    {
        host.Drawing.Atmosphere = DaySkies.Garage;
        host.Scenes.Active.Add(PlainCar.Build(Color.Hex(0xD8262C)));
        var mesh = new MeshBuilder();
        mesh.Face(new(-30, 0, -30), new(-30, 0, 30), new(30, 0, 30), new(30, 0, -30));
        var floor = new SceneObject("floor");
        floor.Add(new MeshRenderer { Mesh = mesh.Build("floor"), Materials = [new("floor") { BaseColor = Color.Hex(0x26282E), Smoothness = 0.8f, Mirrors = true }] });
        host.Scenes.Active.Add(floor);
    }

    /// <summary>
    /// The place is relative to Start, so these views move along when Start is changed.
    /// </summary>
    private static Viewpoint BesideCar(Vector3 place, float yaw) => new(Start + place, Angles.FromEuler(14, yaw, 0), 50, 0.05f);

    /// <summary>
    /// Repeats Start's x and z as numbers, so it has to be changed together with Start. A distance
    /// of 8 puts the eye at z = 6, looking along the road.
    /// </summary>
    private static Viewpoint Behind(float distance) => new(new(2, 2.4f, 14 - distance), Angles.FromEuler(8, 0, 0), 58, 0.2f);
}
