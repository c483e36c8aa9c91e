using Slipline.Content.Maps;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>
/// The grain of the surfaces inside a car: one texture with a material in each channel, and the alpha of a vertex selects the
/// channel. So the whole cabin is one draw call.
/// </summary>
public static class CabinGrain
{
    /// <summary>Leather and soft plastic, which is what a colour without an alpha gives.</summary>
    public const float Leather = 1;
    public const float Carbon = 0.75f;

    /// <summary>Brushed metal, and polished wood.</summary>
    public const float Brushed = 0.5f;
    public const float Cloth = 0.25f;
    public const float Smooth = 0;

    private const int Size = 256;

    /// <summary>Metres that the texture covers.</summary>
    private const float Extent = 0.14f;

    public static readonly Texture Map = new("cabin grain", Size, Size, Paint) { Repeats = true };

    /// <summary>Spreads the texture over the part of a mesh that shows it.</summary>
    public static Mesh Cover(Mesh mesh, int part)
    {
        var vertices = mesh.Vertices.ToArray();
        foreach (var i in mesh.Parts[part].Distinct())
        {
            var place = vertices[i].Position;
            // Seen from the driver's seat, no surface is parallel to both directions.
            vertices[i] = vertices[i] with
            {
                Uv = new Vector2(place.X + 0.7f * place.Z, place.Y + place.Z) / Extent,
            };
        }
        return new(mesh.Name, vertices, mesh.Parts);
    }

    private static byte[] Paint()
    {
        var pixels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            var (x, y) = ((i % Size + 0.5f) / Size, (i / Size + 0.5f) / Size);
            pixels[i * 4] = Painter.Byte(0.3f + 0.24f * Smoothing.Ramp(Painter.Cells(x, y, 40, 40, 1).Border, 0, 0.35f));
            pixels[i * 4 + 1] = Painter.Byte(Twill(x, y));
            pixels[i * 4 + 2] = Painter.Byte(
                0.5f + 0.16f * Painter.Tiling(x * 0.1f, y, 64, 2) + 0.12f * Painter.Tiling(x * 0.1f, y, 20, 3)
            );
            pixels[i * 4 + 3] = Painter.Byte(0.5f + 0.24f * MathF.Sin(x * MathF.Tau * 28) * MathF.Sin(y * MathF.Tau * 28));
        }
        return pixels;
    }

    /// <summary>Carbon fibre: each bundle passes over two others and under two.</summary>
    private static float Twill(float x, float y)
    {
        const int Bundles = 16;
        var (column, row) = ((int)(x * Bundles), (int)(y * Bundles));
        var isAcross = (column + row) % 4 < 2;
        var along = isAcross ? y * Bundles % 1 : x * Bundles % 1;
        return (isAcross ? 0.3f : 0.55f) + 0.25f * MathF.Sin(along * MathF.PI);
    }
}
