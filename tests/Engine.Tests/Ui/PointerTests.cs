using Slipline.Engine.Ui;

namespace Slipline.Engine.Tests.Ui;

public class PointerTests : UiFixture
{
    private int _clicks;

    private Button AddButton(float x, float y)
    {
        var button = Add(new Image { IsTarget = true }, x, y, 100, 50).SceneObject.Add<Button>();
        button.Clicked += () => _clicks++;
        Frame();
        return button;
    }

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_button()
    {
        var button = AddButton(100, 100);
        Click(150, 120);
        Assert.Equal(1, _clicks);

        Press(150, 120);
        Assert.Equal(ControlState.Pressed, button.State);
        Point(500, 500);
        Release();
        Click(50, 50);
        Assert.Equal(1, _clicks);

        button.Interactable = false;
        Click(150, 120);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void The_topmost_element_takes_the_click_unless_its_group_ignores_input()
    {
        AddButton(100, 100);
        var group = Add(new Image { IsTarget = true, Color = Color.Clear }, 0, 0, 1000, 1000).SceneObject.Add<CanvasGroup>();
        Frame();
        Click(150, 120);
        Assert.Equal(0, _clicks);

        group.BlocksInput = false;
        Frame();
        Click(150, 120);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void Canvases_of_a_higher_order_lie_on_top()
    {
        AddButton(100, 100);
        var above = Canvas.Create("above", order: 1);
        above.SceneObject.Add(new Image { IsTarget = true });
        Host.Scenes.Active.Add(above.SceneObject);
        Frame();
        Click(150, 120);
        Assert.Equal(0, _clicks);

        above.Order = -1;
        Click(150, 120);
        Assert.Equal(1, _clicks);
    }
}
