using Slipline.Game.Presentation.Lights;

namespace Slipline.Game.Tests.Presentation;

public class SunTests
{
    [Theory]
    [InlineData(50, 1)]
    [InlineData(120, 0.4)]
    [InlineData(260, 0.8)]
    [InlineData(300, 0.8)]
    [InlineData(401, 1)]
    public void The_sun_is_as_strong_as_the_player_s_place_on_the_road_says(float distance, float intensity)
    {
        var host = TestGame.Create();
        var contexts = Contexts.sharedInstance = new Contexts();
        var player = contexts.game.CreateEntity();
        player.isPlayer = true;
        player.ReplaceSplineTravelDistanceInLoop(distance);
        var sun = new SceneObject("sun").Add(new DirectionalLightIntensityFromPlayerSplinePosition
        {
            IntensitiesAtRange = [new(0.4f, new(100, 300)), new(0.8f, new(250, 400))],
        });
        sun.SetDependencies(contexts.game, new TimeService(host.Clock, host.Tweens));
        host.Scenes.Active.Add(sun.SceneObject);
        host.RunFrames(500);
        Assert.Equal(intensity, host.Drawing.SunIntensity, 0.01f);
        sun.SceneObject.DestroyNow();
        Assert.Equal(1, host.Drawing.SunIntensity);
    }
}
