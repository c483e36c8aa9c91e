using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>
/// The flare of headlamps on full beam: a white core with thin rays. A wide, faint glow would look grey by day.
/// </summary>
internal static class HeadlampFlare
{
    public static readonly Material Material = new("headlamp flare")
    {
        BaseColor = Color.Hex(0xFFE8B8) * 3,
        BaseMap = EffectTextures.Glow("headlamp flare", 128, Brightness),
        Surface = Surface.Glow,
    };

    private static float Brightness(float distance, float angle)
    {
        var (up, across) = MathF.SinCos(angle);
        var core = MathF.Exp(-distance * distance * 90) + 0.1f * MathF.Pow(1 - distance, 5);
        var rays = 0.5f * Ray(up) + 0.12f * (Ray(up * 0.5f + across * 0.87f) + Ray(up * 0.5f - across * 0.87f));
        return MathF.Min(1, core + rays * MathF.Pow(1 - distance, 2.5f));

        float Ray(float aside) => MathF.Exp(-MathF.Pow(aside * distance * 36, 2));
    }
}
