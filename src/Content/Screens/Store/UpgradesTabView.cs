using Slipline.Content.Cars;
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The tab for upgrades of speed, acceleration and brakes.</summary>
internal static class UpgradesTabView
{
    private const float CardWidth = 380;

    /// <summary>
    /// Needs an entry for each stat in PlayerCar.SoldUpgrades: Build looks them up by index, which
    /// throws KeyNotFoundException for a missing one.
    /// </summary>
    private static readonly Dictionary<StatType, Icon> Icons = new()
    {
        [StatType.MaxSpeed] = Icon.Gauge,
        [StatType.Torque] = Icon.Bolt,
        [StatType.Brake] = Icon.Wheel,
    };

    public static StoreCarUpgradesTab Build()
    {
        // Stored as an array on purpose: the entries are read again for the card row and for
        // StatsInfos. A lazy query would build a second set of cards, and the tab would then
        // control cards that are not on the screen.
        StatInfo[] infos = [.. PlayerCar.SoldUpgrades.Select(static stat => new StatInfo(stat, StatCard(), Icons[stat].Sprite()))];
        // The title row is written out instead of using StoreParts.TabTitle, since its picture and
        // name are handed to the tab component. The bars come from the same SoldUpgrades as the
        // cards, so both cover the same stats in the same order.
        var tab = StoreParts.Tab(
            "Upgrades",
            StoreParts.RightColumn(
                Row(
                        16,
                        Picture(Icon.Gauge, 60, Theme.Accent).As(out var image),
                        Text(TypeStyle.Heading with { Size = 68 }).Shadowed().Growing().As(out var name)
                    )
                    .High(76),
                Row(16, Strong().Shadowed().Growing().As(out var stage), Marks(52, 12).As(out var progress)),
                Spacer(10),
                StoreParts.ClassLine(
                    out var points,
                    Row(
                            12,
                            Picture(Icon.Next, 22, Theme.QuietOnPicture),
                            Number(42).Colored(Theme.Accent).As(out var next),
                            Quiet("Menu.PerformancePoints").Growing(),
                            Number(28).Colored(Theme.Accent).As(out var gain)
                        )
                        .Growing()
                        .As(out var potential)
                ),
                Spacer(2),
                StatBars.Of(PlayerCar.SoldUpgrades).As(out var bars),
                Spacer(14),
                Column(0, PriceButton("Store.Upgrade", out var price), StoreParts.State(Icon.Star, "Store.NoMoreUpgrades").As(out var max))
                    .As(out var actions)
            ),
            Row(Theme.Gap, [.. infos.Select(static info => info.UpgradeSelectionButton)])
                .At(Anchor.BottomLeft, Theme.Margin, StoreParts.CardsBottom)
                .As(out var cards)
        );
        // The potential class has no badge, hence the null, and shows its points alone. Its whole
        // row is passed separately as a scene object, so that arrow, points and gain can be hidden
        // together.
        return tab.SceneObject.Add(
            new StoreCarUpgradesTab
            {
                UpgradeSelectionButtonsBlock = cards.SceneObject.Add(new SegmentButtonsBlock { AutomaticInitialization = false }),
                StatsInfos = infos,
                StatNameLabel = name,
                StatImage = image,
                UpgradeStageLabel = stage,
                UpgradeProgress = progress,
                UpgradePriceButton = price,
                MaxLevelHolder = max.SceneObject,
                CurrentClassHolder = points,
                PotentialClassHolder = new ImageCarClassHolder(null, next),
                PotentialClassVisibilityHolder = potential.SceneObject,
                UpgradePpDifferenceLabel = gain,
                StatsHolder = bars,
                Actions = actions,
            }
        );
    }

    /// <summary>
    /// Price and "max" mark sit at the same spot, 24 from the left and 18 from the bottom, so they
    /// must not show together. The card component gets both for this reason. The gauge is a first
    /// picture; the stat's own sprite travels in its StatInfo.
    /// </summary>
    private static StatUpgradeSelectionButton StatCard() =>
        StoreParts
            .ChoosableCard(
                out var card,
                Row(14, Picture(Icon.Gauge, 44).As(out var image), Strong().Growing().As(out var name)).Across(Anchor.Top, 48, 24, 20),
                Marks(61.6f, 12).As(out var progress).At(Anchor.Left, 24, 4),
                AnyPrice(34, Theme.Text, out var price).At(Anchor.BottomLeft, 24, 18),
                Row(8, Picture(Icon.Star, 28, Theme.Accent), Strong("Store.Max").Colored(Theme.Accent))
                    .At(Anchor.BottomLeft, 24, 18)
                    .As(out var max)
            )
            .Sized(CardWidth, StoreParts.CardsHeight)
            .SceneObject.Add(
                new StatUpgradeSelectionButton
                {
                    Card = card,
                    StatName = name,
                    StatImage = image,
                    StatUpgradeProgress = progress,
                    NextPrice = price,
                    MaxLevelHolder = max.SceneObject,
                }
            );

    /// <summary>
    /// Width and height are those of one mark, not of the row. Five marks of 61.6 with gaps of 6
    /// would take 5 * 61.6 + 4 * 6 = 332, just what a card of 380 leaves between margins of 24.
    /// </summary>
    private static StatUpgradeProgressObjectsActivation Marks(float width, float height)
    {
        // An array again, as the same marks are placed in the row and listed in UnlockedStatuses.
        // Each fills a grey track of its own, which stays visible while the mark is off.
        Image[] bought = [.. Enumerable.Range(0, PlayerCar.Upgrades).Select(static _ => Box(Theme.Accent, 3).Filling())];
        return Row(6, [.. bought.Select(mark => Box(Theme.Track, 3).Sized(width, height).With(mark))])
            .SceneObject.Add(
                new StatUpgradeProgressObjectsActivation { UnlockedStatuses = [.. bought.Select(static mark => mark.SceneObject)] }
            );
    }
}
