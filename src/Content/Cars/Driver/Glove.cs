using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

internal enum GloveDetail
{
    Normal,
    Far,

    /// <summary>For the view from the seat.</summary>
    CloseUp,
}

/// <summary>
/// A leather glove closed round a rim that runs along x. The wrist is the origin. The palm lies on the driver's side of the rim,
/// the fingers reach over its outer side, and the thumb hooks over the inner one.
/// </summary>
internal static class Glove
{
    /// <summary>Metres from the middle of the rim to the knuckles.</summary>
    private const float KnuckleHeight = 0.033f;

    /// <summary>Degrees round the rim, from its outer side away from the driver, to the tip of a finger.</summary>
    private const float Tip = 130;

    public static readonly Color Leather = Color.Hex(0x30333A, CabinGrain.Smooth),
        Back = Color.Hex(0x42464F, CabinGrain.Smooth);

    /// <summary>The wrist hangs below the fist and inside the rim, so that the arm does not hide the hand from the seat.</summary>
    private static readonly Vector3 FistFromWrist = new(0.052f, 0.012f, 0.056f);

    /// <summary>
    /// From the index to the little finger: the place along the rim, the radius, and how many degrees the knuckle lies from the
    /// outer side of the rim towards the driver.
    /// </summary>
    private static readonly Finger[] Fingers =
    [
        new(0.0345f, 0.0104f, 108),
        new(0.0118f, 0.0108f, 102),
        new(-0.0112f, 0.0104f, 92),
        new(-0.0332f, 0.0094f, 78),
    ];

    private readonly record struct Finger(float Along, float Radius, float KnuckleAngle);

    /// <summary>Where the rim runs through the fist.</summary>
    public static Vector3 Fist(int side) => OfHand(side, FistFromWrist);

    /// <param name="side">-1 for the left hand, 1 for the right.</param>
    public static Mesh Build(int side, GloveDetail detail)
    {
        // The cell is the distance between two points of the palm's mesh, in metres.
        var (cell, fingerSteps, fingerSides) = detail switch
        {
            GloveDetail.CloseUp => (0.0064f, 18, 12),
            GloveDetail.Far => (0.034f, 3, 3),
            _ => (0.02f, 6, 5),
        };
        var mesh = new MeshBuilder { Part = DriverShapes.Gear };
        var hand = Hand(side);
        hand.AddTo(mesh, cell, Back);
        foreach (var finger in Fingers)
            AddFinger(mesh, side, finger, fingerSteps, fingerSides);
        if (detail == GloveDetail.CloseUp)
        {
            foreach (var (finger, next) in Fingers.Zip(Fingers.Skip(1)))
                AddSeam(mesh, hand, side, finger, next);
        }
        return CabinGrain.Cover(mesh.Build("glove"), DriverShapes.Gear);
    }

    /// <summary>A finger bent round the rim. Its sides are dark, so that the gaps between the fingers show from the seat.</summary>
    private static void AddFinger(MeshBuilder mesh, int side, Finger finger, int steps, int sides)
    {
        mesh.Sweep(
            Path,
            t => new(finger.Radius * Thickness(t)),
            Vector3.UnitX,
            (_, outward) => Color.Lerp(Leather * 0.25f, Back, Smoothing.Ramp(MathF.Abs(outward.X), 0.95f, 0.5f)),
            steps,
            sides
        );

        // Round at both ends, and slightly thicker at the joints.
        static float Thickness(float t)
        {
            const float End = 0.1f;
            var inEnd = MathF.Max(0, MathF.Abs(t - 0.5f) - 0.5f + End) / End;
            return (1 + 0.05f * MathF.Cos(t * 3 * MathF.Tau)) * MathF.Sqrt(MathF.Max(0.01f, 1 - inEnd * inEnd));
        }

        Vector3 Path(float t) =>
            Around(
                side,
                finger.Along,
                float.Lerp(-finger.KnuckleAngle, Tip, t),
                float.Lerp(KnuckleHeight, SteeringWheel.Grip + finger.Radius, Smoothing.Ramp(t, 0, 0.4f))
            );
    }

