using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Garage.Store;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens.Store;

/// <summary>The tabs that make a car better.</summary>
internal static class UpgradesTabView
{
    private const float CardWidth = 226;

    private static readonly (StatType Stat, Icon Icon)[] Stats =
        [(StatType.MaxSpeed, Icon.Gauge), (StatType.Torque, Icon.Bolt), (StatType.Brake, Icon.Wheel), (StatType.Stability, Icon.Road), (StatType.Weight, Icon.Down)];

    public static StoreModifyCarTab BuildModify()
    {
        var tab = Layers(
            StoreParts.RightColumn(
                Heading("Store.Modify").Shadowed(),
                SecondaryButton("Menu.Upgrades", Icon.Wrench).High(104).Main().As(out var upgrades),
                SecondaryButton("Store.Paint", Icon.Paint).High(104).As(out var paint))).Filling().Named("Modify");
        return tab.SceneObject.Add(new StoreModifyCarTab { UpgradesButton = upgrades, PaintButton = paint });
    }

    public static StoreCarUpgradesTab Build()
    {
        var holder = StoreParts.Stats(out var bars);
        StatInfo[] infos = [.. Stats.Select(static row => new StatInfo(row.Stat, StatCard(), row.Icon.Sprite()))];
        var tab = Layers(
            StoreParts.RightColumn(
                Row(16, Picture(Icon.Gauge, 52, Look.Accent).As(out var image), Heading().Shadowed().Growing().As(out var name)),
                Row(16, Quiet().Shadowed().Growing().As(out var stage), Marks(34, 10, out var progress)),
                Row(14,
                    StoreParts.ClassLetter(46, out var letter), Number(40).Shadowed().As(out var points), Number(32).Colored(Look.Accent).Shadowed().As(out var gain)),
                Spacer(4),
                bars,
                Spacer(4),
                PriceButton("Store.Upgrade", out var price),
                Row(12, Picture(Icon.Star, 36, Look.Accent), Strong("Store.Max").Shadowed()).High(104).As(out var max)),
            Row(Look.Gap, [.. infos.Select(static info => (UiComponent)info.UpgradeSelectionButton)]).At(Spot.BottomLeft, Look.Margin, StoreParts.CardsBottom).As(out var cards)).Filling().Named("Upgrades");
        return tab.SceneObject.Add(new StoreCarUpgradesTab
        {
            UpgradeSelectionButtonsBlock = cards.SceneObject.Add(new SegmentButtonsBlock { AutomaticInitialization = false }), StatsInfos = infos,
            StatNameLabel = name, StatImage = image, UpgradeStageLabel = stage, UpgradeProgress = progress, UpgradePriceButton = price, MaxLevelHolder = max.SceneObject,
            CurrentClassHolder = new ClassLabels(letter, points), UpgradePpDifferenceLabel = gain, StatsHolder = holder,
        });
    }

    private static StatUpgradeSelectionButton StatCard()
    {
        var card = Card(out var selection,
            Picture(Icon.Gauge, 56).At(Spot.TopLeft, 22, 18).As(out var image),
            Strong().Across(Spot.Bottom, 40, 22, 46).As(out var name),
            Marks(30, 8, out var progress).At(Spot.BottomLeft, 22, 24)).Sized(CardWidth, StoreParts.CardsHeight);
        return card.SceneObject.Add(new StatUpgradeSelectionButton { ClickButton = card, Selection = selection, StatName = name, StatImage = image, StatUpgradeProgress = progress });
    }

    private static Stack Marks(float width, float height, out IStatUpgradeProgress progress)
    {
        Image[] bought = [.. Enumerable.Range(0, Cars.Models.PlayerCar.Upgrades).Select(_ => Box(Look.Accent, 3).Filling())];
        var row = Row(6, [.. bought.Select(mark => (UiComponent)Box(Look.Track, 3).Sized(width, height).With(mark))]);
        progress = row.SceneObject.Add(new StatUpgradeProgressObjectsActivation { UnlockedStatuses = [.. bought.Select(static mark => mark.SceneObject)] });
        return row;
    }
}
