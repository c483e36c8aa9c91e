using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>What a quality level spends its time on.</summary>
internal sealed record PictureSettings(bool HasFinish, uint ShadowSize, LitSwitches Lit, int GlowShrink)
{
    private static readonly PictureSettings Low = new(false, 1024, LitSwitches.Tone, 0);
    private static readonly PictureSettings Medium = new(true, 1024, LitSwitches.None, 8);
    private static readonly PictureSettings High = new(true, 2048, LitSwitches.SoftShadows, 4);

    public static PictureSettings Of(Quality quality) => quality switch { Quality.Low => Low, Quality.Medium => Medium, _ => High };
}
