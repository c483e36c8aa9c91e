using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Draws lists of solid things with the shaders that their materials ask for.</summary>
internal sealed unsafe class SceneDrawer
{
    private const LitSwitches NeedsEveryPixel =
        LitSwitches.Studio
        | LitSwitches.AlphaTested
        | LitSwitches.Transparent
        | LitSwitches.Glow
        | LitSwitches.Flag
        | LitSwitches.Waves
        | LitSwitches.Prelit;

    /// <summary>What brings its own light needs no shaders that differ in these.</summary>
    private const LitSwitches AboutLight = LitSwitches.Lamps | LitSwitches.Shadows | LitSwitches.SoftShadows | LitSwitches.Matt;

    private const float LeastMetal = 0.12f;

    /// <summary>After so many triangles a software driver begins to fill pixels, while the next ones are still prepared.</summary>
    private const int SoftwareLoad = 6000;

    private readonly GL _gl;
    private readonly GpuTrash _trash;
    private readonly LitPrograms _programs;
    private readonly ShaderProgram _shadow;
    private readonly int _shadowModel;
    private readonly bool _hasGraphicsCard;

    public SceneDrawer(GL gl, GpuTrash trash)
    {
        (_gl, _trash, _hasGraphicsCard) = (gl, trash, gl.HasGraphicsCard());
        _programs = new LitPrograms(gl);
        _shadow = new ShaderProgram(gl, "shadow", "shadow");
        _shadowModel = _shadow.Find("Model");
    }

    /// <inheritdoc cref="PictureSettings.RoughestMirror"/>
    public float RoughestMirror { get; set; }

    public void DrawShadows(List<DrawItem> items)
    {
        // Pushed away from the sun, or surfaces would shade themselves in stripes.
        _gl.Enable(EnableCap.PolygonOffsetFill);
        _gl.PolygonOffset(2.5f, 4);
        _shadow.Use();
        Mesh? bound = null;
        GpuMesh? mesh = null;
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items))
        {
            if (bound != item.Mesh)
            {
                mesh = GpuMesh.Of(_gl, _trash, bound = item.Mesh);
                mesh.Bind(_gl);
            }
            var model = item.Model;
            _gl.UniformMatrix4(_shadowModel, 1, false, &model.M11);
            mesh!.Draw(_gl, item.Part);
        }
        _gl.Disable(EnableCap.PolygonOffsetFill);
        _gl.PolygonOffset(-1, -8);
    }

    /// <summary>Draws what the list holds; the mirrored scene leaves out the mirror itself.</summary>
    public void Draw(List<DrawItem> items, LitSwitches always, bool inMirror = false)
    {
        Mesh? bound = null;
        GpuMesh? mesh = null;
        Material? current = null;
        LitProgram? program = null;
        var load = 0;
        var (used, moves, shaded) = ((LitSwitches)(-1), false, false);
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items))
        {
            if (inMirror && item.Material.Mirrors)
                continue;
            if (bound != item.Mesh)
            {
                mesh = GpuMesh.Of(_gl, _trash, bound = item.Mesh);
                mesh.Bind(_gl);
            }
            if (current != item.Material || moves != item.MovesWithViewer || shaded != item.InShadowMap)
            {
                (current, moves, shaded) = (item.Material, item.MovesWithViewer, item.InShadowMap);
                var wanted = always | SwitchesOf(current) | (shaded && !current.IsFoliage ? LitSwitches.Shadows : 0);
                if ((wanted & (LitSwitches.Glow | LitSwitches.Prelit)) != 0)
                    wanted &= ~AboutLight;
                if (CanBeLitByCorners(current, wanted))
                    wanted |= LitSwitches.ByCorners;
                if (used != wanted)
                {
                    program = _programs[used = wanted];
                    program.Use();
                }
                if (current.BaseMap is { } map)
                    _gl.BindTexture(TextureTarget.Texture2D, GpuTexture.Of(_gl, _trash, map).Id);
                program!.Set(current, moves);
                Set(EnableCap.CullFace, !current.TwoSided);
                Set(EnableCap.PolygonOffsetFill, current.IsDecal);
            }
            program!.Place(item.Model);
            mesh!.Draw(_gl, item.Part);
            if (_hasGraphicsCard || (load += item.Mesh.Parts[item.Part].Length / 3) < SoftwareLoad)
                continue;
            _gl.Flush();
            load = 0;
        }
        _gl.Enable(EnableCap.CullFace);
        _gl.Disable(EnableCap.PolygonOffsetFill);
    }

    private static bool CanBeLitByCorners(Material material, LitSwitches switches) =>
        (switches & (LitSwitches.Matt | NeedsEveryPixel)) == LitSwitches.Matt && (!material.TwoSided || material.IsFoliage);

    private LitSwitches SwitchesOf(Material material)
    {
        var switches = material.Surface switch
        {
            Surface.AlphaTested => LitSwitches.AlphaTested,
            Surface.Transparent => LitSwitches.Transparent,
            Surface.Glow => LitSwitches.Glow,
            _ => material.Dithers && material.BaseColor.A < 1 ? LitSwitches.AlphaTested : LitSwitches.None,
        };
        if (material.FlagTime != 0)
            switches |= LitSwitches.Flag;
        if (material.IsFoliage)
            switches |= LitSwitches.Foliage;
        if (material.HasCoat)
            switches |= LitSwitches.Coat;
        if (material.IsPrelit || material.Mirrors)
            switches |= LitSwitches.Prelit;
        if (material.HasWaves)
            switches |= LitSwitches.Waves;
        if (material.Mirrors)
            switches |= LitSwitches.Mirror;
        else if (material.Smoothness < RoughestMirror && material.Metallic < LeastMetal)
            switches |= LitSwitches.Matt;
        if (material.BaseMap != null)
            switches |= LitSwitches.Map;
        return switches;
    }

    private void Set(EnableCap ability, bool on)
    {
        if (on)
            _gl.Enable(ability);
        else
            _gl.Disable(ability);
    }
}
