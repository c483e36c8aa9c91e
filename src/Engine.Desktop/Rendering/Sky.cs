using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Fills what no solid thing covers.</summary>
internal sealed class Sky(GL gl, GpuTrash trash)
{
    private readonly uint _noVertices = gl.GenVertexArray();
    private readonly Dictionary<LitSwitches, ShaderProgram> _programs = [];

    public void Draw(LitSwitches switches)
    {
        switches &= LitSwitches.Tone | LitSwitches.Studio;
        if (!_programs.TryGetValue(switches, out var program))
        {
            string[] defines = [.. switches.HasFlag(LitSwitches.Tone) ? ["TONE"] : Array.Empty<string>(), .. switches.HasFlag(LitSwitches.Studio) ? ["STUDIO"] : Array.Empty<string>()];
            _programs[switches] = program = new ShaderProgram(gl, "screen", "sky", defines).WithSampler("SkyMap", TextureUnits.Base);
        }
        program.Use();
        gl.BindTexture(TextureTarget.Texture2D, GpuTexture.Of(gl, trash, SoftTextures.Sky).Id);
        gl.BindVertexArray(_noVertices);
        gl.Disable(EnableCap.CullFace);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Enable(EnableCap.CullFace);
    }
}
