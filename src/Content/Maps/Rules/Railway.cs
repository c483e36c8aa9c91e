/*
 * Samples a line beside the road every 10 m, fits it to the land, and then uses those points for
 * everything else. Build smooths and raises them, hands them to the site as waypoints, puts a shed
 * at each end and lays the track in chunks through Lay. Scatter keeps its props away from
 * waypoints already added, so a railway has to be built before the scattered props that should
 * avoid it.
 */
using Slipline.Game.World;
using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Maps;

/// <summary>
/// A railway on a low bank beside the road. At both ends it turns away from the road into a shed, where trains can appear and
/// vanish unseen.
/// </summary>
internal sealed record Railway(Side Side, float Beside) : Scenery
{
    private const float Step = 10;
    private const int Chunk = 12;
    private const float SwingLength = 420;
    private const float SwingWidth = 260;
    private const float BankHeight = 1.1f;
    private const float HalfTop = 2.1f;
    private const float HalfFoot = 4.6f;
    /// <summary>
    /// Measured from the middle to one rail, so the rails lie 1.5 m apart.
    /// </summary>
    private const float Gauge = 0.75f;
    private const float MastEvery = 50;

    /// <summary>Distance at which it ends, which may lie beyond its own stretch.</summary>
    public required float Until { get; init; }

    public override void Build(Site site)
    {
        var side = Side == Side.Left ? -1 : 1;
        var count = (int)((Until - site.From) / Step);
        var points = new Vector3[count + 1];
        for (var i = 0; i <= count; i++)
        {
            // Distance to the nearer end, so both ends swing out alike: by 260 m at the very end,
            // fading out over 420 m. A line shorter than 840 m never comes fully back to its
            // distance beside the road.
            var inside = MathF.Min(i, count - i) * Step;
            var swing = (1 - Ramp(inside, 0, SwingLength)) * SwingWidth;
            points[i] = site.Road.Point(site.From + i * Step, side * (site.Road.HalfWidth + Beside + swing));
            points[i].Y = site.Ground.Height(points[i].X, points[i].Z);
        }
        // Smooths the heights of the land, since trains climb gently.
        for (var round = 0; round < 3; round++)
        {
            // A copy, so that every average in a round reads heights from before that round.
            var heights = points.Select(static p => p.Y).ToArray();
            // Averages up to 6 points to each side, 13 in all. The window is cut at the ends:
            // point 0 takes the mean of points 0 to 6.
            for (var i = 0; i <= count; i++)
                points[i].Y = heights[Math.Max(0, i - 6)..Math.Min(count + 1, i + 7)].Average();
        }
        for (var i = 0; i <= count; i++)
        {
            points[i].Y += BankHeight;
            var along = Vector3.Normalize(points[Math.Min(i + 1, count)] - points[Math.Max(i - 1, 0)]);
            // Just above the rails, whose tops lie at 0.16.
            site.Parts.Railway.Add(new Waypoint(site.From + i * Step, points[i] + Vector3.UnitY * 0.18f, along));
        }
        // Follows the raising of the points, so the sheds stand at the height of the bank's top.
        // Each is turned to look along the line, away from its end.
        foreach (var (end, next) in (ReadOnlySpan<(int, int)>)[(0, 1), (count, count - 1)])
        {
            var along = points[next] - points[end];
            site.Diorama.Put(
                Country.EngineShed,
                Matrix4x4.CreateRotationY(MathF.Atan2(along.X, along.Z)) * Matrix4x4.CreateTranslation(points[end])
            );
        }
        for (var first = 0; first < count; first += Chunk)
        {
            // The last point is also the first of the next chunk, which leaves no gap between
            // them.
            var last = Math.Min(first + Chunk, count);
            site.Diorama.Shape(points[first], DrawDistance.Far, first, b => Lay(b, points, first, last));
        }
    }

    private static void Lay(PropBuilder b, Vector3[] points, int first, int last)
    {
        var step = b.IsFar ? 3 : 1;
        for (var i = first; i < last; i += step)
        {
            // Cut at the chunk's end, as the far step of 3 could otherwise run past it.
            var next = Math.Min(i + step, last);
            Strip(0x6F675E, -HalfFoot, -2.4f, -HalfTop, 0);
            Strip(0x6F675E, HalfTop, 0, HalfFoot, -2.4f);
            Strip(0x6E665E, -HalfTop, 0, HalfTop, 0);
            if (b.IsFar)
                continue;
            Strip(0x4E443B, -1.25f, 0.04f, 1.25f, 0.04f);
            Strip(0xB9B4AC, -Gauge - 0.05f, 0.16f, -Gauge + 0.05f, 0.16f);
            Strip(0xB9B4AC, Gauge - 0.05f, 0.16f, Gauge + 0.05f, 0.16f);

            void Strip(uint color, float left, float leftUp, float right, float rightUp)
            {
                b.In(SurfaceKind.Land, color)
                    .Sheet(P(i, left, leftUp), P(next, left, leftUp), P(next, right, rightUp), P(i, right, rightUp), 10);
            }
        }
        for (var i = first; i < last; i++)
        {
            // Counts along the whole line and not within the chunk, so masts stay 5 points or 50 m
            // apart across chunks.
            if (i % (int)(MastEvery / Step) != 0)
                continue;
            b.In(SurfaceKind.Satin, 0x6A7A78).Bar(P(i, -2.7f, -1), P(i, -2.7f, 6.4f), 0.12f, 4);
            b.Bar(P(i, -2.7f, 5.9f), P(i, 0.2f, 5.9f), 0.06f, 3);
            // The wire may reach into the next chunk, so it is limited by the line's end instead
            // of the chunk's.
            var next = Math.Min(i + (int)(MastEvery / Step), points.Length - 1);
            if (!b.IsFar)
                b.In(SurfaceKind.Cloth, 0x6C727C).Mesh.Face(P(i, 0, 5.6f), P(next, 0, 5.6f), P(next, 0, 5.65f), P(i, 0, 5.65f));
        }

        Vector3 P(int at, float across, float up)
        {
            // Takes the direction from both neighbours in the full line, so two chunks get the
            // same corners where they meet. An offset across is level even on a slope: a line
            // towards +Z has its positive side at +X.
            var along = Vector3.Normalize(points[Math.Min(at + 1, points.Length - 1)] - points[Math.Max(at - 1, 0)]);
            return points[at] + Vector3.Normalize(new Vector3(along.Z, 0, -along.X)) * across + Vector3.UnitY * up;
        }
    }
}
