namespace Slipline.Engine.Motion;

/// <summary>Several tweens on one time line, in sequence or in parallel. It is delayed, repeated and awaited like a single tween.</summary>
public sealed class TweenSequence : Tween
{
    private readonly List<(float At, Tween Tween)> _parts = [];
    private readonly List<(float At, Action Action)> _cues = [];
    private float _lastStart;
    private float _shown = -1;

    internal TweenSequence()
        : base(0) => Eased(Ease.Linear);

    /// <summary>Starts a tween after all others so far.</summary>
    public TweenSequence Then(Tween next) => Insert(Seconds, next);

    /// <summary>Starts a tween together with the one added last.</summary>
    public TweenSequence Together(Tween next) => Insert(_lastStart, next);

    public TweenSequence Wait(float seconds)
    {
        Seconds += seconds;
        return this;
    }

    /// <summary>Calls an action after all tweens so far, once per round.</summary>
    public TweenSequence Call(Action action)
    {
        _cues.Add((Seconds, action));
        return this;
    }

    public TweenSequence Insert(float at, Tween part)
    {
        if (float.IsInfinity(part.TotalSeconds))
            throw new ArgumentException("An endless motion cannot be part of a sequence.", nameof(part));
        _parts.Add((at, part));
        _lastStart = at;
        var end = at + part.TotalSeconds;
        if (part.Done is { } done)
            _cues.Add((end, done));
        Seconds = Math.Max(Seconds, end);
        return this;
    }

    private protected override void BeginAgain()
    {
        for (var i = _parts.Count - 1; i >= 0; i--)
            _parts[i].Tween.Seek(-1);
        _shown = -1;
    }

    private protected override void Show(float way)
    {
        var now = way * Seconds;
        var forward = now >= _shown;
        if (!forward)
        {
            for (var i = _parts.Count - 1; i >= 0; i--)
                if (_parts[i].At > now && _parts[i].At <= _shown)
                    _parts[i].Tween.Seek(-1);
        }
        foreach (var (at, part) in _parts)
        {
            var end = at + part.TotalSeconds;
            if (at > now || (forward && end < _shown))
                continue;
            if (now >= end)
                part.ShowEnd();
            else
                part.Seek(now - at);
        }
        var shown = _shown;
        _shown = now;
        if (!forward)
            return;
        foreach (var (at, action) in _cues)
            if (at > shown && at <= now)
                action();
    }
}
