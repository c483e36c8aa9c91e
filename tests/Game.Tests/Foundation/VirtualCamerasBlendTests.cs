using Slipline.Engine.Cameras;

namespace Slipline.Game.Tests.Foundation;

public class VirtualCamerasBlendTests
{
    [Fact]
    public void The_camera_ends_at_the_last_end_even_where_that_changed_on_the_way()
    {
        var host = TestGame.Create();
        VirtualCamera At(float x, float fov)
        {
            var item = new SceneObject("camera") { Transform = { LocalPosition = new Vector3(x, 0, 0) } };
            item.SetActive(false);
            host.Scenes.Active.Add(item);
            return item.Add(new VirtualCamera { Lens = new Lens(fov) });
        }
        var (moved, end, later) = (At(50, 10), At(10, 60), At(20, 80));
        var blend = new VirtualCamerasBlend(new TimeService(host.Clock, host.Tweens), moved, At(0, 40), end);
        var line = new AnimationBlendConfigEntity(1, Curve.Lines(Vector2.Zero, Vector2.One));

        var first = blend.BlendAsync(line);
        host.RunFrames(25);
        Assert.Equal((5, 50), (MathF.Round(moved.Transform.Position.X), MathF.Round(moved.Lens.FieldOfView)));
        var second = blend.BlendAsync(line);
        host.RunFrames(1);
        Assert.True(first.IsCompletedSuccessfully && moved.Transform.Position.X < 1);

        blend.ReplaceEndTargetBeforeAnimationFinish(0.5f, later, 0.2f);
        host.RunFrames(30);
        Assert.InRange(moved.Transform.Position.X, 6.5f, 11);
        host.Run(second);
        Assert.Equal((20, 80), (moved.Transform.Position.X, moved.Lens.FieldOfView));
        Assert.True(blend.BlendAsync(line with { Duration = 0 }).IsCompleted);
    }
}
