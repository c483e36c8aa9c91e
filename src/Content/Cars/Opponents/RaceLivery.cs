namespace Slipline.Content.Cars;

/// <summary>An opponent's paint in two colours: patterns over the body, and a starting number on both doors.</summary>
/// <param name="Body">Also the colour of the number, as 0xRRGGBB.</param>
/// <param name="Accent">The colour of the patterns, and of the disc behind the number.</param>
public sealed record RaceLivery(int Number, uint Body, uint Accent, params Pattern[] Patterns)
{
    /// <summary>Pixels along the car: enough to read the number from the next lane.</summary>
    private const int Width = 768;

    /// <summary>In disc radii.</summary>
    private const float NumberHeight = 1.05f;

    /// <summary>In disc radii.</summary>
    private const float BorderWidth = 0.12f;

    /// <summary>Where each car's doors have room for a disc: its middle and radius in metres.</summary>
    private static (float Z, float Y, float Radius) DoorOf(PlayerCar car) =>
        car.Name switch
        {
            "Pebble" => (0.14f, 0.58f, 0.2f),
            "Aldane" => (0.32f, 0.56f, 0.2f),
            "Solenne" => (0.05f, 0.52f, 0.19f),
            "Ixion" => (0.62f, 0.48f, 0.17f),
            "Sprig" => (0.3f, 0.64f, 0.2f),
            _ => (0.15f, 0.56f, 0.2f),
        };

    public LiveryDesign DesignFor(PlayerCar car)
    {
        var (z, y, radius) = DoorOf(car);
        var (body, accent) = (Color.Hex(Body), Color.Hex(Accent));
        return new(
            Price: 0,
            body,
            [
                .. Patterns.Select(pattern => (accent, pattern)),
                (body, Cars.Patterns.Roundel(z, y, radius * (1 + BorderWidth))),
                (accent, Cars.Patterns.Roundel(z, y, radius)),
                (body, Cars.Patterns.Writing($"{Number}", z, y, radius * NumberHeight)),
            ]
        )
        {
            Width = Width,
        };
    }
}
