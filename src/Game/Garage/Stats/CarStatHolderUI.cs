/*
 * Fills rows of car stats with a name, a number, a unit, a bar and the difference to another
 * value. CarAllStatsHolderUI asks the calculator for one entity per stat and hands it to the
 * matching row, where the entity's type selects the UpdateStat overload and so whether a
 * difference can be seen. SetDependencies must supply the calculator before the first update. Rows
 * keep what they were last given, so each update also sets or hides the difference parts.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>One stat of a car on a screen.</summary>
public sealed class CarStatHolderUI : UiComponent
{
    public required Label NameLabel { get; init; }
    public required Label ValueLabel { get; init; }

    /// <summary>Shows the unit, which is smaller than the number.</summary>
    public required Label UnitLabel { get; init; }
    public required IProgressBar ValueBar { get; init; }
    public required Difference Better { get; init; }
    public required Difference Worse { get; init; }

    public void UpdateStat(StatUIEntity stat)
    {
        Show(stat.StatName, stat.StatValueString, stat.StatProgress01);
        // The row may still show a comparison from an earlier call.
        Better.Hide();
        Worse.Hide();
    }

    public void UpdateStat(StatComparisonUIEntity stat)
    {
        Show(stat.StatName, stat.StatValueString, stat.StatProgress01);
        Better.Show(stat.IsBetter, stat.BetterStatValueDifferenceString, stat.BetterStatProgress01);
        Worse.Show(stat.IsWorse, stat.WorseStatValueDifferenceString, stat.WorseStatProgress01);
    }

    private void Show(string name, string value, float progress)
    {
        NameLabel.Text = name;
        // Splits after the last digit: in "250 km/h" that digit is at index 2, so digits is 3 and
        // the labels get "250" and "km/h". Text without a digit gives -1 + 1 = 0 and goes wholly
        // to the unit label. The split relies on units that contain no digits.
        var digits = value.AsSpan().LastIndexOfAnyInRange('0', '9') + 1;
        (ValueLabel.Text, UnitLabel.Text) = (value[..digits], value[digits..].TrimStart());
        ValueBar.SetProgress01(progress);
    }

    /// <summary>Shows the difference to another value, as a number and at the end of the bar.</summary>
    public sealed record Difference(Label Label, IProgressBar Bar)
    {
        /// <summary>Shown with the difference, and around the label if that is to be seen.</summary>
        public SceneObject Holder { get; init; } = Label.SceneObject;

        public void Hide()
        {
            Holder.SetActive(false);
            Bar.SceneObject.SetActive(false);
        }

        public void Show(bool isShown, string text, float progress)
        {
            Holder.SetActive(isShown);
            Bar.SceneObject.SetActive(isShown);
            Label.Text = text;
            Bar.SetProgress01(progress);
        }
    }
}

/// <summary>All stats of a car that a screen shows, one below the other.</summary>
public sealed class CarAllStatsHolderUI : UiComponent
{
    private IStatUIEntityCalculator _calculator = null!;

    public required IReadOnlyList<(StatType StatType, CarStatHolderUI Holder)> StatHolders { get; init; }

    public void SetDependencies(IStatUIEntityCalculator calculator) => _calculator = calculator;

    public void UpdateStats(int carHash)
    {
        foreach (var (stat, holder) in StatHolders)
            holder.UpdateStat(_calculator.CalculateStatForCar(stat, carHash));
    }

    public void UpdateStatsFromBaseToMax(int carHash)
    {
        foreach (var (stat, holder) in StatHolders)
            holder.UpdateStat(_calculator.CalculateStatComparisonFromBaseToMax(stat, carHash));
    }

    public void UpdateStatsComparisonBetweenCars(int selectedCarHash, int triedCarHash)
    {
        foreach (var (stat, holder) in StatHolders)
            holder.UpdateStat(_calculator.CalculateStatComparisonBetweenCars(stat, selectedCarHash, triedCarHash));
    }

    public void UpdateStat(StatType statType, int carHash) =>
        RowOf(statType).UpdateStat(_calculator.CalculateStatForCar(statType, carHash));

    public void UpdateStatComparisonForNextUpgrade(StatType statType, int carHash) =>
        RowOf(statType).UpdateStat(_calculator.CalculateStatComparisonForNextUpgrade(statType, carHash));

    /// <summary>
    /// Throws if no row has the stat, so callers may pass only stats that this screen lists. If a
    /// stat is listed twice, just its first row is updated, whereas the loops above update both.
    /// </summary>
    private CarStatHolderUI RowOf(StatType statType) => StatHolders.First(row => row.StatType == statType).Holder;
}
