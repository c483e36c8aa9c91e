/*
 * Turns on/off keys into gradual input and combines them with the pad's analogue axes. Read moves
 * the stored key values by the time passed, so it should be called once per frame; a second call
 * would make them rise twice as fast. The properties combine these values with the state of the
 * pad at the moment they are read.
 */
using Slipline.Engine.Input;

namespace Slipline.Game.Driving;

/// <summary>
/// Reads the driving keys and the pad. A key rises to full input gradually, like the touch buttons; sticks and triggers are
/// read directly.
/// </summary>
public sealed class DriverKeys(InputState input)
{
    private const float RisePerSecond = 10;
    private const float FallPerSecond = 10;
    /// <summary>
    /// Full steering takes about 0.17 s to build up and 0.11 s to fade; the pedals take 0.1 s each
    /// way.
    /// </summary>
    private const float SteerRisePerSecond = 6;
    private const float SteerFallPerSecond = 9;
    private const float StickDeadZone = 0.12f;

    private float _throttle;
    private float _brake;
    private float _handbrake;
    private float _left;
    private float _right;

    /// <summary>
    /// The stronger of key and trigger counts; they do not add up.
    /// </summary>
    public float Throttle => MathF.Max(_throttle, input.Axis(PadAxis.RightTrigger));
    public float Brake => MathF.Max(_brake, input.Axis(PadAxis.LeftTrigger));
    public float Handbrake => _handbrake;
    public float Steer => _right - _left;
    public bool IsGearUpPressed =>
        input.WasPressed(Key.LeftShift) || input.WasPressed(Key.RightShift) || input.WasPressed(PadButton.RightBumper);
    public bool IsGearDownPressed =>
        input.WasPressed(Key.LeftControl) || input.WasPressed(Key.RightControl) || input.WasPressed(PadButton.LeftBumper);

    /// <summary>The response grows with the deflection, so that small movements make small corrections.</summary>
    public float Stick
    {
        get
        {
            var push = input.Axis(PadAxis.LeftX);
            // Rescaled so that input starts from zero at the edge of the dead zone instead of
            // jumping. A push of 0.56 gives 0.44 / 0.88 = 0.5, and the power below makes that
            // about 0.35.
            var beyond = MathF.Max(0, MathF.Abs(push) - StickDeadZone) / (1 - StickDeadZone);
            return MathF.Sign(push) * MathF.Pow(beyond, 1.5f);
        }
    }

    public void Read(float seconds)
    {
        _throttle = Ramp(_throttle, IsDown(Key.Up, Key.W), seconds);
        _brake = Ramp(_brake, IsDown(Key.Down, Key.S), seconds);
        _handbrake = Ramp(_handbrake, input.IsDown(Key.Space) || input.IsDown(PadButton.South), seconds);
        // Each side has its own ramp, so a change of direction blends: 0.1 s after going from full
        // left to right, left is 0.1 and right 0.6, which steers 0.5 to the right.
        _left = Ramp(_left, IsDown(Key.Left, Key.A) || input.IsDown(PadButton.Left), seconds, SteerRisePerSecond, SteerFallPerSecond);
        _right = Ramp(_right, IsDown(Key.Right, Key.D) || input.IsDown(PadButton.Right), seconds, SteerRisePerSecond, SteerFallPerSecond);
    }

    /// <summary>
    /// Drops the key values at once, without the usual fall. A key still held rises again from zero
    /// on the next Read.
    /// </summary>
    public void Release() => _throttle = _brake = _handbrake = _left = _right = 0;

    private bool IsDown(Key one, Key other) => input.IsDown(one) || input.IsDown(other);

    /// <summary>
    /// Both rates are positive; the fall is negated here. The clamp stops at the ends: 0.95 held
    /// for 0.02 s at 10 per second gives 1, not 1.15.
    /// </summary>
    private static float Ramp(float value, bool isDown, float seconds, float rise = RisePerSecond, float fall = FallPerSecond) =>
        Math.Clamp(value + seconds * (isDown ? rise : -fall), 0, 1);
}
