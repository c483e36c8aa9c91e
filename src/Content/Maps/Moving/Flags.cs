using Slipline.Engine.Drawing;
using Slipline.Game.Foundation;

namespace Slipline.Content.Maps;

/// <summary>Builds the cloth of waving flags. It flies to the right of the top of its pole.</summary>
internal sealed class Flags
{
    private const float Length = 3.2f;
    private const float Height = 1.9f;
    private const int Columns = 12;
    private const float VisibleTo = 320;

    private static readonly Color Stripe = Color.Hex(0xF6F2E6);
    private static readonly uint[] Colors = [0xD8483E, 0x2E7FA0, 0xF0B23A];

    private readonly Mesh[] _cloths = [.. Colors.Select(static color => Cloth(Color.Hex(color)))];
    private int _count;

    public void Add(SceneObject item)
    {
        var material = new Material("flag") { TwoSided = true, Smoothness = 0.1f };
        item.Add(
            new MeshRenderer
            {
                Mesh = _cloths[_count++ % _cloths.Length],
                Materials = [material],
                CastsShadow = false,
                VisibleTo = VisibleTo,
            }
        );
        item.Add(new UnscaledFlagMaterialTime(material));
    }

    /// <summary>Three stripes. The texture's u runs from the pole to the free end, which waves most.</summary>
    private static Mesh Cloth(Color color)
    {
        var mesh = new MeshBuilder();
        for (var stripe = 0; stripe < 3; stripe++)
        {
            mesh.Color = stripe == 1 ? Stripe : color;
            for (var column = 0; column < Columns; column++)
                mesh.Quad(Point(column, stripe + 1), Point(column, stripe), Point(column + 1, stripe), Point(column + 1, stripe + 1));
        }
        return mesh.Build("flag");

        uint Point(int column, int row)
        {
            var uv = new Vector2(column / (float)Columns, row / 3f);
            var sag = 0.3f * uv.X * uv.X;
            // Partly upwards, so that the waves show in the outline from the front.
            return mesh.Point(new(uv.X * Length, -uv.Y * Height - sag, 0), Vector3.Normalize(new(0, 0.7f, -1)), uv);
        }
    }
}
