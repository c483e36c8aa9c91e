/*
 * Plays the campaign race by race with one simulated player and checks how long and how hard it
 * was. CareerPlayer wins the races, CareerDiary collects a step for each of them, and everything
 * after the loop is worked out from that diary. WriteChapters prints the figures, and Complaints
 * compares them with the limits below, which depend on the driver and on whether the whole
 * campaign was played. A complaint, or a player who gives up, makes the exit code 1.
 */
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
    /// <summary>
    /// The limits in hours are checked only for the middling driver and a whole campaign: 105 to
    /// 150 minutes, ends included.
    /// </summary>
    private const float MinHours = 1.75f;
    private const float MaxHours = 2.5f;
    private const float MaxEarningMinutes = 25;
    private const int MaxTries = 4;
    private const int MaxFirstRaceTries = 2;
    private const float MaxFirstChapterMinutes = 30;

    /// <summary>For the first two chapters.</summary>
    private const float MaxBeginnerMinutes = 90;
    private const int MaxBeginnerTries = 8;

    /// <summary>Metres between the last two cars of a close gate.</summary>
    private const float MaxCloseMetres = 40;

    /// <summary>The promise is four of five gates. A single career can miss it by chance.</summary>
    private const float MinCloseShare = 0.7f;
    /// <summary>
    /// The mode that pays best a minute may pay at most this many times as much as the one that
    /// pays least.
    /// </summary>
    private const float MaxPayRatio = 2;

    /// <summary>
    /// In the order of the last three columns of the chapter table, which is filled from this
    /// array.
    /// </summary>
    private static readonly GameModeHash[] Modes = [GameModeHash.Campaign, GameModeHash.Battle, GameModeHash.FreeRide];

    public static int Run(string[] arguments)
    {
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var allChapters = game.Get<IEliminationRaceConfigProvider>().GetChaptersCount();
        var driver = arguments.Text(0, "middling");
        // Capped at the number of chapters there are, so that the comparison for isWhole below
        // also holds when more are asked for.
        var chapters = Math.Min(arguments.Number(1, allChapters), allChapters);
        // Seeded once for the whole career and not for each race, so a change in one race can
        // alter the later ones.
        RandomSource.Rules.Seed((ulong)arguments.Number(2, 1));

        var diary = new CareerDiary();
        var player = new CareerPlayer(game, driver, diary);
        var progression = game.Get<IEliminationRaceProgressionService>();
        var isStuck = false;
        Console.WriteLine("race  earning  tries  seconds  km/h  money after  minutes so far");
        // Nothing in the loop moves the campaign on: it relies on a win to do that, and stops when
        // the player gives up.
        while (!isStuck && progression.GetCurrentRaceNumber().ChapterIndex < chapters)
        {
            // Opens the diary's step before the race is played, since the line printed below reads
            // the last step as this race's.
            diary.BeginRace(progression.GetCurrentRaceNumber().ChapterIndex);
            isStuck = !player.WinTheCurrentRace();
            var step = diary.Steps[^1];
            Console.WriteLine(
                $"{diary.Steps.Count, 4}{step.EarningMinutes, 9:0.0}{step.Tries.Count, 7}{step.Tries[^1].Seconds, 9:0}{step.Tries[^1].MeanKmh, 6:0}{player.Money, 13:n0}{diary.Minutes, 16:0}"
            );
        }

        WriteChapters(diary);
        // Complaints is an iterator, so ToList is what runs the checks, and it gives a list that
        // can take one more entry.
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
            // The diary has no rate for a mode that was not played in the chapter, and the cell
            // then says so instead of showing a number.
            var pay = Modes.Select(mode => diary.MoneyPerMinute(mode, steps.Key)?.ToString("n0") ?? "not played");
            Console.WriteLine(
                $"| {steps.Key + 1} | {steps.Sum(static step => step.Minutes):0} | {steps.Max(static step => step.EarningMinutes):0} "
                    + $"| {steps.Sum(static step => step.Tries.Count)} | {steps.Max(static step => step.Tries.Count)} | {string.Join(" | ", pay)} |"
            );
        }

        // Takes the first gate of each try, lost ones included, so each try must have recorded at
        // least one.
        var spreads = diary.Steps.SelectMany(static step => step.Tries).Select(static race => race.Gates[0].OpponentSpread);
        Console.WriteLine();
        Console.WriteLine($"The last two cars were within {MaxCloseMetres} m at {CloseShare(diary):P0} of the gates.");
        Console.WriteLine($"At the first gate the opponents were spread over {spreads.Average():0} m.");
    }

    /// <summary>
    /// Averages ones and zeros, which gives the share of close gates: 7 of 10 give 0.7. A gap of
    /// exactly 40 m still counts as close. The gates of repeated tries count too, so a race that
    /// took many tries weighs more.
    /// </summary>
    private static float CloseShare(CareerDiary diary) =>
        diary
            .Steps.SelectMany(static step => step.Tries)
            .SelectMany(static race => race.Gates)
            .Average(static gate => gate.LastGap <= MaxCloseMetres ? 1f : 0);

    /// <summary>
    /// The first race and the first chapter are checked for any driver. The close gates need a
    /// whole campaign and are not asked of the bold driver. Drivers other than beginner and
    /// middling have no further limits.
    /// </summary>
    private static IEnumerable<string> Complaints(CareerDiary diary, string driver, bool isWhole)
    {
        if (diary.Steps[0].Tries.Count > MaxFirstRaceTries)
            yield return $"The first race takes {diary.Steps[0].Tries.Count} tries.";
        if (diary.Steps.Where(static step => step.Chapter == 0).Sum(static step => step.Minutes) > MaxFirstChapterMinutes)
            yield return $"The first chapter takes more than {MaxFirstChapterMinutes} minutes.";

        if (isWhole && driver != "bold" && CloseShare(diary) < MinCloseShare)
            yield return "Too few gates are close.";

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
        // Chapters count from 0, so this adds up the first two. The limit on tries below covers
        // the later ones as well, if they were played.
        if (diary.Steps.Where(static step => step.Chapter < 2).Sum(static step => step.Minutes) > MaxBeginnerMinutes)
            yield return $"The first two chapters take more than {MaxBeginnerMinutes} minutes.";
        foreach (var complaint in ComplaintsAboutTries(diary.Steps, MaxBeginnerTries))
            yield return complaint;
    }

    /// <summary>
    /// Tries and earning time are judged race by race, so they are checked in a shortened career
    /// too. The total time and the balance of the modes mean something only for a whole one.
    /// </summary>
    private static IEnumerable<string> MiddlingComplaints(CareerDiary diary, bool isWhole)
    {
        foreach (var complaint in ComplaintsAboutTries(diary.Steps, MaxTries))
            yield return complaint;
        // Index counts from 0, the message from 1.
        foreach (var (index, step) in diary.Steps.Index())
            if (step.EarningMinutes > MaxEarningMinutes)
                yield return $"Race {index + 1} comes after {step.EarningMinutes:0} minutes of earning.";
        if (!isWhole)
            yield break;

        if (diary.Minutes / 60 is < MinHours or > MaxHours)
            yield return $"The career takes {diary.Minutes / 60:0.0} hours.";
        // OfType drops the modes without a rate, which are null, so that they do not count as
        // paying nothing. With 300 and 140 a minute the ratio is about 2.14, and the complaint
        // says 2.1.
        var pay = Modes.Select(mode => diary.MoneyPerMinute(mode)).OfType<float>().ToList();
        if (pay.Max() > pay.Min() * MaxPayRatio)
            yield return $"One mode pays {pay.Max() / pay.Min():0.0} times another.";
    }

    /// <summary>
    /// The limit itself is allowed: with a maximum of 4, a race is reported from its fifth try on.
    /// </summary>
    private static IEnumerable<string> ComplaintsAboutTries(List<CareerDiary.Step> steps, int max) =>
        steps
            .Index()
            .Where(race => race.Item.Tries.Count > max)
            .Select(static race => $"Race {race.Index + 1} takes {race.Item.Tries.Count} tries.");
}
