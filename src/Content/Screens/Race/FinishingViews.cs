using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Services.Ads;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens.Race;

/// <summary>What may come between the end of a race and its finish screen.</summary>
internal static class FinishingViews
{
    public static ScreenTemplate<ReviveScreen> Revive => new("Revive", static () =>
    {
        const float clock = 230;
        var root = Screen("Revive",
            Dim(),
            Column(Look.Gap,
                Title("FinishScreen.Labels.Crashed").Aligned(TextAlign.Center).Wide(900),
                Spacer(10),
                Row(0, Spacer(),
                    Layers(
                        Ring(Look.Track, clock), Ring(Look.Accent, clock).As(out var circle),
                        Number(120, "5").Aligned(TextAlign.Center).Filling().As(out var seconds)).Sized(clock, clock),
                    Spacer()),
                Spacer(24),
                Row(0, Spacer(), PrimaryButton("Finish.Revive", Icon.PitStop).Main().As(out var revive), Spacer()),
                Row(0, Spacer(), SecondaryButton("Finish.GiveUp").GoesBack().As(out var end), Spacer())).At(Spot.Center));
        (circle.Fill, circle.FillAmount) = (FillKind.Radial, 1);
        return root.SceneObject.Add(new ReviveScreen
        {
            CountdownCircle = circle, CountdownLabel = seconds, DiscardReviveButton = end,
            ReviveButton = revive.SceneObject.Add(new RewardedAdsButton { Button = revive }),
            ShowTimeline = root.NewTimeline().Fades(root),
        });

        static Image Ring(Color color, float size) => Element("Ring", new Image { Color = color, Radius = size / 2, Border = 16 }).Filling();
    });

    /// <summary>A few words across the picture, long enough to be read and no longer.</summary>
    public static ScreenTemplate<TextBeforeFinishScreen> Words => new("Words", static () =>
    {
        var root = Screen("Words",
            Box(Look.Dim, 0).Across(Spot.Left, 250).As(out var band),
            Text(TypeStyle.Title with { Size = 170 }).Aligned(TextAlign.Center).Across(Spot.Left, 220, Look.Margin).As(out var label));
        label.Align = TextAlign.Center;
        return root.SceneObject.Add(new TextBeforeFinishScreen
        {
            Label = label, WinColor = Look.Accent, LoseColor = Look.Worse, NeutralColor = Look.Text,
            ShowTimeline = root.NewTimeline().Fades(band, seconds: 0.2f).Lands(label, 0.05f).FadesOut(root, at: 1.5f),
        });
    });

    public static ScreenTemplate<FinishScreenClaimCar> NewCar => new("NewCar", static () =>
    {
        var root = Screen("NewCar",
            Box(Color.Hex(0x0B0C13, 0.94f), 0).Filling(),
            Column(Look.Gap,
                Title("Finish.NewCar").Aligned(TextAlign.Center).Wide(1300),
                Element("Car", new Image()).Sized(1300, 560).As(out var car),
                Row(0, Spacer(), PrimaryButton("Finish.Claim").Main().As(out var claim), Spacer()).As(out var ways)).At(Spot.Center));
        return root.SceneObject.Add(new FinishScreenClaimCar { CarIcon = car, ClaimButton = claim, ShowTimeline = root.NewTimeline().Fades(root).Lands(car, 0.2f).Fades(ways, 0.7f) });
    });
}
