/*
 * Copies the reader's values onto the input entities, then measures how long the player has not
 * steered. ReadMobileInputSystem sets isHasSteerInput, and UpdateNoSteerInputDuration turns that
 * flag into a duration, so it has to run second to see this frame's steering.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Driving;

public sealed class ReadMobileInputSystem(InputContext input, ICarMobileInputReader reader) : IExecuteSystem
{
    /// <summary>Dead zone, for a resting finger or a stick that does not fully return.</summary>
    private const float MinSteerInput = 0.05f;

    private readonly Group<InputEntity> _inputs = input.GetGroup(InputMatcher.MobileInput);

    public void Execute()
    {
        // Called once before the loop, so that all entities get the same reading.
        reader.ReadInput();
        foreach (var hands in _inputs)
        {
            hands
                .ReplaceSteerInput(reader.SteerInput)
                .ReplaceThrottleInput(reader.ThrottleInput)
                .ReplaceBrakeInput(reader.BrakeInput)
                .ReplaceHandbrakeInput(reader.HandbrakeInput);
            hands.isGearShiftDownClicked = reader.IsGearShiftDownClicked;
            hands.isGearShiftUpClicked = reader.IsGearShiftUpClicked;
            // Only the flag has the dead zone: at 0.05 it is false, yet SteerInput keeps 0.05.
            hands.isHasSteerInput = MathF.Abs(hands.SteerInput) > MinSteerInput;
        }
    }
}

public sealed class UpdateNoSteerInputDuration(InputContext input, ITimeService time) : IExecuteSystem
{
    private readonly Group<InputEntity> _inputs = input.GetGroup(InputMatcher.NoSteerInputDuration);

    public void Execute()
    {
        // After 1.5 s without steering, a frame of 0.02 s gives 1.52; steering sets it back to 0.
        foreach (var hands in _inputs)
            hands.ReplaceNoSteerInputDuration(hands.isHasSteerInput ? 0 : hands.NoSteerInputDuration + time.DeltaTime);
    }
}
