/*
 * Plays tweens on a game host and checks the values they write as frames pass. Most tests animate
 * the one field _value through To, and Run feeds the host short frames. Together they cover
 * timing, the ways a tween can end, sequences, endless motion, paths and failures. The default
 * Report throws, so an unexpected failure in a motion fails its test.
 */
using Slipline.Engine.Motion;

namespace Slipline.Engine.Tests.Motion;

public class TweenTests
{
    private readonly GameHost _host = new() { Report = (where, e) => throw new InvalidOperationException(where, e) };
    private float _value = 1;

    private Tween To(float target, float seconds) => Tween.To(() => _value, v => _value = v, target, seconds);

    private void Run(float seconds)
    {
        // Frames last at most 0.05 seconds. The small margin ignores what rounding leaves over.
        for (var left = seconds; left > 0.0001f; left -= 0.05f)
            _host.Frame(Math.Min(left, 0.05f));
    }

    [Fact]
    public void Goes_from_the_present_value_to_exactly_the_target()
    {
        var tween = _host.Tweens.Play(To(3, 0.2f));
        Run(0.1f);
        Assert.Equal(1 + 2 * 0.75f, _value, 4); // quadratic, slowing down
        Run(0.15f);
        // The frames overrun the duration of 0.2, and the comparison is exact: the end must be the
        // target itself and not a rounded sum.
        Assert.Equal(3, _value);
        Assert.True(tween.IsOver);

        // Without a duration the target is reached in the next frame, even if that frame has no
        // length.
        _host.Tweens.Play(To(0.1f, 0));
        _host.Frame(0);
        Assert.Equal(0.1f, _value);
    }

    [Fact]
    public void Real_time_goes_on_while_game_time_stands()
    {
        _host.Clock.TimeScale = 0;
        var scaled = 0f;
        _host.Tweens.Play(To(2, 0.2f));
        _host.Tweens.Play(Tween.Between(0f, 1f, 0.2f, v => scaled = v).InGameTime());
        Run(0.3f);
        Assert.Equal((2, 0), (_value, scaled));
    }

    [Fact]
    public async Task A_kill_leaves_the_value_and_ends_the_wait_normally_a_jump_goes_to_the_end()
    {
        var done = 0;
        using var cancel = new CancellationTokenSource();
        var killed = _host.Tweens.Play(To(2, 1).Eased(Ease.Linear).WhenDone(() => done++));
        var cancelled = _host.Tweens.Play(To(2, 1).Until(cancel.Token));
        Run(0.5f);
        killed.Kill();
        cancel.Cancel();
        // Taken after both ends, so any later write by either tween would show.
        var stood = _value;
        Run(0.5f);
        // The waits end normally and not as cancelled, so a flow that awaits a tween needs no
        // handling for a kill. WhenDone is not called.
        Assert.True(killed.Ended.IsCompletedSuccessfully && cancelled.Ended.IsCompletedSuccessfully);
        Assert.Equal((stood, 0), (_value, done));

        var completed = _host.Tweens.Play(To(9, 1).After(3).WhenDone(() => done++));
        // Skips the delay of 3 as well as the motion, and WhenDone runs before Complete returns.
        completed.Complete();
        Assert.Equal((9, 1), (_value, done));
        await completed;
    }

    [Fact]
    public void A_sequence_plays_its_parts_in_order_round_after_round()
    {
        var calls = 0;
        var other = 0f;
        // One round lasts 0.4 seconds: 0.1 up, 0.2 down with the other value running beside its
        // first half, and 0.1 of waiting. Three rounds take 1.2.
        _host.Tweens.Play(
            Tween
                .Sequence()
                .Then(To(2, 0.1f).Eased(Ease.Linear))
                .Call(() => calls++)
                .Then(To(0, 0.2f).Eased(Ease.Linear))
                .Together(Tween.Between(0f, 8f, 0.1f, v => other = v))
                .Wait(0.1f)
                .Repeat(3)
        );
        Run(0.05f);
        Assert.Equal((1.5f, 0), (_value, calls));
        // At 0.2 seconds the way down is half done, so the value is 1, and the shorter companion
        // has reached its 8.
        Run(0.15f);
        Assert.Equal((1, 1, 8), (_value, calls, other));
        Run(0.25f); // the second round begins again where the first one did
        // At 0.45 seconds the second round is 0.05 old. Its call has not come yet, and the
        // companion is back at its start.
        Assert.Equal((1.5f, 1, 0), (MathF.Round(_value, 3), calls, other));
        Run(1);
        Assert.Equal((0, 3), (_value, calls));
    }

    [Fact]
    public void Endless_motion_returns_and_ends_with_its_object()
    {
        var item = new SceneObject("pulsing");
        _host.Scenes.Active.Add(item);
        // The duration of 1 covers both ways, so the scale peaks at every half second and is back
        // at 1 on every full one.
        var pulse = _host.Tweens.Play(Tween.Scale(item.Transform, 2, 1).Eased(Ease.Linear).ThereAndBack().Repeat());
        Run(10.5f);
        Assert.Equal(2, item.Transform.LocalScale.X, 2);
        Run(0.5f);
        Assert.Equal(1, item.Transform.LocalScale.X, 2);
        item.DestroyNow();
        Run(0.05f);
        Assert.True(pulse.IsOver);
    }

    [Fact]
    public void A_path_is_travelled_at_a_steady_pace_through_its_points()
    {
        // The points lie about 3.2 and 9.5 apart, so giving each stretch the same share of time
        // would make the pace uneven.
        var path = new SmoothPath([new(0, 0, 0), new(1, 3, 0), new(10, 0, 0)]);
        var steps = Enumerable.Range(0, 20).Select(i => Vector3.Distance(path.At(i / 20f), path.At((i + 1) / 20f))).ToArray();
        Assert.All(steps, step => Assert.InRange(step, path.Length / 20 * 0.9f, path.Length / 20 * 1.1f));
        Assert.Equal(new Vector3(10, 0, 0), path.At(1));
        // Samples closely enough that one must fall near the middle point if the path passes
        // through it.
        Assert.Contains(Enumerable.Range(0, 1000), i => Vector3.Distance(path.At(i / 1000f), new(1, 3, 0)) < 0.02f);
    }

    [Fact]
    public void A_failing_motion_is_reported_and_ends_alone()
    {
        var failures = 0;
        // Replaces the throwing handler, so that the failure is counted and the frames go on.
        _host.Report = (_, _) => failures++;
        var broken = _host.Tweens.Play(Tween.Between(0f, 1f, 1, _ => throw new InvalidOperationException()));
        _host.Tweens.Play(To(2, 0.1f));
        Run(0.2f);
        // One failure over several frames shows that the broken tween is not called again, while
        // the other reaches its target.
        Assert.Equal((1, 2), (failures, _value));
        Assert.True(broken.Ended.IsCompletedSuccessfully);
    }
}
