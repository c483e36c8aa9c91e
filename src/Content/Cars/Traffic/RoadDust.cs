using Slipline.Content.Painting;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>The dust that traffic carries up to the middle of its doors.</summary>
internal static class RoadDust
{
    /// <summary>Metres above the ground to which the dust reaches.</summary>
    private const float MaxHeight = 0.8f;

    /// <summary>Metres above the ground up to which the dust is thickest.</summary>
    private const float ThickestBelow = 0.1f;

    private static readonly Color OnPaint = Color.Hex(0x8C7A66);
    private static readonly Color OnPlastic = Color.Hex(0x544C42);

    /// <summary>The tint of a vertex. Tints multiply the paint: white turns brown, black stays black.</summary>
    public static Color Over(Patch patch, float height)
    {
        var dust = 1 - Smoothing.Ramp(height, ThickestBelow, MaxHeight);
        return patch.Slot switch
        {
            CarSlot.Paint => Color.Lerp(patch.Tint, OnPaint, dust),
            CarSlot.Trim => Color.Lerp(patch.Tint, OnPlastic, dust * 0.6f),
            _ => patch.Tint,
        };
    }

    /// <summary>Dust on a print, from its lower edge up.</summary>
    public static Ink Print(float bottom, float top) => new(OnPaint.WithAlpha(0.6f), at => at.Y - (bottom + top) / 2, top - bottom);
}
