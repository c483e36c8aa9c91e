using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

internal static class RepeatingPictures
{
    /// <summary>Opens a baked picture as a texture that repeats beyond its edges.</summary>
    public static Texture OpenRepeating(this BakedPicture picture)
    {
        var texture = picture.Open();
        return new Texture(texture.Name, texture.Width, texture.Height, texture.Pixels) { Repeats = true };
    }
}
