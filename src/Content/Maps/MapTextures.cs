/*
 * Paints the shared map textures when assets are baked and reads them back when the game needs
 * them. Bake writes their number and then each texture to the stream; Read opens the same path,
 * reads that number and files the textures by name. The first use of a property loads the whole
 * set, and later uses share it. The properties find their textures by name alone, so a name must
 * be the same in its painter and its property, while the order in Bake is free.
 */
using Slipline.Content.Baking;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The textures of roads, land, walls, leaves and water that all maps share.</summary>
internal sealed class MapTextures : IBakedAsset
{
    /// <summary>
    /// Read runs once, even if several threads ask at the same time. If it throws, the exception is
    /// kept and thrown again at each later access.
    /// </summary>
    private static readonly Lazy<Dictionary<string, Texture>> Loaded = new(Read);

    public static Texture Asphalt => Loaded.Value["asphalt"];
    public static Texture Street => Loaded.Value["street"];
    public static Texture Land => Loaded.Value["land"];
    public static Texture Hillside => Loaded.Value["hillside"];
    public static Texture Scrub => Loaded.Value["scrub"];
    public static Texture Fields => Loaded.Value["fields"];
    public static Texture Rock => Loaded.Value["rock"];
    public static Texture Boulder => Loaded.Value["boulder"];
    public static Texture Plants => Loaded.Value["plants"];
    public static Texture Tunnel => Loaded.Value["tunnel"];
    public static Texture Containers => Loaded.Value["containers"];
    public static Texture Leaves => Loaded.Value["leaves"];
    public static Texture Stone => Loaded.Value["stone"];
    public static Texture Rail => Loaded.Value["rail"];
    public static Texture Panes => Loaded.Value["panes"];
    public static Texture Plaster => Loaded.Value["plaster"];
    public static Texture Ribs => Loaded.Value["ribs"];
    public static Texture Concrete => Loaded.Value["concrete"];
    public static Texture Paving => Loaded.Value["paving"];
    public static Texture Facade => Loaded.Value["facade"];
    public static Texture LitFacade => Loaded.Value["lit facade"];
    public static Texture Signs => Loaded.Value["signs"];
    public static Texture Waves => Loaded.Value["waves"];

    private const string File = "maps/textures";

    public string Path => File;
    /// <summary>
    /// This file is listed because some shading formulas stand in it, and PositionRandom because
    /// its rolls shade the stones and windows.
    /// </summary>
    public IReadOnlyList<string> Sources { get; } =
    ["src/Content/Maps/MapTextures.cs", "src/Content/Maps/Surfaces", "src/Content/Maps/Workshop/PositionRandom.cs"];

    public void Bake(Stream stream)
    {
        Texture[] all =
        [
            AsphaltPainter.Paint("asphalt", isStreet: false),
            AsphaltPainter.Paint("street", isStreet: true),
            GroundPainter.Grass(),
            GroundPainter.Hillside(),
            GroundPainter.Scrub(),
            GroundPainter.Fields(),
            GroundPainter.Rock(),
            GroundPainter.Boulder(),
            PlantSheet.Paint(),
            TunnelPainter.Paint(),
            ContainerPainter.Paint(),
            // Clumps of leaves: light on top, dark gaps between them.
            Painter.Grey(
                "leaves",
                256,
                static (x, y) =>
                {
                    // The clamp keeps the root from a negative number and the result between 0.5
                    // and 1. Where both noises are 0, the shade is 0.5 + 0.5 * sqrt(0.5), about
                    // 0.85.
                    var clumps = 0.5f + 0.5f * Painter.Tiling(x, y, 12, 4);
                    return 0.5f + 0.5f * MathF.Sqrt(Math.Clamp(clumps + 0.35f * Painter.Tiling(x, y, 40, 5), 0, 1));
                }
            ),
            Painter.Grey("stone", 256, Stones),
            PanePainter.Paint(),
            Painter.Grey(
                "plaster",
                256,
                static (x, y) =>
                    0.9f + 0.05f * Painter.Tiling(x, y, 4, 6) + 0.03f * Painter.Tiling(x, y, 15, 8) + 0.025f * Painter.Tiling(x, y, 90, 9)
            ),
            Painter.Grey("rail", 256, static (x, _) => RailShade(x)),
            Painter.Waves("waves", 256),
            SignSheet.Paint(),
            Painter.Grey("ribs", 64, static (x, y) => 0.88f + 0.12f * MathF.Sin(x * MathF.Tau * 8) - (y < 0.04f ? 0.2f : 0)),
            YardPainter.Paint(),
            PavingPainter.Paint(),
            Painter.Grey("facade", 256, static (x, y) => IsWindow(x, y) ? 0.5f + 0.2f * WindowChance(x, y) : 0.9f),
            Painter.Grey(
                "lit facade",
                256,
                static (x, y) =>
                    !IsWindow(x, y) ? 0.03f
                    : WindowChance(x, y) < 0.34f ? 0.25f + 2 * WindowChance(x, y)
                    : 0.01f
            ),
        ];
        // Disposing the writer also closes the stream, so the caller cannot write to it after
        // Bake.
        using var to = new BinaryWriter(stream);
        to.Write(all.Length);
        foreach (var texture in all)
            texture.Write(to);
    }

