using Slipline.Engine.Drawing;
using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Maps;

/// <summary>
/// The asphalt with its lines. Lines are narrow strips of the surface itself, not a layer above it, so they are sharp and
/// never flicker.
/// </summary>
internal sealed class RoadSurface(RoadLayout road)
{
    private const float LineWidth = 0.17f;

    /// <summary>Metres between the two yellow lines on a narrow median.</summary>
    private const float DoubleLineGap = 0.14f;

    /// <summary>Metres: the width of these lines, which are thinner.</summary>
    private const float MinLineWidth = 0.12f;

    private const float SkirtWidth = 0.6f;
    private const float SkirtDrop = 0.35f;

    /// <summary>Metres of road that the texture covers.</summary>
    public const float MapLength = 38;

    private const int DashEvery = 3;
    private const float FarFrom = 170;
    private const int FarStep = 4;

    /// <summary>Darkens the road in tunnels beyond the range of the shadow map.</summary>
    private const float InTunnels = 0.62f;

    /// <summary>Metres over which dust from beside the road fades on the outer lane.</summary>
    private const float DustReach = 0.8f;

    /// <summary>How much less dust shows on the lines than beside them.</summary>
    private const float DustOnLines = 0.3f;

    /// <summary>Where the asphalt between two dashes or lines lies across the texture.</summary>
    private const float BesideLine = 0.08f;

    /// <summary>Stations over which the asphalt's age changes.</summary>
    private const float PavedAtOnce = 14;

    /// <summary>Stations over which a repair reaches.</summary>
    private const float RepairedAtOnce = 3.2f;

    /// <summary>How much a stretch's own colour covers the asphalt.</summary>
    private const float PavingShare = 0.75f;

    /// <summary>The same for the paint on a whole lane.</summary>
    private const float PaintShare = 0.7f;

    private static readonly Color Asphalt = Color.Hex(0x5A5A5E);
    private static readonly Color White = Color.Hex(0xE4E2DA);
    private static readonly Color Yellow = Color.Hex(0xE8AC30);

    // Sun and tyres bleach asphalt, which is almost black when it is laid.
    private static readonly Color Bleached = Color.Hex(0x68655F);
    private static readonly Color Settled = Color.Hex(0x525257);
    private static readonly Color Repaired = Color.Hex(0x42434A);

