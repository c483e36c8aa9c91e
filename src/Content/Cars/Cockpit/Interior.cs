namespace Slipline.Content.Cars;

/// <summary>What gives a car's inside its character.</summary>
/// <param name="Seats">Also of the doors and the lower dashboard.</param>
/// <param name="Glow">Of the dials, the screen and the line of light along the dashboard.</param>
/// <param name="DialSpeed">The end of the speedometer in km/h: a multiple of 40.</param>
public sealed record Interior(Color Seats, Color Glow, int DialSpeed)
{
    public Color Dashboard { get; init; } = Color.Hex(0x4C4E56);

    /// <summary>The strip across the dashboard. None: it wears the car's paint.</summary>
    public Color? Panel { get; init; }

    public Color WheelRim { get; init; } = Color.Hex(0x70727A);
    public Binnacle Binnacle { get; init; }
    public CentreStack CentreStack { get; init; }
    public bool HasRoundVents { get; init; }

    /// <summary>Dark figures on cream.</summary>
    public bool HasPaleDials { get; init; }

    /// <summary>Drilled metal spokes round a small horn, in place of a padded hub with buttons.</summary>
    public bool HasClassicWheel { get; init; }
}

/// <summary>What holds the two dials.</summary>
public enum Binnacle
{
    Hood,
    Tubes,
    Screen,
}

/// <summary>What stands in the middle of the dashboard.</summary>
public enum CentreStack
{
    Screen,
    Gauges,
    Switches,
}
