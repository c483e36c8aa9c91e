/*
 * Builds the screen for choosing a way to race, with one large card and a column of small ones.
 * The campaign and the free ride are each built twice, large and small, and
 * CampaignCompletionSwitch gets the two pairs as alternatives for before and after the campaign is
 * complete. LargeCard and SmallCard both start from Photo and add a mode button component, which
 * the screen then collects from the whole tree. The page rises in when first shown and slides when
 * swiped.
 */
using Slipline.Content.Maps;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.ChoiceParts;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// One card for each way to race: a large one for the campaign, the others beside it. A complete campaign has no race left to
/// drive, and changes places with the free ride.
/// </summary>
public static class ModeSelectionView
{
    private const float Gap = 28;
    private const float Inset = 44;

    /// <summary>The modes below the free ride, and the number of campaign races that unlocks each.</summary>
    private static readonly (GameModeHash Mode, string Photo, int RacesNeeded)[] OtherModes = [(GameModeHash.Battle, "battle", 3)];

    /// <summary>
    /// Must stay below OtherModes and above Small, as static fields are set in the order they are
    /// written and Small reads both.
    /// </summary>
    private static readonly Vector2 Large = new(1200, Height - TitleHeight - 12);
    /// <summary>
    /// Makes the small cards together as high as the large one. With one other mode two cards are
    /// shown, each (Large.Y + 28) / 2 - 28 high, and two of those plus one gap give Large.Y again.
    /// The extra one in the divisor is the free ride or the complete campaign, of which just one
    /// shows at a time.
    /// </summary>
    private static readonly Vector2 Small = new(Width - Large.X - Gap, (Large.Y + Gap) / (OtherModes.Length + 1) - Gap);

    public static ScreenTemplate<GameModeSelectionScreen> Template =>
        new(
            "Modes",
            () =>
            {
                // Only the large campaign card carries the progress badge, since the small one
                // stands for a campaign that is already won.
                var progress = Column(0, Spacer(36), CampaignViews.ProgressBadge());
                var campaign = LargeCard(GameModeHash.Campaign, "campaign", infoWidth: 850, progress);
                var largeFreeRide = LargeCard(GameModeHash.FreeRide, "free-ride", infoWidth: 780);
                var freeRide = SmallCard(GameModeHash.FreeRide, "free-ride");
                var others = OtherModes.Select(static other => SmallCard(other.Mode, other.Photo, other.RacesNeeded)).ToArray();
                var completeCampaign = SmallCard(GameModeHash.Campaign, "campaign", isComplete: true);
                // Keys that come from the large card land on the first of these that is shown, which is never locked.
                freeRide.IsChosen = others[0].IsChosen = true;

                var root = Screen(
                    "Modes",
                    Backdrop().As(out var backdrop),
                    Page("Mode.Title", null, Row(Gap, campaign, largeFreeRide, Column(Gap, [freeRide, .. others, completeCampaign])))
                        .As(out var page)
                );
                // Each list pairs a large card with a small one, so either way one large card and
                // a full column remain. A card missing from its list would stay visible in both
                // states and break the column's height.
                root.SceneObject.Add(
                    new CampaignCompletionSwitch
                    {
                        UntilComplete = [campaign.SceneObject, freeRide.SceneObject],
                        OnceComplete = [largeFreeRide.SceneObject, completeCampaign.SceneObject],
                    }
                );
                // Inactive objects are included so that the cards of the hidden pair are found
                // too. Otherwise they would not respond once the switch shows them.
                return root.SceneObject.Add(
                    new GameModeSelectionScreen
                    {
                        Buttons = root.SceneObject.GetAllInChildren<IGameModeSelectionButton>(includeInactive: true),
                        ShowDirector = Rise(page, root),
                        SwipeHideDirector = Slide(page, backdrop, 0, -1),
                        SwipeShowDirector = Slide(page, backdrop, -1, 0),
                    }
                );
            }
        );

    /// <summary>
    /// One key serves as the card's name and title, and with ".Info" added as its description. The
    /// part below the text is optional and may be null.
    /// </summary>
    private static ExtendedButton LargeCard(GameModeHash mode, string photo, float infoWidth, UiComponent? below = null)
    {
        var key = $"Mode.{mode}";
        var card = Photo(photo, Large, shade: 440)
            .Named(key)
            .With(
                Column(6, Title(key).High(118), Paragraph(key + ".Info", infoWidth), below)
                    .Wide(Large.X - 2 * Inset)
                    .Shadowed()
                    .At(Anchor.BottomLeft, Inset, Inset)
            );
        card.SceneObject.Add(new GameModeSelectionButton { GameModeHash = mode, Button = card });
        return card.Main().Inviting(Invitation("Map.Drive", 84).At(Anchor.BottomRight, Inset, Inset));
    }

    private static ExtendedButton SmallCard(GameModeHash mode, string photo, int racesNeeded = 0, bool isComplete = false)
    {
        // The campaign's won card replaces the ".Info" text with "Campaign.Won" but keeps the
        // usual title.
        var key = $"Mode.{mode}";
        var card = Photo(photo, Small, shade: 280)
            .Named(key)
            .With(
                LockTag(Text(TypeStyle.Strong with { Size = 27 }).As(out var needed))
                    .At(Anchor.TopLeft, 28, 28)
                    .Hidden()
                    .As(out var locked),
                Column(
                        0,
                        Heading(key).As(out var name),
                        Paragraph(isComplete ? "Campaign.Won" : key + ".Info", Small.X - 56).As(out var info)
                    )
                    .Wide(Small.X - 56)
                    .At(Anchor.BottomLeft, 28, 24)
            );
        (info.Size, info.Color) = (27, Theme.QuietOnPicture);
        // Zero races needed means that the mode is open from the start and gets a plain button.
        // Battle passes 3 and gets the locked kind, which also needs the tag, the count label and
        // both name colours to show its state.
        card.SceneObject.Add(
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
        // A complete campaign has no race left, so its card invites to nothing. The lock tag is
        // passed in either case and stays hidden on a card that has no lock.
        var invitation = isComplete ? null : Invitation("Map.Drive", 56).At(Anchor.TopRight, 28, 28);
        return card.Inviting(invitation, locked.SceneObject);
    }

    private static ExtendedButton Photo(string name, Vector2 size, float shade)
    {
        var card = PictureCard(size, shade, out var picture);
        // Cropped to the card's own proportions, so the same photo fills both the large and the
        // small card without being stretched.
        picture.Sprite = MapCard.OpenCropped("mode-" + name, size.X / size.Y);
        return card;
    }

    /// <summary>Fades the cards in over the darkened picture.</summary>
    private static Timeline Rise(CanvasGroup page, CanvasGroup screen)
    {
        // The fade covers the whole screen, but only the page moves. Both anchors shift by the
        // same amount, which keeps the page's size: it starts 5% of its parent's height away and
        // reaches its place after 0.22 seconds, slightly later than the fade ends.
        var timeline = page.NewTimeline().Fades(screen, seconds: 0.16f);
        timeline
            .Track<float>(up => (page.RectTransform.AnchorMin, page.RectTransform.AnchorMax) = (new Vector2(0, up), new Vector2(1, 1 + up)))
            .Key(0, -0.05f)
            .Key(0.22f, 0, Ease.CubicOut);
        return timeline;
    }
}
