/*
 * Models broken car parts in code, as meshes held in static fields and built once when the type is
 * initialised. Build gives each shape a fresh MeshBuilder, and the shape adds boxes, tubes and
 * bent sheets to it; Shell makes a sheet from a function that maps u and v to a point. The
 * builder's colour, part and place hold until they are set again, so the order of statements
 * within a shape matters.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>The shapes of broken car parts. Each lies on the road with its upward axis up.</summary>
internal static class CrashPartShapes
{
    /// <summary>In metres.</summary>
    public const float TrimRadius = 0.24f;

    /// <summary>The material slot of what is not painted on a painted piece.</summary>
    private const int PlasticPart = 1;

    private const int Spokes = 7;

    /// <summary>Where on a car the pieces come from, which matters for a livery: the front wing.</summary>
    private static readonly Vector3 PlaceOnCar = new(0.75f, 0.5f, 1.6f);

    /// <summary>
    /// These colours and PlaceOnCar must stand above the meshes, whose shapes read them during
    /// static initialisation and would otherwise get default values.
    /// </summary>
    private static readonly Color Inside = Color.Hex(0x3C3D42),
        TornEdge = Color.Hex(0x5C5E64),
        BlackPlastic = Color.Hex(0x34353A),
        Foam = Color.Hex(0x202126),
        Silver = Color.Hex(0x9EA2A9);

    /// <summary>Half a bumper, bent round the car's corner: the skin with its grille, and the beam behind it.</summary>
    public static readonly Mesh Bumper = Build(
        "bumper piece",
        static mesh =>
        {
            Shell(
                mesh,
                (10, 6),
                0.03f,
                static (u, v) =>
                {
                    // The wave grows with u, so the left end stays straight and the right end
                    // looks torn.
                    var (x, z) = (1.25f * (u - 0.5f) + 0.06f * MathF.Sin(v * 8) * u, 2 * v - 1);
                    var corner = MathF.Max(0, -x - 0.25f);
                    // Only the part left of x = -0.25 bends down. At u = 0 and z = 0, x is -0.625
                    // and corner 0.375, so the height falls from 0.2 to about 0.03. The fourth
                    // power of z keeps the middle flat and turns down the long edges.
                    return new(x, 0.2f - 0.1f * z * z * z * z - 1.2f * corner * corner, 0.19f * z + 0.02f * MathF.Sin(u * 5));
                }
            );
            // All that follows goes to the second material slot, so whoever draws this mesh must
            // supply a material for the plastic as well as one for the paint.
            mesh.Part = PlasticPart;
            mesh.Color = BlackPlastic;
            mesh.Box(new(0.2f, 0.2f, -0.05f), new(0.62f, 0.02f, 0.13f));
            mesh.Tube(new(-0.26f, 0.17f, -0.05f), new(-0.26f, 0.212f, -0.05f), 0.055f, 0.05f, 10);
            mesh.Color = Foam;
            mesh.Box(new(0.06f, 0.1f, 0.02f), new(0.95f, 0.1f, 0.16f));
        }
    );

    /// <summary>A crumpled panel of a wing: its edges are folded down, but for the one where it tore.</summary>
    public static readonly Mesh Wing = Build(
        "wing piece",
        static mesh =>
            Shell(
                mesh,
                (9, 5),
                0.03f,
                static (u, v) =>
                {
                    var (x, z) = (2 * u - 1, 2 * v - 1);
                    // The eighth power leaves the panel flat until close to its edge: halfway out
                    // the fold is below a millimetre, at the edge 7 cm. The far edge gets no fold,
                    // as only negative z counts.
                    var fold = 0.07f * MathF.Pow(x, 8) + 0.06f * MathF.Pow(MathF.Max(0, -z), 8);
                    var crumple = 0.05f * MathF.Sin(u * 5 + v * 3) + 0.03f * MathF.Sin(u * 9 - v * 7);
                    // The last term grows with v, so it makes the far edge ragged and leaves the
                    // near one straight.
                    return new(0.33f * x + 0.06f * v, 0.09f + crumple - fold, 0.21f * z + 0.05f * MathF.Sin(u * 11) * v);
                }
            )
    );

    /// <summary>
    /// Widest near the middle: about 5 cm at the left end, 10 cm at u = 0.53 and 6 cm at the right
    /// end.
    /// </summary>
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

    /// <summary>
    /// Narrows from 13 cm on the near side to under 8 cm on the far side, so that it doesn't look
    /// like a plain rectangle.
    /// </summary>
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
                    // The height is 0 along the rim and full in the middle, which gives a dome
                    // with a squarish outline. Shell also samples just outside the sheet, where x
                    // reaches 1.02 and the root would be NaN without Max.
                    var height = MathF.Sqrt(MathF.Max(0, 1 - x * x * x * x)) * MathF.Sqrt(MathF.Max(0, 1 - z * z * z * z));
                    return new(0.12f * x, 0.09f * height, 0.075f * z);
                }
            );
            // Set after Shell, which puts back the colour it found.
            mesh.Color = Inside;
            mesh.Box(new(0.13f, 0.02f, -0.01f), new(0.08f, 0.035f, 0.05f));
        }
    );

    /// <summary>A torn piece of the lining above a wheel.</summary>
    public static readonly Mesh ArchLining = Build(
        "wheel arch lining",
        static mesh =>
        {
            // Set before Shell, which takes the builder's colour at its start for the outside.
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
                (20, 3),
                0.012f,
                static (u, v) =>
                {
                    // The first and last columns meet at the same place and close the ring. Both
                    // signs below are negative so that u runs round in the direction that makes
                    // Shell's normals point up, with v going inwards.
                    var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                    var radius = float.Lerp(TrimRadius, 0.74f * TrimRadius, v);
                    return new(-cos * radius, 0.03f + 0.03f * MathF.Sin(v * 2.6f), -sin * radius);
                }
            );
            for (var i = 0; i < Spokes; i++)
            {
                // Replaces the last turn instead of adding to it. The spokes stand 360 / 7, about
                // 51.4 degrees, apart.
                mesh.Place = Matrix4x4.CreateRotationY(MathF.Tau * i / Spokes);
                mesh.Box(new(0, 0.038f, 0.1f), new(0.034f, 0.024f, 0.13f));
            }
            // Without this, whatever is added next would keep the last spoke's turn.
            mesh.Place = Matrix4x4.Identity;
            mesh.Tube(new(0, 0.02f, 0), new(0, 0.06f, 0), 0.055f, 0.04f, 10);
            mesh.Color = Foam;
            // A dark disc, low enough to stay beneath the ring and show between the spokes.
            mesh.Tube(default, new(0, 0.026f, 0), 0.95f * TrimRadius, 0.95f * TrimRadius, 20);
        }
    );

    /// <summary>
    /// Bent sheet metal or plastic: smooth outside, dark inside, with a pale edge where it broke. <paramref name="at"/> gives the
    /// outside from left to right and from near to far.
    /// </summary>
    private static void Shell(MeshBuilder mesh, (int Columns, int Rows) parts, float thickness, Func<float, float, Vector3> at)
    {
        // Kept because the loop below changes the builder's colour at every point.
        var outside = mesh.Color;
        var (columns, rows) = parts;
        var (front, back) = (new uint[columns + 1, rows + 1], new uint[columns + 1, rows + 1]);
        var (top, below) = (new Vector3[columns + 1, rows + 1], new Vector3[columns + 1, rows + 1]);
        for (var i = 0; i <= columns; i++)
        for (var j = 0; j <= rows; j++)
        {
            var (u, v) = (i / (float)columns, j / (float)rows);
            // The slope comes from samples 0.01 to either side, so the function must give finite
            // points from -0.01 to 1.01, not just from 0 to 1.
            var along = at(u + 0.01f, v) - at(u - 0.01f, v);
            var across = at(u, v + 0.01f) - at(u, v - 0.01f);
            // With u to the right and v away, this order points the normal up. A shape that
            // mirrors one of them would turn its sheet inside out.
            var normal = Vector3.Normalize(Vector3.Cross(across, along));
            top[i, j] = at(u, v);
            below[i, j] = top[i, j] - normal * thickness;
            mesh.Color = outside;
            // Only the outside gets a place on the livery, as if the piece still sat on the front
            // wing.
            front[i, j] = mesh.Point(top[i, j], normal, LiveryMap.Place(PlaceOnCar + top[i, j]));
            mesh.Color = Inside;
            back[i, j] = mesh.Point(below[i, j], -normal);
        }
        for (var i = 0; i < columns; i++)
        for (var j = 0; j < rows; j++)
        {
            // The two sides list their corners in opposite order, so that each faces away from the
            // other.
            mesh.Quad(front[i, j], front[i, j + 1], front[i + 1, j + 1], front[i + 1, j]);
            mesh.Quad(back[i, j], back[i + 1, j], back[i + 1, j + 1], back[i, j + 1]);
        }
        mesh.Color = TornEdge;
        for (var i = 0; i < columns; i++)
        {
            // Opposite rims run in opposite directions, so that their faces all look outwards.
            Edge((i, 0), (i + 1, 0));
            Edge((i + 1, rows), (i, rows));
        }
        for (var j = 0; j < rows; j++)
        {
            Edge((0, j + 1), (0, j));
            Edge((columns, j), (columns, j + 1));
        }
        // Lets the caller go on with the colour it had set.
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
