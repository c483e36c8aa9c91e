namespace Slipline.TableImport;

/// <summary>Imports one kind of tab into the game's data.</summary>
public interface IGameTable
{
    /// <exception cref="UserFacingException">The tab or the resulting data have mistakes. Nothing was written.</exception>
    void Import(List<List<string>> lines, ISpreadsheetPageParser parser, DataFolder data, int variant);

    /// <summary>Ends an A/B test: only the control variant stays in the data.</summary>
    /// <exception cref="UserFacingException">The table has no variants.</exception>
    void ClearAbTestVariants(DataFolder data);
}

public static class GameTables
{
    public static IReadOnlyDictionary<string, IGameTable> All { get; } =
        new Dictionary<string, IGameTable>
        {
            ["campaign"] = new VariantTable<CampaignSpreadsheet>("campaign.json", "abVariants", static page => page.ToData()),
            ["battle"] = new MemberTable<BattleModeSpreadsheet>("battle.json", "botsStatsFromPlayer", static page => page.BotStats),
            ["free-ride"] = new VariantTable<FreeRideSpreadsheet>("free_ride.json", "rewardMultipliersAbVariants", static page => page),
            ["pathfind"] = new PathfindTable(),
            ["weave"] = new VariantTable<EventsSpreadsheet>("Events/traffic_weave.json", "abVariants", static page => page),
            ["drift"] = new VariantTable<EventsSpreadsheet>("Events/drift.json", "abVariants", static page => page),
        };

    /// <summary>A tab that fills one element of a file's list of variants.</summary>
    private sealed class VariantTable<TPage>(string file, string member, Func<TPage, object> toData) : IGameTable
        where TPage : new()
    {
        public void Import(List<List<string>> lines, ISpreadsheetPageParser parser, DataFolder data, int variant) =>
            data.Edit(file, json => json.SetElement(member, variant, toData(parser.Parse<TPage>(lines))));

        public void ClearAbTestVariants(DataFolder data) => data.Edit(file, json => json.KeepFirstElement(member));
    }

    /// <summary>A tab that fills one member of a file.</summary>
    private sealed class MemberTable<TPage>(string file, string member, Func<TPage, object> toData) : TableWithoutVariants
        where TPage : new()
    {
        protected override void Import(List<List<string>> lines, ISpreadsheetPageParser parser, DataFolder data) =>
            data.Edit(file, json => json.SetMember(member, toData(parser.Parse<TPage>(lines))));
    }
}

internal abstract class TableWithoutVariants : IGameTable
{
    private static UserFacingException NoVariants => new("This table has no variants.");

    public void Import(List<List<string>> lines, ISpreadsheetPageParser parser, DataFolder data, int variant)
    {
        if (variant != 0)
            throw NoVariants;
        Import(lines, parser, data);
    }

    public void ClearAbTestVariants(DataFolder data) => throw NoVariants;

    protected abstract void Import(List<List<string>> lines, ISpreadsheetPageParser parser, DataFolder data);
}
