/*
 * Names a car's driven wheels, the turning axis of its steering wheel and a steering side.
 */
namespace Slipline.Game.Vehicle;

/// <summary>Which wheels the engine drives.</summary>
public enum WheelType
{
    FWD = 0,
    RWD = 1,
    AWD = 2,
    BIASED = 3,
}

public enum SteeringWheelRotateAround
{
    XAxis = 0,
    YAxis = 1,
    /// <summary>
    /// Turns about this axis are limited to 65 degrees either way; those about X and Y are not.
    /// </summary>
    ZAxis = 2,
}

public enum SteeringSide
{
    None = 0,
    Left = 1,
    Right = 2,
}
