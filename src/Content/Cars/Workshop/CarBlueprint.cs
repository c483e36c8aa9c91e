namespace Slipline.Content.Cars;

/// <summary>Where the wheels stand and how large they are. Half track is from the car's middle to the middle of a tyre.</summary>
public sealed record WheelSet(float FrontZ, float RearZ, float HalfTrack, float Radius, float Width)
{
    /// <summary>For rear wheels that differ from the front ones.</summary>
    public float? RearHalfTrack { get; init; }
    public float? RearWidth { get; init; }
    public float? RearRadius { get; init; }

    /// <summary>Metres between tyre and arch.</summary>
    public float Gap { get; init; } = 0.025f;

    public IEnumerable<(Vector3 Place, float Radius, float Width)> All =>
        from front in (bool[])[true, false]
        from side in (int[])[-1, 1]
        let radius = front ? Radius : RearRadius ?? Radius
        select (
            new Vector3(side * (front ? HalfTrack : RearHalfTrack ?? HalfTrack), radius, front ? FrontZ : RearZ),
            radius,
            front ? Width : RearWidth ?? Width
        );
}

/// <summary>The definition of a car's shape. Each car has its own file.</summary>
public sealed record CarBlueprint(string Name, WheelSet Wheels, Func<CarBuilder, CarBuilder> Parts)
{
    public required LoftedSurface Body { get; init; }
    public required LoftedSurface Cabin { get; init; }

    /// <summary>As it leaves the factory.</summary>
    public Color Paint { get; init; } = Color.Hex(0x9AA0A8);

    /// <summary>The factory paint of roof, mirrors and wing. Its reflections take on its hue, so black has none.</summary>
    public Color Accent { get; init; } = Color.Hex(0x131313);

    /// <summary>The names of the rims that come with the car, the fitted one first. None marks a traffic car, with plain wheels and printed windows.</summary>
    public string[] Rims { get; init; } = [];

    /// <summary>Who is seen through the windows of a traffic car.</summary>
    public Occupant Driver { get; init; } = new(Color.Hex(0xA87C62), Color.Hex(0x2A1C14), Color.Hex(0x8C4438));

    /// <summary>The light inside a traffic car, which shows its people by night.</summary>
    public Color CabinLight { get; init; } = Color.Black;

    /// <summary>A lorry's rear wheels stand free under its load.</summary>
    public bool HasRearArches { get; init; } = true;

    /// <summary>Metres by which the body is flared around the wheels.</summary>
    public float Flare { get; init; } = 0.035f;

    /// <summary>Black plastic on the edges of the arches.</summary>
    public bool HasCladding { get; init; }

    public CarBuilder Build(PrintSheet prints, CarDetail detail)
    {
        var arches = Wheels.All.Where(wheel => wheel.Place.X > 0 && (HasRearArches || wheel.Place.Z == Wheels.FrontZ));
        return Parts(
            new CarBuilder(Body, Cabin, prints, detail) { ModelName = Name, PrintedDriver = Rims.Length == 0 ? Driver : null }.Arches(
                arches.Select(wheel => (wheel.Place.Z, wheel.Radius, wheel.Radius + Wheels.Gap)),
                Flare,
                HasCladding ? Patch.Plastic() : null
            )
        );
    }
}
