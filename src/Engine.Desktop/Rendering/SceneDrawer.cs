using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Draws lists of solid geometry, each item with the shader that was chosen for it.</summary>
internal sealed class SceneDrawer(GL gl, GpuTrash trash)
{
    /// <summary>Flushing after this many triangles lets a software driver rasterize while the next ones are prepared.</summary>
    private const int SoftwareLoad = 6000;

    /// <summary>The same with several samples for each pixel, when it takes longer to go over the picture once more.</summary>
    private const int SmoothLoad = 15_000;

    /// <summary>A mirrored scene is drawn as light, and blurred anyway.</summary>
    private const LitSwitches NotInMirror = LitSwitches.Tone | LitSwitches.SoftShadows | LitSwitches.SoftLeaves;

    private readonly LitPrograms _programs = new(gl);
    private readonly bool _hasGraphicsCard = gl.HasGraphicsCard();

    /// <summary>Whether each pixel has several samples.</summary>
    public bool IsSmooth { get; set; }

    public int CountShaders() => _programs.Count;

    /// <inheritdoc cref="LitPrograms.DropUpTo"/>
    public void DropShaders(int keptPlaces) => _programs.DropUpTo(trash.Place - keptPlaces);

    /// <summary>Draws what the list holds; the mirrored scene leaves out the mirror itself.</summary>
    public void Draw(List<DrawItem> items, bool inMirror = false)
    {
        Mesh? bound = null;
        GpuMesh? mesh = null;
        Material? material = null;
        LitProgram? program = null;
        var switches = LitSwitches.None;
        var blur = -1f;
        var blend = Blend.Over;
        // Without several samples the first flush comes early: the driver has nothing to do yet.
        var (load, limit) = IsSmooth ? (0, SmoothLoad) : (SoftwareLoad * 3 / 4, SoftwareLoad);
        // For decals.
        gl.PolygonOffset(-1, -8);
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items))
        {
            if (inMirror && item.Material.Mirrors)
                continue;
            var shape = inMirror ? item.MirroredMesh ?? item.Mesh : item.Mesh;
            if (bound != shape)
            {
                bound = shape;
                mesh = GpuMesh.Of(gl, trash, bound);
                mesh.Bind(gl);
            }
            if (program == null || switches != item.Switches)
            {
                switches = item.Switches;
                program = _programs.Get(inMirror ? switches & ~NotInMirror : switches, trash.Place);
                program.Use();
                material = null;
            }
            if (material != item.Material || blur != item.MotionBlur)
            {
                material = item.Material;
                blur = item.MotionBlur;
                if (material.BaseMap is { } map)
                    gl.BindTexture(TextureTarget.Texture2D, GpuTexture.Of(gl, trash, map).Id);
                program.Set(material, blur);
                Set(EnableCap.CullFace, !material.TwoSided);
                Set(EnableCap.PolygonOffsetFill, material.IsDecal);
                if (material.Fades)
                    gl.BlendColor(0, 0, 0, material.BaseColor.A);
                SetBlend(ref blend, BlendOf(material, blur, isToned: !inMirror && (switches & LitSwitches.Tone) != 0));
            }
            program.Place(item.Model);
            mesh!.Draw(gl, item.Part, item.Part);
            load += shape.Parts[item.Part].Length / 3;
            if (_hasGraphicsCard || load < limit)
                continue;
            gl.Flush();
            load = 0;
        }
        SetBlend(ref blend, Blend.Over);
        gl.Enable(EnableCap.CullFace);
        gl.Disable(EnableCap.PolygonOffsetFill);
    }

    private static Blend BlendOf(Material material, float blur, bool isToned) =>
        material.Surface == Surface.Glow && isToned ? Blend.TonedGlow
        : material.Surface == Surface.Glow ? Blend.Glow
        : material.IsDecal && blur == DrawList.Sharp ? Blend.Sharp
        : Blend.Over;

    private void SetBlend(ref Blend current, Blend next)
    {
        if (current == next)
            return;
        current = next;
        if (next == Blend.Glow)
            gl.BlendGlow();
        else if (next == Blend.TonedGlow)
            gl.BlendTonedGlow();
        else if (next == Blend.Sharp)
            gl.BlendSharp();
        else
            gl.BlendOver();
    }

    private void Set(EnableCap ability, bool on)
    {
        if (on)
            gl.Enable(ability);
        else
            gl.Disable(ability);
    }

    private enum Blend
    {
        Over,
        Glow,
        TonedGlow,
        Sharp,
    }
}
