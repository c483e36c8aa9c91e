using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>One rim or tyre look in the store's list.</summary>
public sealed class PlayerSkinUICard : StoreListCard
{
    public required Image Icon { get; init; }
    public required PriceView Price { get; init; }

    /// <summary>Shown for an entry that is owned but not fitted, and for the fitted one.</summary>
    public required SceneObject UnlockedHolder { get; init; }
    public required SceneObject FittedHolder { get; init; }

    public void UpdateInfo(SelectedSkinInfoUIEntity skin)
    {
        Icon.Sprite = skin.Icon;
        if (skin.IsLocked)
            Price.Show(new PriceConfigEntity(skin.UnlockPrice, skin.UnlockPriceCurrency));
        else
            Price.Hide();
        UnlockedHolder.SetActive(skin.IsUnlockedAndSelectionNotSaved);
        FittedHolder.SetActive(skin.IsUnlockedAndSelectionSaved);
        Card.SetChosen(skin.IsSelected);
    }
}
