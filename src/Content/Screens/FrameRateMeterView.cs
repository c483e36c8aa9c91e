/*
 * Builds the frame rate reading on a canvas of its own, apart from the game's screens, with one
 * shadowed label that FrameRateOverlay receives and updates.
 */
using Slipline.Content.Fonts;
using Slipline.Engine.Ui;
using Slipline.Game.Foundation;

namespace Slipline.Content.Screens;

internal static class FrameRateMeterView
{
    /// <summary>
    /// Must stay above the orders in GameScreens, the highest of which is 500.
    /// </summary>
    private const int AboveEverything = 10000;

    public static readonly Template<FrameRateOverlay> Template = new(
        "frame rate",
        static () =>
        {
            var root = Canvas.Create("Frame rate", AboveEverything).SceneObject;
            var place = new RectTransform();
            var label = new SceneObject("Reading", root, place).Add(
                new Label
                {
                    Font = GameFonts.Strong,
                    Size = 26,
                    Shadow = new Shadow(Color.Black, 0.2f),
                }
            );
            // Anchors and pivot are the top left corner, so the label keeps 24 units from the left
            // and 16 from the top at any window size.
            place.Set(new(0, 1), new(0, 1), new(0, 1), new(24, -16), new(500, 40));
            root.Add(new FrameRateOverlay { Label = label });
            return root;
        }
    );
}