    /// <summary>Rows of hewn stones with dark joints. Each stone has its own shade.</summary>
    private static float Stones(float x, float y)
    {
        const int rows = 5;
        const int perRow = 4;
        var row = (int)(y * rows);
        var along = x * perRow + (row % 2 == 0 ? 0 : 0.5f);
        // Odd rows are shifted by half a stone, so their last one runs over the right edge. The
        // remainder gives it the number of the first: in row 1, x = 0.95 gives 4.3 and x = 0.05
        // gives 0.7, both stone 0. The two halves thus share a shade when the texture repeats.
        var stone = (int)along % perRow;
        var (fx, fy) = (along - MathF.Floor(along), y * rows - row);
        // Nearness to the closest edge, 0 in the joint itself. The shade rises from 62% there to
        // full where this reaches 1/14, which is about 7% of a stone's height but only 3% of its
        // width, because of the factor 2.2.
        var joint = MathF.Min(MathF.Min(fx, 1 - fx) * 2.2f, MathF.Min(fy, 1 - fy));
        var shade = 0.78f + 0.2f * PositionRandom.Roll(stone, row, 3) + 0.08f * Painter.Tiling(x, y, 40, 7);
        return shade * (0.62f + 0.38f * Math.Clamp(joint * 14, 0, 1));
    }

    /// <summary>One length of a steel rail: spangled zinc with grime, the lap joint at its start, and a bolt in its middle.</summary>
    private static float RailShade(float along)
    {
        var shade = 0.88f + 0.07f * Painter.Tiling(along, 0.5f, 9, 51) + 0.05f * Painter.Tiling(along, 0.5f, 31, 52);
        if (along < 0.07f)
            shade += 0.04f;
        // Dark lines mark both edges of the lap and the bolt. Without the noise, the shade is 0.72
        // at 0.005, 0.92 on the lap at 0.03, 0.88 at 0.2 and 0.69 on the bolt at 0.5.
        return along is < 0.012f or (> 0.07f and < 0.085f) or (> 0.494f and < 0.506f) ? shade * 0.78f : shade;
    }

    /// <summary>Eight floors with ten windows each.</summary>
    private static bool IsWindow(float x, float y) => (x * 10 % 1, y * 8 % 1) is (> 0.24f and < 0.76f, > 0.28f and < 0.8f);

    /// <summary>
    /// One roll for each window, on the same grid as IsWindow, so a pane has one shade throughout.
    /// Both facades use it, which keeps them matched: a roll of 0.2 gives 0.54 by day and 0.65 when
    /// lit, while a roll of 0.5 leaves the window dark at night.
    /// </summary>
    private static float WindowChance(float x, float y) => PositionRandom.Roll((int)(x * 10), (int)(y * 8), 45);

    private static Dictionary<string, Texture> Read()
    {
        using var from = new BinaryReader(BakedAssets.Open(File));
        var all = new Dictionary<string, Texture>();
        for (var i = from.ReadInt32(); i > 0; i--)
        {
            var texture = Pictures.Read(from, File, repeats: true);
            // Add throws on a name that is already there, so two baked textures of the same name
            // make the whole load fail.
            all.Add(texture.Name, texture);
        }
        return all;
    }
}
