using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>A picture that is drawn beside the window and read back.</summary>
internal sealed unsafe class PictureTarget : IDisposable
{
    private readonly GL _gl;
    private readonly int _width, _height;
    private readonly uint _color, _depth;

    public PictureTarget(GL gl, int width, int height)
    {
        (_gl, _width, _height) = (gl, width, height);
        Id = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        _color = AddBuffer(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        _depth = AddBuffer(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
    }

    public uint Id { get; }

    public byte[] Read()
    {
        var (pixels, row) = (new byte[_width * _height * 4], _width * 4);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        _gl.ReadPixels<byte>(0, 0, (uint)_width, (uint)_height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        // OpenGL gives the bottom row first.
        var upright = new byte[pixels.Length];
        for (var y = 0; y < _height; y++) pixels.AsSpan(y * row, row).CopyTo(upright.AsSpan((_height - 1 - y) * row));
        for (var i = 3; i < upright.Length; i += 4) upright[i] = 255;
        return upright;
    }

    public void Dispose()
    {
        _gl.DeleteFramebuffer(Id);
        _gl.DeleteRenderbuffer(_color);
        _gl.DeleteRenderbuffer(_depth);
    }

    private uint AddBuffer(InternalFormat format, FramebufferAttachment place)
    {
        var buffer = _gl.GenRenderbuffer();
        _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        _gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, (uint)_width, (uint)_height);
        _gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }
}
