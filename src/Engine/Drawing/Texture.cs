namespace Slipline.Engine.Drawing;

/// <summary>A picture in RGBA, 4 bytes a pixel, the top row first.</summary>
public sealed class Texture(string name, int width, int height, byte[] pixels)
{
    public string Name { get; } = name;
    public int Width { get; } = width;
    public int Height { get; } = height;
    public byte[] Pixels { get; } = pixels;

    /// <summary>Repeats beyond its edges; otherwise the edge goes on.</summary>
    public bool Repeats { get; init; }

    /// <summary>Where the renderer keeps its own copy.</summary>
    public object? GpuCopy { get; set; }
}
