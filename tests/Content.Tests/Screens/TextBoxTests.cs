/*
 * Checks that a text box shrinks its text until the text and the caret behind it end left of the
 * pencil.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Ui;

namespace Slipline.Content.Tests.Screens;

public class TextBoxTests
{
    [Theory]
    [InlineData("Ann", 34)]
    [InlineData("WWWWWWWWWWWWWWWWWWWW", 19)]
    public void The_text_shrinks_until_it_ends_before_the_pencil(string name, int size)
    {
        var host = TestGame.Create();
        var field = Parts.TextBox(420, maxLength: 16);
        new ScreenStage(host).Show(new Template("Name", () => field.SceneObject));
        field.Text = name;
        host.RunFrames(2);

        var letters = field.Label.LetterBounds;
        var caret = host.Ui.BoundsOf(field.Caret.RectTransform);
        // The pencil is found as the last child of the field, so a child added after it would be
        // measured in its place.
        var pencil = host.Ui.BoundsOf((RectTransform)field.Transform.Children[^1]);
        Assert.Equal(size, field.Label.ShownSize, tolerance: 1f);
        Assert.Equal(letters.Width, field.Label.RectTransform.Rect.Width, tolerance: 1f);
        Assert.True(caret.Max.X < pencil.Min.X);
    }
}
