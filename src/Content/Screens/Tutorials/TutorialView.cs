using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The tutorial screen, with its bubble, its large key hints and the hand that presses them.</summary>
internal static class TutorialView
{
    private const float KeySize = 92;
    private const float BubbleHeight = 68;

    public static ScreenTemplate<TutorialScreen> Template =>
        new(
            "Tutorial",
            static () =>
            {
                var row = Row(Theme.WideGap).At(Anchor.Center, 0, -30);
                var hints = new Dictionary<TutorialKeyHint, TutorialScreen.KeyHintView>
                {
                    [TutorialKeyHint.Accelerate] = Hint(row, "Keys.Accelerate", ["W"], "RT"),
                    [TutorialKeyHint.Steer] = Hint(row, "Keys.Steer", ["A", "D"], "LS"),
                    [TutorialKeyHint.Brake] = Hint(row, "Keys.Brake", ["S"], "LT"),
                    [TutorialKeyHint.Handbrake] = Hint(row, "Keys.Handbrake", ["Space"], "A"),
                    [TutorialKeyHint.DriftMode] = Hint(row, "Keys.Drift", ["Q"], "X"),
                    [TutorialKeyHint.Pause] = Hint(row, "Keys.Pause", ["Esc"], "Start"),
                };
                var root = Screen(
                    "Tutorial",
                    Dim().Tinted(Theme.Dim.WithAlpha(0.66f)).As(out var dim),
                    Layers().Filling().Named("Highlight").As(out var highlight),
                    row
                );
                return root.SceneObject.Add(
                    new TutorialScreen
                    {
                        HighlightParent = highlight.RectTransform,
                        KeyHints = hints,
                        BubbleTemplate = new("Bubble", BuildBubble),
                        FingerTemplate = new("Finger", BuildFinger),
                        ShowTimeline = root.NewTimeline().Fades(dim, seconds: 0.2f).Fades(row, at: 0.1f),
                    }
                );
            }
        );

    private static TutorialScreen.KeyHintView Hint(Stack row, string textKey, string[] keys, string pad)
    {
        var caps = ByDevice(Row(12, [.. keys.Select(LargeKey)]), LargeKey(pad));
        var hint = Column(14, Strong(textKey), caps).Backed(44, 26).Named(textKey).Hidden();
        hint.Align = StackAlign.Middle;
        hint.SceneObject.Require<Image>().Color = Theme.Sheet;
        row.With(hint);
        return new(hint.RectTransform, caps.RectTransform);
    }

    private static Stack LargeKey(string name)
    {
        var key = Row(0, KeyName(TypeStyle.Strong with { Size = 46, Color = Theme.Accent }, name)).High(KeySize).Named("Key");
        key.Padding = new Insets(30, 0);
        key.Spread = StackAlign.Middle;
        key.SceneObject.Add(new Image { Color = Theme.Raised, Radius = 16 });
        key.With(Outline(16, 4).Filling());
        return name.Length == 1 ? key.Wide(KeySize) : key;
    }

    private static Image Outline(float radius, float width) =>
        Element(
            "Outline",
            new Image
            {
                Color = Theme.Accent,
                Radius = radius,
                Border = width,
            }
        );

    private static SceneObject BuildBubble()
    {
        var words = Row(0, Text(TypeStyle.Strong with { Color = Theme.OnAccent }).As(out var text))
            .High(BubbleHeight)
            .At(Anchor.Top, 0, 22);
        words.Padding = new Insets(30, 0);
        words.SceneObject.Add(new Image { Color = Theme.Accent, Radius = Theme.SheetRadius });
        var tip = Picture(Icon.Pointer, 46, Theme.Accent).At(Anchor.Center, 0, 15);
        tip.Transform.LocalEulerAngles = new Vector3(0, 0, 180);
        var callout = Layers(tip, words).Sized(0, 0).At(Anchor.Bottom, 0, -22);
        var root = Layers(Outline(26, 4).Filling(-9), callout).Filling().Named("Bubble");
        var localizer = text.SceneObject.Add(new TextLocalizer { Key = "" });
        return root.SceneObject.Add(new TutorialBubble { Text = localizer }).SceneObject;
    }

    /// <summary>A hand of rounded boxes. Its fingertip rests on the lower right corner of the key.</summary>
    private static SceneObject BuildFinger()
    {
        var ripple = Ring(Theme.Text, 64, 4).At(Anchor.Center);
        var hand = Layers(
                Skin(22, 76).At(Anchor.Top),
                Skin(20, 50).At(Anchor.Top, 21, 36),
                Skin(20, 46).At(Anchor.Top, 40, 42),
                Skin(18, 42).At(Anchor.Top, 57, 50),
                Skin(20, 52).At(Anchor.Top, -34, 58).As(out var thumb),
                Box(Theme.Text, 26).Sized(77, 62).At(Anchor.Top, 27.5f, 58),
                Box(Theme.Accent, 5).Sized(62, 16).At(Anchor.Top, 29, 120)
            )
            .Sized(0, 0)
            .At(Anchor.Center);
        thumb.Transform.LocalEulerAngles = new Vector3(0, 0, 40);
        hand.Transform.LocalEulerAngles = new Vector3(0, 0, 20);

        var root = Layers(ripple, hand).Sized(0, 0).At(Anchor.BottomRight, 16, 20).Named("Finger");
        var press = root.NewTimeline();
        press.AtEnd = TimelineEnd.Loop;
        press
            .Track<float>(away => hand.RectTransform.AnchoredPosition = new Vector2(0.4f, -1) * away)
            .Key(0, 26)
            .Key(0.3f, 0, Ease.SineIn)
            .Key(0.7f, 0)
            .Key(1.2f, 26, Ease.SineInOut);
        press.Track<float>(scale => ripple.Transform.LocalScale = new Vector3(scale)).Key(0, 0.3f).Key(0.3f, 0.3f).Key(0.8f, 1.3f);
        press.Track<float>(alpha => ripple.Color = Theme.Text.WithAlpha(alpha)).Key(0, 0).Key(0.29f, 0).Key(0.3f, 0.9f).Key(0.8f, 0);
        return root.SceneObject.Add(new FingerPressAnimation { Press = press }).SceneObject;

        static Image Skin(float width, float height) => Box(Theme.Text, width / 2).Sized(width, height);
    }
}