    private static readonly Color Sand = Color.Hex(0xA4845E);
    private static readonly Color Earth = Color.Hex(0x7A6C56);
    private static readonly Color Soot = Color.Hex(0x3E3C3C);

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
                Across(mesh, station, station + step, strip, daylight);
            if (step == 1)
                _marks.Add(mesh, station, daylight);
            mesh.Color = Earth;
            var edge = road.HalfWidth;
            Skirt(mesh, station, station + step, -edge, -edge - SkirtWidth);
            Skirt(mesh, station, station + step, edge, edge + SkirtWidth);
        }
        return mesh.Build($"road {first}");
    }

    private void Across(MeshBuilder mesh, int from, int to, Strip strip, float daylight)
    {
        var lane = Math.Clamp((int)MathF.Floor(Lanes((strip.From + strip.To) / 2)), 0, road.Plan.Road.LaneCount - 1);
        var isLine = strip.Color != Asphalt && (!strip.Dashed || from % DashEvery == 0);
        mesh.Quad(Corner(from, strip.From), Corner(to, strip.From), Corner(to, strip.To), Corner(from, strip.To));

        uint Corner(int station, float offset)
        {
            var color = isLine ? strip.Color : Pavement(station, lane);
            mesh.Color = Color.Lerp(color, DustAt(station), DustShare(station, offset) * (isLine ? DustOnLines : 1)) * daylight;
            return Point(mesh, station, offset, MapAcross(strip, offset, isLine), lane);
        }
    }

    /// <summary>Where a point of a strip lies across the texture, which shows paint on its edges and one lane between them.</summary>
    private float MapAcross(Strip strip, float offset, bool isLine)
    {
        if (strip.To - strip.From > 2 * LineWidth)
            return Lanes(offset);
        var aside = (offset - (strip.From + strip.To) / 2) / road.Plan.Road.LaneWidth;
        return isLine ? aside : aside + BesideLine;
    }

    private void Skirt(MeshBuilder mesh, int from, int to, float edge, float outside)
    {
        var lane = road.Plan.Road.LaneCount;
        var (a, b) = (Point(mesh, from, edge, Lanes(edge), lane), Point(mesh, to, edge, Lanes(edge), lane));
        var (c, d) = (
            Point(mesh, to, outside, Lanes(outside), lane, -SkirtDrop),
            Point(mesh, from, outside, Lanes(outside), lane, -SkirtDrop)
        );
        if (outside > edge)
            mesh.Quad(a, b, c, d);
        else
            mesh.Quad(d, c, b, a);
    }

    /// <summary>
    /// A vertex of the road. The texture covers one lane, so that its tyre tracks lie where tyres run, and is shifted along
    /// the road from lane to lane.
    /// </summary>
    private uint Point(MeshBuilder mesh, int station, float offset, float across, int lane, float lift = 0)
    {
        var along = road.Stations[station] / MapLength + lane * 0.37f + (offset < 0 && !road.Plan.Road.IsOneWay ? 0.5f : 0);
        return mesh.Point(road.Point(road.Stations[station], offset, lift), Vector3.UnitY, new Vector2(across, along));
    }

    /// <summary>Offset in lanes from the left edge line of a one-way road, or outwards from the median.</summary>
    private float Lanes(float offset)
    {
        var plan = road.Plan.Road;
        return (plan.IsOneWay ? offset + plan.LanesHalfWidth : MathF.Abs(offset) - plan.MedianWidth / 2) / plan.LaneWidth;
    }

    /// <summary>The asphalt's colour, which changes smoothly along a lane: bleached, or dark where it was repaired.</summary>
    private Color Pavement(int station, int lane)
    {
        var age = TerrainNoise.At(station / PavedAtOnce, lane * 3.7f, 5);
        var repair = TerrainNoise.At(station / RepairedAtOnce, lane * 5.3f, 6);
        var stretch = road.StretchAt(road.Stations[station]);
        var laid = Color.Lerp(Settled, Bleached, Ramp(age, -0.5f, 0.5f));
        if (stretch.Paving is { } paving)
            laid = Color.Lerp(laid, Color.Hex(paving), PavingShare);
        var color = Color.Lerp(laid, Repaired, Ramp(repair, 0.45f, 0.6f));
        return stretch.PaintedLane is { } painted && painted.Lane == lane ? Color.Lerp(color, Color.Hex(painted.Color), PaintShare) : color;
    }

    /// <summary>What wind and tyres carry onto the road: sand, earth, or soot in a town.</summary>
    private Color DustAt(int station) =>
        road.StretchAt(road.Stations[station]).Soil switch
        {
            Soil.Sand => Sand,
            Soil.Town or Soil.Paved => Soot,
            _ => Earth,
        };

    /// <summary>0 on the lanes to almost 1 in the drifts at the road's edge. A yard is swept, and has no edge.</summary>
    private float DustShare(int station, float offset)
    {
        if (road.Plan.Yard != null)
            return 0;
        var fromEdge = road.HalfWidth - MathF.Abs(offset);
        var drift = 0.65f + 0.5f * TerrainNoise.At(station / 2.3f, MathF.Sign(offset) * 4.1f, 7);
        return drift * Ramp(fromEdge, road.Plan.Road.ShoulderWidth + DustReach, 0);
    }

    /// <summary>
    /// A yellow edge line on the left and a white one on the right. On the far mesh a faint solid line replaces the dashes.
    /// </summary>
    private List<Strip> OneWayStrips(bool isFar)
    {
        var plan = road.Plan.Road;
        var at = -plan.LanesHalfWidth;
        List<Strip> strips =
        [
            new(-road.HalfWidth, at - LineWidth, Asphalt),
            new(at - LineWidth, at, Yellow),
            new(at, at + DustReach, Asphalt),
        ];
        at += DustReach;
        for (var lane = 1; lane < plan.LaneCount; lane++)
        {
            var line = -plan.LanesHalfWidth + lane * plan.LaneWidth - LineWidth / 2;
            strips.Add(new(at, line, Asphalt));
            at = line + LineWidth;
            strips.Add(isFar ? new(line, at, Color.Lerp(Asphalt, White, 1f / DashEvery)) : new(line, at, White, Dashed: true));
        }
        var edge = plan.LanesHalfWidth;
        return
        [
            .. strips,
            new(at, edge - DustReach, Asphalt),
            new(edge - DustReach, edge, Asphalt),
            new(edge, edge + LineWidth, White),
            new(edge + LineWidth, road.HalfWidth, Asphalt),
        ];
    }

    private List<Strip> NearStrips()
    {
        var plan = road.Plan.Road;
        var half = plan.MedianWidth / 2;
        var inner = MathF.Max(half - LineWidth, DoubleLineGap / 2);
        var outer = MathF.Max(half, inner + MinLineWidth);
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
                if (isLast)
                {
                    Add(at, line - DustReach, Asphalt);
                    at = line - DustReach;
                }
                Add(at, line, Asphalt);
                Add(line, line + LineWidth, White, dashed: !isLast);
                at = line + LineWidth;
            }
            Add(at, road.HalfWidth, Asphalt);
        }
        return strips;
    }

    private List<Strip> FarStrips()
    {
        var (half, lines) = (road.Plan.Road.MedianWidth / 2, road.HalfWidth - road.Plan.Road.ShoulderWidth);
        return
        [
            new(-half, half, Color.Lerp(Asphalt, Yellow, 0.5f)),
            new(half, lines - DustReach, Asphalt),
            new(lines - DustReach, lines, Asphalt),
            new(lines, lines + LineWidth, White),
            new(lines + LineWidth, road.HalfWidth, Asphalt),
            new(-lines, DustReach - lines, Asphalt),
            new(DustReach - lines, -half, Asphalt),
            new(-lines - LineWidth, -lines, White),
            new(-road.HalfWidth, -lines - LineWidth, Asphalt),
        ];
    }
}
