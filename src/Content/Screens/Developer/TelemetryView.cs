/*
 * Builds the canvas for test play. Three labels stand in one column, each with a telemetry
 * component on its own object that is given the label as its DebugText; the slip graphs are a
 * separate graphic at the opposite edge. Everything is made in the factory, and the canvas object
 * is returned as the template's root.
 */
using Slipline.Content.Fonts;
using Slipline.Engine.Ui;
using Slipline.Game.Developer;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The overlay of test play: numbers on the left, the wheels' friction graphs on the right.</summary>
internal static class TelemetryView
{
    /// <summary>Above the instruments, below the screens.</summary>
    private const int Order = -5;
    /// <summary>
    /// Shared by the column and the graphs, so that both begin at the same height.
    /// </summary>
    private const float Top = 130;

    private static readonly Color Backing = Theme.Sheet.WithAlpha(0.85f);

    public static Template Template =>
        new(
            "Telemetry",
            static () =>
            {
                var numbers = Column(
                    12,
                    Values().As(out var road),
                    Line(),
                    Values().As(out var motion),
                    Line(),
                    Values().As(out var drift)
                );
                // The backing is an image on the column itself, so it takes the column's size; the
                // padding keeps the numbers off its edge.
                numbers.Padding = new Insets(20);
                numbers.SceneObject.Add(new Image { Color = Backing });
                // Colored returns the label it paints, so it can be handed on within the
                // initialiser.
                road.SceneObject.Add(new RoadPositionTelemetry { DebugText = road.Colored(Theme.Accent) });
                motion.SceneObject.Add(new CarControllerKinematicsTelemetry { DebugText = motion });
                drift.SceneObject.Add(new CarControllerDriftModuleTelemetry { DebugText = drift });

                var graphs = new WheelColliderSlipVisualizer
                {
                    AxisLabelFont = GameFonts.Strong,
                    AxisLabelFontSize = 20,
                    MaxValue = 2,
                    LineWidth = 3,
                    AxisLineWidth = 1.5f,
                    SlipDotSize = 11,
                    Padding = new(26, 32),
                    CellSpacing = 36,
                    CurrentProjectionThreshold = 0.03f,
                    BackgroundColor = Backing,
                };
                var canvas = Canvas.Create("Telemetry", Order);
                Screen(
                    "Root",
                    numbers.Wide(520).At(Anchor.TopLeft, HudMargin, Top),
                    Element("Slip", graphs).Sized(560, 440).At(Anchor.TopRight, HudMargin, Top)
                )
                    .Transform.SetParent(canvas.Transform, keepWorldPlace: false);
                return canvas.SceneObject;
            }
        );

    /// <summary>
    /// The with expression changes a copy, so the shared Body style stays as it is.
    /// </summary>
    private static Label Values() => Text(TypeStyle.Body with { Size = 25, MinSize = 0 });
}
