using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage.Store;

public sealed partial class StoreCarSelectionTab
{
    public required ISegmentButtonsBlock LiverySegmentButtonsBlock { get; init; }
    public required IReadOnlyList<LiverySegmentButton> LiverySegmentButtons { get; init; }
    public required SceneObject LiveryContentHolder { get; init; }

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
        SkinUnlockedSelectedHolder.SetActive(car.IsUnlockedAndSelected);
        SkinUnlockedNotSelectedHolder.SetActive(car.IsUnlockedAndNotSelected);
        if (_isSelectedCarLoading) HideNavigationButtons();
        else ActualizePriceRelatedButtons(car);
    }

    private void UpdateCarStats()
    {
        var carHash = _selector.GetSelectedSkinHash();
        if (_selector.HasSavedSelectedSkinHash) StatsHolder.UpdateStatsComparisonBetweenCars(_selector.GetSavedSelectedSkinHash(), carHash);
        else StatsHolder.UpdateStats(carHash);
    }

    private void HideNavigationButtons()
    {
        SetActive(false, SelectSkinButton, ModifyCarButton, BuySkinForPriceButton, TestDriveButton);
        LiveryContentHolder.SetActive(false);
    }

    private void ActualizePriceRelatedButtons(SelectedCarUIEntity car)
    {
        var isCarToBuy = car is { IsLocked: true, HasPrice: true };
        var isLiveryToBuy = TryGetLockedSelectedLiveryPrice(out var livery);
        var isAnythingToBuy = isCarToBuy || isLiveryToBuy;
        SetActive(!isAnythingToBuy, SelectSkinButton, ModifyCarButton);
        SetActive(isAnythingToBuy, BuySkinForPriceButton);
        SetActive(true, TestDriveButton);
        TestDriveButton.Actualize();
        if (isCarToBuy) BuySkinForPriceButton.SetPrices(car.CurrencyType, car.Price, livery.CurrencyType, livery.Price);
        else if (isLiveryToBuy) BuySkinForPriceButton.SetPrice(livery.CurrencyType, livery.Price);
    }

    private PlayerLiveryData[] LiveriesOf(int carHash) => _loader.TryGetPlayerDataFromCache(carHash, out var data) ? data.Liveries ?? [] : [];

    private bool TryGetLockedSelectedLiveryPrice(out PriceConfigEntity price)
    {
        price = new(0, CurrencyType.money);
        var carHash = _selector.GetSelectedSkinHash();
        var hash = _customization.GetSelectedCustomizationHash(carHash, CustomizationType.Livery);
        var liveries = LiveriesOf(carHash);
        if (hash < 1 || hash > liveries.Length || _customization.IsCustomizationUnlocked(carHash, CustomizationType.Livery, hash)) return false;
        price = new(liveries[hash - 1].Price, liveries[hash - 1].CurrencyType);
        return price.Price > 0;
    }

    private void UpdateLiveryBlock()
    {
        LiveryContentHolder.SetActive(!_isSelectedCarLoading);
        if (_isSelectedCarLoading) return;
        var carHash = _selector.GetSelectedSkinHash();
        var liveries = LiveriesOf(carHash);
        var visible = Math.Min(liveries.Length + 1, LiverySegmentButtons.Count);
        for (var i = 0; i < LiverySegmentButtons.Count; i++)
        {
            var button = LiverySegmentButtons[i];
            button.SceneObject.SetActive(i < visible);
            button.HidePrice();
            if (i == 0 || i >= visible) continue;
            button.SetLiverySprite(liveries[i - 1].LiverySprite);
            if (!_customization.IsCustomizationUnlocked(carHash, CustomizationType.Livery, i)) button.SetPrice(liveries[i - 1].Price, liveries[i - 1].CurrencyType);
        }
        var selected = _customization.GetSelectedCustomizationHash(carHash, CustomizationType.Livery);
        LiverySegmentButtonsBlock.ForceSelectAtIndexWithoutNotify(Math.Clamp(selected, 0, visible - 1));
    }

    private void OnLiverySelectionChanged(int hash)
    {
        var car = _selector.CalculateSelectedCarUIEntity();
        var carHash = _selector.GetSelectedSkinHash();
        _customization.TryCustomization(carHash, CustomizationType.Livery, hash);
        if (!car.IsLocked && _customization.IsCustomizationUnlocked(carHash, CustomizationType.Livery, hash))
            _customization.SaveSelectedCustomizationHash(carHash, CustomizationType.Livery, hash);
        UpdateCarInfo();
    }

    private bool TryBuySelectedLivery()
    {
        var carHash = _selector.GetSelectedSkinHash();
        var hash = _customization.GetSelectedCustomizationHash(carHash, CustomizationType.Livery);
        if (hash == 0) return false;
        if (!_customization.IsCustomizationUnlocked(carHash, CustomizationType.Livery, hash))
        {
            _customization.UnlockCustomization(carHash, CustomizationType.Livery, hash);
            _analytics.ReportLiveryBuy(carHash, hash);
        }
        _customization.SaveSelectedCustomizationHash(carHash, CustomizationType.Livery, hash);
        return true;
    }

    private static void SetActive(bool isActive, params ReadOnlySpan<Component> parts)
    {
        foreach (var part in parts) part.SceneObject.SetActive(isActive);
    }
}
