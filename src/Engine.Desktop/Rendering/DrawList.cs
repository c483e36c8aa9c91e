using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>One part of a mesh that is to be drawn.</summary>
internal readonly record struct DrawItem(Mesh Mesh, int Part, Material Material, Matrix4x4 Model, float Distance);

/// <summary>What can be seen from the viewpoint, sorted by how it has to be drawn.</summary>
internal sealed class DrawList
{
    private static readonly Material Missing = new("missing") { BaseColor = Color.Hex(0xFF00FF) };
    private static readonly Comparison<DrawItem> FarFirst = static (a, b) => b.Distance.CompareTo(a.Distance);

    public List<DrawItem> Opaque { get; } = [];
    public List<DrawItem> AlphaTested { get; } = [];
    public List<DrawItem> Transparent { get; } = [];
    public List<DrawItem> Shadows { get; } = [];

    public void Fill(DrawingWorld world, in FrameData frame)
    {
        Opaque.Clear();
        AlphaTested.Clear();
        Transparent.Clear();
        Shadows.Clear();
        var frustum = new Frustum(frame.ViewProjection);
        var eye = world.Viewpoint.Position;
        foreach (var renderer in world.Renderers)
        {
            if (renderer.Mesh is not { } near) continue;
            var model = renderer.Transform.LocalToWorld;
            var centre = Vector3.Transform((near.Min + near.Max) / 2, model);
            var radius = Vector3.Distance(near.Min, near.Max) / 2 * Scale(model);
            var distance = Vector3.Distance(centre, eye);
            var toSurface = MathF.Max(distance - radius, 0);
            if (toSurface > renderer.VisibleTo) continue;
            if (renderer.CastsShadow && ShadowMap.Reaches(frame.ShadowMatrix, centre, radius))
                Add(Shadows, renderer.FarMesh ?? near, model, renderer.Materials, distance);
            if (!frustum.Sees(centre, radius)) continue;

            var mesh = renderer.FarMesh is { } far && toSurface > renderer.FarFrom ? far : near;
            for (var i = 0; i < mesh.Parts.Length; i++)
            {
                if (mesh.Parts[i].Length == 0) continue;
                var material = i < renderer.Materials.Length ? renderer.Materials[i] : Missing;
                var list = material.Surface switch
                {
                    Surface.Opaque => Opaque,
                    Surface.AlphaTested => AlphaTested,
                    _ => Transparent,
                };
                list.Add(new DrawItem(mesh, i, material, model, distance));
            }
        }
        Transparent.Sort(FarFirst);
    }

    private static void Add(List<DrawItem> shadows, Mesh mesh, in Matrix4x4 model, Material[] materials, float distance)
    {
        for (var i = 0; i < mesh.Parts.Length; i++)
        {
            var material = i < materials.Length ? materials[i] : Missing;
            if (mesh.Parts[i].Length > 0 && material.Surface != Surface.Transparent)
                shadows.Add(new DrawItem(mesh, i, material, model, distance));
        }
    }

    private static float Scale(in Matrix4x4 m) =>
        MathF.Sqrt(MathF.Max(m.M11 * m.M11 + m.M12 * m.M12 + m.M13 * m.M13,
            MathF.Max(m.M21 * m.M21 + m.M22 * m.M22 + m.M23 * m.M23, m.M31 * m.M31 + m.M32 * m.M32 + m.M33 * m.M33)));
}
