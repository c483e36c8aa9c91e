using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars.Driver;

/// <summary>The parts of a driver, each along its own z axis from the joint that carries it.</summary>
internal static class DriverShapes
{
    public const int Suit = 0, Gloves = 1, Helmet = 2, Visor = 3;

    private const int Around = 10;

    public static Mesh Torso { get; } = Build("torso", static mesh =>
    {
        mesh.Ball(new(0, 0.02f, 0), new(0.175f, 0.13f, 0.15f));
        mesh.Ball(new(0, 0.26f, 0), new(0.185f, 0.27f, 0.125f));
        mesh.Ball(new(0, 0.42f, 0), new(0.215f, 0.10f, 0.105f));
        mesh.Tube(new(0, 0.46f, 0), new(0, 0.60f, 0.01f), 0.06f, 0.055f, Around);
    });

    public static Mesh Head { get; } = Build("helmet", static mesh =>
    {
        mesh.Part = Helmet;
        mesh.Ball(new(0, 0.02f, 0), new(0.138f, 0.142f, 0.158f));
        mesh.Ball(new(0, -0.055f, 0.04f), new(0.122f, 0.08f, 0.12f));
        mesh.Part = Visor;
        mesh.Ball(new(0, 0.02f, 0.028f), new(0.134f, 0.078f, 0.14f));
    });

    public static Mesh Bone(float length, float from, float to) => Build("limb", mesh =>
    {
        mesh.Ball(default, new Vector3(from));
        mesh.Tube(default, new(0, 0, length), from, to, Around, caps: false);
        mesh.Ball(new(0, 0, length), new Vector3(to));
    });

    public static Mesh Hand { get; } = Build("hand", static mesh =>
    {
        mesh.Part = Gloves;
        mesh.Ball(new(0, 0, 0.05f), new(0.042f, 0.03f, 0.055f));
        mesh.Ball(new(0, -0.022f, 0.088f), new(0.04f, 0.032f, 0.026f));
    });

    public static Mesh Foot { get; } = Build("foot", static mesh =>
    {
        mesh.Part = Gloves;
        mesh.Ball(new(0, -0.03f, 0.07f), new(0.045f, 0.04f, 0.13f));
    });

    private static Mesh Build(string name, Action<MeshBuilder> shape)
    {
        var mesh = new MeshBuilder { Part = Visor };
        mesh.Part = Suit;
        shape(mesh);
        return mesh.Build(name);
    }

    private static void Ball(this MeshBuilder mesh, Vector3 centre, Vector3 radii)
    {
        const int Rows = 7;
        var first = (uint)mesh.VertexCount;
        for (var row = 0; row <= Rows; row++)
        {
            var (height, ring) = MathF.SinCos(MathF.PI * (row / (float)Rows - 0.5f));
            for (var i = 0; i <= Around; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / Around);
                var unit = new Vector3(ring * cos, height, ring * sin);
                mesh.Point(centre + unit * radii, unit / radii);
            }
        }
        for (uint row = 0; row < Rows; row++)
            for (uint i = 0; i < Around; i++)
            {
                var corner = first + row * (Around + 1) + i;
                mesh.Quad(corner, corner + Around + 1, corner + Around + 2, corner + 1);
            }
    }
}
