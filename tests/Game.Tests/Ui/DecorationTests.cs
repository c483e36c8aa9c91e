/*
 * Tests small interface components one at a time, each on its own element under the canvas of
 * ScreenFixture. The Add helpers create the element and attach the component; the test then acts
 * as the user or the system would, by submitting a button, switching objects off and on or
 * changing the screen size. Components that move by themselves are read after frames on the host,
 * the others right after the call.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Ui;

public class DecorationTests : ScreenFixture
{
    private static readonly Vector2 Here = new(0, 10),
        There = new(0, -10);

    private T Add<T>(T component)
        where T : Component => Add().SceneObject.Add(component);

    /// <summary>
    /// Creates a bare element under the given parent, or directly under the canvas when there is
    /// none. The generic Add builds on it and returns the component instead of the rectangle.
    /// </summary>
    private RectTransform Add(Transform? parent = null)
    {
        var rect = new RectTransform();
        _ = new SceneObject("element", parent?.SceneObject ?? Canvas.SceneObject, rect);
        return rect;
    }

    [Fact]
    public void Decorations_repeat_while_they_are_on_and_start_over_when_they_are_switched_on_again()
    {
        var shine = Add(
            new Blick
            {
                RangeX = new Vector2(-100, 100),
                Duration = 0.2f,
                Delay = 0.1f,
            }
        );
        var pulse = Add(new TransformScaleOnEnable { ScaleFromDuration = Curve.Lines(new(0, 1), new(0.2f, 3)), WrapMode = WrapMode.Loop });
        var once = Add(new TransformScaleOnEnable { ScaleFromDuration = Curve.Lines(new(0, 1), new(0.2f, 3)) });
        var panel = Add(new ResetAnchoredPositionOnEnable { Orientation = ResetOrientation.Vertical, Position = 40 });
        // The starting values are taken before the first frame, since the loop counts a repeat
        // whenever a value falls below the previous one.
        var (sweeps, pulses, lastX, lastScale) = (0, 0, shine.RectTransform.AnchoredPosition.X, 1f);
        for (var i = 0; i < 50; i++)
        {
            Host.RunFrames(1);
            var (x, scale) = (shine.RectTransform.AnchoredPosition.X, pulse.RectTransform.LocalScale.X);
            sweeps += x < lastX ? 1 : 0;
            pulses += scale < lastScale ? 1 : 0;
            (lastX, lastScale) = (x, scale);
        }
        // A sweep takes 0.2 s and a delay of 0.1 s, a pulse only 0.2 s, so fewer sweeps than
        // pulses fit into the same 50 frames. The scale without a loop mode stops at its last key,
        // 3.
        Assert.InRange(sweeps, 2, 4);
        Assert.InRange(pulses, 4, 5);
        Assert.Equal(3, once.RectTransform.LocalScale.X, 0.001f);

        panel.RectTransform.AnchoredPosition = new Vector2(7, 7);
        // Switching the canvas off and on enables its children again. The sweep goes back to -100,
        // and the panel gets its vertical position of 40 back but keeps the 7 across.
        Canvas.SceneObject.SetActive(false);
        Canvas.SceneObject.SetActive(true);
        Assert.Equal((-100, new Vector2(7, 40)), (shine.RectTransform.AnchoredPosition.X, panel.RectTransform.AnchoredPosition));
    }

    [Fact]
    public void A_segment_with_two_buttons_keeps_the_focus_and_a_moving_one_ends_where_it_belongs()
    {
        var pair = Add(new SegmentButton { ActiveButton = Add(new Button()), InactiveButton = Add(new Button()) });
        var mover = Add(
            new SegmentButtonWithPositionAnimation
            {
                Button = Add(new Button()),
                Graphic = Add(new Image()),
                Holder = Add(),
                SelectedPosition = Here,
                DeselectedPosition = There,
            }
        );
        var block = Add(new SegmentButtonsBlock { Buttons = [pair, mover] });
        // A forced selection takes effect without frames: the deselected mover is already at its
        // place and half transparent.
        block.ForceSelectAtIndexWithoutNotify(0);
        Assert.Equal((There, 0.5f), (mover.Holder.AnchoredPosition, mover.Graphic.Color.A));

        // The focused button is about to be switched off. Focus must pass to the button that
        // replaces it, or keyboard and gamepad users would lose their place.
        Host.Ui.Focused = pair.ActiveButton;
        mover.Button.Submit();
        Assert.True(pair.InactiveButton.SceneObject.ActiveSelf && !pair.ActiveButton.SceneObject.ActiveSelf);
        Assert.Same(pair.InactiveButton, Host.Ui.Focused);
        // After five frames the holder is still on its way, between -9 and 9; ten more bring it to
        // the end.
        Host.RunFrames(5);
        Assert.InRange(mover.Holder.AnchoredPosition.Y, There.Y + 1, Here.Y - 1);
        Host.RunFrames(10);
        Assert.Equal((Here, 1f), (mover.Holder.AnchoredPosition, mover.Graphic.Color.A));
    }

    [Fact]
    public void A_button_that_needs_a_connection_offers_the_pop_up_without_one()
    {
        // The stub captures this variable, so changing it later changes the answer for the same
        // button.
        var isConnected = false;
        var button = new NoInternetButton();
        button.SetDependencies(
            Stub.Of<IInternetConnectionService>(
                (method, _) =>
                {
                    Events.Add(method);
                    return isConnected;
                }
            )
        );
        Add(button).Clicked += () => Events.Add("click");
        button.Submit();
        isConnected = true;
        button.Submit();
        // Without a connection the click is held back and the pop-up is asked for instead. The
        // connection is queried anew at each press, so the second one goes through.
        Assert.Equal("get_HasInternet ShowNoInternetConnectionPopUp get_HasInternet click", TakeEvents());
    }

    [Fact]
    public void A_held_button_is_let_go_when_it_disappears()
    {
        var button = Add(new PressingButton());
        button.PointerDown(new PointerEvent());
        Assert.True(button.IsPressing);
        // No pointer release arrives in this test, so the pressed state has to be dropped by the
        // switching off and on. Otherwise the control would stay held.
        button.SceneObject.SetActive(false);
        button.SceneObject.SetActive(true);
        Assert.False(button.IsPressing);
    }

    [Theory]
    [InlineData(1920, 1080, 90)]
    [InlineData(1024, 768, 90)]
    [InlineData(2341, 1080, 0)]
    public void Driving_controls_keep_away_from_the_sides_of_narrow_screens(int width, int height, float inset)
    {
        var frame = Add();
        // The frame is stretched over its parent with no margins, so its offsets afterwards are
        // exactly the insets added on each side.
        frame.Set(Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero, Vector2.Zero);
        Add(new MobileInputControlFrameAdaptation { Border = 90, Frame = frame });
        // The size changes after the component was added, so it has to notice this while frames
        // run. 1920 × 1080 is about 1.78 wide to 1 high and gets the border; 2341 × 1080 is about
        // 2.17 and gets none.
        Host.Input.ScreenSize = new Vector2(width, height);
        Host.RunFrames(1);
        Assert.Equal((inset, -inset), (frame.OffsetMin.X, frame.OffsetMax.X));
    }

    [Theory]
    [InlineData(-1, 20, 0)]
    [InlineData(0.25f, 45, 0.25f)]
    [InlineData(2, 120, 1)]
    public void A_bar_grows_between_its_two_widths(float progress, float width, float shown)
    {
        var bar = Add(new ProgressBarWidthChange { StartWidth = 20, EndWidth = 120 });
        // Progress is limited to 0 to 1 before it is used: 0.25 gives 20 + 0.25 × 100 = 45, while
        // -1 and 2 give the two end widths.
        bar.SetProgress01(progress);
        Assert.Equal((width, shown), (bar.RectTransform.SizeDelta.X, bar.GetProgress01()));
    }

    [Theory]
    [InlineData(0, 0.1f, false)]
    [InlineData(5000, 0.5f, false)]
    [InlineData(8000, 0.74f, true)]
    public void A_rev_counter_fills_an_arc_and_warns_near_the_limit(int rpm, float fill, bool warns)
    {
        var (calm, hot) = (Color.White, new Color(1, 0, 0));
        var arc = Add(
            new RpmNeedleFill
            {
                MinRPMFillAmount = 0.1f,
                MaxRPMFillAmount = 0.9f,
                FillImage = Add(new Image()),
                NormalRPMColor = calm,
                BadRPMColor = hot,
            }
        );
        // The fill runs from 0.1 to 0.9 in proportion to the speed: 5000 lies in the middle at
        // 0.5, and 8000 gives 0.1 + 0.8 × 0.8 = 0.74. The warning colour begins somewhere above
        // 5000 and no later than 8000.
        arc.SetRpm(rpm);
        Assert.Equal(fill, arc.FillImage.FillAmount, 0.001f);
        Assert.Equal(warns ? hot : calm, arc.FillImage.Color);
    }

    [Fact]
    public void A_list_can_find_the_element_between_two_marks_and_go_back_to_its_beginning()
    {
        var view = Add(new ScrollView { Content = Add(), Horizontal = true });
        // The elements are 100 wide and lie side by side, so the second covers 100 to 200, just
        // the stretch between the two marks.
        RectTransform[] elements = [Element(0), Element(100), Element(200)];
        var finder = Add(new ActiveElementInContentViewCenter { ScrollViewLeft = Mark(100), ScrollViewRight = Mark(200) });
        finder.SetElements(elements);
        Assert.Equal((1, elements[1]), (finder.FindActiveElementIndex(), finder.FindActiveElement()));

        var snapper = Add(new ResetContentSnapperForElementHighlight { ScrollView = view });
        view.Content.AnchoredPosition = new Vector2(-500, 0);
        // The third element is highlighted, but the content ends at 0, its beginning, and not at
        // that element.
        var scroll = snapper.HighlightAsync(elements[2], 1);
        Host.RunFrames(10);
        Assert.True(snapper.IsAnimatingHighlight);
        Host.Run(scroll);
        Assert.Equal(0, view.Content.AnchoredPosition.X);

        RectTransform Element(float x)
        {
            var element = Add(view.Content);
            element.Set(Vector2.Zero, Vector2.Zero, Vector2.Zero, new Vector2(x, 0), new Vector2(100, 50));
            return element;
        }

        RectTransform Mark(float x)
        {
            var mark = Add(view.Content);
            mark.Set(Vector2.Zero, Vector2.Zero, Vector2.Zero, new Vector2(x, 0), Vector2.Zero);
            return mark;
        }
    }
}
