using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline;

/// <summary>
/// Finds buttons that leave the screen, and texts that are missing, leave it, exceed their element or their panel, overlap another text, or
/// are set smaller than the text of the same kind beside them.
/// </summary>
public static class TextLayoutChecker
{
    /// <summary>Fainter texts are fading, or are behind a pop-up.</summary>
    private const float MinAlpha = 0.3f;

    /// <summary>In canvas units, for rounding and slanted letters.</summary>
    private const float Tolerance = 3;

    /// <summary>Type that is smaller than this part of its neighbour's looks like a mistake.</summary>
    private const float MinShrinkage = 0.88f;

    public static IEnumerable<string> FindFaults(GameHost host)
    {
        foreach (var canvas in host.Ui.Canvases)
        {
            var (texts, buttons) = (new List<ShownText>(), new List<RectTransform>());
            Collect(canvas.RectTransform, canvas.RectTransform.Rect, canvas.RectTransform.Rect, 1, texts, buttons);
            foreach (var button in buttons)
                if (IsCut(BoundsOf(button, button.Rect), canvas.RectTransform.Rect))
                    yield return $"the button {button.SceneObject.Name} leaves the screen";

            foreach (var text in texts)
                if (FindFault(text, canvas.RectTransform.Rect) is { } fault)
                    yield return $"\"{text.Label.Text}\" {fault}";

            for (var i = 0; i < texts.Count; i++)
            for (var j = i + 1; j < texts.Count; j++)
                if (texts[i].Screen == texts[j].Screen && FindFault(texts[i], texts[j]) is { } fault)
                    yield return $"\"{texts[i].Label.Text}\" and \"{texts[j].Label.Text}\" {fault}";

            foreach (var localizer in canvas.SceneObject.GetAllInChildren<TextLocalizer>())
                if (localizer.SceneObject.Require<Label>().Text.Length == 0)
                    yield return $"the key {localizer.Key} has no text";
        }
    }

    private static string? FindFault(ShownText text, Rect screen)
    {
        var (label, letters, place) = (text.Label, text.Label.LetterBounds, text.Label.RectTransform.Rect);
        // Only these have a fixed size; others are as large as their text.
        if (label.MinSize > 0 && letters.Width > place.Width + Tolerance)
            return $"is {letters.Width - place.Width:0} wider than its place";
        if (label.Wraps && letters.Height > place.Height + Tolerance)
            return $"is {letters.Height - place.Height:0} higher than its place";
        if (text.Clip == screen && IsCut(text.Letters, screen))
            return "leaves the screen";
        if (FindPlate(label) is not { } plate)
            return null;
        var plateBounds = BoundsOf(plate, plate.Rect);
        if (IsCut(text.Seen, plateBounds))
            return $"stands out of its plate, {plate.SceneObject.Name}";
        if (label.SceneObject.GetInParents<Button>()?.RectTransform is { } button && IsCut(plateBounds, BoundsOf(button, button.Rect)))
            return $"makes its plate, {plate.SceneObject.Name}, larger than the button {button.SceneObject.Name}";
        return null;
    }

    private static string? FindFault(ShownText one, ShownText other)
    {
        if (IsLarge(one.Seen.CutBy(other.Seen)))
            return "overlap";
        var (a, b) = (one.Label, other.Label);
        if (!AreBeside(one, other) || a.Size != b.Size || a.Font != b.Font)
            return null;
        var (smaller, larger) = (MathF.Min(a.ShownSize, b.ShownSize), MathF.Max(a.ShownSize, b.ShownSize));
        return smaller < larger * MinShrinkage ? $"are beside each other in sizes {a.ShownSize:0} and {b.ShownSize:0}" : null;
    }

    /// <summary>Whether the texts stand in one row, or in one column and close together.</summary>
    private static bool AreBeside(ShownText one, ShownText other)
    {
        var (a, b) = (
            BoundsOf(one.Label.RectTransform, one.Label.RectTransform.Rect),
            BoundsOf(other.Label.RectTransform, other.Label.RectTransform.Rect)
        );
        if (MathF.Abs(a.Height - b.Height) > Tolerance)
            return false;
        var apart = a.Center - b.Center;
        return MathF.Abs(apart.Y) < Tolerance || MathF.Abs(a.Min.X - b.Min.X) < Tolerance && MathF.Abs(apart.Y) < a.Height * 3;
    }

    private static void Collect(
        RectTransform element,
        Rect screen,
        Rect clip,
        float alpha,
        List<ShownText> texts,
        List<RectTransform> buttons
    )
    {
        var item = element.SceneObject;
        if (item.Get<CanvasGroup>() is { IsLive: true } group)
            alpha *= group.Alpha;
        if (item.Get<ClipArea>() is { IsLive: true } area)
            clip = clip.CutBy(BoundsOf(element, element.Rect.Inset(area.Padding)));
        if (alpha < MinAlpha)
            return;

        // A scrolled list has buttons outside its clip area.
        if (item.Get<Button>() is { IsLive: true } && clip == screen)
            buttons.Add(element);
        if (item.Get<Label>() is { IsLive: true, Text.Length: > 0 } label && label.Color.A * alpha >= MinAlpha)
        {
            var letters = BoundsOf(element, label.LetterBounds);
            var seen = letters.CutBy(clip);
            // A scrolled list has texts outside its clip area, but nothing belongs outside the screen.
            if (!seen.IsEmpty || clip == screen)
                texts.Add(new ShownText(label, item.GetInParents<FullScreenUIBase>(), letters, seen, clip));
        }
        foreach (var child in element.Children)
            if (child is RectTransform { SceneObject.ActiveSelf: true } next)
                Collect(next, screen, clip, alpha, texts, buttons);
    }

    /// <summary>The nearest plain shape behind the text.</summary>
    private static RectTransform? FindPlate(Label label)
    {
        for (var element = label.RectTransform.Parent as RectTransform; element != null; element = element.Parent as RectTransform)
            if (element.SceneObject.Get<Image>() is { Color.A: >= MinAlpha, Sprite: null })
                return element;
        return null;
    }

    private static bool IsCut(Rect text, Rect by)
    {
        var inside = text.CutBy(by);
        return inside.Width < text.Width - Tolerance || inside.Height < text.Height - Tolerance;
    }

    private static bool IsLarge(Rect rect) => rect.Width > Tolerance && rect.Height > Tolerance;

    private static Rect BoundsOf(RectTransform element, Rect part)
    {
        var (min, max) = (element.TransformPoint(new Vector3(part.Min, 0)), element.TransformPoint(new Vector3(part.Max, 0)));
        return Rect.Between(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
    }

    /// <param name="Screen">Texts of different screens may overlap.</param>
    /// <param name="Letters">The rectangles are in canvas units.</param>
    /// <param name="Seen">The part of the letters inside the clip areas.</param>
    private sealed record ShownText(Label Label, FullScreenUIBase? Screen, Rect Letters, Rect Seen, Rect Clip);
}
