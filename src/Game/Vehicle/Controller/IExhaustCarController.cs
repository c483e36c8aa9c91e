namespace Slipline.Game.Vehicle;

/// <summary>What an exhaust wants to know of its car.</summary>
public interface IExhaustCarController
{
    float SpeedKmh { get; }
    float MaxSpeedKmh { get; }
    float RawThrottleInput { get; }

    /// <summary>0 idles, 1 is at the limit.</summary>
    float RPMPercent { get; }

    bool IsNeutralGear { get; }
    bool IsShiftingGearUp { get; }
}
