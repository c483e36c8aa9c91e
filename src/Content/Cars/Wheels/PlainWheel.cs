using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The traffic's wheel, of the size of a <see cref="WheelShape"/>. Its rim is a texture, to save triangles.</summary>
public static class PlainWheel
{
    private const float Half = WheelShape.Width / 2;
    private const float FaceRadius = 0.9f;

    /// <summary>Metres. Wheels from this radius on have a lorry's steel rim, smaller ones a hub cap.</summary>
    private const float HeavyFrom = 0.4f;

    /// <summary>Where the rim begins, as a share of the wheel's radius.</summary>
    public const float RimRadius = 0.69f;

    /// <summary>How deep the rim lies in the tyre.</summary>
    private const float Dish = Half * 0.34f;

    /// <summary>Where the rim is deepest.</summary>
    private const float DeepRadius = 0.6f;

    /// <summary>Where the tyre's texture begins between its bright edges, which would be white rings on so plain a tyre.</summary>
    private const float TreadFrom = 0.26f;

    /// <summary>Where that part of the texture ends.</summary>
    private const float TreadTo = 0.65f;

    private static readonly Mesh Near = Build(
        20,
        [(-Half, 0.001f, 0), (-Half, 0.99f, TreadFrom), (Half * 0.75f, 1, TreadTo), (Half, FaceRadius, TreadTo)]
    );
    private static readonly Mesh Far = BuildFar(sides: 9);

    private static readonly PlainRim[] Rims = [.. Enumerable.Range(0, PlainRims.Steel + 1).Select(PlainRim.Open)];

    /// <summary>The looks of a car's wheels.</summary>
    public static int Looks => PlainRims.Steel;

    /// <param name="look">Which of a car's rims it has, from 0 to <see cref="Looks"/> - 1.</param>
    public static SceneObject Build(float radius, int look = 0)
    {
        var (wheel, rim) = (new SceneObject("Plain Wheel"), Rims[radius < HeavyFrom ? look : PlainRims.Steel]);
        var renderer = wheel.Add(
            new MeshRenderer
            {
                Mesh = Near,
                FarMesh = Far,
                FarFrom = 40,
                Materials = rim.Sharp,
            }
        );
        wheel.Add(new WheelBlur(renderer, new(Near, rim.Sharp), new(Near, rim.Blurred)));
        return wheel;
    }

    private static Mesh Build(int sides, (float X, float R, float V)[] tyre)
    {
        var mesh = new MeshBuilder();
        mesh.Lathe(tyre, sides);
        mesh.Part = 1;
        // The tyre's wall, the rim's edge, and the spokes, which lie deeper.
        (float X, float R, float Along, float Outward)[] rings =
        [
            (Half, FaceRadius, 1, 0.25f),
            (Half * 0.94f, RimRadius, 1, -0.1f),
            (Half - Dish, DeepRadius, 0.8f, -0.6f),
            (Half - Dish * 0.7f, 0, 1, 0),
        ];
        for (uint i = 0; i <= sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
            foreach (var (x, r, along, outward) in rings)
                mesh.Point(new(x, cos * r, sin * r), Vector3.Normalize(new(along, cos * outward, sin * outward)), FaceAt(cos * r, sin * r));
            if (i == 0)
                continue;
            var (last, now) = ((uint)mesh.VertexCount - 8, (uint)mesh.VertexCount - 4);
            mesh.Quad(last, now, now + 1, last + 1);
            mesh.Quad(last + 1, now + 1, now + 2, last + 2);
            mesh.Triangle(last + 2, now + 2, now + 3);
        }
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
            mesh.Point(new(Half, cos * FaceRadius, sin * FaceRadius), Vector3.UnitX, FaceAt(cos * FaceRadius, sin * FaceRadius));
        }
        var first = (uint)(mesh.VertexCount - sides);
        for (var i = first + 1; i < first + sides - 1; i++)
            mesh.Triangle(first, i, i + 1);
    }

    /// <summary>The place on the wheel's texture.</summary>
    private static Vector2 FaceAt(float y, float z) => (new Vector2(y, z) + Vector2.One) / 2;

    /// <summary>The materials of a wheel that stands or turns slowly, and of one at speed.</summary>
    private sealed record PlainRim(Material[] Sharp, Material[] Blurred)
    {
        public static PlainRim Open(int rim)
        {
            var (sharp, blurred) = (PlainRims.Sharp(rim).Open(), PlainRims.Blurred(rim).Open());
            return new(
                [
                    WheelShape.Rubber,
                    new("wheel face")
                    {
                        BaseMap = sharp,
                        LaterMaps = [blurred],
                        Smoothness = 0.1f,
                    },
                ],
                [WheelShape.Rubber, new("blurred wheel face") { BaseMap = blurred, Smoothness = 0.1f }]
            );
        }
    }
}
