/*
 * Makes one ScreenTour per language and hands it Look, which checks the texts on show and writes a
 * picture through ContactSheet. Faults are counted over all languages. The exit code is 0 without
 * faults, 1 with any, and 2 if no arguments were given.
 */
using System.Text.RegularExpressions;
using Slipline;
using Slipline.Content.Texts;
using Slipline.Engine.Desktop.Window;

// Photographs every screen of the game, and lists the texts that do not fit.
if (args.Length == 0 || args.Contains("--help"))
{
    Console.WriteLine(
        """
        screentour FOLDER              pictures of all screens in all languages, and a list of texts that do not fit

          --languages de,fr            only these
          --only REGEX                 only pictures whose names match, such as "^store"
          --size WxH                   the size of the window (1280x720)
        """
    );
    return args.Length == 0 ? 2 : 0;
}

var folder = args[0];
var languages = Option("--languages")?.Split(',') ?? new GameTexts().Languages;
var only = new Regex(Option("--only") ?? "");
// Anything but two parts falls back to 1280x720, while parts that are not whole numbers throw.
var (width, height) = Option("--size")?.Split('x') is [var w, var h] ? (int.Parse(w), int.Parse(h)) : (1280, 720);

// The display must exist before the window opens. It is also disposed after the window, as using
// declarations end in reverse order.
using var screen = VirtualScreen.OpenIfNeeded();
using var window = new GameWindow(new GameHost(), 64, 64, "Screen tour", hidden: true);
var faults = 0;
foreach (var language in languages)
{
    using var data = new TemporaryFolder();
    // Look reads this variable, so it must not be called before the constructor has returned.
    ScreenTour tour = null!;
    var number = 0;
    using (tour = new ScreenTour(data.Path, language, new(width, height), Look))
        tour.Go();

    void Look(string name)
    {
        // Pictures that --only leaves out are still counted and checked, so a file keeps its
        // number whatever the filter.
        number++;
        foreach (var fault in TextLayoutChecker.FindFaults(tour.Game.Host))
        {
            faults++;
            Console.WriteLine($"{language} {name}: {fault}");
        }
        if (only.IsMatch(name))
            ContactSheet.Write(
                Path.Combine(folder, language, $"{number:00}-{name}.png"),
                width,
                height,
                [(name, window.TakePicture(tour.Game.Host, width, height))]
            );
    }
}
return faults == 0 ? 0 : 1;

// Index 0 is the folder and is not taken for an option. An option with nothing after it gives
// null.
string? Option(string name) => Array.IndexOf(args, name) is > 0 and var i && i + 1 < args.Length ? args[i + 1] : null;
