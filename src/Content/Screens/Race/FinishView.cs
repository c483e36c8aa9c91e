using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>How the race ended, what it was worth, and the next one only a key away.</summary>
internal static class FinishView
{
    private const float Width = 1040,
        RewardScale = 2.2f;
    private const float BillAt = 0.5f,
        BetweenLines = 0.12f;

    public static ScreenTemplate<FinishScreen> Template =>
        new(
            "Finish",
            static () =>
            {
                var rewards = Row(14).At(Anchor.Right);
                rewards.Transform.LocalScale = new Vector3(RewardScale);
                Stack[] lines =
                [
                    BattleResultView.Build(),
                    BillLine(Icon.Road, "FinishScreen.Rewards.TravelDistance", out var distance),
                    BillLine(Icon.Car, "FinishScreen.Rewards.NearMiss", out var closePasses),
                    BillLine(Icon.Drift, "FinishScreen.Rewards.Drift", out var drift),
                ];
                var root = Screen(
                    "Finish",
                    Layers(Dim(), Shade(Anchor.Bottom, 620, 0.6f)).Filling().As(out var background),
                    Column(
                            0,
                            Body().Shadowed().Aligned(TextAlign.Center).As(out var place),
                            Layers(
                                    Banner("FinishScreen.Labels.Win", Theme.Accent).As(out var win),
                                    Banner("FinishScreen.Labels.Lose", Theme.Text).As(out var lose),
                                    Layers(
                                            Banner("Finish.GoodRun", Theme.Text).As(out var intact),
                                            Banner("Lbl.Finish.MajCras", Theme.Worse).As(out var wrecked)
                                        )
                                        .Filling()
                                        .As(out var over)
                                )
                                .Sized(Width, 204)
                                .As(out var banner),
                            Panel(
                                    Column(0, lines),
                                    Box(Theme.Accent, 0).High(3),
                                    Row(
                                            0,
                                            Row(
                                                    0,
                                                    DoubleButton(out var doubled, out var multiplier, out var after),
                                                    Number(72, "").Colored(Theme.Accent).As(out var multiplied)
                                                )
                                                .As(out var offer),
                                            Layers(rewards).Sized(0, 112).Growing()
                                        )
                                        .As(out var sum)
                                )
                                .Wide(Width)
                                .As(out var panel),
                            Spacer(40),
                            Row(
                                    20,
                                    Spacer(),
                                    SecondaryButton("Finish.Garage", Icon.Home).High(104).GoesBack().As(out var home),
                                    PrimaryButton("Finish.Next", Icon.Next).Main().As(out var next),
                                    PrimaryButton("Finish.Again", Icon.Replay).Main().As(out var again),
                                    Spacer()
                                )
                                .High(108)
                                .As(out var ways)
                        )
                        .At(Anchor.Center),
                    MoneyPill(Money.Coins, out var owned).At(Anchor.TopRight, Theme.Margin, Theme.TopMargin).As(out var purse)
                );
                panel.Padding = new Insets(52, 26);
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
                                Distance = distance,
                                ClosePasses = closePasses,
                                DriftPoints = drift,
                            }
                        ),
                        Wallet = purse.SceneObject.Add(
                            new FinishWallet { Amount = owned, Filling = CoinFlight.Build(root, rewards, purse) }
                        ),
                        Part1Timeline = Darken(Arrive(), background),
                        Part1NoBackgroundTimeline = Arrive(),
                        Part2Timeline = root.NewTimeline().Fades(ways, seconds: 0.18f).Fades(offer, seconds: 0.18f),
                    }
                );

                Timeline Arrive()
                {
                    var arrival = root.NewTimeline()
                        .Hides(ways)
                        .Hides(offer)
                        .Lands(banner, 0.05f, from: 1.9f)
                        .Fades(place, 0.3f)
                        .Fades(purse, BillAt)
                        .Fades(panel, BillAt, 0.2f);
                    for (var i = 0; i < lines.Length; i++)
                        arrival.Fades(lines[i], BillAt + BetweenLines * (i + 0.5f), 0.15f);
                    return arrival.Fades(sum, BillAt + BetweenLines * (lines.Length + 0.5f), 0.15f);
                }
            }
        );

    /// <summary>A crash is seen for a moment as it slows down. After a pause the picture stays as dark as it was.</summary>
    private static Timeline Darken(Timeline timeline, CanvasGroup background)
    {
        timeline
            .Track<float>(alpha => background.Alpha = MathF.Max(alpha, 1 - background.Host.Clock.TimeScale))
            .Key(0, 0)
            .Key(0.25f, 0.4f)
            .Key(0.45f, 0.4f)
            .Key(0.9f, 1, Ease.SineInOut);
        return timeline;
    }

    private static Label Banner(string key, Color color) =>
        Text(TypeStyle.Title with { Size = 160, Color = color }, key).Shadowed().Aligned(TextAlign.Center).Filling();

    private static Stack BillLine(Icon icon, string key, out RaceFigure figure)
    {
        var line = Row(
                18,
                Picture(icon, 38, Theme.QuietText),
                Strong(key),
                Quiet().Growing().As(out var detail),
                Number(48).As(out var pay)
            )
            .High(78);
        figure = new RaceFigure(line.SceneObject, detail, pay);
        return line;
    }

    /// <summary>Offers more for a stay at the pits, and shows how much it would be.</summary>
    private static ExtendedButton DoubleButton(out RewardedAdsButton offer, out Label multiplier, out ICurrencyRewardHoldersBlock after)
    {
        var amounts = Row(14);
        var button = MakeButton<ExtendedButton>(
                ButtonColors.Secondary,
                84,
                28,
                [
                    Number(48, "x2").Colored(Theme.Accent).As(out multiplier),
                    Strong("Finish.PitStop"),
                    Picture(Icon.Next, 22, Theme.QuietText),
                    amounts,
                ]
            )
            .Named("Finish.PitStop");
        after = amounts.SceneObject.Add(new CurrencyRewardHoldersBlock { RewardsParent = amounts.RectTransform });
        offer = button.SceneObject.Add(new RewardedAdsButton { Button = button });
        return button;
    }
}
