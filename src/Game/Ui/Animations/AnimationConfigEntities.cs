/*
 * Plain settings for the steps that BaseScreenAnimator plays. Its prepare methods write the start
 * values to the element, and its animate methods read the end values, durations, delays and eases.
 * The animate methods don't read the start values, so these take effect only if the step is
 * prepared first.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

// One step of a screen's own animation each. Times are in seconds, positions are anchored positions.

public sealed class FadeAnimationConfigEntity
{
    public required CanvasGroup CanvasGroup { get; set; }
    /// <summary>
    /// Comes on top of the duration: a delay of 0.2 and a duration of 0.3 end the step after 0.5
    /// seconds.
    /// </summary>
    public float BeforeDelay { get; set; }
    public float From { get; set; }
    public float To { get; set; }
    public float Duration { get; set; }
    public Ease Ease { get; set; }
}

public sealed class MoveAnimationConfigEntity
{
    public required RectTransform Transform { get; set; }
    public float BeforeDelay { get; set; }
    public Vector2 From { get; set; }
    public Vector2 To { get; set; }
    public float Duration { get; set; }
    public Ease Ease { get; set; }
}

public sealed class ScaleAnimationConfigEntity
{
    public required RectTransform Transform { get; set; }
    public float BeforeDelay { get; set; }
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }
    public float Duration { get; set; }
    public Ease Ease { get; set; }
}

/// <summary>First the fade, then the move.</summary>
public sealed class FadeAndMoveYAnimationConfigEntity
{
    public required RectTransform Transform { get; set; }
    public required CanvasGroup CanvasGroup { get; set; }
    /// <summary>
    /// The fade runs from 0 to 1, so the step has no alpha settings.
    /// </summary>
    public float BeforeFadeDelay { get; set; }
    public float FadeDuration { get; set; }
    public Ease FadeEase { get; set; }

    /// <summary>From the end of the fade.</summary>
    public float BeforeMoveDelay { get; set; }
    /// <summary>
    /// Only the vertical position is set and animated.
    /// </summary>
    public float FromPositionY { get; set; }
    public float ToPositionY { get; set; }
    /// <summary>
    /// The four times add up: a fade of 0.3 after 0.1, then a move of 0.4 after 0.2, take 1 second.
    /// </summary>
    public float MoveDuration { get; set; }
    public Ease MoveEase { get; set; }
}

/// <summary>Fade and move together.</summary>
public sealed class FadeAndMove2DAnimationConfigEntity
{
    public required RectTransform Transform { get; set; }
    public required CanvasGroup CanvasGroup { get; set; }
    public float BeforeFadeDelay { get; set; }
    public float FadeDuration { get; set; }
    public Ease FadeEase { get; set; }

    /// <summary>From the start of the step.</summary>
    public float BeforeMoveDelay { get; set; }
    public Vector2 FromPosition { get; set; }
    public Vector2 ToPosition { get; set; }
    /// <summary>
    /// The longer half decides the length: a fade of 0.3 after 0.1 and a move of 0.4 after 0.2 take
    /// 0.6 seconds.
    /// </summary>
    public float MoveDuration { get; set; }
    public Ease MoveEase { get; set; }
}
