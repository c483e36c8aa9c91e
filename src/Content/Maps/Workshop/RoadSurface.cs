using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>
/// The asphalt with its lines. Lines are narrow strips of the surface itself, not a layer above it, so they are sharp and
/// never flicker.
/// </summary>
internal sealed class RoadSurface(RoadLayout road)
{
    private const float LineWidth = 0.17f;

    /// <summary>On a narrow median the two yellow lines are thinner and keep this distance.</summary>
    private const float DoubleLineGap = 0.14f;
    private const float ThinnestLine = 0.12f;
    private const float SkirtWidth = 0.6f;
    private const float SkirtDrop = 0.35f;

    /// <summary>Metres of road that the texture covers.</summary>
    public const float MapLength = 38;

    private const int DashEvery = 3;
    private const float FarFrom = 170;
    private const int FarStep = 4;

    /// <summary>Darkens the road in tunnels beyond the range of the shadow map.</summary>
    private const float InTunnels = 0.62f;

    /// <summary>Metres over which dirt and the shade of rails darken the road towards its edge.</summary>
    private const float GrimeWidth = 0.9f;

    private const float Grime = 0.72f;

    /// <summary>Stations that were paved at one time.</summary>
    private const int PavedAtOnce = 18;

    private static readonly Color Asphalt = Color.Hex(0x5A5A5E);
    private static readonly Color Shoulder = Color.Hex(0x545254);
    private static readonly Color White = Color.Hex(0xE4E2DA);
    private static readonly Color Yellow = Color.Hex(0xE8AC30);

    private readonly RoadMarks _marks = new(road);

    /// <summary>One strip along the road, between two offsets from its middle.</summary>
    private readonly record struct Strip(float From, float To, Color Color, bool Dashed = false);

    public IEnumerable<MapPiece> Pieces()
    {
        var (near, far) = road.Plan.Road.IsOneWay ? (OneWayStrips(isFar: false), OneWayStrips(isFar: true)) : (NearStrips(), FarStrips());
        for (var first = 0; first < road.Stations.Count; first += RoadStations.PerPiece)
            yield return new MapPiece(Build(near, first, 1), Build(far, first, FarStep), FarFrom, MapPiece.Everywhere);
    }

    private Mesh Build(List<Strip> strips, int first, int step)
    {
        var mesh = new MeshBuilder { Part = (int)SurfaceKind.Asphalt };
        for (var station = first; station < first + RoadStations.PerPiece; station += step)
        {
            var daylight = road.StretchAt(road.Stations[station] + 1).Bed == RoadBed.Tunnel ? InTunnels : 1;
            foreach (var strip in strips)
            {
                var color = strip.Dashed && station % DashEvery != 0 ? Asphalt : strip.Color;
                if (color == Asphalt)
                    color = Worn(color, station, (int)MathF.Floor(Lanes((strip.From + strip.To) / 2)));
                Across(
                    mesh,
                    station,
                    station + step,
                    strip,
                    color * daylight,
                    isClean: road.Plan.Yard != null || color == White || color == Yellow
                );
            }
            if (step == 1)
                _marks.Add(mesh, station, daylight);
            mesh.Color = Shoulder;
            var edge = road.HalfWidth;
            Skirt(mesh, station, station + step, -edge, -edge - SkirtWidth);
            Skirt(mesh, station, station + step, edge, edge + SkirtWidth);
        }
        return mesh.Build($"road {first}");
    }

    private void Across(MeshBuilder mesh, int from, int to, Strip strip, Color color, bool isClean)
    {
        var lane = Lanes((strip.From + strip.To) / 2);
        mesh.Quad(Corner(from, strip.From), Corner(to, strip.From), Corner(to, strip.To), Corner(from, strip.To));

        uint Corner(int station, float offset)
        {
            mesh.Color = isClean ? color : color * float.Lerp(Grime, 1, MathF.Min(1, (road.HalfWidth - MathF.Abs(offset)) / GrimeWidth));
            return Point(mesh, station, offset, lane);
        }
    }

    private void Skirt(MeshBuilder mesh, int from, int to, float edge, float outside)
    {
        var lane = road.Plan.Road.LaneCount;
        var (a, b) = (Point(mesh, from, edge, lane), Point(mesh, to, edge, lane));
        var (c, d) = (Point(mesh, to, outside, lane, -SkirtDrop), Point(mesh, from, outside, lane, -SkirtDrop));
        if (outside > edge)
            mesh.Quad(a, b, c, d);
        else
            mesh.Quad(d, c, b, a);
    }

