/*
 * Builds the view data for stat bars and upgrade panels. Each raw value from IStatInfoService goes
 * through the stat's decorator to become text, and through CalculateStatProgress01 to become a bar
 * length from 0.3 to 1. The three comparisons only choose their two values and the one to display,
 * then share Compare. Results are snapshots, so a caller has to ask again after an upgrade or a
 * change of car.
 */
using System.Globalization;

namespace Slipline.Game.Garage;

/// <summary>Calculates the stat bars and texts of the store.</summary>
public interface IStatUIEntityCalculator
{
    /// <summary>Compares the second car with the first.</summary>
    StatComparisonUIEntity CalculateStatComparisonBetweenCars(StatType statType, int selectedCarHash, int comparedCarHash);
    StatComparisonUIEntity CalculateStatComparisonFromBaseToMax(StatType statType, int carHash);
    StatComparisonUIEntity CalculateStatComparisonForNextUpgrade(StatType statType, int carHash);
    StatUIEntity CalculateStatForCar(StatType statType, int carHash);
    StatUpgradeInfoUIEntity CalculateStatUpgradeInfoForCar(StatType statType, int carHash);
}

public sealed class StatUIEntityCalculator(IStatDecoratorFactory decorators, IStatInfoService stats) : IStatUIEntityCalculator
{
    /// <summary>Smallest bar, so that the worst car does not show an empty one.</summary>
    private const float ProgressBarStartOffset01 = 0.3f;

    /// <summary>
    /// Decorators are given the value on each call, so one for each stat type serves all cars.
    /// </summary>
    private readonly Dictionary<StatType, IStatDecorator> _decorators = Enum.GetValues<StatType>()
        .ToDictionary(static type => type, decorators.CreateStatDecorator);

    public StatComparisonUIEntity CalculateStatComparisonBetweenCars(StatType statType, int selectedCarHash, int comparedCarHash)
    {
        var compared = stats.GetStatValueForCar(statType, comparedCarHash);
        // The text shows the compared car's value, whereas the other two comparisons show the
        // value they start from.
        return Compare(statType, stats.GetStatValueForCar(statType, selectedCarHash), compared, shown: compared);
    }

    public StatComparisonUIEntity CalculateStatComparisonFromBaseToMax(StatType statType, int carHash)
    {
        var atFirst = stats.GetBaseStatValueForCar(statType, carHash);
        return Compare(statType, atFirst, stats.GetMaxStatValueForCar(statType, carHash), shown: atFirst);
    }

    public StatComparisonUIEntity CalculateStatComparisonForNextUpgrade(StatType statType, int carHash)
    {
        var now = stats.GetStatValueForCar(statType, carHash);
        // Without a next upgrade both values are equal, and Compare returns a plain bar with no
        // difference.
        var next = stats.HasNextStatUpgradeForCar(statType, carHash) ? stats.GetNextStatUpgradeValueForCar(statType, carHash) : now;
        return Compare(statType, now, next, shown: now);
    }

    public StatUIEntity CalculateStatForCar(StatType statType, int carHash)
    {
        var value = stats.GetStatValueForCar(statType, carHash);
        return new(
            _decorators[statType].DecorateStatName(),
            _decorators[statType].DecorateStatValue(value),
            CalculateStatProgress01(statType, value)
        );
    }

    public StatUpgradeInfoUIEntity CalculateStatUpgradeInfoForCar(StatType statType, int carHash)
    {
        var decorator = _decorators[statType];
        var info = new StatUpgradeInfoUIEntity(
            statType,
            decorator.DecorateStatName(),
            decorator.DecorateStatValue(stats.GetStatValueForCar(statType, carHash)),
            stats.GetStatUpgradeIndexForCar(statType, carHash),
            stats.GetStatUpgradesCountForCar(statType, carHash)
        );
        // A fully upgraded stat keeps the record's defaults: HasUpgrade is false, the price is 0
        // and the upgrade text is empty. Its level and upgrade count are still filled in.
        return !stats.HasNextStatUpgradeForCar(statType, carHash)
            ? info
            : info with
            {
                HasUpgrade = true,
                UpgradePrice = stats.GetNextStatUpgradePriceForCar(statType, carHash),
                UpgradePpCount = stats.GetNextStatUpgradePpForCar(statType, carHash),
                UpgradeStatValueString = decorator.DecorateStatValue(stats.GetNextStatUpgradeValueForCar(statType, carHash)),
            };
    }

    /// <summary>
    /// Better means a longer bar, not a larger number. With a weight range of 1400 (worst) to 1100
    /// (best), going from 1300 to 1200 moves the bar from about 0.53 to 0.77, so IsBetter is set
    /// and the text is "+100" although the weight fell.
    /// </summary>
    private StatComparisonUIEntity Compare(StatType statType, int from, int to, int shown)
    {
        var decorator = _decorators[statType];
        var (name, text) = (decorator.DecorateStatName(), decorator.DecorateStatValue(shown));
        var (before, after) = (CalculateStatProgress01(statType, from), CalculateStatProgress01(statType, to));
        if (from == to)
            return new(name, text, before);
        // Subtracts the displayed numbers, not the raw ones, so a speed difference is in the
        // player's unit.
        var difference = Math.Abs(decorator.ToShownNumber(from) - decorator.ToShownNumber(to)).ToString(CultureInfo.InvariantCulture);
        var longer = MathF.Max(before, after);
        // The shorter length is the common part of the bar. Both the better and the worse fields
        // are filled, so a view must check IsBetter and IsWorse to know which to show.
        return new(name, text, MathF.Min(before, after))
        {
            IsBetter = after > before,
            BetterStatValueDifferenceString = "+" + difference,
            BetterStatProgress01 = longer,
            IsWorse = after < before,
            WorseStatValueDifferenceString = "-" + difference,
            WorseStatProgress01 = longer,
        };
    }

    private float CalculateStatProgress01(StatType statType, int value)
    {
        var (worst, best) = stats.GetStatValuesRangeBetweenAllCars(statType);
        // Equal ends would divide by zero, so the bar is full instead. When lower is better, best
        // - worst is negative and so is value - worst, which makes the fraction positive again.
        // The cast to float prevents integer division, and the clamp holds values outside the
        // range at 0.3 or 1.
        return worst == best ? 1 : float.Lerp(ProgressBarStartOffset01, 1, Math.Clamp((value - worst) / (float)(best - worst), 0, 1));
    }
}
