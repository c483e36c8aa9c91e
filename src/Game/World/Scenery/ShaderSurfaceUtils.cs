/*
 * Reads and writes a material's base colour and its fade flag. Alpha is part of that colour, so
 * SetMaterialAlpha reads the colour and writes it back with only the alpha changed, whereas
 * SetMaterialColor replaces the alpha as well.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Game.World;

/// <summary>Changes the colour and transparency of materials, for fades.</summary>
public static class ShaderSurfaceUtils
{
    private const string BaseColor = "baseColor";

    /// <summary>
    /// Can be called on null, which gives false; any existing material gives true.
    /// </summary>
    public static bool IsDitherSupported(this Material? material) => material != null;

    public static bool IsTransparent(this Material material) => material.Surface is Surface.Transparent or Surface.Glow;

    public static float GetMaterialAlpha(this Material material) => material.GetColor(BaseColor).A;

    public static void SetMaterialAlpha(this Material material, float alpha) =>
        material.SetColor(BaseColor, material.GetColor(BaseColor).WithAlpha(alpha));

    public static Color GetMaterialColor(this Material material) => material.GetColor(BaseColor);

    public static void SetMaterialColor(this Material material, Color color) => material.SetColor(BaseColor, color);

    public static void EnableAlphaTest(this Material material) => material.Fades = true;

    public static void DisableAlphaTest(this Material material) => material.Fades = false;
}
