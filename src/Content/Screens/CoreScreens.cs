/*
 * Defines templates for the shared screens that cover or block the others. Each property returns a
 * template whose function builds the tree of elements and adds the screen's component to it. The
 * curtain has the most to it: Slide and Fade each make timelines for the same cloth, and each also
 * resets the property that the other one animates, so they can follow one another in any order.
 * The connection pop-up differs from the rest by bringing its own canvas.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Screens that every part of the game uses: curtain, loading indicator, no connection.</summary>
public static class CoreScreens
{
    private const float SlideSeconds = 0.45f;
    private const float FadeSeconds = 0.3f;

    /// <summary>Above every canvas of screens.</summary>
    private const int PopUpOrder = 1000;

    /// <summary>
    /// An empty layer that shows nothing and only carries its component.
    /// </summary>
    public static ScreenTemplate<TopUIHierarchyPlaceholderScreen> Top =>
        new("Top", () => Layers().Filling().SceneObject.Add(new TopUIHierarchyPlaceholderScreen()));

    /// <summary>
    /// The image is fully transparent but still a pointer target, so it catches presses while the
    /// screen below remains visible.
    /// </summary>
    public static ScreenTemplate<BlockingInputScreen> BlockingInput =>
        new(
            "BlockingInput",
            () =>
                Screen("BlockingInput", Element("Block", new Image { Color = Color.Clear, IsTarget = true }).Filling())
                    .SceneObject.Add(new BlockingInputScreen())
        );

    /// <summary>
    /// The dimming layer is handed over separately from the spinner, so it can be switched off
    /// while the spinner goes on turning.
    /// </summary>
    public static ScreenTemplate<LoadingIndicatorScreen> LoadingIndicator =>
        new(
            "LoadingIndicator",
            () =>
                Layers(Dim().As(out var block), Spinner(84).At(Anchor.Center))
                    .Filling()
                    .SceneObject.Add(new LoadingIndicatorScreen { BlockInputHolder = block.SceneObject })
        );

    public static ScreenTemplate<LoadingCurtainBetweenMenuAndGame> Curtain =>
        new(
            "Curtain",
            () =>
            {
                // The block lies outside the cloth. The timelines move and fade the cloth alone,
                // so presses are caught over the full screen even while the cloth is only partly
                // there.
                var root = Screen(
                    "Curtain",
                    Element("Block", new Image { Color = Color.Clear, IsTarget = true }).Filling(),
                    Layers(
                            SplashScreen.Backdrop(),
                            Box(Theme.Accent, 0).Across(Anchor.Bottom, 10),
                            Row(20, Spinner(40), Body("Lbl.Loading")).At(Anchor.Bottom, 0, 48).As(out var status)
                        )
                        .Filling()
                        .As(out var cloth)
                );
                // The two directions mirror each other: the cloth slides down from 1 to 0 to cover
                // the screen and back up from 0 to 1 to uncover it.
                return root.SceneObject.Add(
                    new LoadingCurtainBetweenMenuAndGame
                    {
                        LoadingStatusHolder = status.SceneObject,
                        CurtainInAnimation = Slide(cloth, 1, 0),
                        CurtainOutAnimation = Slide(cloth, 0, 1),
                        FadeInAnimation = Fade(cloth, 0, 1),
                        FadeOutAnimation = Fade(cloth, 1, 0),
                    }
                );
            }
        );

    public static Template<NoInternetConnectionScreen> NoInternet =>
        new(
            "NoInternet",
            () =>
            {
                // A canvas of its own, with a high order, lets the pop-up appear over whatever
                // screen is open.
                var canvas = Canvas.Create("NoInternet", PopUpOrder);
                canvas.SceneObject.Add(CanvasTabletAdaptation.KeepingWidth());
                Screen(
                    "PopUp",
                    Dim(),
                    Panel(
                            Row(Theme.Gap, Picture(Icon.Globe, 52, Theme.Accent), Heading("NoInternet.Title")),
                            Paragraph("NoInternet.Text", 720),
                            Spacer(12),
                            PrimaryButton("NoInternet.Retry").As(out var retry).Main()
                        )
                        .At(Anchor.Center)
                )
                    .Transform.SetParent(canvas.Transform, keepWorldPlace: false);
                // It can come up before the player's language is loaded.
                var english = Texts.GameTexts.Read("en");
                // This must come after the pop-up is attached, because the search starts at the
                // canvas. It includes inactive objects, so hidden texts are filled as well, and
                // each key used in the pop-up has to exist in the English texts.
                foreach (var text in canvas.SceneObject.GetAllInChildren<TextLocalizer>(includeInactive: true))
                    text.SceneObject.Require<Label>().Text = english[text.Key];
                return canvas.SceneObject.Add(new NoInternetConnectionScreen { ClosePopUpButton = retry }).SceneObject;
            }
        );

    /// <summary>The curtain's place above the screen, from 0 (covers it) to 1 (out of sight).</summary>
    private static Timeline Slide(CanvasGroup cloth, float from, float to)
    {
        // Both anchors move by the same amount, so the cloth keeps its full height: at 1 it spans
        // from 1 to 2, exactly one screen above. It slows down when it arrives at 0 and speeds up
        // when it leaves.
        var timeline = cloth.SceneObject.Add(new Timeline());
        // A fade may have left the cloth transparent, and then the slide would not be seen. The
        // single key makes it opaque from the start.
        timeline.Track<float>(_ => cloth.Alpha = 1).Key(0, 1);
        timeline
            .Track<float>(up =>
                (cloth.RectTransform.AnchorMin, cloth.RectTransform.AnchorMax) = (new Vector2(0, up), new Vector2(1, 1 + up))
            )
            .Key(0, from)
            .Key(SlideSeconds, to, to == 0 ? Ease.CubicOut : Ease.CubicIn);
        return timeline;
    }

    private static Timeline Fade(CanvasGroup cloth, float from, float to)
    {
        var timeline = cloth.SceneObject.Add(new Timeline());
        // Puts the cloth back over the whole screen. After sliding out it rests one screen higher,
        // where a fade would have no visible effect.
        timeline.Track<float>(_ => (cloth.RectTransform.AnchorMin, cloth.RectTransform.AnchorMax) = (Vector2.Zero, Vector2.One)).Key(0, 0);
        // Only the alpha changes over time here; the place is settled by the track above.
        timeline.Track<float>(alpha => cloth.Alpha = alpha).Key(0, from).Key(FadeSeconds, to, Ease.SineInOut);
        return timeline;
    }
}
