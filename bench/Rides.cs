using System.Diagnostics;
using Slipline.Engine.Input;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>
/// Plays free rides in the whole game without a window, by its keys and buttons: rides [RIDES] [SECONDS OF EACH]. Two of five end in a
/// crash, every third includes its pit stops, and every second returns to the garage.
/// Fails on errors, leftover entities and growing memory.
/// </summary>
internal static class Rides
{
    private const int RidesToWarmUp = 12;
    private const long MaxGrowth = 16 << 20;

    public static int Run(string[] arguments)
    {
        var (rides, seconds) = (arguments.Number(0, 100), arguments.Number(1, 40));
        var complaints = new List<string>();
        Log.Written += (level, message) =>
        {
            if (level == LogLevel.Error)
                complaints.Add(message);
        };
        try
        {
            using var folder = new TemporaryFolder();
            using var game = new PlayedGame(folder.Path);
            Play(game, rides, seconds, complaints);
        }
        finally
        {
            foreach (var complaint in complaints)
                Console.WriteLine(complaint);
        }
        return complaints.Count == 0 ? 0 : 1;
    }

    private static void Play(PlayedGame game, int rides, int seconds, List<string> complaints)
    {
        var time = Stopwatch.StartNew();
        var atFirst = 0L; // measured on the largest road
        for (var ride = 1; ride <= rides && complaints.Count == 0; ride++)
        {
            if (ride % 2 == 1)
                game.StartFreeRide(ride / 2);
            game.Drive(game.Get<IRaceMapSelector>().GetCurrentRaceMap()!.IsHighway ? TrafficDriver.Good() : new LaneDriver(2), seconds);
            if (ride % 5 is 2 or 3)
                Wreck(game);
            var metres = game.Player is { hasTravelDistance: true } car ? car.TravelDistance : 0;
            var isWrecked = !game.EndRide();
            var isRepaired = ride % 3 == 0 && TakePitStops(game, isWrecked);
            if (ride % 2 == 1 && ride < rides)
            {
                game.Press<FinishScreen>(static s => s.ReplayButton);
                continue;
            }

            game.GoHome();
            foreach (var left in PlayedGame.Entities)
                complaints.Add($"After ride {ride} there is still {left}");
            var memory = GC.GetTotalMemory(forceFullCollection: true);
            if (ride <= RidesToWarmUp)
                atFirst = Math.Max(atFirst, memory);
            else if (memory > atFirst + MaxGrowth)
                complaints.Add($"The game holds {memory >> 20} MB after ride {ride}, and {atFirst >> 20} MB after the first ones.");
            Console.WriteLine(
                $"Ride {ride}: {metres:0} m{(isWrecked ? ", wrecked" : "")}{(isRepaired ? " and repaired" : "")}; {memory >> 20} MB; {time.Elapsed.TotalSeconds:0} s"
            );
        }
    }

    /// <summary>Damages the car until one more hit wrecks it, and drives into a wall.</summary>
    private static void Wreck(PlayedGame game)
    {
        if (game.Player is not { Hp: > 0 } car)
            return;
        car.ReplaceHp(1);
        game.Drive(new KeyHolder(Key.Up, Key.Right), 6);
    }

    /// <summary>Takes the pit stop for the repair, if it is offered, and the one for the reward.</summary>
    /// <returns>Whether the car was repaired.</returns>
    private static bool TakePitStops(PlayedGame game, bool isWrecked)
    {
        game.Pass(1.5f);
        var isRepaired = isWrecked && game.Find<ReviveScreen>() is { IsLive: true };
        if (isRepaired)
        {
            game.Press<ReviveScreen>(static s => s.ReviveButton.Button);
            game.Drive(new LaneDriver(2), 5);
            game.EndRide();
        }
        game.Press<FinishScreen>(static s => s.DoubleRewardButton.Button);
        return isRepaired;
    }
}
