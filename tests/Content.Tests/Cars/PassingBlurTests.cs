using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Tests.Cars;

public sealed class PassingBlurTests
{
    [Theory]
    [InlineData(60, 0, 0.01)]
    [InlineData(30, 0.1, 0.2)]
    [InlineData(-40, 0.29, 0.3001)]
    public void A_car_is_blurred_as_fast_as_the_viewer_passes_it(float metresPerSecond, double least, double most)
    {
        var game = TestGame.Create();
        var paint = new MeshRenderer();
        var car = new SceneObject("car");
        car.Add(paint);
        car.Add(new PassingBlur([paint]));
        game.Scenes.Active.Add(car);

        for (var i = 0; i < 100; i++)
        {
            game.Drawing.Viewpoint = game.Drawing.Viewpoint with { Position = Vector3.UnitZ * i * 60 * TestGame.FrameSeconds };
            car.Transform.Position = Vector3.UnitZ * i * metresPerSecond * TestGame.FrameSeconds;
            game.RunFrames(1);
        }

        Assert.InRange(paint.MotionBlur, least, most);
    }
}
