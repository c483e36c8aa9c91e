/*
 * Answers queries about the width and lanes of a looped road at a given distance. ActualizeData
 * stores the table and works out where each segment ends. A query wraps its distance into the
 * loop, finds the segment by binary search, and then either looks for a lane there or blends its
 * values with those of the next segment. Queries throw before ActualizeData and after CleanupData.
 */
namespace Slipline.Game.World;

/// <summary>Reads the lane table. Values are interpolated from the start of each segment to the start of the next.</summary>
public sealed class RoadLinesInfoProvider : IRoadLinesInfoProvider
{
    /// <summary>
    /// Entry i is the distance from the road's start at which segment i ends: lengths of 100 and 50
    /// give 100 and 150. The binary search needs these values never to decrease.
    /// </summary>
    private float[] _cumulativeEndDistances = [];
    private RoadLinesInfoConfig? _config;
    private IRaceMapSpline? _spline;

    private RoadSegmentData[] Segments =>
        (_config ?? throw new InvalidOperationException("No map is loaded, so there are no lanes.")).RoadSegments;

    public void ActualizeData(RoadLinesInfoConfig config, IRaceMapSpline spline)
    {
        (_config, _spline) = (config, spline);
        _cumulativeEndDistances = new float[config.RoadSegments.Length];
        var end = 0f;
        for (var i = 0; i < _cumulativeEndDistances.Length; i++)
        {
            var segment = config.RoadSegments[i];
            // A segment that runs to the spline's end takes the spline's length as its end,
            // whatever the sum so far. Starting at 100 on a spline of 400, it covers 300.
            end = segment.TillSplineEnd ? spline.SplineLengthFloat : end + segment.Length;
            _cumulativeEndDistances[i] = end;
        }
    }

    /// <summary>
    /// The end distances stay behind but are not read, because Wrap throws first when there is no
    /// spline.
    /// </summary>
    public void CleanupData() => (_config, _spline) = (null, null);

    public RoadWidthData GetMainRoadWidthAtDistance(float distanceAlongSpline)
    {
        var (segment, next, t) = Locate(distanceAlongSpline);
        var (from, to) = (Segments[segment].Width, Segments[next].Width);
        // Each edge is blended separately: with a right edge at 6 here and at 10 in the next
        // segment, halfway along gives 8.
        return new RoadWidthData(float.Lerp(from.FromX, to.FromX, t), float.Lerp(from.ToX, to.ToX, t));
    }

    public bool HasRoadLineAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine) =>
        TryFindLine(SegmentAt(Wrap(distanceAlongSpline)), direction, roadLine, out _);

    public bool HasRoadLineAtRange(float fromDistance, float toDistance, DirectionAlongSpline direction, RoadLine roadLine)
    {
        var last = SegmentAt(Wrap(toDistance));
        // Follows the loop past its end: of four segments, a range from segment 3 to segment 1
        // checks 3, 0 and 1. The lane is tested before the end condition, so the last segment
        // counts too.
        for (var i = SegmentAt(Wrap(fromDistance)); ; i = NextOf(i))
        {
            if (!TryFindLine(i, direction, roadLine, out _))
                return false;
            if (i == last)
                return true;
        }
    }

    public float GetRoadLineSpeedKmhAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine) =>
        TryFindLines(distanceAlongSpline, direction, roadLine, out var from, out var to, out var t)
            ? float.Lerp(from.TrafficSpeed, to.TrafficSpeed, t)
            : 0;

    public float GetRoadLineSpeedAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine) =>
        GetRoadLineSpeedKmhAtDistance(distanceAlongSpline, direction, roadLine).FromKMHToMeterPerSecond();

    public float GetRoadLineOffsetXAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine) =>
        TryFindLines(distanceAlongSpline, direction, roadLine, out var from, out var to, out var t)
            ? float.Lerp(from.OffsetX, to.OffsetX, t)
            : 0;

    /// <summary>Finds the lane in this segment and in the next. Where it ends with this segment, its values are constant.</summary>
    private bool TryFindLines(
        float distance,
        DirectionAlongSpline direction,
        RoadLine roadLine,
        out RoadLineData from,
        out RoadLineData to,
        out float t
    )
    {
        (var segment, var next, t) = Locate(distance);
        to = default;
        // The lane must exist in the current segment. One that begins in the next segment is not
        // found before that segment starts, so nothing is blended towards it early.
        if (!TryFindLine(segment, direction, roadLine, out from))
            return false;
        if (!TryFindLine(next, direction, roadLine, out to))
            to = from;
        return true;
    }

    private bool TryFindLine(int segment, DirectionAlongSpline direction, RoadLine roadLine, out RoadLineData found)
    {
        // Every direction other than ForwardAlongSpline counts as backward here, including
        // Undefined.
        var forward = direction == DirectionAlongSpline.ForwardAlongSpline;
        // A segment without a lane array is treated as having no lanes.
        foreach (var line in Segments[segment].Lines ?? [])
        {
            if (line.RoadLine != roadLine || line.IsForwardAlongSpline != forward)
                continue;
            found = line;
            return true;
        }
        found = default;
        return false;
    }

    /// <summary>
    /// Gives the segment, the one after it, and how far along the segment the distance is, from 0
    /// to 1. With ends at 100 and 150, distance 125 gives segment 1, next segment 0 and T = 25 / 50
    /// = 0.5.
    /// </summary>
    private (int Segment, int Next, float T) Locate(float distance)
    {
        var wrapped = Wrap(distance);
        var i = SegmentAt(wrapped);
        var start = i == 0 ? 0 : _cumulativeEndDistances[i - 1];
        var span = _cumulativeEndDistances[i] - start;
        // A segment without length gets 0 instead of a division by zero. The clamp matters when
        // the table ends before the spline: distances beyond the last end stay at 1.
        return (i, NextOf(i), span <= 0 ? 0 : Math.Clamp((wrapped - start) / span, 0, 1));
    }

    /// <summary>
    /// The last segment is followed by the first, so values on the last one blend towards those at
    /// the start of the loop.
    /// </summary>
    private int NextOf(int segment) => segment + 1 < _cumulativeEndDistances.Length ? segment + 1 : 0;

    /// <summary>The first segment that ends after the distance, or else the last.</summary>
    private int SegmentAt(float wrapped)
    {
        var (low, high) = (0, _cumulativeEndDistances.Length - 1);
        while (low < high)
        {
            var middle = low + (high - low) / 2;
            // A distance exactly at an end belongs to the following segment: with ends at 100 and
            // 150, 100 gives segment 1. Segments without length are therefore passed over, unless
            // they are last.
            if (wrapped >= _cumulativeEndDistances[middle])
                low = middle + 1;
            else
                high = middle;
        }
        return low;
    }

    /// <summary>Wraps a distance into the loop, whose end is its start.</summary>
    private float Wrap(float distance)
    {
        var spline = _spline ?? throw new InvalidOperationException("No map is loaded, so there are no lanes.");
        var wrapped = spline.WrapDistance(distance);
        // A result that reaches the full length becomes 0, so the first segment answers there and
        // not the last.
        return wrapped >= spline.SplineLengthFloat ? 0 : wrapped;
    }
}
