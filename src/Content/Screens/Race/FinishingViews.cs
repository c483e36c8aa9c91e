/*
 * Builds two screens as templates: the offer to repair the car and drive on after a crash, and the
 * large words laid across the picture. Each template holds a static function that first builds the
 * tree of elements, catching the ones it needs in out variables, and then adds the screen
 * component to the root with those elements and its animation. The tree must come first, because
 * the component receives its elements on creation. Running the countdown and choosing the words is
 * left to the screen components.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The screens between the end of a race and its finish screen.</summary>
internal static class FinishingViews
{
    /// <summary>
    /// Headline, countdown and answers stand above each other from the lower left corner, at 614,
    /// 484 and 240 units. The upper two are worked out from answersAt (240 + 374 and 240 + 244), so
    /// changing that one number moves the whole stack.
    /// </summary>
    public static ScreenTemplate<ReviveScreen> Revive =>
        new(
            "Revive",
            static () =>
            {
                // The answers wait at -300, below the lower edge, and travel 540 units up to 240.
                // A taller column of buttons needs a lower start, or its top would show too early.
                const float answersAt = 240,
                    answersOutside = -300;
                // Headline and countdown each get a layer of their own that fills the screen, so
                // that the animation can fade them in separately.
                var root = Screen(
                    "Revive",
                    Layers(
                            ResultParts.Backdrop(),
                            Column(8, ResultParts.Headline("Finish.DriveOn", Theme.Text), Paragraph("Finish.Repair", ResultParts.Width))
                                .Wide(ResultParts.Width)
                                .At(Anchor.BottomLeft, Theme.Margin, answersAt + 374)
                        )
                        .Filling()
                        .As(out var background),
                    // A red bar that empties, unlike the pit stop's bar, which fills.
                    Layers(
                            Column(
                                    6,
                                    Row(
                                        12,
                                        Picture(Icon.Clock, 30, Theme.Worse),
                                        Strong("Finish.OfferEnds"),
                                        Spacer(),
                                        Number(56, "5").Colored(Theme.Worse).As(out var seconds)
                                    ),
                                    HudMeter(out var timeLeft, Theme.Worse)
                                )
                                .Wide(ResultParts.Width)
                                .At(Anchor.BottomLeft, Theme.Margin, answersAt + 244)
                        )
                        .Filling()
                        .As(out var countdown),
                    Column(
                            20,
                            PrimaryButton("Finish.Revive", Icon.Wrench).Main().As(out var revive),
                            SecondaryButton("Pause.End", Icon.Flag).GoesBack().As(out var end)
                        )
                        .Wide(ResultParts.Width)
                        .At(Anchor.BottomLeft, Theme.Margin, answersAt)
                        .As(out var answers)
                );
                // The answers slide instead of fading, so their step drives a RectTransform and
                // the other two a CanvasGroup. The end of the slide must equal the place given to
                // the column above, or the buttons would come to rest away from their spot in the
                // layout.
                return root.SceneObject.Add(
                    new ReviveScreen
                    {
                        CountdownCircle = timeLeft.SceneObject.Require<Image>(),
                        CountdownLabel = seconds,
                        DiscardReviveButton = end,
                        ReviveButton = revive.OffersPitStop(),
                        // The crash is shown first. Until then the buttons stay off the screen, where driving keys cannot press them.
                        Animation = new(
                            new()
                            {
                                CanvasGroup = background,
                                BeforeDelay = 0.3f,
                                To = 1,
                                Duration = 0.45f,
                                Ease = Ease.SineInOut,
                            },
                            new()
                            {
                                CanvasGroup = countdown,
                                To = 1,
                                Duration = 0.25f,
                            },
                            new()
                            {
                                Transform = answers.RectTransform,
                                From = new(Theme.Margin, answersOutside),
                                To = new(Theme.Margin, answersAt),
                                Duration = 0.3f,
                                Ease = Ease.CubicOut,
                            }
                        ),
                    }
                );
            }
        );

    /// <summary>The words across the picture that name the result of a race.</summary>
    public static ScreenTemplate<TextBeforeFinishScreen> Words =>
        new(
            "Words",
            static () =>
            {
                // The label gets no text here. It comes after the band so that it is drawn over
                // it, and is a little lower, 220 against 250.
                var root = Screen(
                    "Words",
                    Box(Theme.Dim, 0).Across(Anchor.Left, 250).As(out var band),
                    Text(TypeStyle.Title with { Size = 170 })
                        .Aligned(TextAlign.Center)
                        .Across(Anchor.Left, 220, Theme.Margin)
                        .As(out var label)
                );
                // The label starts to land at 0.05 seconds, while the band is still fading in. At
                // 1.5 seconds the root fades, which takes band and words away together.
                return root.SceneObject.Add(
                    new TextBeforeFinishScreen
                    {
                        Label = label,
                        WinColor = Theme.Accent,
                        LoseColor = Theme.Worse,
                        NeutralColor = Theme.Text,
                        ShowTimeline = root.NewTimeline().Fades(band, seconds: 0.2f).Lands(label, 0.05f).FadesOut(root, at: 1.5f),
                    }
                );
            }
        );
}
