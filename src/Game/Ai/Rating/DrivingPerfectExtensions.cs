/*
 * Switches the driving rating of a car on and off by setting the flags and timers by which the
 * rating systems select their cars. Starting again resets a running rating to perfect with both
 * timers at zero.
 */
namespace Slipline.Game.Ai;

public static class DrivingPerfectExtensions
{
    /// <summary>The rating starts as perfect.</summary>
    public static GameEntity StartTrackDrivingPerfect(this GameEntity car)
    {
        car.isTrackDrivingPerfect = true;
        car.isDrivingPerfect = true;
        car.isDrivingBad = false;
        return car.ReplaceDrivingPerfectDurationInternal(0).ReplaceDrivingBadDuration(0);
    }

    public static GameEntity StopTrackDrivingPerfect(this GameEntity car)
    {
        car.isTrackDrivingPerfect = false;
        car.isDrivingPerfect = false;
        car.isDrivingBad = false;
        // The checks let this run on a car without a rating, for example when it is stopped twice.
        if (car.hasDrivingPerfectDurationInternal)
            car.RemoveDrivingPerfectDurationInternal();
        if (car.hasDrivingBadDuration)
            car.RemoveDrivingBadDuration();
        return car;
    }
}
