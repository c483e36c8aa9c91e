using Slipline.Engine.Ui;

namespace Slipline.Engine.Tests.Ui;

public class RectTransformTests : UiFixture
{
    [Fact]
    public void Anchors_keep_an_element_in_its_corner_or_stretch_it()
    {
        var panel = Element(Canvas.RectTransform, 100, 100, 400, 200);
        var corner = Element(panel, 0, 0, 50, 20);
        corner.Set(Vector2.One, Vector2.One, Vector2.One, new Vector2(-10, -5), new Vector2(50, 20));
        var stretched = Element(panel, 0, 0, 0, 0);
        stretched.Set(Vector2.Zero, Vector2.One, new Vector2(0.5f), Vector2.Zero, new Vector2(-40, 0));

        Assert.Equal(new Vector3(490, 295, 0), corner.Position);
        Assert.Equal(new Vector2(360, 200), stretched.Size);
        Assert.Equal(new Vector2(20, 0), stretched.OffsetMin);
        Assert.Equal(new Vector2(-20, 0), stretched.OffsetMax);

        panel.SizeDelta = new Vector2(600, 300);
        Assert.Equal(new Vector3(690, 395, 0), corner.Position);
        Assert.Equal(new Vector2(-10, -5), corner.AnchoredPosition);
        Assert.Equal(new Vector2(560, 300), stretched.Size);

        panel.Pivot = new Vector2(1, 0);
        panel.AnchoredPosition = new Vector2(700, 100);
        Assert.Equal(new Vector3(690, 395, 0), corner.Position);

        stretched.OffsetMax = new Vector2(-100, -50);
        Assert.Equal(new Vector2(20, 0), stretched.OffsetMin);
        Assert.Equal(new Vector2(480, 250), stretched.Size);
    }

    [Fact]
    public void A_new_parent_keeps_the_place_on_the_screen_or_the_anchored_one()
    {
        var (a, b) = (Element(Canvas.RectTransform, 100, 100, 100, 100), Element(Canvas.RectTransform, 500, 300, 200, 200));
        var child = Element(a, 10, 10, 20, 20);
        child.AnchorMin = child.AnchorMax = Vector2.One;

        child.SetParent(b);
        Assert.Equal(new Vector3(210, 210, 0), child.Position);
        Assert.Equal(new Vector2(-490, -290), child.AnchoredPosition);

        child.AnchoredPosition = new Vector2(10, 10);
        child.SetParent(a, keepWorldPlace: false);
        Assert.Equal(new Vector2(10, 10), child.AnchoredPosition);
        Assert.Equal(new Vector3(210, 210, 0), child.Position);
    }

    [Theory]
    [InlineData(1920, 1080, 1920, 1080, 1)]
    [InlineData(960, 540, 1920, 1080, 0.5f)]
    [InlineData(2560, 1080, 2560, 1080, 1)]
    [InlineData(960, 600, 1728, 1080, 0.5555556f)]
    public void The_canvas_takes_the_shape_of_the_screen(float width, float height, float unitsWide, float unitsHigh, float scale)
    {
        Host.Input.ScreenSize = new Vector2(width, height);
        Frame();
        Assert.Equal(scale, Canvas.Scale, 5);
        Assert.Equal(unitsWide, Canvas.RectTransform.Size.X, 1);
        Assert.Equal(unitsHigh, Canvas.RectTransform.Size.Y, 1);
    }

    [Fact]
    public void A_window_without_a_size_keeps_its_layout()
    {
        var element = Element(Canvas.RectTransform, 100, 100, 400, 200);
        Frame();

        Host.Input.ScreenSize = Vector2.Zero;
        Frame();
        Host.Input.ScreenSize = new Vector2(960, 540);
        Frame();

        Assert.Equal(new Vector3(100, 100, 0), element.Position);
    }
}
