/*
 * Moves an element about while a value keeps changing. SetValueChanged only stores the latest
 * answer; Update turns it into a strength that grows or fades over time, so the shake has no hard
 * start or stop. The dummy fills the same place without any motion.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Scoring;

/// <summary>Shakes an element while a value changes.</summary>
public abstract class ShakeAnimatorOnChangeBase : UiComponent
{
    public abstract void ResetAnimation();
    public abstract void SetValueChanged(bool isChanged);
}

public sealed class DummyShakeAnimatorOnChange : ShakeAnimatorOnChangeBase
{
    public override void ResetAnimation() { }

    public override void SetValueChanged(bool isChanged) { }
}

public sealed class ShakeAnimatorOnChange : ShakeAnimatorOnChangeBase, IUpdate
{
    private ITimeService _time = null!;
    private bool _isChanging;
    private float _shakeMagnitude01;

    public required RectTransform Target { get; init; }
    public required float DurationToStartShake { get; init; }
    public required float DurationToStopShake { get; init; }
    public required float Magnitude { get; init; }
    public required float Frequency { get; init; }

    public void SetDependencies(ITimeService time) => _time = time;

    public override void SetValueChanged(bool isChanged) => _isChanging = isChanged;

    public override void ResetAnimation()
    {
        _shakeMagnitude01 = 0;
        Target.AnchoredPosition = Vector2.Zero;
    }

    public void Update()
    {
        // The minus sign makes the strength fall when nothing changes. With a start duration of
        // 0.5 and a frame of 0.1 seconds it grows by 0.2, so it is full after five frames.
        _shakeMagnitude01 = Math.Clamp(
            _shakeMagnitude01 + _time.DeltaTime / (_isChanging ? DurationToStartShake : -DurationToStopShake),
            0,
            1
        );
        var (reach, at) = (_shakeMagnitude01 * Magnitude, _time.Time * Frequency);
        // Swapped arguments give the two axes different samples. A sample of 0.5 means no offset,
        // and at strength 0 the target rests at its zero position.
        Target.AnchoredPosition = new Vector2(Noise.At(at, 0) - 0.5f, Noise.At(0, at) - 0.5f) * reach;
    }
}
