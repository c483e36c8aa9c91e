/*
 * Sends tables through the import command and reads the result back as game data. ImportAsync
 * serves the cells from a SheetServer, ImportCommand fetches them and writes into the data folder,
 * and Data or DataFiles loads the changed files. Each test works on its own copy of the game's
 * data, made by the constructor. The error messages are checked on the importer itself, since the
 * command returns only an exit code.
 */
using System.Text.Json;
using Slipline.Engine.Assets;
using Slipline.Engine.Data;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Events.Drift;
using Slipline.Game.Modes;
using Slipline.TableImport;

namespace Slipline.Content.Tests.TableImport;

/// <summary>The whole import, from the service's response to the data that the game loads. Cells are separated by "|".</summary>
public sealed class ImportTests : IDisposable
{
    /// <summary>
    /// The position of a cell decides its meaning, so the empty ones must stay. Race 2 names the
    /// loss before the win, which shows that rewards are told apart by their label and not by their
    /// place.
    /// </summary>
    private const string Campaign = """
        Headings
        Chapter 1|coast-day|Level1|Level1|Level1|Level2
        Race 1|race/picture-01|180|105|60||1,000|700|440||win|money|7,777|lose|money|200
        Race 2|race/picture-02|190|110.5|900||900|600|400||lose|money|50|win|gems|30
        Chapter 2|city-day|Level2|Level2|Level2|Level2
        Race 1|race/picture-06|262|146|100||1300|900|700||win|money|1700|lose|money|340
        """;

    /// <summary>
    /// The lists of one event stand side by side and may end at different rows: event 1 has two
    /// rewards, but a third row for the pair of columns before them.
    /// </summary>
    private const string Weeks = """
        Headings
        Event 1|harbour-day|75|12
        ||||100|500|300|900|1|gems|40
        ||||20|4000|50|8000|30|money|500
        ||||||5|9000
        Event 2|harbour-night|90|24
        ||||10|500|30|900|5|money|100
        """;

    private readonly TemporaryFolder _folder = new();
    private readonly AssetRegistry _assets = new();

    public ImportTests()
    {
        // The copy has to be made before DataFolder is redirected, because its source is read from
        // that property.
        new DataFolder(_assets.DataFolder).CopyTo(_folder.Path);
        _assets.DataFolder = _folder.Path;
        GameContent.Register(_assets);
    }

    /// <summary>
    /// Loads on every access instead of keeping the result, so a read after an import asks for the
    /// data again.
    /// </summary>
    private StaticDataConfig Data => DataFiles.Load<StaticDataConfig>("static_data.json", _assets);

    public void Dispose() => _folder.Dispose();

    [Fact]
    public async Task A_campaign_replaces_its_variant_or_adds_the_next_until_the_test_ends()
    {
        // Remembered to show that adding variant 1 leaves the chapters of variant 0 as they were.
        var chapters = Data.EliminationRaceModeConfig!.GetAbVariant(0).Chapters.Length;
        Assert.Equal(0, await ImportAsync("campaign", Campaign, "--variant", "1"));
        Assert.Equal([chapters, 2], Data.EliminationRaceModeConfig!.AbVariants.Select(static variant => variant.Chapters.Length));

        // Without the option the import goes to variant 0.
        Assert.Equal(0, await ImportAsync("campaign", Campaign));
        var races = Data.EliminationRaceModeConfig!.GetAbVariant(0).Chapters[0].Races;
        Assert.Equal(
            [(CurrencyType.money, 7777), (CurrencyType.gems, 30)],
            races.Select(static r => (r.CurrencyRewardType, r.CurrencyRewardAmount))
        );
        Assert.Equal([1000f, 700, 440], races[0].EliminationDistances);

        // Clearing works with a lookup that knows no setting, as nothing is fetched. The first
        // variant remains, with the map that was just imported.
        Assert.Equal(0, await ImportCommand.RunAsync(["clear-variants", "campaign", "--data", _folder.Path], static _ => null));
        Assert.Equal("coast-day", Assert.Single(Data.EliminationRaceModeConfig!.AbVariants).Chapters[0].RaceMapHash);
    }

