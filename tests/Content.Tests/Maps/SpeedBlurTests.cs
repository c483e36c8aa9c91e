/*
 * Drives a camera along a bare road scene and checks what SpeedBlur does to the asphalt texture
 * and to the drawing effects' motion values. Drive moves the viewpoint along Z and runs frames,
 * the blur reacts to that movement, and Grain and Mean then measure the texture the material
 * holds. The untouched texture is fetched before the blur joins the scene, as it is the yardstick
 * for both tests.
 */
using Slipline.Content.Maps;
using Slipline.Engine.Drawing;
using Slipline.Game.Presentation;

namespace Slipline.Content.Tests.Maps;

public sealed class SpeedBlurTests
{
    [Fact]
    public void The_road_is_blurred_along_its_lanes_at_speed_and_sharp_again_when_the_viewer_or_time_stops()
    {
        var game = TestGame.Create();
        var materials = MapMaterials.For(DayTime.Day.Light());
        var road = materials[(int)SurfaceKind.Asphalt];
        var sharp = road.BaseMap!;
        game.Scenes.Create("road").Add(new SceneObject("landscape")).Add(new SpeedBlur(materials));

        Drive(game, metresPerSecond: 60);
        // Fetched before the clock stops, because one frame at time scale zero puts the sharp
        // texture back in the material.
        var blurred = road.BaseMap!;
        var motion = game.Drawing.Effects.Motion;
        game.Clock.TimeScale = 0;
        game.RunFrames(1);
        Assert.Equal((sharp, default), (road.BaseMap, game.Drawing.Effects.Motion));
        game.Clock.TimeScale = 1;
        Drive(game, metresPerSecond: 0);

        // The two grain checks belong together: the smear must remove over three quarters of the
        // contrast lengthwise but less than that crosswise, which an even blur would fail.
        Assert.True(Grain(blurred, alongTheRoad: true) < Grain(sharp, alongTheRoad: true) / 4);
        Assert.True(Grain(blurred, alongTheRoad: false) > Grain(sharp, alongTheRoad: false) / 4);
        Assert.InRange(Mean(blurred) / Mean(sharp), 0.97, 1.03);
        Assert.Same(sharp, road.BaseMap);
        Assert.True(motion.Z > 1 && game.Drawing.Effects.Motion.Length() < 0.01f);
    }

    [Fact]
    public void The_blur_can_be_switched_off_at_quality_levels_without_the_radial_blur_too()
    {
        var game = TestGame.Create();
        var materials = MapMaterials.For(DayTime.Day.Light());
        var road = materials[(int)SurfaceKind.Asphalt];
        var sharp = road.BaseMap;
        var blur = new SpeedBlur(materials);
        blur.SetDependencies(Stub.Of<IRadialBlurService>(static (_, _) => false));
        game.Scenes.Create("road").Add(new SceneObject("landscape")).Add(blur);

        Drive(game, metresPerSecond: 60);

        Assert.Equal((sharp, false), (road.BaseMap, game.Drawing.Effects.SpeedSmear));
    }

    private static void Drive(GameHost game, float metresPerSecond)
    {
        for (var i = 0; i < 100; i++)
        {
            var eye = game.Drawing.Viewpoint;
            game.Drawing.Viewpoint = eye with { Position = eye.Position + Vector3.UnitZ * metresPerSecond * TestGame.FrameSeconds };
            game.RunFrames(1);
        }
    }

    private static double Mean(Texture texture) => texture.Pixels.Where(static (_, i) => i % 4 == 0).Average(static value => value);

    /// <summary>How much neighbouring texels differ on a hundredth of the texture's length.</summary>
    private static double Grain(Texture texture, bool alongTheRoad)
    {
        // Four values make up a texel, so a step of 4 reaches the neighbour in the row and 4 *
        // Width the one in the next row. With a height of 512, the mean difference is multiplied
        // by 5.12.
        var (step, texels) = alongTheRoad ? (4 * texture.Width, texture.Height) : (4, texture.Width);
        return texels
            / 100.0
            * Enumerable
                .Range(0, (texture.Pixels.Length - step) / 4)
                .Average(i => Math.Abs(texture.Pixels[4 * i] - texture.Pixels[4 * i + step]));
    }
}
