using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Entrance animations for parts of a screen. Each adds a track to the screen's timeline.</summary>
internal static class ShowAnimations
{
    private const float Seconds = 0.32f;

    public static Timeline NewTimeline(this UiComponent owner) => owner.SceneObject.Add(new Timeline());

    /// <summary>Fades the part in from invisible.</summary>
    public static Timeline Fades(this Timeline timeline, UiComponent part, float at = 0, float seconds = Seconds)
    {
        var group = GroupOf(part);
        timeline.Track<float>(alpha => group.Alpha = alpha).Key(0, 0).Key(at, 0).Key(at + seconds, 1, Ease.SineOut);
        return timeline;
    }

    /// <summary>Fades the part in while it rises a little.</summary>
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

    /// <summary>Fades the part in while it shrinks to its size, like a stamp.</summary>
    public static Timeline Lands(this Timeline timeline, UiComponent part, float at = 0, float from = 1.5f)
    {
        timeline
            .Track<float>(scale => part.Transform.LocalScale = new Vector3(scale))
            .Key(0, from)
            .Key(at, from)
            .Key(at + Seconds, 1, Ease.CubicOut);
        return timeline.Fades(part, at, Seconds * 0.6f);
    }

    /// <summary>Hides the part until another timeline brings it in.</summary>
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
