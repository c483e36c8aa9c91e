/*
 * Draws a car's picture during the build and stores it as bare pixels, which Open turns back into
 * a texture under the same path.
 */
using Slipline.Content.Baking;
using Slipline.Content.Cars.Workshop;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars.Models;

/// <summary>Has the build draw a car's picture for cards and lists.</summary>
public sealed class BakedCarPicture(CarBlueprint blueprint) : IBakedAsset
{
    public string Path => PathOf(blueprint);
    public IReadOnlyList<string> Sources => BakedCar.Workshop;

    public void Bake(Stream to) => to.Write(new CarPainter().Paint(CarTemplate.Build(blueprint, CarShape.Build(blueprint))));

    public static Texture Open(CarBlueprint blueprint)
    {
        using var from = BakedAssets.Open(PathOf(blueprint));
        var pixels = new byte[CarPainter.Width * CarPainter.Height * 4];
        // The file has no header, so the size comes from CarPainter at four bytes a pixel; after a
        // change of its Width or Height, old files no longer fit. A file that is too short throws
        // here.
        from.ReadExactly(pixels);
        return new Texture(blueprint.Name, CarPainter.Width, CarPainter.Height, pixels);
    }

    private static string PathOf(CarBlueprint blueprint) => $"cars/{blueprint.Name.ToLowerInvariant().Replace(' ', '-')}.picture";
}
