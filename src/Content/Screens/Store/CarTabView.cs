using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Garage.Store;
using Slipline.Game.Services.Ads;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens.Store;

/// <summary>The tab with all cars.</summary>
internal static class CarTabView
{
    private const int MostLiveries = 5;

    public static StoreCarSelectionTab Build()
    {
        var stats = StoreParts.Stats(out var bars);
        LiverySegmentButton[] liveries = [.. Enumerable.Range(0, MostLiveries).Select(static i => CarCards.Livery(i == 0))];
        var tab = Layers(
            FilterRowOf(Enum.GetValues<CarTierLevel>().Select(static tier => tier.ToFormattedString())).As(out var tiers),
            StoreParts.RightColumn(
                Title().Shadowed().High(110).As(out var name),
                Row(14,
                    StoreParts.ClassLetter(46, out var letter), Number(40).Shadowed().As(out var points),
                    Row(10, Picture(Icon.Next, 22, Look.QuietOnPicture), Number(32).Colored(Look.Accent).Shadowed().As(out var most)).As(out var potential)),
                Spacer(4),
                bars,
                Spacer(4),
                PriceButton("Store.Buy", out var price),
                Column(0, PrimaryButton("Store.Select").As(out var select)).As(out var notDriven),
                Row(12, Picture(Icon.Check, 32, Look.Accent), Strong("Store.Selected").Shadowed()).High(56).As(out var driven),
                SecondaryButton("Store.Modify", Icon.Wrench).As(out var modify),
                TestDrive(out var testDrive)),
            Column(10, Quiet("Store.Liveries").Shadowed(), Row(12, [.. liveries.Select(static livery => (UiComponent)livery)]).As(out var liveryRow)).At(Spot.BottomLeft, Look.Margin, StoreParts.CardsBottom + StoreParts.CardsHeight + 24).As(out var liveryBlock),
            RecycleList(out var list, CarCards.Size).LeftOfColumn(StoreParts.CardsHeight)).Filling().Named("Cars");
        ((UiComponent)tiers).At(Spot.TopLeft, Look.Margin + 230, Look.TopMargin);
        return tab.SceneObject.Add(new StoreCarSelectionTab
        {
            CarName = name, CarClassHolder = new ClassLabels(letter, points), PotentialCarClassHolder = new ClassLabels(null, most), PotentialCarClassVisibilityHolder = potential.SceneObject,
            StatsHolder = stats, CarSkinUICardTemplate = CarCards.Template, SkinCarsRecycleView = list, CarTierSegmentButtonsBlock = tiers,
            SelectSkinButton = select, ModifyCarButton = modify, BuySkinForPriceButton = price, TestDriveButton = testDrive,
            SkinUnlockedSelectedHolder = driven.SceneObject, SkinUnlockedNotSelectedHolder = notDriven.SceneObject,
            LiveryContentHolder = liveryBlock.SceneObject, LiverySegmentButtons = liveries,
            LiverySegmentButtonsBlock = liveryRow.SceneObject.Add(new SegmentButtonsBlock { Buttons = liveries }),
        });
    }

    private static Stack TestDrive(out TestDriveButton testDrive)
    {
        var buttons = Column(0,
            SecondaryButton("Mode.TestDrive", Icon.Road).As(out var enter),
            SecondaryButton("Mode.TestDrive", Icon.PitStop, Number(34, "").As(out var count)).As(out var pitStop));
        testDrive = buttons.SceneObject.Add(new TestDriveButton
        {
            EnterTestDriveButton = enter, AdsWatchCountLabel = count, ActiveTestDriveButton = pitStop.SceneObject.Add(new RewardedAdsButton { Button = pitStop }),
        });
        return buttons;
    }
}
