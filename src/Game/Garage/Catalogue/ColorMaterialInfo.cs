using System.Text.Json.Serialization;

namespace Slipline.Game.Garage;

/// <summary>The paint of one body part or of the rims.</summary>
public record struct ColorMaterialInfo(Color Color, float Metallic, float Smoothness)
{
    [JsonIgnore]
    public Color Color { get; set; } = Color;

    [JsonPropertyOrder(1)]
    public float Metallic { get; set; } = Metallic;

    [JsonPropertyOrder(2)]
    public float Smoothness { get; set; } = Smoothness;

    [JsonInclude, JsonPropertyName("_color"), JsonPropertyOrder(0)]
    internal SerializableColor SavedColor
    {
        readonly get => new(Color);
        set => Color = value.ToColor();
    }

    /// <summary>An opaque copy with all values clamped to 0 to 1, for colours from a damaged save.</summary>
    public readonly ColorMaterialInfo Clamped() =>
        new(new Color(Unit(Color.R), Unit(Color.G), Unit(Color.B)), Unit(Metallic), Unit(Smoothness));

    private static float Unit(float value) => Math.Clamp(value, 0, 1);
}
