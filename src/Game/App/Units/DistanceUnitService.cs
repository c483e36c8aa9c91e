/*
 * Converts metres and kilometres per hour to the units the player has chosen, and adds the
 * matching labels. Every conversion asks InMiles, which reads the cached choice, so a new
 * selection applies from the next call. Without a valid saved choice the player's country decides.
 */
using System.Text;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

public sealed class DistanceUnitService(ISaveLoad saveLoad, IUserCountrySpeedUnitsInfo userCountry, ILocalizationProvider localization)
    : IDistanceUnitService
{
    private const string UnitKey = "sv.unt";
    private const float MilesPerMeter = 0.000621371f;
    private const float FeetPerMeter = 3.28084f;
    private const float MilesPerKilometer = 0.621371f;

    /// <summary>
    /// Null until the first read, which then fixes the unit until SelectUnitType is called. A
    /// country determined after that read has no effect on it.
    /// </summary>
    private DistanceUnitType? _cachedSelectedUnitType;

    public DistanceUnitType GetSelectedUnitType() => _cachedSelectedUnitType ??= Load();

    public void SelectUnitType(DistanceUnitType distanceUnitType)
    {
        // Rejected before anything is stored, so neither the cache nor the save receives an
        // undefined value.
        if (!Enum.IsDefined(distanceUnitType))
            throw new ArgumentOutOfRangeException(nameof(distanceUnitType), distanceUnitType, "There are only miles and kilometres.");
        _cachedSelectedUnitType = distanceUnitType;
        saveLoad.SetInt(UnitKey, (int)distanceUnitType);
    }

    /// <summary>
    /// 1500 m gives 1.5 in kilometres and about 0.93 in miles. The value is not rounded here.
    /// </summary>
    public float FromMetersToUnitKM(float meters) => InMiles ? meters * MilesPerMeter : meters / 1000f;

    public void AppendFromMetersToUnitKMString(StringBuilder stringBuilder, float meters) =>
        stringBuilder.AppendF2(FromMetersToUnitKM(meters)).Append(' ').Append(GetSelectedUnitTypeLongDistancePostfix());

    public string GetSelectedUnitTypeLongDistancePostfix() => InMiles ? "mi" : "km";

    /// <summary>
    /// 100 m gives 328 in feet, rounded from 328.084.
    /// </summary>
    public int FromMetersToUnit(float meters) => Round(InMiles ? meters * FeetPerMeter : meters);

    public void AppendFromMetersToUnitString(StringBuilder stringBuilder, float meters) =>
        stringBuilder.AppendInt(FromMetersToUnit(meters)).Append(' ').Append(GetSelectedUnitTypeMetersPostfix());

    /// <summary>
    /// The short form has a fixed label for metres, while the other one takes it from the
    /// localization.
    /// </summary>
    public void AppendFromMetersToUnitStringShort(StringBuilder stringBuilder, float meters) =>
        stringBuilder.AppendInt(FromMetersToUnit(meters)).Append(InMiles ? " ft" : " m");

    /// <summary>
    /// 100 km/h gives 62 in miles, rounded from 62.1371. Kilometres are already whole and pass
    /// unchanged.
    /// </summary>
    public int FromKilometersPerHourToUnit(int kilometersPerHour) =>
        InMiles ? Round(kilometersPerHour * MilesPerKilometer) : kilometersPerHour;

    public string FromKilometersPerHourToUnitString(int kilometersPerHour) =>
        $"{FromKilometersPerHourToUnit(kilometersPerHour)} {GetSelectedUnitTypeSpeedPostfix()}";

    public void AppendFromKilometersPerHourToUnitString(StringBuilder stringBuilder, int kilometersPerHour) =>
        stringBuilder.AppendInt(FromKilometersPerHourToUnit(kilometersPerHour)).Append(' ').Append(GetSelectedUnitTypeSpeedPostfix());

    public string GetSelectedUnitTypeSpeedPostfix() => InMiles ? "mph" : "kmh";

    public string GetSelectedUnitTypeDashboardSpeedPostfix() => InMiles ? "MPH" : "km/h";

    public string GetSelectedUnitTypeMetersPostfix() => InMiles ? "ft" : localization.GetLocalizationOrDefault("Game", "Lbl.Meters");

    private bool InMiles => GetSelectedUnitType() == DistanceUnitType.miles;

    /// <summary>
    /// The fallback is not written to the save, so it is worked out again in the next session until
    /// the player chooses.
    /// </summary>
    private DistanceUnitType Load()
    {
        var unset = userCountry.IsCountryWithMph ? DistanceUnitType.miles : DistanceUnitType.kilometers;
        var stored = (DistanceUnitType)saveLoad.GetInt(UnitKey, (int)unset);
        // An unknown saved value counts as no choice, since the dashboard would fail in every frame.
        return Enum.IsDefined(stored) ? stored : unset;
    }

    /// <summary>
    /// A half goes to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4.
    /// </summary>
    private static int Round(float value) => (int)MathF.Round(value, MidpointRounding.ToEven);
}
