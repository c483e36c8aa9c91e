/*
 * Checks a scroll view whose tabs and content blocks stay in step in both directions: scrolling
 * selects the tab of the block under the middle, and clicking a tab scrolls to its block. The
 * constructor builds the window, the blocks, the buttons and the view from real components, then
 * initializes the view and shows tab 0. A last test nests a second list inside and checks which of
 * the two takes a drag.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Ui;

/// <summary>Three blocks of 400 units in a viewport of 500.</summary>
public class ScrollViewWithBlocksTests : ScreenFixture
{
    private readonly ScrollViewWithBlocks _view;
    private readonly ScrollView _scroll;
    private readonly SegmentButtonsBlock _tabs;
    private readonly CanvasGroup[] _blocks;
    private readonly ExtendedButton[] _buttons;

    public ScrollViewWithBlocksTests()
    {
        var window = Add(Canvas.SceneObject, 500);
        var content = Add(window.SceneObject, 1200);
        var row = content.SceneObject.Add(new Stack { Direction = StackDirection.Right });
        _blocks = [.. Enumerable.Range(0, 3).Select(_ => Add(content.SceneObject, 400).SceneObject.Add(new CanvasGroup()))];
        _buttons = [.. _blocks.Select(_ => Add(Canvas.SceneObject, 10).SceneObject.Add(new ExtendedButton()))];
        // The tab block gets no buttons here, as they come with the Tabs of the view, so it must
        // not initialize itself.
        _tabs = Add(Canvas.SceneObject, 10).SceneObject.Add(new SegmentButtonsBlock { AutomaticInitialization = false });
        _scroll = window.SceneObject.Add(
            new ScrollView
            {
                Content = content,
                Horizontal = true,
                Vertical = false,
            }
        );
        _view = window.SceneObject.Add(
            new ScrollViewWithBlocks
            {
                LayoutGroup = row,
                ActiveElement = window.SceneObject.Add(new ActiveElementInRectTransformCenter { Center = window }),
                ContentSnapper = window.SceneObject.Add(
                    new ContentSnapperForElementHighlight { ScrollView = _scroll, HighlightPoint = Add(window.SceneObject, 0) }
                ),
                TabButtonsBlock = _tabs,
                ContentsBlockAnimator = window.SceneObject.Add(new ContentBlockAnimator()),
                Tabs =
                [
                    .. _blocks.Select(
                        (block, i) =>
                            new ScrollViewContentTabConfiguration(
                                block,
                                Add(block.SceneObject, 10),
                                _buttons[i].SceneObject.Add(new Look { Button = _buttons[i] })
                            )
                    ),
                ],
            }
        );
        // The view has to be initialized before a tab can be shown, and the frame after that lets
        // the layout and the active block settle before a test looks at them.
        _view.Initialize();
        _view.ShowAtTab(0);
        Host.RunFrames(1);
    }

    private static RectTransform Add(SceneObject parent, float width)
    {
        var rect = new RectTransform();
        _ = new SceneObject("element", parent, rect);
        rect.Set(new Vector2(0, 1), new Vector2(0, 1), new Vector2(0, 1), Vector2.Zero, new Vector2(width, 100));
        return rect;
    }

    [Fact]
    public void The_tabs_follow_the_block_under_the_middle()
    {
        Assert.Equal((0, 1f, 0.5f), (_tabs.SelectionIndex, _blocks[0].Alpha, _blocks[1].Alpha));
        // The middle of the window is now at 250 + 300 = 550 in the content, inside the second
        // block, which runs from 400 to 800. The frames give the alphas time to reach 1 and 0.5.
        _scroll.Content.AnchoredPosition = new Vector2(-300, 0);
        Host.RunFrames(20);
        Assert.Equal((1, 0.5f, 1f), (_tabs.SelectionIndex, _blocks[0].Alpha, _blocks[1].Alpha));
    }

    [Fact]
    public void A_click_on_a_tab_scrolls_to_it_without_touching_those_between()
    {
        // Collects the selection after every frame, because the final value alone would not show a
        // short stop at tab 1 on the way.
        var seen = new HashSet<int>();
        _buttons[2].Submit();
        for (var i = 0; i < 30; i++)
        {
            Host.RunFrames(1);
            seen.Add(_tabs.SelectionIndex);
        }
        Assert.Equal([2], seen);
        // The third block starts at 800, but the content can go no further than 500 - 1200 = -700.
        Assert.Equal((-700, 1f), (_scroll.Content.AnchoredPosition.X, _blocks[2].Alpha));
    }

    [Fact]
    public void A_diagonal_drag_in_an_inner_list_scrolls_the_outer_view()
    {
        var inner = Add(_scroll.Content.SceneObject, 300);
        var nested = inner.SceneObject.Add(
            new NestedHorizontalScrollRect
            {
                Content = Add(inner.SceneObject, 900),
                Horizontal = true,
                Vertical = false,
            }
        );
        // Across and up by the same amount, the drag goes to the outer view and the inner list
        // stays at 0.
        Drag(new Vector2(-60, 60));
        Assert.Equal((0f, -60f), (nested.Content.AnchoredPosition.X, _scroll.Content.AnchoredPosition.X));
        // Now the sideways part is clearly larger, so the inner list moves and the outer view
        // keeps the -60 from the first drag.
        Drag(new Vector2(-60, 20));
        Assert.Equal((-60f, -60f), (nested.Content.AnchoredPosition.X, _scroll.Content.AnchoredPosition.X));

        void Drag(Vector2 delta)
        {
            // One event serves as start, move and end, so its delta both decides who scrolls and
            // sets the distance.
            var e = new PointerEvent { Delta = delta };
            nested.DragStart(e);
            nested.Drag(e);
            nested.DragEnd(e);
        }
    }

    /// <summary>
    /// A tab button without a look of its own. Listening to the button is what carries a click to
    /// the tab block; the select and deselect steps are empty because the tests read the index and
    /// the alphas.
    /// </summary>
    private sealed class Look : ISegmentButton
    {
        public required Button Button { get; init; }

        public override void Initialize(int index)
        {
            base.Initialize(index);
            ListenTo(Button);
        }

        public override void ForceSelectSegment() { }

        public override void ForceDeselectSegment() { }
    }
}
