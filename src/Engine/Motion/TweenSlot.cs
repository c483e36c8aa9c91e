namespace Slipline.Engine.Motion;

/// <summary>
/// Holds the one running tween of a value. Killing a tween resumes its awaiting caller at once, which may start the next
/// tween, so the slot is updated before the old tween is killed.
/// </summary>
public sealed class TweenSlot
{
    private Tween? _current;

    public bool IsRunning => _current is { IsOver: false };

    /// <summary>Kills the tween in the slot and keeps this playing one. The task ends with the new tween.</summary>
    public Task Replace(Tween tween)
    {
        var old = _current;
        _current = tween;
        old?.Kill();
        return tween.Ended;
    }

    public void Kill()
    {
        var old = _current;
        _current = null;
        old?.Kill();
    }
}
