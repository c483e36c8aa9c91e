using NetTopologySuite.Geometries;
using NetTopologySuite.Triangulate;

namespace Slipline.Content.Maps;

/// <summary>
/// Triangulates the land with small triangles beside the road and large ones far away. The road is left open; its edge and
/// the land's share their vertices.
/// </summary>
internal sealed class LandMesher(RoadLayout road, LandForm land, float margin)
{
    // Rows of vertices beside the road: metres from the asphalt, and stations from one to the next.
    private static readonly (float Beside, int Every)[] Rows = [(0, 2), (2.2f, 4), (7, 4), (15, 4), (30, 4)];

    // Additional rows where the land rises above the road, or its triangles would reach across the rails.
    private static readonly float[] CuttingRows = [2.2f, 5.5f, 10, 15];

    private const float CuttingHeight = 4;
    private const float BankHeight = 0.5f;
    private const float TunnelWall = 1.6f;
    private const float QuayStep = 14;
    private const float RowsReach = 40;
    private const float FinestCell = 52;

    /// <summary>Paved land is flat, and mostly hidden by buildings.</summary>
    private const float FinestPavedCell = 210;

    private const float CoarsestCell = 420;
    private const float CellByDistance = 0.42f;

    /// <summary>Height from which triangles are smaller, since high land is seen against the sky.</summary>
    private const float MountainsFrom = 130;

    private readonly Dictionary<(int, int), (float X, float Z)> _points = [];

    public IReadOnlyList<(Vector3 A, Vector3 B, Vector3 C)> Build()
    {
        AddRoadRows();
        AddPortals();
        AddShore();
        AddYardEdge();
        AddWideLand();

        var builder = new DelaunayTriangulationBuilder();
        builder.SetSites([.. _points.Values.Select(static p => new Coordinate(p.X, p.Z))]);
        var found = builder.GetSubdivision().GetTriangleCoordinates(includeFrame: false);
        var triangles = new List<(Vector3, Vector3, Vector3)>(found.Count);
        foreach (var corners in found)
        {
            var (a, b, c) = (Lift(corners[0]), Lift(corners[1]), Lift(corners[2]));
            if (Vector3.Cross(b - a, c - a).Y < 0)
                (b, c) = (c, b);
            if (!IsOpen(a, b, c))
                triangles.Add((a, b, c));
        }
        return triangles;
    }

    private Vector3 Lift(Coordinate at) => new((float)at.X, land.Height((float)at.X, (float)at.Y), (float)at.Y);

    /// <summary>Whether a triangle lies on the road with no land above it.</summary>
    private bool IsOpen(Vector3 a, Vector3 b, Vector3 c)
    {
        var middle = (a + b + c) / 3;
        var (distance, offset) = road.Find(middle.X, middle.Z);
        var bed = road.StretchAt(distance).Bed;
        var isInTunnel = road.Tunnels.Any(tunnel => distance > tunnel.From - 0.4f && distance < tunnel.To + 0.4f);
        if (MathF.Abs(offset) > road.HalfWidth + (isInTunnel ? TunnelWall : -0.02f) || bed == RoadBed.Bridge)
            return false;
        return !(IsCovered(a) && IsCovered(b) && IsCovered(c));

        bool IsCovered(Vector3 p)
        {
            var (at, _) = road.Find(p.X, p.Z);
            return road.StretchAt(at).Bed == RoadBed.Tunnel && road.DepthInStretch(at) > 1;
        }
    }

    private void AddRoadRows()
    {
        for (var i = 0; i < road.Stations.Count; i++)
        {
            var distance = road.Stations[i];
            var isUnderDeck = road.StretchAt(distance) is { Bed: RoadBed.Bridge, Soil: Soil.Paved };
            foreach (var (beside, every) in Rows)
            {
                // A yard is level and needs only the edge of the asphalt, and so does a street under a deck.
                if (i % every != 0 || beside > 0 && (land.Yard != null || isUnderDeck))
                    continue;
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    Add(road.Point(distance, side * (road.HalfWidth + beside)));
            }
            var bed = road.StretchAt(distance).Bed;
            if (bed == RoadBed.Ground && i % 2 == 0)
                AddCuttings(distance);
            if (bed is RoadBed.Tunnel or RoadBed.Bridge && i % 4 == 0)
                Add(road.Point(distance, 0));
        }
    }

    /// <summary>Two close rows at each mouth of a tunnel, between which the land rises behind the portal.</summary>
    private void AddPortals()
    {
        foreach (var (from, to) in road.Tunnels)
        foreach (var distance in (ReadOnlySpan<float>)[from - 0.4f, from + 1.5f, to - 1.5f, to + 0.4f])
        foreach (var beside in (ReadOnlySpan<float>)[-road.HalfWidth, -4, 0, TunnelWall, 5, 9, 14])
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Add(road.Point(distance, side * (road.HalfWidth + beside)));
    }

