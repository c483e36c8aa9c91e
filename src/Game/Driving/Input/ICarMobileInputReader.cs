namespace Slipline.Game.Driving;

/// <summary>The player's driving input, read once a frame.</summary>
public interface ICarMobileInputReader
{
    void ReadInput();

    /// <summary>0 to 1.</summary>
    float ThrottleInput { get; }
    float BrakeInput { get; }
    float HandbrakeInput { get; }

    /// <summary>-1 for full left to 1 for full right.</summary>
    float SteerInput { get; }

    /// <summary>True only in the frame after the click.</summary>
    bool IsGearShiftUpClicked { get; }
    bool IsGearShiftDownClicked { get; }
}
