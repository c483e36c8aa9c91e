using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>How parts of a screen come in. Each motion adds a track to the screen's timeline.</summary>
internal static class ShowAnimations
{
    private const float Seconds = 0.32f;

    public static Timeline NewTimeline(this UiComponent owner) => owner.SceneObject.Add(new Timeline());

    /// <summary>Lets the whole part fade in. It begins invisible.</summary>
    public static Timeline Fades(this Timeline timeline, UiComponent part, float at = 0, float seconds = Seconds)
    {
        var group = GroupOf(part);
        timeline.Track<float>(alpha => group.Alpha = alpha).Key(0, 0).Key(at, 0).Key(at + seconds, 1, Ease.SineOut);
        return timeline;
    }

    /// <summary>Fades in and comes the last bit of its way from below.</summary>
    public static Timeline Rises(this Timeline timeline, UiComponent part, float at = 0, float way = 46)
    {
        var home = part.RectTransform.AnchoredPosition;
        timeline
            .Track<float>(down => part.RectTransform.AnchoredPosition = home with { Y = home.Y - down })
            .Key(0, way)
            .Key(at, way)
            .Key(at + Seconds * 1.3f, 0, Ease.CubicOut);
        return timeline.Fades(part, at);
    }

    /// <summary>Falls into its place from above the picture, as a stamp does.</summary>
    public static Timeline Lands(this Timeline timeline, UiComponent part, float at = 0, float from = 1.5f)
    {
        timeline
            .Track<float>(scale => part.Transform.LocalScale = new Vector3(scale))
            .Key(0, from)
            .Key(at, from)
            .Key(at + Seconds, 1, Ease.CubicOut);
        return timeline.Fades(part, at, Seconds * 0.6f);
    }

    /// <summary>Not there yet: another timeline brings it in.</summary>
    public static Timeline Hides(this Timeline timeline, UiComponent part)
    {
        var group = GroupOf(part);
        timeline.Track<float>(alpha => group.Alpha = alpha).Key(0, 0);
        return timeline;
    }

    public static Timeline FadesOut(this Timeline timeline, UiComponent part, float at, float seconds = Seconds)
    {
        var group = GroupOf(part);
        timeline.Track<float>(alpha => group.Alpha = alpha).Key(0, 1).Key(at, 1).Key(at + seconds, 0, Ease.SineIn);
        return timeline;
    }

    private static CanvasGroup GroupOf(UiComponent part) => part.SceneObject.Get<CanvasGroup>() ?? part.SceneObject.Add(new CanvasGroup());
}
