using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

public enum Anchor
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}

/// <summary>Extensions that set a part's place and size in the expression that creates it.</summary>
public static class Placement
{
    /// <summary>Assigns the part to a variable within an expression.</summary>
    public static T As<T>(this T part, out T name)
        where T : class => name = part;

    /// <summary>Adds other parts as children.</summary>
    public static T With<T>(this T part, params ReadOnlySpan<UiComponent?> children)
        where T : UiComponent
    {
        foreach (var child in children)
            child?.Transform.SetParent(part.Transform, keepWorldPlace: false);
        return part;
    }

    /// <summary>
    /// Pins the part to a spot of its parent; x and y lead inward from there, or right and down from the middle.
    /// </summary>
    public static T At<T>(this T part, Anchor spot, float x = 0, float y = 0)
        where T : UiComponent
    {
        var anchor = new Vector2((int)spot % 3 / 2f, 1 - (int)spot / 3 / 2f);
        part.RectTransform.Set(
            anchor,
            anchor,
            anchor,
            new Vector2(anchor.X == 1 ? -x : x, anchor.Y == 0 ? y : -y),
            part.RectTransform.Size
        );
        if (part is Label label)
            label.Align = (TextAlign)((int)spot % 3);
        return part.Stays();
    }

    /// <summary>Fills the parent, with insets.</summary>
    public static T Filling<T>(this T part, Insets room = default)
        where T : UiComponent
    {
        part.RectTransform.Set(Vector2.Zero, Vector2.One, new Vector2(0.5f), Vector2.Zero, Vector2.Zero);
        part.RectTransform.OffsetMin = new Vector2(room.Left, room.Bottom);
        part.RectTransform.OffsetMax = new Vector2(-room.Right, -room.Top);
        part.SceneObject.Get<Stack>()?.Fits(width: false, height: false);
        return part.Stays();
    }

    /// <summary>Spans the parent from left to right at its top, middle or bottom edge.</summary>
    public static T Across<T>(this T part, Anchor edge, float height, float sides = 0, float y = 0)
        where T : UiComponent
    {
        var up = 1 - (int)edge / 3 / 2f;
        part.RectTransform.Set(
            new Vector2(0, up),
            new Vector2(1, up),
            new Vector2(0.5f, up),
            new Vector2(0, up == 0 ? y : -y),
            new Vector2(-2 * sides, height)
        );
        part.SceneObject.Get<Stack>()?.Fits(width: false, height: false);
        return part.Stays();
    }

    /// <summary>Spans the parent from top to bottom at its left or right edge.</summary>
    public static T Along<T>(this T part, Anchor edge, float width)
        where T : UiComponent
    {
        var right = edge == Anchor.Right ? 1 : 0;
        part.RectTransform.Set(new Vector2(right, 0), new Vector2(right, 1), new Vector2(right, 0.5f), Vector2.Zero, new Vector2(width, 0));
        part.SceneObject.Get<Stack>()?.Fits(width: false, height: false);
        return part.Stays();
    }

    public static T Wide<T>(this T part, float width)
        where T : UiComponent
    {
        part.RectTransform.Size = part.RectTransform.Size with { X = width };
        part.SceneObject.Get<Stack>()?.Fits(width: false);
        part.Item().Width = width;
        return part;
    }

    public static T High<T>(this T part, float height)
        where T : UiComponent
    {
        part.RectTransform.Size = part.RectTransform.Size with { Y = height };
        part.SceneObject.Get<Stack>()?.Fits(height: false);
        part.Item().Height = height;
        return part;
    }

    public static T Sized<T>(this T part, float width, float height)
        where T : UiComponent => part.Wide(width).High(height);

    /// <summary>Lets the part take a share of the free room in a row or column.</summary>
    public static T Growing<T>(this T part, float share = 1)
        where T : UiComponent
    {
        part.Item().Grow = share;
        return part;
    }

    public static T Hidden<T>(this T part)
        where T : UiComponent
    {
        part.SceneObject.SetActive(false);
        return part;
    }

    public static T Named<T>(this T part, string name)
        where T : UiComponent
    {
        part.SceneObject.Name = name;
        return part;
    }

    /// <summary>Gives the control the focus when its screen opens.</summary>
    public static T Main<T>(this T control)
        where T : Control
    {
        control.IsMain = true;
        return control;
    }

    /// <summary>Lets Esc press the button, which leads back.</summary>
    public static T GoesBack<T>(this T button)
        where T : Button
    {
        button.IsReturn = true;
        return button.TakesEsc();
    }

    /// <summary>Lets Esc press the button, which leads on.</summary>
    public static T TakesEsc<T>(this T button)
        where T : Button
    {
        button.IsBack = true;
        return button;
    }

    private static void Fits(this Stack stack, bool? width = null, bool? height = null) =>
        (stack.FitsWidth, stack.FitsHeight) = (width ?? stack.FitsWidth, height ?? stack.FitsHeight);

    internal static LayoutItem Item(this UiComponent part) => part.SceneObject.Get<LayoutItem>() ?? part.SceneObject.Add<LayoutItem>();

    private static T Stays<T>(this T part)
        where T : UiComponent
    {
        part.Item().IsIgnored = true;
        return part;
    }
}
