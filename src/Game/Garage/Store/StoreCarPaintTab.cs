using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Gives the selected car another colour. It shows each at once, and keeps the one that is paid for.</summary>
public sealed class StoreCarPaintTab : UiComponent, ISkinsStoreScreenTab
{
    /// <summary>All cars are painted in one piece.</summary>
    private const int Body = 0;

    private IStaticDataProvider _staticData = null!;
    private IPlayerCarSkinController _cars = null!;
    private IPlayerCarBodyPaintService _paint = null!;
    private IPlayerCarLiveryPaintService _liveries = null!;
    private IMissionsAggregator _missions = null!;
    private SkinsStoreScreen _storeScreen = null!;
    private Action? _customClickCloseAction;
    private ColorMaterialInfo _color;

    public required SceneObject ColorPickerHolder { get; init; }
    public required SceneObject ColorPickerUnavailableHolder { get; init; }
    public required ColorPicker ColorPicker { get; init; }
    public required Slider MetallicSlider { get; init; }
    public required Slider SmoothnessSlider { get; init; }
    public required ExtendedButton ResetColorButton { get; init; }
    public required DoublePriceButton PaintButton { get; init; }

    public void SetDependencies(
        IStaticDataProvider staticData,
        IPlayerCarSkinController cars,
        IPlayerCarBodyPaintService paint,
        IPlayerCarLiveryPaintService liveries,
        IMissionsAggregator missions
    ) => (_staticData, _cars, _paint, _liveries, _missions) = (staticData, cars, paint, liveries, missions);

    public void Initialize(SkinsStoreScreen storeScreen)
    {
        _storeScreen = storeScreen;
        SceneObject.SetActive(true);
        ColorPicker.onValueChanged += color => Try(_color with { Color = color });
        MetallicSlider.Moved += value => Try(_color with { Metallic = value });
        SmoothnessSlider.Moved += value => Try(_color with { Smoothness = value });
        ResetColorButton.Clicked += () =>
        {
            Show(_paint.GetDefaultColorForSelectedCar(Body));
            Try(_color);
        };
        PaintButton.Subscribe(Paint, storeScreen.Click_OpenShopAtCurrencyTab);
        SceneObject.SetActive(false);
    }

    public void ShowWithCleanState(Action? clickClose)
    {
        _customClickCloseAction = clickClose;
        SceneObject.SetActive(true);
        PaintButton.SetPrice(CurrencyType.money, _staticData.GetInt(StaticDataKeys.PaintPrice));
        PaintButton.SceneObject.SetActive(false);
        Show(_paint.GetSavedColorForSelectedCar(Body));
        UpdateColorPickerAvailability();
    }

    public void ShowWithRestore()
    {
        SceneObject.SetActive(true);
        UpdateColorPickerAvailability();
    }

    public void Hide(SaveStateFlag saveStateFlag)
    {
        if (saveStateFlag == SaveStateFlag.ClearState)
            _paint.DiscardColorsTryForSelectedCar();
        SceneObject.SetActive(false);
    }

    public void Click_CloseTab()
    {
        if (_customClickCloseAction != null)
            _customClickCloseAction();
        else
            _storeScreen.Click_ShowModifyCarTab();
    }

    private void Show(ColorMaterialInfo color)
    {
        _color = color;
        (ColorPicker.Value, MetallicSlider.Value, SmoothnessSlider.Value) = (color.Color, color.Metallic, color.Smoothness);
    }

    private void Try(ColorMaterialInfo color)
    {
        _color = color;
        _paint.TryColorForSelectedCar(Body, color);
        // Nobody pays for the paint that he has.
        PaintButton.SceneObject.SetActive(color != _paint.GetSavedColorForSelectedCar(Body));
    }

    /// <summary>The price has been taken.</summary>
    private void Paint()
    {
        _paint.PaintSelectedCar(Body, _color);
        _missions.IncrementValue_WithoutSave(MissionType.PaintCar, 1);
        _missions.SaveChanges();
        PaintButton.SceneObject.SetActive(false);
    }

    private void UpdateColorPickerAvailability()
    {
        var isAvailable = _cars.GetSelectedSkinSettings().Config.IsPaintable && !_liveries.HasLiveryOnSelectedCar;
        ColorPickerHolder.SetActive(isAvailable);
        ColorPickerUnavailableHolder.SetActive(!isAvailable);
    }
}
