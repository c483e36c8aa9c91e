/*
 * Builds the meshes a driver is put together from, near, far and close up. Each one passes through
 * Build, which hands a fresh MeshBuilder to a shape function and names the result. The head and
 * the foot are made once and shared, while the torso and the limbs are built anew at each call.
 * The cloth is added before any slot is chosen, and only then do the shape functions switch to
 * Gear for cuffs, straps and stripes, so this order decides which material a piece gets.
 */
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The parts of a driver, each along its own z axis from the joint that carries it.</summary>
internal static class DriverShapes
{
    /// <summary>Material slot. The suit's colour shades its vertices.</summary>
    public const int Suit = 0;

    /// <summary>Material slot. The gear has its colours in its vertices.</summary>
    public const int Gear = 1;

    /// <summary>Material slot.</summary>
    public const int Helmet = 2;

    /// <summary>Material slot.</summary>
    public const int Trim = 3;

    /// <summary>Material slot.</summary>
    public const int Visor = 4;

    public static readonly Color Stripe = Color.Hex(0xC4E612);

    /// <summary>
    /// Against 10 sides for Bone and 14 + 2 columns for the close-up sleeve.
    /// </summary>
    private const int FarSides = 6;

    /// <summary>
    /// Half the width, height and length, in metres. It must stay above Head: static initialisers
    /// run from top to bottom, and a helmet built before this one would shrink to a point.
    /// </summary>
    private static readonly Vector3 HelmetRadii = new(0.113f, 0.125f, 0.139f);
    private static readonly Color Carbon = Color.Hex(0x24262B);
    private static readonly Color SleeveStripe = Color.Hex(0x8C929E);

    public static Mesh Head { get; } = Build("helmet", AddHelmet);

    public static Mesh Foot { get; } =
        Build("foot", static mesh => mesh.Tube(new(0, -0.03f, -0.04f), new(0, -0.03f, 0.19f), 0.048f, 0.035f, 6));

    public static Mesh BuildTorso(bool isFar) => Build("torso", mesh => AddTorso(mesh, isFar));

    /// <summary>A sleeve or a trouser leg with round ends and a few folds.</summary>
    public static Mesh Bone(float length, float from, float to) =>
        Build(
            "limb",
            mesh =>
            {
                (float Z, float Radius, float Shade)[] section =
                [
                    (-from, 0.002f, 1),
                    (-from * 0.6f, from * 0.8f, 1),
                    (0, from, 0.9f),
                    (length * 0.35f, from * 1.06f, 1),
                    (length * 0.62f, float.Lerp(from, to, 0.6f), 0.75f),
                    (length * 0.72f, float.Lerp(from, to, 0.3f), 1),
                    (length * 0.82f, to * 1.02f, 0.7f),
                    (length * 0.9f, to * 1.05f, 1),
                    (length, to * 0.9f, 0.8f),
                    (length + to * 0.5f, 0.002f, 0.8f),
                ];
                // Grid counts cells, so ten sections make nine rows, and i runs from 0 to 10.
                // Column 10 falls on column 0 again and closes the tube.
                mesh.Grid(
                    10,
                    section.Length - 1,
                    (i, j) =>
                    {
                        var (sin, cos) = MathF.SinCos(MathF.Tau * i / 10);
                        // The shade multiplies the suit's colour, so the dark sections read as
                        // creases. The radius follows them: from 0.05 to 0.04 it is 0.044 at the
                        // crease at 0.62 and swells again to 0.047 at 0.72.
                        return (new(cos * section[j].Radius, sin * section[j].Radius, section[j].Z), Color.White * section[j].Shade);
                    }
                );
            }
        );

    /// <summary>A sleeve or a trouser leg without folds, for the distance.</summary>
    public static Mesh FarBone(float length, float from, float to) => Build("far limb", mesh => AddFarBone(mesh, length, from, to));

    /// <summary>A sleeve that ends in the cuff of a glove.</summary>
    public static Mesh Forearm(float length, float from, float to) =>
        Build(
            "forearm",
            mesh =>
            {
                // The cloth is 4 cm short but the cuff reaches 5 cm back from the wrist, so the
                // two overlap and no gap shows.
                mesh.Append(Bone(length - 0.04f, from, to));
                AddCuff(mesh, length);
            }
        );

