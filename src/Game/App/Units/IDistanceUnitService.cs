using System.Text;

namespace Slipline.Game.App;

/// <summary>Stored, and the order of the two in the settings.</summary>
public enum DistanceUnitType
{
    miles = 0,
    kilometers = 1,
}

/// <summary>Miles or kilometres: the player's choice, and everything that is shown in it.</summary>
public interface IDistanceUnitService
{
    DistanceUnitType GetSelectedUnitType();
    void SelectUnitType(DistanceUnitType distanceUnitType);

    /// <summary>A long way in miles or kilometres.</summary>
    float FromMetersToUnitKM(float meters);
    void AppendFromMetersToUnitKMString(StringBuilder stringBuilder, float meters);

    /// <summary>A short way in feet or metres.</summary>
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
