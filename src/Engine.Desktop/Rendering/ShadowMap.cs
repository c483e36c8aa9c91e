using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>What the sun sees of the ground around and before the viewer.</summary>
internal sealed unsafe class ShadowMap : IDisposable
{
    private const float HalfSize = 45;
    private const float HalfDepth = 150;
    private const float Ahead = 32;

    private readonly GL _gl;
    private readonly uint _size;
    private readonly uint _target;
    private readonly uint _texture;

    public ShadowMap(GL gl, uint size)
    {
        (_gl, _size) = (gl, size);
        _texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, _texture);
        gl.TexImage2D(
            TextureTarget.Texture2D,
            0,
            InternalFormat.DepthComponent16,
            size,
            size,
            0,
            PixelFormat.DepthComponent,
            PixelType.UnsignedShort,
            null
        );
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        _target = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, _texture, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    /// <summary>From the world to the map, for a viewer at a place who looks along a direction.</summary>
    public Matrix4x4 MatrixFor(Vector3 eye, Vector3 forward, Vector3 sun)
    {
        var flat = new Vector3(forward.X, 0, forward.Z);
        var centre = eye + (flat.LengthSquared() > 1e-6f ? Vector3.Normalize(flat) * Ahead : default);
        var turn = Angles.LookRotation(-sun);
        // Whole steps of one texel keep the edges of shadows from crawling while the viewer moves.
        var texel = 2 * HalfSize / _size;
        var inLight = Vector3.Transform(centre, Quaternion.Inverse(turn));
        inLight = new Vector3(MathF.Round(inLight.X / texel) * texel, MathF.Round(inLight.Y / texel) * texel, inLight.Z);
        return Projections.View(Vector3.Transform(inLight, turn), turn) * Projections.Box(HalfSize, HalfDepth);
    }

    public void BeginDrawing()
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target);
        _gl.Viewport(0, 0, _size, _size);
        _gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public uint Texture => _texture;

    public void Dispose()
    {
        _gl.DeleteFramebuffer(_target);
        _gl.DeleteTexture(_texture);
    }

    /// <summary>Whether a ball can throw a shadow into the map.</summary>
    public static bool Reaches(in Matrix4x4 shadowMatrix, Vector3 centre, float radius)
    {
        var place = Vector3.Transform(centre, shadowMatrix);
        var reach = 1 + radius / HalfSize;
        return MathF.Abs(place.X) < reach && MathF.Abs(place.Y) < reach;
    }
}
