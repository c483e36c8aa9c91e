using Slipline.Content.Icons;
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

public static partial class Parts
{
    /// <summary>A text field. It shrinks a long text to fit.</summary>
    public static TextField TextBox(float width, int maxLength)
    {
        const float TextInset = 24;
        const float PencilRoom = 60;

        var label = TypedText().Growing();
        var text = Row(2, label, Box(Theme.Accent, 1).Sized(3, 38).As(out var caret));
        var room = Column(0, text).Wide(width - TextInset - PencilRoom).At(Anchor.Left, TextInset);
        room.Align = StackAlign.Start;
        var selection = text.SceneObject.Add(new Image { Color = Theme.Accent.WithAlpha(0.3f), Radius = 4 });
        selection.Enabled = false;
        caret.Enabled = false;

        var plate = Box(ButtonColors.Tab.Normal)
            .Sized(width, 58)
            .Named("TextBox")
            .With(room, Picture(Icon.Pencil, 28, Theme.QuietText).At(Anchor.Right, 20));
        plate.IsTarget = true;
        return plate.SceneObject.Add(
            new TextField
            {
                Label = label,
                Caret = caret,
                Selection = selection,
                MaxLength = maxLength,
            }
        );
    }
}
