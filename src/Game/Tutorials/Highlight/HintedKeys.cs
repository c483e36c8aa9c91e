using Slipline.Engine.Input;

namespace Slipline.Game.Tutorials;

/// <summary>Tells when the player tries the keys of a visible key hint. What was held before it came does not count.</summary>
/// <param name="axis">The pad's stick or trigger that does the same.</param>
public sealed class HintedKeys(Key[] keys, PadButton[] buttons, PadAxis? axis = null) : Component, IUpdate
{
    private const float PushedFrom = 0.5f;

    private bool _wasPushed;

    public Action? Tried { private get; set; }

    public void Update()
    {
        var isPushed = IsPushed();
        if ((isPushed && !_wasPushed) || keys.Any(Host.Input.WasPressed) || buttons.Any(Host.Input.WasPressed))
            Tried?.Invoke();
        _wasPushed = isPushed;
    }

    protected override void OnEnabled() => _wasPushed = IsPushed();

    private bool IsPushed() => axis is { } pushed && MathF.Abs(Host.Input.Axis(pushed)) > PushedFrom;
}
