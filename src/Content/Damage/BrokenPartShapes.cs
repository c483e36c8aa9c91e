using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Damage;

/// <summary>The shapes of broken car parts. Each lies on the road with its upward axis up.</summary>
internal static class BrokenPartShapes
{
    /// <summary>In metres.</summary>
    public const float WheelTrimRadius = 0.21f;

    /// <summary>The material slot of what is not painted on a painted piece.</summary>
    private const int PlasticPart = 1;

    private const int Spokes = 7;

    /// <summary>Where on a car the pieces come from, which matters for a livery: the front wing.</summary>
    private static readonly Vector3 PlaceOnCar = new(0.75f, 0.5f, 1.6f);

    /// <summary>Metres by which the ribs of a panel stand out of its inner side.</summary>
    private const float RibDepth = 0.035f;

    /// <summary>Columns of the panel from one rib to the next.</summary>
    private const int RibEvery = 3;

    /// <summary>The inner side is painted as well, but lies in its own shade.</summary>
    private const float InnerShade = 0.62f;

    /// <summary>Ribs catch more light than the rest of the inner side.</summary>
    private const float RibShade = 0.85f;

    private static readonly Color BareMetal = Color.Hex(0x5C5E64);
    private static readonly Color BlackPlastic = Color.Hex(0x34353A);
    private static readonly Color Rubber = Color.Hex(0x202126);
    private static readonly Color Silver = Color.Hex(0x9EA2A9);

    /// <summary>
    /// The broken half of a front bumper on its back: one end bends round the corner of the car, the long edges are folded in, and the
    /// other end is kinked. A whole one would sail beside the car like a board.
    /// </summary>
    public static readonly Mesh Bumper = Build(
        "bumper",
        static mesh =>
        {
            Panel(
                mesh,
                (8, 8),
                0.025f,
                static (u, v) =>
                {
                    // The last row on either side is the fold.
                    const float Face = 0.75f;
                    var (x, z) = (0.58f * (u - 0.5f), 2 * v - 1);
                    var fold = MathF.Max(0, MathF.Abs(z) - Face) / (1 - Face);
                    var face = Math.Clamp(z / Face, -1, 1);
                    var corner = MathF.Max(0, -x - 0.02f);
                    var kink = 0.45f * MathF.Max(0, x - 0.08f);
                    return new(
                        x,
                        0.24f
                            - 0.05f * face * face * face * face
                            - 0.09f * fold
                            - 1.7f * corner * corner
                            + kink * 0.25f * MathF.Sin(30 * x + 3 * z),
                        0.18f * face + kink * kink
                    );
                }
            );
            mesh.Part = PlasticPart;
            mesh.Color = BlackPlastic;
            mesh.Box(new(0.12f, 0.235f, -0.075f), new(0.3f, 0.03f, 0.1f));
            mesh.Tube(new(-0.14f, 0.18f, -0.06f), new(-0.14f, 0.235f, -0.06f), 0.06f, 0.055f, 10);
            mesh.Color = Rubber;
            mesh.Box(new(0.08f, 0.13f, 0.02f), new(0.36f, 0.1f, 0.16f));
            mesh.Color = Silver;
            mesh.Box(new(0.12f, 0.25f, -0.075f), new(0.28f, 0.012f, 0.014f));
        }
    );

    /// <summary>
    /// A front wing with its outside up: cut out round the wheel with a flared lip, rolled over and folded at the bonnet, and crumpled at
    /// the lamp.
    /// </summary>
    public static readonly Mesh Wing = Build(
        "front wing",
        static mesh =>
            Panel(
                mesh,
                (15, 8),
                0.014f,
                static (u, v) =>
                {
                    const float Arch = 0.33f;
                    // The first row is the lip round the wheel, and the last one the flange under the bonnet.
                    var (lip, flange, face) = (MathF.Max(0, 1 - 8 * v), MathF.Max(0, 8 * v - 7), Math.Clamp((8 * v - 1) / 6, 0, 1));
                    var x = 0.98f * (u - 0.5f);
                    var cut = MathF.Sqrt(MathF.Max(0, Arch * Arch - x * x));
                    var flare = 0.05f * MathF.Pow(1 - face, 3);
                    var roll = MathF.Max(0, face - 0.5f);
                    var crumple = MathF.Max(0, x - 0.15f);
                    return new(
                        x - 0.35f * crumple,
                        0.2f
                            + flare
                            - 0.25f * x * x
                            - 0.6f * roll * roll
                            - 0.05f * lip
                            - 0.08f * flange
                            + crumple * (0.36f * MathF.Sin(24 * x + 5 * face) - 0.2f),
                        float.Lerp(cut, 0.58f - 0.06f * x, face) - 0.3f
                    );
                }
            )
    );

