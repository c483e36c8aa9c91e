using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>A multisampled frame buffer: edges are anti-aliased, and thin lines stay unbroken.</summary>
internal sealed class SmoothTarget(GL gl)
{
    /// <summary>As many as joined() in frame.glsl expects.</summary>
    private const uint Samples = 4;

    private readonly uint _noVertices = gl.GenVertexArray();
    private readonly ShaderProgram _resolve = new ShaderProgram(gl, "screen", "resolve").WithSampler("Source", 0);
    private (int Width, int Height) _size;
    private uint _id;
    private uint _color;
    private uint _depth;

    /// <summary>OpenGL 3.3 only promises textures with a single sample, and the drivers of some virtual machines offer no more.</summary>
    public bool IsSupported { get; } = gl.GetInteger(GLEnum.MaxColorTextureSamples) >= Samples;

    public void Begin(int width, int height)
    {
        while (!Prepare(width, height)) { }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _id);
        gl.Viewport(0, 0, (uint)width, (uint)height);
    }

    /// <summary>Makes the first half of the target, or the second. A software driver takes a tenth of a second for both.</summary>
    /// <returns>Whether it is complete.</returns>
    public bool Prepare(int width, int height)
    {
        if (_size != (width, height))
        {
            Release();
            CreateSamples(width, height);
            return false;
        }
        if (_depth == 0)
            CreateDepth();
        return true;
    }

    /// <summary>Gives back the memory, some 50 bytes for each pixel, until the target is used again.</summary>
    public void Release()
    {
        if (_id == 0)
            return;
        gl.DeleteFramebuffer(_id);
        gl.DeleteTexture(_color);
        gl.DeleteRenderbuffer(_depth);
        (_id, _depth, _size) = (0, 0, default);
    }

    /// <summary>Resolves the samples into a target of the same size.</summary>
    public void ResolveInto(RenderTarget picture)
    {
        picture.Begin();
        gl.Disable(EnableCap.DepthTest);
        gl.BindVertexArray(_noVertices);
        Bind();
        _resolve.Use();
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    /// <summary>Binds the samples as the first texture.</summary>
    public void Bind() => gl.BindTexture(TextureTarget.Texture2DMultisample, _color);

    private void CreateSamples(int width, int height)
    {
        _size = (width, height);
        _id = gl.GenFramebuffer();
        _color = gl.GenTexture();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _id);
        gl.BindTexture(TextureTarget.Texture2DMultisample, _color);
        gl.TexImage2DMultisample(TextureTarget.Texture2DMultisample, Samples, InternalFormat.Rgba16f, (uint)width, (uint)height, true);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer,
            FramebufferAttachment.ColorAttachment0,
            TextureTarget.Texture2DMultisample,
            _color,
            0
        );
    }

    private void CreateDepth()
    {
        _depth = gl.GenRenderbuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _id);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _depth);
        gl.RenderbufferStorageMultisample(
            RenderbufferTarget.Renderbuffer,
            Samples,
            InternalFormat.DepthComponent24,
            (uint)_size.Width,
            (uint)_size.Height
        );
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer,
            FramebufferAttachment.DepthAttachment,
            RenderbufferTarget.Renderbuffer,
            _depth
        );
    }
}
