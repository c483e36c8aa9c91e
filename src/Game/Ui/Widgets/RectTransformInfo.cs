/*
 * Copies the position and size of an element into properties at each update. With
 * ModifyRectTransform on, the two modified values are written first, so the readings already
 * include them and changes made elsewhere to the anchored position or size delta are overwritten.
 * Switching it off leaves the last written values in place.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Reads out where an element is, and can move it: for trying layouts while the game runs.</summary>
public sealed class RectTransformInfo : UiComponent, IUpdate
{
    /// <summary>
    /// The modified values start at zero, so set them before switching this on.
    /// </summary>
    public bool ModifyRectTransform { get; set; }
    public Vector2 ModifiedAnchoredPosition { get; set; }
    public Vector2 ModifiedSizeDelta { get; set; }

    public Vector3 Position { get; private set; }
    public Vector3 LocalPosition { get; private set; }
    public Vector2 AnchoredPosition { get; private set; }
    public Vector2 SizeDelta { get; private set; }
    public float RectHeight { get; private set; }
    public float RectWidth { get; private set; }

    public void Update()
    {
        var rect = RectTransform;
        if (ModifyRectTransform)
            (rect.AnchoredPosition, rect.SizeDelta) = (ModifiedAnchoredPosition, ModifiedSizeDelta);
        (Position, LocalPosition) = (rect.Position, rect.LocalPosition);
        (AnchoredPosition, SizeDelta) = (rect.AnchoredPosition, rect.SizeDelta);
        (RectWidth, RectHeight) = (rect.Size.X, rect.Size.Y);
    }
}
