/*
 * Moves Input towards 1 while pressed and towards 0 otherwise, at rates per second from
 * Torvik_Settings. SetIsPressing only notes the state, and the OnUpdate that follows applies it to
 * the colour and to Input.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>An on-screen pedal. Its input rises gradually while a finger is on it, so that a tap is a light press.</summary>
public sealed class PressButton : UiComponent
{
    private bool _isPressing;
    private bool _wasPressing;

    public required Graphic Graphics { get; init; }
    public required Color DefaultColor { get; init; }
    public required Color PressedColor { get; init; }

    /// <summary>0 to 1.</summary>
    public float Input { get; private set; }

    public void SetIsPressing(bool isPressing) => _isPressing = isPressing;

    public void OnUpdate(float seconds)
    {
        // A hidden pedal drops to 0 at once instead of fading, so it cannot keep acting on the
        // car.
        if (!SceneObject.ActiveInHierarchy)
        {
            Reset();
            return;
        }
        if (_isPressing != _wasPressing)
            Graphics.Color = _isPressing ? PressedColor : DefaultColor;
        _wasPressing = _isPressing;
        var settings = Torvik_Settings.Of(Host);
        // At a sensitivity of 4, a pressed frame of 0.1 s adds 0.4, so the third such frame stops
        // at 1.
        Input = Math.Clamp(Input + seconds * (_isPressing ? settings.UIButtonSensitivity : -settings.UIButtonGravity), 0, 1);
    }

    protected override void OnEnabled() => Reset();

    protected override void OnDisabled() => Reset();

    private void Reset()
    {
        Input = 0;
        _isPressing = _wasPressing = false;
        Graphics.Color = DefaultColor;
    }
}
