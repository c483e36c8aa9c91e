/*
 * Builds the screen where a road and season are picked. Maps makes the frame once: backdrop,
 * title, traffic button and an empty scrolling column. It hands that column and the Panel template
 * to RaceMapsSelectionScreen, and each panel in turn carries an empty row and the Season template
 * for its cards. The texts, pictures and locks are thus left blank here, and the components
 * receive references to the elements they fill.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Input;
using Slipline.Game.Ui;
using Slipline.Game.World;
using static Slipline.Content.Screens.ChoiceParts;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The choice of a road, and the way to its traffic.</summary>
public static class MapSelectionView
{
    /// <summary>
    /// Stands between the cards and is taken off twice in CardSize, so three cards with their two
    /// gaps come to exactly Width. A wider gap makes the cards narrower.
    /// </summary>
    private const float Gap = 24;
    /// <summary>
    /// The width to height ratio that ShownHeight assumes for the season pictures.
    /// </summary>
    private const float PictureAspect = 16f / 9;

    /// <summary>Low enough for the third place to show at the bottom edge, as a sign that the list scrolls.</summary>
    private static readonly Vector2 CardSize = new((Width - 2 * Gap) / 3, 248);

    /// <summary>Keeps the name of a focused card's place in view.</summary>
    private const float HeadingAbove = 112;

    private static readonly Color LockedPicture = Color.Hex(0x50525C);

    public static ScreenTemplate<RaceMapsSelectionScreen> Maps =>
        new(
            "Maps",
            () =>
            {
                var root = Screen(
                    "Maps",
                    Backdrop().As(out var backdrop),
                    Page(
                            "Map.Title",
                            TrafficButton().As(out var traffic),
                            ScrollShades.Over(Scroll(Column(22).As(out var panels)), HeadingAbove).High(Height - TitleHeight)
                        )
                        .As(out var page)
                );
                // Both animations use the same two positions in opposite order, so the page leaves
                // to the side it came from. Keep the pairs mirrored when changing one.
                return root.SceneObject.Add(
                    new RaceMapsSelectionScreen
                    {
                        PanelsRoot = panels.RectTransform,
                        LocationPanel = Panel,
                        TrafficSettingsButton = traffic,
                        ShowSlideAnimation = Slide(page, backdrop, 1, 0),
                        HideSlideAnimation = Slide(page, backdrop, 0, 1),
                    }
                );
            }
        );

    private static Template<RaceMapLocationPanel> Panel =>
        new(
            "Map",
            () =>
            {
                // The name and description have no text yet, and the row of seasons is empty. They
                // are passed on below to the panel's component.
                var panel = Column(
                    10,
                    Row(
                            22,
                            Text(TypeStyle.Heading with { Size = 48, Color = Theme.Accent }).As(out var name),
                            Quiet().Growing().As(out var info)
                        )
                        .High(68),
                    Row(Gap).As(out var seasons)
                );
                return panel
                    .SceneObject.Add(
                        new RaceMapLocationPanel
                        {
                            LocationName = name,
                            LocationDescription = info,
                            SeasonsParent = seasons.RectTransform,
                            SeasonCard = Season,
                        }
                    )
                    .SceneObject;
            }
        );

    private static Template<RaceMapSeasonCard> Season =>
        new(
            "Season",
            () =>
            {
                // The lock tag and the lock picture share the centre of the card: one is for a
                // season that still needs campaign races, the other for a season that is yet to
                // come.
                var card = PictureCard(CardSize, shade: 130, out var picture)
                    .With(
                        Text(TypeStyle.Heading with { Size = 44 }).Shadowed().Wide(300).At(Anchor.BottomLeft, 26, 20).As(out var name),
                        LockTag(Strong().As(out var racesNeeded)).At(Anchor.Center).As(out var locked),
                        Picture(Icon.Lock, 64).At(Anchor.Center).As(out var coming)
                    );
                // Both lock holders are passed along with the invitation to drive, as they mark
                // the states in which the card can't be driven.
                card.Inviting(Invitation("Map.Drive", 56).At(Anchor.BottomRight, 22, 22), locked.SceneObject, coming.SceneObject);
                // ShownHeight is the share of a 16:9 picture's height that fits the card when the
                // picture fills its width. A card twice as wide as it is high would give 0.5 * 16
                // / 9, about 0.89, so roughly a ninth of the height is cut off.
                return card
                    .SceneObject.Add(
                        new RaceMapSeasonCard
                        {
                            SeasonIcon = picture,
                            ShownHeight = CardSize.Y / CardSize.X * PictureAspect,
                            SeasonLockedColor = LockedPicture,
                            SeasonName = name,
                            SelectSeasonButton = card,
                            ComingSoonHolder = coming.SceneObject,
                            LockedByCampaignHolder = locked.SceneObject,
                            LockedByCampaignLabel = racesNeeded,
                        }
                    )
                    .SceneObject;
            }
        );

    private static ExtendedButton TrafficButton()
    {
        // The density label is created without text and sits inside the button, while the key cap
        // only draws the hint. The shortcut itself is added below.
        var button = SecondaryButton(
                "Traffic.Settings",
                Icon.Car,
                Strong().Colored(Theme.Accent).As(out var density),
                KeyCap("Tab", "Y", Theme.QuietText)
            )
            .High(72);
        // Must name the same inputs as the key cap above, Tab and the pad's Y, which is the north
        // button. Changing only one of them would make the hint wrong.
        button.SceneObject.Add(
            new ShortcutKey
            {
                Button = button,
                Key = Key.Tab,
                PadButton = PadButton.North,
            }
        );
        density.SceneObject.Add(new TrafficDensityLabel { Label = density });
        return button;
    }
}
