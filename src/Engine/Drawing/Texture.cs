namespace Slipline.Engine.Drawing;

/// <summary>An image in RGBA, 4 bytes per pixel, top row first.</summary>
/// <param name="load">Reads the pixels, whenever they are needed.</param>
public sealed class Texture(string name, int width, int height, Func<byte[]> load)
{
    private readonly Lock _loading = new();
    private byte[]? _pixels;

    public Texture(string name, int width, int height, byte[] pixels)
        : this(name, width, height, () => pixels) { }

    public string Name { get; } = name;
    public int Width { get; } = width;
    public int Height { get; } = height;

    public byte[] Pixels
    {
        get
        {
            lock (_loading)
                return _pixels ??= load();
        }
    }

    /// <summary>Repeats beyond its edges; otherwise the edge pixels continue.</summary>
    public bool Repeats { get; init; }

    /// <summary>The renderer's copy of this texture.</summary>
    public object? GpuCopy { get; set; }

    /// <summary>Loads the pixels, unless the renderer has its own copy. For other threads, so that no frame waits for it.</summary>
    public void Preload()
    {
        lock (_loading)
        {
            if (GpuCopy == null)
                _pixels ??= load();
        }
    }

    /// <summary>Frees the pixels that can be loaded again, once the renderer has its own copy.</summary>
    public void ReleasePixels() => _pixels = null;
}
