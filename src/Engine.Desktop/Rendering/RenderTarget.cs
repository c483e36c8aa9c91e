using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>An off-screen frame buffer. Later passes sample it as a texture, and its pixels can be read back.</summary>
internal sealed unsafe class RenderTarget : IDisposable
{
    private readonly GL _gl;
    private readonly uint _depth;

    public RenderTarget(GL gl, int width, int height, bool depth = false, InternalFormat format = InternalFormat.Rgba16f)
    {
        (_gl, Width, Height) = (gl, width, height);
        Texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        Id = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Texture, 0);
        if (!depth)
            return;
        _depth = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _depth);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer,
            FramebufferAttachment.DepthAttachment,
            RenderbufferTarget.Renderbuffer,
            _depth
        );
    }

    public uint Id { get; }
    public uint Texture { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>Keeps a target while its size fits, and makes a new one when the window has changed.</summary>
    public static RenderTarget Fit(
        ref RenderTarget? target,
        GL gl,
        int width,
        int height,
        bool depth = false,
        InternalFormat format = InternalFormat.Rgba16f
    )
    {
        (width, height) = (Math.Max(width, 1), Math.Max(height, 1));
        if (target?.Width == width && target.Height == height)
            return target;
        target?.Dispose();
        return target = new RenderTarget(gl, width, height, depth, format);
    }

    public void Begin()
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        _gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Runs the current shader over every pixel, with another target as its first texture.</summary>
    public void FillFrom(RenderTarget source)
    {
        Begin();
        _gl.BindTexture(TextureTarget.Texture2D, source.Texture);
        _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    /// <summary>RGBA, the top row first.</summary>
    public byte[] Read()
    {
        var (pixels, row) = (new byte[Width * Height * 4], Width * 4);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        _gl.ReadPixels<byte>(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        // OpenGL gives the bottom row first.
        var upright = new byte[pixels.Length];
        for (var y = 0; y < Height; y++)
            pixels.AsSpan(y * row, row).CopyTo(upright.AsSpan((Height - 1 - y) * row));
        for (var i = 3; i < upright.Length; i += 4)
            upright[i] = 255;
        return upright;
    }

    public void Dispose()
    {
        _gl.DeleteFramebuffer(Id);
        _gl.DeleteTexture(Texture);
        if (_depth != 0)
            _gl.DeleteRenderbuffer(_depth);
    }
}
