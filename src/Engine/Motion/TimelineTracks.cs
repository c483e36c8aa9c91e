namespace Slipline.Engine.Motion;

public interface ITimelineTrack
{
    float Length { get; }

    /// <summary>Applies the track's value at a time.</summary>
    void Show(float time);

    /// <summary>Called when the timeline has played from one time to another.</summary>
    void PlayedOver(float from, float to) { }

    /// <summary>Called when the timeline stops playing.</summary>
    void Stopped() { }
}

/// <summary>Animates one value by keys. A key's ease applies to the segment before it.</summary>
public sealed class KeyTrack<T>(Action<T> write) : ITimelineTrack
{
    private readonly List<(float Time, T Value, Ease Ease)> _keys = [];

    public float Length => _keys.Count == 0 ? 0 : _keys[^1].Time;

    public KeyTrack<T> Key(float time, T value, Ease ease = Ease.QuadOut)
    {
        if (_keys.Count > 0 && time < _keys[^1].Time)
            throw new ArgumentException("The keys of a track are given in order.", nameof(time));
        _keys.Add((time, value, ease));
        return this;
    }

    public void Show(float time)
    {
        if (_keys.Count == 0)
            return;
        var next = 0;
        while (next < _keys.Count && _keys[next].Time <= time)
            next++;
        if (next == 0)
            write(_keys[0].Value);
        else if (next == _keys.Count)
            write(_keys[^1].Value);
        else
        {
            var (from, to) = (_keys[next - 1], _keys[next]);
            write(Blend<T>.Between(from.Value, to.Value, to.Ease.At((time - from.Time) / (to.Time - from.Time))));
        }
    }
}

internal sealed class CueTrack(float at, Action action) : ITimelineTrack
{
    public float Length => at;

    public void Show(float time) { }

    public void PlayedOver(float from, float to)
    {
        if (at > from && at <= to || at == 0 && from == 0 && to > 0)
            action();
    }
}
