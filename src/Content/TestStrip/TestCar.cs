/*
 * Puts a drivable car into a scene, together with its driver, a chase camera and dials. Put builds
 * and places the car, mounts the chassis and adds the keyboard driver before
 * TestServices.BringToLife gets it with the scene. The figure, camera and dials follow, since they
 * need the car's seat or its controller. The controller is returned to the caller and is what the
 * camera follows and the dials read.
 */
using Slipline.Content.Cameras;
using Slipline.Content.Cars;
using Slipline.Content.Cars.Driver;
using Slipline.Content.Cars.Handling;
using Slipline.Content.Cars.Models;
using Slipline.Engine.Cameras;
using Slipline.Engine.Drawing;
using Slipline.Game.Driving;
using Slipline.Game.Ecs;
using Slipline.Game.Garage;
using Slipline.Game.Presentation.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Content.TestStrip;

/// <summary>A car of the game without a game around it: keys drive it and a camera goes after it.</summary>
public static class TestCar
{
    /// <summary>Puts a car on the road: the first of the list, unless another is given.</summary>
    public static Torvik_CarControllerV3 Put(Scene scene, Vector3 position, Quaternion rotation, PlayerCar? model = null)
    {
        var card = model ?? CarList.All[0];
        var car = CarList.Build(card);
        car.Require<CarModel>()[CarSlot.Paint].BaseColor = Color.Hex(0xD8262C);
        car.Transform.SetPositionAndRotation(position, rotation);
        foreach (var renderer in car.GetAllInChildren<MeshRenderer>()) renderer.MovesWithViewer = true;
        var controller = Chassis.Mount(car, card);
        car.Add(new TestDriver(controller));

        TestServices.BringToLife(car, scene);
        // The seat is read only now, when the car already stands in its place.
        Seat(DriverFigure.Build(Color.Hex(0xF2F0EA), Color.Hex(0x2A3550)), car.Require<DriverPosition>());
        var camera = ChaseCamera.Build(controller.CameraTransform);
        CameraFeel.AddBehindTheCar(camera, camera.Require<OrbitBody>());
        camera.Add(new RigCameraBehaviour { VirtualCamera = camera.Require<VirtualCamera>() }).SetTarget(controller);
        scene.Add(camera);
        scene.Add(TestDials.Build(controller));
        return controller;
    }

    private static void Seat(SceneObject driver, DriverPosition seat)
    {
        // The figure is used here as a plain scene object, so its entity view goes before it is
        // hung on the seat.
        driver.Require<EntityView>().DestroyNow();
        driver.Transform.SetPositionAndRotation(seat.SpawnPosition, seat.SpawnRotation);
        driver.Transform.SetParent(seat.SpawnParent);
    }
}
