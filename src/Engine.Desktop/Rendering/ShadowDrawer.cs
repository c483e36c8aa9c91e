using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Draws the shadow casters into both cascades of the shadow map.</summary>
internal sealed unsafe class ShadowDrawer
{
    private readonly GL _gl;
    private readonly GpuTrash _trash;
    private readonly ShaderProgram _program;
    private readonly int _toCascade;

    public ShadowDrawer(GL gl, GpuTrash trash)
    {
        _gl = gl;
        _trash = trash;
        _program = new ShaderProgram(gl, "shadow", "shadow");
        _toCascade = _program.Find("ToCascade");
    }

    public void Draw(DrawList list, ShadowMap map)
    {
        // The depth bias prevents shadow acne.
        _gl.Enable(EnableCap.PolygonOffsetFill);
        _gl.PolygonOffset(2.5f, 4);
        _program.Use();
        map.BeginWide();
        Draw(list.WideShadows, map.Wide);
        map.BeginFine();
        Draw(list.FineShadows, map.Fine);
        _gl.Disable(EnableCap.PolygonOffsetFill);
    }

    private void Draw(List<ShadowItem> items, in ShadowCascade cascade)
    {
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items))
        {
            var mesh = GpuMesh.Of(_gl, _trash, item.Mesh);
            mesh.Bind(_gl);
            var matrix = item.Model * cascade.Matrix;
            _gl.UniformMatrix4(_toCascade, 1, false, &matrix.M11);
            mesh.Draw(_gl, item.FirstPart, item.LastPart);
        }
    }
}
