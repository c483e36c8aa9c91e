using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Economy;

namespace Slipline.Content.Cars;

/// <summary>A tyre design, which is a print on the outer side wall.</summary>
/// <param name="Hash">Identifies it in saved games: never change it, never use it twice.</param>
/// <param name="Print">
/// Only the build calls it. Lengths are shares of the wheel's radius: x runs clockwise round the wall and repeats after
/// <see cref="HalfTurn"/>, y is the distance from the hub.
/// </param>
public sealed record TyreDesign(int Hash, string Name, PriceConfigEntity Price, Func<(Color Color, Shape Shape)[]> Print)
{
    public const float HalfTurn = MathF.PI * 0.86f;

    private const int Width = 1024;
    private const int Height = 160;
    private const float Blur = 0.006f;

    public Texture Paint()
    {
        var print = Print();
        return Pictures.Paint(
            "tyre " + Name,
            Width,
            Height,
            (u, v) =>
            {
                var color = WheelShape.RubberAt(v);
                if (WheelShape.OuterWallRadiusAt(v) is not { } radius)
                    return color;
                var place = new Vector2(u * 2 % 1 * HalfTurn, radius);
                foreach (var (ink, shape) in print)
                    color = Color.Lerp(color, ink, Math.Clamp(0.5f - shape(place) / Blur, 0, 1));
                return color;
            }
        );
    }
}

/// <summary>All tyre designs, in the order of the store. Every car comes with the first.</summary>
public static class TyreList
{
    private const float Middle = TyreDesign.HalfTurn / 2;

    private static readonly Color White = Color.Hex(0xECEAE2);
    private static readonly Color Moulded = Color.Hex(0x4C4C52);
    private static readonly Color Red = Color.Hex(0xE0261C);
    private static readonly Color Yellow = Color.Hex(0xFFD21E);

    public static readonly IReadOnlyList<TyreDesign> All =
    [
        new(0, "Street", new(0, CurrencyType.money), static () => [(Moulded, Brand())]),
        new(1, "Ember", new(400, CurrencyType.money), static () => [(Red, Band(0.86f, 0.036f))]),
        new(2, "Boulevard", new(800, CurrencyType.money), static () => [(White, Band(0.835f, 0.11f))]),
        new(3, "Signature", new(1_400, CurrencyType.money), static () => [(White, Brand())]),
        new(
            4,
            "Podium",
            new(20, CurrencyType.gems),
            static () => [(Yellow, Brand().And(Band(0.865f, 0.04f).Without(Shapes.Box(Middle, 0.86f, 1.5f, 1))))]
        ),
    ];

    private static Shape Band(float radius, float width) => at => MathF.Abs(at.Y - radius) - width / 2;

    /// <summary>The brand name, stretched along the side wall.</summary>
    private static Shape Brand()
    {
        const float stretch = 2.5f;
        var word = Lettering.Racy("SLIPLINE", 0, 0.865f, 0.115f);
        return at => word(at with { X = (at.X - Middle) / stretch });
    }
}
