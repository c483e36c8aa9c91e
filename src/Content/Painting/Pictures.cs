using System.Runtime.InteropServices;
using Slipline.Content.Baking;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Painting;

public static class Pictures
{
    /// <summary>Paints a texture from a function of the place in it: 0 to 1 across and down.</summary>
    public static Texture Paint(string name, int width, int height, Func<float, float, Color> color, bool repeats = false)
    {
        var bytes = new byte[width * height * 4];
        var pixels = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = color((i % width + 0.5f) / width, (i / width + 0.5f) / height).ToRgba();
        return new Texture(name, width, height, bytes) { Repeats = repeats };
    }

    /// <summary>Interpolates between colour stops, which must be in ascending order.</summary>
    public static Color Between(float at, params (float At, uint Rgb)[] stops)
    {
        var i = 1;
        while (i < stops.Length - 1 && at > stops[i].At)
            i++;
        return Color.Lerp(
            Color.Hex(stops[i - 1].Rgb),
            Color.Hex(stops[i].Rgb),
            Math.Clamp((at - stops[i - 1].At) / (stops[i].At - stops[i - 1].At), 0, 1)
        );
    }

    /// <summary>Falls from 1 at distance 0 towards 0.</summary>
    public static float Bell(float distance, float reach) => MathF.Exp(-distance * distance / (reach * reach));

    public static void Write(this Texture picture, BinaryWriter to)
    {
        to.Write(picture.Name);
        to.Write(picture.Width);
        to.Write(picture.Height);
        to.Write(picture.Pixels);
    }

    /// <summary>Reads a picture's size; its pixels stay in the baked file until they are drawn.</summary>
    /// <param name="path">Of the file that is being read.</param>
    public static Texture Read(BinaryReader from, string path, bool repeats = false)
    {
        var (name, width, height) = (from.ReadString(), from.ReadInt32(), from.ReadInt32());
        return new Texture(name, width, height, BakedAssets.ReadLater(path, from.BaseStream, width * height * 4)) { Repeats = repeats };
    }
}
