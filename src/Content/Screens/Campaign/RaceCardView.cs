/*
 * Builds the card for one race of the campaign and hands its changeable parts to an
 * EliminationRaceCard. Build assembles a button from a face with the picture and facts, then lays
 * the layers for the current, locked and completed states over it. Under the button each card
 * draws its own piece of a progress line and a stop on it, and the pieces of neighbouring cards
 * join into one line. The root is taller than the button to make room for that line.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Modes.Campaign;
using static Slipline.Content.Screens.ChoiceParts;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// The card of one campaign race: its picture, its recommended points and prize, and its place in the campaign.
/// </summary>
internal static class RaceCardView
{
    /// <summary>
    /// The distance that cards must keep from each other. Each piece of the line is Size.X + Gap =
    /// 436 units long, so with another spacing the pieces would overlap or leave holes.
    /// </summary>
    public const float Gap = 28;
    /// <summary>
    /// The height exceeds CardHeight by 96 units, which hold the progress line and its stops. The
    /// largest stop reaches 80 units below the button.
    /// </summary>
    public static readonly Vector2 Size = new(408, 740);

    private const float CardHeight = 644;
    private const float PictureHeight = 400;
    private const float Inset = 26;
    private const float Corner = 16;

    private static readonly Color Plate = Color.Hex(0x171923);

    public static Template<EliminationRaceCard> Template => new("Race card", Build);

    private static SceneObject Build()
    {
        var card = MakeButton<Game.Ui.ExtendedButton>(ButtonColors.Pill, CardHeight, 0, [], Corner)
            .Wide(Size.X)
            .At(Anchor.Top)
            .Named("Race");
        // The column is 130 units high, enough for two rows of 64 and the line between them. The
        // reward row and the won row are both in it, so they are meant to be shown one at a time.
        var facts = Column(
                0,
                Fact(
                    "Campaign.Recommended",
                    StoreParts.ClassBadge(38, out var wonTier).As(out var wonBadge),
                    StoreParts.ClassBadge(38, out var tier).As(out var badge),
                    Number(40).As(out var points)
                ),
                Line(),
                Fact(
                        "Campaign.Reward",
                        Element("Currency", new Image()).Sized(38, 38).As(out var currency),
                        Text(TypeStyle.Number with { Size = 40, MinSize = 26 }).As(out var reward)
                    )
                    .As(out var open),
                Row(12, Picture(Icon.Trophy, 34, Theme.Accent), Strong("Campaign.Won").Colored(Theme.Accent)).High(64).As(out var won)
            )
            .Across(Anchor.Top, 130, Inset, PictureHeight + 8);
        var prize = Element("Prize", new Image()).Sized(380, 200).At(Anchor.Bottom, 0, 186);
        // As a child of the reward row, the prize picture disappears together with it.
        open.With(prize);
        // The group dims the whole badge, its text included, which sets it apart from the other
        // badge in the same row.
        wonBadge.SceneObject.Add(new CanvasGroup { Alpha = 0.55f });
        // The order matters, because each layer covers the ones before it. The shade runs from 254
        // to 384 and blends the picture into the plate. The strip after it runs from 383 to 401,
        // overlapping the shade by one unit and hiding the rounded lower corners of the picture,
        // which ends at 400. The number, the name and the facts come last so that they stay
        // readable.
        var face = Layers(
                Box(Plate, Corner).Filling(),
                Element("Picture", new Image { Radius = Corner, KeepsAspect = false })
                    .Across(Anchor.Top, PictureHeight)
                    .As(out var picture),
                Element("Shade", new Image { Color = Plate.WithAlpha(0), ColorBelow = Plate })
                    .Across(Anchor.Top, 130, y: PictureHeight - 146),
                Box(Plate, 0).Across(Anchor.Top, 18, y: PictureHeight - 17),
                Number(104).Shadowed().Sized(180, 110).At(Anchor.TopLeft, Inset - 4, 12).As(out var number),
                Text(TypeStyle.Heading with { Size = 40, MinSize = 26 })
                    .Across(Anchor.Top, 48, Inset, PictureHeight - 48)
                    .As(out var place),
                facts
            )
            .Filling();
        var (current, locked, done) = (Current(), Locked(), Done());
        // The grey piece of the line goes first, so that the accent piece and the stops of the
        // states are drawn over it. The completed layer is not handed to EliminationRaceCard;
        // ShownWith ties it to the won row instead. The two readiness tags share one corner, so
        // only one of them can be read at a time.
        card.With(
            Way(Theme.Line, Size.X + Gap),
            face,
            Outline(Theme.Line, Corner, 2).Filling(),
            ShownWith.Any(done, won),
            Readiness(Icon.Check, Theme.Accent, Text(TypeStyle.Strong, "Campaign.Ready")).As(out var good),
            Readiness(Icon.Warning, Theme.Worse, Text(TypeStyle.Strong).As(out var missing)).As(out var bad),
            current,
            locked
        );

        var root = Layers(card).Sized(Size.X, Size.Y).At(Anchor.Center).Named("Race card");
        // Only the face is passed as CanvasGroup. The frames, the tags and the progress line lie
        // outside it and keep their strength when the face is dimmed.
        return root
            .SceneObject.Add(
                new EliminationRaceCard
                {
                    Button = card,
                    MapIcon = picture,
                    CanvasGroup = face,
                    RaceNumberLabel = number,
                    MapNameLabel = place,
                    CarTierHolders = [wonTier, tier],
                    StatesFromStatus =
                    [
                        new(EliminationRaceStatus.Current, 1, Color.White),
                        new(EliminationRaceStatus.Completed, 1, Color.Hex(0x7C808C)),
                        new(EliminationRaceStatus.Next, 1, Color.Hex(0xA4A8B4)),
                    ],
                    CarTierBadge = wonBadge.SceneObject,
                    CurrentCarTierBadge = badge.SceneObject,
                    RecommendedPpLabel = points,
                    GoodBadge = good.SceneObject,
                    BadBadge = bad.SceneObject,
                    BadBadgeInfoLabel = missing,
                    RewardCompletedHolder = won.SceneObject,
                    RewardHolder = open.SceneObject,
                    RewardLabel = reward,
                    RewardImage = currency,
                    SkinRewardImage = prize,
                    CurrentHolder = current.SceneObject,
                    LockedHolder = locked.SceneObject,
                }
            )
            .SceneObject;
    }

    /// <summary>The frame and the invitation of the race that comes next.</summary>
    private static CanvasGroup Current() =>
        Layers(
                Outline(Theme.Accent, Corner, 4).Filling(),
                Centred(Invitation("Campaign.Race", 72)).Across(Anchor.Bottom, 72, Inset, 24),
                Stop(Theme.Accent, 44, Picture(Icon.Car, 30, Theme.OnAccent))
            )
            .Filling();

    /// <summary>
    /// A race that is still locked gets the smallest stop, without an icon, and leaves the grey
    /// line uncovered.
    /// </summary>
    private static CanvasGroup Locked() =>
        Layers(Picture(Icon.Lock, 36, Theme.FaintText).At(Anchor.Bottom, 0, 42), Stop(Theme.Raised, 22, null)).Filling();

    /// <summary>
    /// The accent piece has the same place and length as the grey one and covers it completely.
    /// </summary>
    private static CanvasGroup Done() =>
        Layers(Way(Theme.Accent, Size.X + Gap), Stop(Theme.Accent, 34, Picture(Icon.Check, 22, Theme.OnAccent))).Filling();

    /// <summary>
    /// The caption takes all the width that is left, which pushes the values to the right end of
    /// the row.
    /// </summary>
    private static Stack Fact(string key, params ReadOnlySpan<UiComponent?> value) =>
        Row(10, [Quiet(key).Wide(0).Growing(), .. value]).High(64);

    private static Stack Centred(Stack row)
    {
        // Changes the given row itself and returns it for chaining. The row is stretched across
        // the card, so its contents would otherwise not stand in the middle.
        row.Spread = StackAlign.Middle;
        return row;
    }

    private static Stack Readiness(Icon icon, Color color, Label words)
    {
        // The size and colour are set here on the label that was passed in, so both tags look
        // alike whatever style the caller chose.
        words.Size = 25;
        var tag = Row(8, Picture(icon, 24, color), words.Colored(color)).High(44).At(Anchor.TopRight, 18, 20);
        tag.Padding = new Insets(14, 0);
        tag.SceneObject.Add(new Image { Color = Theme.Sheet.WithAlpha(0.92f), Radius = Theme.Radius });
        return tag;
    }

    /// <summary>This card's piece of the progress line under the cards.</summary>
    private static Image Way(Color color, float length) => Box(color, 0).Sized(length, 6).At(Anchor.Bottom, 0, -61);

    /// <summary>
    /// Subtracting half the size puts the centre of each stop at -58, whatever its size: a stop of
    /// 44 has its lower edge at -80, and -80 + 22 = -58. The line, 6 units high at -61, has its
    /// centre there too. Without an icon the stop stays a plain dot.
    /// </summary>
    private static Image Stop(Color color, float size, Image? icon) =>
        Box(color, size / 2).Sized(size, size).At(Anchor.Bottom, 0, -58 - size / 2).With(icon?.At(Anchor.Center));
}
