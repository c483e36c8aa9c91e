namespace Slipline.Content.Maps;

internal enum FacadePart
{
    Wall,

    /// <summary>Piers, ledges, cornices and what frames a window.</summary>
    Trim,

    /// <summary>The panel between two windows, one above the other.</summary>
    Spandrel,

    /// <summary>The front of a balcony.</summary>
    Balcony,
    Awning,

    /// <summary>The slats before a floor of machines.</summary>
    Louvre,
    Frame,
    Iron,
    Glass,
}

/// <summary>
/// The shape of a wall with windows, eight bays wide: its storeys are alike but for those below a cornice. All lengths are in
/// metres.
/// </summary>
/// <param name="Glass">The colour of the glass where it mirrors nothing bright.</param>
/// <param name="Sky">The colour of the sky in the glass.</param>
/// <param name="Across">Start and end of the window across its bay.</param>
/// <param name="Down">Start and end of the window from the ceiling down.</param>
internal sealed record FacadeStyle(uint Wall, uint Trim, uint Glass, uint Sky, Vector2 Across, Vector2 Down)
{
    private const float FrameWidth = 0.09f;

    /// <summary>The top of a storey below a cornice, which its windows leave free.</summary>
    private const float Frieze = 1.3f;

    /// <summary>The first of the two bays that a fire escape stands before.</summary>
    private const int EscapeBay = 4;

    public int Panes { get; init; } = 1;
    public int Rows { get; init; } = 1;
    public bool IsOffice { get; init; }
    public bool HasCourses { get; init; }

    /// <summary>The whole wall mirrors the sky and the towers across the street.</summary>
    public bool IsMirror { get; init; }

    /// <summary>How far the glass lies behind the wall.</summary>
    public float Reveal { get; init; } = 0.15f;

    /// <summary>How much higher the window is in its middle than at its sides.</summary>
    public float Arch { get; init; }

    /// <summary>Width of the stone around the window.</summary>
    public float Surround { get; init; }

    /// <summary>How far the windows of a pair stand closer together than in the middle of their bays.</summary>
    public float Pairing { get; init; }

    /// <summary>Each frame holds the windows of two floors, with a panel between them.</summary>
    public bool IsTwoFloorsHigh { get; init; }

    /// <summary>Piers stand between the bays.</summary>
    public float PierWidth { get; init; }

    public float PierOut { get; init; }

    /// <summary>Ledges run along each ceiling.</summary>
    public float LedgeHeight { get; init; }

    public float LedgeOut { get; init; }
    public uint? Spandrel { get; init; }

    /// <summary>Floors from one cornice to the next, the first of them at the top of the wall.</summary>
    public int CorniceEvery { get; init; }

    /// <summary>Large stones at both ends of the wall.</summary>
    public bool HasQuoins { get; init; }

    public bool HasFireEscape { get; init; }
    public bool HasBalconies { get; init; }
    public bool HasAwnings { get; init; }

    /// <summary>Floors after which the wall looks the same again, but for its rooms.</summary>
    public int FloorsToRepeat =>
        IsMirror ? FacadePainter.Floors
        : CorniceEvery > 0 ? CorniceEvery
        : 1;

