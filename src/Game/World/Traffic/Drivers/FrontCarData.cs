namespace Slipline.Game.World;

/// <summary>The car ahead: the gap to it in metres, and by how many m/s this car is faster.</summary>
public readonly record struct FrontCarData(float DistanceToFrontCar, float RelativeSpeed)
{
    /// <summary>No car ahead.</summary>
    public static FrontCarData None(float relativeSpeed = 0) => new(float.MaxValue, relativeSpeed);
}
