/*
 * Lets a screen use timelines as its show or hide animation. TimelineUIAnimation wraps one
 * timeline, and CompositeTimelineUIAnimation holds several such wrappers and forwards each call to
 * the chosen one.
 */
using Slipline.Engine.Motion;

namespace Slipline.Game.Ui;

public sealed class TimelineUIAnimation : UIAnimation
{
    private readonly Timeline? _director;

    public TimelineUIAnimation(Timeline? director)
    {
        _director = director;
        // A missing timeline is logged but not thrown: PlayAsync then ends at once, and the other
        // methods do nothing.
        if (director == null)
            Log.Error("TimelineUIAnimation: director is null");
        else if (director.AtEnd != TimelineEnd.Stop)
        {
            // Only a timeline that stops by itself ends a play.
            Log.Error(
                $"{director.SceneObject.Name}. Trying to create {nameof(TimelineUIAnimation)} with {nameof(Timeline)} that has mode {director.AtEnd}."
            );
            director.AtEnd = TimelineEnd.Stop;
        }
    }

    /// <summary>
    /// Read when a play starts, so a change does not reach a play that is already running.
    /// </summary>
    public float PlaybackSpeed { get; set; } = 1;

    public Task PlayAsync()
    {
        if (_director == null)
            return Task.CompletedTask;
        KillAnimation();
        return _director.PlayFromStart(PlaybackSpeed);
    }

    public void KillAnimation() => _director?.Stop();

    public void InstantPlay()
    {
        KillAnimation();
        _director?.ToLastFrame();
    }
}

/// <summary>Plays one of several timelines.</summary>
public sealed class CompositeTimelineUIAnimation : UIAnimation
{
    private readonly TimelineUIAnimation[] _animations;
    private TimelineUIAnimation _currentAnimation;

    public CompositeTimelineUIAnimation(params Timeline?[] directors)
    {
        // A null timeline still gets a wrapper, so the indexes match the order of the arguments.
        _animations = [.. directors.Select(static director => new TimelineUIAnimation(director))];
        // The first is the default until an index is set, so at least one argument is needed.
        _currentAnimation = _animations[0];
    }

    public float PlaybackSpeed
    {
        set
        {
            foreach (var animation in _animations)
                animation.PlaybackSpeed = value;
        }
    }

    /// <summary>
    /// The index is clamped: with two timelines, 5 picks the second. Choose before playing, as
    /// KillAnimation and InstantPlay reach only the current choice.
    /// </summary>
    public void SetAnimationIndex(int index) => _currentAnimation = _animations.GetElementWithClampedIndex(index);

    public Task PlayAsync() => _currentAnimation.PlayAsync();

    public void KillAnimation() => _currentAnimation.KillAnimation();

    public void InstantPlay() => _currentAnimation.InstantPlay();
}
