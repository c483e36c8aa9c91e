using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Hides the mouse pointer while the player drives, until the mouse moves. Menus show it again.</summary>
public sealed class PointerOnRoad : Component, IUpdate
{
    /// <summary>Seconds for which the pointer stays after the mouse has moved.</summary>
    private const float SecondsShown = 2;

    private IFullScreenUIService _screens = null!;
    private Vector2 _lastPosition;
    private float _restedFor = float.PositiveInfinity;

    public void SetDependencies(IFullScreenUIService screens) => _screens = screens;

    public void Update()
    {
        var input = Host.Input;
        _restedFor = input.Pointer != _lastPosition || input.PointerDown ? 0 : _restedFor + Host.Clock.UnscaledDeltaTime;
        _lastPosition = input.Pointer;
        // Only the road has no control that keys could press.
        Host.Display.IsPointerHidden = _restedFor > SecondsShown && Host.Ui.Focused == null && !_screens.ShowsResult();
    }

    protected override void OnEnabled() => (_lastPosition, _restedFor) = (Host.Input.Pointer, float.PositiveInfinity);

    protected override void OnDisabled() => Host.Display.IsPointerHidden = false;
}
