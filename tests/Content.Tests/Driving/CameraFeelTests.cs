using Slipline.Engine;
using Slipline.Engine.Input;

namespace Slipline.Content.Tests.Driving;

/// <summary>What the effects of speed may do to the picture, on a whole drive.</summary>
[Collection("The whole game")]
public class CameraFeelTests
{
    private const float Aspect = 16 / 9f;

    [Fact]
    public void The_picture_widens_with_speed_but_the_car_stays_in_its_place()
    {
        using var drive = new TestDrive();
        var (host, car) = (drive.Host, drive.Player);
        host.RunFrames(50);
        var atRest = See(host, car.Transform);
        var fieldAtRest = host.Drawing.Viewpoint.FieldOfView;
        var last = atRest.Middle;
        for (var frame = 0; frame < 560; frame++)
        {
            host.Input.Set(Key.Up, frame < 450);
            host.Input.Set(Key.Down, frame > 450);
            host.Frame(1 / 60f);
            var (middle, width) = See(host, car.Transform);
            Assert.True(MathF.Abs(middle.X) < 0.04f && middle.Y is > -0.12f and < -0.04f, $"the car stands at {middle} in frame {frame}");
            Assert.InRange(width / atRest.Width, 0.7f, 1.25f);
            Assert.True(Vector2.Distance(middle, last) < 0.004f, $"the picture jerks in frame {frame}");
            if (frame == 449) Assert.InRange(host.Drawing.Viewpoint.FieldOfView - fieldAtRest, 5, 15);
            last = middle;
        }
        Assert.Equal(fieldAtRest, host.Drawing.Viewpoint.FieldOfView, 1f);
    }

    private static (Vector2 Middle, float Width) See(GameHost host, Transform car)
    {
        var view = host.Drawing.Viewpoint;
        var half = MathF.Tan(view.FieldOfView * Angles.ToRadians / 2);
        Vector2 At(Vector3 place)
        {
            var seen = Vector3.Transform(car.Position + Vector3.Transform(place, car.Rotation) - view.Position, Quaternion.Inverse(view.Rotation));
            return new Vector2(seen.X / (seen.Z * half * Aspect), seen.Y / (seen.Z * half)) / 2;
        }
        return (At(new(0, 0.6f, 0)), (At(new(0.9f, 0.6f, -2)) - At(new(-0.9f, 0.6f, -2))).Length());
    }
}
