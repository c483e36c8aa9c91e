using Slipline.Content.Icons;
using Slipline.Engine.Assets;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Amounts of one currency that can count up, for all screens that pay something.</summary>
public static class RewardHolders
{
    public static void Register(AssetRegistry assets)
    {
        assets.Register(CurrencyRewardHolderPoolFactory.HorizontalKey, static () => Horizontal);
        assets.Register(CurrencyRewardHolderPoolFactory.VerticalKey, static () => Holder("Reward above its coin", 56, isUpright: true));
    }

    public static Template<CurrencyRewardHolder> Horizontal => Holder("Reward", 44);

    /// <summary>A picture for each currency, of which one is shown.</summary>
    public static CurrencyIcon AnyMoneyIcon(float size = 36)
    {
        var pictures = new Dictionary<CurrencyType, SceneObject>
        {
            [CurrencyType.money] = MoneyIcon(Money.Coins, size).At(Anchor.Center).SceneObject,
            [CurrencyType.gems] = MoneyIcon(Money.Gems, size).At(Anchor.Center).SceneObject,
            [CurrencyType.PerformancePoints] = Picture(Icon.Gauge, size, Theme.Accent).At(Anchor.Center).SceneObject,
            [CurrencyType.XP] = Picture(Icon.Star, size, Theme.Accent).At(Anchor.Center).SceneObject,
        };
        var place = Layers().Sized(size, size).Named("Currency");
        foreach (var picture in pictures.Values)
            picture.Transform.SetParent(place.Transform, keepWorldPlace: false);
        return place.SceneObject.Add(new CurrencyIcon { Pictures = pictures });
    }

    private static Template<CurrencyRewardHolder> Holder(string name, float size, bool isUpright = false) =>
        new(
            name,
            () =>
            {
                var row = Row(size * 0.25f, Number(size).As(out var amount), AnyMoneyIcon(size * 0.86f).As(out var icon)).Named(name);
                if (isUpright)
                    row.Direction = StackDirection.Down;
                row.SceneObject.Add(new CurrencyRewardHolder { RewardIcon = icon, RewardLabel = amount });
                return row.SceneObject;
            }
        );
}
