/*
 * Adds a refusal shake to a button: from its resting place it swings 20 units left, 20 right, 20
 * left and back, in 0.05 + 0.1 + 0.1 + 0.05 = 0.3 seconds.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>A button that can shake to refuse a press.</summary>
public class ExtendedButton : Button
{
    private const float ShakeReach = 20;
    private const float OuterSeconds = 0.05f;
    private const float InnerSeconds = 0.1f;

    private Tween? _shake;
    private float _shakePositionX;

    public void Shake()
    {
        if (!SceneObject.ActiveInHierarchy)
            return;
        Host.Ui.Refuse(this);
        // During a shake the current x is a displaced one, so the resting x saved earlier is kept.
        // With a rest of 100 and a press at 112, reading it again would make the button drift by
        // 12.
        if (_shake is { IsOver: false })
            _shake.Kill();
        else
            _shakePositionX = RectTransform.AnchoredPosition.X;
        RectTransform.SetAnchoredPositionX(_shakePositionX);
        // On real time: a pause must not leave the button displaced.
        _shake = Host.Tweens.Play(
            Tween
                .Sequence()
                .Then(Step(-ShakeReach, OuterSeconds))
                .Then(Step(ShakeReach, InnerSeconds))
                .Then(Step(-ShakeReach, InnerSeconds))
                .Then(Step(0, OuterSeconds))
        );
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A finished shake has already returned to rest. One that is cut off has to be put back by
        // hand.
        if (_shake is not { IsOver: false })
            return;
        _shake.Kill();
        RectTransform.SetAnchoredPositionX(_shakePositionX);
    }

    private Tween Step(float offset, float seconds) => RectTransform.MoveToX(_shakePositionX + offset, seconds).Eased(Ease.SineIn);
}
