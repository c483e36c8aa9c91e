using System.Text;

namespace Slipline.Game.App;

/// <summary>The values are part of saved games, and give the order in the settings.</summary>
public enum DistanceUnitType
{
    miles = 0,
    kilometers = 1,
}

/// <summary>The player's choice of miles or kilometres, and the conversion to it.</summary>
public interface IDistanceUnitService
{
    DistanceUnitType GetSelectedUnitType();
    void SelectUnitType(DistanceUnitType distanceUnitType);

    /// <summary>Formats a long distance in miles or kilometres.</summary>
    float FromMetersToUnitKM(float meters);
    void AppendFromMetersToUnitKMString(StringBuilder stringBuilder, float meters);

    /// <summary>Formats a short distance in feet or metres.</summary>
    int FromMetersToUnit(float meters);
    void AppendFromMetersToUnitString(StringBuilder stringBuilder, float meters);
    void AppendFromMetersToUnitStringShort(StringBuilder stringBuilder, float meters);

    int FromKilometersPerHourToUnit(int kilometersPerHour);
    string FromKilometersPerHourToUnitString(int kilometersPerHour);
    void AppendFromKilometersPerHourToUnitString(StringBuilder stringBuilder, int kilometersPerHour);

    string GetSelectedUnitTypeSpeedPostfix();
    string GetSelectedUnitTypeDashboardSpeedPostfix();
    string GetSelectedUnitTypeMetersPostfix();
    string GetSelectedUnitTypeLongDistancePostfix();
}
