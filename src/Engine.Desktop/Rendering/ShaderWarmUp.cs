using System.Diagnostics;
using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;
using Texture = Slipline.Engine.Drawing.Texture;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>
/// A driver compiles a shader at its first draw, and copies meshes and textures at their first use, which stalls the frame. So all
/// that a scene may show is used once in advance, invisibly and in each light that it may come into: a little in every frame, while
/// the loading curtain hides the scene.
/// </summary>
internal sealed class ShaderWarmUp(GL gl, GpuTrash trash, SceneDrawer scene, FadeDrawer fades)
{
    private static readonly Mesh Speck = new(
        "speck",
        new Vertex[3],
        [
            [0, 1, 2],
        ]
    );
    private static readonly Texture Plain = new("plain", 2, 2, new byte[16]) { Repeats = true };
    private static readonly Texture PlainSkin = new("plain skin", 2, 2, new byte[16]);

    /// <summary>Looks that appear during a race: lamps' glows, flames, marks on the road, scratches, stains, damaged paint.</summary>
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
        new("scratch")
        {
            Surface = Surface.Transparent,
            BaseMap = Plain,
            Smoothness = 0.2f,
            IsDecal = true,
        },
        new("stain")
        {
            Surface = Surface.Transparent,
            BaseMap = PlainSkin,
            Smoothness = 0,
            IsDecal = true,
        },
        new("damaged paint")
        {
            BaseMap = PlainSkin,
            Smoothness = 0.8f,
            HasCoat = true,
        },
    ];

    private readonly Queue<Action> _steps = [];
    private readonly DrawList _specks = new();
    private readonly HashSet<Variant> _known = [];
    private readonly HashSet<object> _seen = [];
    private (Atmosphere? Air, PictureSettings? Settings) _light;

    /// <summary>The mark on renderers that are already known in the current lighting.</summary>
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

    /// <summary>Whether nothing is left to do for what was collected.</summary>
    public bool IsDone => _steps.Count == 0;

    /// <summary>Finds what has come into the world since the last frame.</summary>
    /// <returns>Whether place or quality have changed.</returns>
    public bool Collect(DrawingWorld world, MaterialSwitches switches)
    {
        var isNew = !ReferenceEquals(_light.Air, world.Atmosphere) || !ReferenceEquals(_light.Settings, switches.Settings);
        if (isNew)
        {
            _light = (world.Atmosphere, switches.Settings);
            _mark = new();
            _known.Clear();
            _seen.Clear();
            _steps.Clear();
            trash.BeginPlace();
            foreach (var material in world.Atmosphere.IsStudio ? [] : Expected)
                Add(material, switches);
        }
        foreach (var renderer in world.Renderers)
            Add(renderer, switches);
        foreach (var renderer in world.Upcoming)
            Add(renderer, switches);
        world.Upcoming.Clear();
        foreach (var emitter in world.Particles)
        {
            if (emitter.Look.Map is { } map)
                Add(map);
        }
        return isNew;
    }

    /// <summary>Adds a step that draws something else. Only one pixel of it shows.</summary>
    public void Add(Action step) => _steps.Enqueue(step);

    /// <summary>Goes on for the given time. Expects the frame buffer of the scene, and leaves the picture unchanged but for one pixel.</summary>
    public void Work(double milliseconds)
    {
        for (var began = Stopwatch.GetTimestamp(); _steps.TryDequeue(out var step); )
        {
            gl.Enable(EnableCap.ScissorTest);
            gl.Scissor(0, 0, 1, 1);
            step();
            gl.Disable(EnableCap.ScissorTest);
            if (Stopwatch.GetElapsedTime(began).TotalMilliseconds > milliseconds)
                return;
        }
    }

    private void Add(MeshRenderer renderer, MaterialSwitches switches)
    {
        if (renderer.PreparedFor == _mark || renderer.Mesh is not { } mesh)
            return;
        renderer.PreparedFor = _mark;
        var close = renderer.CloseUp?.Mesh ?? mesh;
        var studio = _light.Air!.IsStudio ? renderer.StudioMesh : null;
        foreach (var shape in (ReadOnlySpan<Mesh>)[mesh, renderer.FarMesh ?? mesh, renderer.ShadowMesh ?? mesh, close, studio ?? mesh])
        {
            if (shape.GpuCopy == null && _seen.Add(shape))
                _steps.Enqueue(() => GpuMesh.Of(gl, trash, shape));
        }
        for (var part = 0; part < Math.Max(mesh.Parts.Length, close.Parts.Length); part++)
        {
            if (HasPart(mesh, part) || HasPart(close, part))
                Add(DrawList.MaterialOf(renderer, part), switches);
        }
    }

    private static bool HasPart(Mesh mesh, int part) => part < mesh.Parts.Length && mesh.Parts[part].Length > 0;

    private void Add(Texture map)
    {
        if (!_seen.Add(map))
            return;
        // Unpacking takes longer than copying.
        if (map.GpuCopy == null)
            Task.Run(map.Preload);
        _steps.Enqueue(() => GpuTexture.Begin(gl, trash, map));
        _steps.Enqueue(() => GpuTexture.Of(gl, trash, map));
    }

    private void Add(Material material, MaterialSwitches switches)
    {
        if (!_seen.Add(material))
            return;
        if (material.BaseMap is { } map)
            Add(map);
        foreach (var later in material.LaterMaps)
            Add(later);
        AddInLight(material, switches);
        // By day the lamps of a tunnel come and go.
        if (_light.Air is { Darkness: <= 0, IsStudio: false })
            AddInLight(material, switches with { Always = switches.Always | LitSwitches.Lamps });
    }

    private void AddInLight(Material material, MaterialSwitches switches)
    {
        Add(material, switches.Of(material));
        if (material is { MayFade: true, Surface: Surface.Opaque })
            Add(material, switches.Of(material), isFading: true);
    }

    private void Add(Material material, LitSwitches switches, bool isFading = false)
    {
        var map = material.BaseMap ?? Plain;
        if (!_known.Add(new Variant(switches, material.IsDecal, isFading, map.Repeats, int.IsPow2(map.Width), int.IsPow2(map.Height))))
            return;
        var speck = new DrawItem(Speck, 0, material, switches, Matrix4x4.Identity, 0, 1);
        _steps.Enqueue(() => Draw(speck, isFading));
        // It blends differently on the viewer's own car.
        if (material.IsDecal && !isFading && !_light.Air!.IsStudio)
            _steps.Enqueue(() => Draw(speck with { MotionBlur = DrawList.Sharp }, isFading: false));
    }

    /// <summary>Draws a triangle without a size.</summary>
    private void Draw(DrawItem item, bool isFading)
    {
        var items = isFading ? _specks.Fading : _specks.Opaque;
        items.Add(item);
        if (!isFading && DrawList.IsOpaque(item.Material))
            scene.Draw(items);
        else
        {
            gl.Enable(EnableCap.Blend);
            gl.BlendOver();
            gl.DepthMask(false);
            if (isFading)
                fades.Draw(_specks);
            else
                scene.Draw(items);
            gl.DepthMask(true);
            gl.Disable(EnableCap.Blend);
        }
        items.Clear();
    }
}
