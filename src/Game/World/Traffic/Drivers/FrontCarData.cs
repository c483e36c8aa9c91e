namespace Slipline.Game.World;

/// <summary>The car ahead: the gap to it in metres, and how much faster this car is in m/s.</summary>
public readonly record struct FrontCarData(float DistanceToFrontCar, float RelativeSpeed)
{
    /// <summary>The road ahead is free.</summary>
    public static FrontCarData None(float relativeSpeed = 0) => new(float.MaxValue, relativeSpeed);
}
