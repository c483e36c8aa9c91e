/*
 * Builds the card of a single mission in a tall and a wide form. Each template creates its own
 * description label and passes Build the sizes and a function that arranges the finished parts.
 * Build creates the badge, progress, rewards and action area, lets that function lay them out, and
 * then connects them to one MissionCard. Both forms therefore offer the same states and controls,
 * and differ only in size and arrangement.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Menu;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The two layouts of a mission's card, made of the same parts.</summary>
internal static class MissionCardView
{
    /// <summary>
    /// Three cards and the two wide gaps between them fill the page's width. The row that holds the
    /// daily cards uses the same gap, so change both together.
    /// </summary>
    private const float TallWidth = (ChoiceParts.Width - 2 * Theme.WideGap) / 3;
    private const float Padding = 36;
    private const float ButtonHeight = 72;
    /// <summary>
    /// Each card gets this many reward views when it is built, and the rewards holder receives
    /// exactly these.
    /// </summary>
    private const int RewardSlots = 2;

    public static Template<MissionCard> Tall =>
        new(
            "DailyMission",
            static () =>
            {
                // Wraps at the card's width less the padding on both sides, 2 * 36 = 72. The fixed
                // height keeps the progress bars of neighbouring cards level, whether their texts
                // are short or long.
                var description = Paragraph("", TallWidth - 2 * Padding).High(160);
                description.Font = TypeStyle.Strong.Font();
                description.Size = 42;
                return Build(
                    new Vector2(TallWidth, 690),
                    iconSize: 150,
                    rewardSize: 56,
                    description,
                    parts =>
                        Column(18, Row(0, parts.Badge), description, parts.Progress, Spacer(), parts.Rewards, Spacer(4), parts.Action)
                            .Filling(Padding)
                );
            }
        );

    public static Template<MissionCard> Wide =>
        new(
            "Achievement",
            static () =>
            {
                // Takes the width left over by the fixed columns for progress, rewards and action,
                // so those columns line up down the list of achievements.
                var description = Strong().Wide(0).Growing();
                return Build(
                    new Vector2(ChoiceParts.Width, 112),
                    iconSize: 76,
                    rewardSize: 38,
                    description,
                    parts =>
                        Row(
                                28,
                                parts.Badge,
                                description,
                                parts.Progress.Wide(380),
                                Spacer(24),
                                parts.Rewards.Wide(250),
                                parts.Action.Wide(250)
                            )
                            .Filling(new Insets(20, 0))
                );
            }
        );

    /// <summary>
    /// The description is given here and is also captured by the arranging function. Both must be
    /// the same label, or the card would write its text to a label that isn't on it.
    /// </summary>
    private static SceneObject Build(Vector2 size, float iconSize, float rewardSize, Label description, Func<CardParts, Stack> arrange)
    {
        // All measures follow the icon size: 150 gives a corner radius of 30 and a picture of 90.
        // The star is a placeholder until the card sets the icon for its mission's type.
        var badge = Box(Theme.Accent.WithAlpha(0.12f), iconSize / 5)
            .Sized(iconSize, iconSize)
            .With(Picture(Icon.Star, iconSize * 0.6f, Theme.Accent).At(Anchor.Center).As(out var icon));
        var progress = Column(
            6,
            Number(32).Aligned(TextAlign.Right).As(out var count),
            ProgressBar(out var bar, Theme.Accent, 14),
            Spacer(10)
        );
        // The same views go into the row as elements and to the rewards holder as the ones to
        // fill, so the array is made once and kept.
        MissionCardRewardView[] slots = [.. Enumerable.Range(0, RewardSlots).Select(_ => RewardSlot(rewardSize))];
        var rewards = Row(26, slots);

        var claim = MakeButton<ExtendedButton>(
                ButtonColors.Primary,
                ButtonHeight,
                20,
                [Text(TypeStyle.Heading with { Size = 40, MinSize = 24, Color = Theme.OnAccent }, "Missions.Claim")]
            )
            .Filling();
        var skip = SecondaryButton("Missions.Skip", Icon.PitStop, Number(32).As(out var pitStops)).Filling();
        // The extra layer gives the skip button two separate holders. The outer one belongs to the
        // state in progress, while the button's own object can be hidden without ending that
        // state.
        var inProgress = Layers(skip).Filling();
        var claimed = Row(12, Picture(Icon.Check, 32, Theme.Accent), Strong("Missions.Claimed")).At(Anchor.Center);
        // The three states lie on top of each other in one area, so the card keeps its layout when
        // a mission moves from progress to claim to claimed. The holder lists below decide which
        // one belongs to which state.
        var action = Layers(inProgress, claim, claimed).High(ButtonHeight);
        // Keeps the focus off the inner buttons, which leaves the card itself as the one stop for
        // keys and pad.
        action.TakesFocus = false;

        // Made without children or padding, because the arranged content fills the plate and
        // brings its own insets.
        var card = MakeButton<ExtendedButton>(ButtonColors.Pill, size.Y, 0, [], Theme.SheetRadius).Wide(size.X).Named("Mission");
        // The glow goes with a reward that is ready and the veil with one that has been claimed.
        // The veil is added last so that it lies over the parts it dims.
        card.With(
            arrange(new CardParts(badge, progress, rewards, action)),
            Box(Theme.Accent.WithAlpha(0.07f), Theme.SheetRadius).Filling().As(out var glow),
            Box(Theme.Sheet.WithAlpha(0.55f), Theme.SheetRadius).Filling().As(out var veil)
        );
        card.SceneObject.Add(
            new MissionCard
            {
                CardButton = card,
                TypeIcon = icon,
                IconOfType = static type => IconOf(type).Sprite(),
                DescriptionLabel = description,
                RewardsViewHolder = rewards.SceneObject.Add(new MissionCardRewardsViewHolder { RewardsViews = slots }),
                MissionProgressionBar = bar,
                MissionProgressionLabel = count,
                ClaimRewardsButton = claim,
                WatchAdsToSkipHolder = skip.SceneObject,
                WatchAdsToSkipInfoLabel = pitStops,
                WatchAdsToSkipRewardedButton = skip.OffersPitStop(),
                InProgressHolders = [inProgress.SceneObject],
                ReadyToClaimRewardHolders = [claim.SceneObject, glow.SceneObject],
                RewardClaimedHolders = [claimed.SceneObject, veil.SceneObject],
            }
        );
        return card.SceneObject;
    }

    /// <summary>
    /// Gap and icon scale with the number's size: 56 gives an icon of about 48 and a gap of about
    /// 12.
    /// </summary>
    private static MissionCardRewardView RewardSlot(float size) =>
        Row(size * 0.22f, MoneyIcon(Money.Coins, size * 0.86f).As(out var icon), Number(size).As(out var amount))
            .SceneObject.Add(new MissionCardRewardView { CurrencyIcon = icon, CurrencyAmountLabel = amount });

    /// <summary>
    /// A type without a line of its own gets the star, so a new mission type works without a change
    /// here but looks generic.
    /// </summary>
    private static Icon IconOf(MissionType type) =>
        type switch
        {
            MissionType.PerformNearMisses => Icon.Car,
            MissionType.PerformNearMissesInRow => Icon.Bolt,
            MissionType.DriveMeters => Icon.Road,
            MissionType.DriveMetersFreeRideRecord => Icon.Shield,
            MissionType.BattleWin => Icon.Rivals,
            MissionType.PlaySeconds => Icon.Clock,
            MissionType.GainDriftPoints => Icon.Drift,
            MissionType.UnlockCars => Icon.Trophy,
            MissionType.UnlockRims => Icon.Wheel,
            MissionType.TestDriveCars => Icon.Gauge,
            MissionType.PaintCar => Icon.Paint,
            MissionType.UpgradeCar => Icon.Wrench,
            MissionType.ModifyCarSuspension => Icon.Spring,
            _ => Icon.Star,
        };

    /// <param name="Action">Holds the claim button, the skip button or the word "claimed".</param>
    private sealed record CardParts(Image Badge, Stack Progress, Stack Rewards, CanvasGroup Action);
}
