using Slipline.Engine.Input;
using Slipline.Engine.Ui;

namespace Slipline.Engine.Tests.Ui;

public class ScrollViewTests : UiFixture
{
    private readonly RectTransform _content;
    private readonly ScrollView _view;
    private int _clicks;

    public ScrollViewTests()
    {
        var window = Add(new Image { IsTarget = true }, 100, 100, 400, 400).SceneObject;
        _content = new RectTransform();
        _ = new SceneObject("content", window, _content);
        _content.Set(new Vector2(0, 1), new Vector2(0, 1), new Vector2(0, 1), Vector2.Zero, new Vector2(400, 2000));
        window.Add(new ClipArea());
        _view = window.Add(new ScrollView { Content = _content });
        var button = Element(_content, 0, 1900, 400, 100).SceneObject;
        button.Add(new Image { IsTarget = true });
        button.Add<Button>().Clicked += () => _clicks++;
        Frame();
    }

    [Fact]
    public void A_drag_scrolls_glides_on_and_never_clicks()
    {
        Press(300, 450);
        for (var y = 440; y <= 560; y += 30)
        {
            Point(300, y);
            Frame();
        }
        Assert.Equal(110, _content.AnchoredPosition.Y, 0.01);
        Release();
        Assert.Equal(0, _clicks);
        for (var i = 0; i < 20; i++)
            Frame();
        Assert.InRange(_content.AnchoredPosition.Y, 150, 1600);

        _view.StopMovement();
        var rest = _content.AnchoredPosition.Y;
        Frame();
        Assert.Equal(rest, _content.AnchoredPosition.Y);
    }

    [Fact]
    public void Dragging_beyond_the_end_meets_resistance_and_springs_back()
    {
        Press(300, 450);
        for (var y = 450; y >= 150; y -= 50)
        {
            Point(300, y);
            Frame();
        }
        Assert.InRange(_content.AnchoredPosition.Y, -200, -50);
        Release();
        for (var i = 0; i < 60; i++)
            Frame();
        Assert.Equal(0, _content.AnchoredPosition.Y);
    }

    [Fact]
    public void The_first_key_scrolls_back_to_the_focus_that_the_mouse_has_left_out_of_view()
    {
        Host.Input.Set(Key.Enter, true);
        Frame();
        Point(300, 300);
        Frame();
        _content.AnchoredPosition = new Vector2(0, 1000);
        Host.Input.Set(Key.Up, true);
        for (var i = 0; i < 60; i++)
            Frame();
        Assert.InRange(_content.AnchoredPosition.Y, 0, 30);
    }

    [Fact]
    public void Elements_scrolled_out_of_view_cannot_be_clicked()
    {
        Click(300, 450);
        Assert.Equal(1, _clicks);
        _content.AnchoredPosition = new Vector2(0, 100);
        Frame();
        Click(300, 550);
        Assert.Equal(1, _clicks);
    }
}
