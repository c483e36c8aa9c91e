using Slipline.Engine.Ui;
using Slipline.Game.Ui;
using HorizontalRecycleView = Slipline.Game.Ui.PlaceholderLists.HorizontalRecycleView;

namespace Slipline.Content.Screens;

public static partial class Parts
{
    /// <summary>A scrolling window on a part that may be larger. Place the window; the part keeps its own size.</summary>
    public static ScrollView Scroll<T>(T contents, bool sideways = false)
        where T : UiComponent
    {
        var window = Element("Scroll", new Image { Color = Color.Clear, IsTarget = true });
        window.With(sideways ? contents.At(Anchor.TopLeft) : contents.Across(Anchor.Top, contents.RectTransform.Size.Y));
        // The negative padding keeps frames and shadows at the edges visible.
        window.SceneObject.Add(new ClipArea { Padding = -12 });
        if (contents.SceneObject.Get<Stack>() is { } stack)
            (stack.FitsWidth, stack.FitsHeight) = (sideways, true);
        return window.SceneObject.Add(
            new ScrollView
            {
                Content = contents.RectTransform,
                Horizontal = sideways,
                Vertical = !sideways,
            }
        );
    }

    /// <summary>
    /// A row of any length that creates only the entries in view. The game gives the view an adapter, whose entries have
    /// their anchors and pivot in the middle.
    /// </summary>
    public static ScrollView RecycleList(out IRecycleView view, Vector2 cell, float gap = Theme.Gap, float ends = 0)
    {
        var contents = Layers().At(Anchor.TopLeft);
        contents.RectTransform.Size = new Vector2(100, cell.Y);
        var list = Scroll(contents, sideways: true).Sized(1000, cell.Y);
        // Enough to show that there is another entry.
        list.RevealMargin = 2 * Theme.WideGap;
        var middle = Layers().Sized(0, 0).At(Anchor.Center).Named("HighlightPoint");
        list.With(middle);
        view = list.SceneObject.Add(
            new RecycleView
            {
                Content = contents.RectTransform,
                Viewport = list.RectTransform,
                ContentSnapper = list.SceneObject.Add(
                    new ContentSnapperForElementHighlight { ScrollView = list, HighlightPoint = middle.RectTransform }
                ),
                CellSize = cell,
                ContentSpacing = new Vector2(gap),
                ContentPadding = new Vector2(ends),
            }
        );
        return list;
    }

    /// <summary>
    /// A row of entries of unequal widths that fills only those in sight. Scrolling to an entry brings it to the left edge.
    /// </summary>
    public static ScrollView PlaceholderList(out HorizontalRecycleView view, float height, float gap = Theme.Gap)
    {
        var row = Row(gap);
        var list = Scroll(row, sideways: true).Sized(1000, height);
        var leftEdge = Layers().Sized(0, 0).At(Anchor.Left).Named("HighlightPoint");
        list.With(leftEdge);
        var snapper = list.SceneObject.Add(
            new ContentSnapperForElementHighlight { ScrollView = list, HighlightPoint = leftEdge.RectTransform }
        );
        view = list.SceneObject.Add(
            new HorizontalRecycleView
            {
                ContentMaskBounds = list.RectTransform,
                ElementsLayout = row,
                ContentSnapper = snapper,
            }
        );
        return list;
    }

    /// <summary>A spinning ring that shows that something loads.</summary>
    public static Image Spinner(float size = 64)
    {
        var arc = Ring(Theme.Accent, size, size / 8, FillKind.Radial).Filling();
        arc.FillAmount = 0.35f;
        arc.SceneObject.Add(new SpinAnimation());
        return Ring(Theme.Track, size, size / 8).Named("Spinner").With(arc);
    }
}