    /// <inheritdoc cref="Forearm"/>
    public static Mesh FarForearm(float length, float from, float to) =>
        Build(
            "far forearm",
            mesh =>
            {
                // Has to come before the slot changes, because AddFarBone draws in whichever slot
                // is current.
                AddFarBone(mesh, length - 0.04f, from, to);
                mesh.Part = Gear;
                mesh.Color = Glove.Leather;
                mesh.Tube(new(0, 0, length - 0.05f), new(0, 0, length), to + 0.004f, to, FarSides, caps: false);
                mesh.Color = Stripe;
                // A band of its own about 4 mm outside the leather, which has narrowed to roughly
                // 2 mm over the wrist's radius where the band begins. Laid level with it, the two
                // would fight for the same pixels.
                mesh.Tube(new(0, 0, length - 0.026f), new(0, 0, length - 0.01f), to + 0.006f, to + 0.005f, FarSides, caps: false);
            }
        );

    /// <summary>The forearm as its driver sees it, with folds in the cloth and a stripe along it.</summary>
    public static Mesh CloseUpForearm(float length, float from, float to) =>
        Build(
            "forearm close up",
            mesh =>
            {
                const float StripeFrom = 0.7f,
                    StripeTo = 0.8f;
                // The cloth goes from 0.8 to 1.7 turns and the stripe fills 0.7 to 0.8, together
                // one whole turn. Both take their radius from the same formula, so their edges
                // meet.
                AddSleeve(mesh, length - 0.04f, from, to, StripeTo, StripeFrom + 1, columns: 14, Color.White);
                // In the Suit slot the grey of the stripe would be tinted by the suit's colour.
                mesh.Part = Gear;
                AddSleeve(mesh, length - 0.04f, from, to, StripeFrom, StripeTo, columns: 2, SleeveStripe);
                AddCuff(mesh, length);
            }
        );

    /// <summary>Adds a part of a sleeve.</summary>
    /// <param name="firstTurn">Where it begins around the arm, in turns.</param>
    private static void AddSleeve(
        MeshBuilder mesh,
        float length,
        float from,
        float to,
        float firstTurn,
        float lastTurn,
        int columns,
        Color color
    )
    {
        const int Rows = 24;
        mesh.Grid(
            columns,
            Rows,
            (i, j) =>
            {
                // Here turn becomes radians, while t goes from 0 behind the elbow to 1 at the
                // wrist.
                var (turn, t) = (float.Lerp(firstTurn, lastTurn, (float)i / columns) * MathF.Tau, (float)j / Rows);
                var (sin, cos) = MathF.SinCos(turn);
                var fold = Folds(t, turn);
                // Fullest a third of the way from the elbow, and flatter than wide at the wrist.
                var radius = float.Lerp(from, to, Smoothing.Ramp(t, 0.15f, 1)) * (1 + 0.07f * MathF.Sin(t * MathF.PI)) + fold * 0.0036f;
                // Rounds off the elbow end: the factor is 0.045 at t = 0 and reaches 1 at about t
                // = 0.11, from where the sleeve has its full radius.
                radius *= MathF.Sqrt(MathF.Min(1, t * 9 + 0.002f));
                // The joint lies at t = 0.06, so a sleeve of 0.24 m begins 15 mm behind it and
                // still ends at 0.24. The shade goes from 0.52 in a crease to 1 on a fold.
                return (
                    new(cos * radius, sin * radius * float.Lerp(1, 0.9f, t), (t - 0.06f) * length / 0.94f),
                    color * (0.76f + 0.24f * fold)
                );
            }
        );
    }

    /// <summary>
    /// Two open tubes that share the section at 0.35 of the length, where both have the radius from
    /// * 1.04. They reach past both ends to overlap their neighbours.
    /// </summary>
    private static void AddFarBone(MeshBuilder mesh, float length, float from, float to)
    {
        mesh.Color = Color.White * 0.9f;
        mesh.Tube(new(0, 0, -from * 0.6f), new(0, 0, length * 0.35f), from * 0.9f, from * 1.04f, FarSides, caps: false);
        mesh.Tube(new(0, 0, length * 0.35f), new(0, 0, length + to * 0.3f), from * 1.04f, to * 0.9f, FarSides, caps: false);
    }

