/*
 * Repeats visits of three battles in a single running game and looks for what they leave behind.
 * Run picks map and difficulty from the visit's number, lets Visit play and return to the garage,
 * and then checks entities, the rival's preview and the memory. Reports, logged errors and failed
 * checks go into one list, and the first entry ends the loop after its visit and makes the exit
 * code 1.
 */
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Race;

namespace Slipline.Bench;

/// <summary>
/// Plays battles on all highways and difficulties, with a short clock: battle-soak [BATTLES] [SECONDS OF EACH]. Two of three are
/// followed at once by the next. Fails on an error, on an entity or preview left in the garage, and on growing memory.
/// </summary>
internal static class BattleSoak
{
    private const int BattlesPerVisit = 3;
    private const int VisitsToWarmUp = 6;
    /// <summary>
    /// 16 shifted by 20 bits is 16,777,216 bytes, or 16 MB as printed below.
    /// </summary>
    private const long MaxGrowth = 16 << 20;

    private static readonly string[] Maps = ["coast", "city", "canyon"];

    public static int Run(string[] arguments)
    {
        var battles = arguments.Number(0, 100);
        var seconds = arguments.Number(1, 15);
        using var folder = new TemporaryFolder();
        using var game = new PlayedGame(folder.Path);
        var complaints = game.Host.CollectReports();
        Log.WrittenInGame += (level, message) =>
        {
            if (level == LogLevel.Error)
                complaints.Add(message);
        };
        game.CompleteCampaignRaces(100);
        game.Get<IPvpBotDifficultyProgression>().CompleteDifficulty(Difficulty.Expert);

        var warmedUp = 0L;
        // Counts whole visits, so the number of battles is rounded up: 100 wanted battles give 34
        // visits and 102 battles.
        for (var visit = 0; visit * BattlesPerVisit < battles && complaints.Count == 0; visit++)
        {
            // The cycles of 3 maps and 4 difficulties share no factor, so 12 visits cover each
            // pair once. Visit 5 takes "canyon" and difficulty 1.
            Visit(game, Maps[visit % Maps.Length], (Difficulty)(visit % 4), seconds);
            complaints.AddRange(PlayedGame.Entities.Select(static entity => $"Left in the garage: {entity}"));
            if (game.Find<PvpBotPreviewHolder>() != null)
                complaints.Add("A rival's preview is left in the garage.");

            // The forced collection keeps garbage that is merely waiting out of the figure.
            var memory = GC.GetTotalMemory(forceFullCollection: true);
            Console.WriteLine($"{(visit + 1) * BattlesPerVisit} battles: {memory >> 20} MB");
            // The highest figure of the first six visits becomes the fixed baseline. Growth is
            // judged from the seventh visit on, so only in runs of more than 18 battles.
            if (visit < VisitsToWarmUp)
                warmedUp = Math.Max(warmedUp, memory);
            else if (memory > warmedUp + MaxGrowth)
                complaints.Add($"The memory has grown from {warmedUp >> 20} MB.");
        }
        complaints.ForEach(Console.WriteLine);
        return complaints.Count == 0 ? 0 : 1;
    }

    private static void Visit(PlayedGame game, string map, Difficulty difficulty, int seconds)
    {
        game.OpenRivalSelection(map);
        game.Challenge(difficulty);
        for (var left = BattlesPerVisit - 1; left >= 0; left--)
        {
            // The clock belongs to the battle just opened, so it is shortened anew before each
            // fight.
            PlayedBattles.Condition!.ReplaceTimeLeft(seconds);
            var isWon = game.Fight(RacingDriver.Middling()).IsWon;
            if (left == 0)
                break;

            // After a win the next button leads to another challenge, after a defeat the replay
            // goes straight to a start. The last battle presses neither and leaves its result to
            // GoHome.
            game.Press<FinishScreen>(screen => isWon ? screen.NextButton : screen.ReplayButton);
            if (isWon)
                game.Challenge(difficulty);
            else
                game.WaitForTheStart();
        }
        game.GoHome();
    }
}
