using Slipline.Engine.Input;
using Slipline.Engine.Ui;

namespace Slipline.Engine.Tests.Ui;

public class TextFieldTests : UiFixture
{
    private readonly TextField _field;
    private readonly List<string> _commits = [];
    private int _backPresses;

    public TextFieldTests()
    {
        _field = Add(new Image { IsTarget = true }, 100, 100, 400, 60)
            .SceneObject.Add(
                new TextField
                {
                    Label = Add(new Label { Font = Font, IsPlainText = true }, 100, 100, 400, 60),
                    Caret = Add(new Image(), 0, 0, 1, 1),
                    Selection = Add(new Image(), 0, 0, 1, 1),
                    MaxLength = 18,
                    Text = "Old",
                }
            );
        _field.Committed += _commits.Add;
        Add(new Image { IsTarget = true }, 100, 300, 400, 60).SceneObject.Add(new Button { IsBack = true }).Clicked += () => _backPresses++;
        Frame();
    }

    [Fact]
    public void Typing_replaces_the_text_up_to_its_length_and_a_click_elsewhere_commits_it()
    {
        Click(200, 120);
        Type("<color=#FF0000>\n漢abcdef");
        Tap(Key.Backspace);
        Click(900, 900);

        Assert.Equal(["<color=#FF0000>ab"], _commits);
        Assert.Equal(17 * 16, _field.Label.PreferredWidth);
        Assert.False(_field.IsEditing);
    }

    [Fact]
    public void Escape_restores_the_text_and_does_not_leave_the_screen()
    {
        Tap(Key.Enter);
        Type("New");
        Tap(Key.Escape);

        Assert.Equal(("Old", 0, 0), (_field.Text, _commits.Count, _backPresses));
        Tap(Key.Escape);
        Assert.Equal(1, _backPresses);
    }

    [Fact]
    public void A_pad_spells_letter_by_letter()
    {
        foreach (
            var button in (PadButton[])
                [PadButton.South, PadButton.Left, PadButton.Right, PadButton.Up, PadButton.Right, PadButton.Up, PadButton.South]
        )
        {
            Host.Input.Set(button, true);
            Frame();
            Host.Input.Set(button, false);
            Frame();
        }
        Assert.Equal(["Bb"], _commits);
    }

    private void Type(string text)
    {
        foreach (var letter in text)
            Host.Input.Type(letter);
        Frame();
    }

    private void Tap(Key key)
    {
        Host.Input.Set(key, true);
        Host.Input.Set(key, false);
        Frame();
    }
}
