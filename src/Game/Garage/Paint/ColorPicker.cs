using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>Picks a colour by hue, saturation and brightness, or from a palette.</summary>
public sealed class ColorPicker : UiComponent
{
    /// <summary>Raised when the player picks a colour, not when <see cref="Value"/> is set.</summary>
    public event Action<Color>? onValueChanged;

    public required Slider Hue { get; init; }
    public required Slider Saturation { get; init; }
    public required Slider Brightness { get; init; }
    public required IReadOnlyList<Swatch> Swatches { get; init; }

    public Color Value
    {
        get => new Hsv(Hue.Value, Saturation.Value, Brightness.Value).ToColor();
        set
        {
            var hsv = value.ToHsv();
            // Grey has no hue: the slider stays where it was.
            if (hsv.Saturation > 0)
                Hue.Value = hsv.Hue;
            (Saturation.Value, Brightness.Value) = (hsv.Saturation, hsv.Value);
            Tick(value);
        }
    }

    protected override void OnWake()
    {
        foreach (var slider in (Slider[])[Hue, Saturation, Brightness])
            slider.Moved += _ => Choose(Value);
        foreach (var (button, color, _) in Swatches)
        {
            button.Clicked += () =>
            {
                Value = color;
                Choose(color);
            };
        }
    }

    private void Choose(Color color)
    {
        Tick(color);
        onValueChanged?.Invoke(color);
    }

    private void Tick(Color chosen)
    {
        foreach (var swatch in Swatches)
            swatch.Tick.SetActive(swatch.Color == chosen);
    }

    /// <param name="Tick">Shown while the picked colour equals this one.</param>
    public sealed record Swatch(Button Button, Color Color, SceneObject Tick);
}
