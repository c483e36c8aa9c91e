/*
 * Starts a frame rate meter in a small container on a test host and checks that it stays hidden
 * after loading until ShowFPS is called. The overlay is then looked up among the roots of the
 * persistent scene and its text is compared.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Foundation;

namespace Slipline.Content.Tests;

public class FrameRateMeterTests
{
    [Fact]
    public void The_frame_rate_is_shown_only_when_switched_on()
    {
        var host = TestGame.Create();
        GameContent.Register(host.Assets);
        var container = Container.Build(
            host,
            static bind =>
            {
                bind.Single<KeyedAssetProvider>();
                bind.Single<ContainerSceneObjectInstantiator>();
                bind.Single<StringBuilderService>();
                bind.Single<FrameRateMeter>().AndItself();
            }
        );
        var meter = container.Resolve<FrameRateMeter>();
        Assert.Equal(-1, meter.AverageFps);
        host.Run(meter.LoadAsync());
        Assert.False(meter.IsFpsShown);

        meter.ShowFPS();
        // The host runs 50 frames a second, so 60 frames are 1.2 s of measuring.
        host.RunFrames(60);
        Assert.Equal(50, meter.CurrentFps, 0.1f);
        var overlay = host
            .Scenes.Persistent.Roots.Select(static root => root.Get<FrameRateOverlay>())
            .Single(static found => found != null)!;
        Assert.Equal("AVG: 50.0, Current: 50.0", overlay.Label.Text);
    }
}
