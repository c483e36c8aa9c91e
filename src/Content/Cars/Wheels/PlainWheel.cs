using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The traffic's wheel, of the size of a <see cref="WheelShape"/>. Its rim is a texture, to save triangles.</summary>
public static class PlainWheel
{
    private const float Half = WheelShape.Width / 2,
        FaceRadius = 0.9f;

    /// <summary>Metres. Wheels from this radius on have a lorry's steel rim, smaller ones a hub cap.</summary>
    private const float HeavyFrom = 0.4f;

    private static readonly Color Silver = Color.Hex(0xA4A8AE),
        Hole = Color.Hex(0x101114);
    private static readonly Mesh Near = Build(
        16,
        [(-Half, 0.001f, 0), (-Half, 0.99f, 0.2f), (Half * 0.75f, 1, 0.7f), (Half, FaceRadius, 0.8f)]
    );
    private static readonly Mesh Far = BuildFar(sides: 9);

    private static readonly Material[] Cap = Look(
        new(Silver, Shapes.Circle(0, 0, 0.68f)),
        new(Hole, Shapes.Area(0.035f, 0, 0.27f, -0.14f, 0.55f, 0.14f, 0.55f).Around(7)),
        new(Silver * 0.55f, Shapes.Circle(0, 0, 0.1f))
    );

    private static readonly Material[] Steel = Look(
        new(Silver, Shapes.Circle(0, 0, 0.6f)),
        new(Silver * 0.55f, Shapes.Ring(0, 0, 0.52f, 0.07f), 0.06f),
        new(Hole, Shapes.Circle(0, 0.41f, 0.05f).Around(8)),
        new(Hole * 3, Shapes.Circle(0, 0, 0.17f).And(Shapes.Circle(0, 0.26f, 0.025f).Around(10)))
    );

    public static SceneObject Build(float radius)
    {
        var wheel = new SceneObject("Plain Wheel");
        wheel.Add(
            new MeshRenderer
            {
                Mesh = Near,
                FarMesh = Far,
                FarFrom = 26,
                Materials = radius < HeavyFrom ? Cap : Steel,
            }
        );
        return wheel;
    }

    private static Material[] Look(params Ink[] inks)
    {
        const int Size = 96;
        var face = Pictures.Paint(
            "wheel face",
            Size,
            Size,
            (u, v) => Ink.Lay(Color.Hex(0x26262A), inks, new Vector2(u * 2 - 1, v * 2 - 1), 2f / Size)
        );
        return [WheelShape.Rubber, new("wheel face") { BaseMap = face, Smoothness = 0.1f }];
    }

    private static Mesh Build(int sides, (float X, float R, float V)[] tyre)
    {
        var mesh = new MeshBuilder();
        mesh.Lathe(tyre, sides);
        AddFace(mesh, sides);
        return mesh.Build("plain wheel");
    }

    /// <summary>
    /// The tyre has the face's material, whose corner is as dark as rubber: distant traffic has many wheels, and each of
    /// them needs only one draw call.
    /// </summary>
    private static Mesh BuildFar(int sides)
    {
        var mesh = new MeshBuilder { Part = 1 };
        for (uint i = 0; i <= sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
            var inner = mesh.Point(new(-Half, cos, sin), new(0, cos, sin));
            var outer = mesh.Point(new(Half, cos * FaceRadius, sin * FaceRadius), new(0, cos, sin));
            if (i > 0)
                mesh.Quad(inner - 2, inner, outer, outer - 2);
        }
        AddFace(mesh, sides);
        return mesh.Build("far plain wheel");
    }

    private static void AddFace(MeshBuilder mesh, int sides)
    {
        mesh.Part = 1;
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
            mesh.Point(
                new(Half, cos * FaceRadius, sin * FaceRadius),
                Vector3.UnitX,
                (new Vector2(cos, sin) * FaceRadius + Vector2.One) / 2
            );
        }
        var first = (uint)(mesh.VertexCount - sides);
        for (var i = first + 1; i < first + sides - 1; i++)
            mesh.Triangle(first, i, i + 1);
    }
}
