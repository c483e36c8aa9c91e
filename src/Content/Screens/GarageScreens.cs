using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Economy.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The menu before the car, and the bar above it.</summary>
public static class GarageScreens
{
    private const float ButtonWidth = 470;

    public static ScreenTemplate<CurrenciesScreenWithTopBar> TopBar => new("TopBar", () =>
    {
        var root = Screen("TopBar", Parts.TopBar(
            [Number(38, "SLIPLINE").Shadowed().As(out var emblem), BackButton().As(out var back)],
            [Counter(Money.Coins, CurrencyType.money, out var coins), Counter(Money.Gems, CurrencyType.gems, out var gems), PillButton("", Icon.Gear).GoesBack().As(out var settings)]));
        return root.SceneObject.Add(new CurrenciesScreenWithTopBar
        {
            CanvasGroup = root, SettingsButton = settings, BackButton = back, Emblem = emblem.SceneObject, Holders = [coins, gems],
        });
    });

    public static ScreenTemplate<MenuScreen> Menu => new("Menu", () =>
    {
        var root = Screen("Menu",
            Shade(Spot.Left, 980, 0.72f), Shade(Spot.Top, 200, 0.5f),
            Column(Look.Gap,
                Quiet("Menu.YourCar").Shadowed(),
                Title().Shadowed().Wide(900).As(out var name),
                ClassBadge(),
                Spacer(54),
                Row(0, Column(Look.Gap, PrimaryButton("Menu.Race", Icon.Play).Wide(ButtonWidth).Main().As(out var play), SecondaryButton("Menu.CarStore", Icon.Car).Wide(ButtonWidth).As(out var store)))).At(Spot.Left, Look.Margin, 10),
            Quiet("Menu.LookAround").Shadowed().At(Spot.BottomLeft, Look.Margin, Look.TopMargin + 8),
            Layers().Sized(0, 0).At(Spot.BottomRight, Look.Margin, Look.Margin).Named("WeeklyEvents").As(out var events));
        return root.SceneObject.Add(new MenuScreen { CanvasGroup = root, PlayButton = play, StoreButton = store, CarName = name, WeeklyEventsPivot = events.RectTransform });
    });

    /// <summary>The class and the performance points of the player's car.</summary>
    public static Stack ClassBadge()
    {
        var row = Row(18,
            Box(Look.Accent, 9).Sized(58, 58).With(Number(38).Colored(Look.OnAccent).Aligned(TextAlign.Center).Filling().As(out var letter)),
            Number(44).Shadowed().As(out var points),
            Quiet("Menu.PerformancePoints").Shadowed()).Named("Class");
        row.SceneObject.Add(new PlayerClassHolder { ClassHolder = new ClassLabels(letter, points) });
        return row;
    }

    private static Stack Counter(Money money, CurrencyType currency, out SoftCurrencyHolder holder)
    {
        var pill = MoneyPill(money, out var amount);
        holder = pill.SceneObject.Add(new SoftCurrencyHolder { CurrencyType = currency, CurrencyLabel = amount, CurrencyIcon = (RectTransform)pill.Transform.Children[0] });
        return pill;
    }

    private sealed class ClassLabels(Label letter, Label points) : ICarClassHolder
    {
        public void SetClass(CarTierLevel tierLevel, int performancePoints) =>
            (letter.Text, points.Text) = (tierLevel.ToFormattedString(), performancePoints.ToString(System.Globalization.CultureInfo.InvariantCulture));
    }
}
