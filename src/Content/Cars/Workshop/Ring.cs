namespace Slipline.Content.Cars;

/// <summary>
/// A line that runs once around the car, from the middle of the nose along the side to the middle of the tail: a sill, a
/// shoulder, the edge of the roof. Its half width and height are given along the car's length; a width of 0 is a spine.
/// </summary>
public sealed record Ring(float Nose, float Tail, Profile Width, Profile Height)
{
    /// <summary>How far behind the nose the side begins.</summary>
    public float NoseCorner { get; init; } = 0.5f;
    public float TailCorner { get; init; } = 0.45f;

    /// <summary>0.5 is a half circle seen from above, 0.95 nearly a box.</summary>
    public float NoseSquare { get; init; } = 0.72f;
    public float TailSquare { get; init; } = 0.78f;

    /// <summary>How softly the surface bends at this line: 1 is fully round, 0.1 a crisp edge.</summary>
    public float Soft { get; init; } = 1;

    /// <summary>The place on the right half of the ring: 0..1 around the nose, 1..2 along the side, 2..3 around the tail.</summary>
    public Vector3 At(float s)
    {
        var (sideFront, sideRear) = (Nose - NoseCorner, Tail + TailCorner);
        if (s < 1)
            return Corner(MathF.Max(0, s), Nose, sideFront, NoseSquare);
        if (s > 2)
            return Corner(MathF.Max(0, 3 - s), Tail, sideRear, TailSquare);
        return On(float.Lerp(sideFront, sideRear, s - 1));
    }

    private Vector3 On(float z) => new(MathF.Max(0, Width[z]), Height[z], z);

    private Vector3 Corner(float s, float end, float side, float square)
    {
        // A cubic arc that leaves the middle crosswise and meets the side along its own slope.
        var width = MathF.Max(0, Width[side]);
        var reach = (end - side) * square;
        var bend = Width[side + reach * 0.1f] - width;
        var r = 1 - s;
        var x = 3 * r * r * s * width * square + 3 * r * s * s * (width + bend * 3.3f * square) + s * s * s * width;
        var z = r * r * r * end + 3 * r * r * s * end + 3 * r * s * s * (side + reach) + s * s * s * side;
        return new Vector3(MathF.Max(0, x), Height[z], z);
    }
}
