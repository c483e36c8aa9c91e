/*
 * Describes the tab that both the weave and the drift event use, each with its own data file. The
 * page parser fills the weeks by the attributes, and the page itself is passed on as the data,
 * without a reshaping step as in the campaign.
 */
using Slipline.Game.Economy;

namespace Slipline.TableImport;

/// <summary>The weeks of an event: a row for each, and under it three lists side by side.</summary>
public sealed class EventsSpreadsheet
{
    [Cell(2, "A"), VerticalList(nameof(IsEndOfEvents))]
    public Week[] Events = [];

    /// <summary>
    /// Text other than an event label throws instead of ending the table.
    /// </summary>
    private static bool IsEndOfEvents(string cell) => RowLabels.IsEndOfTable(cell, "Event");

    public sealed class Week
    {
        [RelativeColumn(1)]
        public string RaceMapHash = "";

        [RelativeColumn(2)]
        public float GameSessionDurationSeconds;

        [RelativeColumn(3)]
        public double LeaderboardFreezeDurationHours;

        /// <summary>
        /// The three lists share their first row, but each ends at its own first empty cell, so
        /// their lengths may differ. A segment is two columns wide, which puts the next list at
        /// column 6.
        /// </summary>
        [RelativeRow(1), RelativeColumn(4), VerticalList(nameof(IsEndOfSegments))]
        public Segment[] LeaderboardStartState = [];

        [RelativeRow(1), RelativeColumn(6), VerticalList(nameof(IsEndOfSegments))]
        public Segment[] LeaderboardEndState = [];

        [RelativeRow(1), RelativeColumn(8), VerticalList(nameof(IsEndOfRewards))]
        public Reward[] Rewards = [];

        private static bool IsEndOfSegments(string cell) => cell.Length == 0;

        private static bool IsEndOfRewards(string cell) => cell.Length == 0;
    }

    public struct Segment
    {
        [RelativeColumn(0)]
        public int UserCount;

        [RelativeColumn(1)]
        public int MaxScore;
    }

    public sealed class Reward
    {
        [RelativeColumn(0)]
        public int TopPlace;

        [RelativeColumn(1)]
        public CurrencyType CurrencyType;

        [RelativeColumn(2)]
        public int CurrencyAmount;
    }
}
