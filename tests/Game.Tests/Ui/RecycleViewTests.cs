/*
 * Checks a scrolling grid that keeps objects only for the entries in its viewport. The test class
 * is itself the adapter: it gives the entry count and writes each shown or hidden index to the
 * fixture's event list, as in "+6" or "-0". Tests move the content by hand, let a frame or Update
 * bring the view up to date, and then read the events.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Ui;

public class RecycleViewTests : ScreenFixture, IRecycleViewAdapter
{
    private readonly RecycleView _view;
    private int _count = 7;

    public RecycleViewTests()
    {
        // A viewport 300 wide on two rows of cells of 100 with gaps of 10.
        var window = Add(Canvas.SceneObject, new Vector2(300, 210));
        var content = Add(window.SceneObject, new Vector2(100, 210));
        var mark = Add(window.SceneObject, Vector2.Zero);
        // The middle of the 300 by 210 window, measured from its top left corner with y negative
        // downwards. The snapper brings a highlighted entry to this point.
        mark.AnchoredPosition = new Vector2(150, -105);
        var scroll = window.SceneObject.Add(
            new ScrollView
            {
                Content = content,
                Horizontal = true,
                Vertical = false,
            }
        );
        var snapper = window.SceneObject.Add(new ContentSnapperForElementHighlight { ScrollView = scroll, HighlightPoint = mark });
        _view = window.SceneObject.Add(
            new RecycleView
            {
                Content = content,
                Viewport = window,
                ContentSnapper = snapper,
                RowsCount = 2,
            }
        );
        _view.Initialize(this);
    }

    int IRecycleViewAdapter.GetElementCount() => _count;

    void IRecycleViewAdapter.OnElementShown(int elementIndex, RectTransform parent, Vector2 anchoredPosition) =>
        Events.Add($"+{elementIndex}");

    void IRecycleViewAdapter.OnElementHidden(int elementIndex) => Events.Add($"-{elementIndex}");

    private static RectTransform Add(SceneObject parent, Vector2 size)
    {
        var rect = new RectTransform();
        _ = new SceneObject("element", parent, rect);
        rect.Set(new Vector2(0, 1), new Vector2(0, 1), new Vector2(0, 1), Vector2.Zero, size);
        return rect;
    }

    [Fact]
    public void Only_visible_entries_have_objects()
    {
        _view.ShowView();
        // The second call must add no events, as the entries are already shown.
        _view.ShowView();
        Assert.Equal("+0 +1 +2 +3 +4 +5", TakeEvents());
        // Seven entries in two rows need four columns: 4 * 100 + 3 * 10 = 430.
        Assert.Equal(430, _view.Content.Size.X);
        // The viewport now covers 120 to 420. Column 0 ends at 100 and leaves with entries 0 and
        // 1, while column 3 starts at 330 and brings in entry 6.
        _view.Content.AnchoredPosition = new Vector2(-120, 0);
        Host.RunFrames(1);
        Assert.Equal("-0 -1 +6", TakeEvents());
        _view.Content.AnchoredPosition = new Vector2(-1000, 0);
        _view.Update();
        Assert.Equal("-2 -3 -4 -5 -6", TakeEvents());
        // Everything is already hidden, so neither an empty list nor HideView may report an entry
        // a second time.
        _count = 0;
        Host.RunFrames(1);
        _view.HideView();
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Entries_lie_in_their_cells_and_can_be_scrolled_to()
    {
        // Positions are cell centres measured from the middle of the content. Entry 0 gives 50 -
        // 215 = -165 and 105 - 50 = 55; entry 1 lies one step of 110 below it, and entry 2 starts
        // the next column.
        var grid = new RecycleGrid(Orientation.Horizontal, 2, new Vector2(100), new Vector2(10), Vector2.Zero, 7);
        Assert.Equal(
            [new Vector2(-165, 55), new Vector2(-165, -55), new Vector2(-55, 55)],
            Enumerable.Range(0, 3).Select(i => grid.PositionOf(i, new Vector2(430, 210)))
        );

        _view.ShowViewAndHighlightElement(3);
        // Entry 3 is in column 1 with its centre at 160, so the content moves by 150 - 160 = -10.
        Assert.Equal(-10, _view.Content.AnchoredPosition.X, 0.01f);
        _view.ScrollTo(6);
        Host.RunFrames(30);
        // Centring entry 6 would need 150 - 380 = -230, but the content stops where its end meets
        // the viewport's: 300 - 430 = -130.
        Assert.Equal(-130, _view.Content.AnchoredPosition.X, 0.01f);
        Assert.EndsWith("+6", TakeEvents());
    }

    [Fact]
    public void A_long_list_scrolls_without_allocating()
    {
        _count = 1000;
        var silent = new Silent();
        _view.Initialize(silent);
        _view.ShowView();
        var rounds = 0;
        // The round shifts the positions by one unit on every other call, so a repeated pass does
        // not set exactly the same values.
        Assert.Equal(0, Allocations.Of(() => Scroll(rounds++ % 2)));
        // Guards against an empty success: without entries coming into view, zero allocations
        // would prove nothing.
        Assert.True(silent.Shown > 200);

        void Scroll(int round)
        {
            for (var x = 0; x < 20000; x += 50)
            {
                _view.Content.AnchoredPosition = new Vector2(-x - round, 0);
                _view.Update();
            }
        }
    }

    /// <summary>
    /// Only counts, because the strings built by the recording adapter would themselves allocate.
    /// </summary>
    private sealed class Silent : IRecycleViewAdapter
    {
        public int Shown { get; private set; }

        public int GetElementCount() => 1000;

        public void OnElementShown(int elementIndex, RectTransform parent, Vector2 anchoredPosition) => Shown++;

        public void OnElementHidden(int elementIndex) { }
    }
}
