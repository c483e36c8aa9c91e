using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>The planned road in space: its curve with heights, its width, and its stretches.</summary>
internal sealed class RoadLayout
{
    private const float HeightStep = 5;
    private const int HeightSmoothing = 12;

    private readonly float[] _heights;
    private readonly float[] _ends;

    public RoadLayout(MapPlan plan)
    {
        Plan = plan;
        Curve = new RoadCurve([.. plan.Road.Knots.Select(static k => new Vector3(k.X, 0, k.Z))]);
        _heights = SmoothHeights(plan.Road.Knots);
        Stations = new RoadStations(Length);
        _ends = [.. plan.Stretches.Select((stretch, i) => i == plan.Stretches.Length - 1 ? Length : Stations[Stations.At(stretch.Until)])];
    }

    public MapPlan Plan { get; }
    public RoadCurve Curve { get; }
    public RoadStations Stations { get; }
    public float Length => Curve.Length;

    /// <summary>Metres from the middle to the outer edge of the asphalt.</summary>
    public float HalfWidth => Plan.Road.LanesHalfWidth + Plan.Road.ShoulderWidth;

    /// <summary>
    /// The offset of a place beside the road, on the left (-1) or the right (1), in metres from the asphalt's edge. The inset
    /// of the left barrier is included, so that rails and walls stand where cars hit them.
    /// </summary>
    public float Beside(int side, float metres) => side * (HalfWidth + metres - (side < 0 ? Plan.Road.LeftBarrierInset : 0));

    public float HeightAt(float distance)
    {
        var steps = Wrap(distance) / Length * _heights.Length;
        var i = (int)steps;
        return float.Lerp(_heights[i % _heights.Length], _heights[(i + 1) % _heights.Length], steps - i);
    }

    /// <summary>A point in road space: metres along the road, to its right, and above its surface.</summary>
    public Vector3 Point(float distance, float offset, float lift = 0)
    {
        var (position, forward) = Curve.At(distance);
        return position + new Vector3(forward.Z, 0, -forward.X) * offset + Vector3.UnitY * (HeightAt(distance) + lift);
    }

    /// <summary>A place on the road's surface, facing in the direction of forward traffic.</summary>
    public (Vector3 Position, Quaternion Rotation) PlaceAt(float distance, float offset)
    {
        var position = Point(distance, offset);
        return (position, Angles.LookRotation(Point(distance + 1, offset) - position));
    }

    /// <summary>The transform of a prop that faces along the road and follows its slope, at a point in road space.</summary>
    public Matrix4x4 Place(float distance, float offset, float lift = 0, float turn = 0)
    {
        var (_, forward) = Curve.At(distance);
        return Matrix4x4.CreateRotationY(MathF.Atan2(forward.X, forward.Z) + turn * Angles.ToRadians)
            * Matrix4x4.CreateTranslation(Point(distance, offset, lift));
    }

    public (float Distance, float Offset) Find(float x, float z)
    {
        var place = new Vector3(x, 0, z);
        var (distance, on, forward) = Curve.Project(place);
        var away = place - on;
        return (distance, MathF.CopySign(new Vector2(away.X, away.Z).Length(), forward.Z * away.X - forward.X * away.Z));
    }

    public Stretch StretchAt(float distance) => Plan.Stretches[StretchIndexAt(distance)];

    public (float From, float To) RangeOf(Stretch stretch)
    {
        var i = Array.IndexOf(Plan.Stretches, stretch);
        return (i == 0 ? 0 : _ends[i - 1], _ends[i]);
    }

    public IEnumerable<(float From, float To)> Tunnels =>
        Plan.Stretches.Where(static stretch => stretch.Bed == RoadBed.Tunnel).Select(RangeOf);

    /// <summary>Metres from a distance to the nearer end of its stretch.</summary>
    public float DepthInStretch(float distance)
    {
        var (from, to) = RangeOf(StretchAt(distance));
        distance = Wrap(distance);
        return MathF.Min(distance - from, to - distance);
    }

    public float Wrap(float distance)
    {
        var wrapped = distance % Length;
        return wrapped < 0 ? wrapped + Length : wrapped;
    }

    private int StretchIndexAt(float distance)
    {
        distance = Wrap(distance);
        for (var i = 0; i < _ends.Length - 1; i++)
            if (distance < _ends[i])
                return i;
        return _ends.Length - 1;
    }

    private float[] SmoothHeights(RoadKnot[] knots)
    {
        var at = knots.Select(k => Curve.Project(new Vector3(k.X, 0, k.Z)).Distance).ToArray();
        at[0] = 0;
        var heights = new float[(int)(Length / HeightStep)];
        for (var i = 0; i < heights.Length; i++)
        {
            var distance = i * Length / heights.Length;
            var k = Array.FindLastIndex(at, d => d <= distance);
            var end = k + 1 < at.Length ? at[k + 1] : Length;
            heights[i] = float.Lerp(knots[k].Height, knots[(k + 1) % knots.Length].Height, (distance - at[k]) / (end - at[k]));
        }
        // Three moving averages smooth the crests and dips.
        for (var round = 0; round < 3; round++)
        {
            heights =
            [
                .. heights.Select(
                    (_, i) =>
                        Enumerable
                            .Range(-HeightSmoothing, 2 * HeightSmoothing + 1)
                            .Average(d => heights[(i + d + heights.Length) % heights.Length])
                ),
            ];
        }
        return heights;
    }
}
