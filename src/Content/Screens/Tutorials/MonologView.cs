using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The dialogue screen: the crew chief speaks from a panel at the lower edge.</summary>
internal static class MonologView
{
    private const float PortraitSize = 190;
    private const float TextWidth = 900;

    /// <summary>Room for three lines, so that the buttons stay where they are from one line to the next.</summary>
    private const float TextHeight = 134;

    public static ScreenTemplate<MonologScreen> Template =>
        new(
            "Monolog",
            static () =>
            {
                var text = Paragraph("", TextWidth).High(TextHeight);
                text.Size = 36;
                text.VerticalAlign = VerticalAlign.Top;
                var skip = KeyButton("Esc", "Tutorial.Skip", Key.None, PadButton.East).GoesBack();
                // The keys that pause the race skip; the key of the handbrake goes on, as the pad's does.
                AddShortcut(skip, Key.None, PadButton.Start);
                var next = NextButton(out var nextCaption, out var lastCaption);
                AddShortcut(next, Key.Space, null);

                var heading = Row(Theme.Gap, HudCaption("Tutorial.Speaker").Colored(Theme.Accent), Spacer(), Quiet().As(out var counter));
                var panel = Panel(Row(36, Portrait(), Column(8, heading, text, Row(Theme.Gap, Spacer(), skip, next))))
                    .At(Anchor.Bottom, 0, 56);
                panel.Padding = new Insets(36, 28);
                // A click on the panel goes through to the background.
                panel.SceneObject.Require<Image>().IsTarget = false;

                var background = Element("Background", new Image { Color = Color.Clear, IsTarget = true }).Filling();
                var root = Screen("Monolog", background, panel);
                return root.SceneObject.Add(
                    new MonologScreen
                    {
                        TextLabel = text,
                        CounterLabel = counter,
                        NextButton = next,
                        SkipButton = skip,
                        BackgroundButton = background.SceneObject.Add(new Button { TakesFocus = false }),
                        NextCaption = nextCaption.SceneObject,
                        LastCaption = lastCaption.SceneObject,
                        Throttle = lastCaption.SceneObject.Add(TutorialView.ThrottleKeys()),
                        ShowTimeline = root.NewTimeline().Rises(panel),
                        LineTimeline = root.NewTimeline().Fades(text),
                    }
                );
            }
        );

    private static ExtendedButton NextButton(out Label next, out Label last)
    {
        var style = TypeStyle.Heading with { Size = 36, Color = Theme.OnAccent };
        next = Text(style, "Tutorial.Next");
        last = Text(style, "Tutorial.Drive");
        return MakeButton<ExtendedButton>(ButtonColors.Primary, 58, 22, [KeyCap("Enter", "A", Theme.OnAccent), next, last], radius: 29)
            .Named("Next")
            .Main();
    }

    private static void AddShortcut(Button button, Key key, PadButton? pad) =>
        button.SceneObject.Add(
            new ShortcutKey
            {
                Button = button,
                Key = key,
                PadButton = pad,
            }
        );

    /// <summary>A helmet on a pair of shoulders.</summary>
    private static Image Portrait()
    {
        var shell = Shaded(Color.White, Color.Hex(0xB9BDCC), 54).Sized(112, 118).At(Anchor.Top, 0, 24);
        shell.With(
            Box(Theme.Accent, 3).Sized(22, 34).At(Anchor.Top, 0, 1),
            Shaded(Color.Hex(0x0B0C13), Color.Hex(0x2C4A7A), 18)
                .Sized(96, 42)
                .At(Anchor.Top, 0, 40)
                .With(Element("Glint", new Image { Color = Color.White.WithAlpha(0.3f), Slant = 10 }).Sized(12, 30).At(Anchor.Left, 22)),
            Box(Color.Hex(0x565A6B), 2).Sized(34, 4).At(Anchor.Bottom, 0, 22),
            Box(Color.Hex(0x565A6B), 2).Sized(24, 4).At(Anchor.Bottom, 0, 13)
        );
        var card = Shaded(Color.Hex(0x363B57), Color.Hex(0x1A1C29), Theme.SheetRadius).Sized(PortraitSize, PortraitSize).Named("Portrait");
        card.SceneObject.Add(new ClipArea());
        return card.With(
            Shaded(Theme.Accent, Theme.AccentDeep, 46).Sized(158, 100).At(Anchor.Top, 0, 144),
            Box(Theme.Sheet, 12).Sized(66, 30).At(Anchor.Top, 0, 126),
            shell
        );

        static Image Shaded(Color above, Color below, float radius) =>
            Element(
                "Shape",
                new Image
                {
                    Color = above,
                    ColorBelow = below,
                    Radius = radius,
                }
            );
    }
}