    /// <summary>From -1 in the depth of a crease to 1 on a fold. They lie close together at the elbow and above the cuff.</summary>
    private static float Folds(float t, float turn)
    {
        // Shifts the waves round the arm, so that the creases run aslant. Here and below, turn is
        // multiplied by whole numbers only. Otherwise the folds would not match after a full turn
        // and the sleeve would show a step at its seam.
        var slant = MathF.Sin(turn + 0.6f);
        var atElbow = Pictures.Bell(t - 0.08f, 0.16f) * MathF.Sin(t * 62 + slant * 1.9f);
        var atCuff = Pictures.Bell(t - 0.9f, 0.17f) * MathF.Sin(t * 78 - slant * 1.5f + MathF.Sin(turn * 2));
        // Longer waves, a third of the sleeve each. The last factor blanks them on one half of the
        // arm, and t * 5 winds that half round it towards the wrist.
        var between = 0.45f * MathF.Sin(t * 19 + slant * 2.6f) * MathF.Max(0, MathF.Sin(turn * 1 + t * 5));
        // The three waves can add up to more than 1, which would take the shade and the depth of
        // the folds out of their range.
        return Math.Clamp(atElbow + atCuff + between, -1, 1);
    }

    /// <summary>The glove's cuff, with a strap.</summary>
    private static void AddCuff(MeshBuilder mesh, float length)
    {
        mesh.Part = Gear;
        var cuff = new RoundedFrame(new(0, 0, length), new(0.0285f, 0.0265f), 1, 20);
        // The rows run from the opening at the hand back to the sleeve: distance out from the
        // frame, place along the arm from the wrist, and colour. Neighbouring rows a millimetre or
        // so apart keep the strap's edges sharp.
        mesh.Bezel(
            cuff,
            (-0.012f, 0.004f, Glove.Leather * 0.7f),
            (-0.004f, -0.004f, Glove.Leather),
            (0.0012f, -0.011f, Glove.Leather * 0.8f),
            (0.0032f, -0.012f, Stripe * 0.85f),
            (0.0036f, -0.0165f, Stripe * 0.85f),
            (0.0034f, -0.021f, Stripe * 0.85f),
            (0.0018f, -0.022f, Glove.Leather * 0.7f),
            (0.0055f, -0.046f, Glove.Leather),
            (0.0065f, -0.0475f, Glove.Leather * 1.3f),
            (0.0055f, -0.05f, Glove.Leather),
            (-0.002f, -0.05f, Carbon)
        );
    }

    /// <summary>
    /// Unlike the limbs it stands along y, with the hips at the origin and the neck ending at 0.6.
    /// The collar sweeps 4 radians round the back of the neck and stays open in front.
    /// </summary>
    private static void AddTorso(MeshBuilder mesh, bool isFar)
    {
        var body = new BlendedSolid()
            .Add(new(-0.07f, 0, 0), new(0.07f, 0, 0), 0.115f, 0.115f, 0.05f)
            .Add(default, new(0, 0.3f, 0), 0.12f, 0.13f, 0.08f)
            .Add(new(-0.09f, 0.34f, 0.005f), new(0.09f, 0.34f, 0.005f), 0.118f, 0.118f, 0.08f)
            .Add(new(-0.185f, 0.44f, 0), new(0.185f, 0.44f, 0), 0.068f, 0.068f, 0.07f)
            .Add(new(0, 0.46f, -0.005f), new(0, 0.6f, 0), 0.085f, 0.058f, 0.06f);
        // The number is the size of a cell, so the larger one gives the coarser mesh.
        body.AddTo(mesh, isFar ? 0.08f : 0.048f, Color.White);
        mesh.Part = Gear;
        foreach (var x in (float[])[-0.1f, 0.1f])
            mesh.Sweep(
                t => body.OnSurface(OverShoulder(x, t), 0.003f),
                _ => new(0.006f, 0.026f),
                Vector3.UnitX,
                (_, _) => Color.Hex(0xD02820),
                steps: isFar ? 7 : 12,
                sides: 4
            );
        // The head restraint's collar.
        mesh.Sweep(
            t => new(MathF.Cos(t * 4 - 0.43f) * 0.092f, 0.55f, -MathF.Sin(t * 4 - 0.43f) * 0.09f),
            _ => new(0.018f, 0.036f),
            Vector3.UnitY,
            (_, _) => Carbon,
            steps: isFar ? 6 : 8,
            sides: isFar ? 4 : 6
        );

        // An arch from chest to back: y is 0.26 in front at t = 0, 0.53 over the shoulder at 0.5
        // and 0.26 again behind at 1. OnSurface then brings each point to the body.
        static Vector3 OverShoulder(float x, float t) =>
            new(x, 0.12f + 0.41f * MathF.Sqrt(MathF.Max(0, MathF.Sin(t * 2.9f + 0.12f))), MathF.Cos(t * MathF.PI) * 0.138f);
    }

