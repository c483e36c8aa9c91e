/*
 * Starts the game as a process of its own on a virtual screen, sends it keys and judges the result
 * by the colours in screenshots. WaitFor repeats Look until a condition holds; Look takes the raw
 * bytes of the screen through Run and has Patch.Find reduce them to a share and a centre for the
 * car and for the lane line. The tools find the right screen only through the DISPLAY variable
 * that Run sets.
 */
using System.Diagnostics;

namespace Slipline.Desktop.Tests;

/// <summary>Plays the game in its real window on a virtual screen, by key events, and checks the pixels.</summary>
public class WindowTests
{
    private const int Width = 640,
        Height = 360;
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(60);

    [Fact]
    public void A_car_on_the_road_follows_the_keys()
    {
        var missing = new[] { "Xvfb", "xdotool", "import" }.Where(static tool => !IsInstalled(tool)).ToList();
        // Where the variable is set to 1, a missing tool fails the test; elsewhere it only skips
        // it, so that machines without a virtual screen can still run the suite.
        if (missing.Count > 0 && Environment.GetEnvironmentVariable("SLIPLINE_REQUIRE_WINDOW") == "1")
            Assert.Fail($"The window has to be tested, but {string.Join(", ", missing)} cannot be found.");
        Assert.SkipWhen(missing.Count > 0, $"There is no virtual screen to test on: {string.Join(", ", missing)} cannot be found.");

        using var screen = new VirtualScreen(Width, Height);
        // Declared after the screen and thus disposed before it, so that the game does not lose
        // its display while it still runs.
        using var game = new GameProcess(
            screen.Name,
            AppContext.BaseDirectory,
            "--drive",
            "coast-evening",
            "solenne",
            "--size",
            $"{Width}x{Height}"
        );
        // With --sync, xdotool returns only once a visible window of exactly this name exists, so
        // the keys below have a window to go to.
        Tell("search --sync --onlyvisible --name ^Slipline$");

        var before = WaitFor(
            "a red car before the yellow lines of a road",
            static seen => seen.Car.Share > 0.01 && seen.Line.Share > 0.002
        );
        Assert.InRange(before.Car.X, 0.35, 0.65);
        Assert.True(before.Line.X < before.Car.X, "The car does not drive on the right.");

        // The camera moves with the car, so that the lane markings move to the left.
        Tell("keydown Up");
        Tell("keydown Right");
        // With hardly any line pixels left, their centre says nothing, so a vanished line counts
        // as moved. Otherwise the centre must shift by 0.08 of the width, about 51 of 640 pixels.
        WaitFor("the middle of the road farther to the left", seen => seen.Line.Share < 0.0005 || seen.Line.X < before.Line.X - 0.08);
        Assert.True(game.IsRunning);

        Seen WaitFor(string what, Func<Seen, bool> isThere)
        {
            for (var waited = Stopwatch.StartNew(); waited.Elapsed < LongestWait; Thread.Sleep(50))
            {
                var seen = Look();
                if (isThere(seen))
                    return seen;
                // Checked after the picture, so that a game that has ended fails at once with its
                // own errors instead of after the whole wait.
                if (!game.IsRunning)
                    Assert.Fail($"The game has ended by itself: {game.End().Errors}");
            }
            throw new TimeoutException($"The window does not show {what}, but {Look()}.");
        }

        Seen Look()
        {
            var pixels = Run("import", "-window root -depth 8 rgb:-");
            // Yields three bytes for each pixel, row by row from the top, without a header: 640 *
            // 360 * 3 = 691200 bytes, the layout on which Patch.Find relies.
            return new Seen(
                Patch.Find(pixels, Height / 2, static (r, g, b) => r > 90 && g < r / 3 && b < r / 3),
                // Higher up, the grass has the same yellow.
                Patch.Find(pixels, Height * 3 / 4, static (r, g, b) => r > 120 && g > r * 0.6 && g < r && b < g * 0.62)
            );
        }

        void Tell(string command) => Run("xdotool", command);

        byte[] Run(string program, string arguments)
        {
            var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true };
            start.Environment["DISPLAY"] = screen.Name;
            using var process = Process.Start(start)!;
            var output = new MemoryStream();
            // Read to the end before waiting: a picture is larger than a pipe holds, and the tool
            // would block on writing while this side waited for its exit.
            process.StandardOutput.BaseStream.CopyTo(output);
            process.WaitForExit();
            return output.ToArray();
        }
    }

    private static bool IsInstalled(string program) =>
        (Environment.GetEnvironmentVariable("PATH") ?? "")
            .Split(Path.PathSeparator)
            .Any(folder => File.Exists(Path.Combine(folder, program)));

    private sealed record Seen(Patch Car, Patch Line);

    /// <summary>
    /// Pixels of one colour range below a row: their share of the area, and the horizontal position of their centre, 0 to
    /// 1.
    /// </summary>
    private sealed record Patch(double Share, double X)
    {
        public static Patch Find(byte[] pixels, int firstRow, Func<int, int, int, bool> belongs)
        {
            var (count, sum) = (0, 0L);
            for (var i = Width * firstRow; i < Width * Height; i++)
            {
                if (!belongs(pixels[i * 3], pixels[i * 3 + 1], pixels[i * 3 + 2]))
                    continue;
                count++;
                sum += i % Width;
            }
            // The share refers only to the rows searched: from row 180 on, these are 640 * 180 =
            // 115200 pixels, so a share of 0.01 means 1152. Without a match the centre is 0, as a
            // division by zero would give NaN.
            return new Patch(count / (double)(Width * (Height - firstRow)), count == 0 ? 0 : sum / (double)count / Width);
        }
    }
}