    [Fact]
    public async Task The_other_tables_reach_the_game_and_leave_the_rest_of_their_files_alone()
    {
        // Three rows per tier: the tier, the difficulties and their rewards. Tier 4 gives 400 for
        // Easy and 900 for Expert, found at index 3 below.
        var rivals = string.Concat(
            Enumerable.Range(1, 4).Select(static tier => $"\nLevel{tier}|Level1|Level2\n|Easy|Expert\n|{tier}00|900")
        );
        // The number of "//" in the folder stands for the parts of the files that an import must
        // not touch.
        var comments = CommentsInFiles();

        Assert.Equal(0, await ImportAsync("battle", new string('\n', 9) + rivals));
        Assert.Equal(0, await ImportAsync("free-ride", "Headings\n2|0.5|0.125"));
        Assert.Equal(0, await ImportAsync("pathfind", "Headings\n0.4|1|100|300|20|60|50|250|2|10"));
        Assert.Equal(0, await ImportAsync("drift", Weeks));
        // The same events with other maps, so the harbour maps expected in the drift file also
        // prove that this import did not land there.
        Assert.Equal(0, await ImportAsync("weave", Weeks.Replace("harbour", "city")));

        var data = Data;
        Assert.Equal(
            [(Difficulty.Easy, 400), (Difficulty.Expert, 900)],
            data.BattleModeConfig.BotsStatsFromPlayer[3].Bots.Select(static b => (b.Difficulty, b.WinReward))
        );
        Assert.Equal(0.125f, data.FreeRideModeConfig.GetControlVariant().TravelDistance);
        // The curve runs from 20 at 100 to 60 at 300, so 150 is a quarter of the way: 20 + 40 / 4
        // = 30.
        Assert.Equal(30, data.PvpBotConfig.PathfindConfig.ObstacleZCheckEndOffsetFromSpeedKmhCurve.Evaluate(150), tolerance: 0.01);
        var weeks = DataFiles.Load<DriftEventConfig>("Events/drift.json", _assets).GetAbVariant(0).Events;
        Assert.Equal([("harbour-day", 2), ("harbour-night", 1)], weeks.Select(static week => (week.RaceMapHash, week.Rewards.Length)));
        // Place 1 lies beyond the last row, 5|9000, and gets the score of that row.
        Assert.Equal(9000, weeks[0].LeaderboardEndState.GetScoreAt(1), tolerance: 0.5);
        Assert.Equal(comments, CommentsInFiles());
    }

    /// <summary>
    /// Each case spoils one piece of Campaign. Rows and columns are named as in a spreadsheet, from
    /// 1 and A, so the amount of race 1 is in [3, M].
    /// </summary>
    [Theory]
    [InlineData("7,777", "7x77", "Cell [3, M] '7x77' is no whole number.")]
    [InlineData("110.5", "110,5", "Cell [4, D]")]
    [InlineData("7,777", "-5", "at least 0")]
    [InlineData("win|gems", "win|coins", "Cell [4, O] Can not parse currency string coins")]
    [InlineData("lose|money|200", "loose|money|200", "one reward for GameLose")]
    [InlineData("|700|440", "|700|", "3 elimination distances")]
    [InlineData("city-day", "moon", "moon")]
    [InlineData("Chapter 1", "", "every variant a chapter")]
    [InlineData("Race 2", "Rcae 2", "Cell [4, A] 'Rcae 2' is no label")]
    public async Task A_mistake_is_named_and_nothing_is_written(string right, string wrong, string message)
    {
        var before = Files();
        var table = Campaign.Replace(right, wrong);
        var parser = new SpreadsheetPageParser(TypeParsers.AllParsers);

        // Called directly to see the message, then through the command to see the exit code. The
        // files are compared after both, so neither may have written anything.
        var error = Assert.Throws<UserFacingException>(() => GameTables.All["campaign"].Import(Cells(table), parser, new(_folder.Path), 0));
        Assert.Contains(message, error.Message);
        Assert.Equal(1, await ImportAsync("campaign", table));
        Assert.Equal(before, Files());
    }

    /// <summary>
    /// Line endings are unified first, so the rows do not depend on how the source was checked out.
    /// </summary>
    private static List<List<string>> Cells(string table) =>
        [.. table.ReplaceLineEndings("\n").Split('\n').Select(static row => row.Split('|').ToList())];

    /// <summary>
    /// Sorted by path, as the file system promises no order and the lists are compared item by
    /// item.
    /// </summary>
    private List<string> Files() =>
        [.. Directory.GetFiles(_folder.Path, "*", SearchOption.AllDirectories).Order().Select(File.ReadAllText)];

    private int CommentsInFiles() => Files().Sum(static text => text.AsSpan().Count("//"));

    /// <summary>
    /// Starts a server for this one import and returns the exit code: 0 for success, 1 for a
    /// mistake in the table.
    /// </summary>
    private async Task<int> ImportAsync(string name, string table, params string[] options)
    {
        using var server = new SheetServer(JsonSerializer.Serialize(new { values = Cells(table) }));
        return await ImportCommand.RunAsync([name, "Tab", "--data", _folder.Path, .. options], server.Setting);
    }
}
