using Slipline.Content.Maps;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.ChoiceParts;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>One card for each way to race: a large one for the campaign, the others beside it.</summary>
public static class ModeSelectionView
{
    private const float Gap = 28,
        Inset = 44;
    private const int RacesBeforeBattles = 3;

    private static readonly Vector2 Large = new(1200, Height - TitleHeight - 12);
    private static readonly Vector2 Small = new(Width - Large.X - Gap, (Large.Y - Gap) / 2);

    public static ScreenTemplate<GameModeSelectionScreen> Template =>
        new(
            "Modes",
            () =>
            {
                var root = Screen(
                    "Modes",
                    Backdrop().As(out var backdrop),
                    Page(
                            "Mode.Title",
                            null,
                            Row(
                                Gap,
                                Campaign(out var campaign),
                                Column(
                                    Gap,
                                    Card(GameModeHash.FreeRide, "Mode.FreeRide", "free-ride", out var freeRide),
                                    Card(GameModeHash.Battle, "Mode.Battle", "battle", out var battle, RacesBeforeBattles)
                                )
                            )
                        )
                        .As(out var page)
                );
                return root.SceneObject.Add(
                    new GameModeSelectionScreen
                    {
                        Buttons = [campaign, freeRide, battle],
                        ShowDirector = Rise(page, root),
                        SwipeHideDirector = Slide(page, backdrop, 0, -1),
                        SwipeShowDirector = Slide(page, backdrop, -1, 0),
                    }
                );
            }
        );

    private static ExtendedButton Campaign(out IGameModeSelectionButton entrance)
    {
        var card = Photo("campaign", Large, shade: 440)
            .Named("Mode.Campaign")
            .With(
                Column(6, Title("Mode.Campaign").High(118), Paragraph("Mode.Campaign.Info", 850), Spacer(30), CampaignViews.ProgressBadge())
                    .Wide(Large.X - 2 * Inset)
                    .Shadowed()
                    .At(Anchor.BottomLeft, Inset, Inset)
            );
        entrance = card.SceneObject.Add(new GameModeSelectionButton { GameModeHash = GameModeHash.Campaign, Button = card });
        return card.Inviting(Invitation("Map.Drive", 84).At(Anchor.BottomRight, Inset, Inset));
    }

    private static ExtendedButton Card(
        GameModeHash mode,
        string key,
        string photo,
        out IGameModeSelectionButton entrance,
        int racesNeeded = 0
    )
    {
        var card = Photo(photo, Small, shade: 280)
            .Named(key)
            .With(
                LockTag(Text(TypeStyle.Strong with { Size = 27 }).As(out var needed))
                    .At(Anchor.TopLeft, 28, 28)
                    .Hidden()
                    .As(out var locked),
                Column(0, Heading(key).As(out var name), Paragraph(key + ".Info", Small.X - 56).As(out var info))
                    .Wide(Small.X - 56)
                    .At(Anchor.BottomLeft, 28, 24)
            );
        // Keys that come from the large card land on the one that is never locked.
        card.IsChosen = racesNeeded == 0;
        (info.Size, info.Color) = (27, Theme.QuietOnPicture);
        entrance = card.SceneObject.Add(
            racesNeeded == 0
                ? new GameModeSelectionButton { GameModeHash = mode, Button = card }
                : new GameModeSelectionButtonLockedByCampaign
                {
                    GameModeHash = mode,
                    Button = card,
                    CompletedRacesNeeded = racesNeeded,
                    NeededCountLabel = needed,
                    LockedHolder = locked.SceneObject,
                    ModeName = name,
                    UnlockedColor = Theme.Text,
                    LockedColor = Theme.QuietText,
                }
        );
        return card.Inviting(Invitation("Map.Drive", 56).At(Anchor.TopRight, 28, 28), locked.SceneObject);
    }

    private static ExtendedButton Photo(string name, Vector2 size, float shade)
    {
        var card = PictureCard(size, shade, out var picture);
        if (MapCard.Open("mode-" + name) is { } photo)
            picture.Sprite = new Sprite(photo);
        return card;
    }

    /// <summary>Fades the cards in over the darkened picture.</summary>
    private static Timeline Rise(CanvasGroup page, CanvasGroup screen)
    {
        var timeline = page.NewTimeline().Fades(screen, seconds: 0.16f);
        timeline
            .Track<float>(up => (page.RectTransform.AnchorMin, page.RectTransform.AnchorMax) = (new Vector2(0, up), new Vector2(1, 1 + up)))
            .Key(0, -0.05f)
            .Key(0.22f, 0, Ease.CubicOut);
        return timeline;
    }
}
