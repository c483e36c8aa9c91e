/*
 * Copies a colour's four channels to and from public fields, unclamped.
 */
using System.Text.Json.Serialization;

namespace Slipline.Game.Foundation;

/// <summary>The saved form of a colour.</summary>
public sealed class SerializableColor
{
    /// <summary>
    /// System.Text.Json skips fields without this attribute.
    /// </summary>
    [JsonInclude]
    public float r;

    [JsonInclude]
    public float g;

    [JsonInclude]
    public float b;

    [JsonInclude]
    public float a;

    /// <summary>
    /// Channels missing from the JSON stay 0.
    /// </summary>
    [JsonConstructor]
    public SerializableColor() { }

    public SerializableColor(Color color) => (r, g, b, a) = (color.R, color.G, color.B, color.A);

    public Color ToColor() => new(r, g, b, a);
}
