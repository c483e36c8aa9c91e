/*
 * Builds the hint for reversing with one row for automatic and one for manual gears, and hands
 * both rows and their common group to a ReverseHint.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The key for reversing, above the marks of the rivals.</summary>
internal static class ReverseHintView
{
    public static CanvasGroup Build()
    {
        // The manual row starts hidden. The outer gap is 0, so a second row adds no spacing of its
        // own beside the visible one.
        var hint = Row(
                0,
                Row(16, KeyCap("S", "LT", Theme.Accent), Strong("Hud.Reverse")).As(out var automatic),
                Row(16, KeyCap("Ctrl", "LB", Theme.Accent), Strong("Hud.Reverse.Manual")).Hidden().As(out var manual)
            )
            .Backed(26, 16)
            .At(Anchor.Center);
        var place = Layers(hint).Named("ReverseHint");
        place.SceneObject.Add(
            new ReverseHint
            {
                Group = place,
                ForAutomatic = automatic.SceneObject,
                ForManual = manual.SceneObject,
            }
        );
        return place;
    }
}
