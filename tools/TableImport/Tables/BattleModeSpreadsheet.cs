using Slipline.Game.Garage;
using Slipline.Game.Modes;

namespace Slipline.TableImport;

/// <summary>The battle's rivals: three rows for each class of the player's car, and one column for each rival.</summary>
public sealed class BattleModeSpreadsheet
{
    [Cell(11, "A"), VerticalList(nameof(IsEndOfBotBalances))]
    public PlayerClass[] BotStats = [];

    private static bool IsEndOfBotBalances(string cell) => cell.Length == 0;

    public sealed class PlayerClass
    {
        [RelativeColumn(0)]
        public CarTierLevel PlayerCarTier;

        [RelativeColumn(1), HorizontalList(nameof(IsEndOfBotsContent))]
        public Bot[] Bots = [];

        private static bool IsEndOfBotsContent(string cell) => cell.Length == 0;
    }

    public sealed class Bot
    {
        [RelativeRow(0)]
        public CarTierLevel CarTierLevel;

        [RelativeRow(1)]
        public Difficulty Difficulty;

        [RelativeRow(2)]
        public int WinReward;
    }
}
