/*
 * Builds tweens from a getter, a setter, an end value and a duration in seconds, and ties each to
 * the scene object of its element with For. The methods only return the tween, so the caller must
 * hand it on for anything to move.
 */
using Slipline.Engine.Motion;

namespace Slipline.Engine.Ui;

/// <summary>Tweens for UI elements. They start when <see cref="Tweens.Play"/> gets them.</summary>
public static class UiMotions
{
    public static Tween FadeTo(this CanvasGroup group, float alpha, float seconds) =>
        Tween.To(() => group.Alpha, v => group.Alpha = v, alpha, seconds).For(group.SceneObject);

    /// <summary>
    /// Takes the current colour at each write and replaces only its alpha, whereas ColorTo writes
    /// all four channels.
    /// </summary>
    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) =>
        Tween.To(() => graphic.Color.A, v => graphic.Color = graphic.Color.WithAlpha(v), alpha, seconds).For(graphic.SceneObject);

    public static Tween ColorTo(this Graphic graphic, Color color, float seconds) =>
        Tween.To(() => graphic.Color, v => graphic.Color = v, color, seconds).For(graphic.SceneObject);

    public static Tween MoveTo(this RectTransform rect, Vector2 anchoredPosition, float seconds) =>
        Tween.To(() => rect.AnchoredPosition, v => rect.AnchoredPosition = v, anchoredPosition, seconds).For(rect.SceneObject);

    /// <summary>
    /// Keeps the Y found at each write, so it can run beside MoveToY; MoveTo sets both axes and
    /// would compete with either.
    /// </summary>
    public static Tween MoveToX(this RectTransform rect, float x, float seconds) =>
        Tween
            .To(() => rect.AnchoredPosition.X, v => rect.AnchoredPosition = rect.AnchoredPosition with { X = v }, x, seconds)
            .For(rect.SceneObject);

    public static Tween MoveToY(this RectTransform rect, float y, float seconds) =>
        Tween
            .To(() => rect.AnchoredPosition.Y, v => rect.AnchoredPosition = rect.AnchoredPosition with { Y = v }, y, seconds)
            .For(rect.SceneObject);
}
