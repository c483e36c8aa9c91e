using Slipline.Content;
using Slipline.Engine.Desktop.Rendering;
using Slipline.Engine.Drawing;

namespace Slipline.Desktop.Tests;

public class ShaderCacheTests
{
    [Fact]
    public void The_samples_stand_for_every_look_of_the_garage_and_of_a_race()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        game.OpenRaceCards();
        var garage = ShadersOf(game.Host).ToList();
        game.StartCampaignRace();
        var race = ShadersOf(game.Host).ToList();

        AssertKnown(garage, SceneSamples.ShowGarage);
        AssertKnown(race, static samples => SceneSamples.ShowRace(samples, "coast-evening"));
    }

    private static void AssertKnown(List<(LitSwitches Shader, string Material)> looks, Func<GameHost, Scene> show)
    {
        var samples = new GameHost();
        show(samples);
        samples.Frame(TestGame.FrameSeconds);
        var known = ShadersOf(samples).Select(static look => look.Shader).ToHashSet();
        Assert.Empty(looks.Where(look => !known.Contains(look.Shader)).Select(static look => look.ToString()).Distinct());
    }

    private static IEnumerable<(LitSwitches Shader, string Material)> ShadersOf(GameHost host)
    {
        var air = host.Drawing.Atmosphere;
        var switches = MaterialSwitches.For(air, PictureSettings.Of(Quality.Medium, hasTime: false, air.IsStudio));
        return host
            .Drawing.Renderers.Concat(host.Drawing.Upcoming)
            .SelectMany(static renderer => renderer.Materials)
            .Select(material => (switches.Of(material), material.Name));
    }
}
