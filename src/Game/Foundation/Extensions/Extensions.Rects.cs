/*
 * Sets the size, colour, anchors and offsets of interface elements. Snap picks one of the SnapTo
 * methods from an enum value, and each of those passes a fixed point to the private Anchor method.
 * The size setters for images all end in SetSizeDelta. The other setters replace one component of
 * a vector and keep the rest.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;

namespace Slipline.Game.Foundation;

/// <summary>
/// The numeric values follow the order here and Center is the default, so add new members at the
/// end to keep stored numbers valid. Each member also needs a case in Snap.
/// </summary>
public enum RectTransformAnchorSnap
{
    Center,
    Top,
    Bottom,
    Left,
    Right,
    TopLeft,
    TopRight,
    BottomLeft,
    BottomRight,
}

public static partial class Extensions
{
    public static void SetSizeDelta(this Image image, Vector2 size) => image.RectTransform.SizeDelta = size;

    /// <summary>
    /// SizeDelta is a vector struct, so one component can't be assigned through the property; the
    /// whole vector is read, changed and written back.
    /// </summary>
    public static void SetSizeDeltaX(this Image image, float width) => image.SetSizeDelta(image.RectTransform.SizeDelta with { X = width });

    public static void SetSizeDeltaY(this Image image, float height) =>
        image.SetSizeDelta(image.RectTransform.SizeDelta with { Y = height });

    /// <summary>
    /// Replaces the alpha, and leaves red, green and blue to WithAlpha.
    /// </summary>
    public static void SetFade(this Image image, float fade) => image.Color = image.Color.WithAlpha(fade);

    /// <summary>
    /// An image without a sprite keeps its size.
    /// </summary>
    public static void SetSizeAsSprite(this Image image)
    {
        if (image.Sprite is { } sprite)
            image.SetSizeDelta(sprite.Size);
    }

    public static Sprite ToSprite(this Texture texture) => new(texture);

    /// <summary>
    /// Assigns anchors only, not offsets or position. A number cast to the enum without a matching
    /// member throws.
    /// </summary>
    public static RectTransform Snap(this RectTransform rect, RectTransformAnchorSnap snap) =>
        snap switch
        {
            RectTransformAnchorSnap.Center => rect.SnapToCenter(),
            RectTransformAnchorSnap.Top => rect.SnapToTop(),
            RectTransformAnchorSnap.Bottom => rect.SnapToBottom(),
            RectTransformAnchorSnap.Left => rect.SnapToLeft(),
            RectTransformAnchorSnap.Right => rect.SnapToRight(),
            RectTransformAnchorSnap.TopLeft => rect.SnapToTopLeft(),
            RectTransformAnchorSnap.TopRight => rect.SnapToTopRight(),
            RectTransformAnchorSnap.BottomLeft => rect.SnapToBottomLeft(),
            RectTransformAnchorSnap.BottomRight => rect.SnapToBottomRight(),
            _ => throw new NotImplementedException($"No such place to snap to: {snap}."),
        };

    public static RectTransform SnapToCenter(this RectTransform rect) => rect.Anchor(0.5f, 0.5f);

    /// <summary>
    /// Anchor points run from 0 at the left and bottom to 1 at the right and top, so y = 1 is the
    /// top edge.
    /// </summary>
    public static RectTransform SnapToTop(this RectTransform rect) => rect.Anchor(0.5f, 1);

    public static RectTransform SnapToBottom(this RectTransform rect) => rect.Anchor(0.5f, 0);

    public static RectTransform SnapToLeft(this RectTransform rect) => rect.Anchor(0, 0.5f);

    public static RectTransform SnapToRight(this RectTransform rect) => rect.Anchor(1, 0.5f);

    public static RectTransform SnapToTopLeft(this RectTransform rect) => rect.Anchor(0, 1);

    public static RectTransform SnapToTopRight(this RectTransform rect) => rect.Anchor(1, 1);

    public static RectTransform SnapToBottomLeft(this RectTransform rect) => rect.Anchor(0, 0);

    public static RectTransform SnapToBottomRight(this RectTransform rect) => rect.Anchor(1, 0);

    /// <summary>
    /// Stores the distance as it is, and keeps the bottom offset that shares the vector.
    /// </summary>
    public static void SetLeft(this RectTransform rect, float left) => rect.OffsetMin = rect.OffsetMin with { X = left };

    /// <summary>
    /// Takes a distance inwards, so the sign is turned: 20 is stored as -20 in OffsetMax.X.
    /// </summary>
    public static void SetRight(this RectTransform rect, float right) => rect.OffsetMax = rect.OffsetMax with { X = -right };

    /// <summary>
    /// Turns the sign like SetRight, but in Y: 10 is stored as -10.
    /// </summary>
    public static void SetTop(this RectTransform rect, float top) => rect.OffsetMax = rect.OffsetMax with { Y = -top };

    public static void SetBottom(this RectTransform rect, float bottom) => rect.OffsetMin = rect.OffsetMin with { Y = bottom };

    public static void SetAnchoredPositionX(this RectTransform rect, float x) =>
        rect.AnchoredPosition = rect.AnchoredPosition with { X = x };

    public static void SetAnchoredPositionY(this RectTransform rect, float y) =>
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };

    /// <summary>
    /// Keeps the local scale only; position and rotation are left to SetParent.
    /// </summary>
    public static void ReparentWithSaveLocalScale(this RectTransform rect, RectTransform parent)
    {
        // Must be read before SetParent, which may change it, and written back after.
        var scale = rect.LocalScale;
        rect.SetParent(parent);
        rect.LocalScale = scale;
    }

    /// <summary>
    /// Puts both anchors on the same point, so the element is tied to a point of its parent and
    /// doesn't stretch with it. Returns the element so that calls can be chained.
    /// </summary>
    private static RectTransform Anchor(this RectTransform rect, float x, float y)
    {
        rect.AnchorMin = rect.AnchorMax = new Vector2(x, y);
        return rect;
    }
}
