/*
 * Builds the loading screen under one canvas and returns the LoadingSplashView that controls it.
 * Show makes the backdrop and the screen as two separate groups, wires labels, bar and failure
 * panel into the view, and adds an Afterglow to the backdrop. Afterglow asks the view in each
 * update whether it is gone; from then on it lowers the backdrop's alpha and at last destroys the
 * canvas with all its content.
 */
using Slipline.Engine;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The screen that covers the loading of the game, up to the garage.</summary>
public static class SplashScreen
{
    /// <summary>Above all screens, below the pop-up that asks for a connection.</summary>
    private const int Order = 900;

    private const float FadeSeconds = 0.4f;

    /// <summary>Shows the splash without services, in English, since no texts are loaded yet.</summary>
    public static LoadingSplashView Show(GameHost host)
    {
        var canvas = Canvas.Create("Splash", Order);
        canvas.SceneObject.Add(CanvasTabletAdaptation.KeepingWidth());
        var picture = Backdrop();
        // Percent, phase and bar share the layer progress, so the failure part of the view can be
        // given all of them as one object. The failure panel starts hidden, with an empty reason.
        var screen = Screen(
            "Splash",
            Element("Block", new Image { Color = Color.Clear, IsTarget = true }).Filling(),
            Layers(
                    Number(52).As(out var percent).At(Anchor.Bottom, 0, 78),
                    Quiet().As(out var phase).At(Anchor.Bottom, 0, 40),
                    ProgressBar(out var bar, Theme.Accent, 10).Across(Anchor.Bottom, 10, -10)
                )
                .Filling()
                .As(out var progress),
            Quiet().Colored(Theme.FaintText).As(out var version).At(Anchor.TopRight, Theme.Margin, Theme.TopMargin),
            Panel(
                    Heading().Saying("The game cannot start"),
                    Paragraph("", 1000).As(out var reason),
                    Row(
                        Theme.WideGap,
                        Quiet().Saying("log.txt in the data folder says more.").Growing(),
                        SecondaryButton("", null, Strong().Saying("Quit")).Main().GoesBack().As(out var quit)
                    )
                )
                .At(Anchor.Bottom, 0, Theme.Margin)
                .Hidden()
                .As(out var failure)
        );
        version.SceneObject.Add(new GameVersionLabel());
        var view = screen.SceneObject.Add(
            new LoadingSplashView
            {
                ProgressBar = bar,
                ProgressLabel = percent,
                ProgressText = phase,
                ProgressSpeed = 1.4f,
                Failure = new(failure.SceneObject, reason, quit, progress.SceneObject),
            }
        );
        picture.SceneObject.Add(new Afterglow { Picture = picture, Splash = view });
        // Both groups must be direct children of the canvas, because Afterglow destroys the parent
        // of the picture. The picture goes in first and so lies behind the screen.
        foreach (var layer in new[] { picture, screen })
            layer.Transform.SetParent(canvas.Transform, keepWorldPlace: false);
        // The persistent scene keeps the canvas alive while other scenes come and go, so its
        // removal is left to Afterglow.
        host.Scenes.Persistent.Add(canvas.SceneObject);
        return view;
    }

    /// <summary>The name of the game over the evening road.</summary>
    public static CanvasGroup Backdrop() =>
        Screen("Backdrop", Element("Road", new EveningRoad()).Filling(), Wordmark(190).At(Anchor.Center, 0, -170));

    /// <summary>Fades the splash out over the garage.</summary>
    private sealed class Afterglow : UiComponent, IUpdate
    {
        public required CanvasGroup Picture { get; init; }
        public required LoadingSplashView Splash { get; init; }

        public void Update()
        {
            if (!Splash.IsGone())
                return;
            // Each update takes its share of the fade: 0.016 s / 0.4 s = 0.04, so full alpha lasts
            // about 25 such updates.
            Picture.Alpha -= Host.Clock.UnscaledDeltaTime / FadeSeconds;
            // A step can go past zero, hence the comparison with <=.
            if (Picture.Alpha <= 0)
                Transform.Parent!.SceneObject.Destroy();
        }
    }
}
