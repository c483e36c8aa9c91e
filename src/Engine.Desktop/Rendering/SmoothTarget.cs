using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>A multisampled frame buffer: edges are anti-aliased, and thin lines stay unbroken.</summary>
internal sealed class SmoothTarget(GL gl)
{
    private const uint Samples = 4;

    private readonly uint _id = gl.GenFramebuffer(),
        _color = gl.GenRenderbuffer(),
        _depth = gl.GenRenderbuffer();
    private int _width,
        _height;

    public void Begin(int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _id);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        if (_width == width && _height == height)
            return;
        (_width, _height) = (width, height);
        Attach(_color, InternalFormat.Rgba16f, FramebufferAttachment.ColorAttachment0);
        Attach(_depth, InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
    }

    /// <summary>Resolves the samples into a target of the same size.</summary>
    public void ResolveInto(RenderTarget picture)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _id);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, picture.Id);
        gl.BlitFramebuffer(0, 0, _width, _height, 0, 0, _width, _height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    private void Attach(uint buffer, InternalFormat format, FramebufferAttachment attachment)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, Samples, format, (uint)_width, (uint)_height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, buffer);
    }
}
