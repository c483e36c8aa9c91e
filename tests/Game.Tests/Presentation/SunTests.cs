/*
 * Checks two components that set the light of the scene: the sun by the player's distance along
 * the road, and reflections by the state of the game. Each is given its dependencies before its
 * object enters the scene, and the result is read from the host's Drawing. Both have to put the
 * value back to 1 when they go away.
 */
using Slipline.Game.App;
using Slipline.Game.Presentation;

namespace Slipline.Game.Tests.Presentation;

public class SunTests
{
    /// <summary>
    /// The ranges are 100 to 300 and 250 to 400. 120 lies in the first only; 260 and 300 lie in
    /// both, and the later entry wins with 0.8; 50 and 401 lie in neither and give 1.
    /// </summary>
    [Theory]
    [InlineData(50, 1)]
    [InlineData(120, 0.4)]
    [InlineData(260, 0.8)]
    [InlineData(300, 0.8)]
    [InlineData(401, 1)]
    public void The_players_position_on_the_road_sets_the_strength_of_the_sun(float distance, float intensity)
    {
        var host = TestGame.Create();
        var contexts = Contexts.sharedInstance;
        var player = contexts.game.CreateEntity();
        player.isPlayer = true;
        player.ReplaceSplineTravelDistanceInLoop(distance);
        var sun = new SceneObject("sun").Add(
            new DirectionalLightIntensityFromPlayerSplinePosition
            {
                IntensitiesAtRange = [new(0.4f, new(100, 300)), new(0.8f, new(250, 400))],
            }
        );
        sun.SetDependencies(contexts.game, new TimeService(host.Clock, host.Tweens));
        host.Scenes.Active.Add(sun.SceneObject);
        // Many frames pass so that a gradual change has time to come within 0.01 of its goal.
        host.RunFrames(500);
        Assert.Equal(intensity, host.Drawing.SunIntensity, 0.01f);
        sun.SceneObject.DestroyNow();
        Assert.Equal(1, host.Drawing.SunIntensity);
    }

    [Theory]
    [InlineData(true, 1.6f)]
    [InlineData(false, 0.7f)]
    public void The_game_state_sets_the_strength_of_reflections(bool choosesOpponent, float intensity)
    {
        var host = TestGame.Create();
        // The stub is recognised by the interface it implements; DummyGSM matches no override and
        // gets the default.
        IGSMStateBase state = choosesOpponent ? Stub.Of<IPvpBotSelectionState>(static (_, _) => null) : new DummyGSM();
        var probe = new SceneObject("probe").Add(
            new ReflectionProbeIntensityFromGameState
            {
                DefaultIntensity = 0.7f,
                OverrideIntensities = [new(GameStateType.PvpBotSelection, 1.6f)],
            }
        );
        probe.SetDependencies(Stub.Of<IGame>((_, _) => state));
        host.Scenes.Active.Add(probe.SceneObject);
        Assert.Equal(intensity, host.Drawing.ReflectionIntensity);
        // Switching off restores 1, not the component's own default of 0.7.
        probe.SceneObject.SetActive(false);
        Assert.Equal(1, host.Drawing.ReflectionIntensity);
    }
}
