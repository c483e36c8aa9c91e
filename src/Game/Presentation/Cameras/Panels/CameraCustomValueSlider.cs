using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Presentation;

/// <summary>The controls that all adjustments of a camera share.</summary>
public sealed record CameraValueControls(Slider Slider, ExtendedButton ResetButton, Label ValueLabel, Button NextCameraButton);

/// <summary>One adjustment of a camera, on the shared controls while it is the chosen one.</summary>
public sealed class CameraCustomValueSlider(
    CameraValueControls controls,
    Vector2 valueRange,
    Func<float> getValue,
    Action<float> setValue,
    Action resetValue
)
{
    /// <summary>Added to the adjustment on the label, where that shows the resulting value.</summary>
    public Func<float>? LabelOffset { get; init; }

    public void Activate()
    {
        controls.Slider.Least = MathF.Min(valueRange.X, valueRange.Y);
        controls.Slider.Most = MathF.Max(valueRange.X, valueRange.Y);
        controls.Slider.Moved += OnValueChanged;
        controls.ResetButton.Clicked += Click_Reset;
        UpdateVisual();
    }

    public void Deactivate()
    {
        controls.Slider.Moved -= OnValueChanged;
        controls.ResetButton.Clicked -= Click_Reset;
    }

    private void UpdateVisual()
    {
        controls.Slider.Value = getValue();
        ShowText();
    }

    private void OnValueChanged(float value)
    {
        setValue(value);
        ShowText();
    }

    private void Click_Reset()
    {
        resetValue();
        UpdateVisual();
    }

    private void ShowText() =>
        controls.ValueLabel.Text = (getValue() + (LabelOffset?.Invoke() ?? 0)).ToString("F1", CultureInfo.InvariantCulture);
}
