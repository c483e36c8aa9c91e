namespace Slipline.Content.Cars.Workshop;

/// <summary>Where the wheels stand and how large they are. Half track is from the car's middle to the middle of a tyre.</summary>
public sealed record WheelSet(float FrontZ, float RearZ, float HalfTrack, float Radius, float Width)
{
    /// <summary>The rear ones, where they are wider or further out.</summary>
    public float? RearHalfTrack { get; init; }
    public float? RearWidth { get; init; }
    public float? RearRadius { get; init; }
    public float RimShare { get; init; } = 0.74f;

    /// <summary>The room between tyre and arch.</summary>
    public float Gap { get; init; } = 0.035f;

    public IEnumerable<(Vector3 Place, float Radius, float Width)> All =>
        from front in (bool[])[true, false]
        from side in (int[])[-1, 1]
        let radius = front ? Radius : RearRadius ?? Radius
        select (new Vector3(side * (front ? HalfTrack : RearHalfTrack ?? HalfTrack), radius, front ? FrontZ : RearZ), radius, front ? Width : RearWidth ?? Width);
}

/// <summary>Everything that gives a car its shape. One file, one car.</summary>
public sealed record CarBlueprint(string Name, WheelSet Wheels, Func<CarBuilder, CarBuilder> Parts)
{
    public required Shell Body { get; init; }
    public required Shell Cabin { get; init; }

    /// <summary>As it leaves the factory.</summary>
    public Color Paint { get; init; } = Color.Hex(0x9AA0A8);
    public Color? Accent { get; init; }
    public string Rim { get; init; } = "Quint";

    /// <summary>A lorry's rear wheels stand free under its load.</summary>
    public bool HasRearArches { get; init; } = true;

    /// <summary>How far the paint is pulled out around the wheels.</summary>
    public float Flare { get; init; } = 0.012f;

    public CarBuilder Build(bool near)
    {
        var car = new CarBuilder(Body, Cabin, near);
        car.Arch(Wheels.FrontZ, Wheels.Radius, Wheels.Radius + Wheels.Gap, Flare);
        var rear = Wheels.RearRadius ?? Wheels.Radius;
        if (HasRearArches) car.Arch(Wheels.RearZ, rear, rear + Wheels.Gap, Flare);
        return Parts(car.OpenArches());
    }
}
