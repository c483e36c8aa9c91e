using Slipline.Content.Cars.Workshop;
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Liveries;

/// <summary>A place on a car as a painter sees it: metres from its middle, all from 0 on the ground.</summary>
/// <param name="X">To the right; on a flank half the car's width.</param>
/// <param name="IsFlank">On a side of the car, rather than on top, in front or behind.</param>
public readonly record struct Spot(float X, float Y, float Z, bool IsFlank);

/// <summary>A pattern over the whole car: every spot gets a colour, of which the alpha says how sharply it covers the one below.</summary>
public sealed record LiveryDesign(int Price, Color Base, params (Color Color, Func<Spot, float> Cover)[] Layers)
{
    private const int Size = 512;

    public PlayerLiveryData ToData()
    {
        var texture = Paint();
        return new(Price, CurrencyType.money, new Material("livery") { BaseMap = texture, Smoothness = 0.88f, HasCoat = true }, new Sprite(texture, new(0.08f, 0.42f, 0.92f, 0.68f)));
    }

    private Texture Paint()
    {
        var pixels = new byte[Size * Size * 4];
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
            {
                var spot = LiveryMap.SpotAt((x + 0.5f) / Size, (y + 0.5f) / Size);
                var color = Base;
                foreach (var layer in Layers) color = Color.Lerp(color, layer.Color, Math.Clamp(layer.Cover(spot), 0, 1));
                var at = (y * Size + x) * 4;
                (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = (Byte(color.R), Byte(color.G), Byte(color.B), 255);
            }
        return new Texture("livery", Size, Size, pixels);

        static byte Byte(float v) => (byte)(Math.Clamp(v, 0, 1) * 255);
    }
}
