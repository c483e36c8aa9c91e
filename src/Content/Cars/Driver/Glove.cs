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
/// A leather glove closed round a rim that runs along x, with light panels on the fingers and on the back. The wrist is the origin.
/// The palm lies on the driver's side of the rim, the fingers reach over its outer side, and the thumb bends round the inner one.
/// </summary>
internal static class Glove
{
    public static readonly Color Leather = Color.Hex(0x3E424C, CabinGrain.Smooth);
    public static readonly Color Back = Color.Hex(0x70757F, CabinGrain.Smooth);

    private static readonly Color Seam = Leather * 0.3f;

    /// <summary>The wrist hangs below the fist and inside the rim, so that the arm does not hide the hand from the seat.</summary>
    private static readonly Vector3 FistFromWrist = new(0.048f, 0.024f, 0.064f);

    /// <summary>From the index to the little finger.</summary>
    private static readonly Finger[] Fingers =
    [
        new(0.0300f, 0.0103f, KnuckleAngle: -97, Reach: 0.98f),
        new(0.0100f, 0.0107f, KnuckleAngle: -93, Reach: 1.04f),
        new(-0.0101f, 0.0102f, KnuckleAngle: -91, Reach: 1),
        new(-0.0288f, 0.0090f, KnuckleAngle: -88, Reach: 0.9f),
    ];

