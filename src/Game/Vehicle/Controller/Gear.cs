namespace Slipline.Game.Vehicle;

/// <summary>A forward gear.</summary>
public struct Gear(float maxRatio)
{
    public float maxRatio = maxRatio;

    /// <summary>The km/h at which the car last shifted up out of it, and never less than where the automatic would have.</summary>
    public float gearShiftUpSpeed;

    public void SetGear(float ratio) => maxRatio = ratio;
}
