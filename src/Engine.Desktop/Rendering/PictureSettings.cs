using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>What a quality level spends its time on.</summary>
/// <param name="RoughestMirror">What is less smooth than this mirrors nothing, and costs a third.</param>
internal sealed record PictureSettings(bool HasFinish, uint ShadowSize, LitSwitches Lit, int GlowShrink, float Detail, float RoughestMirror)
{
    private static readonly PictureSettings Low = new(false, 1024, LitSwitches.Tone, 0, 0.55f, 0.45f);
    private static readonly PictureSettings Medium = new(true, 1024, LitSwitches.None, 8, 0.75f, 0.15f);
    private static readonly PictureSettings High = new(true, 2048, LitSwitches.SoftShadows, 4, 1, 0.15f);

    public static PictureSettings Of(Quality quality) => quality switch { Quality.Low => Low, Quality.Medium => Medium, _ => High };
}
