using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Maps;

/// <summary>
/// The deck of the opposite direction, beyond the left barrier of an elevated road. It descends out of sight at both ends,
/// and may reach across the end of the loop.
/// </summary>
internal sealed record OppositeCarriageway(float From, float To) : Scenery
{
    public const int LaneCount = 3;

    private const float NearEdge = -10.2f;
    private const float LaneWidth = 3.6f;
    private const float FarEdge = NearEdge - LaneCount * LaneWidth - 0.4f;
    private const float Step = 15;
    private const float RampLength = 220;
    private const float RampDepth = 12;

    /// <summary>Metres above the road, so that the deck's cars show above the barrier.</summary>
    private const float Lift = 0.45f;

    public Vector3 InLane(RoadLayout road, float distance, int lane) => Point(road, distance, NearEdge - (lane + 0.5f) * LaneWidth);

    public override void Build(Site site)
    {
        for (var i = 0; From + i * Step < To; i++)
        {
            var at = From + i * Step;
            site.Diorama.Shape(site.Road.Point(at, NearEdge), DrawDistance.Far, i, b => Lay(site.Road, b, at));
        }
    }

    private Vector3 Point(RoadLayout road, float distance, float offset, float up = 0) =>
        road.Point(distance, offset, up + Lift - RampDepth * (1 - Ramp(MathF.Min(distance - From, To - distance), 0, RampLength)));

    private void Lay(RoadLayout road, PropBuilder b, float at)
    {
        void Strip(uint color, float left, float leftUp, float right, float rightUp, float length = Step) =>
            b.In(SurfaceKind.Matt, color)
                .Mesh.Face(
                    Point(road, at, left, leftUp),
                    Point(road, at + length, left, leftUp),
                    Point(road, at + length, right, rightUp),
                    Point(road, at, right, rightUp)
                );

        Strip(0x4C4C50, FarEdge, 0, NearEdge, 0);
        Strip(0xB0ACA4, FarEdge, 0.9f, FarEdge, 0);
        Strip(0x98948C, NearEdge, 0.25f, NearEdge, -1.6f);
        if (b.IsFar)
            return;
        for (var lane = 1; lane < LaneCount; lane++)
            Strip(0xD8D6CE, NearEdge - lane * LaneWidth - 0.1f, 0.03f, NearEdge - lane * LaneWidth + 0.1f, 0.03f, length: 5);
    }
}
