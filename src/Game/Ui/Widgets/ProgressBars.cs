/*
 * Progress bars that show a value from 0 to 1 by fill, position or width, either alone or as a
 * base with an addition. They do not store the progress: the getters work it out from the element
 * that the setters changed. A value that was clamped on setting therefore reads back clamped, and
 * resizing or moving that element elsewhere changes the reading.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

public abstract class IProgressBar : UiComponent
{
    public abstract void SetProgress01(float progress);
    public abstract float GetProgress01();
}

/// <summary>Fills an image.</summary>
public sealed class ProgressBarFill : IProgressBar
{
    private Image Image => SceneObject.Require<Image>();

    public override void SetProgress01(float progress) => Image.FillAmount = progress;

    public override float GetProgress01() => Image.FillAmount;
}

/// <summary>Moves a mark from the left edge of its parent to the right one.</summary>
public sealed class ProgressBarMark : IProgressBar
{
    /// <summary>
    /// Both anchors get the same point, so 0.25 puts the mark a quarter of the way across the
    /// parent whatever its width. AnchorMax takes over the y of AnchorMin as well.
    /// </summary>
    public override void SetProgress01(float progress) =>
        RectTransform.AnchorMin = RectTransform.AnchorMax = RectTransform.AnchorMin with { X = Math.Clamp(progress, 0, 1) };

    public override float GetProgress01() => RectTransform.AnchorMin.X;
}

/// <summary>Changes its own width.</summary>
public sealed class ProgressBarWidthChange : IProgressBar
{
    public float StartWidth { get; init; }
    public required float EndWidth { get; init; }

    public override void SetProgress01(float progress) =>
        RectTransform.SizeDelta = RectTransform.SizeDelta with { X = progress.RemapClamped(0, 1, StartWidth, EndWidth) };

    /// <summary>
    /// Equal widths leave no range to divide by, so such a bar reads as full. Otherwise, with
    /// widths from 20 to 220, a width of 120 reads as 0.5.
    /// </summary>
    public override float GetProgress01() => StartWidth == EndWidth ? 1 : RectTransform.SizeDelta.X.RemapTo01(StartWidth, EndWidth);
}

public abstract class IDoubleProgressBar : UiComponent
{
    public abstract void SetProgress01(float baseProgress, float additionalProgress);
    public abstract float GetBaseProgress01();
    public abstract float GetAdditionalProgress01();
}

/// <summary>Shows a value, and beside it the amount that would be added.</summary>
public sealed class DoubleProgressBarWidthChange : IDoubleProgressBar
{
    public float StartWidth { get; init; }
    public required float EndWidth { get; init; }
    public float AdditionalProgressBarOffset { get; init; }
    public required Image BaseProgressBar { get; init; }
    public required Image AdditionalProgressBar { get; init; }

    /// <summary>
    /// The width that full progress adds to StartWidth.
    /// </summary>
    private float Range => EndWidth - StartWidth;

    public override void SetProgress01(float baseProgress, float additionalProgress)
    {
        var height = BaseProgressBar.RectTransform.SizeDelta.Y;
        BaseProgressBar.SetSizeDelta(new Vector2(baseProgress.RemapClamped(0, 1, StartWidth, EndWidth), height));
        // The addition is mapped from 0 rather than from StartWidth, as it is only an increase.
        // With widths from 20 to 220 and an offset of 4, an addition of 0.25 is 50 - 4 = 46 wide.
        // GetAdditionalProgress01 adds the offset back before it divides by the range.
        AdditionalProgressBar.SetSizeDelta(
            new Vector2(additionalProgress.RemapClamped(0, 1, 0, Range) - AdditionalProgressBarOffset, height)
        );
    }

    public override float GetBaseProgress01() => BaseProgressBar.RectTransform.SizeDelta.X.RemapClampedTo01(StartWidth, EndWidth);

    public override float GetAdditionalProgress01() =>
        (AdditionalProgressBar.RectTransform.SizeDelta.X + AdditionalProgressBarOffset).RemapClampedTo01(0, Range);
}
