using System.Globalization;
using Slipline.Game.App;

namespace Slipline;

/// <summary>The parsed command line arguments.</summary>
internal sealed record CommandLine
{
    public static readonly string Help = $"""
        Slipline {GameVersionLabel.Version}, a racing game.

        usage: Slipline [options]

          --drive MAP [CAR]  start on an empty road, without menus
          --size WxH         the size of the window (1280x720)
          --data DIR         the folder with saved games, settings and log.txt
          --gallery          all parts that menus are made of, for who builds them
          --help             this text

        F11 or Alt+Enter changes between window and full screen.
        """;

    public bool WantsHelp { get; private init; }
    public bool WantsGallery { get; private init; }
    public string DataFolder { get; private init; } = DefaultDataFolder;

    /// <summary>Of the window, in pixels. Null for the usual size.</summary>
    public (int Width, int Height)? Size { get; private init; }
    public string? Map { get; private init; }
    public string? Car { get; private init; }

    /// <summary>The default folder for the player's data on this operating system.</summary>
    public static string DefaultDataFolder =>
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            OperatingSystem.IsLinux() ? "slipline" : "Slipline"
        );

    /// <exception cref="UserFacingException">An argument cannot be understood.</exception>
    public static CommandLine Parse(string[] arguments)
    {
        var wishes = new CommandLine();
        var left = new Queue<string>(arguments);
        while (left.TryDequeue(out var option))
        {
            switch (option)
            {
                case "--help" or "-h":
                    wishes = wishes with { WantsHelp = true };
                    break;
                case "--gallery":
                    wishes = wishes with { WantsGallery = true };
                    break;
                case "--data":
                    wishes = wishes with { DataFolder = ValueOf(option) };
                    break;
                case "--size":
                    wishes = wishes with { Size = ParseSize(ValueOf(option)) };
                    break;
                case "--drive":
                    wishes = wishes with { Map = ValueOf(option), Car = IsValueNext() ? left.Dequeue() : null };
                    break;
                default:
                    throw new UserFacingException($"The option \"{option}\" is unknown. See --help for those that exist.");
            }
        }
        return wishes;

        bool IsValueNext() => left.TryPeek(out var next) && next.Length > 0 && !next.StartsWith('-');
        string ValueOf(string option) =>
            IsValueNext() ? left.Dequeue() : throw new UserFacingException($"{option} needs a value after it. See --help.");
    }

    private static (int Width, int Height) ParseSize(string text)
    {
        const int smallest = 320;
        const int largest = 16384;
        var parts = text.Split('x');
        return
            parts.Length == 2
            && int.TryParse(parts[0], NumberStyles.None, CultureInfo.InvariantCulture, out var width)
            && int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out var height)
            && width is >= smallest and <= largest
            && height is >= smallest / 2 and <= largest
            ? (width, height)
            : throw new UserFacingException(
                $"\"{text}\" is no window size. Give width and height in pixels, from {smallest}x{smallest / 2} to {largest}x{largest}, such as --size 1280x720."
            );
    }
}
