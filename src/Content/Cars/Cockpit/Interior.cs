namespace Slipline.Content.Cars;

/// <summary>The colours and the equipment of a car's cockpit.</summary>
/// <param name="Seats">The colour of the seats, the doors and the lower dashboard.</param>
/// <param name="Glow">The colour of the light in the dials, the screen and the line along the dashboard.</param>
/// <param name="DialSpeed">The end of the speedometer in km/h: a multiple of 40.</param>
public sealed record Interior(Color Seats, Color Glow, int DialSpeed)
{
    public Color Dashboard { get; init; } = Color.Hex(0x4C4E56);

    /// <summary>The colour of the strip across the dashboard, with a <see cref="CabinGrain"/> as alpha; null for the car's paint.</summary>
    public Color? Panel { get; init; }

    /// <summary>The colour of the wheel's rim, with a <see cref="CabinGrain"/> as alpha.</summary>
    public Color WheelRim { get; init; } = Color.Hex(0x70727A);
    public DashboardForm Form { get; init; }
    public Binnacle Binnacle { get; init; }
    public CentreStack CentreStack { get; init; }
    public Vents Vents { get; init; }
    public WheelForm Wheel { get; init; }

    /// <summary>The dials have dark figures on a cream face.</summary>
    public bool HasPaleDials { get; init; }
}

/// <summary>The section of the dashboard.</summary>
public enum DashboardForm
{
    /// <summary>A padded top with a brow, a panel in its shade, and a roll in the colour of the seats.</summary>
    Padded,

    /// <summary>One tall sheet of metal below a thin padded edge.</summary>
    Sheet,

    /// <summary>An upright block with a tray across it and a grab handle.</summary>
    Block,

    /// <summary>A low top, and a blade that floats before a dark recess.</summary>
    Blade,
}

/// <summary>The housing of the two main dials.</summary>
public enum Binnacle
{
    Hood,
    Tubes,
    Screen,

    /// <summary>One display from the dials to the middle of the car.</summary>
    WideScreen,

    /// <summary>An oval in the colour of the car.</summary>
    Oval,

    /// <summary>A black plate under a brow, with the dials and the <see cref="CentreStack.Gauges"/> in one row.</summary>
    Plate,
}

/// <summary>The equipment in the middle of the dashboard.</summary>
public enum CentreStack
{
    Screen,
    Gauges,
    Switches,

    /// <summary>An upright screen that stands before the dashboard.</summary>
    Tablet,
    None,
}

public enum Vents
{
    Rectangular,
    Round,
    Slits,
}

public enum WheelForm
{
    /// <summary>A small hub with buttons beside it, and paddles behind the rim.</summary>
    Modern,

    /// <summary>A thick rim that is flat below.</summary>
    Sport,

    /// <summary>A thin rim on chromed rods, with a horn ring.</summary>
    Classic,

    /// <summary>A wooden rim on drilled metal spokes.</summary>
    Wooden,
}
