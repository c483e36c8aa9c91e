/*
 * Plays the interface animations on a canvas and looks at their elements before, during and after
 * the run. ScreenFixture supplies the canvas and the host: RunFrames stops in the middle of an
 * animation, while Run carries its task to the end. Several tests set the time scale to 0, as in a
 * pause, so an animation that followed game time would stand still there.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Ui;

public class AnimationTests : ScreenFixture
{
    private T Add<T>(T component)
        where T : Component => new SceneObject("element", Canvas.SceneObject, new RectTransform()).Add(component);

    [Fact]
    public void A_fade_runs_in_a_pause_and_lets_clicks_through_meanwhile()
    {
        Host.Clock.TimeScale = 0;
        var group = Add(new CanvasGroup());
        var fade = new FadeUIAnimation(group, 0, 1, 0.2f);
        var play = fade.PlayAsync();
        Host.RunFrames(5);
        // The range is wide because only being under way matters here. Input stays open until the
        // fade has ended.
        Assert.InRange(group.Alpha, 0.1f, 0.9f);
        Assert.False(group.BlocksInput);
        Host.Run(play);
        Assert.True(group is { Alpha: 1, BlocksInput: true });

        play = fade.PlayAsync();
        Host.RunFrames(3);
        var alpha = group.Alpha;
        // Stopping has to end the pending task as well, or the wait for it would not finish. Alpha
        // stays where it was, and the group blocks input again.
        fade.KillAnimation();
        Host.Run(play);
        Host.RunFrames(3);
        Assert.Equal(alpha, group.Alpha);
        Assert.True(group.BlocksInput);
    }

    [Fact]
    public void A_composite_plays_the_chosen_timeline_at_its_speed()
    {
        var (first, second) = (0f, 0f);
        var slow = Add(new Timeline());
        slow.Track<float>(v => first = v).Key(0, 0).Key(1, 1);
        // Hold keeps the last value, so second can still be read as 1 after the end.
        var chosen = Add(new Timeline { AtEnd = TimelineEnd.Hold });
        chosen.Track<float>(v => second = v).Key(0, 0).Key(1, 1);
        var animation = new CompositeTimelineUIAnimation(slow, chosen) { PlaybackSpeed = 2 };
        // Index 5 lies beyond the two timelines; the second one is played and the first is not
        // touched.
        animation.SetAnimationIndex(5);
        var before = Host.Clock.RealTime;
        Host.Run(animation.PlayAsync());
        Assert.Equal((0f, 1f), (first, second));
        // One second of keys at speed 2 takes about 0.5 s.
        Assert.InRange(Host.Clock.RealTime - before, 0.45f, 0.6f);
    }

    [Theory]
    [InlineData(BackgroundAnimationType.Fade, 0)]
    [InlineData(BackgroundAnimationType.InstantShow, 1)]
    public void A_finish_screen_can_come_in_step_by_step(BackgroundAnimationType background, float alphaAtFirst)
    {
        Host.Clock.TimeScale = 0;
        var (fade, reason, rewards) = (Add(new CanvasGroup()), Add(new CanvasGroup()).RectTransform, Add(new CanvasGroup()).RectTransform);
        var animation = new FinishScreenAnimation(
            new(
                new FadeAnimationConfigEntity
                {
                    CanvasGroup = fade,
                    To = 1,
                    Duration = 0.1f,
                },
                new MoveAnimationConfigEntity
                {
                    Transform = reason,
                    From = new Vector2(0, 500),
                    Duration = 0.1f,
                },
                new ScaleAnimationConfigEntity
                {
                    Transform = rewards,
                    To = Vector3.One,
                    Duration = 0.1f,
                }
            )
        );
        animation.SetBackgroundAnimationType(background);
        var play = animation.PlayAsync();
        // No frame has run yet, so PlayAsync itself must put the elements at their start.
        // Otherwise they would be seen at their final place for a moment. The background type
        // changes only the first alpha, 0 for a fade and 1 for an instant show.
        Assert.Equal((alphaAtFirst, 500, 0), (fade.Alpha, reason.AnchoredPosition.Y, rewards.LocalScale.X));
        Host.Run(play);
        Assert.Equal((1, 0, 1), (fade.Alpha, reason.AnchoredPosition.Y, rewards.LocalScale.X));

        var buttons = new FinishScreenButtonsAnimation(
            new(
                new MoveAnimationConfigEntity
                {
                    Transform = reason,
                    From = new Vector2(0, -90),
                    Duration = 0.1f,
                }
            )
        );
        // Hiding takes effect at once, with no frame in between, by moving the buttons to the From
        // position.
        buttons.HideButtons();
        Assert.Equal(-90, reason.AnchoredPosition.Y);
        Host.Run(buttons.ShowButtonsAsync());
        Assert.Equal(0, reason.AnchoredPosition.Y);
    }

    [Fact]
    public void A_button_that_shakes_repeatedly_returns_to_its_position()
    {
        Host.Clock.TimeScale = 0;
        var button = Add(new ExtendedButton());
        button.RectTransform.AnchoredPosition = new Vector2(50, 7);
        // Each shake begins while the one before is still running and the button is off its place.
        // If a shake took the current position as its resting place, the button would end up away
        // from (50, 7).
        for (var i = 0; i < 3; i++)
        {
            button.Shake();
            Host.RunFrames(3);
            Assert.NotEqual(50, button.RectTransform.AnchoredPosition.X);
        }
        Host.RunFrames(20);
        Assert.Equal(new Vector2(50, 7), button.RectTransform.AnchoredPosition);
    }
}