    public static readonly Mesh Splinter = Build(
        "splinter",
        static mesh =>
            Shell(
                mesh,
                (3, 1),
                0.02f,
                static (u, v) =>
                    new(0.2f * (u - 0.5f) + 0.03f * v, 0.03f * MathF.Sin(u * 3), (v - 0.5f) * (0.025f + 0.08f * MathF.Sin(0.3f + u * 2.4f)))
            )
    );

    public static readonly Mesh Chip = Build(
        "paint chip",
        static mesh =>
            Shell(
                mesh,
                (2, 1),
                0.012f,
                static (u, v) => new(0.11f * (u - 0.5f) * (1.2f - 0.5f * v), 0.015f * MathF.Sin(u * 3), 0.08f * (v - 0.5f) + 0.02f * u)
            )
    );

    /// <summary>The shell of a door mirror, with its glass and a stump of its arm.</summary>
    public static readonly Mesh Mirror = Build(
        "door mirror",
        static mesh =>
        {
            Shell(
                mesh,
                (5, 4),
                0.012f,
                static (u, v) =>
                {
                    var (x, z) = (2 * u - 1, 2 * v - 1);
                    var height = MathF.Sqrt(MathF.Max(0, 1 - x * x * x * x)) * MathF.Sqrt(MathF.Max(0, 1 - z * z * z * z));
                    return new(0.12f * x, 0.09f * height, 0.075f * z);
                }
            );
            mesh.Color = BlackPlastic;
            mesh.Box(new(0.13f, 0.02f, -0.01f), new(0.08f, 0.035f, 0.05f));
        }
    );

    /// <summary>A torn piece of the lining above a wheel.</summary>
    public static readonly Mesh ArchLining = Build(
        "wheel arch lining",
        static mesh =>
        {
            mesh.Color = BlackPlastic;
            Shell(
                mesh,
                (5, 2),
                0.012f,
                static (u, v) =>
                {
                    var turn = float.Lerp(-0.85f, 0.75f, u);
                    return new(
                        0.27f * MathF.Sin(turn) + 0.03f * v,
                        0.27f * (MathF.Cos(turn) - 0.66f),
                        (v - 0.5f) * (0.05f + 0.15f * MathF.Sin(u * MathF.PI)) + 0.03f * MathF.Sin(u * 8)
                    );
                }
            );
        }
    );

    public static readonly Mesh LampPiece = Build(
        "lamp piece",
        static mesh =>
        {
            mesh.Color = Color.Hex(0x8E9FAB);
            Shell(
                mesh,
                (4, 2),
                0.01f,
                static (u, v) =>
                    new(0.24f * (u - 0.5f), 0.05f + 0.045f * MathF.Sin(u * MathF.PI), (v - 0.5f) * (0.06f + 0.08f * u) + 0.02f * u)
            );
            mesh.Color = BlackPlastic;
            mesh.Box(new(0.02f, 0.03f, 0.01f), new(0.18f, 0.06f, 0.07f));
        }
    );

    public static readonly Mesh Clip = Build(
        "plastic piece",
        static mesh =>
        {
            mesh.Color = BlackPlastic;
            mesh.Box(new(0, 0.015f, 0), new(0.13f, 0.022f, 0.05f));
            mesh.Box(new(0.045f, 0.035f, 0.01f), new(0.03f, 0.035f, 0.04f));
        }
    );

    /// <summary>The trim of a wheel, with its outside up.</summary>
    public static readonly Mesh WheelTrim = Build(
        "wheel trim",
        static mesh =>
        {
            const int Sides = 20;
            const float Half = 0.018f;
            const float Rim = 0.84f * WheelTrimRadius;
            // A lathe turns about the x axis.
            mesh.Place = Matrix4x4.CreateRotationZ(MathF.PI / 2);
            mesh.Color = BlackPlastic;
            mesh.Lathe([(0, Rim, 0), (0, 0.001f, 0)], Sides);
            mesh.Lathe([(-0.3f * Half, 0.001f, 0), (-0.3f * Half, Rim, 0), (-Half, WheelTrimRadius, 0)], Sides);
            mesh.Color = Silver;
            mesh.Lathe([(-Half, WheelTrimRadius, 0), (0, WheelTrimRadius, 0), (Half, 0.94f * WheelTrimRadius, 0), (0, Rim, 0)], Sides);
            for (var i = 0; i < Spokes; i++)
            {
                mesh.Place = Matrix4x4.CreateRotationY(MathF.Tau * i / Spokes);
                mesh.Box(new(0, 0.3f * Half, Rim / 2), new(0.038f, Half, Rim));
            }
            mesh.Place = Matrix4x4.Identity;
            mesh.Tube(default, new(0, 1.3f * Half, 0), 0.05f, 0.042f, 10);
        }
    );

