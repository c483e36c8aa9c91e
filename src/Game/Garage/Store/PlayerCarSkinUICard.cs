/*
 * Fills one store card from a SelectedCarUIEntity, which already holds the decisions about
 * ownership, price and selection. UpdateInfo sets each view both ways, showing or hiding it, so
 * the same card can take another car without keeping anything from the last one.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

/// <summary>One car in the store's list.</summary>
public sealed class PlayerCarSkinUICard : StoreListCard
{
    public required Label CarName { get; init; }
    public required ICarClassHolder CarClass { get; init; }
    public required Image CarIcon { get; init; }
    public required PriceView Price { get; init; }
    public required SceneObject VipHolder { get; init; }
    public required PrizeCarNote PrizeNote { get; init; }

    /// <summary>Shown for cars that the player does not own, and for owned ones.</summary>
    public required SceneObject LockedHolder { get; init; }
    public required SceneObject UnlockedHolder { get; init; }

    /// <summary>Shown on the player's selected car.</summary>
    public required SceneObject DrivenHolder { get; init; }

    public void UpdateInfo(SelectedCarUIEntity car)
    {
        CarName.Text = car.CarName;
        CarClass.SetClass(car.CarLevel, car.CarPerformancePoints);
        CarIcon.Sprite = car.Icon;
        // The three holders follow separate flags and are not checked against each other, so the
        // entity has to keep the flags exclusive.
        LockedHolder.SetActive(car.IsLocked);
        UnlockedHolder.SetActive(car.IsUnlockedAndNotSelected);
        DrivenHolder.SetActive(car.IsUnlockedAndSelected);
        if (car.HasPrice)
            Price.Show(new PriceConfigEntity(car.Price, car.CurrencyType));
        else
            Price.Hide();
        VipHolder.SetActive(car.IsVip);
        PrizeNote.Show(car);
        // Uses a different flag from DrivenHolder, so the card's highlight and the mark of the
        // driven car are independent.
        Card.SetChosen(car.IsSelected);
    }
}
