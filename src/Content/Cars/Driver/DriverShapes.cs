using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The parts of a driver, each along its own z axis from the joint that carries it.</summary>
internal static class DriverShapes
{
    public const int Suit = 0,
        Gloves = 1,
        Helmet = 2,
        Trim = 3,
        Visor = 4;

    /// <summary>Metres.</summary>
    public const float WristToRim = 0.086f;

    private const int Around = 12;

    public static Mesh Torso { get; } =
        Build(
            "torso",
            static mesh =>
            {
                mesh.Ball(new(0, 0.02f, 0), new(0.175f, 0.13f, 0.15f));
                mesh.Ball(new(0, 0.26f, 0), new(0.185f, 0.27f, 0.125f));
                mesh.Ball(new(0, 0.42f, 0), new(0.215f, 0.10f, 0.105f));
                mesh.Tube(new(0, 0.46f, 0), new(0, 0.60f, 0.01f), 0.06f, 0.055f, Around);
            }
        );

    public static Mesh Head { get; } =
        Build(
            "helmet",
            static mesh =>
            {
                mesh.Ball(
                    new(0, 0.02f, 0),
                    new(0.132f, 0.14f, 0.152f),
                    rows: 14,
                    around: 28,
                    static unit =>
                        unit is { Z: > 0.2f, Y: > -0.22f and < 0.43f } ? Visor
                        : MathF.Abs(unit.Y - 0.53f) < 0.1f ? Trim
                        : Helmet
                );
                mesh.Part = Helmet;
                mesh.Ball(new(0, -0.07f, 0.035f), new(0.118f, 0.06f, 0.122f), around: 20);
            }
        );

    public static Mesh Bone(float length, float from, float to) =>
        Build(
            "limb",
            mesh =>
            {
                mesh.Ball(default, new Vector3(from));
                mesh.Tube(default, new(0, 0, length), from, to, Around, caps: false);
                mesh.Ball(new(0, 0, length), new Vector3(to));
            }
        );

    /// <summary>A fist around a rim that runs along x. The back of the hand is up, and the left one's side is -1.</summary>
    public static Mesh Hand(int side) =>
        Build(
            "hand",
            mesh =>
            {
                const float finger = 0.0105f,
                    curl = 0.027f;
                var rim = new Vector3(0, 0, WristToRim);
                mesh.Part = Trim;
                mesh.Tube(new(0, 0, -0.018f), new(0, 0.001f, -0.004f), 0.031f, 0.031f, Around);
                mesh.Part = Gloves;
                mesh.Ball(new(0, 0.004f, 0.006f), new(0.033f, 0.028f, 0.032f));
                mesh.Ball(new(0, 0.018f, 0.048f), new(0.043f, 0.021f, 0.052f));
                for (var i = 0; i < 4; i++)
                {
                    var across = (i - 1.5f) * 2 * finger;
                    mesh.Chain(
                        finger,
                        [
                            .. Enumerable
                                .Range(0, 5)
                                .Select(joint => rim + new Vector3(across, curl * MathF.Cos(joint - 0.3f), curl * MathF.Sin(joint - 0.3f))),
                        ]
                    );
                }
                mesh.Chain(
                    1.2f * finger,
                    [new(-side * 0.02f, 0.002f, 0.025f), new(-side * 0.04f, -0.008f, 0.054f), new(-side * 0.038f, -0.028f, 0.078f)]
                );
            }
        );

    public static Mesh Foot { get; } =
        Build(
            "foot",
            static mesh =>
            {
                mesh.Part = Visor;
                mesh.Ball(new(0, -0.03f, 0.07f), new(0.045f, 0.04f, 0.13f));
            }
        );

    private static Mesh Build(string name, Action<MeshBuilder> shape)
    {
        var mesh = new MeshBuilder { Part = Visor };
        mesh.Part = Suit;
        shape(mesh);
        return mesh.Build(name);
    }

    private static void Chain(this MeshBuilder mesh, float radius, Vector3[] joints)
    {
        for (var i = 0; i < joints.Length; i++)
        {
            mesh.Ball(joints[i], new Vector3(radius), rows: 3, around: 6);
            if (i > 0)
                mesh.Tube(joints[i - 1], joints[i], radius, radius, 6, caps: false);
        }
    }

    /// <param name="partAt">Gives each face its material, by its direction from the centre.</param>
    private static void Ball(
        this MeshBuilder mesh,
        Vector3 centre,
        Vector3 radii,
        int rows = 7,
        int around = Around,
        Func<Vector3, int>? partAt = null
    )
    {
        var first = (uint)mesh.VertexCount;
        for (var row = 0; row <= rows; row++)
        for (var i = 0; i <= around; i++)
            mesh.Point(centre + Unit(row, i) * radii, Vector3.Normalize(Unit(row, i) / radii));
        for (var row = 0; row < rows; row++)
        {
            for (var i = 0; i < around; i++)
            {
                var (corner, above) = (first + (uint)(row * (around + 1) + i), (uint)around + 1);
                if (partAt != null)
                    mesh.Part = partAt(Unit(row + 0.5f, i + 0.5f));
                mesh.Quad(corner, corner + above, corner + above + 1, corner + 1);
            }
        }

        Vector3 Unit(float row, float i)
        {
            var (height, ring) = MathF.SinCos(MathF.PI * (row / rows - 0.5f));
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / around);
            return new(ring * cos, height, ring * sin);
        }
    }
}
