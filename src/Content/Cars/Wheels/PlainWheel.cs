using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The traffic's wheel, of the size of a <see cref="WheelShape"/>. Its rim is a texture, to save triangles.</summary>
public static class PlainWheel
{
    private const float Half = WheelShape.Width / 2;
    private const float FaceRadius = 0.9f;

    /// <summary>Metres. Wheels from this radius on have a lorry's steel rim, smaller ones a hub cap.</summary>
    private const float HeavyFrom = 0.4f;

    /// <summary>How deep the rim lies in the tyre.</summary>
    private const float Dish = Half * 0.34f;

    /// <summary>Where the rim begins.</summary>
    private const float RimRadius = 0.69f;

    /// <summary>Where the rim is deepest.</summary>
    private const float DeepRadius = 0.6f;

    /// <summary>Where the tyre's texture begins between its bright edges, which would be white rings on so plain a tyre.</summary>
    private const float TreadFrom = 0.26f;

    /// <summary>Where that part of the texture ends.</summary>
    private const float TreadTo = 0.65f;

    private static readonly Color Silver = Color.Hex(0xB4B8BE);
    private static readonly Color Hole = Color.Hex(0x0C0D0F);
    private static readonly Color Disc = Color.Hex(0x4C4E54);
    private static readonly Mesh Near = Build(
        20,
        [(-Half, 0.001f, 0), (-Half, 0.99f, TreadFrom), (Half * 0.75f, 1, TreadTo), (Half, FaceRadius, TreadTo)]
    );
    private static readonly Mesh Far = BuildFar(sides: 9);

    /// <summary>The looks of a car's wheels: alloy rims with five spokes or ten, and a hub cap. All tell apart in the opposite lanes.</summary>
    private static readonly PlainRim[] Caps =
    [
        Look([
            .. Barrel,
            new(Shine * 0.4f, Spokes(0.21f), 0.02f),
            new(Shine, Spokes(0.17f)),
            new(Hole, Shapes.Area(0.012f, -0.02f, 0.3f, 0.02f, 0.3f, 0.045f, 0.6f, -0.045f, 0.6f).Around(5)),
            .. Hub(0.15f),
        ]),
        Look([
            .. Barrel,
            new(Shine * 0.4f, Shapes.Line(0.1f, 0, 0.12f, 0, 0.64f).Around(10), 0.02f),
            new(Shine, Shapes.Line(0.07f, 0, 0.12f, 0, 0.64f).Around(10)),
            .. Hub(0.17f),
        ]),
        Look([
            new(Shine * 0.8f, Shapes.Circle(0, 0, RimRadius)),
            new(Shine * 0.45f, Shapes.Ring(0, 0, 0.6f, 0.03f), 0.03f),
            new(Hole, Shapes.Area(0.02f, -0.05f, 0.34f, 0.05f, 0.34f, 0.085f, 0.52f, -0.085f, 0.52f).Around(7)),
            new(Shine * 0.5f, Shapes.Ring(0, 0, 0.25f, 0.02f), 0.04f),
            .. Hub(0.12f),
        ]),
    ];

    public static int Looks => Caps.Length;

    private static Color Shine => Color.Hex(0xA6ABB4);

    /// <summary>The dark inside of an alloy rim with the brake disc, in a bright edge.</summary>
    private static Ink[] Barrel =>
        [
            new(Hole, Shapes.Circle(0, 0, RimRadius)),
            new(Disc, Shapes.Ring(0, 0, 0.36f, 0.2f), 0.03f),
            new(Disc * 0.5f, Shapes.Ring(0, 0, 0.46f, 0.012f)),
            new(Silver, Shapes.Ring(0, 0, RimRadius - 0.02f, 0.035f)),
        ];

    private static Ink[] Hub(float radius) =>
        [
            new(Shine * 0.9f, Shapes.Circle(0, 0, radius)),
            new(Hole, Shapes.Circle(0, radius * 0.72f, 0.016f).Around(5)),
            new(Hole * 3, Shapes.Circle(0, 0, radius * 0.42f)),
        ];

    private static readonly PlainRim Steel = Look([
        new(Silver * 0.62f, Shapes.Circle(0, 0, RimRadius)),
        new(Silver, Shapes.Ring(0, 0, RimRadius - 0.025f, 0.03f)),
        new(Silver * 0.25f, Shapes.Ring(0, 0, 0.56f, 0.05f), 0.08f),
        new(Hole, Shapes.Circle(0, 0.43f, 0.062f).Around(8)),
        new(Silver * 0.5f, Shapes.Ring(0, 0, 0.3f, 0.02f), 0.05f),
        new(Hole * 3, Shapes.Circle(0, 0, 0.17f).And(Shapes.Circle(0, 0.25f, 0.026f).Around(10))),
        new(Silver * 0.8f, Shapes.Ring(0, 0, 0.12f, 0.025f)),
    ]);

    /// <param name="look">Which of a car's rims it has, from 0 to <see cref="Looks"/> - 1.</param>
    public static SceneObject Build(float radius, int look = 0)
    {
        var (wheel, rim) = (new SceneObject("Plain Wheel"), radius < HeavyFrom ? Caps[look] : Steel);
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

    private static Shape Spokes(float width) => Shapes.Line(width, 0, 0.12f, 0, 0.64f).Around(5);

    private static PlainRim Look(Ink[] inks)
    {
        const int Size = 256;
        const int Angles = 60;
        Ink[] layers =
        [
            new(Color.Hex(0x2C2C31), Shapes.Ring(0, 0, 0.81f, 0.07f), 0.03f),
            new(Color.Hex(0x3C3C42), Shapes.Ring(0, 0, 0.86f, 0.012f)),
            .. inks,
        ];
        var rings = new Color[Size / 4];
        for (var i = 0; i < rings.Length; i++)
        for (var j = 0; j < Angles; j++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * j / Angles);
            rings[i] = Color.Lerp(rings[i], At(new Vector2(sin, cos) * ((i + 0.5f) / rings.Length)), 1f / (j + 1));
        }
        var sharp = Pictures.Paint("wheel face", Size, Size, (u, v) => At(new Vector2(u * 2 - 1, v * 2 - 1)));
        var blurred = Pictures.Paint(
            "blurred wheel face",
            Size / 2,
            Size / 2,
            (u, v) => rings[Math.Min((int)(new Vector2(u * 2 - 1, v * 2 - 1).Length() * rings.Length), rings.Length - 1)]
        );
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

        Color At(Vector2 place) => Ink.Lay(Color.Hex(0x1E1E22), layers, place, 2f / Size);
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
    private sealed record PlainRim(Material[] Sharp, Material[] Blurred);
}
