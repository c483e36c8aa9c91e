/*
 * Rebuilds what a canvas shows and what can be hit, in one depth-first walk from its root. List
 * resets the picture and the targets, then Visit handles each element before its children, so
 * later entries in both lists lie on top; UiWorld.Hit relies on this by searching the targets
 * backwards. Alpha, input blocking and clipping pass down by value in Surroundings, so a change
 * reaches an element and its descendants but not its siblings.
 */
namespace Slipline.Engine.Ui;

/// <summary>Collects the visible and clickable elements of a canvas in drawing order.</summary>
internal sealed class UiLister
{
    private readonly UiPen _pen = new();
    private Canvas _canvas = null!;
    private float _screenHeight;

    private readonly record struct Surroundings(float Alpha, bool BlocksInput, Rect Clip);

    public void List(Canvas canvas)
    {
        _canvas = canvas;
        _screenHeight = canvas.RectTransform.Size.Y * canvas.Scale;
        _pen.Picture = canvas.Picture;
        canvas.Picture.Clear();
        canvas.Targets.Clear();
        Visit(canvas.RectTransform, new Surroundings(1, true, canvas.RectTransform.Rect));
    }

    private void Visit(RectTransform rect, Surroundings around)
    {
        rect.Canvas = _canvas;
        var item = rect.SceneObject;
        // Must precede the walk over the children, whose positions it may change.
        item.Get<LayoutGroup>()?.ArrangeIfStale();
        Graphic? first = null;
        for (var i = 0; i < item.Components.Count; i++)
        {
            switch (item.Components[i])
            {
                case CanvasGroup { IsLive: true } group:
                    around = around with { Alpha = around.Alpha * group.Alpha, BlocksInput = around.BlocksInput && group.BlocksInput };
                    break;
                case ClipArea { IsLive: true } clip:
                    around = around with { Clip = around.Clip.CutBy(BoundsOf(rect, rect.Rect.Inset(clip.Padding))) };
                    break;
                case Graphic { IsLive: true } graphic when first == null:
                    first = graphic;
                    break;
                case Graphic { IsLive: true } another:
                    throw new InvalidOperationException(
                        $"\"{item.Name}\" has two graphics ({first!.GetType().Name}, {another.GetType().Name}): give each an object of its own."
                    );
            }
        }
        // Drawing waits until all components are read, so a group or clip listed after the graphic
        // still affects it.
        if (first != null)
        {
            if (around.Alpha > 0 && !around.Clip.IsEmpty)
            {
                _pen.Alpha = around.Alpha;
                _pen.Clip = ToPixels(around.Clip);
                _pen.MoveTo(rect.LocalToWorld, _canvas.Scale, _screenHeight);
                first.Draw(_pen);
            }
            // Depends on neither alpha nor an empty clip: a fully transparent element still takes
            // input.
            if (first.IsTarget && around.BlocksInput)
                _canvas.Targets.Add(new UiTarget(first, around.Clip));
        }
        for (var i = 0; i < rect.Children.Count; i++)
            if (rect.Children[i] is RectTransform { SceneObject.ActiveSelf: true } child)
                Visit(child, around);
    }

    /// <summary>
    /// Flips the vertical axis, as pixels count down from the top. With a canvas height of 100 and
    /// scale 2, Y from 20 to 50 starts at pixel (100 - 50) * 2 = 100 and is 60 high.
    /// </summary>
    private Rect ToPixels(Rect rect) =>
        new(new Vector2(rect.Min.X, _canvas.RectTransform.Size.Y - rect.Max.Y) * _canvas.Scale, rect.Size * _canvas.Scale);

    /// <summary>Axis-aligned bounds, in canvas units, of a part of an element.</summary>
    private static Rect BoundsOf(RectTransform rect, Rect part)
    {
        var place = rect.LocalToWorld;
        var (a, b) = (Vector2.Transform(part.Min, place), Vector2.Transform(part.Max, place));
        return Rect.Between(a, b);
    }
}
