/*
 * Plays a one-second timeline with one value track and one cue, and checks what it writes, when
 * its cue fires and when the returned task ends. The constructor puts it on an object in the
 * active scene, and Run then advances the host's frames. Any reported failure is thrown, so it
 * fails the test.
 */
using Slipline.Engine.Motion;

namespace Slipline.Engine.Tests.Motion;

public class TimelineTests
{
    private readonly GameHost _host = new() { Report = (where, e) => throw new InvalidOperationException(where, e) };
    private readonly Timeline _timeline = new();
    /// <summary>
    /// Starts at a value no key has, so that the 0 written on starting is noticed.
    /// </summary>
    private float _value = -1;
    private int _cues;

    public TimelineTests()
    {
        var item = new SceneObject("animated");
        item.Add(_timeline);
        _timeline.Track<float>(v => _value = v).Key(0, 0).Key(0.5f, 10, Ease.Linear).Key(1, 20, Ease.Linear);
        _timeline.Call(0.25f, () => _cues++);
        _host.Scenes.Active.Add(item);
    }

    private void Run(float seconds)
    {
        // Splits the time into frames of at most 0.05 seconds, the last one shorter if needed.
        for (var left = seconds; left > 0.0001f; left -= 0.05f)
            _host.Frame(Math.Min(left, 0.05f));
    }

    [Fact]
    public void Plays_to_its_end_while_the_game_is_paused_and_stops()
    {
        _host.Clock.TimeScale = 0;
        var ended = _timeline.PlayFromStart(speed: 2);
        Assert.Equal(0, _value);
        // At double speed 0.25 seconds lead to time 0.5, past the cue at 0.25 and onto the key
        // with 10.
        Run(0.25f);
        Assert.Equal((10, 1), (MathF.Round(_value, 3), _cues));
        Assert.False(ended.IsCompleted);
        Run(0.3f);
        Assert.Equal((20, 1), (_value, _cues));
        Assert.True(ended.IsCompletedSuccessfully && !_timeline.IsPlaying);

        // In game time the same timeline stands still, because the time scale is still 0.
        _timeline.GameTime = true;
        _timeline.PlayFromStart();
        Run(0.5f);
        Assert.Equal((0, true), (_value, _timeline.IsPlaying));
    }

    [Fact]
    public void Ends_where_it_is_when_its_object_is_switched_off()
    {
        var ended = _timeline.PlayFromStart();
        Run(0.25f);
        _timeline.SceneObject.SetActive(false);
        Assert.True(ended.IsCompletedSuccessfully);
        Assert.Equal(5, _value, 3);
        // Playing while the object is off returns a task that has already ended, so nobody waits
        // forever.
        Assert.True(_timeline.PlayFromStart().IsCompleted);
    }

    [Fact]
    public void Jumps_to_its_end_without_playing_over_what_lies_between()
    {
        var ended = _timeline.PlayFromStart();
        _timeline.ShowEnd();
        // The cue count of 0 shows that the jump skips the cue.
        Assert.Equal((20, 0, false), (_value, _cues, _timeline.IsPlaying));
        Assert.True(ended.IsCompleted);
    }
}
