using Slipline.Content.Baking;
using Slipline.Content.Maps.Workshop;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The surfaces of roads, land, walls, leaves and water. All maps share them.</summary>
internal sealed class MapTextures : IBakedAsset
{
    private static readonly Lazy<Dictionary<string, Texture>> s_open = new(Read);

    public static Texture Asphalt => s_open.Value["asphalt"];
    public static Texture Land => s_open.Value["land"];
    public static Texture Leaves => s_open.Value["leaves"];
    public static Texture Stone => s_open.Value["stone"];
    public static Texture Waves => s_open.Value["waves"];

    public string Path => "maps/textures";
    public IReadOnlyList<string> Sources { get; } = ["src/Content/Maps/MapTextures.cs", "src/Content/Maps/Workshop/Painter.cs", "src/Content/Maps/Workshop/AsphaltPainter.cs", "src/Content/Maps/Workshop/Dice.cs"];

    public void Bake(Stream stream)
    {
        Texture[] all =
        [
            AsphaltPainter.Paint(),
            Painter.Grey("land", 256, static (x, y) =>
                0.86f + 0.13f * Painter.Tiling(x, y, 6, 1) + 0.1f * Painter.Tiling(x, y, 24, 2) + 0.14f * Painter.Tiling(x, y, 80, 3)),
            // Clumps of leaves: light on top, dark gaps between them.
            Painter.Grey("leaves", 256, static (x, y) =>
            {
                var clumps = 0.5f + 0.5f * Painter.Tiling(x, y, 12, 4);
                return 0.5f + 0.5f * MathF.Sqrt(Math.Clamp(clumps + 0.35f * Painter.Tiling(x, y, 40, 5), 0, 1));
            }),
            Painter.Grey("stone", 256, Stones),
            Painter.Waves("waves", 256),
        ];
        using var to = new BinaryWriter(stream);
        to.Write(all.Length);
        foreach (var texture in all)
        {
            to.Write(texture.Name);
            to.Write(texture.Width);
            to.Write(texture.Height);
            to.Write(texture.Pixels);
        }
    }

    /// <summary>Rows of hewn stones with dark joints, each stone of its own shade.</summary>
    private static float Stones(float x, float y)
    {
        const int rows = 5, perRow = 4;
        var row = (int)(y * rows);
        var along = x * perRow + (row % 2 == 0 ? 0 : 0.5f);
        var stone = (int)along % perRow;
        var (fx, fy) = (along - MathF.Floor(along), y * rows - row);
        var joint = MathF.Min(MathF.Min(fx, 1 - fx) * 2.2f, MathF.Min(fy, 1 - fy));
        var shade = 0.78f + 0.2f * Dice.Roll(stone, row, 3) + 0.08f * Painter.Tiling(x, y, 40, 7);
        return shade * (0.62f + 0.38f * Math.Clamp(joint * 14, 0, 1));
    }

    private static Dictionary<string, Texture> Read()
    {
        using var from = new BinaryReader(BakedAssets.Open("maps/textures"));
        var all = new Dictionary<string, Texture>();
        for (var i = from.ReadInt32(); i > 0; i--)
        {
            var (name, width, height) = (from.ReadString(), from.ReadInt32(), from.ReadInt32());
            all.Add(name, new Texture(name, width, height, from.ReadBytes(width * height * 4)) { Repeats = true });
        }
        return all;
    }
}
