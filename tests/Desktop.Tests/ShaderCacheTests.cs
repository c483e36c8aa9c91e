/*
 * Checks what the game prepares for the graphics driver's shader cache. One test plays the garage
 * and a race and compares the shader switches in use with those that SceneSamples brings up, since
 * a look missing there would first be met during play. The others start the real program on a
 * virtual screen with a cache folder of their own, and look at its error output or at the files
 * left behind.
 */
using System.Diagnostics;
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
        // ToList has to come before the race starts: the query is lazy and would otherwise read
        // the renderers of the race.
        var garage = ShadersOf(game.Host).ToList();
        game.StartCampaignRace();
        var race = ShadersOf(game.Host).ToList();

        AssertKnown(garage, SceneSamples.ShowGarage);
        AssertKnown(race, static samples => SceneSamples.ShowRace(samples, "coast-evening"));
    }

    /// <summary>If the driver could not create its cache, it would name the folder when the window opens.</summary>
    [Fact]
    public void The_driver_keeps_no_shaders_on_a_full_disk()
    {
        Assert.SkipUnless(File.Exists("/usr/bin/Xvfb"), "There is no virtual screen.");
        using var screen = new VirtualScreen();
        // This folder has no free space, and no file can be created there.
        var environment = new Dictionary<string, string>
        {
            ["DISPLAY"] = screen.Name,
            ["PATH"] = "",
            ["XDG_CACHE_HOME"] = "/proc",
        };
        // The map does not exist, so the game ends by itself with an error, and the test need not
        // stop it.
        using var game = new GameProcess(environment, AppContext.BaseDirectory, "--drive", "nowhere");
        var errors = game.End().Errors;
        Assert.Contains("no map \"nowhere\"", errors);
        Assert.DoesNotContain("/proc", errors);
    }

    /// <summary>A hole that finds no room during play would end the game. "stat" counts the blocks that a file has on the disk.</summary>
    [Theory]
    [InlineData("false")]
    [InlineData("true")]
    public void The_file_that_the_driver_maps_has_no_holes(string keepsShadersInOneFile)
    {
        Assert.SkipUnless(File.Exists("/usr/bin/Xvfb"), "There is no virtual screen.");
        using var screen = new VirtualScreen();
        using var cache = new TemporaryFolder();
        var environment = new Dictionary<string, string>
        {
            ["DISPLAY"] = screen.Name,
            ["PATH"] = "",
            ["XDG_CACHE_HOME"] = cache.Path,
            ["MESA_DISK_CACHE_SINGLE_FILE"] = keepsShadersInOneFile,
        };
        using var game = new GameProcess(environment, AppContext.BaseDirectory, "--drive", "nowhere");
        game.End();
        var files = Directory.GetFiles(cache.Path, "index", SearchOption.AllDirectories);
        // Only some drivers keep an index file, so finding none proves nothing either way.
        Assert.SkipWhen(files.Length == 0, "This driver maps no file.");
        foreach (var file in files)
        {
            using var stat = Process.Start(new ProcessStartInfo("stat", ["-c", "%b", file]) { RedirectStandardOutput = true })!;
            var blocks = long.Parse(stat.StandardOutput.ReadToEnd());
            // The blocks are of 512 bytes. A file with holes takes less room than its length: 1
            // MiB needs at least 2048 blocks.
            Assert.InRange(blocks * 512, new FileInfo(file).Length, long.MaxValue);
        }
    }

    /// <summary>
    /// Shows the samples in a fresh host and draws one frame, then demands that each look's
    /// switches occur among them. Material names are not compared; they only tell in the failure
    /// message where a missing shader is used.
    /// </summary>
    private static void AssertKnown(List<(LitSwitches Shader, string Material)> looks, Func<GameHost, Scene> show)
    {
        var samples = new GameHost();
        show(samples);
        samples.Frame(TestGame.FrameSeconds);
        var known = ShadersOf(samples).Select(static look => look.Shader).ToHashSet();
        Assert.Empty(looks.Where(look => !known.Contains(look.Shader)).Select(static look => look.ToString()).Distinct());
    }

    /// <summary>
    /// The switches depend on the atmosphere as well as on the material, so the same material can
    /// need another shader in another scene. Upcoming renderers are included, because their shaders
    /// will be needed too.
    /// </summary>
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
