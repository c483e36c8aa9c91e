using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The painted walls of the harbour's buildings, one above the other on one texture: in a view they share a draw.</summary>
internal static class WallSheet
{
    /// <summary>Metres of each kind of wall before it repeats.</summary>
    public const float Width = StorehousePainter.Size;

    private const float Height = StorehousePainter.Size + 2 * ShedPainter.Height;

    /// <summary>Metres from the foot of the texture to the foot of each wall.</summary>
    public const float Storehouse = 0;
    public const float Works = StorehousePainter.Size;
    public const float Depot = Works + ShedPainter.Height;

    /// <summary>The picture is upside down, so that v counts from the ground.</summary>
    public static Texture Paint() =>
        Painter.Coloured(
            "harbour walls",
            1024,
            2048,
            static (x, y) =>
            {
                var (along, up) = (x * Width, y * Height);
                var color =
                    up < Works ? StorehousePainter.At(along, up)
                    : up < Depot ? ShedPainter.Works(along, up - Works)
                    : ShedPainter.Depot(along, up - Depot);
                return color.WithAlpha(1);
            }
        );

    /// <summary>A wall from the ground up, seen from the side on which its left end is on the left.</summary>
    /// <param name="wall">The foot of its kind on the texture.</param>
    /// <param name="at">Metres on the texture at its left end.</param>
    public static void Wall(PropBuilder b, Vector3 left, Vector3 right, float height, float wall, float at)
    {
        var (up, wide) = (Vector3.UnitY * height, Vector3.Distance(left, right));
        var normal = Vector3.Cross(right - left, up);
        b.Mesh.Quad(
            b.Mesh.Point(left, normal, Map(at, wall)),
            b.Mesh.Point(right, normal, Map(at + wide, wall)),
            b.Mesh.Point(right + up, normal, Map(at + wide, wall + height)),
            b.Mesh.Point(left + up, normal, Map(at, wall + height))
        );
    }

    /// <summary>The part of a wall under a roof.</summary>
    /// <param name="foot">Metres on the texture at the height of its eaves.</param>
    /// <param name="at">Metres on the texture at its left end.</param>
    public static void Gablet(PropBuilder b, Vector3 left, Vector3 right, Vector3 top, float foot, float at)
    {
        var (along, normal) = (Vector3.Normalize(right - left), Vector3.Cross(right - left, top - left));
        b.Mesh.Triangle(
            b.Mesh.Point(left, normal, Map(at, foot)),
            b.Mesh.Point(right, normal, Map(at + Vector3.Distance(left, right), foot)),
            b.Mesh.Point(top, normal, Map(at + Vector3.Dot(top - left, along), foot + top.Y - left.Y))
        );
    }

    private static Vector2 Map(float along, float up) => new(along / Width, up / Height);
}
