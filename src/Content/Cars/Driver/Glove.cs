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
/// A racing glove closed round a rim that runs along x. The wrist is the origin, the back of the hand faces up and towards
/// the driver, and the thumb lies along the rim.
/// </summary>
internal static class Glove
{
    /// <summary>Metres along the rim by which the wrist hangs below the fist, so that the arm does not hide it from the seat.</summary>
    private const float WristDrop = 0.068f;

    /// <summary>Metres between two points of the mesh.</summary>
    private const float FineCell = 0.0064f,
        CoarseCell = 0.02f,
        FarCell = 0.034f;

    /// <summary>Degrees from the outside of the rim towards the driver.</summary>
    private const float KnuckleAngle = -48;

    /// <summary>The radius of a finger in its glove, in metres.</summary>
    private const float FingerRadius = 0.0108f;

    public static readonly Color Leather = Color.Hex(0x5A6274),
        Back = Color.Hex(0x8C929E);

    private static readonly Vector3 FistFromWrist = new(WristDrop, -0.012f, 0.056f);

    /// <summary>The places of the fingers along the rim, from the index to the little finger, and their thickness.</summary>
    private static readonly (float Along, float Radius)[] Fingers =
    [
        (0.033f, FingerRadius),
        (0.011f, FingerRadius * 1.04f),
        (-0.011f, FingerRadius),
        (-0.032f, FingerRadius * 0.9f),
    ];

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
            AddKnuckleGuard(mesh, hand, side);
            AddPiping(mesh, hand, side);
            AddThumbSeams(mesh, hand, side);
        }
        return CabinGrain.Cover(mesh.Build("glove"), DriverShapes.Gear);
    }

    /// <summary>The back of the hand and the fingers are pale; the thumb and the palm have a dark grip.</summary>
    private static Color PanelAt(Vector3 fromRim)
    {
        // The tips of the fingers lie in the shade of the rim.
        if (fromRim.Z > -0.008f)
            return Back * 1.4f;
        return fromRim.X > -0.066f && fromRim.Y > PanelEdge(fromRim.X) ? Back : Leather;
    }

    /// <summary>How far outside of the rim the pale leather begins, by the place along it.</summary>
    private static float PanelEdge(float along) => 0.004f - 0.12f * MathF.Min(along, 0.012f);

    /// <summary>A welt over the seam of the two leathers, from the wrist to the root of the thumb.</summary>
    private static void AddPiping(MeshBuilder mesh, BlendedSolid hand, int side) =>
        mesh.Sweep(
            t => ToDriver(hand, side, float.Lerp(-0.062f, 0.01f, t), PanelEdge(float.Lerp(-0.062f, 0.01f, t)), 0.0004f),
            _ => new(0.0017f),
            Vector3.UnitY,
            (_, _) => DriverShapes.Stripe * 0.85f,
            steps: 12,
            sides: 5
        );

    /// <summary>Two rows of stitches along the thumb.</summary>
    private static void AddThumbSeams(MeshBuilder mesh, BlendedSolid hand, int side)
    {
        const int Stitches = 11;
        foreach (var outward in (float[])[-0.0185f, -0.0045f])
            for (var i = 0; i < Stitches; i++)
            {
                var along = float.Lerp(-0.012f, 0.052f, (float)i / Stitches);
                mesh.Sweep(
                    t => ToDriver(hand, side, along + t * 0.0036f, outward, 0.0002f),
                    _ => new(0.0006f),
                    Vector3.UnitY,
                    (_, _) => Back,
                    steps: 1,
                    sides: 3
                );
            }
    }

    /// <summary>The place on the glove that the driver sees there.</summary>
    private static Vector3 ToDriver(BlendedSolid hand, int side, float along, float outward, float lift) =>
        hand.OnSurface(At(side, along, outward, -0.12f), Vector3.UnitZ, lift);

    /// <summary>Sews a padded guard onto the back of the hand.</summary>
    private static void AddKnuckleGuard(MeshBuilder mesh, BlendedSolid hand, int side)
    {
        const int Sides = 28;
        const float BackHeight = 0.015f,
            HalfWidth = 0.018f;
        (float Size, float Lift, Color Color)[] rings =
        [
            (0, 0.0034f, Leather),
            (0.45f, 0.0034f, Leather),
            (0.78f, 0.0028f, Leather * 1.2f),
            (0.84f, 0.0014f, Leather * 0.5f),
            (0.9f, 0.0018f, DriverShapes.Stripe),
            (0.97f, 0.0014f, DriverShapes.Stripe),
            (1, -0.001f, Back * 0.4f),
        ];
        var (wrist, knuckle) = (OfHand(side, new(0.006f, 0.02f, 0.002f)), Knuckle(side, 0));
        var middle = Vector3.Lerp(wrist, knuckle, 0.45f);
        var along = (knuckle - wrist) * 0.4f;
        // The back of the hand faces away from the rim, as the knuckles do.
        var outward = Vector3.Normalize(Around(side, 0, KnuckleAngle, 1) - Around(side, 0, KnuckleAngle, 0));
        var across = Vector3.Normalize(Vector3.Cross(along, outward)) * HalfWidth;
        outward = Vector3.Normalize(Vector3.Cross(across, along)) * BackHeight;
        mesh.Grid(
            Sides,
            rings.Length - 1,
            (i, j) =>
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / Sides);
                var (size, lift, color) = rings[j];
                // Between an oval and a rectangle.
                var place = middle + outward + (along * Squared(cos) + across * Squared(sin)) * MathF.Max(size, 0.01f);
                return (hand.OnSurface(place, lift), color);
            }
        );

        static float Squared(float round) => MathF.CopySign(MathF.Pow(MathF.Abs(round), 0.75f), round);
    }

    private static BlendedSolid Hand(int side)
    {
        var hand = new BlendedSolid();
        hand.ShadedBy(At(side, -0.1f, 0, 0), At(side, 0.1f, 0, 0), SteeringWheel.Grip);
        var wrist = OfHand(side, default);
        hand.Add(wrist, wrist + OfHand(side, new(-0.008f, 0, -0.012f)), 0.026f, 0.026f, 0.01f);
        foreach (var (along, radius) in Fingers)
            hand.Add(OfHand(side, new(0.012f, along * 0.45f, along * 0.3f)), Knuckle(side, along), 0.0155f, radius * 1.2f, 0.014f);
        // The ball of the thumb, and the thumb over the driver's side of the rim.
        var thumb = At(side, 0.004f, -0.016f, -0.036f);
        hand.Add(OfHand(side, new(0.016f, -0.012f, 0.004f)), thumb, 0.019f, 0.0135f, 0.016f);
        hand.Add(thumb, At(side, 0.034f, -0.01f, -0.0285f), 0.0132f, 0.0118f, 0.006f);
        hand.Add(At(side, 0.034f, -0.01f, -0.0285f), At(side, 0.057f, -0.012f, -0.0255f), 0.0122f, 0.0098f, 0.004f);
        foreach (var (along, radius) in Fingers)
        {
            var reach = SteeringWheel.Grip + radius;
            Vector3[] joints =
            [
                Knuckle(side, along),
                Around(side, along, 25, reach + 0.005f),
                Around(side, along, 100, reach + 0.0025f),
                Around(side, along, 165, reach),
            ];
            hand.Add(joints[0], joints[1], radius * 1.1f, radius * 1.04f, 0.007f);
            hand.Add(joints[1], joints[2], radius * 1.05f, radius, 0.0025f);
            hand.Add(joints[2], joints[3], radius, radius * 0.85f, 0.0025f);
        }
        return hand;
    }

    private static Vector3 Knuckle(int side, float along) => Around(side, along, KnuckleAngle, 0.031f);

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
