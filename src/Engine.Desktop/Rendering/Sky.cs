using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Draws the sky wherever no solid geometry was drawn.</summary>
internal sealed class Sky(GL gl, GpuTrash trash)
{
    /// <summary>The number of vertices of the grid in sky.vert.</summary>
    private const int Corners = 12 * 18 * 6;

    private const float MinDarknessOfStars = 0.5f;

    private readonly uint _noVertices = gl.GenVertexArray();
    private readonly Dictionary<LitSwitches, ShaderProgram> _programs = [];

    public static bool HasStars(Atmosphere air) => air.Darkness > MinDarknessOfStars;

    public void Draw(LitSwitches switches)
    {
        switches &= LitSwitches.Tone | LitSwitches.Studio | LitSwitches.Stars;
        if (!_programs.TryGetValue(switches, out var program))
            _programs[switches] = program = new ShaderProgram(gl, "sky", "sky", LitPrograms.DefinesOf(switches)).WithSampler(
                "SkyMap",
                TextureUnits.Base
            );
        program.Use();
        gl.BindTexture(TextureTarget.Texture2D, GpuTexture.Of(gl, trash, SoftTextures.Sky).Id);
        gl.BindVertexArray(_noVertices);
        gl.Disable(EnableCap.CullFace);
        gl.DrawArrays(PrimitiveType.Triangles, 0, Corners);
        gl.Enable(EnableCap.CullFace);
    }
}
