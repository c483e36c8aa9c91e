using Slipline.Engine.Input;
using Slipline.Engine.Ui;

namespace Slipline.Engine.Tests.Ui;

public class FocusTests : UiFixture
{
    private string _clicked = "";

    private Button AddButton(string name, float x, float y, Canvas? canvas = null)
    {
        var item = Element((canvas ?? Canvas).RectTransform, x, y, 200, 50).SceneObject;
        item.Add(new Image { IsTarget = true });
        var button = item.Add<Button>();
        button.Clicked += () => _clicked += name;
        return button;
    }

    private void Tap(Key key)
    {
        Host.Input.Set(key, true);
        Frame();
        Host.Input.Set(key, false);
        Frame();
    }

    [Fact]
    public void Arrows_choose_and_Enter_presses()
    {
        AddButton("a", 100, 500).IsMain = true;
        AddButton("b", 100, 400).Interactable = false;
        AddButton("c", 100, 300);
        AddButton("d", 500, 310);
        AddButton("back", 900, 900).IsBack = true;
        Frame();
        Tap(Key.Enter);
        Tap(Key.Down);
        Tap(Key.Enter);
        Tap(Key.Right);
        Tap(Key.Enter);
        Tap(Key.Escape);
        Assert.Equal("acdback", _clicked);

        Click(150, 310);
        Tap(Key.Right);
        Tap(Key.Enter);
        Assert.Equal("acdbackcd", _clicked);
    }

    [Fact]
    public void A_pop_up_takes_the_keys_and_gives_them_back()
    {
        AddButton("a", 100, 500).IsMain = true;
        AddButton("x", 100, 400).IsBack = true;
        var above = Canvas.Create("above", order: 1);
        above.SceneObject.Add(new Image { IsTarget = true });
        Host.Scenes.Active.Add(above.SceneObject);
        AddButton("p", 100, 100, above).IsMain = true;
        Frame();
        Frame();
        Tap(Key.Enter);
        Tap(Key.Up);
        Tap(Key.Enter);
        Tap(Key.Escape);
        Assert.Equal("pp", _clicked);

        above.SceneObject.SetActive(false);
        Frame();
        Tap(Key.Enter);
        Assert.Equal("ppa", _clicked);
    }

    [Fact]
    public void A_slider_follows_arrows_and_the_pointer()
    {
        var slider = Add(new Image { IsTarget = true }, 100, 100, 400, 40).SceneObject.Add(new Slider { Most = 10, Step = 1, IsMain = true });
        var moves = 0;
        slider.Moved += _ => moves++;
        Frame();
        Tap(Key.Right);
        Assert.Equal(1, slider.Value);
        Press(380, 120);
        Assert.Equal(7, slider.Value);
        Point(1000, 500);
        Frame();
        Assert.Equal(10, slider.Value);
        Release();
        slider.Value = 2;
        Assert.Equal(3, moves);
    }
}