    /// <summary>Adds a fine welt between two bones of the hand, from near the wrist to the gap between the fingers.</summary>
    private static void AddSeam(MeshBuilder mesh, BlendedSolid hand, int side, Finger finger, Finger next)
    {
        const float From = 0.4f,
            To = 0.92f,
            Radius = 0.0009f;
        var wrist = Vector3.Lerp(WristEnd(side, finger), WristEnd(side, next), 0.5f);
        var gap = Vector3.Lerp(Knuckle(side, finger), Knuckle(side, next), 0.5f);
        // Above the hand, on the side that the driver sees.
        var above = new Vector3(0, 0, -0.02f);
        mesh.Sweep(
            t => hand.OnSurface(Vector3.Lerp(wrist, gap, float.Lerp(From, To, t)) + above, 0.0003f),
            _ => new(Radius),
            Vector3.UnitX,
            (_, _) => Back * 0.5f,
            steps: 8,
            sides: 4
        );
    }

    private static BlendedSolid Hand(int side)
    {
        var hand = new BlendedSolid();
        hand.ShadedBy(At(side, -0.1f, 0, 0), At(side, 0.1f, 0, 0), SteeringWheel.Grip);
        var wrist = OfHand(side, default);
        hand.Add(wrist, wrist + OfHand(side, new(-0.008f, 0, -0.012f)), 0.026f, 0.026f, 0.01f);
        foreach (var finger in Fingers)
            hand.Add(WristEnd(side, finger), Knuckle(side, finger), 0.0145f, finger.Radius * 1.15f, 0.006f);
        hand.Add(OfHand(side, new(0.012f, -0.014f, -0.004f)), ThumbJoint(side, 0), 0.018f, 0.0145f, 0.014f);
        hand.Add(ThumbJoint(side, 0), ThumbJoint(side, 1), 0.0138f, 0.0122f, 0.005f);
        hand.Add(ThumbJoint(side, 1), ThumbJoint(side, 2), 0.0125f, 0.0102f, 0.003f);
        return hand;
    }

    /// <summary>The end of a hand bone at the wrist, which is half as wide as the row of knuckles.</summary>
    private static Vector3 WristEnd(int side, Finger finger) =>
        OfHand(side, new Vector3(0.008f, 0, 0) + finger.Along * new Vector3(0.27f, -0.27f, -0.24f));

    private static Vector3 Knuckle(int side, Finger finger) => Around(side, finger.Along, -finger.KnuckleAngle, KnuckleHeight);

    /// <summary>The thumb's joints, from its root to the tip.</summary>
    private static Vector3 ThumbJoint(int side, int index) =>
        index switch
        {
            0 => Around(side, -0.008f, -142, 0.036f),
            1 => Around(side, 0.022f, -158, 0.0295f),
            _ => Around(side, 0.05f, -166, 0.0268f),
        };

    /// <summary>A place near the rim.</summary>
    /// <param name="along">Metres towards the thumb.</param>
    /// <param name="angle">Degrees from the outside of the rim, away from the driver.</param>
    private static Vector3 Around(int side, float along, float angle, float distance)
    {
        var (sin, cos) = MathF.SinCos(angle * Angles.ToRadians);
        return At(side, along, cos * distance, sin * distance);
    }

    /// <param name="outward">Metres from the middle of the rim, away from the wheel's hub.</param>
    /// <param name="ahead">Metres from the middle of the rim, away from the driver.</param>
    private static Vector3 At(int side, float along, float outward, float ahead) =>
        OfHand(side, FistFromWrist + new Vector3(along, outward - along * along / (2 * SteeringWheel.Radius), ahead));

    /// <summary>From a place whose x points towards the thumb.</summary>
    private static Vector3 OfHand(int side, Vector3 place) => place with { X = -side * place.X };
}
