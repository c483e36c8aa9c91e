using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Tries colours on the body parts and the rims of the selected car. One payment saves them all.</summary>
public sealed class StoreCarPaintTab : StoreWorkshopTab
{
    private const int BodySegment = 0;

    private readonly List<ColorChangeSubscriber> _bodyParts = [];
    private IStaticDataProvider _staticData = null!;
    private IPlayerCarSkinController _cars = null!;
    private IPlayerCarBodyPaintService _bodyPaint = null!;
    private IPlayerCarLiveryPaintService _liveries = null!;
    private IPlayerCustomizationService _customization = null!;
    private IRimPaintService _rimPaint = null!;
    private IMissionsAggregator _missions = null!;
    private IMenuCameraService _camera = null!;
    private ColorChangeSubscriber _rims = null!;
    private ColorChangeSubscriber? _current;

    /// <summary>Segment 0 is the body, segment 1 the rims.</summary>
    public required ISegmentButtonsBlock PartTypeSegments { get; init; }
    public required ISegmentButtonsBlock BodyPartSegments { get; init; }
    public required IReadOnlyList<ColorCircleSegmentButton> BodyPartCircles { get; init; }

    public required SceneObject ColorPickerHolder { get; init; }
    public required SceneObject MaterialPropertiesHolder { get; init; }
    public required PaintControls Controls { get; init; }
    public required DoublePriceButton PaintButton { get; init; }

    /// <summary>
    /// Shown instead of the picker: the first for a car that cannot be painted, the second while a livery covers the
    /// paint.
    /// </summary>
    public required SceneObject NotPaintableHolder { get; init; }
    public required SceneObject LiveryHolder { get; init; }
    public required ExtendedButton RemoveLiveryButton { get; init; }

    private bool IsOnBody => PartTypeSegments.SelectionIndex == BodySegment;

    public void SetDependencies(
        IStaticDataProvider staticData,
        IPlayerCarSkinController cars,
        IPlayerCarBodyPaintService bodyPaint,
        IPlayerCarLiveryPaintService liveries,
        IPlayerCustomizationService customization,
        IRimPaintService rimPaint,
        IMissionsAggregator missions,
        IMenuCameraService camera
    )
    {
        _staticData = staticData;
        _cars = cars;
        _bodyPaint = bodyPaint;
        _liveries = liveries;
        _customization = customization;
        _rimPaint = rimPaint;
        _missions = missions;
        _camera = camera;
    }

    protected override void OnInitialize()
    {
        PaintButton.Subscribe(Paint, Click_OpenShop);
        PartTypeSegments.onSelectionChanged += OnPaintCarPartTypeChanged;
        BodyPartSegments.onSelectionChanged += part => Edit(_bodyParts[part]);
        RemoveLiveryButton.Clicked += Click_RemoveLivery;
    }

    protected override void OnShow(RestoreStateFlag restoreStateFlag)
    {
        if (restoreStateFlag == RestoreStateFlag.ClearState)
        {
            PaintButton.SetPrice(CurrencyType.money, _staticData.GetInt(StaticDataKeys.PaintPrice));
            PaintButton.SceneObject.SetActive(false);
            PartTypeSegments.ForceSelectAtIndexWithoutNotify(BodySegment);
            BodyPartSegments.ForceSelectAtIndexWithoutNotify(0);
            CreateSubscribers();
            Edit(_bodyParts[0]);
        }
        UpdateColorPickerAvailability();
    }

    protected override void OnHide(SaveStateFlag saveStateFlag)
    {
        if (saveStateFlag != SaveStateFlag.ClearState)
            return;
        Edit(null);
        _bodyPaint.DiscardColorsTryForSelectedCar();
        _rimPaint.DiscardColorTryForSelectedCar();
        if (!IsOnBody)
            _camera.ExitRimsCameraAngle();
    }

