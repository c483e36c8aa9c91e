using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Where shaders find their textures. Only <see cref="Base"/> changes while solid things are drawn.</summary>
internal static class TextureUnits
{
    public const int Base = 0;
    public const int Shadow = 1;
    public const int Lamps = 2;
    public const int Mirror = 3;

    public static void Bind(this GL gl, int unit, uint texture)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.ActiveTexture(TextureUnit.Texture0);
    }
}
