namespace Slipline.Game.Vehicle;

/// <summary>The car's values that the exhaust effects need.</summary>
public interface IExhaustCarController
{
    float SpeedKmh { get; }
    float MaxSpeedKmh { get; }
    float RawThrottleInput { get; }

    /// <summary>Engine speed from 0 (idle) to 1 (limit).</summary>
    float RPMPercent { get; }

    bool IsNeutralGear { get; }
    bool IsShiftingGearUp { get; }
}
