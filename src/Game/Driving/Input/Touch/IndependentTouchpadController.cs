/*
 * Follows one finger across updates and writes its movement to MouseOrbitDelta, or zero when there
 * is none. The last touch point is kept in _finger, which FindFinger reads to recognise the same
 * finger before Update replaces it.
 */
namespace Slipline.Game.Driving;

/// <summary>Rotates the race camera with a finger that touched down outside the controls, while other fingers drive.</summary>
public sealed class IndependentTouchpadController : Component, IUpdate
{
    private IInput _input = null!;
    private TouchPoint? _finger;

    public void SetDependencies(IInput input) => _input = input;

    public void Update()
    {
        var before = _finger;
        _finger = FindFinger();
        // A finger that has just landed has no earlier position to compare. Moving from (100, 200)
        // to (110, 190) gives (10, 10), since screen y grows downwards.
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
            // A new touch is taken only if no finger was followed in the previous update, and a
            // finger already down is never adopted later.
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
