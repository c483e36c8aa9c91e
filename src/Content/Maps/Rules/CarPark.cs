/*
 * Lays out rows of bays from the corner X, Z towards larger x and z, and draws each row's lines as
 * one shape. Then it rolls for each bay whether a car stands there, which way it faces and which
 * kind it is.
 */
namespace Slipline.Content.Maps;

/// <summary>Rows of painted parking bays in a yard, some with a car. Its lanes run along x.</summary>
internal sealed record CarPark(float X, float Z, int Bays, int Rows, float Filled) : Scenery
{
    private const float BayWidth = 2.8f;
    private const float BayDepth = 5.2f;
    private const float Lane = 9;

    /// <summary>
    /// The estate is listed twice, so it gets half of the rolls.
    /// </summary>
    private static readonly Prop[] Cars = [ParkedCars.Estate, ParkedCars.Saloon, ParkedCars.Estate, ParkedCars.Van];

    public override void Build(Site site)
    {
        for (var row = 0; row < Rows; row++)
        {
            var z = Z + row * (BayDepth + Lane);
            site.Diorama.Shape(
                new(X, 0, z),
                DrawDistance.Midway,
                row,
                b =>
                {
                    b.In(SurfaceKind.Paint, 0xD8D6CE);
                    // One line more than there are bays, to close the last one.
                    for (var i = 0; i <= Bays; i++)
                        b.Line(new(X + i * BayWidth, z), new(X + i * BayWidth, z + BayDepth), 0.12f);
                    b.Line(new(X, z), new(X + Bays * BayWidth, z), 0.12f);
                }
            );
            for (var i = 0; i < Bays; i++)
            {
                if (PositionRandom.Roll(i, row, (int)X) > Filled)
                    continue;
                // Turned about its own middle first and then moved; the other way round, the half
                // turn would swing the car about the map's origin.
                var place =
                    Matrix4x4.CreateRotationY(PositionRandom.Roll(i, row, 5) < 0.5f ? 0 : MathF.PI)
                    * Matrix4x4.CreateTranslation(X + (i + 0.5f) * BayWidth, 0, z + BayDepth / 2);
                site.Put(Cars[(int)(PositionRandom.Roll(i, row, 6) * Cars.Length)], place);
            }
        }
    }
}
