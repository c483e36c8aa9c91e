namespace Slipline.Engine.Desktop.Rendering;

internal static class Light
{
    /// <summary>Shaders work in linear light; the screen's gamma is approximated by a square root.</summary>
    public static Vector3 ToLight(this Color color) => new(color.R * color.R, color.G * color.G, color.B * color.B);
}
