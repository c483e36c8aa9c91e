namespace Slipline.Game.Scoring;

public static class ClosePassExtensions
{
    private const float MinSpeedKmh = 50;

    /// <summary>Metres to either side of the road's middle within which a car rides the centre line: as far as oncoming cars pass closely.</summary>
    private const float CentreLineReach = 1.2f;

    /// <summary>
    /// Whether a traffic car that leaves the near zone now counts as passed. A car that crawls or parks passes nobody, and one
    /// that rides the centre line earns nothing from the oncoming cars, which would stream by without the player doing anything.
    /// </summary>
    public static bool CanScoreClosePass(this GameEntity car, GameEntity trafficCar)
    {
        var ridesCentreLine = car.hasSplineOffsetX && MathF.Abs(car.SplineOffsetX) < CentreLineReach;
        return car.hasSpeedKmh && car.SpeedKmh >= MinSpeedKmh && (trafficCar.isMovingSameDirectionAsPlayer || !ridesCentreLine);
    }
}
