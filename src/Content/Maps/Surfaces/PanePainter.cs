using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Paints the bars of a single window, and the light of the room behind them.</summary>
internal static class PanePainter
{
    public static Texture Paint() =>
        Painter.Grey("panes", 64, static (x, up) => IsBar(x, up, 0.035f) ? 0.2f : 0.72f + 0.28f * Smoothing.Ramp(up, 0.1f, 0.8f));

    public static bool IsBar(float x, float up, float half) =>
        MathF.Abs(x - 0.5f) < half || MathF.Abs(up - 0.36f) < half || MathF.Abs(up - 0.7f) < half || MathF.Min(x, 1 - x) < half;
}
