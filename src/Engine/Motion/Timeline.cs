namespace Slipline.Engine.Motion;

/// <summary>What a timeline does at its end.</summary>
public enum TimelineEnd
{
    Stop,
    Hold,
    Loop,
}

/// <summary>
/// An animation of several values by keyed tracks. It runs on real time, so that it also ends while the game is paused,
/// unless <see cref="GameTime"/> is set. It stops at its end, and when its object is deactivated.
/// </summary>
public sealed class Timeline : Component, IUpdate
{
    private readonly List<ITimelineTrack> _tracks = [];
    private TaskCompletionSource? _ended;
    private float _length;

    public IReadOnlyList<ITimelineTrack> Tracks => _tracks;

    /// <summary>Length in seconds: that of the longest track, unless set longer.</summary>
    public float Length
    {
        get
        {
            var length = _length;
            foreach (var track in _tracks)
                length = Math.Max(length, track.Length);
            return length;
        }
        set => _length = value;
    }

    public float Time { get; set; }
    public float Speed { get; set; } = 1;
    public TimelineEnd AtEnd { get; set; }
    public bool GameTime { get; set; }
    public bool IsPlaying { get; private set; }

    /// <summary>Ends when the timeline stops playing.</summary>
    public Task Ended => IsPlaying ? (_ended ??= new TaskCompletionSource()).Task : Task.CompletedTask;

    public T Add<T>(T track)
        where T : ITimelineTrack
    {
        _tracks.Add(track);
        return track;
    }

    /// <summary>Adds a track that animates one value. Add its keys to the result.</summary>
    public KeyTrack<T> Track<T>(Action<T> write) => Add(new KeyTrack<T>(write));

    /// <summary>Calls an action whenever the timeline passes a time.</summary>
    public void Call(float at, Action action) => Add(new CueTrack(at, action));

    /// <summary>Continues from <see cref="Time"/>.</summary>
    public void Play() => IsPlaying = IsLive;

    /// <summary>Applies the first frame at once and plays to the end.</summary>
    public void Restart(float speed = 1)
    {
        Speed = speed;
        Time = 0;
        Play();
        Evaluate();
    }

    /// <summary>As <see cref="Restart"/>, for callers that await the end.</summary>
    public Task PlayFromStart(float speed = 1)
    {
        Restart(speed);
        return Ended;
    }

    /// <summary>Applies all tracks at <see cref="Time"/>, playing or not.</summary>
    public void Evaluate()
    {
        foreach (var track in _tracks)
            track.Show(Time);
    }

    public void ShowEnd()
    {
        Time = Length;
        Evaluate();
        Stop();
    }

    /// <summary>Stops, and leaves all values as they are.</summary>
    public void Stop()
    {
        IsPlaying = false;
        foreach (var track in _tracks)
            track.Stopped();
        var ended = _ended;
        _ended = null;
        ended?.TrySetResult();
    }

    public void Update()
    {
        if (!IsPlaying)
            return;
        try
        {
            Advance();
        }
        catch
        {
            // Complete the task, or its awaiter would wait for ever.
            Stop();
            throw;
        }
    }

    protected override void OnDisabled() => Stop();

    private void Advance()
    {
        var (from, length) = (Time, Length);
        Time = from + Speed * (GameTime ? Host.Clock.DeltaTime : Host.Clock.UnscaledDeltaTime);
        var over = Time >= length;
        if (over && AtEnd == TimelineEnd.Loop && length > 0)
            Time %= length;
        else if (over)
            Time = length;
        Evaluate();
        foreach (var track in _tracks)
            track.PlayedOver(from, over ? length : Time);
        if (over && AtEnd == TimelineEnd.Stop)
            Stop();
    }
}
