using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The parts of a driver, each along its own z axis from the joint that carries it.</summary>
internal static class DriverShapes
{
    /// <summary>Material slots. The suit's colour shades its vertices; the gear has its colours in them.</summary>
    public const int Suit = 0,
        Gear = 1,
        Helmet = 2,
        Trim = 3,
        Visor = 4;

    public static readonly Color Stripe = Color.Hex(0xC4E612);

    private static readonly Vector3 HelmetRadii = new(0.118f, 0.128f, 0.145f);
    private static readonly Color Carbon = Color.Hex(0x24262B);

    public static Mesh Torso { get; } = Build("torso", AddTorso);
    public static Mesh Head { get; } = Build("helmet", AddHelmet);

    public static Mesh Foot { get; } =
        Build("foot", static mesh => mesh.Tube(new(0, -0.03f, -0.04f), new(0, -0.03f, 0.19f), 0.048f, 0.035f, 6));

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
                mesh.Grid(
                    10,
                    section.Length - 1,
                    (i, j) =>
                    {
                        var (sin, cos) = MathF.SinCos(MathF.Tau * i / 10);
                        return (new(cos * section[j].Radius, sin * section[j].Radius, section[j].Z), Color.White * section[j].Shade);
                    }
                );
            }
        );

    /// <summary>A sleeve that ends in the cuff of a glove.</summary>
    public static Mesh Forearm(float length, float from, float to) =>
        Build(
            "forearm",
            mesh =>
            {
                mesh.Append(Bone(length - 0.04f, from, to));
                mesh.Part = Gear;
                var cuff = new RoundedFrame(new(0, 0, length), new(0.03f), 1, 16);
                mesh.Bezel(
                    cuff,
                    (-0.005f, 0.008f, Glove.Back),
                    (0, -0.012f, Glove.Back * 0.8f),
                    (0.002f, -0.013f, Glove.Suede),
                    (0.003f, -0.026f, Glove.Suede),
                    (0.002f, -0.027f, Glove.Back),
                    (0.008f, -0.062f, Glove.Back),
                    (0.0085f, -0.063f, Stripe),
                    (0.01f, -0.072f, Stripe),
                    (-0.004f, -0.073f, Carbon)
                );
            }
        );

    private static void AddTorso(MeshBuilder mesh)
    {
        (float Y, float Width, float Depth)[] section =
        [
            (-0.1f, 0.12f, 0.1f),
            (0.02f, 0.175f, 0.14f),
            (0.2f, 0.16f, 0.115f),
            (0.36f, 0.2f, 0.13f),
            (0.45f, 0.225f, 0.115f),
            (0.5f, 0.18f, 0.09f),
            (0.54f, 0.07f, 0.065f),
            (0.62f, 0.055f, 0.055f),
        ];
        mesh.Grid(
            14,
            section.Length - 1,
            (i, j) =>
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / 14);
                return (new(sin * section[j].Width, section[j].Y, cos * section[j].Depth), Color.White);
            }
        );
        mesh.Part = Gear;
        foreach (var x in (float[])[-0.1f, 0.1f])
            mesh.Sweep(
                t => OverShoulder(x, t),
                _ => new(0.006f, 0.028f),
                Vector3.UnitX,
                (_, _) => Color.Hex(0xD02820),
                steps: 10,
                sides: 4
            );
        // The collar that holds the helmet in a crash.
        mesh.Sweep(
            t => new(MathF.Cos(t * 4 - 0.43f) * 0.092f, 0.55f, -MathF.Sin(t * 4 - 0.43f) * 0.09f),
            _ => new(0.018f, 0.036f),
            Vector3.UnitY,
            (_, _) => Carbon,
            steps: 8,
            sides: 6
        );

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
        Patch(Helmet, 1.0f, -0.75f, -0.2f, 1.035f);
        Patch(Visor, 1.3f, -0.2f, 0.36f, 1.04f);
        Patch(Trim, 1.3f, 0.36f, 0.48f, 1.04f);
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
            mesh.Grid(10, 2, (i, j) => (OnHelmet(Direction(halfAngle * (i / 5f - 1), float.Lerp(low, high, j / 2f))) * lift, Color.White));
        }

        static Vector3 Direction(float yaw, float pitch) =>
            new(MathF.Sin(yaw) * MathF.Cos(pitch), MathF.Sin(pitch), MathF.Cos(yaw) * MathF.Cos(pitch));
    }

    /// <summary>Round above; below, the sides come down straight and the chin juts forward.</summary>
    private static Vector3 OnHelmet(Vector3 direction)
    {
        var below = MathF.Max(0, -direction.Y);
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
