using System.Globalization;
using Slipline.Game.App;
using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>Formats the amounts of missions: metres as kilometres or miles, seconds as minutes.</summary>
public sealed class MissionAmounts(IDistanceUnitService units, ILocalizationProvider localization)
{
    /// <summary>Rounded down, so that a goal does not look reached too early.</summary>
    public string Format(MissionType type, int value)
    {
        var shown =
            IsDistance(type) ? Math.Floor((decimal)units.FromMetersToUnitKM(value) * 10) / 10
            : type == MissionType.PlaySeconds ? value / 60
            : value;
        return shown.ToString("#,0.#", CultureInfo.InvariantCulture);
    }

    public string FormatWithUnit(MissionType type, int value) => IsDistance(type) ? $"{Format(type, value)} {Unit}" : Format(type, value);

    private string Unit =>
        localization.GetLocalizationOrDefault(
            TextLocalizer.GameTable,
            units.GetSelectedUnitType() == DistanceUnitType.miles ? "Lbl.Miles" : "Lbl.Kilometres"
        );

    private static bool IsDistance(MissionType type) => type is MissionType.DriveMeters or MissionType.DriveMetersFreeRideRecord;
}
