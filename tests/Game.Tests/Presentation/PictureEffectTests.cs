/*
 * Checks the picture effects that depend on graphics quality, on the player's switches and on
 * speed. CreateRace binds the real blur and bloom services to a fake quality service and puts the
 * adapters into the scene. A change of quality or of a switch then has to arrive in the Effects of
 * the host's Drawing, where the tests read it.
 */
using Slipline.Engine.Saving;
using Slipline.Game.Presentation;

namespace Slipline.Game.Tests.Presentation;

public class PictureEffectTests
{
    private sealed class Quality : IQualityService
    {
        private GameGraphicsQuality _quality = GameGraphicsQuality.High;
        public event Action<GameGraphicsQuality>? onQualityChanged;

        public GameGraphicsQuality GetSelectedQuality() => _quality;

        public void SelectQuality(GameGraphicsQuality quality) => onQualityChanged?.Invoke(_quality = quality);
    }

    [Fact]
    public void The_best_quality_has_effects_that_can_be_switched_off_for_good()
    {
        var race = CreateRace();
        var (quality, save, drawing) = (
            race.Container.Resolve<IQualityService>(),
            race.Container.Resolve<ISecureSaveLoad>(),
            race.Host.Drawing
        );
        var (blur, bloom, told) = (race.Container.Resolve<IRadialBlurService>(), race.Container.Resolve<IBloomService>(), new List<bool>());
        // Subscribed before the first change of quality, so the list holds every toggle that
        // follows.
        bloom.bloomToggled += told.Add;
        Assert.True(drawing.Effects is { Bloom: true, RadialBlur: true, MotionBlur: true });

        quality.SelectQuality(GameGraphicsQuality.Medium);
        // Medium turns the effects off without touching the player's choice: bloom stays enabled
        // but unsupported, which lets it return with High.
        Assert.True(
            drawing.Effects is { Bloom: false, RadialBlur: false, MotionBlur: false }
                && bloom is { IsBloomEnabled: true, IsBloomSupportedInCurrentGraphicsQuality: false }
        );
        blur.SetBlurEnabled(false);
        quality.SelectQuality(GameGraphicsQuality.High);
        // A second service built on the same save also finds the blur off, so the choice was
        // stored and not just held in memory.
        Assert.True(drawing.Effects is { Bloom: true, RadialBlur: false } && !new RadialBlurService(quality, save).IsBlurEnabled);
        // One false for Medium and one true for High; switching the blur must not raise bloom's
        // event.
        Assert.Equal([false, true], told);
    }

    /// <summary>
    /// The speed range is 100 to 250, so its ends give 0 and 1. The speed of 175 is half way, but
    /// with no throttle the expected intensity is 0.25 and not 0.5.
    /// </summary>
    [Theory]
    [InlineData(100, 1, 0)]
    [InlineData(250, 1, 1)]
    [InlineData(175, 0, 0.25f)]
    public void The_radial_blur_follows_the_speed_until_the_race_ends(float kmh, float throttle, float intensity)
    {
        var race = CreateRace();
        var feature = race.Container.Resolve<ISystemFactory>().Create<RadialBlurFeature>();
        CreateEntity.Empty().AddSpeedKmh(kmh).AddThrottleInput(throttle).AddRadialBlurSpeedRangeKmh(new Vector2(100, 250)).isPlayer = true;
        feature.Execute();
        Assert.Equal(intensity, race.Host.Drawing.Effects.RadialBlurIntensity);
        // Without this reset the blur of the last frame would stay on the picture after the race.
        feature.TearDown();
        Assert.Equal(0, race.Host.Drawing.Effects.RadialBlurIntensity);
    }

    private static TestRace CreateRace()
    {
        var race = new TestRace(static bind =>
        {
            bind.Single<Quality>();
            bind.Single<SecureSaveLoad>(new ValueStore(), new DefaultJsonParser()).As<ISecureSaveLoad>();
            bind.Single<RadialBlurService>();
            bind.Single<BloomService>();
        });
        // The adapters are injected before their object joins the scene, so they have their
        // services by the time they become active.
        var picture = new SceneObject("picture");
        foreach (
            var adapter in (Component[])[picture.Add<BloomAdapter>(), picture.Add<RadialBlurAdapter>(), picture.Add<MotionBlurAdapter>()]
        )
            race.Container.Inject(adapter);
        race.Host.Scenes.Active.Add(picture);
        return race;
    }
}
