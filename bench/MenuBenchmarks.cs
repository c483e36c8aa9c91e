/*
 * Measures what a frame of the user interface costs when a menu changes, when nothing changes and
 * when a long list scrolls. Setup builds the menu and the list on two canvases of one host and
 * runs a first frame, so that building them is not timed. Each benchmark then changes its part and
 * runs one frame of zero length. The class is itself the list's adapter.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Bench;

/// <summary>A menu of 200 visible elements, and a list of 1,000 entries.</summary>
[MemoryDiagnoser]
public class MenuBenchmarks : IRecycleViewAdapter
{
    private const int Lines = 50;

    private readonly GameHost _host = new();
    private readonly List<Label> _captions = [];
    private IRecycleView _list = null!;
    private ScrollView _scroll = null!;
    private int _turn;

    [GlobalSetup]
    public void Setup()
    {
        // Five columns of ten lines with four elements each, a box, two texts and a rule, make the
        // 200 elements.
        var columns = Row(Theme.Gap).At(Anchor.TopLeft);
        for (var c = 0; c < 5; c++)
        {
            var column = Column(4);
            for (var i = 0; i < Lines / 5; i++)
            {
                column.With(
                    Row(8, Box(Theme.Raised).Sized(20, 20), Body().Saying("Line").As(out var caption), Number(30, "9,800"), Line().Wide(40))
                );
                _captions.Add(caption);
            }
            columns.With(column);
        }
        _scroll = RecycleList(out _list, new Vector2(300, 180)).At(Anchor.BottomLeft);
        Canvas.Create("menu").As(out var menu);
        columns.Transform.SetParent(menu.Transform, keepWorldPlace: false);
        Canvas.Create("list").As(out var list);
        _scroll.Transform.SetParent(list.Transform, keepWorldPlace: false);
        _host.Scenes.Active.Add(menu.SceneObject);
        _host.Scenes.Active.Add(list.SceneObject);
        // The list needs its adapter before it is shown, because the adapter tells it the number
        // of entries.
        _list.Initialize(this);
        _list.ShowView();
        _host.Frame(0.02f);
    }

    /// <summary>Must take under 1 ms. Every text changes its width, so that the whole menu is laid out and drawn again.</summary>
    [Benchmark]
    public void LayOutAndListChangedMenu()
    {
        // Odd turns set the longer text and even turns the shorter one. Setup leaves the shorter
        // one, so the very first turn already changes each caption.
        _turn++;
        foreach (var caption in _captions)
            caption.Text = _turn % 2 == 0 ? "Line" : "Longer line";
        _host.Frame(0);
    }

    [Benchmark]
    public void FrameOfUnchangedMenu() => _host.Frame(0);

    /// <summary>Must allocate nothing.</summary>
    [Benchmark]
    public void ScrollLongList()
    {
        // Each turn moves the content by 300, the width of the list: turn 2 puts it at -600. After
        // turn 999 it jumps back to the start.
        _turn = (_turn + 1) % 1000;
        _scroll.Content.AnchoredPosition = new Vector2(-_turn * 300, 0);
        _host.Frame(0);
    }

    int IRecycleViewAdapter.GetElementCount() => 1000;

    /// <summary>
    /// Entries stay empty, so that the benchmark times the list's own work and not the filling of
    /// entries.
    /// </summary>
    void IRecycleViewAdapter.OnElementShown(int elementIndex, RectTransform parent, Vector2 anchoredPosition) { }

    void IRecycleViewAdapter.OnElementHidden(int elementIndex) { }
}
