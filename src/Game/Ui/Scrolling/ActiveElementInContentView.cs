/*
 * Finds which element lies over a given x coordinate. Callers hand over the elements with
 * SetElements and then ask for the index or the element, while subclasses supply only the
 * coordinate, as CenterX. No result is kept between calls, so each query reads the current
 * positions and follows the scrolling.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Finds the element under the middle of a view.</summary>
public abstract class IActiveElementInContentView : UiComponent
{
    public abstract void SetElements(RectTransform[] elements);
    public abstract RectTransform[] GetElements();
    public abstract RectTransform? FindActiveElement();

    /// <summary>-1 if there is none.</summary>
    public abstract int FindActiveElementIndex();
}

public abstract class ActiveElementUnderPoint : IActiveElementInContentView
{
    private RectTransform[] _elements = [];

    protected abstract float CenterX { get; }

    public override void SetElements(RectTransform[] elements) => _elements = elements;

    public override RectTransform[] GetElements() => _elements;

    public override RectTransform? FindActiveElement() => FindActiveElementIndex() is >= 0 and var index ? _elements[index] : null;

    public override int FindActiveElementIndex()
    {
        var center = CenterX;
        for (var i = 0; i < _elements.Length; i++)
        {
            var (element, rect) = (_elements[i], _elements[i].Rect);
            var (at, scale) = (element.Position.X, element.LossyScale.X);
            // Rect is local, so its edges are scaled and moved to the element's position first: at
            // x 300, with edges -50 and 50 and scale 2, an element covers 200 to 400. Both ends
            // count, so where two elements touch, the lower index wins.
            if (center >= at + rect.Min.X * scale && center <= at + rect.Max.X * scale)
                return i;
        }
        return -1;
    }
}

/// <summary>Uses the point halfway between two transforms as the middle.</summary>
public sealed class ActiveElementInContentViewCenter : ActiveElementUnderPoint
{
    public required Transform ScrollViewLeft { get; init; }
    public required Transform ScrollViewRight { get; init; }

    protected override float CenterX => (ScrollViewLeft.Position.X + ScrollViewRight.Position.X) / 2;
}

/// <summary>Uses the middle of a rectangle.</summary>
public sealed class ActiveElementInRectTransformCenter : ActiveElementUnderPoint
{
    public required RectTransform Center { get; init; }

    /// <summary>
    /// The center of Rect is local too, so it is transformed before it can be compared with element
    /// positions.
    /// </summary>
    protected override float CenterX => Center.TransformPoint(new Vector3(Center.Rect.Center, 0)).X;
}
