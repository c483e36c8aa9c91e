/*
 * Builds the list of rivals to choose from. The tier of the player's selected car picks a config
 * row, each bot in the row is paired with a random car, and the ladder's highest completed
 * difficulty decides which choices are locked. The test strategy goes without the config row and
 * the ladder.
 */
using System.Globalization;
using Slipline.Game.Ai;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Battle;

public interface IPvpBotConfigCreatorStrategy
{
    List<PvpBotCreationEntityConfig> CreateConfigs();
}

/// <summary>Draws the rivals for the class of the player's car, and locks those above the next step of the ladder.</summary>
public sealed class PvpBotConfigCreatorStrategy(
    IStaticDataProvider staticData,
    IPlayerCarSkinController playerCars,
    IPvpBotVisualsService looks,
    IPvpBotDifficultyProgression ladder,
    ILocalizationProvider localization
) : IPvpBotConfigCreatorStrategy
{
    public List<PvpBotCreationEntityConfig> CreateConfigs()
    {
        var tier = playerCars.GetSelectedSkinSettings().Config.CarTierLevel;
        var row =
            staticData.GetBattleModeConfig().BotsStatsFromPlayer.FirstOrDefault(row => row.PlayerCarTier == tier)
            ?? throw new InvalidOperationException($"Could not find PvP bot stats config for player car tier {tier}.");
        var cars = looks.CalculateRandomCarHashesSorted(row.Bots.Select(static bot => bot.CarTierLevel));
        // Zip pairs by position and stops at the shorter list, so the hashes must line up with
        // row.Bots; otherwise a bot would get a car that does not match its CarTierLevel.
        return [.. row.Bots.Zip(cars, CreateChoice)];
    }

    private PvpBotCreationEntityConfig CreateChoice(BotStatsConfigEntity bot, int carHash)
    {
        var isLocked = IsDifficultyLocked(bot.Difficulty);
        // RequiredDifficulty is filled for open choices too, and is null only for Easy, which has
        // no step below it. A WinReward below 1 gives an empty reward list.
        return new()
        {
            CarHash = carHash,
            CarTierLevel = bot.CarTierLevel,
            CarPerformancePoints = looks.GetCarPerformancePoints(carHash),
            Difficulty = bot.Difficulty,
            IsLocked = isLocked,
            LockReason = isLocked ? CreateLockReason(bot.Difficulty - 1, bot.Difficulty) : "",
            RequiredDifficulty = bot.Difficulty == Difficulty.Easy ? null : bot.Difficulty - 1,
            Rewards = bot.WinReward < 1 ? [] : [new(CurrencyType.money, bot.WinReward, [GrantRewardCondition.GameWin])],
        };
    }

    /// <summary>
    /// Easy is open from the start, and with nothing completed the rest are locked. Completing step
    /// 1 opens step 2 but not step 3. This relies on the enum's values being consecutive.
    /// </summary>
    private bool IsDifficultyLocked(Difficulty difficulty) =>
        difficulty != Difficulty.Easy && (ladder.GetHighestCompletedDifficulty() is not { } beaten || beaten < difficulty - 1);

    /// <summary>
    /// string.Format does not scan its arguments, so the {0} and {1} inside the colour tags
    /// survive. The result is itself a format string that still needs two colours: "Win
    /// &lt;color={0}&gt;…&lt;/color&gt; to play &lt;color={1}&gt;…&lt;/color&gt;".
    /// </summary>
    private string CreateLockReason(Difficulty required, Difficulty current) =>
        string.Format(
            CultureInfo.InvariantCulture,
            localization.GetLocalizationOrDefault(
                TextLocalizer.GameTable,
                "PvpBotSelection.Lbl.WinDifficultyToPlayDifficulty",
                "Win {0} to play {1}"
            ),
            "<color={0}>" + localization.GetLocalizedDifficulty(required) + "</color>",
            "<color={1}>" + localization.GetLocalizedDifficulty(current) + "</color>"
        );
}

/// <summary>For development, bound in place of the real strategy: five open, hard rivals of the player's class, without pay.</summary>
public sealed class TestPvpBotConfigCreatorStrategy(IPlayerCarSkinController playerCars, IPvpBotVisualsService looks)
    : IPvpBotConfigCreatorStrategy
{
    private const int Count = 5;

    public List<PvpBotCreationEntityConfig> CreateConfigs()
    {
        var tier = playerCars.GetSelectedSkinSettings().Config.CarTierLevel;
        // Each car is drawn separately, so nothing here prevents the same one from appearing
        // twice. The lock and reward fields keep their defaults.
        return
        [
            .. Enumerable
                .Range(0, Count)
                .Select(_ => looks.CalculateRandomCarHash(tier))
                .Select(car => new PvpBotCreationEntityConfig
                {
                    CarHash = car,
                    CarTierLevel = tier,
                    CarPerformancePoints = looks.GetCarPerformancePoints(car),
                    Difficulty = Difficulty.Hard,
                }),
        ];
    }
}
