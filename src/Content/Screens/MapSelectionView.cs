using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;
using Slipline.Game.World.Maps;
using Slipline.Game.World.Traffic;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Where to drive, and among how much traffic.</summary>
public static class MapSelectionView
{
    private const float CardWidth = 520, CardHeight = 330, SlideSeconds = 0.35f;
    private static readonly Color LockedPicture = Color.Hex(0x50525C);

    public static ScreenTemplate<RaceMapsSelectionScreen> Maps => new("Maps", () =>
    {
        var root = Screen("Maps",
            Dim(),
            Layers(
                Scroll(Row(28).FromTop().As(out var panels), sideways: true).Across(Spot.Left, 600, Look.Margin, -10),
                SecondaryButton("Traffic.Settings", Icon.Gear).At(Spot.Bottom, 0, 70).As(out var traffic)).Filling().As(out var deck));
        return root.SceneObject.Add(new RaceMapsSelectionScreen
        {
            PanelsRoot = panels.RectTransform, LocationPanel = Panel, TrafficSettingsButton = traffic,
            ShowSlideAnimation = Slide(deck, 1, 0), HideSlideAnimation = Slide(deck, 0, 1),
        });
    });

    public static ScreenTemplate<TrafficPresetScreen> Traffic => new("Traffic", () =>
        Screen("Traffic",
            Dim(),
            Parts.Panel(
                Heading("Traffic.Settings"),
                SettingLine("Traffic.Speed", TabRow("Traffic.Speed.Slow", "Traffic.Speed.Normal", "Traffic.Speed.Fast", "Traffic.Speed.Insane").As(out var speeds)),
                SettingLine("Traffic.Density", TabRow("Traffic.Density.None", "Traffic.Density.Light", "Traffic.Density.Moderate", "Traffic.Density.Extreme").As(out var densities))).At(Spot.Center))
        .SceneObject.Add(new TrafficPresetScreen { SpeedButtonsBlock = speeds, DensityButtonsBlock = densities }));

    private static Template<RaceMapLocationPanel> Panel => new("Map", () =>
    {
        var panel = Column(10,
            Heading().As(out var name),
            Paragraph("", CardWidth).High(84).As(out var info),
            Row(Look.Gap).As(out var seasons));
        return panel.SceneObject.Add(new RaceMapLocationPanel
        {
            LocationName = name, LocationDescription = info, SeasonsParent = seasons.RectTransform, SeasonCard = Season,
        }).SceneObject;
    });

    private static Template<RaceMapSeasonCard> Season => new("Season", () =>
    {
        var card = Card(out _,
            Element("Picture", new Image { Radius = Look.Radius, KeepsAspect = false }).Filling(new Insets(8, 8)).As(out var picture),
            Strong().Shadowed().At(Spot.BottomLeft, 28, 24).As(out var name),
            Row(12, Picture(Icon.Lock, 40), Strong().As(out var racesNeeded)).At(Spot.Center).As(out var locked),
            Strong("Lbl.ComingSoon").At(Spot.Center).As(out var coming)).Sized(CardWidth, CardHeight);
        return card.SceneObject.Add(new RaceMapSeasonCard
        {
            SeasonIcon = picture, SeasonLockedColor = LockedPicture, SeasonName = name, SelectSeasonButton = card,
            ComingSoonHolder = coming.SceneObject, LockedByCampaignHolder = locked.SceneObject, LockedByCampaignLabel = racesNeeded,
        }).SceneObject;
    });

    /// <summary>From and to are widths of the screen to the right.</summary>
    private static Timeline Slide(CanvasGroup deck, float from, float to)
    {
        var timeline = deck.SceneObject.Add(new Timeline());
        timeline.Track<float>(across => (deck.RectTransform.AnchorMin, deck.RectTransform.AnchorMax) = (new Vector2(across, 0), new Vector2(1 + across, 1)))
            .Key(0, from).Key(SlideSeconds, to, to == 0 ? Ease.CubicOut : Ease.CubicIn);
        return timeline;
    }
}
