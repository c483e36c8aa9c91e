/*
 * Measures the picture a player gets during a drive: where the camera stands, how wide it sees,
 * and where the car appears in it. The tests steer a TestDrive or an OpponentDrive, let frames
 * pass and compare the drawing's Viewpoint with the car's transform or with ray casts into the
 * scenery. See projects the car into the picture and HiddenCarLengths works out how much road the
 * roof covers, so limits can be set on what is seen. Others check that camera settings are saved
 * and that an indicator goes with its car.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Presentation;
using Slipline.Game.Race;

namespace Slipline.Content.Tests.Driving;

/// <summary>Limits for the camera's speed effects over a whole drive.</summary>
public class CameraFeelTests
{
    /// <summary>
    /// Width to height of the picture. See divides by it, so that both axes run from -0.5 to 0.5.
    /// </summary>
    private const float Aspect = 16 / 9f;

    [Fact]
    public void An_adjustment_is_saved_a_second_after_the_last_change()
    {
        using var drive = new TestDrive(waitsForGo: false);
        var camera = drive.Game.Resolve<IThirdPersonRigCameraCustomValuesService>();
        var saved = drive.Game.Resolve<ISaveLoad>();
        // Three changes 0.6 s apart take 1.8 s in all, yet nothing may be saved, since a new
        // change starts the second again. The save is due within the 0.6 s after the loop, which
        // end 1.2 s after the last change.
        foreach (var height in (float[])[0.1f, 0.2f, 0.3f])
        {
            camera.Height = height;
            drive.Hold(0.6f);
            Assert.False(saved.HasKey("cm.tpv.vcam.val"));
        }
        drive.Hold(0.6f);
        Assert.Equal(0.3f, saved.Read<OrbitRigCameraCustomValuesSaveEntity>("cm.tpv.vcam.val").Height);
    }

    [Fact]
    public void A_change_of_camera_while_reversing_keeps_the_direction_of_the_view()
    {
        using var drive = new TestDrive();
        var cameras = drive.Game.Resolve<IGameCameraService>();
        var first = cameras.GetCameraMode();
        drive.Hold(5, Key.Down);
        Assert.True(LooksBackwards());
        cameras.ChangeCameraMode();
        // The view is checked in every frame, because a swing that starts and ends in between
        // would go unseen in a single check at the end.
        for (var frame = 0; frame < 100; frame++)
        {
            drive.Hold(TestGame.FrameSeconds, Key.Down);
            Assert.True(LooksBackwards(), $"The view swings round in frame {frame}.");
        }

        drive.Hold(4, Key.Up);
        // Relies on the modes coming round in a circle, as the loop ends only at the first one.
        while (cameras.GetCameraMode() != first)
            cameras.ChangeCameraMode();
        // One frame leaves no time for a swing, so the returning mode must look ahead at once.
        drive.Host.RunFrames(1);
        Assert.False(LooksBackwards());

        // A viewpoint in front of the car means that the view goes backwards.
        bool LooksBackwards() => Vector3.Dot(drive.Host.Drawing.Viewpoint.Position - drive.Player.WorldPosition, drive.Player.Forward) > 0;
    }

    [Fact]
    public void A_wreck_is_seen_from_outside_and_the_repaired_car_from_the_driver_s_seat_again()
    {
        using var drive = new TestDrive();
        var cameras = drive.Game.Resolve<IGameCameraService>();
        while (cameras.GetCameraMode() != GameCameraMode.FPV_Rig)
            cameras.ChangeCameraMode();
        Assert.True(IsInSeat());
        drive.Player.isHpBelowZero = true;
        Assert.False(IsInSeat());
        // The chosen mode must outlast the view from outside, because it is what leads back to the
        // seat after the repair.
        Assert.Equal(GameCameraMode.FPV_Rig, cameras.GetCameraMode());
        drive.Player.isHpBelowZero = false;
        Assert.True(IsInSeat());

        bool IsInSeat()
        {
            drive.Host.RunFrames(2);
            return drive.Host.Drawing.CabinOfViewer != null;
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void The_view_is_steady_in_town_and_wide_at_speed_while_the_car_keeps_its_place(int number)
    {
        using var drive = new TestDrive(CarList.All[number]);
        var (host, car) = (drive.Host, drive.Player.Transform);
        var (atRest, fieldAtRest) = (See(host, car), host.Drawing.Viewpoint.FieldOfView);
        var last = atRest.Middle;
        // Taken in the car's own coordinates, so that a slope does not count as a change of
        // height.
        var heightAtRest = car.InverseTransformPoint(host.Drawing.Viewpoint.Position).Y;

        DriveAt(55);
        // At 55 km/h the field may widen by 3 degrees at most and nothing may blur. At three
        // quarters of top speed it must be 10 to 34 degrees wider, with the camera 0.2 to 0.9
        // lower than at rest.
        Assert.InRange(host.Drawing.Viewpoint.FieldOfView - fieldAtRest, -1, 3);
        Assert.Equal(0, host.Drawing.Effects.Motion.Length(), 0.01f);
        DriveAt(drive.Car.MaxSpeedKmh * 0.75f);
        Assert.InRange(host.Drawing.Viewpoint.FieldOfView - fieldAtRest, 10, 34);
        Assert.InRange(heightAtRest - car.InverseTransformPoint(host.Drawing.Viewpoint.Position).Y, 0.2f, 0.9f);
        Assert.InRange(Vector3.Dot(host.Drawing.Effects.Motion, car.Forward), 0.3f, 3);
        // Parts that move with the viewer stay sharp while the road blurs, and one forgotten part
        // would smear on the car.
        Assert.All(
            car.SceneObject.GetAllInChildren<MeshRenderer>(),
            static part => Assert.True(part.MovesWithViewer, $"{part.SceneObject.Name} is blurred")
        );

        var fieldAtSpeed = host.Drawing.Viewpoint.FieldOfView;
        // A new height must not throw away the widening by speed: one frame later the field may
        // differ by 1 degree at most.
        drive.Game.Resolve<IThirdPersonRigCameraCustomValuesService>().Height = 0.1f;
        host.Frame(1 / 60f);
        Assert.Equal(fieldAtSpeed, host.Drawing.Viewpoint.FieldOfView, 1f);

        void DriveAt(float kmh)
        {
            // Runs until 60 frames in all were faster than kmh - 2, and gives up after 3000
            // frames, which are 50 s. The picture is checked during the whole run-up too, not just
            // at the final speed.
            for (var (frame, held) = (0, 0); held < 60; frame++)
            {
                Assert.True(frame < 3000, $"the car does not reach {kmh} km/h");
                if (drive.Car.SpeedKmh > kmh - 2)
                    held++;
                host.Input.Set(Key.Up, drive.Car.SpeedKmh < kmh);
                host.Frame(1 / 60f);
                var (middle, width) = See(host, car);
                // In See's units the car stays within 0.05 of the middle sideways, and 0.035 to
                // 0.2 below it, where the whole picture is 1 high.
                Assert.True(
                    MathF.Abs(middle.X) < 0.05f && middle.Y is > -0.2f and < -0.035f,
                    $"the car stands at {middle} at {drive.Car.SpeedKmh} km/h"
                );
                Assert.InRange(width / atRest.Width, 0.6f, 1.25f);
                // Compares with the frame before: a slow drift passes, a leap of 0.008 of the
                // picture does not.
                Assert.True(Vector2.Distance(middle, last) < 0.008f, $"the picture jerks at {drive.Car.SpeedKmh} km/h");
                Assert.InRange(HiddenCarLengths(host, car), 0, 1.3f);
                last = middle;
            }
        }
    }

    [Fact]
    public void A_drag_looks_around_the_car_and_the_camera_comes_back()
    {
        using var drive = new TestDrive();
        var input = drive.Host.Input;
        input.Pointer = input.ScreenSize / 2;
        input.SetPointer(true);
        drive.Hold(0.1f);
        // A drag of 0.45 screen heights must turn the view by 90 degrees, which makes 200 degrees
        // for a whole height.
        input.Pointer += new Vector2(input.ScreenSize.Y * 0.45f, 0);
        drive.Hold(0.1f);
        input.SetPointer(false);
        Assert.Equal(90, Turn(), 2f);
        drive.Hold(4);
        Assert.Equal(0, Turn(), 2f);

        float Turn() =>
            Angles.Delta(Angles.Heading(drive.Player.Transform.Rotation), Angles.Heading(drive.Host.Drawing.Viewpoint.Rotation));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 110)]
    public void A_drag_round_the_car_leads_neither_under_the_ground_nor_behind_a_wall(int changesOfCamera, float kmh)
    {
        using var race = new OpponentDrive("canyon-day");
        var (host, car) = (race.Host, race.Player.Transform);
        for (var i = 0; i < changesOfCamera; i++)
            race.Get<IGameCameraService>().ChangeCameraMode();
        race.WaitForGo();
        race.Place(race.Player, 400, 2, kmh);
        race.Run(1);

        host.Input.Pointer = host.Input.ScreenSize / 2;
        host.Input.SetPointer(true);
        for (var frame = 0; frame < 200; frame++)
        {
            // Once round the car in a second, and up.
            if (frame is > 2 and < 52)
                host.Input.Pointer += new Vector2(0.036f, -0.01f) * host.Input.ScreenSize.Y;
            if (frame == 60)
                host.Input.SetPointer(false);
            race.Run(TestGame.FrameSeconds);
            var eye = host.Drawing.Viewpoint.Position;
            // The ray starts 1 above the eye, so it still finds the ground when the eye is
            // slightly below it. It ends 9 below the eye, and a camera higher than that fails
            // here.
            Assert.True(host.Physics.RayCast(eye + Vector3.UnitY, -Vector3.UnitY, 10, out var ground, Layers.Mask(Layers.Ground)));
            Assert.InRange(eye.Y - ground.Point.Y, 0.4f, 10);
            // Level ray from 1 above the car towards the camera. A wall on it would stand between
            // the two.
            var way = (eye - car.Position) with { Y = 0 };
            Assert.False(host.Physics.RayCast(car.Position + Vector3.UnitY, way, way.Length(), out _, Layers.Mask(Layers.Wall)));
        }
    }

    [Fact]
    public void The_chase_camera_stays_out_of_a_building_behind_the_car()
    {
        using var drive = new TestDrive(map: "harbour-day");
        var (host, car) = (drive.Host, drive.Player.Transform);
        var (middle, distance) = (See(host, car).Middle, Vector3.Distance(car.Position, host.Drawing.Viewpoint.Position));
        // Looks for a building about 27 degrees to the left of straight ahead, up to 200 away.
        Assert.True(
            host.Physics.RayCast(
                car.Position + Vector3.UnitY * 2,
                car.Forward + car.Right * -0.5f,
                200,
                out var wall,
                Layers.Mask(Layers.Opaque)
            )
        );

        // The car stands 2.5 from the wall and faces away from it, so the usual place of the chase
        // camera lies inside the building. The height is set anew because the ray ran 2 above the
        // car.
        drive.Car.Teleport(wall.Point with { Y = 0.2f } + wall.Normal * 2.5f, Angles.LookRotation(wall.Normal));
        drive.Hold(2);
        // Distance in front of the wall: below 0 the camera would be inside, and it must keep at
        // least 0.3.
        Assert.InRange(Vector3.Dot(host.Drawing.Viewpoint.Position - wall.Point, wall.Normal), 0.3f, 1);
        Assert.Equal(middle.Y, See(host, car).Middle.Y, 0.15f);

        // Now 8.5 from the wall, the camera has room again and must return to its distance from
        // the start.
        drive.Car.Teleport(car.Position + wall.Normal * 6, car.Rotation);
        drive.Hold(3);
        Assert.Equal(distance, Vector3.Distance(car.Position, host.Drawing.Viewpoint.Position), 0.3f);
    }

    [Fact]
    public void Reverse_builds_up_slowly_and_the_camera_swings_round_calmly()
    {
        using var drive = new TestDrive(map: "harbour-day");
        drive.Car.Teleport(drive.Player.Transform.Position, drive.Player.Transform.Rotation);
        var (turn, fastestSwing) = (0f, 0f);
        for (var frame = 1; frame <= 400; frame++)
        {
            drive.Hold(TestGame.FrameSeconds, Key.Down);
            Assert.InRange(drive.Car.SpeedKmh, 0, frame < 100 ? 20 : 32);
            var now = Angles.Delta(Angles.Heading(drive.Player.Transform.Rotation), Angles.Heading(drive.Host.Drawing.Viewpoint.Rotation));
            // Turn per frame divided by the frame's length gives degrees per second. Angles.Delta
            // takes the difference, since the heading ends near 180, where its sign may flip.
            fastestSwing = MathF.Max(fastestSwing, MathF.Abs(Angles.Delta(turn, now)) / TestGame.FrameSeconds);
            turn = now;
        }
        Assert.Equal(180, MathF.Abs(turn), 5f);
        Assert.InRange(fastestSwing, 0, 240);
    }

    [Fact]
    public void Full_throttle_from_the_harbours_start_hits_nothing()
    {
        using var drive = new TestDrive(map: "harbour-day");
        // The check runs at the contact itself, so a brush that leaves no trace in the final speed
        // is noticed too. Touching the ground is allowed.
        drive.Car.onCollision += static hit => Assert.Equal(Layers.Ground, hit.Other.Layer);
        drive.Hold(8, Key.Up);
        Assert.True(drive.Car.SpeedKmh > 80);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Camera_settings_changed_in_the_pause_apply_at_once_and_are_saved(bool quitsAtOnce)
    {
        using var drive = new TestDrive();
        drive.Tap(Key.Escape);
        drive.Hold(1);
        var before = drive.Host.Drawing.Viewpoint.FieldOfView;
        drive.Game.Resolve<IThirdPersonRigCameraCustomValuesService>().FOV = 15;
        if (quitsAtOnce)
            drive.Host.Quit();
        // After quitting, one frame passes instead of 1.2 s. The usual second of delay is not over
        // then, so the value can be there only if quitting saves it.
        drive.Hold(quitsAtOnce ? TestGame.FrameSeconds : 1.2f);
        Assert.Equal(before + 15, drive.Host.Drawing.Viewpoint.FieldOfView, 1f);
        Assert.Equal(15, drive.Game.Resolve<ISaveLoad>().Read("cm.tpv.vcam.val", new OrbitRigCameraCustomValuesSaveEntity()).FOV);
    }

    [Fact]
    public void The_last_indicator_disappears_with_its_car()
    {
        using var drive = new TestDrive();
        var mark = drive.Host.Scenes.FindInScenes<GameScreen>()!.OffScreenIndicatorsHolder.Indicators[0].Indicator.SceneObject;
        // A bare entity with just the place, distance, size and indicator is enough. It is the
        // sole rival, so its end must also clear the last mark.
        var rival = CreateEntity
            .Empty()
            .AddWorldPosition(default)
            .AddSplineTotalTravelDistance(100)
            .AddSize3D(new Vector3(1.8f, 1.4f, 4.4f))
            .InitOffscreenIndicator(Curve.Lines(new(0, 1), new(1, 1)));
        drive.Hold(0.1f);
        Assert.True(mark.ActiveInHierarchy);
        rival.isDestructed = true;
        drive.Hold(0.1f);
        Assert.False(mark.ActiveInHierarchy);
    }

    /// <summary>Car lengths of road in front of the car that its roof hides.</summary>
    private static float HiddenCarLengths(GameHost host, Transform car)
    {
        // Follows the line from the eye over a point at roof height above the car's middle down to
        // the road, and takes off the half of the car in front of that middle. With the eye 6
        // behind and 3 high, and a car 1.5 high and 4 long, the line meets the road at -6 + 6 * 3
        // / 1.5 = 6. That is 4 beyond the nose, or 1 car length. The eye must be above the roof;
        // from lower down the result is negative and fails the caller's range.
        var size = car.SceneObject.Require<CarModel>().Size;
        var eye = car.InverseTransformPoint(host.Drawing.Viewpoint.Position);
        return (eye.Z - eye.Z * eye.Y / (eye.Y - size.Y) - size.Z / 2) / size.Z;
    }

    private static (Vector2 Middle, float Width) See(GameHost host, Transform car)
    {
        var view = host.Drawing.Viewpoint;
        var half = MathF.Tan(view.FieldOfView * Angles.ToRadians / 2);
        Vector2 At(Vector3 place)
        {
            // Turns the place into the camera's coordinates, with Z as the depth. Dividing by
            // depth and by the tangent of half the field gives -1 to 1 from edge to edge, and the
            // final halving -0.5 to 0.5. With a field of 60 degrees, a point 1 below the view's
            // axis at depth 10 gives -1 / (10 * 0.577) / 2 = -0.087. The place must lie in front
            // of the camera.
            var seen = Vector3.Transform(
                car.Position + Vector3.Transform(place, car.Rotation) - view.Position,
                Quaternion.Inverse(view.Rotation)
            );
            return new Vector2(seen.X / (seen.Z * half * Aspect), seen.Y / (seen.Z * half)) / 2;
        }
        return (At(new(0, 0.6f, 0)), (At(new(0.9f, 0.6f, -2)) - At(new(-0.9f, 0.6f, -2))).Length());
    }
}
