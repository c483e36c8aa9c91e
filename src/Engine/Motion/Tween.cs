using System.Runtime.CompilerServices;

namespace Slipline.Engine.Motion;

/// <summary>
/// Animates a value to a target. It starts when <see cref="Tweens.Play"/> gets it, and reads its start value then. It runs
/// on real time, so that menus keep moving while the game is paused, unless <see cref="InGameTime"/> is called. Awaiting it
/// waits for its end; a kill or a cancellation also ends the wait, without an exception.
/// </summary>
public abstract partial class Tween(float seconds)
{
    public const int Endless = -1;

    private Ease _ease;
    private Curve? _easeCurve;
    private int _rounds = 1;
    private bool _thereAndBack;
    private bool _gameTime;
    private double _elapsed;
    private int _round = -1;
    private SceneObject? _owner;
    private CancellationToken _cancel;
    private TaskCompletionSource? _ended;

    /// <summary>Length of one round in seconds.</summary>
    public float Seconds { get; private protected set; } = Math.Max(0, seconds);

    /// <summary>Seconds from start to end, including the delay and all rounds.</summary>
    public float TotalSeconds => _rounds == Endless ? float.PositiveInfinity : Delay + Seconds * _rounds;

    public float Delay { get; private set; }
    public bool IsOver { get; private set; }

    internal Action? Done { get; private set; }

    public Tween Eased(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>Eases by a curve from (0, 0) to (1, 1).</summary>
    public Tween Eased(Curve ease)
    {
        _easeCurve = ease;
        return this;
    }

    public Tween After(float delay)
    {
        Delay = Math.Max(0, delay);
        return this;
    }

    public Tween Repeat(int rounds = Endless)
    {
        if (rounds == Endless && Seconds <= 0)
            throw new InvalidOperationException("A motion without length cannot be repeated for ever.");
        _rounds = rounds;
        return this;
    }

    /// <summary>Each round moves to the target in its first half and back in its second.</summary>
    public Tween ThereAndBack()
    {
        _thereAndBack = true;
        return this;
    }

    /// <summary>Follows the time scale, and so stops while the game is paused.</summary>
    public Tween InGameTime()
    {
        _gameTime = true;
        return this;
    }

    /// <summary>Kills the tween when the token is cancelled.</summary>
    public Tween Until(CancellationToken cancel)
    {
        _cancel = cancel;
        return this;
    }

    /// <summary>Kills the tween when the object is destroyed.</summary>
    public Tween For(SceneObject owner)
    {
        _owner = owner;
        return this;
    }

    /// <summary>Called when the target is reached, but not after a kill.</summary>
    public Tween WhenDone(Action action)
    {
        Done += action;
        return this;
    }

    /// <summary>Stops the tween and leaves the value as it is.</summary>
    public void Kill()
    {
        if (IsOver)
            return;
        IsOver = true;
        _ended?.TrySetResult();
    }

    /// <summary>Jumps to the end, or to the end of the current round if the rounds are endless.</summary>
    public void Complete()
    {
        if (IsOver)
            return;
        IsOver = true;
        ShowEnd();
        Done?.Invoke();
        _ended?.TrySetResult();
    }

    /// <summary>Ends with the tween, whether it was completed or killed.</summary>
    public Task Ended => IsOver ? Task.CompletedTask : (_ended ??= new TaskCompletionSource()).Task;

    public TaskAwaiter GetAwaiter() => Ended.GetAwaiter();

    /// <summary>Called once before the first change, to read the start value.</summary>
    private protected virtual void Begin() { }

    /// <summary>Called before each later round.</summary>
    private protected virtual void BeginAgain() { }

    /// <summary>Applies the value at this progress.</summary>
    private protected abstract void Show(float way);

    internal void Advance(FrameClock clock)
    {
        if (_cancel.IsCancellationRequested || _owner is { IsDestroyed: true })
            Kill();
        if (IsOver)
            return;
        _elapsed += _gameTime ? clock.DeltaTime : clock.UnscaledDeltaTime;
        if (_elapsed >= TotalSeconds)
            Complete();
        else
            Seek(_elapsed);
    }

    /// <summary>Applies the value at a time after the start, in seconds.</summary>
    internal void Seek(double elapsed)
    {
        if (elapsed < Delay)
        {
            if (_round >= 0)
                ShowShare(0);
            return;
        }
        var rounds = Seconds > 0 ? (elapsed - Delay) / Seconds : 0;
        if (_rounds != Endless && rounds >= _rounds)
        {
            ShowEnd();
            return;
        }
        EnterRound((int)rounds);
        ShowShare((float)(rounds - (int)rounds));
    }

    internal void ShowEnd()
    {
        EnterRound(_rounds == Endless ? Math.Max(0, _round) : _rounds - 1);
        ShowShare(1);
    }

    private void EnterRound(int round)
    {
        if (round == _round)
            return;
        if (_round < 0)
            Begin();
        else
        {
            if (round > _round)
                ShowShare(1);
            BeginAgain();
        }
        _round = round;
    }

    private void ShowShare(float share)
    {
        if (_thereAndBack)
            share = 1 - MathF.Abs(1 - 2 * share);
        Show(_easeCurve?.Evaluate(share) ?? _ease.At(share));
    }
}
