using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>Builds the brake caliper at the front of the disc, for a left wheel with a radius of 1; on the right it is mirrored.</summary>
public static class Caliper
{
    private const float Inner = 0.40f,
        Outer = 0.64f,
        HalfAngle = 30,
        Thick = 0.14f;
    private const int Pieces = 3;

    private static readonly Mesh Mesh = Build();

    // Two-sided, since the mirrored copy on the right wheels has its faces reversed.
    private static readonly Material[] Materials =
    [
        new("caliper")
        {
            BaseColor = Color.Hex(0xC4161C),
            Smoothness = 0.7f,
            TwoSided = true,
        },
    ];

    public static SceneObject Build(string name, SceneObject hub, float radius, bool isLeft)
    {
        var caliper = new SceneObject(name, hub) { Transform = { LocalScale = new(isLeft ? 1 : -1, 1, 1) } };
        var shape = new SceneObject("Shape", caliper) { Transform = { LocalScale = new(radius, radius, radius) } };
        shape.Add(
            new MeshRenderer
            {
                Mesh = Mesh,
                Materials = Materials,
                CastsShadow = false,
                VisibleTo = 15,
            }
        );
        return caliper;
    }

    private static Mesh Build()
    {
        var mesh = new MeshBuilder();
        for (var i = 0; i < Pieces; i++)
        {
            var (from, to) = (At(i), At(i + 1));
            var deep = new Vector3(-Thick, 0, 0);
            mesh.Face(from * Inner + deep, to * Inner + deep, to * Outer + deep, from * Outer + deep);
            mesh.Face(from * Outer + deep, to * Outer + deep, to * Outer - deep, from * Outer - deep);
            if (i is 0 or Pieces - 1)
            {
                var end = i == 0 ? from : to;
                mesh.Face(end * Inner + deep, end * Outer + deep, end * Outer - deep, end * Inner - deep);
            }
        }
        return mesh.Build("caliper");

        static Vector3 At(int i)
        {
            var (sin, cos) = MathF.SinCos((HalfAngle * 2 * i / Pieces - HalfAngle + 12) * Angles.ToRadians);
            return new Vector3(0, sin, cos);
        }
    }
}
