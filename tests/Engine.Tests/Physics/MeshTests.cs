/*
 * Builds a flat road out of square faces and casts rays at it from above and from below.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Engine.Tests.Physics;

public class MeshTests
{
    [Fact]
    public void Rays_hit_the_seams_of_a_mesh_and_only_its_front()
    {
        var mesh = new MeshBuilder();
        // Sixteen squares of side 2 cover -4 to 4 in both directions.
        for (var x = -4; x < 4; x += 2)
        for (var z = -4; z < 4; z += 2)
            mesh.Face(new(x, 0, z), new(x, 0, z + 2), new(x + 2, 0, z + 2), new(x + 2, 0, z));
        var host = new GameHost();
        host.Scenes.Active.Add(new SceneObject("road")).Add(new MeshCollider { Mesh = mesh.Build("road") });
        host.Frame(0.02f);

        foreach (
            var point in new Vector3[] { new(0.3f, 5, 0.7f), new(0, 5, 0.7f), new(1, 5, 2), new(2, 5, 2), new(1, 5, 1), new(-3.1f, 5, 0) }
        )
        {
            Assert.True(host.Physics.RayCast(point, -Vector3.UnitY, 3000, out var hit), $"The ray at {point} slipped through.");
            Assert.Equal(5, hit.Distance, 1e-3f);
            Assert.Equal(Vector3.UnitY, hit.Normal);
            // The mirrored point lies below the road, so this ray meets the back and must pass.
            Assert.False(host.Physics.RayCast(-point, Vector3.UnitY, 3000, out _));
        }
    }
}
