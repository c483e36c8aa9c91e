/*
 * Writes the switches to developer.json before it creates the game in that folder, then saves a
 * preset without traffic, which a test may replace before its ride.
 */
using Slipline.Game.World;

namespace Slipline.Content.Tests.Developer;

internal static class DeveloperGame
{
    /// <summary>Starts the whole game without traffic, with these switches of developer.json on.</summary>
    public static PlayedGame Start(TemporaryFolder folder, params string[] switches)
    {
        // No switches give an empty object, which turns nothing on.
        var members = switches.Select(static name => $"\"{name}\": true");
        File.WriteAllText(Path.Combine(folder.Path, "developer.json"), $"{{ {string.Join(", ", members)} }}");
        var game = new PlayedGame(folder.Path);
        game.Get<ITrafficPresetService>().SavePreset(TrafficSpeedPreset.Normal, TrafficDensityPreset.None);
        return game;
    }
}
