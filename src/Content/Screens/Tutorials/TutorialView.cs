using Slipline.Content.Icons;
using Slipline.Engine.Input;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The tutorial screen, with its bubble, its large key hints and the flash that shows a press on them.</summary>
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
                    [TutorialKeyHint.Accelerate] = Hint(row, "Keys.Accelerate", ["W"], "RT", ThrottleKeys()),
                    [TutorialKeyHint.Steer] = Hint(
                        row,
                        "Keys.Steer",
                        ["A", "D"],
                        "LS",
                        new([Key.A, Key.D, Key.Left, Key.Right], [PadButton.Left, PadButton.Right], PadAxis.LeftX)
                    ),
                    [TutorialKeyHint.LaneAssist] = Hint(row, "Tutorial.LaneAssist", ["E"], "↑", new([Key.E], [PadButton.Up])),
                    [TutorialKeyHint.Brake] = Hint(row, "Keys.Brake", ["S"], "LT", new([Key.S, Key.Down], [], PadAxis.LeftTrigger)),
                    [TutorialKeyHint.Handbrake] = Hint(row, "Keys.Handbrake", ["Space"], "A"),
                    [TutorialKeyHint.DriftMode] = Hint(row, "Keys.Drift", ["Q"], "X", new([Key.Q], [PadButton.West])),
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

    public static HintedKeys ThrottleKeys() => new([Key.W, Key.Up], [], PadAxis.RightTrigger);

    private static TutorialScreen.KeyHintView Hint(Stack row, string textKey, string[] keys, string pad, HintedKeys? pressed = null)
    {
        var caps = ByDevice(Row(12, [.. keys.Select(static key => LargeCap(key, KeyName))]), LargeCap(pad, PadName));
        var hint = Column(14, Strong(textKey), caps).Backed(44, 26).Named(textKey).Hidden();
        hint.Align = StackAlign.Middle;
        hint.SceneObject.Require<Image>().Color = Theme.Sheet;
        row.With(hint);
        if (pressed != null)
            hint.SceneObject.Add(pressed);
        return new(hint.RectTransform, caps.RectTransform, pressed);
    }

    private static Stack LargeCap(string name, Func<TypeStyle, string, Label> write)
    {
        var key = Row(0, CapFace(name, 46, Theme.Accent, write)).High(KeySize).Named("Key");
        key.Padding = new Insets(30, 0);
        key.Spread = StackAlign.Middle;
        key.SceneObject.Add(new Image { Color = Theme.Raised, Radius = 16 });
        key.With(Outline(Theme.Accent, 16, 4).Filling());
        return name.Length == 1 ? key.Wide(KeySize) : key;
    }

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
        var root = Layers(Outline(Theme.Accent, 26, 4).Filling(-9), callout).Filling().Named("Bubble");
        root.SceneObject.Add(
            new BubbleBesidePanel
            {
                Callout = callout,
                Words = words,
                Tip = tip,
            }
        );
        var localizer = text.SceneObject.Add(new TextLocalizer { Key = "" });
        return root.SceneObject.Add(new TutorialBubble { Text = localizer }).SceneObject;
    }

    /// <summary>Keys that flash as if pressed, with a ring that spreads from them.</summary>
    private static SceneObject BuildFinger()
    {
        const float radius = 16;
        var root = Layers(
                Box(Theme.Accent, radius).Filling().As(out var flash),
                Outline(Theme.Accent, radius, 4).Filling().As(out var ring)
            )
            .Filling()
            .Named("Finger");
        var press = root.NewTimeline();
        press.AtEnd = TimelineEnd.Loop;
        press
            .Track<float>(alpha => flash.Color = Theme.Accent.WithAlpha(alpha))
            .Key(0, 0)
            .Key(0.3f, 0)
            .Key(0.35f, 0.45f)
            .Key(0.9f, 0, Ease.SineInOut)
            .Key(1.4f, 0);
        press.Track<float>(alpha => ring.Color = Theme.Accent.WithAlpha(alpha)).Key(0, 0).Key(0.34f, 0).Key(0.35f, 1).Key(1, 0);
        press.Track<float>(spread => ring.Filling(-spread)).Key(0, 0).Key(0.35f, 0).Key(1, 26, Ease.SineOut);
        return root.SceneObject.Add(new FingerPressAnimation { Press = press }).SceneObject;
    }
}
