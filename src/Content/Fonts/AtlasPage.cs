using Slipline.Engine.Drawing;

namespace Slipline.Content.Fonts;

/// <summary>Packs shapes into one channel of a texture, in shelves.</summary>
internal sealed class AtlasPage(Texture texture, int channel)
{
    private int _x;
    private int _y;
    private int _shelf;

    /// <summary>Copies a shape into the next free place and returns it: left, top, right and bottom in 0 to 1.</summary>
    public Vector4 Add(int width, int height, ReadOnlySpan<byte> shape)
    {
        if (_x + width > texture.Width)
            (_x, _y, _shelf) = (0, _y + _shelf, 0);
        if (_y + height > texture.Height)
            throw new InvalidOperationException($"Channel {channel} of the atlas \"{texture.Name}\" is full: make the texture larger.");
        for (var row = 0; row < height; row++)
        for (var column = 0; column < width; column++)
            texture.Pixels[((_y + row) * texture.Width + _x + column) * 4 + channel] = shape[row * width + column];
        var place =
            new Vector4(_x, _y, _x + width, _y + height) / new Vector4(texture.Width, texture.Height, texture.Width, texture.Height);
        _x += width;
        _shelf = Math.Max(_shelf, height);
        return place;
    }
}
