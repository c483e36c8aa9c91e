using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

public sealed partial class StoreCarSelectionTab
{
    public required ISegmentButtonsBlock LiverySegmentButtonsBlock { get; init; }
    public required IReadOnlyList<LiverySegmentButton> LiverySegmentButtons { get; init; }
    public required SceneObject LiveryContentHolder { get; init; }

    /// <summary>Shown instead of the liveries while the car loads.</summary>
    public required SceneObject LiveryContentLoadingStatus { get; init; }

    private PlayerLiveryData[] LiveriesOf(int carHash) =>
        _loader.TryGetPlayerDataFromCache(carHash, out var data) ? data.Liveries ?? [] : [];

    private bool TryGetLockedSelectedLiveryPrice(out PriceConfigEntity price)
    {
        price = new(0, CurrencyType.money);
        var carHash = _selector.GetSelectedSkinHash();
        var hash = _customization.GetSelectedCustomizationHash(carHash, CustomizationType.Livery);
        var liveries = LiveriesOf(carHash);
        if (hash < 1 || hash > liveries.Length || _customization.IsCustomizationUnlocked(carHash, CustomizationType.Livery, hash))
            return false;
        price = new(liveries[hash - 1].Price, liveries[hash - 1].CurrencyType);
        return price.Price > 0;
    }

    private void ShowLiveriesAsLoading(bool isLoading)
    {
        LiveryContentHolder.SetActive(!isLoading);
        LiveryContentLoadingStatus.SetActive(isLoading);
    }

    private void UpdateLiveryBlock()
    {
        ShowLiveriesAsLoading(_isSelectedCarLoading);
        if (_isSelectedCarLoading)
            return;
        var carHash = _selector.GetSelectedSkinHash();
        var liveries = LiveriesOf(carHash);
        var visible = Math.Min(liveries.Length + 1, LiverySegmentButtons.Count);
        for (var i = 0; i < LiverySegmentButtons.Count; i++)
        {
            var button = LiverySegmentButtons[i];
            button.SceneObject.SetActive(i < visible);
            button.SetPriceVisible(false);
            if (i == 0 || i >= visible)
                continue;
            button.SetLiverySprite(liveries[i - 1].LiverySprite);
            if (!_customization.IsCustomizationUnlocked(carHash, CustomizationType.Livery, i))
                button.SetPrice(liveries[i - 1].Price, liveries[i - 1].CurrencyType);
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
        if (hash == 0)
            return false;
        if (!_customization.IsCustomizationUnlocked(carHash, CustomizationType.Livery, hash))
        {
            _customization.UnlockCustomization(carHash, CustomizationType.Livery, hash);
            _analytics.ReportLiveryBuy(carHash, hash);
        }
        _customization.SaveSelectedCustomizationHash(carHash, CustomizationType.Livery, hash);
        return true;
    }
}
