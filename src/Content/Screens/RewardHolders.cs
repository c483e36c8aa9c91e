using Slipline.Content.Icons;
using Slipline.Engine.Assets;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Amounts of one currency that can count up, for all screens that show rewards.</summary>
public static class RewardHolders
{
    public static void Register(AssetRegistry assets)
    {
        assets.Register(CurrencyRewardHolderPoolFactory.HorizontalKey, static () => Horizontal);
        assets.Register(CurrencyRewardHolderPoolFactory.VerticalKey, static () => Holder("Reward above its coin", 56, isUpright: true));
    }

    public static Template<CurrencyRewardHolder> Horizontal => Holder("Reward", 44);

    /// <summary>The icon of whichever currency the game chooses.</summary>
    public static CurrencyIcon AnyMoneyIcon(float size = 36) =>
        Picture(Icon.Coin, size).Named("Currency").As(out var picture).SceneObject.Add(new CurrencyIcon { Picture = picture });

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
