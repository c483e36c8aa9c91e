/*
 * Moves a viewer and a car along the same axis and checks the blur that PassingBlur leaves on the
 * car's renderer. The cases differ by 0, 20, 67 and 124 m/s.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Tests.Cars;

public sealed class PassingBlurTests
{
    [Theory]
    [InlineData(40, 40, 0, 0.01)]
    [InlineData(40, 20, 0.1, 0.2)]
    [InlineData(40, -27, 0.29, 0.3001)]
    // The smear of a car stops growing at top speed.
    [InlineData(84, -40, 0.14, 0.16)]
    public void A_car_is_blurred_as_fast_as_the_viewer_passes_it(float viewerSpeed, float carSpeed, double least, double most)
    {
        var game = TestGame.Create();
        var paint = new MeshRenderer();
        var car = new SceneObject("car");
        car.Add(paint);
        car.Add(new PassingBlur([paint]));
        game.Scenes.Active.Add(car);

        for (var i = 0; i < 100; i++)
        {
            // Both positions are set before the frame runs, so that a frame sees both moves
            // together. At equal speeds the gap stays zero, and so must the blur.
            game.Drawing.Viewpoint = game.Drawing.Viewpoint with { Position = Vector3.UnitZ * i * viewerSpeed * TestGame.FrameSeconds };
            car.Transform.Position = Vector3.UnitZ * i * carSpeed * TestGame.FrameSeconds;
            game.RunFrames(1);
        }

        Assert.InRange(paint.MotionBlur, least, most);
    }
}