    /// <summary>
    /// A vertex of the road. The texture covers one lane, so that its tyre tracks lie where tyres run, and is shifted along
    /// the road from lane to lane.
    /// </summary>
    private uint Point(MeshBuilder mesh, int station, float offset, float lane, float lift = 0)
    {
        var along = road.Stations[station] / MapLength + MathF.Floor(lane) * 0.37f + (offset < 0 && !road.Plan.Road.IsOneWay ? 0.5f : 0);
        return mesh.Point(road.Point(road.Stations[station], offset, lift), Vector3.UnitY, new Vector2(Lanes(offset), along));
    }

    /// <summary>Offset in lanes from the left edge line of a one-way road, or outwards from the median.</summary>
    private float Lanes(float offset)
    {
        var plan = road.Plan.Road;
        return (plan.IsOneWay ? offset + plan.LanesHalfWidth : MathF.Abs(offset) - plan.MedianWidth / 2) / plan.LaneWidth;
    }

    /// <summary>Alternates older and newer asphalt along the road, and from lane to lane.</summary>
    private static Color Worn(Color color, int station, int lane) =>
        color
        * (
            0.88f
            + 0.1f * PositionRandom.Roll(station / PavedAtOnce, 0, 5)
            + 0.1f * PositionRandom.Roll((station + 7 * lane) / PavedAtOnce, lane, 6)
        );

    /// <summary>
    /// A yellow edge line on the left and a white one on the right. On the far mesh a faint solid line replaces the dashes.
    /// </summary>
    private List<Strip> OneWayStrips(bool isFar)
    {
        var plan = road.Plan.Road;
        var at = -plan.LanesHalfWidth;
        List<Strip> strips = [new(-road.HalfWidth, at - LineWidth, Shoulder), new(at - LineWidth, at, Yellow)];
        for (var lane = 1; lane < plan.LaneCount; lane++)
        {
            var line = -plan.LanesHalfWidth + lane * plan.LaneWidth - LineWidth / 2;
            strips.Add(new(at, line, Asphalt));
            at = line + LineWidth;
            strips.Add(isFar ? new(line, at, Color.Lerp(Asphalt, White, 1f / DashEvery)) : new(line, at, White, Dashed: true));
        }
        var edge = plan.LanesHalfWidth;
        return [.. strips, new(at, edge, Asphalt), new(edge, edge + LineWidth, White), new(edge + LineWidth, road.HalfWidth, Shoulder)];
    }

    private List<Strip> NearStrips()
    {
        var plan = road.Plan.Road;
        var half = plan.MedianWidth / 2;
        var inner = MathF.Max(half - LineWidth, DoubleLineGap / 2);
        var outer = MathF.Max(half, inner + ThinnestLine);
        var strips = new List<Strip> { new(-inner, inner, Asphalt) };
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            void Add(float from, float to, Color color, bool dashed = false) =>
                strips.Add(side > 0 ? new(from, to, color, dashed) : new(-to, -from, color, dashed));
            Add(inner, outer, Yellow);
            var at = outer;
            for (var lane = 1; lane <= plan.LaneCount; lane++)
            {
                var end = half + lane * plan.LaneWidth;
                var isLast = lane == plan.LaneCount;
                var line = isLast ? end : end - LineWidth / 2;
                Add(at, line, Asphalt);
                Add(line, line + LineWidth, White, dashed: !isLast);
                at = line + LineWidth;
            }
            Add(at, road.HalfWidth, Shoulder);
        }
        return strips;
    }

    private List<Strip> FarStrips()
    {
        var (half, lines) = (road.Plan.Road.MedianWidth / 2, road.HalfWidth - road.Plan.Road.ShoulderWidth);
        return
        [
            new(-half, half, Color.Lerp(Asphalt, Yellow, 0.5f)),
            new(half, lines, Asphalt),
            new(lines, lines + LineWidth, White),
            new(lines + LineWidth, road.HalfWidth, Shoulder),
            new(-lines, -half, Asphalt),
            new(-lines - LineWidth, -lines, White),
            new(-road.HalfWidth, -lines - LineWidth, Shoulder),
        ];
    }
}
