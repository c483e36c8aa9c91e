/*
 * Turns a finger's movement round the wheel's centre into Angle, and Angle into Input. ControlStep
 * looks for a touch held by Retainer, which this class only reads, so the touches must be retained
 * before the step. With a finger the wheel follows it; without one it runs back to zero.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>An on-screen steering wheel. It follows a finger round its centre and returns when released.</summary>
public sealed class SteeringWheelController : UiComponent
{
    private const float ResetDegreesPerSecond = 2000;

    /// <summary>Radius round the centre, in pixels, within which a finger's angle is ignored.</summary>
    private const float CenterDeadZoneRadius = 5;

    private ISteeringWheelInputSettings _settings = null!;
    private IInput _input = null!;
    private float _maximumAngle;
    private float _fingerAngle;

    public required TouchRetainer Retainer { get; init; }

    /// <summary>In degrees, positive to the right.</summary>
    public float Angle { get; private set; }

    public bool IsPressed { get; private set; }

    /// <summary>-1 to 1, rounded to hundredths.</summary>
    public float Input => Angle == 0 ? 0 : MathF.Round(Angle / _maximumAngle * 100) / 100;

    public void SetDependencies(ISteeringWheelInputSettings settings, IInput input) => (_settings, _input) = (settings, input);

    public void ControlStep(float seconds)
    {
        var wasPressed = IsPressed;
        IsPressed = FindFinger(out var finger);
        // The return keeps the sign and stops at zero: with frames of 0.02 s, 90 degrees becomes
        // 50, 10 and then 0.
        if (IsPressed)
            Follow(finger, wasPressed);
        else
            Angle = MathF.CopySign(MathF.Max(0, MathF.Abs(Angle) - ResetDegreesPerSecond * seconds), Angle);
        Transform.LocalEulerAngles = new Vector3(0, 0, -Angle);
    }

    protected override void OnEnabled()
    {
        // Read only here, so a new sensitivity takes effect when the wheel is next enabled.
        _maximumAngle = _settings.GetSavedSteeringWheelSensitivity();
        Release();
    }

    protected override void OnDisabled() => Release();

    private void Follow(Vector2 finger, bool wasPressed)
    {
        var way = finger - RectTransform.Canvas!.ToScreen(new Vector2(Transform.Position.X, Transform.Position.Y));
        // Measured clockwise from straight up, as screen y grows downwards: a finger above the
        // centre gives 0, one to the right gives 90.
        var angle = float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y));
        // Adds the change since the last step instead of taking the finger's angle, so that
        // gripping the rim at any point does not jerk the wheel. The first step of a grip
        // therefore only stores the angle.
        if (wasPressed && way.Length() > CenterDeadZoneRadius)
            Angle = Math.Clamp(Angle + Angles.Delta(_fingerAngle, angle), -_maximumAngle, _maximumAngle);
        // Stored inside the dead zone too, so that a finger crossing the centre does not add the
        // whole turn when it leaves.
        _fingerAngle = angle;
    }

    /// <summary>
    /// The first retained touch in the list wins, so a second finger on the wheel has no effect
    /// while that one stays.
    /// </summary>
    private bool FindFinger(out Vector2 position)
    {
        position = default;
        var touches = _input.TouchPoints;
        for (var i = 0; i < touches.Count; i++)
        {
            if (!Retainer.IsTouchRetained(touches[i].TouchId))
                continue;
            position = touches[i].PixelPosition;
            return true;
        }
        return false;
    }

    private void Release() => (Angle, IsPressed) = (0, false);
}
