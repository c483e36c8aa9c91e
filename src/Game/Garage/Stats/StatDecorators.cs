/*
 * Turns raw stat values into the texts that the player sees. The factory picks one decorator for
 * each StatType. Torque, stability, brakes and weight only hand a localization key, a fallback
 * name and a unit suffix to the shared base class. Max speed overrides both value methods because
 * its number depends on the distance unit, and HP implements the interface directly, without
 * localization.
 */
using System.Globalization;
using Slipline.Game.App;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Formats a stat for the player: its name, and its value with the unit.</summary>
public interface IStatDecorator
{
    string DecorateStatName();
    string DecorateStatValue(int value);

    /// <summary>The value in the displayed unit, so that shown differences match the shown values.</summary>
    int ToShownNumber(int value);
}

public interface IStatDecoratorFactory
{
    IStatDecorator CreateStatDecorator(StatType statType);
}

public sealed class StatDecoratorFactory(IDistanceUnitService units, ILocalizationProvider localization) : IStatDecoratorFactory
{
    /// <summary>
    /// A new StatType needs a case here even if it is not shown anywhere: StatUIEntityCalculator
    /// requests a decorator for each enum value when it is constructed, and a missing case throws
    /// there.
    /// </summary>
    public IStatDecorator CreateStatDecorator(StatType statType) =>
        statType switch
        {
            StatType.MaxSpeed => new MaxSpeedStatDecorator(localization, units),
            StatType.Torque => new TorqueStatDecorator(localization),
            StatType.Stability => new StabilityStatDecorator(localization),
            StatType.Brake => new BrakeStatDecorator(localization),
            StatType.Weight => new WeightStatDecorator(localization),
            StatType.Hp => new HpStatDecorator(),
            _ => throw new ArgumentOutOfRangeException(nameof(statType), $"Not found StatDecorator for {statType}"),
        };
}

public abstract class LocalizedStatDecorator(ILocalizationProvider localization, string key, string defaultName, string unit)
    : IStatDecorator
{
    public string DecorateStatName() => localization.GetLocalizationOrDefault(TextLocalizer.GameTable, key, defaultName);

    /// <summary>
    /// The unit follows the number without a space: 1200 with "kg" gives "1200kg".
    /// </summary>
    public virtual string DecorateStatValue(int value) => value.ToString(CultureInfo.InvariantCulture) + unit;

    public virtual int ToShownNumber(int value) => value;
}

/// <summary>
/// The unit given to the base is empty because the unit service supplies it together with the
/// number.
/// </summary>
public sealed class MaxSpeedStatDecorator(ILocalizationProvider localization, IDistanceUnitService units)
    : LocalizedStatDecorator(localization, "Lbl.Speed", "Speed", "")
{
    public override string DecorateStatValue(int value) => units.FromKilometersPerHourToUnitString(value);

    /// <summary>
    /// The result is a whole number, so a speed is converted before two of them are subtracted, not
    /// after. Keep its unit the same as in DecorateStatValue.
    /// </summary>
    public override int ToShownNumber(int value) => units.FromKilometersPerHourToUnit(value);
}

public sealed class TorqueStatDecorator(ILocalizationProvider localization)
    : LocalizedStatDecorator(localization, "Lbl.Torque", "Torque", "nm");

public sealed class StabilityStatDecorator(ILocalizationProvider localization)
    : LocalizedStatDecorator(localization, "Lbl.Stability", "Stability", "%");

public sealed class BrakeStatDecorator(ILocalizationProvider localization)
    : LocalizedStatDecorator(localization, "Lbl.Brakes", "Brakes", "nm");

public sealed class WeightStatDecorator(ILocalizationProvider localization)
    : LocalizedStatDecorator(localization, "Lbl.Weight", "Weight", "kg");

/// <summary>Neither the name nor the unit is translated.</summary>
public sealed class HpStatDecorator : IStatDecorator
{
    public string DecorateStatName() => "HP";

    public string DecorateStatValue(int value) => value.ToString(CultureInfo.InvariantCulture) + "hp";

    public int ToShownNumber(int value) => value;
}
