using Silk.NET.OpenGL;
using Texture = Slipline.Engine.Drawing.Texture;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>A texture in GPU memory, with mipmaps.</summary>
internal sealed class GpuTexture
{
    private readonly GpuTrash _trash;
    private readonly Texture _texture;
    private bool _hasMipmaps;

    private GpuTexture(GL gl, GpuTrash trash, Texture texture)
    {
        _trash = trash;
        _texture = texture;
        trash.Watch(this);
        Id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Id);
        gl.TexImage2D<byte>(
            TextureTarget.Texture2D,
            0,
            InternalFormat.Rgba8,
            (uint)texture.Width,
            (uint)texture.Height,
            0,
            PixelFormat.Rgba,
            PixelType.UnsignedByte,
            texture.Pixels
        );
        var wrap = (int)(texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        // Sampling one mip level instead of two saves a software renderer a tenth of a frame.
        var hasCard = gl.HasGraphicsCard();
        gl.TexParameter(
            TextureTarget.Texture2D,
            TextureParameterName.TextureMinFilter,
            (int)(hasCard ? GLEnum.LinearMipmapLinear : GLEnum.LinearMipmapNearest)
        );
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        // A road is seen at a flat angle, and would blur a few metres ahead.
        if (hasCard && gl.IsExtensionPresent("EXT_texture_filter_anisotropic"))
            gl.TexParameter(TextureTarget.Texture2D, GLEnum.TextureMaxAnisotropy, 8f);
    }

    ~GpuTexture() => _trash.Add(Id);

    public uint Id { get; }

    /// <summary>The <see cref="GpuTrash.Place"/> where it was used last.</summary>
    public int LastPlace { get; private set; }

    public static GpuTexture Of(GL gl, GpuTrash trash, Texture texture)
    {
        var copy = Begin(gl, trash, texture);
        if (!copy._hasMipmaps)
        {
            copy._hasMipmaps = true;
            gl.BindTexture(TextureTarget.Texture2D, copy.Id);
            gl.GenerateMipmap(TextureTarget.Texture2D);
        }
        return copy;
    }

    /// <summary>Does the first half of the work, which is to copy the pixels. Both take long for a large texture.</summary>
    public static GpuTexture Begin(GL gl, GpuTrash trash, Texture texture)
    {
        if (texture.GpuCopy is not GpuTexture copy)
        {
            texture.GpuCopy = copy = new GpuTexture(gl, trash, texture);
            texture.ReleasePixels();
        }
        copy.LastPlace = trash.Place;
        return copy;
    }

    /// <summary>Leaves the texture to be copied anew when it is used again.</summary>
    public void Drop()
    {
        GC.SuppressFinalize(this);
        _texture.GpuCopy = null;
        _trash.Add(Id);
    }
}
