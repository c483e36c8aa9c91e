namespace Slipline.Content.Maps;

internal enum FacadePart
{
    Wall,

    /// <summary>Piers, ledges and what frames a window.</summary>
    Trim,

    /// <summary>The panel between two windows, one above the other.</summary>
    Spandrel,
    Frame,
    Glass,
}

/// <summary>The shape of a wall with windows, which is the same on all floors. All lengths are in metres.</summary>
/// <param name="Glass">The colour of the glass where it mirrors nothing bright.</param>
/// <param name="Sky">The colour of the sky in the glass.</param>
/// <param name="Across">Start and end of the window across its bay.</param>
/// <param name="Down">Start and end of the window from the ceiling down.</param>
internal sealed record FacadeStyle(uint Wall, uint Trim, uint Glass, uint Sky, Vector2 Across, Vector2 Down)
{
    private const float FrameWidth = 0.09f;

    public int Panes { get; init; } = 1;
    public int Rows { get; init; } = 1;
    public bool IsOffice { get; init; }
    public bool HasCourses { get; init; }

    /// <summary>How far the glass lies behind the wall.</summary>
    public float Reveal { get; init; } = 0.15f;

    /// <summary>How much higher the window is in its middle than at its sides.</summary>
    public float Arch { get; init; }

    /// <summary>Width of the stone around the window.</summary>
    public float Surround { get; init; }

    /// <summary>Piers stand between the bays.</summary>
    public float PierWidth { get; init; }

    public float PierOut { get; init; }

    /// <summary>Ledges run along each ceiling.</summary>
    public float LedgeHeight { get; init; }

    public float LedgeOut { get; init; }
    public uint? Spandrel { get; init; }

    /// <summary>What is at a place of the wall, and how far it stands out.</summary>
    /// <param name="at">From the first bay to the right, and from a ceiling down.</param>
    public (float Relief, FacadePart Part) At(Vector2 at)
    {
        var x = Wrap(at.X, FacadePainter.BayWidth);
        var y = Wrap(at.Y, FacadePainter.FloorHeight);
        if (y < LedgeHeight)
            return (LedgeOut, FacadePart.Trim);
        if (MathF.Min(x, FacadePainter.BayWidth - x) < PierWidth / 2)
            return (PierOut, FacadePart.Trim);

        var fromMiddle = (x - (Across.X + Across.Y) / 2) / ((Across.Y - Across.X) / 2);
        var top = Down.X + Arch * fromMiddle * fromMiddle;
        var outside = MathF.Max(MathF.Max(Across.X - x, x - Across.Y), MathF.Max(top - y, y - Down.Y));
        if (outside > 0)
        {
            if (outside < Surround)
                return (0.08f, FacadePart.Trim);
            return Spandrel != null && x > Across.X && x < Across.Y ? (-0.12f, FacadePart.Spandrel) : (0, FacadePart.Wall);
        }
        var isFrame =
            outside > -FrameWidth
            || Wrap(x - Across.X + FrameWidth / 2, (Across.Y - Across.X) / Panes) < FrameWidth
            || Wrap(y - Down.X + FrameWidth / 2, (Down.Y - Down.X) / Rows) < FrameWidth;
        return isFrame ? (0.06f - Reveal, FacadePart.Frame) : (-Reveal, FacadePart.Glass);
    }

    private static float Wrap(float value, float length) => value - length * MathF.Floor(value / length);
}