    /// <param name="Along">Metres along the rim to its middle joint.</param>
    /// <param name="KnuckleAngle">Degrees round the rim, from its outer side away from the driver.</param>
    /// <param name="Reach">How far its joints stand out from the rim, compared with the other fingers.</param>
    private readonly record struct Finger(float Along, float Radius, float KnuckleAngle, float Reach);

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
        hand.AddTo(mesh, cell, Leather);
        foreach (var finger in Fingers)
        {
            AddFinger(mesh, side, finger, fingerSteps, fingerSides);
            if (detail == GloveDetail.CloseUp)
                AddPad(mesh, side, finger);
        }
        if (detail == GloveDetail.CloseUp)
        {
            AddKnuckleGuard(mesh, side);
            AddBack(mesh, hand, side);
        }
        return CabinGrain.Cover(mesh.Build("glove"), DriverShapes.Gear);
    }

    /// <summary>A finger bent round the rim. Its sides are dark, so that the gaps between the fingers show from the seat.</summary>
    private static void AddFinger(MeshBuilder mesh, int side, Finger finger, int steps, int sides)
    {
        var path = PathOf(side, finger);
        mesh.Sweep(
            path,
            t => new(finger.Radius * Thickness(t)),
            Vector3.UnitX,
            (_, outward) =>
                Color.Lerp(Leather * 0.12f, Leather, IsBesideAnother(outward.X) ? Smoothing.Ramp(MathF.Abs(outward.X), 0.9f, 0.4f) : 1),
            steps,
            sides
        );

        bool IsBesideAnother(float x) => finger != (x * -side > 0 ? Fingers[0] : Fingers[^1]);
    }

    /// <summary>Round at both ends, and thicker at the joints.</summary>
    private static float Thickness(float t)
    {
        const float End = 0.1f;
        var inEnd = MathF.Max(0, MathF.Abs(t - 0.5f) - 0.5f + End) / End;
        return (1 + 0.05f * MathF.Cos(t * 3 * MathF.Tau)) * MathF.Sqrt(MathF.Max(0.01f, 1 - inEnd * inEnd));
    }

    /// <summary>A padded panel on the finger's first bone.</summary>
    private static void AddPad(MeshBuilder mesh, int side, Finger finger)
    {
        float[] across = [-1, -0.92f, -0.5f, 0, 0.5f, 0.92f, 1],
            along = [0.25f, 0.265f, 0.32f, 0.4f, 0.49f, 0.58f, 0.6f];
        mesh.Grid(
            across.Length - 1,
            along.Length - 1,
            (i, j) =>
            {
                var isEdge = i == 0 || i == across.Length - 1 || j == 0 || j == along.Length - 1;
                return (OnFinger(side, finger, along[j], across[i] * 0.85f, isEdge ? -0.0004f : 0.0012f), isEdge ? Seam : Back);
            }
        );
    }

    /// <summary>One padded ridge over all four knuckles.</summary>
    private static void AddKnuckleGuard(MeshBuilder mesh, int side)
    {
        // From the index finger at 0 to the little one at 3, and beyond them in radians round their outer sides.
        float[] across = [-0.95f, -0.85f, -0.45f, 0, 0.5f, 1, 1.5f, 2, 2.5f, 3, 3.45f, 3.85f, 3.95f],
            along = [0.03f, 0.045f, 0.09f, 0.17f, 0.22f, 0.235f],
            heights = [0, 0.0012f, 0.0022f, 0.0022f, 0.0012f, 0];
        mesh.Grid(
            across.Length - 1,
            along.Length - 1,
            (i, j) =>
            {
                var isEdge = i == 0 || i == across.Length - 1 || j == 0 || j == along.Length - 1;
                var place = across[side < 0 ? i : across.Length - 1 - i];
                var finger = Math.Clamp(place, 0, Fingers.Length - 1);
                return (Vector3.Lerp(On(MathF.Floor(finger)), On(MathF.Ceiling(finger)), finger % 1), isEdge ? Seam : Back);

                Vector3 On(float index) =>
                    OnFinger(side, Fingers[(int)index], along[j], (finger - place) * side, isEdge ? -0.0004f : heights[j]);
            }
        );
    }

    /// <summary>A place on the side of a finger that the driver sees.</summary>
    /// <param name="along">From the knuckle at 0 to the tip at 1.</param>
    /// <param name="angle">Round the finger, in radians.</param>
    private static Vector3 OnFinger(int side, Finger finger, float along, float angle, float height)
    {
        var path = PathOf(side, finger);
        var middle = path(along);
        var axis = Vector3.Normalize(path(along + 0.01f) - path(along - 0.01f));
        // Turned from the rim towards the driver, who would else see only its edge.
        var away = Vector3.Normalize(middle - Around(side, finger.Along, 0, 0)) + OfHand(side, new(0.5f, 0, -0.5f));
        away = Vector3.Normalize(away - axis * Vector3.Dot(away, axis));
        var (sin, cos) = MathF.SinCos(angle);
        return middle + (Vector3.Cross(axis, away) * sin + away * cos) * (finger.Radius * Thickness(along) + height);
    }

    /// <summary>Adds a panel of light leather on the back of the hand, with a dark seam round it.</summary>
    private static void AddBack(MeshBuilder mesh, BlendedSolid hand, int side)
    {
        float[] across = [-1, -0.94f, -0.7f, -0.45f, -0.2f, 0.05f, 0.3f, 0.6f, 0.94f, 1],
            along = [0, 0.05f, 0.2f, 0.35f, 0.5f, 0.65f, 0.8f, 0.95f, 1];
        var away = Vector3.Normalize(OfHand(side, new(0, 0.3f, -1)));
        var (first, last) = (Fingers[0], Fingers[^1]);
        mesh.Grid(
            across.Length - 1,
            along.Length - 1,
            (i, j) =>
            {
                var (u, v) = (across[side < 0 ? i : across.Length - 1 - i], along[j]);
                // From the index finger's bone at 0 to the little finger's at 1, and the widest in the middle.
                var bone = 0.45f + 0.5f * u - 0.12f * (1 - u) * MathF.Sin(v * MathF.PI);
                var place = Vector3.Lerp(
                    Vector3.Lerp(WristEnd(side, first), WristEnd(side, last), bone),
                    Vector3.Lerp(Knuckle(side, first), Knuckle(side, last), bone),
                    float.Lerp(0.22f, 0.93f, v)
                );
                var isSeam = MathF.Abs(u) == 1 || v is 0 or 1;
                return (hand.OnSurface(place + away * 0.03f, -away, isSeam ? -0.0004f : 0.001f), isSeam ? Leather * 0.5f : Back);
            }
        );
    }

    private static BlendedSolid Hand(int side)
    {
        var hand = new BlendedSolid();
        hand.ShadedBy(At(side, -0.1f, 0, 0), At(side, 0.1f, 0, 0), SteeringWheel.Grip);
        var wrist = OfHand(side, default);
        hand.Add(wrist, wrist + OfHand(side, new(0.004f, 0.002f, 0.008f)), 0.026f, 0.025f, 0.01f);
        foreach (var finger in Fingers)
            hand.Add(WristEnd(side, finger), Knuckle(side, finger), 0.0145f, finger.Radius * 1.18f, 0.007f);
        hand.Add(OfHand(side, new(0.008f, -0.012f, 0.006f)), ThumbJoint(side, 0), 0.018f, 0.0155f, 0.016f);
        hand.Add(ThumbJoint(side, 0), ThumbJoint(side, 1), 0.0142f, 0.0124f, 0.006f);
        hand.Add(ThumbJoint(side, 1), ThumbJoint(side, 2), 0.0128f, 0.0108f, 0.003f);
        // The skin between thumb and index finger.
        var index = Vector3.Lerp(WristEnd(side, Fingers[0]), Knuckle(side, Fingers[0]), 0.7f);
        hand.Add(index, Vector3.Lerp(ThumbJoint(side, 0), ThumbJoint(side, 1), 0.4f), 0.0105f, 0.010f, 0.014f);
        return hand;
    }

    /// <summary>The end of a hand bone at the wrist, which is half as wide as the row of knuckles.</summary>
    private static Vector3 WristEnd(int side, Finger finger) =>
        OfHand(side, new Vector3(0.006f, 0.004f, 0.006f) + finger.Along * new Vector3(0.34f, -0.3f, 0.05f));

    private static Vector3 Knuckle(int side, Finger finger) => Joint(side, finger, 0);

    /// <summary>A finger's joints, from the knuckle to the tip. It crosses the rim at an angle, as the arm comes from below.</summary>
    private static Vector3 Joint(int side, Finger finger, int index) =>
        index switch
        {
            0 => Around(side, finger.Along * 0.98f - 0.010f, finger.KnuckleAngle, 0.0365f * finger.Reach),
            1 => Around(side, finger.Along, -8, 0.0350f * finger.Reach),
            2 => Around(side, finger.Along + 0.003f, 66, 0.0290f),
            _ => Around(side, finger.Along + 0.003f, 126, 0.0275f),
        };

    /// <summary>From the knuckle at 0 to the tip at 1, rounded at the joints.</summary>
    private static Func<float, Vector3> PathOf(int side, Finger finger)
    {
        const float Round = 0.05f;
        Vector3[] joints = [.. Enumerable.Range(0, 4).Select(i => Joint(side, finger, i))];
        return t => (Straight(t - Round * 3) + Straight(t - Round) + Straight(t + Round) + Straight(t + Round * 3)) / 4;

        Vector3 Straight(float t)
        {
            var i = Math.Clamp((int)(t * 3), 0, 2);
            return Vector3.Lerp(joints[i], joints[i + 1], t * 3 - i);
        }
    }

    /// <summary>The thumb's joints, from its root to the tip.</summary>
    private static Vector3 ThumbJoint(int side, int index) =>
        index switch
        {
            0 => Around(side, -0.012f, -140, 0.040f),
            1 => Around(side, 0.014f, -160, 0.0325f),
            _ => Around(side, 0.030f, -212, 0.0285f),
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
