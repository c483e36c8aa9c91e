using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

public static partial class Extensions
{
    /// <summary>
    /// The size of the world-space box around all meshes of an object and its active descendants. Fails if there is none.
    /// </summary>
    public static Vector3 CalculateMeshesBounds(this Transform parent)
    {
        Vector3[] corners =
        [
            .. from renderer in parent.SceneObject.GetAllInChildren<MeshRenderer>()
            let mesh = renderer.Mesh
            where mesh != null
            from x in new[] { mesh.Min.X, mesh.Max.X }
            from y in new[] { mesh.Min.Y, mesh.Max.Y }
            from z in new[] { mesh.Min.Z, mesh.Max.Z }
            select renderer.Transform.TransformPoint(new(x, y, z)),
        ];
        return corners.Aggregate(corners[0], Vector3.Max) - corners.Aggregate(corners[0], Vector3.Min);
    }
}
