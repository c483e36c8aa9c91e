/*
 * Prints the tuning sheets and then drives laps, and fails if a sheet complains or a lap depends
 * too much on the frame rate. A stance as first argument wraps the whole run, which then starts
 * again with the remaining arguments.
 */
using Slipline.Content.Cars;
using Slipline.Tuning;

namespace Slipline.Bench;

/// <summary>Prints the tuning sheet of all cars, and their laps of the coast at two frame rates: cars [STANCE] [SUBJECT].</summary>
internal static class CarSheet
{
    private const string Laps = "Laps";

    public static int Run(string[] arguments)
    {
        // The stance is taken off the list before the second call, so that it is not looked up as
        // a subject.
        if (arguments is [var name, .. var subjects] && Stance.Extremes.TryGetValue(name, out var stance))
            return stance.ForAllCarsIn(() => Run(subjects));
        bool IsWanted(string subject) => arguments.Length == 0 || arguments.Contains(subject, StringComparer.OrdinalIgnoreCase);
        var isRight = true;
        foreach (var sheet in TuningSheet.Subjects.Keys.Where(IsWanted).Select(static subject => new TuningSheet(subject)))
        {
            Console.WriteLine(sheet);
            isRight &= !sheet.Complaints.Any();
        }
        if (IsWanted(Laps))
            isRight &= DriveLaps();
        return isRight ? 0 : 1;
    }

    private static bool DriveLaps()
    {
        var isRight = true;
        foreach (var car in CarList.All)
        {
            // Three laps for each car: one at 30 frames and two at 60, the second of which must
            // equal the first.
            var (slow, usual) = (Lap.Drive(car, 30), Lap.Drive(car, 60));
            // The difference is relative to the lap at 60 frames: 101 s against 100 s gives 0.01,
            // printed as 1.00 % and within the limit of 0.02.
            var (apart, repeats) = (MathF.Abs(slow.Seconds / usual.Seconds - 1), usual == Lap.Drive(car, 60));
            Console.WriteLine(
                $"{car.Name, -8} lap {usual.Seconds:0.0} s at 60 frames a second, {slow.Seconds:0.0} s at 30: {100 * apart:0.00} % apart; "
                    + $"at most {usual.Widest:0.0} m off its line; driven again it is {(repeats ? "identical" : "DIFFERENT")}"
            );
            isRight &= apart <= 0.02f && repeats;
        }
        return isRight;
    }
}
