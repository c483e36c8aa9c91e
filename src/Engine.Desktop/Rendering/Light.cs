namespace Slipline.Engine.Desktop.Rendering;

internal static class Light
{
    /// <summary>Screens show the square root of light, near enough; shaders add and multiply the light itself.</summary>
    public static Vector3 ToLight(this Color color) => new(color.R * color.R, color.G * color.G, color.B * color.B);
}
