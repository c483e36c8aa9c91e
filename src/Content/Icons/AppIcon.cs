using Slipline.Content.Baking;
using Slipline.Engine.Drawing;
using static Slipline.Content.Icons.Shapes;

namespace Slipline.Content.Icons;

/// <summary>The icon of the window and the program: the road into the sunset of the loading screen.</summary>
public sealed class AppIcon : IBakedAsset
{
    private const string File = "icon.ico";

    private static readonly Color Ember = Color.Hex(0xF0794A);

    private static readonly int[] Sizes = [16, 24, 32, 48, 64, 128, 256];

    public string Path => File;
    public IReadOnlyList<string> Sources =>
        [
            "src/Content/Icons/AppIcon.cs",
            "src/Content/Icons/IconFile.cs",
            "src/Content/Icons/Shape.cs",
            "src/Content/Icons/SpritePainter.cs",
        ];

    public void Bake(Stream to) => IconFile.Write(to, [.. Sizes.Select(Paint)]);

    /// <summary>The picture in the sizes that windows have.</summary>
    public static IReadOnlyList<Texture> Open()
    {
        using var file = BakedAssets.Open(File);
        return IconFile.Read(file, largest: 128);
    }

    /// <summary>The smaller the picture, the broader the road's lines. The horizon lies between two rows of pixels.</summary>
    private static Texture Paint(int size)
    {
        var horizon = -MathF.Round(size * 0.06f) * 2 / size;
        var tile = Box(0, 0, 2, 2, 0.42f);
        var sky = tile.Within(Box(0, horizon + 2, 4, 4));
        var ground = tile.Within(Box(0, horizon - 2, 4, 4));
        var line = Area(0, 0, horizon, -1, -1, -0.72f + 3f / size, -1);
        return SpritePainter
            .Paint(
                "icon",
                size,
                size,
                new(sky, Color.Hex(0x1B1440), Color.Hex(0x5A3470)),
                new(sky, Ember.WithAlpha(0), Ember.WithAlpha(1.7f)),
                new(Circle(0, horizon, 0.56f).Within(sky), Color.Hex(0xFFF6D0), Color.Hex(0xFFC46A)),
                new(ground, Color.Hex(0x3A2048), Color.Hex(0x1C1730)),
                new(line.And(line.Mirrored()).Within(ground), Color.Hex(0xD9FF00))
            )
            .Texture!;
    }
}
