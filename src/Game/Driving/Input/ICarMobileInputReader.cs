namespace Slipline.Game.Driving;

/// <summary>What the player's hands and feet do, read once a frame.</summary>
public interface ICarMobileInputReader
{
    void ReadInput();

    /// <summary>0 to 1.</summary>
    float ThrottleInput { get; }
    float BrakeInput { get; }
    float HandbrakeInput { get; }

    /// <summary>-1 for left to 1 for right.</summary>
    float SteerInput { get; }

    /// <summary>In the one frame after the click.</summary>
    bool IsGearShiftUpClicked { get; }
    bool IsGearShiftDownClicked { get; }
}
