using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>A racing glove closed round a rim that runs along x. The wrist is the origin, and the back of the hand is up.</summary>
internal static class Glove
{
    /// <summary>Metres.</summary>
    private const float WristToRim = 0.082f;

    /// <summary>Metres by which the wrist hangs along the rim below the fingers, so that the cuff does not hide the hand from the seat.</summary>
    private const float WristDrop = 0.062f;

    /// <summary>Metres from the middle of the rim to the middle of a finger.</summary>
    private const float Curl = SteeringWheel.Grip + 0.008f;

    public static readonly Color Back = Color.Hex(0x405890),
        Suede = Color.Hex(0xC8D0DC);

    /// <summary>Cross sections from the wrist to the finger tips: their middle, half width and thickness, and how far the fingers part.</summary>
    private static readonly Section[] Sections =
    [
        new(-0.034f, 0, 0.002f, 0.002f, Back),
        new(-0.028f, 0, 0.015f, 0.014f, Back),
        new(-0.018f, 0, 0.024f, 0.022f, Back),
        new(-0.004f, 0, 0.029f, 0.026f, Back),
        new(0.014f, 0.006f, 0.034f, 0.024f, Back),
        new(0.036f, 0.014f, 0.041f, 0.022f, Back),
        new(0.05f, 0.02f, 0.044f, 0.02f, Back),
        new(0.051f, 0.0204f, 0.045f, 0.021f, DriverShapes.Stripe),
        new(0.06f, 0.0235f, 0.046f, 0.019f, DriverShapes.Stripe, 0.15f),
        new(0.061f, 0.0238f, 0.045f, 0.018f, Suede, 0.15f),
        AroundRim(-0.15f, 0.045f, 0.015f, 0.45f),
        AroundRim(0.45f, 0.044f, 0.013f, 0.8f),
        AroundRim(1.1f, 0.043f, 0.012f, 1),
        AroundRim(1.8f, 0.042f, 0.012f, 1),
        AroundRim(2.5f, 0.041f, 0.011f, 1),
        AroundRim(3.2f, 0.04f, 0.0105f, 1),
        AroundRim(3.8f, 0.039f, 0.01f, 1),
        AroundRim(4.15f, 0.037f, 0.007f, 1),
        AroundRim(4.28f, 0.034f, 0.001f, 1),
    ];

    /// <summary>Where the rim runs through the fist.</summary>
    public static Vector3 Fist(int side) => new(-side * WristDrop, 0, WristToRim);

    /// <param name="side">-1 for the left hand, 1 for the right.</param>
    /// <param name="isCloseUp">For the view from the seat.</param>
    public static Mesh Build(int side, bool isCloseUp)
    {
        var mesh = new MeshBuilder { Part = DriverShapes.Gear };
        var (sides, stride) = isCloseUp ? (48, 1) : (6, 3);
        mesh.Grid(sides, (Sections.Length - 1) / stride, (i, j) => OnHand(side, MathF.Tau * i / sides, j * stride));
        if (isCloseUp)
            AddThumb(mesh, side);
        return mesh.Build("glove");
    }

    private static (Vector3, Color) OnHand(int side, float angle, int row)
    {
        var section = Sections[row];
        var along = Vector3.Normalize(Sections[Math.Min(row + 1, Sections.Length - 1)].Middle - Sections[Math.Max(row - 1, 0)].Middle);
        var (sin, cos) = MathF.SinCos(angle);
        // The wrist is oval and the row of fingers nearly square, with a groove between each two.
        var up = MathF.CopySign(MathF.Pow(MathF.Abs(sin), 1 - 0.5f * section.Parting), sin);
        var groove = MathF.Abs(cos) < 0.8f ? MathF.Pow(MathF.Abs(MathF.Cos(cos * MathF.Tau)), 6) * section.Parting : 0;
        var slant = section.Parting > 0.4f ? 1 : Math.Clamp(section.Z / (WristToRim - 0.012f), 0, 1);
        var place =
            section.Middle
            + Vector3.UnitX * (cos * section.HalfWidth - side * WristDrop * slant)
            + Vector3.Cross(along, Vector3.UnitX) * up * section.HalfThickness * (1 - 0.55f * groove);
        var palm = section.Z > 0.01f ? Smoothing.Ramp(sin, -0.3f, -0.7f) : 0;
        return (place, Color.Lerp(section.Color, Suede, palm) * (1 - 0.5f * groove));
    }

    /// <summary>From the ball of the hand over the near side of the rim.</summary>
    private static void AddThumb(MeshBuilder mesh, int side) =>
        mesh.Sweep(
            SmoothShapes.Bend(new(-side * 0.016f, 0, 0.006f), new(-side * 0.085f, 0.002f, 0.04f), new(-side * 0.1f, -0.036f, 0.07f)),
            t => new(float.Lerp(0.023f, 0.0135f, MathF.Min(1, t * 1.5f)) * MathF.Sqrt(1.002f - MathF.Pow(t, 14))),
            new Vector3(0, 1, 1),
            (t, _) =>
                t < 0.45f ? Back
                : t < 0.53f ? DriverShapes.Stripe
                : Suede,
            steps: 36,
            sides: 12
        );

    /// <param name="angle">Radians from the top of the rim, away from the wrist.</param>
    private static Section AroundRim(float angle, float halfWidth, float halfThickness, float parting) =>
        new(WristToRim + MathF.Sin(angle) * Curl, MathF.Cos(angle) * Curl, halfWidth, halfThickness, Suede, parting);

    private readonly record struct Section(float Z, float Y, float HalfWidth, float HalfThickness, Color Color, float Parting = 0)
    {
        public Vector3 Middle => new(0, Y, Z);
    }
}
