using System.Runtime.CompilerServices;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>One part of a mesh that is to be drawn.</summary>
/// <param name="Distance">Distance from the camera in metres, used for sorting.</param>
internal readonly record struct DrawItem(
    Mesh Mesh,
    int Part,
    Material Material,
    LitSwitches Switches,
    Matrix4x4 Model,
    float Distance,
    float MotionBlur
)
{
    /// <summary>Stands for the mesh in a mirroring floor, which blurs what it shows.</summary>
    public Mesh? MirroredMesh { get; init; }
}

/// <summary>Adjacent parts of a mesh that cast their shadow in one draw call.</summary>
internal readonly record struct ShadowItem(Mesh Mesh, int FirstPart, int LastPart, Matrix4x4 Model);

/// <summary>What can be seen from the viewpoint, in the order in which it is drawn.</summary>
internal sealed class DrawList
{
    private const float MinShadowSize = 0.1f;

    /// <summary>The alpha below which a fading surface throws no shadow, which would be as dark as that of a solid one.</summary>
    private const float ShadowAlpha = 0.7f;
    private const float NormalView = 60;

    /// <summary>
    /// The motion blur of what moves with the viewer. Far below 0, so that a multisampled pixel at its edge is also below 0, and
    /// the road's blur leaves it out.
    /// </summary>
    public const float Sharp = -16;

    /// <summary>Screen radius in pixels, at full detail, below which an object is culled unless it is emissive.</summary>
    private const float MinPixels = 1.5f;

    /// <summary>
    /// Beyond this distance in metres, objects up to the size of a lorry come last: they hide little, and are often hidden. A
    /// software driver then fills the large surfaces while the many small ones are prepared.
    /// </summary>
    private const float OrderedTo = 20;
    private const float SmallRadius = 8;

    private static readonly Material Missing = new("missing") { BaseColor = Color.Hex(0xFF00FF) };

    // Changing shader or texture costs more than a draw call, so objects at a similar distance are grouped by both.
    private static readonly Comparison<DrawItem> NearFirst = static (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance)
        : a.Switches != b.Switches ? a.Switches - b.Switches
        : RuntimeHelpers.GetHashCode(a.Material.BaseMap).CompareTo(RuntimeHelpers.GetHashCode(b.Material.BaseMap));
    private static readonly Comparison<DrawItem> FarFirst = static (a, b) =>
        a.Material.IsDecal != b.Material.IsDecal ? (a.Material.IsDecal ? -1 : 1) : b.Distance.CompareTo(a.Distance);

    public List<DrawItem> Opaque { get; } = new(1024);
    public List<DrawItem> Transparent { get; } = new(256);

    /// <summary>The opaque parts of cars that fade.</summary>
    public List<DrawItem> Fading { get; } = new(64);

    /// <summary>The panes and lamp glows of cars that may fade.</summary>
    public List<DrawItem> FadingPanes { get; } = new(64);
    public List<ShadowItem> WideShadows { get; } = new(256);
    public List<ShadowItem> FineShadows { get; } = new(128);

    /// <summary>Whether a mirroring floor is in view.</summary>
    public bool HasMirror { get; private set; }

    public static Material MaterialOf(MeshRenderer renderer, int part) =>
        part < renderer.Materials.Length ? renderer.Materials[part] : Missing;

    /// <summary>How much the last frame had to draw, shadows included.</summary>
    public (int Draws, int Triangles) Count()
    {
        var seen = Opaque.Concat(Transparent).Concat(Fading).Concat(FadingPanes).Select(static item => item.Mesh.Parts[item.Part].Length);
        var shadows = WideShadows
            .Concat(FineShadows)
            .Select(static item => item.Mesh.Parts[item.FirstPart..(item.LastPart + 1)].Sum(static part => part.Length));
        var indices = seen.Concat(shadows).ToList();
        return (indices.Count, indices.Sum() / 3);
    }

