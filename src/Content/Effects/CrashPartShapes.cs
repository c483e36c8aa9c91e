using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>The shapes of broken car parts. Each lies on the road with its upward axis up.</summary>
internal static class CrashPartShapes
{
    /// <summary>In metres.</summary>
    public const float TrimRadius = 0.2f;

    private const int Spokes = 7;

    /// <summary>Where on a car the pieces come from, which matters for a livery: the front wing.</summary>
    private static readonly Vector3 PlaceOnCar = new(0.75f, 0.5f, 1.6f);

    private static readonly Color Inside = Color.Hex(0xA2A4AA),
        TornEdge = Color.Hex(0x8C8E92),
        BlackPlastic = Color.Hex(0x4C4E54),
        Silver = Color.Hex(0x9EA2A9);

    /// <summary>The torn end of a bumper: hollow, and bent round the car's corner.</summary>
    public static readonly Mesh Bumper = Build(
        "bumper piece",
        static mesh =>
            Shell(
                mesh,
                (7, 4),
                0.014f,
                static (u, v) =>
                {
                    var (x, turn) = (0.74f * (u - 0.5f) + 0.05f * MathF.Sin(v * 8) * (2 * u - 1), float.Lerp(-1.4f, 1.3f, v));
                    return new(x, 0.1f * MathF.Cos(turn) - 0.02f * u, 0.13f * MathF.Sin(turn) - 0.55f * x * x);
                }
            )
    );

    /// <summary>A piece of a wing, with the arch of the wheel on one side and a torn edge on the other.</summary>
    public static readonly Mesh Wing = Build(
        "wing piece",
        static mesh =>
            Shell(
                mesh,
                (5, 3),
                0.01f,
                static (u, v) =>
                {
                    var across = MathF.Sin(u * MathF.PI);
                    var z = float.Lerp(-0.15f + 0.1f * across, 0.1f + 0.07f * MathF.Sin(u * 11), v);
                    return new(0.4f * (u - 0.5f) + 0.04f * v, 0.05f * across + 0.035f * MathF.Sin(v * 3.4f), z);
                }
            )
    );

    public static readonly Mesh Splinter = Build(
        "splinter",
        static mesh =>
            Shell(
                mesh,
                (3, 1),
                0.012f,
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
            mesh.Color = Inside;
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
                        (v - 0.5f) * (0.17f + 0.05f * MathF.Sin(u * 9))
                    );
                }
            );
        }
    );

    public static readonly Mesh LampPiece = Build(
        "lamp piece",
        static mesh =>
        {
            mesh.Color = Color.Hex(0xC9D2DA);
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

    /// <summary>A plastic wheel trim: a ring, spokes and a hub.</summary>
    public static readonly Mesh WheelTrim = Build(
        "wheel trim",
        static mesh =>
        {
            mesh.Color = Silver;
            Shell(
                mesh,
                (18, 1),
                0.012f,
                static (u, v) =>
                {
                    var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                    var radius = float.Lerp(TrimRadius, 0.77f * TrimRadius, v);
                    return new(-cos * radius, 0.012f + 0.016f * v, -sin * radius);
                }
            );
            for (var i = 0; i < Spokes; i++)
            {
                mesh.Place = Matrix4x4.CreateRotationY(MathF.Tau * i / Spokes);
                mesh.Box(new(0, 0.026f, 0.1f), new(0.036f, 0.014f, 0.14f));
            }
            mesh.Place = Matrix4x4.Identity;
            mesh.Tube(new(0, 0.015f, 0), new(0, 0.042f, 0), 0.05f, 0.04f, 10);
        }
    );

    /// <summary>
    /// Bent sheet metal or plastic: smooth outside, dark inside, with a pale edge where it broke. <paramref name="at"/> gives the
    /// outside from left to right and from near to far.
    /// </summary>
    private static void Shell(MeshBuilder mesh, (int Columns, int Rows) parts, float thickness, Func<float, float, Vector3> at)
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
            mesh.Color = outside;
            front[i, j] = mesh.Point(top[i, j], normal, LiveryMap.Place(PlaceOnCar + top[i, j]));
            mesh.Color = Inside;
            back[i, j] = mesh.Point(below[i, j], -normal);
        }
        for (var i = 0; i < columns; i++)
        for (var j = 0; j < rows; j++)
        {
            mesh.Quad(front[i, j], front[i, j + 1], front[i + 1, j + 1], front[i + 1, j]);
            mesh.Quad(back[i, j], back[i + 1, j], back[i + 1, j + 1], back[i, j + 1]);
        }
        mesh.Color = TornEdge;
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

        void Edge((int I, int J) a, (int I, int J) b) => mesh.Face(top[a.I, a.J], top[b.I, b.J], below[b.I, b.J], below[a.I, a.J]);
    }

    private static Mesh Build(string name, Action<MeshBuilder> shape)
    {
        var mesh = new MeshBuilder();
        shape(mesh);
        return mesh.Build(name);
    }
}
