/*
 * Checks small widgets one at a time: segment buttons, a check box, canvas scaling, two layout
 * helpers and the pop-up for a missing connection. Each test builds its parts under the fixture's
 * canvas with Element and works them through button clicks, frames or direct calls. Where order
 * matters, callbacks go to the shared event list; otherwise the resulting positions, sprites or
 * states are compared.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Ui;

public class WidgetTests : ScreenFixture
{
    private RectTransform Element(SceneObject? parent = null, string name = "element")
    {
        var rect = new RectTransform();
        _ = new SceneObject(name, parent ?? Canvas.SceneObject, rect);
        return rect;
    }

    [Fact]
    public void Segments_choose_one_or_none()
    {
        var buttons = Enumerable.Range(0, 3).Select(_ => Element().SceneObject.Add(new ExtendedButton())).ToArray();
        var looks = Enumerable
            .Range(0, 3)
            .Select(i =>
                Element()
                    .SceneObject.Add(
                        new ImageSegmentButton
                        {
                            Button = buttons[i],
                            Image = Element().SceneObject.Add(new Image()),
                            Active = On,
                            Inactive = Off,
                        }
                    )
            )
            .ToArray();
        var block = Element().SceneObject.Add(new SegmentButtonsBlock { Buttons = looks });
        block.onSelectionChanged += i => Events.Add($"selected-{i}");
        block.onClickedOnSelected += i => Events.Add($"again-{i}");
        // Selecting without notice adds no event, so the first click on button 2 is the first
        // entry in the list. The second click finds it already selected and raises the other
        // event.
        block.ForceSelectAtIndexWithoutNotify(0);
        buttons[2].Submit();
        buttons[2].Submit();
        Assert.Equal("selected-2 again-2", TakeEvents());
        Assert.Equal([Off, Off, On], looks.Select(static l => l.Image.Sprite));
        block.ForceUnselectWithoutNotify();
        Assert.False(block.HasSelection);
        // After clearing the selection no look may stay active, the one chosen last included.
        Assert.Equal([Off, Off, Off], looks.Select(static l => l.Image.Sprite));
    }

    [Fact]
    public void A_check_box_turns_with_every_click()
    {
        var (on, off) = (Element().SceneObject.Add(new ExtendedButton()), Element().SceneObject.Add(new ExtendedButton()));
        var box = Element().SceneObject.Add(new CheckboxButton { CheckedButton = on, UncheckedButton = off });
        box.onStateChanged += state => Events.Add(state.ToString());
        // Brings both buttons into a known state first: the unchecked one is shown and takes the
        // first click.
        box.SetIsCheckedWithoutNotify(false);
        off.Submit();
        Assert.True(on.SceneObject.ActiveSelf && !off.SceneObject.ActiveSelf);
        on.Submit();
        Assert.Equal("True False", TakeEvents());
    }

    [Theory]
    [InlineData(1280, 720, 1080, 1920)]
    [InlineData(1650, 1024, 1080, 1740.2344)]
    [InlineData(1024, 768, 1665, 2220)]
    public void Screens_that_are_nearly_square_get_more_height(int width, int height, float unitsHigh, float unitsWide)
    {
        Canvas.SceneObject.Add(new CanvasTabletAdaptation());
        Host.Input.ScreenSize = new Vector2(width, height);
        Host.RunFrames(2);
        Assert.Equal(unitsWide, Canvas.RectTransform.Size.X, 0.1f);
        Assert.Equal(unitsHigh, Canvas.RectTransform.Size.Y, 0.1f);
    }

    [Fact]
    public void The_race_grid_fills_downwards_and_leaves_gaps()
    {
        var grid = Element()
            .SceneObject.Add(
                new RaceSelectionButtonsLayoutGroup
                {
                    RowsCount = 2,
                    CellSize = new Vector2(100, 50),
                    Spacing = new Vector2(10),
                    SkipIndexes = [1],
                }
            );
        var cells = Enumerable.Range(0, 3).Select(_ => Element(grid.SceneObject)).ToArray();
        grid.UpdateLayout();
        // Slots run down each column, and slot 1 is left empty. The three children therefore take
        // slots 0, 2 and 3: the second starts column 1 at x = 100 + 10, and the third lies 50 + 10
        // below it.
        Assert.Equal([new Vector2(0, 0), new Vector2(110, 0), new Vector2(110, -60)], cells.Select(static c => c.AnchoredPosition));
        // Two columns and the gap between them: 2 * 100 + 10.
        Assert.Equal(210, grid.GetWidth());
    }

    [Fact]
    public void Separators_stand_between_entries_only()
    {
        var list = Element();
        var entries = Enumerable.Range(0, 4).Select(i => Element(list.SceneObject, $"entry {i}")).ToArray();
        var separators = Element()
            .SceneObject.Add(
                new LayoutTemplateDelimiterStrategy
                {
                    DelimiterTemplate = new Template("line", static () => new SceneObject("line", new RectTransform())),
                    ExcludeObjectsForDelimiter = [entries[0]],
                }
            );
        separators.RespawnDelimiters(list);
        // A second call must replace the lines of the first one and not add to them.
        separators.RespawnDelimiters(list);
        // Entry 0 is excluded and gets no line, and none follows the last entry, so four entries
        // have two lines.
        Assert.Equal("entry 0,entry 1,line,entry 2,line,entry 3", string.Join(',', list.Children.Select(static c => c.SceneObject.Name)));
    }

    [Fact]
    public void The_no_connection_pop_up_closes_only_with_a_connection()
    {
        var network = new EditorInternetConnectionConfig { HasInternetConnection = false };
        var provider = new EditorConnectionProvider(network);
        var button = Element().SceneObject.Add(new ExtendedButton());
        var popUp = new NoInternetConnectionScreen { ClosePopUpButton = button };
        popUp.SetDependencies(provider);
        Element().SceneObject.Add(popUp);
        // Starts hidden, so being shown later can only come from the wait.
        popUp.Hide();
        var service = new InternetConnectionService(provider, new Factory(popUp));
        Host.Run(service.LoadAsync());
        var wait = service.WaitForInternetConnectionWithPopUpAsync();
        // Without a connection a click must not end the wait.
        button.Submit();
        Host.RunFrames(3);
        Assert.False(wait.IsCompleted);
        network.HasInternetConnection = true;
        Host.RunFrames(3);
        // The connection alone does not close the pop-up either; the wait ends only after another
        // click.
        Assert.True(popUp.IsShown);
        button.Submit();
        Host.Run(wait);
        Assert.True(service.WaitForInternetConnectionWithPopUpAsync().IsCompleted && popUp.IsHidden);
    }

    /// <summary>
    /// Static, so the sprites handed to the looks are the same ones the asserts compare with.
    /// </summary>
    private static readonly Sprite On = MakeSprite(),
        Off = MakeSprite();

    private static Sprite MakeSprite() => new(new Engine.Drawing.Texture("sprite", 1, 1, [0, 0, 0, 0]));

    /// <summary>
    /// Hands out the test's own pop-up, so the test holds the button and can see the state of the
    /// screen the service uses.
    /// </summary>
    private sealed class Factory(NoInternetConnectionScreen screen) : INoInternetConnectionScreenFactory
    {
        public Task<NoInternetConnectionScreen> CreateNoInternetConnectionScreenAsync() => Task.FromResult(screen);

        public void Cleanup() { }
    }
}
