namespace Slipline.Game.Vehicle;

/// <summary>A forward gear.</summary>
public struct Gear(float maxRatio)
{
    public float maxRatio = maxRatio;

    /// <summary>Speed in km/h of the last shift up from this gear. An early manual shift does not lower it.</summary>
    public float gearShiftUpSpeed;

    public void SetGear(float ratio) => maxRatio = ratio;
}
