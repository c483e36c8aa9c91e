using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>
/// A vertex and a fragment shader from the embedded files "name.vert" and "name.frag". Both see "frame.glsl" and one
/// #define for each switch.
/// </summary>
internal sealed class ShaderProgram
{
    /// <summary>A folder to read the shaders from instead of the embedded files, to try changes without a build.</summary>
    private static readonly string? OwnFolder = Environment.GetEnvironmentVariable("SLIPLINE_SHADERS");

    private const string FirstLines = "#version 330 core\n#extension GL_ARB_derivative_control : enable\n";

    private readonly GL _gl;
    private readonly uint _id;

    public ShaderProgram(GL gl, string vertex, string fragment, params string[] switches)
    {
        _gl = gl;
        _id = gl.CreateProgram();
        var head = FirstLines + string.Concat(switches.Select(static s => $"#define {s}\n")) + Read("frame.glsl");
        var shaders = new[]
        {
            Compile(ShaderType.VertexShader, vertex + ".vert", head),
            Compile(ShaderType.FragmentShader, fragment + ".frag", head),
        };
        foreach (var shader in shaders)
            gl.AttachShader(_id, shader);
        gl.LinkProgram(_id);
        if (gl.GetProgram(_id, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"The shaders {vertex} and {fragment} do not fit together: {gl.GetProgramInfoLog(_id)}");
        // An attached shader would keep the memory of its compilation.
        foreach (var shader in shaders)
        {
            gl.DetachShader(_id, shader);
            gl.DeleteShader(shader);
        }
        var frame = gl.GetUniformBlockIndex(_id, "Frame");
        if (frame != uint.MaxValue)
            gl.UniformBlockBinding(_id, frame, 0);
    }

    public void Use() => _gl.UseProgram(_id);

    public void Delete() => _gl.DeleteProgram(_id);

    /// <summary>The location of a uniform; -1 (which GL ignores) if the shader does not use it.</summary>
    public int Find(string uniform) => _gl.GetUniformLocation(_id, uniform);

    /// <summary>Binds a sampler to a texture unit permanently.</summary>
    public ShaderProgram WithSampler(string name, int unit)
    {
        Use();
        _gl.Uniform1(Find(name), unit);
        return this;
    }

    private uint Compile(ShaderType type, string file, string head)
    {
        var shader = _gl.CreateShader(type);
        _gl.ShaderSource(shader, head + "\n#line 1\n" + Read(file));
        _gl.CompileShader(shader);
        if (_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"The shader {file} does not compile: {_gl.GetShaderInfoLog(shader)}");
        return shader;
    }

    private static string Read(string file)
    {
        if (OwnFolder != null)
            return File.ReadAllText(Path.Combine(OwnFolder, file));
        using var stream =
            typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)
            ?? throw new InvalidOperationException($"The program has no shader file \"{file}\".");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
