using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

public sealed partial class StoreCarSelectionTab
{
    public required Label CarName { get; init; }
    public required ICarClassHolder CarClassHolder { get; init; }

    /// <summary>Performance points with all upgrades. Hidden once the car has them.</summary>
    public required ICarClassHolder PotentialCarClassHolder { get; init; }
    public required SceneObject PotentialCarClassVisibilityHolder { get; init; }
    public required CarAllStatsHolderUI StatsHolder { get; init; }

    /// <summary>Shown for a car that is not owned, for the selected car, and for other owned cars.</summary>
    public required SceneObject SkinLockedHolder { get; init; }
    public required SceneObject SkinUnlockedSelectedHolder { get; init; }
    public required SceneObject SkinUnlockedNotSelectedHolder { get; init; }

    /// <summary>Says what is bought. Shown while two prices leave no room for it on the button.</summary>
    public required SceneObject CarAndLiveryHolder { get; init; }
    public required PrizeCarNote PrizeNote { get; init; }

    private void UpdateSelectedCarAndCardsInfo()
    {
        UpdateCarInfo();
        UpdateCarStats();
        _list.UpdateShownCardsInfo();
    }

    private void UpdateCarInfo()
    {
        var car = _selector.CalculateSelectedCarUIEntity();
        CarName.Text = car.CarName;
        CarClassHolder.SetClass(car.CarLevel, car.CarPerformancePoints);
        PotentialCarClassHolder.SetClass(car.CarLevel, car.CarMaxPerformancePoints);
        PotentialCarClassVisibilityHolder.SetActive(!car.IsMaxPerformancePointsLevelReached);
        SkinLockedHolder.SetActive(car.IsLocked);
        SkinUnlockedSelectedHolder.SetActive(car.IsUnlockedAndSelected);
        SkinUnlockedNotSelectedHolder.SetActive(car.IsUnlockedAndNotSelected);
        PrizeNote.Show(car);
        if (_isSelectedCarLoading)
            HideNavigationButtons();
        else
            ActualizeNavigationButtons(car);
    }

    private void UpdateCarStats()
    {
        var carHash = _selector.GetSelectedSkinHash();
        if (_selector.HasSavedSelectedSkinHash)
            StatsHolder.UpdateStatsComparisonBetweenCars(_selector.GetSavedSelectedSkinHash(), carHash);
        else
            StatsHolder.UpdateStats(carHash);
    }

    private void HideNavigationButtons()
    {
        SetActive(
            false,
            SelectSkinButton,
            ModifyCarButton,
            BuyVipSkinButton,
            BuySkinForPriceButton,
            EnterPreviewModeButton,
            TestDriveButton
        );
        CarAndLiveryHolder.SetActive(false);
        ShowLiveriesAsLoading(true);
    }

    private void ActualizeNavigationButtons(SelectedCarUIEntity car)
    {
        SetActive(true, TestDriveButton);
        TestDriveButton.Actualize();
        SetActive(car.IsVip, BuyVipSkinButton);
        SetActive(
            _remoteConfig.GetBool(RemoteConfigKeys.CarPreviewEnabled, RemoteConfigKeys.CarPreviewEnabledDefaultValue),
            EnterPreviewModeButton
        );
        ActualizePriceRelatedButtons(car);
    }

    private void ActualizePriceRelatedButtons(SelectedCarUIEntity car)
    {
        var isCarToBuy = car is { IsLocked: true, HasPrice: true };
        // No livery is sold for a prize car before the player has won it.
        var isCarToWin = car is { IsLocked: true, HasPrice: false, IsVip: false };
        var isLiveryToBuy = TryGetLockedSelectedLiveryPrice(out var livery) && !isCarToWin;
        var isAnythingToBuy = isCarToBuy || isLiveryToBuy;
        SetActive(!isAnythingToBuy && !isCarToWin, SelectSkinButton, ModifyCarButton);
        SetActive(isAnythingToBuy, BuySkinForPriceButton);
        CarAndLiveryHolder.SetActive(isCarToBuy && isLiveryToBuy);
        foreach (var caption in BuySkinForPriceButton.Captions)
            caption.Require<TextLocalizer>().Key = isCarToBuy ? "Store.BuyCar" : "Store.BuyLivery";
        if (isCarToBuy)
            BuySkinForPriceButton.SetPrices(car.CurrencyType, car.Price, livery.CurrencyType, livery.Price);
        else if (isLiveryToBuy)
            BuySkinForPriceButton.SetPrice(livery.CurrencyType, livery.Price);
    }

    private static void SetActive(bool isActive, params ReadOnlySpan<Component> parts)
    {
        foreach (var part in parts)
            part.SceneObject.SetActive(isActive);
    }
}
