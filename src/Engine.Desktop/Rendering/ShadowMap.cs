using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>
/// The sun's shadow map, in two cascades side by side in one texture: a wide one for the road ahead, and a fine
/// one for what is close to the viewer. A shader picks one of them, and so needs a single look-up.
/// </summary>
internal sealed unsafe class ShadowMap : IDisposable
{
    /// <summary>Metres along the sunlight, on either side of the viewer, within which shadows are thrown.</summary>
    public const float HalfDepth = 150;

    private const float WideHalfSize = 45;
    private const float WideAhead = 32;
    private const float FineHalfSize = 5.5f;
    private const float FineAhead = 5.5f;

    /// <summary>Metres below the viewer at which the ground is expected.</summary>
    private const float FineBelow = 1.5f;

    private readonly GL _gl;
    private readonly uint _target;

    /// <param name="size">Texels along a side of the wide cascade. The fine one has half as many.</param>
    public ShadowMap(GL gl, uint size)
    {
        _gl = gl;
        Size = size;
        Texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        gl.TexImage2D(
            TextureTarget.Texture2D,
            0,
            InternalFormat.DepthComponent16,
            size + size / 2,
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
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, Texture, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public uint Size { get; }
    public uint Texture { get; }
    public ShadowCascade Wide { get; private set; }
    public ShadowCascade Fine { get; private set; }

    /// <summary>Places both cascades in front of the camera, and writes their positions to the frame data.</summary>
    public void Place(Vector3 eye, ref FrameData frame)
    {
        var flat = frame.Forward with { Y = 0 };
        var ahead = flat.LengthSquared() > 1e-6f ? Vector3.Normalize(flat) : default;
        var turn = Angles.LookRotation(-frame.Sun);
        var wideCentre = Snap(eye + ahead * WideAhead, turn, new Vector2(2 * WideHalfSize / Size));
        var wide = Projections.View(Vector3.Transform(wideCentre, turn), turn) * Projections.Box(WideHalfSize, HalfDepth);

        // A low sun sees the ground foreshortened, so a lower box covers as much of it with finer texels.
        var fineHalf = FineHalfSize * new Vector2(1, MathF.Min(frame.Sun.Y + 0.25f, 1));
        var fineCentre = Snap(eye + ahead * FineAhead - Vector3.UnitY * FineBelow, turn, 4 * fineHalf / Size);
        var scale = new Vector2(WideHalfSize) / fineHalf;
        var shift = (wideCentre - fineCentre).AsVector2() / fineHalf;

        Wide = new ShadowCascade(wide, new Vector2(WideHalfSize));
        Fine = new ShadowCascade(
            wide * Matrix4x4.CreateScale(scale.X, scale.Y, 1) * Matrix4x4.CreateTranslation(shift.X, shift.Y, 0),
            fineHalf
        );
        frame.ShadowMatrix = wide;
        frame.FineShadows = new Vector4(scale, shift.X, shift.Y);
    }

    /// <summary>Clears the whole texture.</summary>
    public void BeginWide()
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target);
        _gl.Viewport(0, 0, Size, Size);
        _gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public void BeginFine() => _gl.Viewport((int)Size, 0, Size / 2, Size / 2);

    public void Dispose()
    {
        _gl.DeleteFramebuffer(_target);
        _gl.DeleteTexture(Texture);
    }

    /// <summary>A position in the sun's space, snapped to whole texels so that shadow edges do not crawl while the camera moves.</summary>
    private static Vector3 Snap(Vector3 place, Quaternion sun, Vector2 texel)
    {
        var seen = Vector3.Transform(place, Quaternion.Inverse(sun));
        return new Vector3(Vector2.Round(seen.AsVector2() / texel) * texel, seen.Z);
    }
}

/// <param name="Matrix">From the world to the cascade, -1 to 1.</param>
/// <param name="HalfSize">In metres.</param>
internal readonly record struct ShadowCascade(Matrix4x4 Matrix, Vector2 HalfSize)
{
    /// <summary>Whether a bounding sphere can cast or receive a shadow in the cascade.</summary>
    public bool Reaches(Vector3 centre, float radius)
    {
        var place = Vector3.Transform(centre, Matrix);
        return MathF.Abs(place.X) < 1 + radius / HalfSize.X && MathF.Abs(place.Y) < 1 + radius / HalfSize.Y;
    }
}
