/*
 * Compares the baked meshes of the maps with the road layout they belong to. The test of the lanes
 * goes through the mesh corners themselves. The other two call Open, which gathers the triangles
 * of the pieces named "land ..." into a Ground, and ask that for the height of the land at sampled
 * points. Places without a yard count as highways, and the harbour stands for the yards.
 */
using Slipline.Content.Maps;

namespace Slipline.Content.Tests.Maps;

/// <summary>The drawn terrain matches the ground that cars drive on.</summary>
public class LandTests
{
    /// <summary>
    /// Land that closes over the road must lie more than this many metres above it.
    /// </summary>
    private const float Headroom = 7.2f;
    private const float TallestLorry = 4;

    public static TheoryData<string> Highways =>
        [.. MapList.Places.Where(static place => place.Yard == null).Select(static place => place.Key)];

    [Theory]
    [MemberData(nameof(Highways))]
    public void No_scenery_reaches_into_the_lanes(string key)
    {
        var plan = MapList.Places.Single(place => place.Key == key);
        var road = new RoadLayout(plan);
        foreach (var mesh in BakedMap.Open(plan).Pieces.Select(static piece => piece.Mesh))
        // The corners of plant textures are transparent.
        foreach (
            var index in mesh.Parts.Where(static (_, kind) => kind != (int)SurfaceKind.Plants).SelectMany(static part => part).Distinct()
        )
        {
            // A corner is wrong if it lies within the lanes and between 0.3 and 4 m above the
            // road: one at 0.2 m passes as part of the surface, one at 3 m fails, and one at 5 m
            // hangs above the tallest lorry.
            var vertex = mesh.Vertices[index];
            var (distance, offset) = road.Find(vertex.Position.X, vertex.Position.Z);
            if (MathF.Abs(offset) < plan.Road.LanesHalfWidth && vertex.Position.Y - road.HeightAt(distance) is > 0.3f and < TallestLorry)
                Assert.Fail($"\"{mesh.Name}\" reaches into the road at {distance} m, {offset} m from its middle.");
        }
    }

    [Theory]
    [MemberData(nameof(Highways))]
    public void Land_never_buries_the_rails_and_closes_over_the_tunnel(string key)
    {
        var (road, _, ground) = Open(MapList.Places.Single(place => place.Key == key));
        var rail = road.HalfWidth + RoadCollision.WallBeside;
        for (var distance = 0f; distance < road.Length; distance += 1.3f)
        {
            // Land has to close over the road only from 2 m inside a tunnel stretch. Nearer to its
            // ends, both open and covered places pass.
            var isCovered = road.StretchAt(distance).Bed == RoadBed.Tunnel && road.DepthInStretch(distance) > 2;
            foreach (var offset in (ReadOnlySpan<float>)[-rail, 0, rail])
            {
                var place = road.Point(distance, offset);
                // A place without land counts as 0 m, which passes in the open and fails inside a
                // tunnel.
                var above = ground.TryFind(place.X, place.Z, out var height) ? height - place.Y : 0;
                Assert.True(
                    above > Headroom || above < 0.4f && !isCovered,
                    $"At {distance} m, {offset} m from the middle, the land lies {above} m above the road."
                );
            }
        }
    }

    [Fact]
    public void A_yard_has_concrete_wherever_a_car_can_go()
    {
        var (road, land, ground) = Open(Harbour.Plan);
        var corners = Harbour.Plan.Yard!.Corners;
        var (min, max) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        for (var x = min.X + 0.5f; x < max.X; x += 2.5f)
        for (var z = min.Y + 0.5f; z < max.Y; z += 2.5f)
        {
            // The grid covers the box around the corners, so points outside the yard itself are
            // skipped, as are those on the road or within 0.6 m of its edge.
            if (land.Yard!.DistanceInside(x, z) < 0 || MathF.Abs(road.Find(x, z).Offset) < road.HalfWidth + 0.6f)
                continue;
            Assert.True(
                ground.TryFind(x, z, out var height) && MathF.Abs(height) < 0.1f,
                $"At {x}, {z} the ground that is seen lies at {height} m."
            );
        }
    }

    private static (RoadLayout, LandForm, Ground) Open(MapPlan plan)
    {
        var road = new RoadLayout(plan);
        var land = new LandForm(road);
        // Each part of a mesh is a list of vertex indices, and three in a row make one triangle.
        var triangles =
            from piece in BakedMap.Open(plan).Pieces
            where piece.Mesh.Name.StartsWith("land ")
            from corners in piece.Mesh.Parts.SelectMany(static part => part.Chunk(3))
            select (
                piece.Mesh.Vertices[corners[0]].Position,
                piece.Mesh.Vertices[corners[1]].Position,
                piece.Mesh.Vertices[corners[2]].Position
            );
        return (road, land, new Ground(land, [.. triangles]));
    }
}