    private void AddCuttings(float distance)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var above = road.Point(distance, side * (road.HalfWidth + CuttingRows[^2]));
            var rise = land.Height(above.X, above.Z) - above.Y;
            foreach (
                var beside in CuttingRows[
                    ..(
                        rise > CuttingHeight ? CuttingRows.Length
                        : rise > BankHeight ? 1
                        : 0
                    )
                ]
            )
                Add(road.Point(distance, side * (road.HalfWidth + beside)));
        }
    }

    private void AddShore()
    {
        var corners = land.Shore.Corners;
        for (var i = 0; i < corners.Length; i++)
        {
            var (a, b) = (
                new Vector2(corners[i].X, corners[i].Z),
                new Vector2(corners[(i + 1) % corners.Length].X, corners[(i + 1) % corners.Length].Z)
            );
            var along = Vector2.Normalize(b - a);
            var inland = new Vector2(-along.Y, along.X);
            if (corners[i].Cliff > 1.5f && corners[(i + 1) % corners.Length].Cliff > 1.5f)
            {
                AddQuay(a, b, along, inland);
                continue;
            }
            for (var at = 0f; at < Vector2.Distance(a, b); )
            {
                var point = a + along * at;
                var step = Math.Clamp(DistanceToRoad(point) * 0.2f, 24, 300);
                foreach (var away in (ReadOnlySpan<float>)[-6, 4, 16, 34])
                    if (step < 90 || away is 4 or 34)
                        AddFree(point + inland * away);
                at += step;
            }
        }
    }

    /// <summary>A quay falls vertically to the water. Vertices on all sides of its ends keep its corners square.</summary>
    private void AddQuay(Vector2 from, Vector2 to, Vector2 along, Vector2 inland)
    {
        var steps = (int)MathF.Ceiling(Vector2.Distance(from, to) / QuayStep);
        var points = Enumerable.Range(1, steps - 1).Select(step => Vector2.Lerp(from, to, step / (float)steps));
        foreach (var point in points.Concat([from - along * 0.4f, from + along * 0.4f, to - along * 0.4f, to + along * 0.4f]))
        foreach (var edge in (ReadOnlySpan<Vector2>)[point + inland * 0.4f, point - inland * 0.4f])
            Keep(edge.X, edge.Y);
    }

    private void AddYardEdge()
    {
        var corners = road.Plan.Yard?.Corners ?? [];
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var along = Vector2.Normalize(to - from);
            for (var at = 0f; at < Vector2.Distance(from, to) + QuayStep; at += QuayStep * 1.5f)
            {
                var point =
                    from + along * MathF.Min(at, Vector2.Distance(from, to)) + new Vector2(along.Y, -along.X) * (YardShape.Margin - 0.5f);
                Add(new Vector3(point.X, 0, point.Y));
            }
        }
    }

    private void AddWideLand()
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var at = 0f; at < road.Length; at += 20)
        {
            var point = road.Point(at, 0);
            (min, max) = (Vector2.Min(min, new(point.X, point.Z)), Vector2.Max(max, new(point.X, point.Z)));
        }
        (min, max) = (min - new Vector2(margin), max + new Vector2(margin));
        for (var x = min.X; x < max.X; x += CoarsestCell)
        for (var z = min.Y; z < max.Y; z += CoarsestCell)
            Divide(x, z, CoarsestCell);
    }

    private void Divide(float x, float z, float size)
    {
        var middle = new Vector2(x + size / 2, z + size / 2);
        var near = MathF.Max(0, DistanceToRoad(middle) - size * 0.5f);
        var finest = road.StretchAt(road.Find(middle.X, middle.Y).Distance).Soil == Soil.Paved ? FinestPavedCell : FinestCell;
        if (size > finest && size > MathF.Max(finest, near * CellByDistance * (land.Height(middle.X, middle.Y) > MountainsFrom ? 0.4f : 1)))
        {
            foreach (var (dx, dz) in ((float, float)[])[(0, 0), (size / 2, 0), (0, size / 2), (size / 2, size / 2)])
                Divide(x + dx, z + dz, size / 2);
            return;
        }
        if (land.Shore.Measure(middle.X, middle.Y).Inland < -size * 0.8f)
            return;
        var (cx, cz) = ((int)middle.X, (int)middle.Y);
        AddFree(middle + (new Vector2(PositionRandom.Roll(cx, cz, 1), PositionRandom.Roll(cx, cz, 2)) - new Vector2(0.5f)) * size * 0.7f);
    }

    private float DistanceToRoad(Vector2 point) => MathF.Abs(road.Find(point.X, point.Y).Offset);

    /// <summary>Adds a vertex of the open land, unless it is too close to the rows along the road.</summary>
    private void AddFree(Vector2 point)
    {
        if (DistanceToRoad(point) > road.HalfWidth + RowsReach)
            Add(new Vector3(point.X, 0, point.Y));
    }

    /// <summary>Adds a vertex, unless it would break the edge of a quay.</summary>
    private void Add(Vector3 point)
    {
        var (inland, cliff) = land.Shore.Measure(point.X, point.Z);
        if (cliff <= 1.5f || MathF.Abs(inland) > QuayStep * 0.7f)
            Keep(point.X, point.Z);
    }

    private void Keep(float x, float z) => _points.TryAdd(((int)MathF.Round(x * 2), (int)MathF.Round(z * 2)), (x, z));
}
