/*
 * Adds a car's configured performance points to the points that IStatInfoService reports for each
 * stat in PPDependableValues. The current total counts the bought upgrades and the maximum counts
 * all of them. No total is stored, so one asked for after an upgrade already includes it.
 */
namespace Slipline.Game.Garage;

/// <summary>A car's performance points: its own and those of its upgrades.</summary>
public interface IPlayerPerformancePoints
{
    bool IsMaxPerformancePointsForCar(int carHash);
    int GetPerformancePointsForSelectedCar();
    int GetMaxPerformancePointsForSelectedCar();
    int GetPerformancePointsForCar(int carHash);
    int GetMaxPerformancePointsForCar(int carHash);
}

public sealed class PlayerPerformancePoints(IStatInfoService stats, IPlayerCarSkinController cars) : IPlayerPerformancePoints
{
    private static readonly StatType[] Counted = StatTypeExtensions.PPDependableValues;

    /// <summary>
    /// A car with 300 points of its own and gains of 10 and 15 reaches 310 after the first upgrade,
    /// still below its maximum of 325.
    /// </summary>
    public bool IsMaxPerformancePointsForCar(int carHash) => GetPerformancePointsForCar(carHash) >= GetMaxPerformancePointsForCar(carHash);

    public int GetPerformancePointsForSelectedCar() => GetPerformancePointsForCar(cars.GetSelectedSkinHash());

    public int GetMaxPerformancePointsForSelectedCar() => GetMaxPerformancePointsForCar(cars.GetSelectedSkinHash());

    public int GetPerformancePointsForCar(int carHash)
    {
        var points = cars.FindSkinSettingsByHash(carHash).Config.PerformancePoints;
        foreach (var stat in Counted)
            points += stats.GetStatPpForCar(stat, carHash);
        return points;
    }

    public int GetMaxPerformancePointsForCar(int carHash)
    {
        var points = cars.FindSkinSettingsByHash(carHash).Config.PerformancePoints;
        foreach (var stat in Counted)
            points += stats.GetStatMaxPpForCar(stat, carHash);
        return points;
    }
}
