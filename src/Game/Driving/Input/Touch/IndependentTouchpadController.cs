namespace Slipline.Game.Driving;

/// <summary>Turns the race camera by a finger that came down beside the controls, whatever the other fingers hold.</summary>
public sealed class IndependentTouchpadController : Component, IUpdate
{
    private IInput _input = null!;
    private TouchPoint? _finger;

    public void SetDependencies(IInput input) => _input = input;

    public void Update()
    {
        var before = _finger;
        _finger = FindFinger();
        _input.MouseOrbitDelta = (before, _finger) is ({ } from, { IsTouchStarted: false } to)
            ? (to.PixelPosition - from.PixelPosition) * new Vector2(1, -1)
            : Vector2.Zero;
    }

    protected override void OnDisabled() => (_finger, _input.MouseOrbitDelta) = (null, Vector2.Zero);

    private TouchPoint? FindFinger()
    {
        var touches = _input.TouchPoints;
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (
                touch.IsTouchStarted
                    ? _finger == null && !_input.IsTouchOverUI(touch.PixelPosition, out _)
                    : touch.TouchId == _finger?.TouchId
            )
                return touch;
        }
        return null;
    }
}
