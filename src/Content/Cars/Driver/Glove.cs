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
    /// <summary>Metres between two points of the mesh.</summary>
    private const float FineCell = 0.0062f,
        CoarseCell = 0.02f,
        FarCell = 0.034f;

    /// <summary>Metres from the middle of the rim to the knuckles.</summary>
    private const float KnuckleHeight = 0.034f;

    /// <summary>Degrees round the rim, from its outer side away from the driver, to the joints of a finger and to its tip.</summary>
    private const float MiddleJoint = 4,
        LastJoint = 72,
        Tip = 122;

    /// <summary>Metres outside the middle of the rim where the grip of the thumb ends and the back of the hand begins.</summary>
    private const float ThumbSide = -0.005f;

    public static readonly Color Leather = Color.Hex(0x444A58),
        Back = Color.Hex(0x8C929E);

    /// <summary>The wrist hangs below the fist and inside the rim, so that the arm does not hide the hand from the seat.</summary>
    private static readonly Vector3 FistFromWrist = new(0.052f, 0.012f, 0.056f);

    /// <summary>
    /// From the index to the little finger: the place along the rim, the radius, and how many degrees the knuckle lies from the
    /// outer side of the rim towards the driver.
    /// </summary>
    private static readonly Finger[] Fingers =
    [
        new(0.033f, 0.0109f, 80),
        new(0.0115f, 0.0114f, 70),
        new(-0.0105f, 0.011f, 58),
        new(-0.031f, 0.0098f, 45),
    ];

    private readonly record struct Finger(float Along, float Radius, float KnuckleAngle);

    /// <summary>Where the rim runs through the fist.</summary>
    public static Vector3 Fist(int side) => OfHand(side, FistFromWrist);

    /// <param name="side">-1 for the left hand, 1 for the right.</param>
    public static Mesh Build(int side, GloveDetail detail)
    {
        var mesh = new MeshBuilder { Part = DriverShapes.Gear };
        var cell = detail switch
        {
            GloveDetail.CloseUp => FineCell,
            GloveDetail.Far => FarCell,
            _ => CoarseCell,
        };
        var hand = Hand(side);
        hand.AddTo(mesh, cell, place => PanelAt(FromRim(side, place)));
        if (detail == GloveDetail.CloseUp)
        {
            foreach (var finger in Fingers)
                AddKnucklePad(mesh, hand, side, finger);
            AddSeams(mesh, hand, side);
        }
        return CabinGrain.Cover(mesh.Build("glove"), DriverShapes.Gear);
    }

    /// <summary>The back of the hand is pale; the fingers and the thumb have a dark grip.</summary>
    private static Color PanelAt(Vector3 fromRim)
    {
        const float Seam = 0.005f;
        var onFinger = Smoothing.Ramp(fromRim.X, -0.055f, -0.045f) * Smoothing.Ramp(fromRim.Z, -0.026f, -0.026f + Seam);
        var onThumb = Smoothing.Ramp(fromRim.Y, ThumbSide, ThumbSide - Seam);
        var behindRim = Smoothing.Ramp(fromRim.Z, -0.005f, 0.005f);
        return Color.Lerp(Back, Leather, MathF.Max(onFinger, onThumb)) * (1 - 0.4f * behindRim);
    }

    /// <summary>A padded oval over a knuckle.</summary>
    private static void AddKnucklePad(MeshBuilder mesh, BlendedSolid hand, int side, Finger finger)
    {
        const int Sides = 16;
        const float HalfLength = 0.0128f,
            HalfWidth = 0.0092f;
        (float Size, float Lift, Color Color)[] rings =
        [
            (0, 0.0024f, Leather * 1.2f),
            (0.65f, 0.0021f, Leather * 1.1f),
            (0.88f, 0.001f, Leather * 0.6f),
            (1, -0.0006f, Back * 0.7f),
        ];
        var middle = Knuckle(side, finger);
        var outward = Vector3.Normalize(middle - At(side, finger.Along, 0, 0));
        var along = Vector3.Normalize(Joint(side, finger, MiddleJoint, 0.004f) - middle);
        var across = Vector3.Normalize(Vector3.Cross(along, outward));
        mesh.Grid(
            Sides,
            rings.Length - 1,
            (i, j) =>
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / Sides);
                var (size, lift, color) = rings[j];
                var offset = along * (cos * HalfLength) + across * (sin * HalfWidth);
                return (hand.OnSurface(middle + outward * 0.016f + offset * MathF.Max(size, 0.01f), lift), color);
            }
        );
    }

    /// <summary>Stitches between the bones of the hand, on each finger and along the thumb, and a welt beside the grip.</summary>
    private static void AddSeams(MeshBuilder mesh, BlendedSolid hand, int side)
    {
        foreach (var (finger, next) in Fingers.Zip(Fingers.Skip(1)))
        {
            var valley = Vector3.Lerp(Knuckle(side, finger), Knuckle(side, next), 0.5f);
            var wrist = Vector3.Lerp(WristEnd(side, finger), WristEnd(side, next), 0.5f);
            AddStitches(Vector3.Lerp(wrist, valley, 0.45f), Vector3.Lerp(wrist, valley, 0.9f), Leather * 0.8f);
        }
        foreach (var finger in Fingers)
            AddStitches(Joint(side, finger, -finger.KnuckleAngle * 0.55f, 0.006f), Joint(side, finger, 0, 0.006f), Back * 1.4f);
        AddStitches(ThumbJoint(side, 1), ThumbJoint(side, 2), Back * 1.4f);
        mesh.Sweep(
            t => hand.OnSurface(At(side, float.Lerp(-0.046f, 0.03f, t), ThumbSide, -0.12f), Vector3.UnitZ, 0.0003f),
            _ => new(0.0013f),
            Vector3.UnitY,
            (_, _) => DriverShapes.Stripe * 0.85f,
            steps: 12,
            sides: 4
        );

        void AddStitches(Vector3 from, Vector3 to, Color thread)
        {
            const float Spacing = 0.0056f,
                Length = 0.0036f;
            // Out of the hand, on the side that the driver sees.
            var toDriver = Vector3.Normalize(At(side, 0, 0.6f, -1) - At(side, 0, 0, 0));
            var step = Vector3.Normalize(to - from);
            for (var done = 0f; done < Vector3.Distance(from, to); done += Spacing)
            {
                var start = from + step * done + toDriver * 0.05f;
                mesh.Sweep(
                    t => hand.OnSurface(start + step * (t * Length), -toDriver, 0.0002f),
                    _ => new(0.0006f),
                    Vector3.UnitY,
                    (_, _) => thread,
                    steps: 1,
                    sides: 3
                );
            }
        }
    }

    private static BlendedSolid Hand(int side)
    {
        var hand = new BlendedSolid();
        hand.ShadedBy(At(side, -0.1f, 0, 0), At(side, 0.1f, 0, 0), SteeringWheel.Grip);
        var wrist = OfHand(side, default);
        hand.Add(wrist, wrist + OfHand(side, new(-0.008f, 0, -0.012f)), 0.026f, 0.026f, 0.01f);
        foreach (var finger in Fingers)
            hand.Add(WristEnd(side, finger), Knuckle(side, finger), 0.0155f, finger.Radius * 1.12f, 0.012f);
        hand.Add(OfHand(side, new(0.012f, -0.014f, -0.004f)), ThumbJoint(side, 0), 0.018f, 0.0145f, 0.014f);
        hand.Add(ThumbJoint(side, 0), ThumbJoint(side, 1), 0.0138f, 0.0122f, 0.005f);
        hand.Add(ThumbJoint(side, 1), ThumbJoint(side, 2), 0.0125f, 0.0102f, 0.003f);
        foreach (var finger in Fingers)
        {
            var radius = finger.Radius;
            var (knuckle, middle) = (Knuckle(side, finger), Joint(side, finger, MiddleJoint, 0.004f));
            var (last, tip) = (Joint(side, finger, LastJoint, 0.002f), Joint(side, finger, Tip, 0));
            hand.Add(knuckle, middle, radius * 1.14f, radius * 1.04f, 0.003f);
            hand.Add(middle, last, radius * 1.05f, radius, 0.0025f);
            hand.Add(last, tip, radius, radius * 0.85f, 0.0025f);
        }
        return hand;
    }

    /// <summary>The end of a hand bone at the wrist, which is half as wide as the row of knuckles.</summary>
    private static Vector3 WristEnd(int side, Finger finger) =>
        OfHand(side, new Vector3(0.008f, 0, 0) + finger.Along * new Vector3(0.27f, -0.27f, -0.24f));

    private static Vector3 Knuckle(int side, Finger finger) => Around(side, finger.Along, -finger.KnuckleAngle, KnuckleHeight);

    /// <summary>A place in the middle of a finger that lies on the rim, or above it.</summary>
    private static Vector3 Joint(int side, Finger finger, float angle, float above) =>
        Around(side, finger.Along, angle, SteeringWheel.Grip + finger.Radius + above);

    /// <summary>The thumb's joints, from its root to the tip.</summary>
    private static Vector3 ThumbJoint(int side, int index) =>
        index switch
        {
            0 => Around(side, -0.012f, -114, 0.035f),
            1 => Around(side, 0.016f, -126, 0.0292f),
            _ => Around(side, 0.038f, -146, 0.0268f),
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

    /// <summary>The reverse of <see cref="At"/>: metres along the rim, outward from it and ahead of it.</summary>
    private static Vector3 FromRim(int side, Vector3 place)
    {
        var offset = OfHand(side, place) - FistFromWrist;
        return offset with { Y = offset.Y + offset.X * offset.X / (2 * SteeringWheel.Radius) };
    }

    /// <summary>From a place whose x points towards the thumb.</summary>
    private static Vector3 OfHand(int side, Vector3 place) => place with { X = -side * place.X };
}
