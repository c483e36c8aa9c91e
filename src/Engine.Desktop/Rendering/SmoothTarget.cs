using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>A multisampled frame buffer: edges are anti-aliased, and thin lines stay unbroken.</summary>
internal sealed class SmoothTarget(GL gl)
{
    /// <summary>As many as resolve.frag joins.</summary>
    private const uint Samples = 4;

    private readonly uint _id = gl.GenFramebuffer();
    private readonly uint _color = gl.GenTexture();
    private readonly uint _depth = gl.GenRenderbuffer();
    private readonly uint _noVertices = gl.GenVertexArray();
    private readonly ShaderProgram _resolve = new ShaderProgram(gl, "screen", "resolve").WithSampler("Source", 0);
    private int _width;
    private int _height;

    public void Begin(int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _id);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        if (_width == width && _height == height)
            return;
        (_width, _height) = (width, height);
        gl.BindTexture(TextureTarget.Texture2DMultisample, _color);
        gl.TexImage2DMultisample(TextureTarget.Texture2DMultisample, Samples, InternalFormat.Rgba16f, (uint)width, (uint)height, true);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer,
            FramebufferAttachment.ColorAttachment0,
            TextureTarget.Texture2DMultisample,
            _color,
            0
        );
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _depth);
        gl.RenderbufferStorageMultisample(
            RenderbufferTarget.Renderbuffer,
            Samples,
            InternalFormat.DepthComponent24,
            (uint)width,
            (uint)height
        );
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer,
            FramebufferAttachment.DepthAttachment,
            RenderbufferTarget.Renderbuffer,
            _depth
        );
    }

    /// <summary>Resolves the samples into a target of the same size.</summary>
    public void ResolveInto(RenderTarget picture)
    {
        picture.Begin();
        gl.Disable(EnableCap.DepthTest);
        gl.BindVertexArray(_noVertices);
        gl.BindTexture(TextureTarget.Texture2DMultisample, _color);
        _resolve.Use();
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }
}