    /// <summary>A large painted piece, with ribs on its inner side.</summary>
    private static void Panel(MeshBuilder mesh, (int Columns, int Rows) parts, float thickness, Func<float, float, Vector3> at)
    {
        var (outside, inside) = Shell(mesh, parts, thickness, at);
        var color = mesh.Color;
        mesh.Color = color * RibShade;
        for (var i = RibEvery; i < parts.Columns; i += RibEvery)
        for (var j = 0; j < parts.Rows; j++)
        {
            var (near, far) = (inside[i, j], inside[i, j + 1]);
            var (nearEdge, farEdge) = (Edge(i, j), Edge(i, j + 1));
            mesh.Face(near, far, farEdge, nearEdge);
            mesh.Face(near, nearEdge, farEdge, far);
        }
        mesh.Color = color;

        Vector3 Edge(int i, int j) => inside[i, j] + (inside[i, j] - outside[i, j]) * (RibDepth / thickness);
    }

    /// <summary>
    /// Bent sheet metal or plastic: smooth outside, darker inside, with a pale edge where it broke. <paramref name="at"/> gives the
    /// outside from left to right and from near to far.
    /// </summary>
    /// <returns>The corners of both sides.</returns>
    private static (Vector3[,] Outside, Vector3[,] Inside) Shell(
        MeshBuilder mesh,
        (int Columns, int Rows) parts,
        float thickness,
        Func<float, float, Vector3> at
    )
    {
        var outside = mesh.Color;
        var (columns, rows) = parts;
        var (front, back) = (new uint[columns + 1, rows + 1], new uint[columns + 1, rows + 1]);
        var (top, below) = (new Vector3[columns + 1, rows + 1], new Vector3[columns + 1, rows + 1]);
        for (var i = 0; i <= columns; i++)
        for (var j = 0; j <= rows; j++)
        {
            var (u, v) = (i / (float)columns, j / (float)rows);
            var along = at(u + 0.01f, v) - at(u - 0.01f, v);
            var across = at(u, v + 0.01f) - at(u, v - 0.01f);
            var normal = Vector3.Normalize(Vector3.Cross(across, along));
            top[i, j] = at(u, v);
            below[i, j] = top[i, j] - normal * thickness;
            var livery = LiveryMap.Place(PlaceOnCar + top[i, j]);
            mesh.Color = outside;
            front[i, j] = mesh.Point(top[i, j], normal, livery);
            mesh.Color = outside * InnerShade;
            back[i, j] = mesh.Point(below[i, j], -normal, livery);
        }
        ForEachQuad((i, j) => mesh.Quad(front[i, j], front[i, j + 1], front[i + 1, j + 1], front[i + 1, j]));
        ForEachQuad((i, j) => mesh.Quad(back[i, j], back[i + 1, j], back[i + 1, j + 1], back[i, j + 1]));
        mesh.Color = BareMetal;
        for (var i = 0; i < columns; i++)
        {
            Edge((i, 0), (i + 1, 0));
            Edge((i + 1, rows), (i, rows));
        }
        for (var j = 0; j < rows; j++)
        {
            Edge((0, j + 1), (0, j));
            Edge((columns, j), (columns, j + 1));
        }
        mesh.Color = outside;
        return (top, below);

        void Edge((int I, int J) a, (int I, int J) b) => mesh.Face(top[a.I, a.J], top[b.I, b.J], below[b.I, b.J], below[a.I, a.J]);

        void ForEachQuad(Action<int, int> add)
        {
            for (var i = 0; i < columns; i++)
            for (var j = 0; j < rows; j++)
                add(i, j);
        }
    }

    private static Mesh Build(string name, Action<MeshBuilder> shape)
    {
        var mesh = new MeshBuilder();
        shape(mesh);
        return mesh.Build(name);
    }
}
