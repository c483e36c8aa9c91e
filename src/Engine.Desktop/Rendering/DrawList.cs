using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>One part of a mesh that is to be drawn.</summary>
internal readonly record struct DrawItem(
    Mesh Mesh,
    int Part,
    Material Material,
    Matrix4x4 Model,
    float Distance,
    bool MovesWithViewer,
    bool InShadowMap
);

/// <summary>What can be seen from the viewpoint, in the order in which it is drawn.</summary>
internal sealed class DrawList
{
    private const float SmallestShadow = 0.1f;
    private const float NormalView = 60;
    private static readonly Material Missing = new("missing") { BaseColor = Color.Hex(0xFF00FF) };
    private static readonly Comparison<DrawItem> NearFirst = static (a, b) => a.Distance.CompareTo(b.Distance);
    private static readonly Comparison<DrawItem> FarFirst = static (a, b) =>
        a.Material.IsDecal != b.Material.IsDecal ? (a.Material.IsDecal ? -1 : 1) : b.Distance.CompareTo(a.Distance);

    public List<DrawItem> Opaque { get; } = [];
    public List<DrawItem> Transparent { get; } = [];
    public List<DrawItem> Shadows { get; } = [];

    /// <summary>How much the last frame had to draw, shadows included.</summary>
    public (int Draws, int Triangles) Count()
    {
        var triangles = 0;
        foreach (var list in (ReadOnlySpan<List<DrawItem>>)[Opaque, Transparent, Shadows])
        foreach (var item in list)
            triangles += item.Mesh.Parts[item.Part].Length / 3;
        return (Opaque.Count + Transparent.Count + Shadows.Count, triangles);
    }

    /// <summary>Whether a mirroring floor is in view.</summary>
    public bool HasMirror { get; private set; }

    /// <param name="detail">Below 1, things get simpler and vanish nearer to the viewer.</param>
    public void Fill(DrawingWorld world, in FrameData frame, float detail)
    {
        Opaque.Clear();
        Transparent.Clear();
        Shadows.Clear();
        HasMirror = false;
        var frustum = new Frustum(frame.ViewProjection);
        var eye = world.Viewpoint.Position;
        // A long lens brings things nearer.
        detail *= NormalView / world.Viewpoint.FieldOfView;
        foreach (var renderer in world.Renderers)
        {
            if (renderer.Mesh is not { } near)
                continue;
            var model = renderer.Transform.LocalToWorld;
            var centre = Vector3.Transform((near.Min + near.Max) / 2, model);
            var radius = Vector3.Distance(near.Min, near.Max) / 2 * Scale(model);
            var distance = MathF.Max(Vector3.Distance(centre, eye) - radius, 0);
            if (distance > renderer.VisibleTo * detail)
                continue;
            // A studio's light comes from all over its ceiling, and throws no sharp shadows.
            var inShadowMap = !world.Atmosphere.IsStudio && ShadowMap.Reaches(frame.ShadowMatrix, centre, radius);
            if (inShadowMap && renderer.CastsShadow && radius > SmallestShadow)
                AddShadow(renderer, renderer.ShadowMesh ?? renderer.FarMesh ?? near, model);
            if (!frustum.Sees(centre, radius))
                continue;

            var mesh = renderer.FarMesh is { } far && distance > renderer.FarFrom * detail ? far : near;
            for (var i = 0; i < mesh.Parts.Length; i++)
            {
                if (mesh.Parts[i].Length == 0)
                    continue;
                var material = MaterialOf(renderer, i);
                HasMirror |= material.Mirrors;
                var list = material.Surface is Surface.Transparent or Surface.Glow ? Transparent : Opaque;
                // By its middle, or the wide land around the viewer would be drawn before all that stands on it.
                list.Add(
                    new DrawItem(
                        mesh,
                        i,
                        material,
                        model,
                        list == Opaque ? Vector3.Distance(centre, eye) : distance,
                        renderer.MovesWithViewer,
                        inShadowMap
                    )
                );
            }
        }
        Opaque.Sort(NearFirst);
        Transparent.Sort(FarFirst);
    }

    private void AddShadow(MeshRenderer renderer, Mesh mesh, in Matrix4x4 model)
    {
        for (var i = 0; i < mesh.Parts.Length; i++)
        {
            var material = MaterialOf(renderer, i);
            if (mesh.Parts[i].Length > 0 && !material.IsFoliage && material.Surface is Surface.Opaque or Surface.AlphaTested)
                Shadows.Add(new DrawItem(mesh, i, material, model, 0, false, true));
        }
    }

    private static Material MaterialOf(MeshRenderer renderer, int part) =>
        part < renderer.Materials.Length ? renderer.Materials[part] : Missing;

    private static float Scale(in Matrix4x4 m) =>
        MathF.Sqrt(
            MathF.Max(
                m.M11 * m.M11 + m.M12 * m.M12 + m.M13 * m.M13,
                MathF.Max(m.M21 * m.M21 + m.M22 * m.M22 + m.M23 * m.M23, m.M31 * m.M31 + m.M32 * m.M32 + m.M33 * m.M33)
            )
        );
}