    /// <summary>What is at a place of the wall, and how far it stands out.</summary>
    /// <param name="at">From the first bay to the right, and from the top down.</param>
    public (float Relief, FacadePart Part) At(Vector2 at)
    {
        var (bay, floor) = (
            Index(at.X, FacadePainter.BayWidth, FacadePainter.Bays),
            Index(at.Y, FacadePainter.FloorHeight, FacadePainter.Floors)
        );
        var x = Wrap(at.X, FacadePainter.BayWidth);
        var y = Wrap(at.Y, FacadePainter.FloorHeight);
        if (HasFireEscape && IsIron(at.X - (EscapeBay * FacadePainter.BayWidth + 0.35f), y, floor))
            return (0.35f, FacadePart.Iron);
        if (HasBalconies && bay % 3 < 2 && y > 2.55f && (bay % 3 == 0 ? x > 0.2f : x < FacadePainter.BayWidth - 0.2f))
            return y < 2.65f ? (0.6f, FacadePart.Trim) : (0.5f, FacadePart.Balcony);
        if (IsBelowCornice(floor) && y < Frieze)
            return Cornice(x, y);
        if (y < LedgeHeight)
            return (LedgeOut, FacadePart.Trim);
        if (MathF.Min(x, FacadePainter.BayWidth - x) < PierWidth / 2)
            return (PierOut, FacadePart.Trim);
        if (IsMirror && floor == 0)
            return (Wrap(y, 0.36f) < 0.2f ? 0 : -0.25f, FacadePart.Louvre);
        if (
            HasQuoins
            && (
                bay == 0 ? x
                : bay == FacadePainter.Bays - 1 ? FacadePainter.BayWidth - x
                : 9
            ) < (Wrap(y, 1.2f) < 0.6f ? 0.75f : 0.5f)
        )
            return Wrap(y, 0.6f) < 0.06f ? (0, FacadePart.Wall) : (0.08f, FacadePart.Trim);

        x -= ShiftOf(bay);
        var (first, last) = (TopOf(floor), Down.Y);
        var fromMiddle = (x - (Across.X + Across.Y) / 2) / ((Across.Y - Across.X) / 2);
        if (HasAwnings && IsShaded(bay, floor) && MathF.Abs(fromMiddle) < 1.08f && y > first - 0.1f && y < first + 0.95f)
            return (0.25f + 0.4f * (y - first), FacadePart.Awning);
        var top = first + Arch * fromMiddle * fromMiddle;
        var outside = MathF.Max(MathF.Max(Across.X - x, x - Across.Y), MathF.Max(top - y, y - last));
        if (outside > 0)
        {
            if (IsTwoFloorsHigh && x > Across.X && x < Across.Y && (floor % 2 == 1 ? y > last : y < first))
                return (0.12f - Reveal, FacadePart.Spandrel);
            if (outside < Surround)
                return (0.08f, FacadePart.Trim);
            return Spandrel != null && !IsTwoFloorsHigh && x > Across.X && x < Across.Y
                ? (-0.12f, FacadePart.Spandrel)
                : (0, FacadePart.Wall);
        }
        var isFrame =
            outside > -FrameWidth
            || Wrap(x - Across.X + FrameWidth / 2, (Across.Y - Across.X) / Panes) < FrameWidth
            || Wrap(y - first + FrameWidth / 2, (last - first) / Rows) < FrameWidth;
        return isFrame ? (0.06f - Reveal, FacadePart.Frame) : (-Reveal, FacadePart.Glass);
    }

    /// <summary>A place in its window: 0 to 1 to the right and down.</summary>
    public Vector2 InWindow(int bay, int floor, Vector2 at)
    {
        var (left, right) = (MathF.Max(0, Across.X), MathF.Min(FacadePainter.BayWidth, Across.Y));
        var top = TopOf(floor);
        return new(
            (Wrap(at.X, FacadePainter.BayWidth) - ShiftOf(bay) - left) / (right - left),
            (Wrap(at.Y, FacadePainter.FloorHeight) - top) / (Down.Y - top)
        );
    }

    private static (float Relief, FacadePart Part) Cornice(float x, float y) =>
        y switch
        {
            < 0.3f => (0.7f, FacadePart.Trim),
            < 0.5f => (0.5f, FacadePart.Trim),
            < 0.8f => Wrap(x, FacadePainter.BayWidth / 6) < 0.3f ? (0.4f, FacadePart.Trim) : (0.05f, FacadePart.Trim),
            _ => (0.05f, FacadePart.Trim),
        };

    /// <summary>Landings with railings, and stairs between them that turn at each floor.</summary>
    private static bool IsIron(float x, float y, int floor)
    {
        const float length = 2 * FacadePainter.BayWidth - 0.7f;
        const float landing = 3.42f;
        const float rail = 2.45f;
        if (x is < 0 or > length)
            return false;
        if (y > landing || y is > rail and < rail + 0.1f || y > rail && Wrap(x, length / 18) < 0.08f)
            return true;
        var along = ((floor % 2 == 0 ? x : length - x) - 1) / (length - 2);
        var below = y - along * landing;
        return along is > 0 and < 1 && MathF.Abs(below) < 0.2f || along is > 0 and < 0.8f && MathF.Abs(below + 0.9f) < 0.08f;
    }

    private bool IsBelowCornice(int floor) => CorniceEvery > 0 && floor % CorniceEvery == 0;

    private float TopOf(int floor) => IsBelowCornice(floor) ? MathF.Max(Frieze + 0.2f, Down.X) : Down.X;

    private float ShiftOf(int bay) => bay % 2 == 0 ? Pairing : -Pairing;

    private static bool IsShaded(int bay, int floor) => PositionRandom.Roll(bay, floor, 17) < 0.14f;

    private static int Index(float value, float length, int count) => ((int)MathF.Floor(value / length) % count + count) % count;

    private static float Wrap(float value, float length) => value - length * MathF.Floor(value / length);
}
