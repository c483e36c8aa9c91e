/*
 * Makes the buttons that the screens share. The named kinds choose colours, sizes and content and
 * leave the assembly to MakeButton, which puts plate, layout, control and look on one scene
 * object. They return the control itself, so callers can go on chaining, and can reach the layout
 * through its scene object as PillButton does. An empty key leaves out the caption, and a null
 * child stands for a part that isn't there.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

public static partial class Parts
{
    /// <summary>The button for the main action. Each screen has one.</summary>
    public static ExtendedButton PrimaryButton(string key, Icon? icon = null, params ReadOnlySpan<UiComponent?> more) =>
        MakeButton<ExtendedButton>(
                ButtonColors.Primary,
                104,
                36,
                [
                    key.Length > 0
                        ? Caption(
                            key,
                            TypeStyle.Heading with
                            {
                                Size = 54,
                                MinSize = 24,
                                Color = Theme.OnAccent,
                            },
                            icon != null || more.Length > 0
                        )
                        : null,
                    .. more,
                    icon is { } shown ? Picture(shown, 40, Theme.OnAccent) : null,
                ]
            )
            .Named(key);

    /// <summary>
    /// The icon comes before the caption, whereas the primary button has it at the end. The caption
    /// is centred only when it stands alone, and starts at the left beside an icon or other parts.
    /// </summary>
    public static ExtendedButton SecondaryButton(string key, Icon? icon = null, params ReadOnlySpan<UiComponent?> more) =>
        MakeButton<ExtendedButton>(
                ButtonColors.Secondary,
                84,
                34,
                [
                    icon is { } shown ? Picture(shown, 34) : null,
                    key.Length > 0 ? Caption(key, TypeStyle.Strong, icon != null || more.Length > 0) : null,
                    .. more,
                ]
            )
            .Named(key);

    /// <summary>A small round button for the edges of the screen.</summary>
    public static ExtendedButton PillButton(string key, Icon? icon = null)
    {
        // An icon alone gets a padding of 15, and 15 + 28 + 15 = 58 equals the height, so with a
        // radius of 29 the button is a circle. With a caption it becomes a longer pill.
        var button = MakeButton<ExtendedButton>(
            ButtonColors.Pill,
            58,
            key.Length > 0 ? 26 : 15,
            [
                icon is { } shown ? Picture(shown, 28) : null,
                key.Length > 0 ? Caption(key, TypeStyle.Strong with { Size = 29 }, startsLeft: false) : null,
            ],
            radius: 29
        );
        // Replaces the gap that MakeButton gives every row, which is meant for larger buttons.
        button.SceneObject.Require<Stack>().Gap = 12;
        // A button without a caption is named after its icon, as the name would otherwise be
        // empty.
        return button.Named(key.Length > 0 ? key : icon.ToString()!);
    }

    public static ExtendedButton BackButton() => PillButton("Lbl.Back", Icon.Back).GoesBack();

    /// <summary>A selectable card with any content. Activate "selection" to frame it.</summary>
    public static ExtendedButton Card(out SceneObject selection, params ReadOnlySpan<UiComponent?> children)
    {
        var card = MakeButton<ExtendedButton>(ButtonColors.Pill, 180, 26, []).Named("Card");
        // Hidden from the start, and handed out as an object so that the caller can switch the
        // frame on and off.
        selection = Outline(Theme.Accent, Theme.Radius, 4).Filling().Hidden().SceneObject;
        card.With(selection.Require<Image>());
        return card.With(children);
    }

    /// <summary>Creates a control on a plate that shows its state, with parts side by side.</summary>
    public static T MakeButton<T>(
        ButtonColors colors,
        float height,
        float padding,
        ReadOnlySpan<UiComponent?> children,
        float radius = Theme.Radius
    )
        where T : Control, new()
    {
        // The plate is the part that receives the pointer, so its whole area responds and not just
        // the caption or icon.
        var plate = Element(
                "Button",
                new Image
                {
                    Color = colors.Normal,
                    Radius = radius,
                    IsTarget = true,
                }
            )
            .High(height);
        var ring = FocusRing(colors, radius);
        // Lays out the children on the plate itself and lets the button grow in width with them.
        // Only the height is fixed.
        var row = plate.SceneObject.Add(
            new Stack
            {
                Direction = StackDirection.Right,
                Gap = Theme.Gap,
                Padding = new Insets(padding, 0),
                Align = StackAlign.Middle,
                Spread = StackAlign.Middle,
                FitsWidth = true,
            }
        );
        var control = plate.SceneObject.Add(new T());
        var group = plate.SceneObject.Add(new CanvasGroup());
        // Comes after the other components because it needs references to all of them to show the
        // control's state through plate, ring and group.
        plate.SceneObject.Add(
            new ButtonLook
            {
                Control = control,
                Plate = plate,
                Ring = ring,
                Group = group,
                Colors = colors,
            }
        );
        row.With(ring).With(children);
        return control;
    }

    /// <summary>The frame of a focused control: around a plate, or along the edge of a line without one.</summary>
    private static Image FocusRing(ButtonColors colors, float radius)
    {
        // The ring lies 8 outside the plate, and its radius grows by the same 8 so that the two
        // curves stay parallel: a pill with 29 gets a ring with 37. A bare control has no visible
        // plate, so its ring stays on the edge.
        var distance = colors == ButtonColors.Bare ? 0 : 8;
        return Element("Ring", new Image { Radius = radius + distance, Border = 4 }).Filling(-distance).Hidden();
    }

    private static Label Caption(string key, TypeStyle style, bool startsLeft) =>
        Text(style, key).Aligned(startsLeft ? TextAlign.Left : TextAlign.Center).Growing();
}
