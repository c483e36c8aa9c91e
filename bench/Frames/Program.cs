/*
 * Matches the command line against list patterns and starts one measurement, whose outcome becomes
 * the exit code. A race gives 0 if its target was met and 1 if not, and arguments that match no
 * case print the usage and give 2. A number or quality that cannot be parsed throws instead of
 * printing the usage.
 */
using Slipline;
using Slipline.Bench;
using Slipline.Content.Maps;
using Slipline.Engine.Drawing;

const string Usage = """
    Frames                              a campaign race of every chapter, on Medium and High
    Frames race CHAPTER QUALITY [seat]  one of them, also from the driver's seat; chapters count from 1
    Frames places MAP [CARS] [QUALITY]  twelve places of a map with 20 cars in view, without a race
    Frames evening [RIDES]              what a new player waits for, and the memory, over a race and rides on all maps
    Frames stalls                       how long the machine itself holds programs up, which no frame can avoid
    """;

using var screen = VirtualScreen.OpenIfNeeded(FrameMeter.Width, FrameMeter.Height);
switch (args)
{
    case []:
        return RaceFrames.RunAll() ? 0 : 1;
    // The last part takes nothing or the single word seat; anything else falls through to the
    // usage. "race 1 High" runs chapter index 0.
    case ["race", var chapter, var quality, .. var camera] when camera is [] or ["seat"]:
        return RaceFrames.Run(int.Parse(chapter) - 1, Enum.Parse<Quality>(quality, ignoreCase: true), isFromSeat: camera.Length > 0)
            ? 0
            : 1;
    case ["places", var map, .. var rest] when OpenMap.Hashes.Contains(map):
        using (var places = new PlaceFrames(map, rest.Length > 0 ? int.Parse(rest[0]) : 20))
            places.Run(rest.Length > 1 ? [Enum.Parse<Quality>(rest[1], ignoreCase: true)] : Enum.GetValues<Quality>());
        return 0;
    // At most one argument rides as a new player. A folder as second argument goes to the case
    // below, which calls Evening.Run on that folder directly.
    case ["evening", .. var rides] when rides.Length < 2:
        return Evening.RunAsNewPlayer(rides.Length > 0 ? int.Parse(rides[0]) : OpenMap.Hashes.Count());
    case ["evening", var rides, var folder]:
        Evening.Run(int.Parse(rides), folder);
        return 0;
    case ["stalls"]:
        MachineStalls.Run();
        return 0;
    default:
        Console.WriteLine(Usage);
        return 2;
}
