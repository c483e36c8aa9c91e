/*
 * Builds the tab for a newly bought car together with the timeline of its ceremony. The layers are
 * made first, invisible where they are overlays, and the timeline then moves them around one
 * moment, Bang: darkness before it, a flash and the car's name at it, the remaining texts and the
 * button after it. The timeline goes to StoreNewCarTab along with the button; sounds and motion
 * come from objects looked up in the scenes.
 */
using Slipline.Content.Garage;
using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The tab that presents a new car: the lights go down, then a flash shows the turning car under confetti.</summary>
internal static class NewCarView
{
    /// <summary>Seconds from the purchase to the drum of the fanfare.</summary>
    private const float Bang = 0.7f;
    private const float SpinSeconds = 3.4f;

    public static StoreNewCarTab Build()
    {
        // The order is the depth: dark lies under the texts, flash over everything. Both start
        // with alpha 0.
        var tab = Layers(
                Box(Color.Black, 0).Filling().As(out var dark),
                Column(
                        10,
                        Row(
                                14,
                                Picture(Icon.Gift, 44, Theme.Accent),
                                Text(TypeStyle.Heading with { Size = 48, Color = Theme.Accent }, "Store.NewCar").Growing()
                            )
                            .As(out var headline),
                        Text(TypeStyle.Title with { Size = 168 }).High(170).As(out var name),
                        StoreParts.ClassLine(out var points, Quiet("Menu.PerformancePoints").Growing()).As(out var classLine),
                        Spacer(44),
                        Column(0, PrimaryButton("Store.TakeTheKeys", Icon.Check).Main().As(out var go)).As(out var ways)
                    )
                    .Shadowed()
                    .Wide(StoreParts.ColumnWidth)
                    .At(Anchor.Right, Theme.Margin),
                Box(Color.White, 0).Filling().As(out var flash)
            )
            .Filling()
            .Named("NewCar");
        // Comes after Shadowed on the column around the button, so that the button's own label
        // ends up without a shadow.
        go.SceneObject.GetInChildren<Label>()!.Shadow = null;
        tab.SceneObject.Add(new PlayerClassHolder { ClassHolder = points, CarName = name });

        // With Bang at 0.7 the headline follows at 0.95, the class line at 1.15 and the button at
        // 1.6 seconds.
        var ceremony = tab.NewTimeline()
            .Lands(name, Bang, from: 1.8f)
            .Fades(headline, Bang + 0.25f)
            .Fades(classLine, Bang + 0.45f)
            .Fades(ways, Bang + 0.9f);
        // Darkens to 0.9 by 0.6 s, holds until 0.7 s and is clear at 0.71 s, just as the flash
        // appears.
        ceremony
            .Track<float>(alpha => dark.Color = Color.Black.WithAlpha(alpha))
            .Key(0, 0)
            .Key(Bang - 0.1f, 0.9f, Ease.SineOut)
            .Key(Bang, 0.9f)
            .Key(Bang + 0.01f, 0);
        // The second zero at Bang keeps the flash off until then; without it, the alpha would
        // climb slowly from the start.
        ceremony
            .Track<float>(alpha => flash.Color = Color.White.WithAlpha(alpha))
            .Key(0, 0)
            .Key(Bang, 0)
            .Key(Bang + 0.01f, 0.5f)
            .Key(Bang + 0.5f, 0, Ease.CubicOut);
        // The second half of a double click on the price must not end it.
        ceremony.Track<float>(shown => ways.SceneObject.Require<CanvasGroup>().Interactable = shown >= 1).Key(0, 0).Key(Bang + 0.9f, 1);
        // The lookup runs when the timeline gets here, not while building. In a scene without a
        // turntable the call does nothing.
        ceremony.Call(0.01f, () => tab.Host.Scenes.FindInScenes<Turntable>()?.Spin(SpinSeconds));
        ceremony.Call(Bang, () => tab.Host.Scenes.FindInScenes<Celebration>()?.GreetNewCar());
        go.Clicked += () => tab.Host.Scenes.FindInScenes<Celebration>()?.StartEngine();
        return tab.SceneObject.Add(new StoreNewCarTab { ContinueButton = go, Ceremony = ceremony });
    }
}
