using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Workshop;

/// <summary>A piece of a surface that has one material and one tint, and can be cut out, sunk in or removed as one.</summary>
public sealed class Patch(CarSlot slot, Color? tint = null)
{
    public CarSlot Slot { get; } = slot;
    public Color Tint { get; } = tint ?? Color.White;

    public static Patch Paint() => new(CarSlot.Paint);
    public static Patch Rubber() => new(CarSlot.Trim, Color.Hex(0x121315));
    public static Patch Plastic() => new(CarSlot.Trim, Color.Hex(0x24262A));
    public static Patch Shade() => new(CarSlot.Trim, Color.Hex(0x08090A));
}
