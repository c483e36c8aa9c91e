/*
 * Tours the game once per language at 1280 by 720 and gathers the layout faults of each view, so
 * that one run reports them together.
 */
using Slipline.Content.Texts;

namespace Slipline.Content.Tests.Screens;

public class TextLayoutTests
{
    public static TheoryData<string> Languages => [.. new GameTexts().Languages];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_text_of_every_screen_has_room(string language)
    {
        using var folder = new TemporaryFolder();
        var faults = new List<string>();
        // Declared ahead of its construction because Look reads it, and Look is itself an argument
        // of the constructor.
        ScreenTour tour = null!;
        using (tour = new ScreenTour(folder.Path, language, new(1280, 720), Look))
            tour.Go();
        Assert.Empty(faults);

        void Look(string view) => faults.AddRange(TextLayoutChecker.FindFaults(tour.Game.Host).Select(fault => $"{view}: {fault}"));
    }
}
