using Slipline.Content.Cars.Liveries;

namespace Slipline.Content.Cars.Workshop;

/// <summary>
/// Where a livery's picture lies on a car: the picture is a blueprint of three strips, the car from above, its right side
/// and its left side, with the nose to the right.
/// </summary>
public static class LiveryMap
{
    public const float Length = 5.4f, HalfWidth = 1.08f, Height = 1.6f;

    /// <summary>The share of the picture's height that each strip takes.</summary>
    public const float TopStrip = 0.4f, SideStrip = 0.3f;

    /// <summary>How far a surface has to face sideways to take its picture from a side strip.</summary>
    public const float FlankFrom = 0.64f;

    /// <summary>The place on the car that a point of the picture covers.</summary>
    public static Spot SpotAt(float u, float v)
    {
        var z = (u - 0.5f) * Length;
        if (v < TopStrip) return new Spot((0.5f - v / TopStrip) * 2 * HalfWidth, 1, z, IsFlank: false);
        var onLeft = v >= TopStrip + SideStrip;
        var down = (v - TopStrip - (onLeft ? SideStrip : 0)) / SideStrip;
        return new Spot(onLeft ? -HalfWidth : HalfWidth, (1 - down) * Height, z, IsFlank: true);
    }

    public static Vector2 Place(Vector3 position, bool flank)
    {
        var u = position.Z / Length + 0.5f;
        if (!flank) return new Vector2(u, (0.5f - position.X / HalfWidth / 2) * TopStrip);
        var down = Math.Clamp(1 - position.Y / Height, 0, 1) * SideStrip;
        return new Vector2(u, TopStrip + (position.X >= 0 ? 0 : SideStrip) + down);
    }
}
