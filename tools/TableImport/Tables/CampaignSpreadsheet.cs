/*
 * Describes where the campaign's values stand in the tab and reshapes them for the data file. The
 * page parser fills the fields by their attributes, from chapters down to races and rewards, and
 * asks the IsEnd methods where a list stops. ToData then builds the output from the top down, and
 * each race turns its list of rewards into one for winning and one for losing.
 */
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Race;

namespace Slipline.TableImport;

/// <summary>The campaign: a row for each chapter, and under it a row for each of its races.</summary>
public sealed class CampaignSpreadsheet
{
    [Cell(2, "A"), VerticalList(nameof(IsEndOfChapters))]
    public Chapter[] Chapters = [];

    /// <summary>
    /// Select is lazy, here and for the races, so the reward checks run when the result is
    /// enumerated and not during this call.
    /// </summary>
    public object ToData() => new { Chapters = Chapters.Select(static chapter => chapter.ToData()) };

    private static bool IsEndOfChapters(string cell) => RowLabels.IsEndOfTable(cell, "Chapter");

    public sealed class Chapter
    {
        [RelativeColumn(1)]
        public string RaceMapHash = "";

        [RelativeColumn(2)]
        public CarTierLevel RequiredPlayerCarLevel;

        [RelativeColumn(3), HorizontalList(EliminationRaceModeConfigEntity.BotsCount)]
        public CarTierLevel[] BotCarLevels = [];

        /// <summary>
        /// Starts one row below the chapter's own, since that row holds the chapter's values.
        /// </summary>
        [RelativeRow(1), VerticalList(nameof(IsEndOfRaces))]
        public Race[] Races = [];

        public object ToData() =>
            new
            {
                RaceMapHash,
                RequiredPlayerCarLevel,
                BotCarLevels,
                Races = Races.Select(static race => race.ToData()),
            };

        /// <summary>
        /// The next chapter's label ends the races just as an empty cell does. The match is
        /// case-sensitive, unlike the one for chapters.
        /// </summary>
        private static bool IsEndOfRaces(string cell) => !cell.Contains("Race");
    }

    public sealed class Race
    {
        [RelativeColumn(1)]
        public string MapIconAddress = "";

        [RelativeColumn(2)]
        public int PlayerTargetPp;

        [RelativeColumn(3)]
        public float OpponentPace;

        [RelativeColumn(4)]
        public float SplineSpawnOffset;

        [RelativeColumn(5)]
        public int CarRewardHash;

        /// <summary>
        /// Up to three distances fit: the list needs an empty cell to end it, and column 9 is the
        /// last one before the rewards at column 10.
        /// </summary>
        [RelativeColumn(6), HorizontalList(nameof(IsEndOfDistancesList))]
        public float[] EliminationDistances = [];

        [RelativeColumn(10), HorizontalList(nameof(IsEndOfSpreadsheetList))]
        public Reward[] Rewards = [];

        public object ToData() =>
            new
            {
                MapIconAddress,
                PlayerTargetPp,
                OpponentPace,
                SplineSpawnOffset,
                EliminationDistances,
                WinReward = RewardFor(GrantRewardCondition.GameWin),
                LoseReward = RewardFor(GrantRewardCondition.GameLose),
                CarRewardHash,
            };

        private static bool IsEndOfDistancesList(string cell) => cell.Length == 0;

        /// <summary>
        /// Text that is no known condition also ends the list, so notes may follow the rewards.
        /// RewardFor notices if a reward went missing this way.
        /// </summary>
        private static bool IsEndOfSpreadsheetList(string cell) => cell.Length == 0 || GrantRewardConditionParser.TryParse(cell) == null;

        /// <summary>
        /// Both rewards are required. Otherwise a mistyped condition would end the list, and the reward would be lost unnoticed.
        /// </summary>
        private CurrencyRewardConfigEntity RewardFor(GrantRewardCondition condition) =>
            Rewards.Where(reward => reward.Condition == condition).ToArray() is [var only]
                ? new(only.CurrencyType, only.Count, [condition])
                : throw new UserFacingException(
                    $"The race with the picture \"{MapIconAddress}\" needs exactly one reward for {condition}."
                );
    }

    public sealed class Reward
    {
        /// <summary>
        /// Decides whether the reward becomes WinReward or LoseReward; two rewards with the same
        /// condition in one race are an error.
        /// </summary>
        [RelativeColumn(0)]
        public GrantRewardCondition Condition;

        [RelativeColumn(1)]
        public CurrencyType CurrencyType;

        [RelativeColumn(2)]
        public int Count;
    }
}
