using Slipline.Content.Cameras;
using Slipline.Content.Cars;
using Slipline.Content.Cars.Models;
using Slipline.Content.Cars.Handling;
using Slipline.Engine.Cameras;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Presentation.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Content.TestStrip;

/// <summary>A car of the game without a game around it: keys drive it and a camera goes after it.</summary>
public static class TestCar
{
    public static Torvik_CarControllerV3 Put(Scene scene, Vector3 position, Quaternion rotation, PlayerCar? model = null)
    {
        var car = CarList.Build(model ?? CarList.All[0]);
        car.Require<CarModel>()[CarSlot.Paint].BaseColor = Color.Hex(0xD8262C);
        car.Transform.SetPositionAndRotation(position, rotation);
        foreach (var renderer in car.GetAllInChildren<MeshRenderer>()) renderer.MovesWithViewer = true;
        var controller = Chassis.Mount(car, CarSetups.For(car.Name));
        car.Add(new TestDriver(controller));

        TestServices.BringToLife(car, scene);
        var camera = ChaseCamera.Build(controller.CameraTransform);
        CameraFeel.AddBehindTheCar(camera, camera.Require<OrbitBody>());
        camera.Add(new RigCameraBehaviour { VirtualCamera = camera.Require<VirtualCamera>() }).SetTarget(controller);
        scene.Add(camera);
        return controller;
    }
}
