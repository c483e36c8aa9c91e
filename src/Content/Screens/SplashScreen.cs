using Slipline.Content.Studio;
using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using Slipline.Game.App.Loading;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The first thing that the player sees, and the last that goes before the garage.</summary>
public static class SplashScreen
{
    private const int AboveAllScreens = 5000;

    public static IEnumerable<StudioSubject> Subjects => [new("ui/splash", static host => host.Scenes.Active.Add(Build()), default(Viewpoint))];

    /// <summary>It needs no services: there are none yet.</summary>
    public static void Show(GameHost host) => host.Scenes.Persistent.Add(Build());

    private static SceneObject Build()
    {
        var canvas = Canvas.Create("Splash", AboveAllScreens);
        var screen = Screen("Splash",
            Element("Night", new Image { Color = Color.Hex(0x0B0C13), ColorBelow = Color.Hex(0x1B1E2C), IsTarget = true }).Filling(),
            Column(0,
                Number(190, "SLIPLINE").Aligned(TextAlign.Center),
                Spacer(30),
                ProgressBar(out var bar, Look.Accent, 8).Wide(760),
                Spacer(14),
                Row(0, Wrapping(Quiet()).As(out var phase).Growing(), Number(30).As(out var percent).Colored(Look.QuietText).Aligned(TextAlign.Right)).Wide(760)).At(Spot.Center, 0, 10),
            Quiet().Colored(Look.FaintText).As(out var version).At(Spot.BottomRight, Look.Margin, Look.TopMargin));
        version.SceneObject.Add(new GameVersionLabel());
        screen.SceneObject.Add(new LoadingSplashView { ProgressBar = bar, ProgressLabel = percent, ProgressText = phase, ProgressSpeed = 1.4f });
        screen.Transform.SetParent(canvas.Transform, keepWorldPlace: false);
        return canvas.SceneObject;

        // Should the start fail, the reason stands here, and reasons can be long.
        static Label Wrapping(Label label)
        {
            label.Wraps = true;
            return label;
        }
    }
}
