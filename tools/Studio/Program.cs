/*
 * Turns a command line into one image file: it picks subjects by name, has Photographer prepare
 * their shots, takes each picture in a hidden window and hands them to ContactSheet. Help, the
 * list and an unknown name end the program before a window is opened.
 */
using Slipline;
using Slipline.Engine.Desktop.Window;
using Slipline.Studio;

// Renders pictures of any subject in StudioSubjects.
if (args.Length is 0 or 1 && args.FirstOrDefault() != "list" || args.Contains("--help"))
{
    Console.WriteLine(
        """
        studio list                  the names of all subjects
        studio NAME[,NAME…] OUT.png  one picture, or a sheet of all viewpoints; NAME may end in * for all that begin so

          --view N       only viewpoint N, counted from 1
          --seconds S    let the scene run for S seconds first
          --size WxH     the size of one picture (1280x720, on a sheet 640x360)
        """
    );
    return args.Length == 0 ? 2 : 0;
}
if (args[0] == "list")
{
    foreach (var subject in StudioSubjects.All)
        Console.WriteLine(subject.Name);
    return 0;
}

var wishes = args[0].Split(',');
// Pictures follow the order of StudioSubjects.All, not that of the wishes, and a subject that two
// wishes match comes once. For example, "ui/pause*" finds ui/pause and ui/pause-de.
var subjects = StudioSubjects.All.Where(s => wishes.Any(w => w.EndsWith('*') ? s.Name.StartsWith(w[..^1]) : s.Name == w)).ToList();
if (subjects.Count == 0)
{
    Console.Error.WriteLine(
        $"There is no subject \"{args[0]}\". These exist: {string.Join(", ", StudioSubjects.All.Select(static s => s.Name))}"
    );
    return 1;
}

var view = int.Parse(Option("--view") ?? "0");
var seconds = float.Parse(Option("--seconds") ?? "0", System.Globalization.CultureInfo.InvariantCulture);
var size = Option("--size")?.Split('x').Select(int.Parse).ToArray();

// Opened before the window, which needs a display, and disposed after it, because using variables
// end in reverse order.
using var screen = VirtualScreen.OpenIfNeeded();
using var window = new GameWindow(new GameHost(), 64, 64, "Studio", hidden: true);
// A subject without viewpoints has length 0 here, so it gets the sheet's picture size unless
// --view picks one side.
var single = subjects.Count == 1 && (view > 0 || subjects[0].Viewpoints.Length == 1);
var (width, height) =
    size != null ? (size[0], size[1])
    : single ? (1280, 720)
    : (640, 360);
var shots = subjects.SelectMany(s => Photographer.Prepare(s, seconds, view, new(width, height))).ToList();
ContactSheet.Write(args[1], width, height, [.. shots.Select(shot => (shot.Name, window.TakePicture(shot.Aimed, width, height)))]);
return 0;

// The first argument holds the names, so an option counts only from index 1. As the last argument
// it has no value and gives null.
string? Option(string name) => Array.IndexOf(args, name) is > 0 and var i && i + 1 < args.Length ? args[i + 1] : null;
