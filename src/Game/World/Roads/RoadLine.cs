namespace Slipline.Game.World;

/// <summary>
/// A lane within its direction of travel, counted from the outside: <see cref="Line1"/> is the one at the road's edge. Each
/// direction has its own lanes.
/// </summary>
public enum RoadLine
{
    Line1 = 0,
    Line2 = 1,
    Line3 = 2,
    Line4 = 3,
}

public enum DirectionAlongSpline
{
    ForwardAlongSpline = 0,
    BackwardAlongSpline = 1,
    Undefined = 10,
}

public static class RoadLineExtensions
{
    public static bool TryGetLineAt(this RoadLine roadLine, int lineOffset, out RoadLine offsetRoadLine)
    {
        var slot = (long)roadLine + lineOffset;
        var exists = slot is >= (int)RoadLine.Line1 and <= (int)RoadLine.Line4;
        offsetRoadLine = exists ? (RoadLine)slot : RoadLine.Line1;
        return exists;
    }

    public static bool TryGetLineAtLeft(this RoadLine roadLine, out RoadLine leftRoadLine) => roadLine.TryGetLineAt(-1, out leftRoadLine);

    public static bool TryGetLineAtRight(this RoadLine roadLine, out RoadLine rightRoadLine) => roadLine.TryGetLineAt(1, out rightRoadLine);
}
