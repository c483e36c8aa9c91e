using Slipline.Engine.Ui;
using Slipline.Game.Ui;
using Slipline.Game.World;
using static Slipline.Content.Screens.ChoiceParts;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The choice of traffic density and speed, under a preview of the road.</summary>
public static class TrafficView
{
    private const float ChoiceWidth = 1100;

    public static ScreenTemplate<TrafficPresetScreen> Template =>
        new(
            "Traffic",
            () =>
            {
                var densities = TabRow(
                    "Traffic.Density.None",
                    "Traffic.Density.Light",
                    "Traffic.Density.Moderate",
                    "Traffic.Density.Extreme"
                );
                var speeds = TabRow("Traffic.Speed.Slow", "Traffic.Speed.Normal", "Traffic.Speed.Fast", "Traffic.Speed.Insane");
                return Screen(
                    "Traffic",
                    Backdrop(),
                    Page(
                        "Traffic.Settings",
                        Quiet("Traffic.Info"),
                        Column(
                            28,
                            TrafficPreview.Build(Width, densities, speeds),
                            Spacer(4),
                            Choice("Traffic.Density", densities),
                            Line(),
                            Choice("Traffic.Speed", speeds)
                        )
                    )
                )
                    .SceneObject.Add(new TrafficPresetScreen { SpeedButtonsBlock = speeds, DensityButtonsBlock = densities });
            }
        );

    /// <summary>All segments are equally wide, so that those of both rows stand above each other.</summary>
    private static Stack Choice(string key, SegmentButtonsBlock segments)
    {
        foreach (var segment in segments.Buttons.Cast<TabButton>())
            segment.Button.Sized(ChoiceWidth / segments.Buttons.Count, 72);
        return Row(Theme.WideGap, Text(TypeStyle.Heading with { Size = 48, Color = Theme.Accent }, key).Growing(), segments).High(84);
    }
}
