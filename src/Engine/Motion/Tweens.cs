namespace Slipline.Engine.Motion;

/// <summary>The running tweens. They advance once a frame, after the updates and the resumed waits.</summary>
public sealed class Tweens(GameHost host)
{
    private readonly List<Tween> _running = [];

    /// <summary>Starts a tween. It moves from this frame on.</summary>
    public T Play<T>(T tween)
        where T : Tween
    {
        _running.Add(tween);
        return tween;
    }

    internal void Advance(FrameClock clock)
    {
        // Tweens that are started by a finished one begin with the next frame.
        var count = _running.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                _running[i].Advance(clock);
            }
            catch (Exception e)
            {
                _running[i].Kill();
                host.Report("A tween", e);
            }
        }
        _running.RemoveAll(static tween => tween.IsOver);
    }
}
