using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>
/// Draws fading cars over the finished scene. Their depth is laid down first, so that each pixel blends only the nearest
/// surface.
/// </summary>
internal sealed unsafe class FadeDrawer(GL gl, GpuTrash trash, SceneDrawer scene)
{
    /// <summary>The vertex shader of the colours, so that both passes agree on the depth.</summary>
    private readonly ShaderProgram _depth = new(gl, "lit", "shadow");
    private int? _model;

    /// <summary>Expects blending to be on and depth writes to be off, and leaves them so.</summary>
    public void Draw(DrawList list)
    {
        if (list.Fading.Count > 0)
        {
            LayDepth(list.Fading);
            gl.BlendFuncSeparate(
                BlendingFactor.ConstantAlpha,
                BlendingFactor.OneMinusConstantAlpha,
                // The speed blur treats the place like the car, not like the road behind it.
                BlendingFactor.One,
                BlendingFactor.Zero
            );
            scene.Draw(list.Fading);
            gl.BlendOver();
        }
        if (list.FadingPanes.Count > 0)
            scene.Draw(list.FadingPanes);
    }

    private void LayDepth(List<DrawItem> items)
    {
        _model ??= _depth.Find("Model");
        _depth.Use();
        gl.ColorMask(false, false, false, false);
        gl.DepthMask(true);
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items))
        {
            var mesh = GpuMesh.Of(gl, trash, item.Mesh);
            mesh.Bind(gl);
            var model = item.Model;
            gl.UniformMatrix4(_model.Value, 1, false, &model.M11);
            mesh.Draw(gl, item.Part, item.Part);
        }
        gl.DepthMask(false);
        gl.ColorMask(true, true, true, true);
    }
}
