using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;
using Texture = Slipline.Engine.Drawing.Texture;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>
/// A driver compiles a shader at its first draw, which stalls the frame. So every material of a scene gets an invisible
/// draw in each light that it may come into, and meshes and textures are uploaded, while the loading curtain still hides that.
/// </summary>
internal sealed class ShaderWarmUp(GL gl, GpuTrash trash)
{
    private static readonly Mesh Speck = new(
        "speck",
        new Vertex[3],
        [
            [0, 1, 2],
        ]
    );
    private static readonly Texture Plain = new("plain", 2, 2, new byte[16]);

    /// <summary>Looks that appear during a race: lamps' glows, flames, marks on the road, damaged paint.</summary>
    private static readonly Material[] Expected =
    [
        new("glow") { Surface = Surface.Glow },
        new("glow with a picture") { Surface = Surface.Glow, BaseMap = Plain },
        new("mark")
        {
            Surface = Surface.Transparent,
            BaseMap = Plain,
            Smoothness = 0,
            IsDecal = true,
        },
        new("damaged paint")
        {
            BaseMap = Plain,
            Smoothness = 0.8f,
            HasCoat = true,
        },
    ];

    private readonly HashSet<Variant> _done = [];
    private (Atmosphere? Air, PictureSettings? Settings) _light;

    /// <summary>The mark on renderers that are already warmed up for the current lighting.</summary>
    private object _mark = new();

    /// <summary>A software driver compiles anew for each way in which the texture is read.</summary>
    private readonly record struct Variant(
        LitSwitches Switches,
        bool IsDecal,
        bool IsFading,
        bool Repeats,
        bool IsWidthBinary,
        bool IsHeightBinary
    );

    /// <summary>Adds the draws that are due to the frame's list.</summary>
    /// <returns>Whether place or quality have changed since the last frame.</returns>
    public bool AddTo(DrawList list, DrawingWorld world, MaterialSwitches switches)
    {
        // The garage shows all that it has at once.
        if (world.Atmosphere.IsStudio)
            return false;
        var isNew = !ReferenceEquals(_light.Air, world.Atmosphere) || !ReferenceEquals(_light.Settings, switches.Settings);
        if (isNew)
        {
            _light = (world.Atmosphere, switches.Settings);
            _mark = new();
            _done.Clear();
            foreach (var material in Expected)
                Add(list, material, switches);
        }
        foreach (var renderer in world.Renderers)
            Prepare(list, renderer, switches);
        foreach (var renderer in world.Upcoming)
            Prepare(list, renderer, switches);
        world.Upcoming.Clear();
        foreach (var emitter in world.Particles)
        {
            if (emitter.Look.Map is { } map)
                GpuTexture.Of(gl, trash, map);
        }
        return isNew;
    }

    private void Prepare(DrawList list, MeshRenderer renderer, MaterialSwitches switches)
    {
        if (renderer.PreparedFor == _mark || renderer.Mesh is not { } mesh)
            return;
        renderer.PreparedFor = _mark;
        foreach (
            var shape in (ReadOnlySpan<Mesh>)[mesh, renderer.FarMesh ?? mesh, renderer.ShadowMesh ?? mesh, renderer.CloseUp?.Mesh ?? mesh]
        )
            GpuMesh.Of(gl, trash, shape);
        var close = renderer.CloseUp?.Mesh ?? mesh;
        for (var part = 0; part < Math.Max(mesh.Parts.Length, close.Parts.Length); part++)
        {
            if (HasPart(mesh, part) || HasPart(close, part))
                Add(list, DrawList.MaterialOf(renderer, part), switches);
        }
    }

    private static bool HasPart(Mesh mesh, int part) => part < mesh.Parts.Length && mesh.Parts[part].Length > 0;

    private void Add(DrawList list, Material material, MaterialSwitches switches)
    {
        if (material.BaseMap is { } map)
            GpuTexture.Of(gl, trash, map);
        foreach (var later in material.LaterMaps)
            GpuTexture.Of(gl, trash, later);
        // By day the lamps of a tunnel come and go.
        AddInSunAndShade(list, material, switches with { Always = switches.Always | LitSwitches.Lamps });
        if (_light.Air!.Darkness <= 0)
            AddInSunAndShade(list, material, switches.WithoutLamps);
        else
            Add(list, material, switches.WithoutLamps.Of(material, inShadowMap: false));
    }

    private void AddInSunAndShade(DrawList list, Material material, MaterialSwitches switches)
    {
        Add(list, material, switches.Of(material, inShadowMap: false));
        Add(list, material, switches.Of(material, switches.HasShadows));
        if (material is { MayFade: true, Surface: Surface.Opaque })
            Add(list.Fading, material, switches.Of(material, switches.HasShadows), isFading: true);
    }

    private void Add(DrawList list, Material material, LitSwitches switches) =>
        Add(DrawList.IsOpaque(material) ? list.Opaque : list.Transparent, material, switches, isFading: false);

    private void Add(List<DrawItem> items, Material material, LitSwitches switches, bool isFading)
    {
        var map = material.BaseMap ?? Plain;
        if (_done.Add(new Variant(switches, material.IsDecal, isFading, map.Repeats, int.IsPow2(map.Width), int.IsPow2(map.Height))))
            items.Add(new(Speck, 0, material, switches, Matrix4x4.Identity, 0, 1));
    }
}
