using Slipline.Content;
using Slipline.Engine.Desktop.Rendering;
using Slipline.Engine.Drawing;

namespace Slipline.Desktop.Tests;

public class ShaderCacheTests
{
    [Fact]
    public void The_samples_stand_for_every_look_of_a_race()
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        game.OpenRaceCards();
        game.StartCampaignRace();
        var samples = new GameHost();
        SceneSamples.ShowRace(samples, "coast-evening");
        samples.Frame(TestGame.FrameSeconds);

        var known = ShadersOf(samples).Select(static look => look.Shader).ToHashSet();

        Assert.Empty(ShadersOf(game.Host).Where(look => !known.Contains(look.Shader)).Select(static look => look.ToString()).Distinct());
    }

    private static IEnumerable<(LitSwitches Shader, string Material)> ShadersOf(GameHost host)
    {
        var switches = MaterialSwitches.For(host.Drawing.Atmosphere, PictureSettings.Of(Quality.Medium, hasTime: false, isStudio: false));
        return host
            .Drawing.Renderers.Concat(host.Drawing.Upcoming)
            .SelectMany(static renderer => renderer.Materials)
            .Select(material => (switches.Of(material), material.Name));
    }
}
