/*
 * Works out the height of the land on demand from the road, the land plan and the shoreline, and
 * keeps no results of its own. Height starts from the natural relief, which is the plan's own
 * function or else Natural, and fits it to the stretch of road found for the spot: covered over
 * tunnels, lowered for sea views, levelled beside the road, left natural under bridges. LandMesher
 * lifts its vertices to it, and Ground falls back on it where it finds no triangle.
 */
using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Maps;

/// <summary>The height of the land at any place: the planned coast and hills, adjusted to the road.</summary>
internal sealed class LandForm
{
    private const float VergeWidth = 2.5f;
    private const float TunnelCover = 10;
    private const float TunnelCoverReach = 26;
    private const float PortalReach = 6;
    private const float PortalRise = 0.8f;
    private const float BridgeEndSlope = 22;
    private const float SeaViewReach = 160;
    private const float SeaViewFall = 0.14f;

    private readonly RoadLayout _road;
    private readonly LandPlan _plan;
    private readonly Shoreline _shore;

    public LandForm(RoadLayout road)
    {
        _road = road;
        _plan = road.Plan.Land;
        _shore = new Shoreline(_plan.Shore, _plan.Islands);
        Yard = road.Plan.Yard is { } yard ? new YardShape(yard) : null;
    }

    public Shoreline Shore => _shore;
    public YardShape? Yard { get; }

    public float Height(float x, float z)
    {
        // The yard overrides road and relief, but only landward of the shore; beyond the waterline
        // the usual rules apply.
        if (Yard?.Contains(x, z) == true && _shore.Measure(x, z).Inland > 0)
            return YardShape.Drawn;
        var (distance, offset) = _road.Find(x, z);
        // Negative on the asphalt itself.
        var beside = MathF.Abs(offset) - _road.HalfWidth;
        var natural = _plan.Relief?.Invoke(_road, new(x, z)) ?? Natural(x, z);
        var stretch = _road.StretchAt(distance);
        var roadHeight = _road.HeightAt(distance);
        if (stretch.Bed == RoadBed.Tunnel)
        {
            var (cover, depth) = (roadHeight + TunnelCover, _road.DepthInStretch(distance));
            // Only raises the land, so that low ground still covers the tunnel. The extra height
            // of 0.12 per metre stops at 6, reached 50 m inside.
            var covered = MathF.Max(natural, float.Lerp(cover + MathF.Min(6, depth * 0.12f), natural, Ramp(beside, 0, TunnelCoverReach)));
            // The hill slopes down to the top of each portal.
            return MathF.Min(covered, cover + PortalRise * (depth + MathF.Max(0, beside - PortalReach)));
        }
        if (stretch.HasSeaView && offset > 0)
        {
            // Full within 80 m of the asphalt and from 80 m into the stretch. There, land 50 m out
            // is held at least 7 m below the road.
            var open = Ramp(beside, SeaViewReach, SeaViewReach / 2) * Ramp(_road.DepthInStretch(distance), 0, SeaViewReach / 2);
            natural = float.Lerp(natural, MathF.Min(natural, roadHeight - SeaViewFall * beside), open);
        }
        // The slope varies, so that cuttings have buttresses and gullies.
        var slope = SlopeAt(distance, left: offset < 0) * (1 + 0.4f * TerrainNoise.Rough(x / 22, z / 22, 2, 4));
        // 1 holds the land to the road, 0 leaves it natural. With a slope of 10, it lets go
        // between 2.5 and 12.5 m.
        var held = 1 - Ramp(beside, VergeWidth, VergeWidth + slope);
        // Depth is also small where two bridge stretches meet, so without the abutment test a bank
        // would rise under the joint.
        if (stretch.Bed == RoadBed.Bridge)
            held *= IsNearAbutment(distance) ? 1 - Ramp(_road.DepthInStretch(distance), 0, BridgeEndSlope) : 0;
        var bed = roadHeight - 0.5f * Ramp(beside, 0.5f, VergeWidth + 1);
        return float.Lerp(natural, bed, held);
    }

    public Vector3 Normal(float x, float z, float reach)
    {
        // Differences across twice the reach, hence the same 2 * reach as the upward part; level
        // land gives (0, 1, 0).
        var dx = Height(x + reach, z) - Height(x - reach, z);
        var dz = Height(x, z + reach) - Height(x, z - reach);
        return Vector3.Normalize(new Vector3(-dx, 2 * reach, -dz));
    }

    /// <summary>Whether a bridge ends nearby. False where one bridge continues as the next.</summary>
    private bool IsNearAbutment(float distance) =>
        _road.StretchAt(distance - BridgeEndSlope).Bed != RoadBed.Bridge
        || _road.StretchAt(distance + BridgeEndSlope).Bed != RoadBed.Bridge;

    private float Natural(float x, float z)
    {
        var (inland, cliff) = _shore.Measure(x, z);
        var (sea, level) = (_plan.SeaLevel, _plan.Level);
        // A cliff value above 1.5 marks a quay: the height jumps at the waterline, with no beach.
        if (cliff > 1.5f)
            return inland > 0 ? level : sea - 8;
        if (inland < 0)
            return sea - MathF.Min(14, -inland * float.Lerp(0.12f, 0.6f, cliff));

        var beach = sea + inland * 0.14f;
        var steep = sea + (level - sea) * Ramp(inland + 5 * TerrainNoise.Rough(x / 25, z / 25, 3), -4, 26) + 0.02f * inland;
        // The level caps beach and cliff alike, so hills must be added afterwards.
        var height = MathF.Min(float.Lerp(beach, steep, cliff), level + 1.5f * TerrainNoise.Rough(x / 140, z / 140, 3));

        foreach (var hill in _plan.Hills)
        {
            var away = Vector2.Distance(new(x, z), new(hill.X, hill.Z)) / hill.Radius;
            if (away >= 1)
                continue;
            // Falls from 1 at the centre to 0 at the radius without a crease; halfway out it is
            // 0.5625.
            var dome = (1 - away * away) * (1 - away * away);
            var crests = TerrainNoise.Ridges(x / (hill.Radius * 0.55f) + hill.X, z / (hill.Radius * 0.55f), 5);
            height +=
                hill.Height
                * dome
                * float.Lerp(1 + 0.25f * TerrainNoise.Rough(x / 160, z / 160), 0.35f + 1.1f * crests, hill.Rugged)
                * Ramp(inland, 0, float.Lerp(70, 16, cliff));
        }
        return height;
    }

    /// <summary>The stretch's slope, blended into its neighbour's around the border between them.</summary>
    private float SlopeAt(float distance, bool left)
    {
        const float border = 40;
        float Of(float at) => left ? _road.StretchAt(at).LeftSlope : _road.StretchAt(at).RightSlope;
        // At a border from slope 10 to 30, two samples still read 10 and three read 30, which
        // gives 22.
        return (Of(distance - border) + Of(distance - border / 2) + Of(distance) + Of(distance + border / 2) + Of(distance + border)) / 5;
    }
}
