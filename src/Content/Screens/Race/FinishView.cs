/*
 * Builds the finish screen and hands its pieces to FinishScreen, which runs it, and to
 * RaceSummary, which gets the headlines and figures of the ride. One row of rewards is shared: the
 * total shows it, and both wallets and the check for an empty total refer to it. The screen
 * arrives in two parts. The first timeline lands the headline, the lines and the total while it
 * keeps the buttons hidden, and the second fades the buttons in.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;
using static Slipline.Content.Screens.ResultParts;

namespace Slipline.Content.Screens;

/// <summary>The finish screen: the result and its pay, in a column beside the car.</summary>
internal static class FinishView
{
    private const float RewardScale = 2.3f;
    private const float LinesAt = 0.45f;
    /// <summary>
    /// With LinesAt this sets the pace of the bill: lines land at 0.45, 0.57 and 0.69 seconds, and
    /// the total fades in from 0.81.
    /// </summary>
    private const float BetweenLines = 0.12f;

    public static ScreenTemplate<FinishScreen> Template =>
        new(
            "Finish",
            static () =>
            {
                // Made first because the total, the wallets and the screen all need it. It starts
                // empty, and reward icons become its children later.
                var rewards = Row(14).At(Anchor.Right, 22);
                rewards.Transform.LocalScale = new Vector3(RewardScale);
                // The order is both the layout from top to bottom and the order of landing. Arrive
                // counts from the end, so the three lines of the ride must stay last.
                Stack[] lines =
                [
                    BattleResultView.Build(),
                    CampaignResultView.Build(),
                    BillLine(Icon.Road, "FinishScreen.Rewards.TravelDistance", out var distance),
                    BillLine(Icon.Car, "FinishScreen.Rewards.NearMiss", out var closePasses),
                    BillLine(Icon.Drift, "FinishScreen.Rewards.Drift", out var drift),
                ];
                // All headlines lie in the same place, so no more than one may be active at a
                // time. The inner group is a single holder to FinishScreen, while RaceSummary gets
                // the three headlines in it.
                var banner = Layers(
                        Headline("FinishScreen.Labels.Win", Theme.Accent).Filling().As(out var win),
                        Headline("FinishScreen.Labels.Lose", Theme.Text).Filling().As(out var lose),
                        Layers(
                                Headline("Finish.GoodRun", Theme.Accent).Filling().As(out var goodRun),
                                Headline("Finish.RideOver", Theme.Text).Filling().As(out var intact),
                                Headline("Lbl.Finish.MajCras", Theme.Worse).Filling().As(out var wrecked)
                            )
                            .Filling()
                            .As(out var over)
                    )
                    .High(156);
                // The rewards are enlarged by their scale, so they sit in a layer with a fixed
                // height of 128 that takes the width left over in the row.
                var sum = Row(
                    18,
                    Text(TypeStyle.Heading with { Size = 48 }, "Finish.Earned"),
                    Number(60, "").Colored(Theme.Accent).As(out var multiplied),
                    Layers(rewards).Sized(0, 128).Growing()
                );
                // The offer has a column of its own, which the timelines hide and fade, while
                // FinishScreen holds the button inside it.
                var offer = Column(0, DoubleButton(out var doubled, out var multiplier, out var after));
                var ways = Row(
                        20,
                        PrimaryButton("Finish.Next", Icon.Next).Main().Growing().As(out var next),
                        PrimaryButton("Finish.Again", Icon.Replay).Main().Growing().As(out var again),
                        SecondaryButton("Finish.Garage", Icon.Home).High(104).TakesEsc().As(out var home)
                    )
                    .High(108);
                var coins = Wallet(Money.Coins, CurrencyType.money, rewards);
                var gems = Wallet(Money.Gems, CurrencyType.gems, rewards);
                // The mood lies over the backdrop and under the text. Confetti is tied to the
                // headlines for a win and a good run, and the hazard picture to the one for a
                // wreck. Confetti starts anew whenever its object is activated, so showing the
                // headline is enough to set it off.
                var root = Screen(
                    "Finish",
                    Backdrop().As(out var background),
                    Layers(ShownWith.Any(Confetti.Build(), win, goodRun), ShownWith.Any(Hazard(), wrecked)).Filling().As(out var mood),
                    Column(0, HudCaption().As(out var place), banner, Column(10, lines), sum, offer, Spacer(22), ways)
                        .Wide(Width)
                        .At(Anchor.TopLeft, Theme.Margin, 100),
                    Row(14, coins, gems).At(Anchor.TopRight, Theme.Margin, Theme.TopMargin).As(out var wallets)
                );
                // The check sits on the root, outside the row that it switches off, so it does not
                // deactivate the object it runs on.
                root.SceneObject.Add(new ShownWithRewards { Total = sum.SceneObject, Rewards = rewards.Transform });
                return root.SceneObject.Add(
                    new FinishScreen
                    {
                        Background = background,
                        WinHolder = win.SceneObject,
                        LoseHolder = lose.SceneObject,
                        RaceFinishHolder = over.SceneObject,
                        RewardUIHoldersParents =
                        [
                            rewards.SceneObject.Add(new TotalRewardUIHoldersParent { HoldersParent = rewards.RectTransform }),
                        ],
                        CurrenciesAfterDoubleRewardBlock = after,
                        DoubleRewardMultiplierLabel = multiplier,
                        DoubleRewardButton = doubled,
                        MultipliedLabel = multiplied,
                        HomeButton = home,
                        NextButton = next,
                        ReplayButton = again,
                        Summary = root.SceneObject.Add(
                            new RaceSummary
                            {
                                Place = place,
                                WreckedHeadline = wrecked.SceneObject,
                                IntactHeadline = intact.SceneObject,
                                GoodRunHeadline = goodRun.SceneObject,
                                Distance = distance,
                                ClosePasses = closePasses,
                                DriftPoints = drift,
                            }
                        ),
                        Wallet = coins,
                        GemWallet = gems,
                        Part1Timeline = Arrive().Fades(background, 0.1f, 0.4f),
                        Part1NoBackgroundTimeline = Arrive(),
                        Part2Timeline = root.NewTimeline().Fades(ways, seconds: 0.18f).Fades(offer, seconds: 0.18f),
                    }
                );

                // Each call makes a new timeline over the same objects, so that the fade of the
                // background can be added to one and left out of the other. Both hide the ways and
                // the offer, so Part2Timeline has to follow for the buttons to appear.
                Timeline Arrive()
                {
                    var arrival = root.NewTimeline()
                        .Hides(ways)
                        .Hides(offer)
                        .Lands(banner, 0.1f, from: 1.6f)
                        .Fades(mood, 0.1f)
                        .Fades(place, 0.3f)
                        .Fades(wallets, LinesAt);
                    // Only the last three lines are staggered. With five lines, the first three
                    // land together at 0.45, the fourth at 0.57 and the fifth at 0.69, so the
                    // lines for a battle or a campaign cause no extra wait.
                    for (var i = 0; i < lines.Length; i++)
                        arrival.Lands(lines[i], LinesAt + BetweenLines * Math.Max(0, i + 3 - lines.Length), from: 1.12f);
                    return arrival.Fades(sum, LinesAt + BetweenLines * 3, 0.2f);
                }
            }
        );

    /// <summary>
    /// A line of the bill together with the labels that RaceSummary needs to fill it; the figure
    /// also carries the card's object, so that the whole line can be reached through it.
    /// </summary>
    private static Stack BillLine(Icon icon, string key, out RaceFigure figure)
    {
        var card = ResultParts.Card(icon, key, out var detail, out var pay);
        figure = new RaceFigure(card.SceneObject, detail, pay);
        return card;
    }

    /// <summary>The player's money, which pulses with each icon that flies into it.</summary>
    private static FinishWallet Wallet(Money money, CurrencyType currency, Stack rewards)
    {
        const int pulses = 5;
        // A pulse takes as long as two icons need to set off, so the five pulses last ten of those
        // delays, however many icons really fly.
        const float pulseSeconds = 2 * AnimationConstants.DelayBetweenFlyingCurrency;
        var pill = MoneyPill(money, out var amount);
        var filling = pill.NewTimeline();
        // Each pulse peaks after 0.3 of its time and is back at 1 at its end, so the wallet rests
        // at its normal size when the timeline is over. The keys are added in the order of time.
        var scale = filling.Track<float>(value => pill.Transform.LocalScale = new Vector3(value)).Key(0, 1);
        for (var i = 0; i < pulses; i++)
            scale.Key((i + 0.3f) * pulseSeconds, 1.16f).Key((i + 1) * pulseSeconds, 1);
        // The first child of the pill must be its icon, because it is taken by position here. The
        // cast throws if that child has no RectTransform.
        return pill.SceneObject.Add(
            new FinishWallet
            {
                Currency = currency,
                Amount = amount,
                Icon = (RectTransform)pill.Transform.Children[0],
                Rewards = rewards.SceneObject,
                Filling = filling,
            }
        );
    }

    /// <summary>The offer to raise the reward by a pit stop: the gain first, the condition below.</summary>
    private static ExtendedButton DoubleButton(out RewardedAdsButton offer, out Label multiplier, out ICurrencyRewardHoldersBlock after)
    {
        // This row is still empty when it goes into the button. The reward block below gets it as
        // the parent for the amounts, which then stand beside the button's title.
        var amounts = Row(14);
        var button = MakeButton<ExtendedButton>(
                ButtonColors.Secondary,
                104,
                26,
                [
                    Box(Theme.Coin)
                        .Sized(76, 64)
                        .With(
                            Number(46, "x2")
                                .Colored(Theme.OnAccent)
                                .Aligned(TextAlign.Center)
                                .Filling(new Insets(0, 0, 4, 0))
                                .As(out multiplier)
                        ),
                    Column(
                            -4,
                            Row(14, Strong("Finish.Raise"), amounts),
                            Row(
                                10,
                                Picture(Icon.PitStop, 24, Theme.QuietText),
                                Text(TypeStyle.Quiet with { Size = 26 }, "Finish.Raise.Hint")
                            )
                        )
                        .Growing(),
                ]
            )
            .Named("Finish.PitStop");
        after = amounts.SceneObject.Add(new CurrencyRewardHoldersBlock { RewardsParent = amounts.RectTransform });
        offer = button.OffersPitStop();
        return button;
    }

    /// <summary>Leaves out the total after a race that pays nothing.</summary>
    private sealed class ShownWithRewards : Component, IUpdate
    {
        public required SceneObject Total { get; init; }
        public required Transform Rewards { get; init; }

        /// <summary>
        /// Checked in every update because the rewards arrive after the screen is built. The
        /// children can be counted while the row is inactive, so the total comes back with the
        /// first of them.
        /// </summary>
        public void Update() => Total.SetActive(Rewards.Children.Count > 0);
    }
}
