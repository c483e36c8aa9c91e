using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Physics;

/// <summary>
/// The triangles of a mesh, solid from the front. For roads, walls and other static or kinematic objects: a dynamic body
/// needs simpler shapes. Keep long walls in one piece, since every collider reports its own contact.
/// </summary>
public sealed class MeshCollider : Collider
{
    public required Mesh Mesh { get; init; }

    private protected override void Build(List<RigidBodyShape> into, Pose place, Vector3 scale)
    {
        if (Body is { IsKinematic: false })
            throw new InvalidOperationException(
                $"\"{SceneObject.Name}\" has a mesh collider on a body that moves freely: give it boxes, spheres or capsules."
            );
        var corners = new JVector[Mesh.Vertices.Length];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = place.ToWorld(Mesh.Vertices[i].Position * scale);
        var indices = new List<uint>();
        foreach (var part in Mesh.Parts)
            indices.AddRange(part);
        var triangles = new TriangleMesh(
            corners,
            System.Runtime.InteropServices.CollectionsMarshal.AsSpan(indices),
            ignoreDegenerated: true
        );
        for (var i = 0; i < triangles.Indices.Length; i++)
            into.Add(new MeshTriangle(this, triangles, i));
    }
}
