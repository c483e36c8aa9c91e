/*
 * Bakes one livery of a car into a file, first the paint texture and then the side view for the
 * store, and reads both back in the game as the livery's data.
 */
using Slipline.Content.Baking;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>Makes a livery's texture and its picture for the store during the build.</summary>
public sealed class BakedLivery(PlayerCar car, int index) : IBakedAsset
{
    public string Path => $"{car.Key}-{index + 1}.livery";
    public IReadOnlyList<string> Sources => BakedCar.Workshop;

    public void Bake(Stream to)
    {
        var shape = BakedCar.Make(car.Shape);
        var (picture, shown) = (car.Liveries[index].Paint(shape.Near), CarTemplate.Build(car.Shape, shape));
        // Must come before the side view is drawn, or the store would show the factory paint.
        shown.Require<CarModel>().Shell.Materials[(int)CarSlot.Paint] = MaterialOf(picture);
        using var writer = new BinaryWriter(to);
        picture.Write(writer);
        CarPainter.FromTheSide(shown).Write(writer);
    }

    public PlayerLiveryData Open()
    {
        using var reader = new BinaryReader(BakedAssets.Open(Path));
        // Arguments are evaluated from left to right, so the texture is read before the store's
        // picture, in the order in which Bake wrote them.
        return new(
            car.Liveries[index].Price,
            car.Liveries[index].Currency,
            MaterialOf(Pictures.Read(reader, Path)),
            new Sprite(Pictures.Read(reader, Path))
        );
    }

    public static Material MaterialOf(Texture picture) =>
        new("livery")
        {
            BaseMap = picture,
            Smoothness = CarLook.PaintSmoothness,
            HasCoat = true,
        };
}
