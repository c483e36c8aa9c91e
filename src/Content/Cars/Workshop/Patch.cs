namespace Slipline.Content.Cars.Workshop;

/// <summary>The material slots of every car's body, in this order.</summary>
public enum Slot { Paint, Accent, Trim, Metal, Glass, Lens, HeadLamp, BrakeLamp, ReverseLamp, TurnLeft, TurnRight }

/// <summary>A piece of a surface that has one material and one tint, and can be cut out, sunk in or removed as one.</summary>
public sealed class Patch(Slot slot, Color? tint = null)
{
    public Slot Slot { get; } = slot;
    public Color Tint { get; } = tint ?? Color.White;

    public static Patch Paint() => new(Slot.Paint);
    public static Patch Rubber() => new(Slot.Trim, Color.Hex(0x121315));
    public static Patch Plastic() => new(Slot.Trim, Color.Hex(0x24262A));
    public static Patch Shade() => new(Slot.Trim, Color.Hex(0x08090A));
}
