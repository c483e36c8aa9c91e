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
    public void Without_a_main_button_the_first_one_but_the_back_button_has_the_focus()
    {
        AddButton("back", 50, 1000).IsBack = true;
        Frame();
        Tap(Key.Enter);
        AddButton("b", 400, 500);
        AddButton("a", 100, 500);
        Frame();
        Tap(Key.Enter);
        Tap(Key.Right);
        Tap(Key.Enter);
        Assert.Equal("ab", _clicked);
    }

    [Fact]
    public void A_row_of_tabs_is_entered_at_the_open_one_but_never_against_the_arrow()
    {
        var tabs = Element(Canvas.RectTransform, 0, 0, 1920, 1080);
        var (open, other) = (AddButton("open", 100, 900), AddButton("other", 900, 900));
        open.IsChosen = true;
        open.Transform.SetParent(tabs, keepWorldPlace: false);
        other.Transform.SetParent(tabs, keepWorldPlace: false);
        AddButton("row", 400, 500).IsMain = true;
        AddButton("corner", 1600, 100);
        Frame();
        foreach (var key in new[] { Key.Right, Key.Enter, Key.Left, Key.Up, Key.Enter })
            Tap(key);
        Assert.Equal("corneropen", _clicked);
    }

    [Fact]
    public void Left_and_right_pass_the_cards_of_a_list_below_and_walk_through_a_row_that_they_enter()
    {
        var row = Element(Canvas.RectTransform, 0, 0, 1920, 1080);
        var (none, livery) = (AddButton("none", 100, 500), AddButton("livery", 350, 500));
        none.IsChosen = true;
        none.Transform.SetParent(row, keepWorldPlace: false);
        livery.Transform.SetParent(row, keepWorldPlace: false);
        var list = Element(Canvas.RectTransform, 0, 400, 1920, 80);
        list.SceneObject.Add(new ScrollView { Content = list, Horizontal = true });
        AddButton("car", 650, 10).Transform.SetParent(list, keepWorldPlace: false);
        AddButton("buy", 900, 570).IsMain = true;
        Frame();
        foreach (var key in new[] { Key.Left, Key.Enter, Key.Right, Key.Enter, Key.Right, Key.Enter, Key.Left, Key.Enter })
            Tap(key);
        Assert.Equal("noneliverybuylivery", _clicked);
    }

    [Fact]
    public void Left_leads_to_the_cards_of_a_list_below_but_not_out_of_the_page()
    {
        AddButton("back", 50, 1000).IsBack = true;
        AddButton("buy", 900, 500).IsMain = true;
        var list = Element(Canvas.RectTransform, 0, 0, 1920, 80);
        list.SceneObject.Add(new ScrollView { Content = list, Horizontal = true });
        AddButton("card", 400, 10).Transform.SetParent(list, keepWorldPlace: false);
        Frame();
        foreach (var key in new[] { Key.Left, Key.Left, Key.Enter })
            Tap(key);
        Assert.Equal("card", _clicked);
    }

    [Fact]
    public void No_step_to_the_side_leads_to_the_button_that_ends_the_game()
    {
        AddButton("race", 100, 500).IsMain = true;
        AddButton("events", 1600, 800);
        AddButton("quit", 1600, 100).IsQuit = true;
        Frame();
        foreach (var key in new[] { Key.Right, Key.Enter, Key.Down, Key.Enter, Key.Left, Key.Right, Key.Enter })
            Tap(key);
        Assert.Equal("eventsquitevents", _clicked);
    }

    [Fact]
    public void Only_up_leads_to_the_tabs_above_a_page()
    {
        var tabs = Element(Canvas.RectTransform, 0, 0, 1920, 1080);
        var (other, open) = (AddButton("other", 500, 900), AddButton("open", 900, 900));
        open.IsChosen = true;
        other.Transform.SetParent(tabs, keepWorldPlace: false);
        open.Transform.SetParent(tabs, keepWorldPlace: false);
        AddButton("setting", 200, 500).IsMain = true;
        Frame();
        foreach (var key in new[] { Key.Right, Key.Enter, Key.Up, Key.Enter })
            Tap(key);
        Assert.Equal("settingopen", _clicked);
    }

    [Fact]
    public void The_opposite_arrow_leads_back_to_where_the_player_came_from_while_that_can_be_used()
    {
        AddButton("back", 50, 1000).IsBack = true;
        AddButton("near", 300, 500);
        var far = AddButton("far", 900, 500);
        far.IsMain = true;
        Frame();
        foreach (var key in new[] { Key.Up, Key.Enter, Key.Down, Key.Enter, Key.Up })
            Tap(key);
        far.Interactable = false;
        foreach (var key in new[] { Key.Down, Key.Enter })
            Tap(key);
        Assert.Equal("backfarnear", _clicked);
    }

    [Fact]
    public void After_the_way_back_the_arrows_lead_to_the_nearest_control_again()
    {
        AddButton("filter", 300, 900);
        AddButton("car", 300, 100).IsMain = true;
        Frame();
        Tap(Key.Up);
        AddButton("buy", 300, 500);
        Frame();
        foreach (var key in new[] { Key.Down, Key.Up, Key.Enter })
            Tap(key);
        Assert.Equal("buy", _clicked);
    }

    [Theory]
    [InlineData(Key.Escape, "storebackstore")]
    [InlineData(Key.Enter, "storeonrace")]
    public void Going_back_restores_the_focus_and_going_on_focuses_the_main_button(Key leave, string expected)
    {
        Button[] menu = [AddButton("race", 100, 500), AddButton("store", 100, 400)],
            store = [AddButton("on", 900, 500), AddButton("back", 50, 1000)];
        (menu[0].IsMain, store[1].IsBack) = (true, true);
        // Each screen has a root of its own.
        foreach (var button in store)
            button.Transform.SetParent(Element(Canvas.RectTransform, 0, 0, 1920, 1080), keepWorldPlace: false);
        menu[1].Clicked += () => Open(store, menu);
        foreach (var button in store)
            button.Clicked += () => Open(menu, store);
        Open(menu, store);
        Frame();
        foreach (var key in new[] { Key.Down, Key.Enter, leave, Key.Enter })
            Tap(key);
        Assert.Equal(expected, _clicked);

        static void Open(Button[] shown, Button[] hidden)
        {
            foreach (var button in hidden)
                button.SceneObject.SetActive(false);
            foreach (var button in shown)
                button.SceneObject.SetActive(true);
        }
    }

    [Fact]
    public void A_button_that_takes_the_place_of_the_pressed_one_inherits_the_focus()
    {
        AddButton("main", 100, 500).IsMain = true;
        var (buy, select) = (AddButton("buy", 100, 400), AddButton("select", 100, 400));
        select.SceneObject.SetActive(false);
        buy.Clicked += () => buy.SceneObject.SetActive(false);
        buy.Clicked += () => select.SceneObject.SetActive(true);
        Frame();
        foreach (var key in new[] { Key.Down, Key.Enter, Key.Enter })
            Tap(key);
        Assert.Equal("buyselect", _clicked);
    }

    [Fact]
    public void A_key_that_was_held_for_driving_does_not_move_the_focus_of_the_screen_that_comes_up()
    {
        Host.Input.Set(Key.Down, true);
        Frame();
        var main = AddButton("a", 100, 500);
        main.IsMain = true;
        AddButton("b", 100, 400);
        for (var i = 0; i < 50; i++)
            Frame();
        Assert.Same(main, Host.Ui.Focused);
    }

    [Fact]
    public void A_slider_follows_arrows_and_the_pointer()
    {
        var slider = Add(new Image { IsTarget = true }, 100, 100, 400, 40)
            .SceneObject.Add(
                new Slider
                {
                    Most = 10,
                    Step = 1,
                    IsMain = true,
                }
            );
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
