using Slipline.Game.Foundation;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;

namespace Slipline.Bench;

/// <summary>
/// Simulates a new player's campaign: career [DRIVER] [CHAPTERS] [SEED]. Writes the career tables of docs/balance.md,
/// and fails if one of the promises there is broken.
/// </summary>
internal static class Career
{
    private const float LeastHours = 1.75f;
    private const float MostHours = 4;
    private const float MostEarningMinutes = 25;
    private const int MostTries = 5;
    private const int MostFirstRaceTries = 2;
    private const float MostFirstChapterMinutes = 30;
    private const float MostBeginnerMinutes = 90;
    private const int MostBeginnerTries = 6;
    private const float CloseMetres = 40;
    private const float MostPayRatio = 2;

    private static readonly GameModeHash[] Modes = [GameModeHash.Campaign, GameModeHash.Battle, GameModeHash.FreeRide];

    public static int Run(string[] arguments)
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var allChapters = game.Get<IEliminationRaceConfigProvider>().GetChaptersCount();
        var driver = arguments.Text(0, "middling");
        var chapters = Math.Min(arguments.Number(1, allChapters), allChapters);
        RandomSource.Rules.Seed((ulong)arguments.Number(2, 1));

        var diary = new CareerDiary();
        var player = new CareerPlayer(game, driver, diary);
        var progression = game.Get<IEliminationRaceProgressionService>();
        var isStuck = false;
        Console.WriteLine("race  earning  tries  seconds  km/h  money after  minutes so far");
        while (!isStuck && progression.GetCurrentRaceNumber().ChapterIndex < chapters)
        {
            diary.BeginRace(progression.GetCurrentRaceNumber().ChapterIndex);
            isStuck = !player.WinTheCurrentRace();
            var step = diary.Steps[^1];
            Console.WriteLine(
                $"{diary.Steps.Count, 4}{step.EarningMinutes, 9:0.0}{step.Tries.Count, 7}{step.Tries[^1].Seconds, 9:0}{step.Tries[^1].MeanKmh, 6:0}{player.Money, 13:n0}{diary.Minutes, 16:0}"
            );
        }

        WriteChapters(diary);
        var complaints = Complaints(diary, driver, isWhole: chapters == allChapters).ToList();
        if (isStuck)
            complaints.Add($"The player gives up at race {diary.Steps.Count}.");
        complaints.ForEach(Console.WriteLine);
        return complaints.Count == 0 ? 0 : 1;
    }

    private static void WriteChapters(CareerDiary diary)
    {
        Console.WriteLine();
        Console.WriteLine("| chapter | minutes | longest earning | tries | most tries | campaign pays a minute | battle | free ride |");
        Console.WriteLine("| --- | --- | --- | --- | --- | --- | --- | --- |");
        foreach (var steps in diary.Steps.GroupBy(static step => step.Chapter))
        {
            var pay = Modes.Select(mode => diary.MoneyPerMinute(mode, steps.Key)?.ToString("n0") ?? "not played");
            Console.WriteLine(
                $"| {steps.Key + 1} | {steps.Sum(static step => step.Minutes):0} | {steps.Max(static step => step.EarningMinutes):0} "
                    + $"| {steps.Sum(static step => step.Tries.Count)} | {steps.Max(static step => step.Tries.Count)} | {string.Join(" | ", pay)} |"
            );
        }

        var spreads = diary.Steps.SelectMany(static step => step.Tries).Select(static race => race.Gates[0].OpponentSpread);
        Console.WriteLine();
        Console.WriteLine($"The last two cars were within {CloseMetres} m at {CloseShare(diary):P0} of the gates.");
        Console.WriteLine($"At the first gate the opponents were spread over {spreads.Average():0} m.");
    }

    private static float CloseShare(CareerDiary diary) =>
        diary
            .Steps.SelectMany(static step => step.Tries)
            .SelectMany(static race => race.Gates)
            .Average(static gate => gate.LastGap <= CloseMetres ? 1f : 0);

    private static IEnumerable<string> Complaints(CareerDiary diary, string driver, bool isWhole)
    {
        if (diary.Steps[0].Tries.Count > MostFirstRaceTries)
            yield return $"The first race takes {diary.Steps[0].Tries.Count} tries.";
        if (diary.Steps.Where(static step => step.Chapter == 0).Sum(static step => step.Minutes) > MostFirstChapterMinutes)
            yield return $"The first chapter takes more than {MostFirstChapterMinutes} minutes.";

        var others = driver switch
        {
            "beginner" => BeginnerComplaints(diary),
            "middling" => MiddlingComplaints(diary, isWhole),
            _ => [],
        };
        foreach (var complaint in others)
            yield return complaint;
    }

    private static IEnumerable<string> BeginnerComplaints(CareerDiary diary)
    {
        var steps = diary.Steps.Where(static step => step.Chapter < 2).ToList();
        if (steps.Sum(static step => step.Minutes) > MostBeginnerMinutes)
            yield return $"The first two chapters take more than {MostBeginnerMinutes} minutes.";
        foreach (var complaint in ComplaintsAboutTries(steps, MostBeginnerTries))
            yield return complaint;
    }

    private static IEnumerable<string> MiddlingComplaints(CareerDiary diary, bool isWhole)
    {
        foreach (var complaint in ComplaintsAboutTries(diary.Steps, MostTries))
            yield return complaint;
        foreach (var (index, step) in diary.Steps.Index())
            if (step.EarningMinutes > MostEarningMinutes)
                yield return $"Race {index + 1} comes after {step.EarningMinutes:0} minutes of earning.";
        if (!isWhole)
            yield break;

        if (diary.Minutes / 60 is < LeastHours or > MostHours)
            yield return $"The career takes {diary.Minutes / 60:0.0} hours.";
        if (CloseShare(diary) <= 0.5f)
            yield return "Most gates are not close.";
        var pay = Modes.Select(mode => diary.MoneyPerMinute(mode)).OfType<float>().ToList();
        if (pay.Max() > pay.Min() * MostPayRatio)
            yield return $"One mode pays {pay.Max() / pay.Min():0.0} times another.";
    }

    private static IEnumerable<string> ComplaintsAboutTries(List<CareerDiary.Step> steps, int most) =>
        steps
            .Index()
            .Where(race => race.Item.Tries.Count > most)
            .Select(static race => $"Race {race.Index + 1} takes {race.Item.Tries.Count} tries.");
}