    /// <summary>A shell in stripes from the brow to the neck, with a chin bar, a visor and a spoiler.</summary>
    private static void AddHelmet(MeshBuilder mesh)
    {
        (int Part, float[] Across)[] bands =
        [
            (Helmet, [-1.57f, -1.2f, -0.8f, -0.42f]),
            (Trim, [-0.42f, -0.28f]),
            (Visor, [-0.28f, 0, 0.28f]),
            (Trim, [0.28f, 0.42f]),
            (Helmet, [0.42f, 0.8f, 1.2f, 1.57f]),
        ];
        // The angles go from ear to ear, so each band is a hoop round the x axis. Neighbours
        // repeat their shared angle, such as -0.42, and the shell has no gaps.
        foreach (var (part, across) in bands)
        {
            mesh.Part = part;
            mesh.Grid(
                18,
                across.Length - 1,
                (i, j) =>
                {
                    var (sin, cos) = MathF.SinCos(MathF.Tau * i / 18);
                    return (OnHelmet(new(MathF.Sin(across[j]), cos * MathF.Cos(across[j]), sin * MathF.Cos(across[j]))), Color.White);
                }
            );
        }
        // The patches lie over the shell, from chin to visor to brow. Their flat cells sink about
        // 1 % below the curve, so a lift much smaller than these would let the shell show through.
        Patch(Helmet, 1.0f, -0.75f, -0.2f, 1.035f);
        Patch(Visor, 1.3f, -0.2f, 0.36f, 1.04f);
        Patch(Trim, 1.3f, 0.36f, 0.48f, 1.04f);
        // The last patch left Trim as the slot.
        mesh.Part = Helmet;
        mesh.Sweep(
            t => OnHelmet(Direction(MathF.PI + (t - 0.5f) * 1.3f, 0.5f)),
            _ => new(0.026f, 0.006f),
            Vector3.UnitY,
            (_, _) => Color.White,
            5,
            4
        );

        void Patch(int part, float halfAngle, float low, float high, float lift)
        {
            mesh.Part = part;
            // i / 5 - 1 goes from -1 to 1, so the patch spans halfAngle to either side of straight
            // ahead.
            mesh.Grid(10, 2, (i, j) => (OnHelmet(Direction(halfAngle * (i / 5f - 1), float.Lerp(low, high, j / 2f))) * lift, Color.White));
        }

        // Yaw 0 looks along z and pi to the back. The length is 1, which OnHelmet relies on.
        static Vector3 Direction(float yaw, float pitch) =>
            new(MathF.Sin(yaw) * MathF.Cos(pitch), MathF.Sin(pitch), MathF.Cos(yaw) * MathF.Cos(pitch));
    }

    /// <summary>A point of the helmet: round above, with straight sides and a protruding chin below.</summary>
    private static Vector3 OnHelmet(Vector3 direction)
    {
        var below = MathF.Max(0, -direction.Y);
        // Straight ahead and 0.6 down, (0, -0.6, 0.8) gives 1.28, but the same height at the back
        // only 1.18: that is the chin. Above the middle it stays 1.
        var fullness = 1 + 0.5f * below * below * (1 + 0.7f * MathF.Max(0, direction.Z));
        return direction * HelmetRadii * new Vector3(fullness, 1, fullness);
    }

    private static Mesh Build(string name, Action<MeshBuilder> shape)
    {
        var mesh = new MeshBuilder();
        shape(mesh);
        return mesh.Build(name);
    }
}
