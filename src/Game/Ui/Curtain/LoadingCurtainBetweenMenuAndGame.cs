/*
 * A loading curtain with two styles, each with a timeline for showing and one for hiding. OnShown
 * applies the requested style and speed to both animations, so the later hide matches the show
 * without a parameter of its own.
 */
using Slipline.Engine.Motion;

namespace Slipline.Game.Ui;

/// <summary>Covers all screens, and blocks all input from its first frame.</summary>
public sealed class LoadingCurtainBetweenMenuAndGame
    : FullScreenUIBase,
        IFullScreenShowableWithParam<LoadingCurtainConfigEntity>,
        IFullScreenHideable
{
    public required SceneObject LoadingStatusHolder { get; init; }
    public required Timeline CurtainInAnimation { get; init; }
    public required Timeline FadeInAnimation { get; init; }
    public required Timeline CurtainOutAnimation { get; init; }
    public required Timeline FadeOutAnimation { get; init; }

    public void OnShown(LoadingCurtainConfigEntity param)
    {
        LoadingStatusHolder.SetActive(param.Param == LoadingCurtainParams.LoadingStatus);
        // The casts rely on both Create methods below returning a composite.
        foreach (var animation in new[] { (CompositeTimelineUIAnimation)ShowAnimation, (CompositeTimelineUIAnimation)HideAnimation })
        {
            // The type's number is the index into the timelines: 0 is the curtain, 1 the fade.
            // Both Create methods must therefore list them in this order.
            animation.SetAnimationIndex((int)param.Type);
            animation.PlaybackSpeed = param.PlaybackSpeed;
        }
    }

    public void OnHidden() { }

    protected override UIAnimation CreateShowAnimation() => new CompositeTimelineUIAnimation(CurtainInAnimation, FadeInAnimation);

    protected override UIAnimation CreateHideAnimation() => new CompositeTimelineUIAnimation(CurtainOutAnimation, FadeOutAnimation);
}
