/*
 * Builds the tab for choosing, buying and trying cars, and passes its parts to
 * StoreCarSelectionTab. Build first makes the livery buttons and the column of actions, since both
 * are needed twice: in the layout and in the component. It then lays out the right column, the
 * filter row, the liveries and the list of cars. Parts for all states of a car exist side by side;
 * nothing is hidden here, and the component gets the holders.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The tab that sells and selects cars and their liveries.</summary>
internal static class CarTabView
{
    /// <summary>
    /// Counts the plain paint too, so there is room for three liveries besides it.
    /// </summary>
    private const int MaxLiveries = 4;
    private const float SecondHeight = 68;
    private const float BesideBack = 232;
    /// <summary>
    /// The upper edge of the car cards plus a gap. The livery row and its loading note both sit
    /// here, so they follow a change of the card height.
    /// </summary>
    private const float AboveCards = StoreParts.CardsBottom + StoreParts.CardsHeight + Theme.Gap;

    private static readonly StatType[] Stats = [StatType.MaxSpeed, StatType.Torque, StatType.Brake, StatType.Stability, StatType.Weight];

    public static StoreCarSelectionTab Build()
    {
        // Made into an array once, because the row, the tab and the SegmentButtonsBlock must hold
        // the same buttons in the same order. Index 0 is the plain paint, 1 to 3 are the liveries.
        LiverySegmentButton[] liveries = [.. Enumerable.Range(0, MaxLiveries).Select(static i => CarCards.Livery(i == 0))];
        // These are alternatives for one place, such as buying, selecting or already driving. The
        // select button has a column of its own, so that the holder can be switched apart from the
        // button. The test drive sits in locked next to the club button and disappears with it.
        var actions = Column(
            12,
            Strong("Store.BuyCarAndLivery").Aligned(TextAlign.Center).High(30).As(out var carAndLivery),
            PriceButton("Store.BuyCar", out var price),
            Column(0, PrimaryButton("Store.Select", Icon.Wheel).As(out var select)).As(out var notDriven),
            StoreParts.State(Icon.Wheel, "Store.Driven").As(out var driven),
            StoreParts.State(Icon.Trophy, "Store.WonInRace").With(Number(48).Colored(Theme.Accent).As(out var race)).As(out var prize),
            Column(12, PrimaryButton("Store.JoinClub", Icon.Star).As(out var vip), TestDrive().As(out var testDrive)).As(out var locked),
            SecondaryButton("Store.Modify", Icon.Wrench).High(SecondHeight).As(out var modify)
        );
        // The livery row and the loading note are anchored at the same spot and would overlap if
        // both were shown; the tab gets a holder for each to switch between them.
        var tab = StoreParts.Tab(
            "Cars",
            StoreParts.RightColumn(
                StoreParts.CarName().As(out var name),
                StoreParts.ClassLine(
                    out var points,
                    Spacer(),
                    Row(10, Quiet("Store.FullyTuned"), Number(32).Colored(Theme.Accent).As(out var most)).As(out var potential)
                ),
                StatBars.Of(Stats).As(out var stats),
                actions
            ),
            Row(
                    Theme.WideGap,
                    FilterRowOf("Store.AllClasses", Enum.GetValues<CarTierLevel>().Select(static tier => tier.ToFormattedString()))
                        .As(out var tiers),
                    PillButton("", Icon.Camera).As(out var preview)
                )
                .At(Anchor.TopLeft, Theme.Margin + BesideBack, Theme.TopMargin),
            Row(12, [.. liveries]).At(Anchor.BottomLeft, Theme.Margin, AboveCards).As(out var liveryRow),
            Row(Theme.Gap, Spinner(36), Strong("Store.LoadingLiveries"))
                .Shadowed()
                .High(CarCards.LiveryHeight)
                .At(Anchor.BottomLeft, Theme.Margin, AboveCards)
                .As(out var loading),
            RecycleList(out var list, CarCards.Size, ends: Theme.Margin)
                .Across(Anchor.Bottom, StoreParts.CardsHeight, y: StoreParts.CardsBottom)
        );
        // No key caps here: the key E could be taken for the class E.
        tiers.SceneObject.Add(new TabKeys { Tabs = tiers });
        // The potential class has no badge, hence the null: it shows just the number beside
        // "Store.FullyTuned". Its visibility holder is the whole row, so text and number vanish
        // together.
        return tab.SceneObject.Add(
            new StoreCarSelectionTab
            {
                CarName = name,
                CarClassHolder = points,
                PotentialCarClassHolder = new ImageCarClassHolder(null, most),
                PotentialCarClassVisibilityHolder = potential.SceneObject,
                StatsHolder = stats,
                CarSkinUICardTemplate = CarCards.Template,
                SkinCarsRecycleView = list,
                CarTierSegmentButtonsBlock = tiers,
                Actions = actions,
                SelectSkinButton = select,
                ModifyCarButton = modify,
                BuySkinForPriceButton = price,
                BuyVipSkinButton = vip,
                EnterPreviewModeButton = preview,
                TestDriveButton = testDrive,
                SkinLockedHolder = locked.SceneObject,
                SkinUnlockedSelectedHolder = driven.SceneObject,
                SkinUnlockedNotSelectedHolder = notDriven.SceneObject,
                LiveryContentHolder = liveryRow.SceneObject,
                LiveryContentLoadingStatus = loading.SceneObject,
                CarAndLiveryHolder = carAndLivery.SceneObject,
                PrizeNote = prize.SceneObject.Add(new PrizeCarNote { RaceNumber = race }),
                LiverySegmentButtons = liveries,
                LiverySegmentButtonsBlock = liveryRow.SceneObject.Add(new SegmentButtonsBlock { Buttons = liveries }),
            }
        );
    }

    /// <summary>
    /// Stacks the button that starts a test drive and the one for a test drive under way without a
    /// gap. Both are 68 high, so the column keeps its height when one replaces the other. The count
    /// starts empty and is filled through AdsWatchCountLabel.
    /// </summary>
    private static TestDriveButton TestDrive() =>
        Column(
            0,
            SecondaryButton("Store.StartTestDrive", Icon.Road, Picture(Icon.Play, 28, Theme.Accent)).High(SecondHeight).As(out var enter),
            SecondaryButton(
                    "Mode.TestDrive",
                    Icon.Road,
                    Row(8, Picture(Icon.PitStop, 26, Theme.QuietText), Quiet("Finish.PitStop"), Number(30, "").As(out var count))
                )
                .High(SecondHeight)
                .As(out var pitStop)
        )
            .SceneObject.Add(
                new TestDriveButton
                {
                    EnterTestDriveButton = enter,
                    AdsWatchCountLabel = count,
                    ActiveTestDriveButton = pitStop.OffersPitStop(),
                }
            );
}
