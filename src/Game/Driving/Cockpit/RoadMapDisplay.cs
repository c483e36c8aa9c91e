using Slipline.Engine.Drawing;
using Slipline.Game.World;

namespace Slipline.Game.Driving;

/// <summary>
/// A map on a screen in the cockpit: the road around the car, with the car's heading up. The screen lies in the object's xy plane
/// and is seen from -z.
/// </summary>
/// <param name="half">Half the size of the screen, in metres.</param>
public sealed class RoadMapDisplay(Vector2 half, Color route) : Component, IPostLateUpdate
{
    /// <summary>Metres on the screen for one metre of road.</summary>
    private const float Scale = 0.0006f;

    /// <summary>Metres of road. The segments lie still on it and differ in their shade, so that the map is seen to move.</summary>
    private const float SegmentLength = 8;
    private const int SegmentsBehind = 8;
    private const int Segments = 36;
    private const int SegmentsInField = 4;

    /// <summary>Metres from the viewer within which the map is drawn.</summary>
    private const float SeenWithin = 2;

    private static readonly Color Asphalt = Color.Hex(0x5A6E8C);
    private static readonly Color Field = Color.Hex(0x2A3C50);
    private static readonly Color Arrow = Color.Hex(0xF4F6FA);

    /// <summary>Metres from the middle of the road to the edges of its strips: fields, asphalt and the route in its middle.</summary>
    private static readonly float[] Edges = [-45, -13, -4.5f, 4.5f, 13, 45];
    private static readonly int Strips = Edges.Length - 1;

    private readonly SplinePointExtended _nearest = new();
    private readonly Vector2 _car = new(0, -half.Y * 0.5f);
    private IRaceMapSelector? _maps;

    public Mesh Mesh { get; } = new("road map", new Vertex[(Segments * Strips + 1) * 4], [Triangles()]);

    public void SetDependencies(IRaceMapSelector maps) => _maps = maps;

    /// <summary>Once the camera has followed the car. At speed, its last place is more than <see cref="SeenWithin"/> behind.</summary>
    public void PostLateUpdate()
    {
        var place = Transform.Position;
        if (Vector3.DistanceSquared(Host.Drawing.Viewpoint.Position, place) > SeenWithin * SeenWithin)
            return;
        if (_maps?.GetCurrentRaceMap()?.MapSpline is not { IsInitialized: true } road)
            return;
        road.CalculateClosestPoint(place, _nearest);
        Draw(road, place, Vector3.Normalize(Transform.Forward with { Y = 0 }));
        Mesh.Refresh();
    }

    protected override void OnWake()
    {
        const float Size = 0.008f;
        const float Lift = 0.003f;
        var corners = Mesh.Vertices.AsSpan(Segments * Strips * 4, 4);
        corners[0] = Corner(_car + new Vector2(-Size * 0.7f, -Size), Arrow, Lift);
        corners[1] = Corner(_car + new Vector2(0, -Size * 0.5f), Arrow, Lift);
        corners[2] = Corner(_car + new Vector2(0, Size), Arrow, Lift);
        corners[3] = Corner(_car + new Vector2(Size * 0.7f, -Size), Arrow, Lift);
        Mesh.Refresh();
    }

    private void Draw(IRaceMapSpline road, Vector3 place, Vector3 ahead)
    {
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        var direction = Vector3.Dot(ahead, _nearest.Forward) < 0 ? -1 : 1;
        var first = (int)(_nearest.DistanceFromStart / SegmentLength) - direction * SegmentsBehind;
        Span<Vector2> near = stackalloc Vector2[Edges.Length];
        Span<Vector2> far = stackalloc Vector2[Edges.Length];
        Cross(first, near);
        for (var i = 0; i < Segments; i++)
        {
            var next = first + direction * (i + 1);
            Cross(next, far);
            var number = Math.Max(next, next - direction);
            for (var strip = 0; strip < Strips; strip++)
            {
                var color = ColorOf(strip, number);
                var corners = Mesh.Vertices.AsSpan((i * Strips + strip) * 4, 4);
                corners[0] = Corner(near[strip], color);
                corners[1] = Corner(far[strip], color);
                corners[2] = Corner(far[strip + 1], color);
                corners[3] = Corner(near[strip + 1], color);
            }
            far.CopyTo(near);
        }

        // Where the edges of the strips are, so many segments from the start. Beyond the screen they lie on its rim.
        void Cross(int segment, Span<Vector2> edges)
        {
            var point = road.CalculatePointAtDistance(segment * SegmentLength, default);
            for (var i = 0; i < edges.Length; i++)
            {
                var offset = point.Position + point.Right * (direction * Edges[i]) - place;
                var onScreen = _car + new Vector2(Vector3.Dot(offset, right), Vector3.Dot(offset, ahead)) * Scale;
                edges[i] = Vector2.Clamp(onScreen, -half, half);
            }
        }
    }

    private Color ColorOf(int strip, int segment)
    {
        if (strip == Strips / 2)
            return route * (segment % 2 == 0 ? 1 : 0.7f);
        var isField = strip == 0 || strip == Strips - 1;
        return isField ? Field * (segment / SegmentsInField % 2 == 0 ? 1 : 0.8f) : Asphalt;
    }

    private static Vertex Corner(Vector2 place, Color color, float lift = 0) =>
        new(new Vector3(place, -lift), -Vector3.UnitZ, default, color.ToRgba());

    /// <summary>Two to each quad, whose corners go round clockwise from the lower left.</summary>
    private static uint[] Triangles()
    {
        var triangles = new uint[(Segments * Strips + 1) * 6];
        for (uint corner = 0, i = 0; i < triangles.Length; corner += 4, i += 6)
            new[] { corner, corner + 1, corner + 2, corner, corner + 2, corner + 3 }.CopyTo(triangles, (int)i);
        return triangles;
    }
}
