/*
 * Connects one set of paint controls to whichever part is being edited. Each subscriber keeps its
 * part's colour itself, so the result stays readable after the controls have moved on to another
 * part. An edit replaces the held colour, recolours the part's button if it has one, and then
 * calls the owner's callback.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>The controls of the paint tab, shared by all parts.</summary>
public sealed record PaintControls(ColorPicker ColorPicker, Slider MetallicSlider, Slider SmoothnessSlider, Button ResetButton);

/// <summary>Holds the colour of one part. While the part is being edited, the shared controls are bound to it.</summary>
public sealed class ColorChangeSubscriber
{
    private readonly ColorMaterialInfo _defaultColor;
    private readonly ColorCircleSegmentButton? _circleButton;
    private readonly PaintControls _controls;
    private readonly Action<ColorMaterialInfo> _onColorChanged;
    private ColorMaterialInfo _color;

    public ColorChangeSubscriber(
        ColorMaterialInfo color,
        ColorMaterialInfo defaultColor,
        ColorCircleSegmentButton? circleButton,
        PaintControls controls,
        Action<ColorMaterialInfo> onColorChanged
    )
    {
        _color = color;
        _defaultColor = defaultColor;
        _circleButton = circleButton;
        _controls = controls;
        _onColorChanged = onColorChanged;
        circleButton?.UpdateColor(color.Color);
    }

    public ColorMaterialInfo GetResultColorMaterialInfo() => _color;

    /// <summary>
    /// Stop the previous part's subscriber first, or one slider move would change both parts.
    /// Starts and stops must pair up: a second start adds every handler again, and one stop removes
    /// only one of them.
    /// </summary>
    public void StartTrackChanges()
    {
        ShowOnControls();
        _controls.ColorPicker.onValueChanged += OnColorChanged;
        _controls.MetallicSlider.Moved += OnMetallicChanged;
        _controls.SmoothnessSlider.Moved += OnSmoothnessChanged;
        _controls.ResetButton.Clicked += Click_ResetColor;
    }

    public void StopTrackChanges()
    {
        _controls.ColorPicker.onValueChanged -= OnColorChanged;
        _controls.MetallicSlider.Moved -= OnMetallicChanged;
        _controls.SmoothnessSlider.Moved -= OnSmoothnessChanged;
        _controls.ResetButton.Clicked -= Click_ResetColor;
    }

    private void OnColorChanged(Color color) => Change(_color with { Color = color });

    /// <summary>
    /// The copy keeps the other two values: with metallic 0.2 and smoothness 0.8, moving this
    /// slider to 0.5 gives 0.5 and 0.8 in the same colour.
    /// </summary>
    private void OnMetallicChanged(float value) => Change(_color with { Metallic = value });

    private void OnSmoothnessChanged(float value) => Change(_color with { Smoothness = value });

    private void Click_ResetColor()
    {
        // The default must be stored before the controls are refreshed, because they are filled
        // from the held colour.
        Change(_defaultColor);
        ShowOnControls();
    }

    private void Change(ColorMaterialInfo color)
    {
        _color = color;
        _circleButton?.UpdateColor(color.Color);
        _onColorChanged(color);
    }

    private void ShowOnControls()
    {
        _controls.ColorPicker.Value = _color.Color;
        _controls.MetallicSlider.Value = _color.Metallic;
        _controls.SmoothnessSlider.Value = _color.Smoothness;
    }
}
