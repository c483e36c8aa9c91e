/*
 * Checks that the cockpit's road map is redrawn only while the driver's camera is in use, and that
 * it follows the car's heading. The mesh's version number shows whether it was rebuilt, and its
 * upper bound shows how far the drawn road reaches up the screen.
 */
using Slipline.Game.Driving;
using Slipline.Game.Presentation;

namespace Slipline.Content.Tests.Driving;

public class RoadMapDisplayTests
{
    [Fact]
    public void The_map_in_the_cockpit_shows_the_road_by_the_car_s_heading_while_the_driver_sees_it()
    {
        using var drive = new TestDrive();
        var (car, cameras) = (drive.Player.Transform, drive.Game.Resolve<IGameCameraService>());
        var map = Assert.Single(car.SceneObject.GetAllInChildren<RoadMapDisplay>()).Mesh;
        var version = map.Version;
        drive.Hold(0.2f);
        Assert.Equal(version, map.Version);

        // The camera can only be switched to the next mode, so the loop steps on until the cockpit
        // view comes up.
        while (cameras.GetCameraMode() != GameCameraMode.FPV_Rig)
            cameras.ChangeCameraMode();
        drive.Hold(0.2f);
        Assert.True(map.Max.Y > 0.05f, $"the road ahead ends at {map.Max.Y} m on the screen");

        // At 90 m/s the car covers about 9 m in each tenth of a second, enough for the map to need
        // a new mesh.
        drive.Player.Rigidbody.Velocity = car.Forward * 90;
        drive.Hold(0.1f);
        version = map.Version;
        drive.Hold(0.1f);
        Assert.NotEqual(version, map.Version);

        // After a quarter turn on the spot the road runs across the car, so little of it may
        // remain in the upward direction of the map.
        drive.Car.Teleport(car.Position, car.Rotation * Angles.About(Vector3.UnitY, 90));
        drive.Hold(0.2f);
        Assert.True(map.Max.Y < 0.02f, $"the road across reaches up to {map.Max.Y} m on the screen");
    }
}