    private void CreateSubscribers()
    {
        _rims = new(
            _rimPaint.GetSavedRimColorForSelectedCar(),
            _rimPaint.GetDefaultRimColorForSelectedCar(),
            null,
            Controls,
            OnRimColorChanged
        );
        _bodyParts.Clear();
        foreach (var part in Enumerable.Range(0, _bodyPaint.GetPartsCountForSelectedCar()))
        {
            _bodyParts.Add(
                new(
                    _bodyPaint.GetSavedColorForSelectedCar(part),
                    _bodyPaint.GetDefaultColorForSelectedCar(part),
                    BodyPartCircles.ElementAtOrDefault(part),
                    Controls,
                    color => OnBodyColorChanged(part, color)
                )
            );
        }
        for (var i = 0; i < BodyPartCircles.Count; i++)
            BodyPartCircles[i].SceneObject.SetActive(i < _bodyParts.Count);
    }

    private void Edit(ColorChangeSubscriber? subscriber)
    {
        _current?.StopTrackChanges();
        _current = subscriber;
        _current?.StartTrackChanges();
    }

    private void OnPaintCarPartTypeChanged(int segment)
    {
        BodyPartSegments.ForceSelectAtIndexWithoutNotify(0);
        Edit(IsOnBody ? _bodyParts[0] : _rims);
        UpdateColorPickerAvailability();
        if (IsOnBody)
            _camera.ExitRimsCameraAngle();
        else
            _camera.EnterRimsCameraAngle();
        _camera.RecenterCamera();
    }

    private void OnBodyColorChanged(int part, ColorMaterialInfo color)
    {
        _bodyPaint.TryColorForSelectedCar(part, color);
        ShowPaintButtonIfChanged();
    }

    private void OnRimColorChanged(ColorMaterialInfo color)
    {
        _rimPaint.TryColorForSelectedCar(color);
        ShowPaintButtonIfChanged();
    }

    /// <summary>Hides the button while the chosen colours are the saved ones, so that nobody pays for no change.</summary>
    private void ShowPaintButtonIfChanged() =>
        PaintButton.SceneObject.SetActive(
            _rims.GetResultColorMaterialInfo() != _rimPaint.GetSavedRimColorForSelectedCar()
                || _bodyParts.Where((part, i) => part.GetResultColorMaterialInfo() != _bodyPaint.GetSavedColorForSelectedCar(i)).Any()
        );

    /// <summary>Called after the button has taken the price.</summary>
    private void Paint()
    {
        for (var part = 0; part < _bodyParts.Count; part++)
            _bodyPaint.PaintSelectedCar(part, _bodyParts[part].GetResultColorMaterialInfo());
        _rimPaint.SavePaintedColor(_rims.GetResultColorMaterialInfo());
        _missions.IncrementValue_WithoutSave(MissionType.PaintCar, 1);
        _missions.SaveChanges();
        PaintButton.SceneObject.SetActive(false);
    }

    /// <summary>Takes the livery off. It stays owned, and the cars tab can put it on again.</summary>
    private void Click_RemoveLivery()
    {
        const int noLivery = 0;
        _customization.TryCustomization(_cars.GetSelectedSkinHash(), CustomizationType.Livery, noLivery);
        _customization.SaveSelectedCustomizationHash(_cars.GetSelectedSkinHash(), CustomizationType.Livery, noLivery);
        UpdateColorPickerAvailability();
    }

    private void UpdateColorPickerAvailability()
    {
        var isPaintable = _cars.GetSelectedSkinSettings().Config.IsPaintable;
        var isCovered = _liveries.HasLiveryOnSelectedCar;
        var canPaintBody = IsOnBody && isPaintable && !isCovered;
        ColorPickerHolder.SetActive(canPaintBody || !IsOnBody);
        MaterialPropertiesHolder.SetActive(canPaintBody);
        BodyPartSegments.SceneObject.SetActive(canPaintBody && _bodyParts.Count > 1);
        NotPaintableHolder.SetActive(IsOnBody && !isPaintable);
        LiveryHolder.SetActive(IsOnBody && isPaintable && isCovered);
    }
}
