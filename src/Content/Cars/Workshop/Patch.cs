using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>A region of a surface with one material and one tint, which can be cut out, sunk in or removed as a whole.</summary>
public sealed class Patch(CarSlot slot, Color? tint = null)
{
    public CarSlot Slot { get; } = slot;
    public Color Tint { get; } = tint ?? Color.White;

    /// <summary>The pixel of the car's print sheet that a corner shows, on whichever side it is. None: it shows its place on a livery.</summary>
    public Func<PatchedSurface.Corner, Vector2>? Map { get; init; }

    /// <summary>The patch is built on the left side only: for the parts in front of the driver.</summary>
    public bool IsLeftOnly { get; init; }

    public static Patch Paint() => new(CarSlot.Paint);

    public static Patch Accent() => new(CarSlot.Accent);

    public static Patch Metal() => new(CarSlot.Metal);

    public static Patch Rubber() => new(CarSlot.Trim, Color.Hex(0x121315));

    public static Patch Plastic() => new(CarSlot.Trim, Color.Hex(0x2A2C30));

    public static Patch Shade() => new(CarSlot.Trim, Color.Hex(0x08090A));
}
