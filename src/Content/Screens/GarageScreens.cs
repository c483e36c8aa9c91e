/*
 * Builds the main menu before the player's car and the bar with currencies, settings and back
 * button above it. They are separate screens, and GameScreens puts the bar in a later group, so it
 * can stay while menu screens change. The builders catch buttons and labels in out variables and
 * pass them to MenuScreen and CurrenciesScreenWithTopBar, which react to presses and fill in the
 * values. ClassBadge and Counter build smaller pieces that bring their own component along, so
 * those fill themselves wherever they are placed.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The menu before the car, and the bar above it.</summary>
public static class GarageScreens
{
    /// <summary>
    /// Shared width of the buttons in the menu's column, so that their edges line up.
    /// </summary>
    private const float ButtonWidth = 470;

    public static ScreenTemplate<CurrenciesScreenWithTopBar> TopBar =>
        new(
            "TopBar",
            () =>
            {
                // Wordmark and back button both stand on the left and both go to the screen, which
                // can then switch between them. The gear button also answers to Esc.
                var root = Screen(
                    "TopBar",
                    Parts.TopBar(
                        [Wordmark(42).Shadowed().As(out var emblem), BackButton().As(out var back)],
                        [
                            Counter(Money.Coins, CurrencyType.money, out var coins),
                            Counter(Money.Gems, CurrencyType.gems, out var gems),
                            PillButton("", Icon.Gear).TakesEsc().As(out var settings),
                        ]
                    )
                );
                // The root serves as the canvas group, so the bar can be faded as a whole.
                return root.SceneObject.Add(
                    new CurrenciesScreenWithTopBar
                    {
                        CanvasGroup = root,
                        SettingsButton = settings,
                        BackButton = back,
                        Emblem = emblem.SceneObject,
                        Holders = [coins, gems],
                    }
                );
            }
        );

    public static ScreenTemplate<MenuScreen> Menu =>
        new(
            "Menu",
            () =>
            {
                // The name has no text yet; MenuScreen gets its label as CarName. A width of 900
                // leaves room for long names.
                var car = Column(4, Quiet("Menu.YourCar"), Title().Wide(900).As(out var name)).Shadowed();
                // Two of the buttons carry a number at their side, the cars owned and the points
                // to gain. Their labels are caught separately from the buttons, because the screen
                // writes to them.
                var ways = Column(
                        Theme.Gap,
                        PrimaryButton("Menu.Race", Icon.Play).Main().As(out var play),
                        SecondaryButton("Menu.CarStore", Icon.Car, Number(32).Colored(Theme.QuietText).As(out var owned)).As(out var store),
                        SecondaryButton(
                                "Menu.Upgrades",
                                Icon.Wrench,
                                Row(8, Number(32).Colored(Theme.Accent).As(out var toGain), Quiet("Store.Points"))
                            )
                            .As(out var upgrades),
                        MissionsView.MenuButton().As(out var missions)
                    )
                    .Wide(ButtonWidth);
                // The shades come first, so they darken the scene behind the texts and not the
                // texts themselves. The last part is an empty point of size 0 at the top right:
                // the weekly events button, itself anchored to its top right, hangs from it and
                // extends left and down.
                var root = Screen(
                    "Menu",
                    Shade(Anchor.Left, 980, 0.78f),
                    Shade(Anchor.Top, 200, 0.5f),
                    Shade(Anchor.Bottom, 200, 0.6f),
                    Column(0, car, ClassBadge(), Spacer(72), ways).At(Anchor.Left, Theme.Margin, 0).As(out var column),
                    KeyHints(
                        ByDevice(
                            Row(12, Picture(Icon.Mouse, 34, Theme.QuietOnPicture), Quiet("Menu.DragToLook")),
                            Row(12, PadCap("RS", Theme.QuietOnPicture), Quiet("Menu.LookAround"))
                        ),
                        KeyHint("Enter", "A", "Keys.Choose"),
                        KeyHint("Esc", "B", "Menu.Settings")
                    ),
                    PillButton("Menu.Quit", Icon.Power).At(Anchor.BottomRight, Theme.Margin, Theme.TopMargin).As(out var quit),
                    Layers().Sized(0, 0).At(Anchor.TopRight, Theme.Margin, 2 * Theme.Margin - 20).Named("WeeklyEvents").As(out var events)
                );
                // The entrance moves only the column with car and buttons; shades, hints and the
                // quit button are in place at once. The pivot for the weekly events is passed as a
                // transform, since the button is not built here.
                return root.SceneObject.Add(
                    new MenuScreen
                    {
                        CanvasGroup = root,
                        Entrance = root.NewTimeline().Rises(column, way: 28),
                        WeeklyEventsPivot = events.RectTransform,
                        PlayButton = play,
                        StoreButton = store,
                        UpgradesButton = upgrades,
                        MissionsButton = missions,
                        QuitButton = quit,
                        CarName = name,
                        OwnedCars = owned,
                        PointsToGain = toGain,
                    }
                );
            }
        );

    /// <summary>The class and the performance points of the player's car.</summary>
    public static Stack ClassBadge()
    {
        // The badge and the number are empty until the component below fills them.
        var row = Row(
                18,
                StoreParts.ClassBadge(58, out var badge),
                Number(44).Shadowed().As(out var points),
                Quiet("Menu.PerformancePoints").Shadowed()
            )
            .Named("Class");
        // The component sits on the row, so with HidesWithoutCar set the row has no stale class to
        // show when there is no car.
        row.SceneObject.Add(new PlayerClassHolder { ClassHolder = new ImageCarClassHolder(badge, points), HidesWithoutCar = true });
        return row;
    }

    /// <summary>
    /// Turns a plain money pill into a counter that can be pressed: the pill goes to the layout,
    /// the holder to the screen.
    /// </summary>
    private static Stack Counter(Money money, CurrencyType currency, out SoftCurrencyHolder holder)
    {
        var pill = MoneyPill(money, out var amount);
        // The image has to be a target for the pointer, or presses on the pill would not reach the
        // button added below. Require expects MoneyPill to have put an image on the pill.
        pill.SceneObject.Require<Image>().IsTarget = true;
        // The icon is found as the pill's first child, so MoneyPill must keep it in front; another
        // order would hand over the wrong part. The button takes no focus, so keys and pad pass
        // over it and the counter is pressed with the pointer.
        holder = pill.SceneObject.Add(
            new SoftCurrencyHolder
            {
                CurrencyType = currency,
                CurrencyLabel = amount,
                CurrencyIcon = (RectTransform)pill.Transform.Children[0],
                OpenShopButton = pill.SceneObject.Add(new Button { TakesFocus = false }),
            }
        );
        return pill;
    }
}