    /// <param name="detail">Below 1, objects switch to simpler meshes and are culled closer to the camera.</param>
    public void Fill(DrawingWorld world, in FrameData frame, ShadowMap shadows, MaterialSwitches switches, float detail)
    {
        Opaque.Clear();
        Transparent.Clear();
        Fading.Clear();
        FadingPanes.Clear();
        WideShadows.Clear();
        FineShadows.Clear();
        HasMirror = false;
        var frustum = new Frustum(frame.ViewProjection);
        var eye = world.Viewpoint.Position;
        var smallestAngle = MinPixels / detail * 2 * frame.RayUp.Length() / frame.Screen.Y;
        // A narrow field of view magnifies, so distances count for less.
        detail *= NormalView / world.Viewpoint.FieldOfView;
        foreach (var renderer in world.Renderers)
        {
            if (renderer.Mesh is not { } near)
                continue;
            var model = renderer.Transform.LocalToWorld;
            var centre = Vector3.Transform((near.Min + near.Max) / 2, model);
            var radius = Vector3.Distance(near.Min, near.Max) / 2 * Scale(model);
            var toCentre = Vector3.Distance(centre, eye);
            var distance = MathF.Max(toCentre - radius, 0);
            if (distance > renderer.VisibleTo * detail)
                continue;
            var inShadowMap = switches.HasShadows && shadows.Wide.Reaches(centre, radius);
            if (
                inShadowMap
                && CastsShadow(renderer, world.Atmosphere)
                && radius > MinShadowSize
                && frustum.SeesOnWay(centre, centre - frame.Sun * ShadowMap.HalfDepth, radius)
            )
            {
                var simplest = renderer.ShadowMesh ?? renderer.FarMesh ?? near;
                AddShadow(WideShadows, renderer, simplest, model);
                if (shadows.Fine.Reaches(centre, radius))
                    AddShadow(FineShadows, renderer, simplest, model);
            }
            if (!frustum.Sees(centre, radius))
                continue;

            var mesh = renderer.FarMesh is { } far && distance > renderer.FarFrom * detail ? far : near;
            var isTiny = radius < distance * smallestAngle;
            if (renderer.CloseUp is { } closeUp && Vector3.Distance(Vector3.Transform(closeUp.Around, model), eye) < closeUp.Within)
                mesh = closeUp.Mesh;
            var mirrored = mesh;
            if (world.Atmosphere.IsStudio && renderer.StudioMesh is { } fine)
                mesh = fine;
            for (var i = 0; i < mesh.Parts.Length; i++)
            {
                if (mesh.Parts[i].Length == 0)
                    continue;
                var material = MaterialOf(renderer, i);
                if (isTiny && !Shines(material))
                    continue;
                HasMirror |= material.Mirrors;
                var isOpaque = IsOpaque(material);
                var order = isOpaque ? OpaqueOrder(toCentre, radius) : distance;
                var item = new DrawItem(
                    mesh,
                    i,
                    material,
                    switches.Of(material),
                    model,
                    order,
                    renderer.MovesWithViewer || renderer.StaysSharp ? Sharp : 1
                )
                {
                    MirroredMesh = i < mirrored.Parts.Length ? mirrored : mesh,
                };
                ListFor(material, isOpaque).Add(item);
            }
        }
        Opaque.Sort(NearFirst);
        Transparent.Sort(FarFirst);
        FadingPanes.Sort(FarFirst);
    }

    /// <summary>
    /// By night, the shadow of the player's own car would cut a hard strip out of the moonlight behind it, where its tail lamps glow.
    /// </summary>
    private static bool CastsShadow(MeshRenderer renderer, Atmosphere air) =>
        renderer.CastsShadow && !(renderer.MovesWithViewer && Headlight.ShowsIn(air));

    public static bool IsOpaque(Material material) => material.Surface is Surface.Opaque or Surface.AlphaTested;

    private List<DrawItem> ListFor(Material material, bool isOpaque)
    {
        if (isOpaque)
            return material.Fades && material.BaseColor.A < 1 ? Fading : Opaque;
        return material.Fades ? FadingPanes : Transparent;
    }

    private static bool Shines(Material material) =>
        material.Surface == Surface.Glow || material.IsPrelit || material.Emission.ToLight() != Vector3.Zero;

    /// <summary>Sorts by the centre: by the nearest point, the terrain around the camera would be drawn before everything on it.</summary>
    private static float OpaqueOrder(float toCentre, float radius) =>
        toCentre < OrderedTo ? toCentre
        : radius < SmallRadius ? float.MaxValue
        : float.Exp2(MathF.Ceiling(MathF.Log2(toCentre) * 2) / 2);

    private static void AddShadow(List<ShadowItem> items, MeshRenderer renderer, Mesh mesh, in Matrix4x4 model)
    {
        var isRunOpen = false;
        for (var i = 0; i < mesh.Parts.Length; i++)
        {
            if (mesh.Parts[i].Length == 0)
                continue;
            var material = MaterialOf(renderer, i);
            var isFaded = material.Fades && material.BaseColor.A < ShadowAlpha;
            var throwsShadow = !material.IsFoliage && !isFaded && IsOpaque(material);
            if (throwsShadow && isRunOpen)
                items[^1] = items[^1] with { LastPart = i };
            else if (throwsShadow)
                items.Add(new ShadowItem(mesh, i, i, model));
            isRunOpen = throwsShadow;
        }
    }

    public static float Scale(in Matrix4x4 m) =>
        MathF.Sqrt(
            MathF.Max(
                m.M11 * m.M11 + m.M12 * m.M12 + m.M13 * m.M13,
                MathF.Max(m.M21 * m.M21 + m.M22 * m.M22 + m.M23 * m.M23, m.M31 * m.M31 + m.M32 * m.M32 + m.M33 * m.M33)
            )
        );
}
