using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Economy.Ui;
using Slipline.Game.Race;
using Slipline.Game.Services.Ads;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens.Race;

/// <summary>How the race ended, what it was worth, and the next one only a key away.</summary>
internal static class FinishView
{
    private const float Width = 940, RewardScale = 2;

    public static ScreenTemplate<FinishScreen> Template => new("Finish", static () =>
    {
        var rewards = Row(30).At(Spot.Center);
        rewards.Transform.LocalScale = new Vector3(RewardScale);
        var root = Screen("Finish",
            Layers(Dim()).Filling().As(out var background),
            Column(10,
                Layers(Banner("FinishScreen.Labels.Win", Look.Accent).As(out var win), Banner("FinishScreen.Labels.Lose", Look.Text).As(out var lose), Banner("Finish.GoodRun", Look.Text).As(out var over)).Sized(Width, 170).As(out var banner),
                Panel(
                    Layers(rewards).Sized(Width - 96, 130),
                    Line(),
                    Summary(),
                    Spacer(6),
                    Row(0, Spacer(), DoubleButton(out var doubled, out var multiplier, out var after), Spacer())).Wide(Width).As(out var panel),
                Spacer(26),
                Row(20,
                    Spacer(),
                    SecondaryButton("Finish.Garage").GoesBack().As(out var home),
                    PrimaryButton("Finish.Next", Icon.Next).Main().As(out var next),
                    PrimaryButton("Finish.Again", Icon.Replay).Main().As(out var again),
                    Spacer()).High(108).As(out var ways)).At(Spot.Center));
        var total = rewards.SceneObject.Add(new TotalRewardUIHoldersParent { HoldersParent = rewards.RectTransform });
        return root.SceneObject.Add(new FinishScreen
        {
            Background = background, WinHolder = win.SceneObject, LoseHolder = lose.SceneObject, RaceFinishHolder = over.SceneObject,
            RewardUIHoldersParents = [total], CurrenciesAfterDoubleRewardBlock = after, DoubleRewardMultiplierLabel = multiplier, DoubleRewardButton = doubled,
            HomeButton = home, NextButton = next, ReplayButton = again,
            Part1Timeline = Arrive().Fades(background),
            Part1NoBackgroundTimeline = Arrive(),
            Part2Timeline = root.NewTimeline().Fades(ways),
        });

        Timeline Arrive() => root.NewTimeline().Hides(ways).Lands(banner, 0.1f).Fades(panel, 0.35f);
    });

    private static Label Banner(string key, Color color) =>
        Text(TypeStyle.Title with { Size = 150, Color = color }, key).Shadowed().Aligned(TextAlign.Center).Filling();

    private static Stack Summary()
    {
        var row = Row(110,
            Figure("FinishScreen.Rewards.TravelDistance", out var distance),
            Figure("FinishScreen.Rewards.NearMiss", out var closePasses),
            Figure("FinishScreen.Rewards.Drift", out var drift)).High(116);
        row.Spread = StackAlign.Middle;
        row.SceneObject.Add(new RaceSummary { Distance = distance, ClosePasses = closePasses, DriftPoints = drift });
        return row;
    }

    private static Stack Figure(string key, out RaceFigure figure)
    {
        var column = Column(0, Number(50).Aligned(TextAlign.Center).As(out var value), Quiet(key).Aligned(TextAlign.Center));
        figure = new RaceFigure(column.SceneObject, value);
        return column;
    }

    /// <summary>Offers more for a stay at the pits, and shows how much it would be.</summary>
    private static ExtendedButton DoubleButton(out RewardedAdsButton offer, out Label multiplier, out CurrencyRewardHoldersBlock after)
    {
        var amounts = Row(14);
        var button = SecondaryButton("Finish.PitStop", Icon.PitStop, Number(48, "x2").Colored(Look.Accent).As(out multiplier), amounts);
        after = amounts.SceneObject.Add(new CurrencyRewardHoldersBlock { RewardsParent = amounts.RectTransform });
        offer = button.SceneObject.Add(new RewardedAdsButton { Button = button });
        return button;
    }
}
