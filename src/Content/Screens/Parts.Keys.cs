using Slipline.Content.Icons;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

// Buttons of the HUD, with their keys written on them, and key caps for hints.
public static partial class Parts
{
    private const float KeyPillHeight = 58;

    public static ExtendedButton KeyButton(string keyName, string textKey, Key key, PadButton? pad, params ReadOnlySpan<UiComponent?> more)
    {
        var style = TypeStyle.Strong with { Size = 29, MinSize = 20 };
        var button = MakeButton<ExtendedButton>(
                ButtonColors.Pill,
                KeyPillHeight,
                14,
                [KeyCap(keyName, NameOf(pad) ?? keyName), Text(style, textKey).Aligned(TextAlign.Center).Growing(), .. more],
                KeyPillHeight / 2
            )
            .Named(textKey);
        var row = button.SceneObject.Require<Stack>();
        (row.Gap, row.Padding) = (12, new Insets(14, 0, 24, 0));
        button.TakesFocus = false;
        button.SceneObject.Add(
            new ShortcutKey
            {
                Button = button,
                Key = key,
                PadButton = pad,
            }
        );
        return button;
    }

    /// <summary>A switch: two buttons in one place, of which the game shows one.</summary>
    public static CanvasGroup KeySwitch(
        string keyName,
        string textKey,
        Key key,
        PadButton? pad,
        float width,
        out ExtendedButton on,
        out ExtendedButton off
    )
    {
        on = KeyButton(keyName, textKey, key, pad, Box(Theme.Accent, 8).Sized(16, 16)).Filling().Hidden();
        off = KeyButton(keyName, textKey, key, pad, Ring(Theme.FaintText, 16, 3)).Filling();
        var place = Layers(on, off).Named(textKey);
        place.RectTransform.Size = new Vector2(width, KeyPillHeight);
        return place;
    }

    /// <summary>The cap of a key, named as on a US keyboard. The arrow characters stand for arrow keys.</summary>
    public static Stack KeyCap(string key, Color? color = null) => Cap(key, color ?? Theme.Text, KeyName);

    /// <summary>A button of the pad. The arrow characters stand for its directions.</summary>
    public static Stack PadCap(string button, Color? color = null) => Cap(button, color ?? Theme.Text, PadName);

    /// <summary>A key cap, or the pad's button while the player uses a pad.</summary>
    public static Stack KeyCap(string key, string pad, Color? color = null) => ByDevice(KeyCap(key, color), PadCap(pad, color));

    /// <summary>The name of a key as printed on the player's keyboard: its letter, or a word of the player's language.</summary>
    public static Label KeyName(TypeStyle style, string key)
    {
        var label = Text(style, key is "Space" or "Shift" or "Ctrl" or "Enter" or "Esc" ? $"KeyName.{key}" : "").Saying(key);
        if (key is [>= 'A' and <= 'Z'])
            label.SceneObject.Add(new KeyLetter { Label = label, Key = (Key)key[0] });
        return label;
    }

    public static Label PadName(TypeStyle style, string button) => Text(style).Saying(button);

    public static Stack ByDevice(UiComponent forKeys, UiComponent forPad)
    {
        var place = Row(0, forKeys, forPad.Hidden());
        place.SceneObject.Add(new DeviceSwitch { ForKeys = forKeys.SceneObject, ForPad = forPad.SceneObject });
        return place;
    }

    /// <summary>Key hints along the lower edge of the screen.</summary>
    public static Stack KeyHints(params ReadOnlySpan<UiComponent?> hints) =>
        Row(40, hints).High(58).At(Anchor.BottomLeft, Theme.Margin, Theme.TopMargin).Shadowed();

    public static Stack KeyHint(string key, string pad, string textKey) => Row(12, KeyCap(key, pad, Theme.QuietOnPicture), Quiet(textKey));

    /// <summary>Places a screen's tabs between the keys that switch them.</summary>
    public static Stack WithTabKeys(this SegmentButtonsBlock tabs)
    {
        var row = Row(Theme.Gap, KeyCap("Q", "LB", Theme.QuietText), tabs.Growing(), KeyCap("E", "RB", Theme.QuietText));
        row.SceneObject.Add(new TabKeys { Tabs = tabs });
        return row;
    }

    /// <summary>What is written on a cap. Arrows are pictures, because the fonts have none.</summary>
    internal static UiComponent CapFace(string name, float size, Color color, Func<TypeStyle, string, Label> write)
    {
        Icon? arrow = name switch
        {
            "←" => Icon.Back,
            "→" => Icon.Next,
            "↑" => Icon.Up,
            "↓" => Icon.Down,
            _ => null,
        };
        return arrow is { } icon
            ? Picture(icon, size * 5 / 6, color)
            : write(TypeStyle.Strong with { Size = size, Color = color }, name).Aligned(TextAlign.Center);
    }

    private static Stack Cap(string name, Color color, Func<TypeStyle, string, Label> write)
    {
        var cap = Row(0, CapFace(name, 24, color, write)).High(36).Named("Key");
        cap.Padding = new Insets(11, 0);
        cap.SceneObject.Add(
            new Image
            {
                Color = color.WithAlpha(0.5f),
                Radius = 8,
                Border = 2.5f,
            }
        );
        return cap;
    }

    private static string? NameOf(PadButton? button) =>
        button switch
        {
            PadButton.South => "A",
            PadButton.East => "B",
            PadButton.West => "X",
            PadButton.North => "Y",
            PadButton.LeftBumper => "LB",
            PadButton.RightBumper => "RB",
            PadButton.Up => "↑",
            _ => button?.ToString(),
        };
}
