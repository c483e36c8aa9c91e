/*
 * Accelerates a test car for 500 frames and records the largest distance between the target of the
 * driver's right hand and the steering wheel. It looks after every single frame, since a hand that
 * strays during a gear change may be back a moment later.
 */
using Slipline.Engine.Input;
using Slipline.Game.Foundation;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Tests.Driving;

public class GearHandTests
{
    [Fact]
    public void The_driver_s_hand_stays_by_the_wheel_while_the_gears_change_at_speed()
    {
        using var drive = new TestDrive();
        var driver = drive.Host.Scenes.FindInScenes<CarDriver>()!;
        var (farthest, gear, shifts) = (0f, drive.Car.CurrentGear, 0);
        for (var frame = 0; frame < 500; frame++)
        {
            drive.Hold(TestGame.FrameSeconds, Key.Up);
            farthest = MathF.Max(farthest, Vector3.Distance(driver.targetRightHandIK.Position, driver.steeringWheel.Position));
            // Counts changes in either direction. Without at least two, the run would prove
            // nothing about shifting.
            shifts += drive.Car.CurrentGear != gear ? 1 : 0;
            gear = drive.Car.CurrentGear;
        }
        Assert.True(shifts >= 2);
        Assert.InRange(farthest, 0.1f, 0.4f);
    }
}
