using Slipline.Engine.Drawing;
using static Slipline.Content.Maps.Painter;

namespace Slipline.Content.Maps;

/// <summary>
/// Paints the lining of a tunnel together with the light of its lamps. The material emits it as it is. u runs from lamp to
/// lamp, v from the foot of a wall to the crown of the vault.
/// </summary>
internal static class TunnelPainter
{
    /// <summary>Where the tiled wall ends and the bare vault begins.</summary>
    public const float WallTop = 0.4f;

    private const int TilesAlong = 20;
    private const int TilesUp = 6;
    private const int Rings = 4;

    private static readonly Color Light = new(1, 0.66f, 0.34f);
    private static readonly Color Dusk = new(0.06f, 0.055f, 0.06f);

    public static Texture Paint() =>
        Coloured(
            "tunnel",
            1024,
            256,
            static (x, y) =>
            {
                var (along, up) = ((x - 0.5f) * 3.4f, (y - WallTop) * (y < WallTop ? 2.6f : 3.8f));
                var light = Color.Lerp(Dusk, Light, 0.1f + 0.62f * MathF.Exp(-along * along - up * up));
                var surface = y < WallTop ? Tiles(x, y / WallTop) : Vault(x, y);
                return new Color(surface.R * light.R, surface.G * light.G, surface.B * light.B);
            }
        );

    private static Color Tiles(float x, float up)
    {
        if (up < 0.2f)
            return Color.White * 0.16f;
        var (column, row) = (x * TilesAlong, (up - 0.2f) / 0.8f * TilesUp);
        var tile = (int)row == 1 ? new Color(0.05f, 0.36f, 0.6f) : new Color(0.85f, 0.86f, 0.85f);
        var isJoint = column % 1 < 0.04f || row % 1 < 0.08f;
        return tile
            * ((isJoint ? 0.55f : 0.9f + 0.1f * PositionRandom.Roll((int)column, (int)row, 51)) * (0.55f + 0.45f * Share(0.2f, 0.7f, up)));
    }

    private static Color Vault(float x, float y)
    {
        var isCable = y is > 0.43f and < 0.445f or > 0.455f and < 0.465f;
        var isRib = x * Rings % 1 < 0.07f;
        return Color.White
            * (
                (
                    isCable ? 0.06f
                    : isRib ? 0.14f
                    : 0.42f
                ) * (0.9f + 0.12f * Tiling(x, y, 24, 52))
            );
    }
}
