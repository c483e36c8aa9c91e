namespace Slipline.Content.Cars;

/// <summary>The colours and the equipment of a car's cockpit.</summary>
/// <param name="Seats">The colour of the seats, the doors and the lower dashboard.</param>
/// <param name="Glow">The colour of the light in the dials, the screen and the line along the dashboard.</param>
/// <param name="DialSpeed">The end of the speedometer in km/h: a multiple of 40.</param>
public sealed record Interior(Color Seats, Color Glow, int DialSpeed)
{
    public Color Dashboard { get; init; } = Color.Hex(0x4C4E56);

    /// <summary>The colour of the strip across the dashboard; null for the car's paint.</summary>
    public Color? Panel { get; init; }

    public Color WheelRim { get; init; } = Color.Hex(0x70727A);
    public Binnacle Binnacle { get; init; }
    public CentreStack CentreStack { get; init; }
    public bool HasRoundVents { get; init; }

    /// <summary>The dials have dark figures on a cream face.</summary>
    public bool HasPaleDials { get; init; }

    /// <summary>Drilled metal spokes round a small horn, in place of a padded hub with buttons.</summary>
    public bool HasClassicWheel { get; init; }
}

/// <summary>The housing of the two main dials.</summary>
public enum Binnacle
{
    Hood,
    Tubes,
    Screen,
}

/// <summary>The equipment in the middle of the dashboard.</summary>
public enum CentreStack
{
    Screen,
    Gauges,
    Switches,
}
