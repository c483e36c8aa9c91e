using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>A colour by hue, saturation and brightness, or one of some that always look good.</summary>
public sealed class ColorPicker : UiComponent
{
    /// <summary>The player has chosen another colour.</summary>
    public event Action<Color>? onValueChanged;

    public required Slider Hue { get; init; }
    public required Slider Saturation { get; init; }
    public required Slider Brightness { get; init; }
    public required IReadOnlyList<(Button Button, Color Color)> Swatches { get; init; }

    public Color Value
    {
        get => new Hsv(Hue.Value, Saturation.Value, Brightness.Value).ToColor();
        set
        {
            var hsv = value.ToHsv();
            // Grey has no hue: the slider stays where it was.
            if (hsv.Saturation > 0) Hue.Value = hsv.Hue;
            (Saturation.Value, Brightness.Value) = (hsv.Saturation, hsv.Value);
        }
    }

    protected override void OnWake()
    {
        foreach (var slider in (Slider[])[Hue, Saturation, Brightness]) slider.Moved += _ => onValueChanged?.Invoke(Value);
        foreach (var (button, color) in Swatches)
        {
            button.Clicked += () =>
            {
                Value = color;
                onValueChanged?.Invoke(color);
            };
        }
    }
}
