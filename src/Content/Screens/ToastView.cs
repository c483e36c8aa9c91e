using Slipline.Engine.Ui;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A one-line notice on a plate, below the top bar and the bars of the modes.</summary>
public static class ToastView
{
    private const float Top = 140;
    private const float Height = 76;

    public static ScreenTemplate<ToastScreen> Template =>
        new(
            "Toast",
            () =>
            {
                var plate = Row(20, Box(Theme.Accent, 4).Sized(8, 40), Strong().As(out var line));
                plate.Padding = new Insets(24, 0, 32, 0);
                plate.SceneObject.Add(new Image { Color = Theme.Sheet, Radius = Theme.Radius });
                var root = Layers(plate.High(Height).At(Anchor.Top, 0, Top)).Filling();
                return root.SceneObject.Add(new ToastScreen { CanvasGroup = root, Line = line });
            }
        );
}
