/*
 * Checks which entries a horizontal list reports as created, shown, hidden and destroyed while it
 * is scrolled and rebuilt. The class is the list's adapter itself: it supplies the sizes from
 * _widths and writes the calls down as short marks, + for shown, - for hidden and x for destroyed.
 * TakeEvents returns the marks and forgets them, so each check sees only what happened since the
 * last one.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Ui;
using Slipline.Game.Ui.PlaceholderLists;

namespace Slipline.Content.Tests.Screens;

public sealed class PlaceholderListTests : IRecycleViewAdapter
{
    private readonly GameHost _host = TestGame.Create();
    private readonly HorizontalRecycleView _view;
    private readonly List<string> _events = [];
    private readonly List<RectTransform> _created = [];

    /// <summary>With the gaps, the entries begin at 0, 110, 370, 430, 940 and 1050. The viewport is 300 wide.</summary>
    private float[] _widths = [100, 250, 50, 500, 100, 100];

    public PlaceholderListTests()
    {
        var canvas = Canvas.Create("Canvas");
        var list = Parts.PlaceholderList(out _view, height: 80, gap: 10).Wide(300).At(Anchor.Center);
        list.Transform.SetParent(canvas.Transform, keepWorldPlace: false);
        _host.Scenes.Active.Add(canvas.SceneObject);
        _host.RunFrames(1);
    }

    [Fact]
    public void Only_changes_of_what_is_in_view_are_reported()
    {
        // A list can be shown only after CreateView has given it an adapter.
        Assert.Throws<InvalidOperationException>(_view.ShowView);
        _view.CreateView(this);
        _view.ShowView();
        // The viewport ends at 300, so entry 1, from 110 to 360, counts as shown although it is
        // cut off.
        Assert.Equal("+0 +1", TakeEvents());

        _view.ScrollTo(2);
        _host.RunFrames(20);
        // The marks are sorted because their order within a scroll doesn't matter here.
        Assert.Equal("+2 +3 -0 -1", string.Join(' ', TakeEvents().Split(' ').Order(StringComparer.Ordinal)));

        // Both edges of the wide entry are outside the viewport.
        _view.ElementsLayout.RectTransform.AnchoredPosition = new(-500, 0);
        // The viewport now covers 500 to 800, inside entry 3 with its 430 to 930. Entry 2 ended at
        // 420 and is gone.
        _host.RunFrames(2);
        Assert.Equal("-2", TakeEvents());

        _view.HideView();
        // Hiding a hidden list must report nothing more, so entry 3 leaves once.
        _view.HideView();
        _host.RunFrames(2);
        Assert.Equal("-3", TakeEvents());
    }

    [Fact]
    public void A_second_build_reuses_the_placeholders_in_their_new_order_and_sizes()
    {
        _view.CreateView(this);
        _view.ShowView();
        var first = _created.ToList();
        // From here on _created holds only the placeholders of the second build, which are
        // compared with the copy of the first.
        _created.Clear();
        _widths = [200, 120, 400];
        TakeEvents();

        _view.CreateView(this);
        _view.ShowViewAndHighlightElement(1);

        // The old entries are hidden and destroyed before new ones are shown. The new ones begin
        // at 0, 210 and 340, and with entry 1 highlighted entry 0 is out of view.
        Assert.Equal("-0 -1 x0 x1 x2 x3 x4 x5 +1 +2", TakeEvents());
        Assert.All(_created, placeholder => Assert.Contains(placeholder, first));
        Assert.Equal(_widths, _created.Select(static placeholder => placeholder.Size.X));
        Assert.Equal(
            ["Placeholder_0", "Placeholder_1", "Placeholder_2"],
            _created.Select(static placeholder => placeholder.SceneObject.Name)
        );
    }

    IEnumerable<Vector2> IRecycleViewAdapter.CalculatePlaceholdersSizes() => _widths.Select(static width => new Vector2(width, 80));

    void IRecycleViewAdapter.OnElementPlaceholderCreated(int index, RectTransform contentParent) => _created.Add(contentParent);

    void IRecycleViewAdapter.OnElementPlaceholderBeforeDestroy(int index, RectTransform contentParent) => _events.Add($"x{index}");

    void IRecycleViewAdapter.OnElementPlaceholderShown(int index, RectTransform contentParent) => _events.Add($"+{index}");

    void IRecycleViewAdapter.OnElementPlaceholderHidden(int index, RectTransform contentParent) => _events.Add($"-{index}");

    private string TakeEvents()
    {
        var events = string.Join(' ', _events);
        _events.Clear();
        return events;
    }
}
