/*
 * Checks the geometry of dents: splitting triangles must not tear the mesh, a dent must start at
 * the surface it hits, and a merged dent must be at least as deep as each of its two sources.
 * OpenEdges measures tears as metres of unmatched edge.
 */
using Slipline.Content.Cars;
using Slipline.Content.Damage;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Tests.Damage;

public sealed class DentedMeshTests
{
    /// <summary>A gap would show the road through the car.</summary>
    [Fact]
    public void Splitting_the_panels_around_a_dent_leaves_no_gap_between_them()
    {
        var whole = BakedCar.Open(Vireo.Blueprint).Near;
        var dent = new Dent(new(0.3f, 0.5f, 2), -Vector3.UnitZ, Start: -2.2f, HalfWidth: 0.4f, Depth: 0.4f);
        var vertices = new List<Vertex>(whole.Vertices);

        // Refine adds vertices to the one shared list, so the new indices of each part fit the
        // same final mesh.
        uint[][] parts = [.. whole.Parts.Select(part => DentedMesh.Refine(part, vertices, [dent], DentedMesh.NearTolerance))];

        // Proves that splitting took place; otherwise the comparison below would hold trivially.
        Assert.True(vertices.Count > whole.Vertices.Length * 1.05f);
        Assert.Equal(OpenEdges(whole), OpenEdges(new Mesh("split", [.. vertices], parts)), 0.01f);
    }

    [Fact]
    public void A_dent_in_a_flat_side_begins_at_that_side()
    {
        var lorry = BakedCar.Open(Lorry.Blueprint).Near;

        var start = DentedBody.StartOf(lorry, new(lorry.Max.X, 0.5f, 0.3f), -Vector3.UnitX, halfWidth: 0.15f);

        // Start is measured along the push. With a push towards -x, a side at x = 1.2 starts at
        // -1.2.
        Assert.Equal(-lorry.Max.X, start, 0.3f);
    }

    /// <summary>A lamp that the first hit broke would be whole again.</summary>
    [Fact]
    public void A_second_hit_beside_the_first_bends_nothing_back()
    {
        var first = new Dent(new(0.5f, 0.5f, 2), -Vector3.UnitZ, Start: -2, HalfWidth: 0.2f, Depth: 0.3f);
        var second = first with { Place = new(0, 0.5f, 2), Depth = 0.35f };

        var both = second.Over(first);

        // Walks across both dents, which span -0.2 to 0.2 and 0.3 to 0.7, and the metal around
        // them.
        for (var x = -0.9f; x < 0.9f; x += 0.1f)
        {
            var lamp = new Vector3(x, 0.6f, 1.9f);
            Assert.True(both.GivesWayAt(lamp) >= MathF.Max(first.GivesWayAt(lamp), second.GivesWayAt(lamp)) - 0.001f);
        }
    }

    /// <summary>Metres of edges that belong to one triangle only.</summary>
    private static float OpenEdges(Mesh mesh)
    {
        // Neighbouring triangles run along a shared edge in opposite directions, so an edge
        // cancels its reverse. Keys are positions, so duplicate vertices at a seam still match. If
        // a 1 m edge were split on one side only, the whole edge and its two halves would stay
        // open, adding 2 m.
        var open = new Dictionary<(Vector3, Vector3), int>();
        foreach (var part in mesh.Parts)
            for (var i = 0; i < part.Length; i++)
            {
                // The third corner leads back to the first: index 5 pairs with 3.
                var (from, to) = (Place(part[i]), Place(part[i % 3 == 2 ? i - 2 : i + 1]));
                if (open.TryGetValue((to, from), out var count) && count > 0)
                    open[(to, from)]--;
                else
                    open[(from, to)] = open.GetValueOrDefault((from, to)) + 1;
            }
        return open.Sum(static edge => edge.Value * Vector3.Distance(edge.Key.Item1, edge.Key.Item2));

        Vector3 Place(uint index) => mesh.Vertices[(int)index].Position;
    }
}
