using Slipline.Engine.Ui;

namespace Slipline.Engine.Tests.Ui;

public class StackTests : UiFixture
{
    private Stack AddStack(StackDirection direction, float width = 400, float height = 300) =>
        Add(
            new Stack
            {
                Direction = direction,
                Gap = 10,
                Padding = new Insets(20, 30),
            },
            100,
            100,
            width,
            height
        );

    private static RectTransform AddText(Stack to, string text, bool wraps = false)
    {
        var rect = new RectTransform();
        new SceneObject(text, to.SceneObject, rect).Add(
            new Label
            {
                Font = Font,
                Size = 20,
                LineHeight = 1,
                Text = text,
                Wraps = wraps,
            }
        );
        return rect;
    }

    /// <summary>Left, top, width and height, relative to the stack's upper left corner.</summary>
    private static Vector4 PlaceIn(Stack stack, RectTransform rect)
    {
        var corner = stack.RectTransform.InverseTransformPoint(rect.TransformPoint(new Vector3(rect.Rect.Min.X, rect.Rect.Max.Y, 0)));
        return new Vector4(corner.X - stack.RectTransform.Rect.Min.X, stack.RectTransform.Rect.Max.Y - corner.Y, rect.Size.X, rect.Size.Y);
    }

    [Fact]
    public void A_column_makes_room_for_what_its_texts_need()
    {
        var column = AddStack(StackDirection.Down);
        column.FitsHeight = true;
        column.Align = StackAlign.Stretch;
        var first = AddText(column, "short");
        var second = AddText(column, new string('a', 30) + " " + new string('b', 30), wraps: true);
        Frame();
        Assert.Equal(new Vector4(20, 30, 360, 20), PlaceIn(column, first));
        Assert.Equal(new Vector4(20, 60, 360, 40), PlaceIn(column, second));
        Assert.Equal(130, column.RectTransform.Size.Y);

        first.SceneObject.Require<Label>().Text = "two\nlines";
        Frame();
        Assert.Equal(80, PlaceIn(column, second).Y);
        first.SceneObject.SetActive(false);
        Frame();
        Assert.Equal(30, PlaceIn(column, second).Y);
    }

    [Fact]
    public void A_row_gives_what_is_left_or_missing_to_those_that_grow()
    {
        var row = AddStack(StackDirection.Right);
        row.Align = StackAlign.Middle;
        var name = AddText(row, "abcd");
        name.SceneObject.Add(new LayoutItem { Grow = 1 });
        var picture = Element(row.RectTransform, 0, 0, 50, 60);
        Frame();
        Assert.Equal(new Vector4(20, 140, 300, 20), PlaceIn(row, name));
        Assert.Equal(new Vector4(330, 120, 50, 60), PlaceIn(row, picture));

        picture.Size = new Vector2(340, 60);
        row.Rebuild();
        Assert.Equal(new Vector4(20, 140, 10, 20), PlaceIn(row, name));
    }

    [Fact]
    public void Groups_within_groups_follow_a_change_deep_inside()
    {
        var outer = AddStack(StackDirection.Down);
        outer.FitsWidth = outer.FitsHeight = true;
        var inner = Element(outer.RectTransform, 0, 0, 10, 10).SceneObject.Add(new Stack { Direction = StackDirection.Right, Gap = 10 });
        var text = AddText(inner, "ab");
        AddText(inner, "cd");
        Frame();
        Assert.Equal(new Vector2(90, 80), outer.RectTransform.Size);

        text.SceneObject.Require<Label>().Text = "abcdef";
        Frame();
        Assert.Equal(new Vector2(130, 80), outer.RectTransform.Size);

        var version = Canvas.Picture.Version;
        Frame();
        Assert.Equal(version, Canvas.Picture.Version);
    }
}
