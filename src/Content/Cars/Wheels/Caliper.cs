using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>Builds the brake caliper at the front of the disc, for a left wheel with a radius of 1; on the right it is mirrored.</summary>
public static class Caliper
{
    /// <summary>How far it reaches from the hub.</summary>
    public const float Outer = 0.64f;

    private const float Inner = 0.40f;
    private const float HalfAngle = 30;
    private const float Thick = 0.14f;
    private const float Raised = 12;
    private const int Pieces = 3;

    private static readonly Mesh Mesh = Build();
    private static readonly Mesh StudioMesh = BuildForStudio();

    // Two-sided, since the mirrored copy on the right wheels has its faces reversed.
    private static readonly Material[] Materials =
    [
        new("caliper")
        {
            BaseColor = Color.Hex(0xC4161C),
            Smoothness = 0.7f,
            TwoSided = true,
        },
        new("caliper print") { BaseColor = Color.Hex(0xF2F0EA), TwoSided = true },
    ];

    public static SceneObject Build(string name, SceneObject hub, float radius, bool isLeft)
    {
        var caliper = new SceneObject(name, hub) { Transform = { LocalScale = new(isLeft ? 1 : -1, 1, 1) } };
        var shape = new SceneObject("Shape", caliper) { Transform = { LocalScale = new(radius, radius, radius) } };
        shape.Add(
            new MeshRenderer
            {
                Mesh = Mesh,
                StudioMesh = StudioMesh,
                Materials = Materials,
                CastsShadow = false,
                VisibleTo = 15,
            }
        );
        return caliper;
    }

    /// <summary>Whether it lies behind a place of the wheel. The angle is in radians, from the top towards the car's nose.</summary>
    public static bool Covers(float radius, float angle) =>
        radius is > Inner and < Outer && MathF.Abs(angle - MathF.PI / 2 + Raised * Angles.ToRadians) < HalfAngle * Angles.ToRadians;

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

        static Vector3 At(int i) => Outward(HalfAngle * 2 * i / Pieces - HalfAngle);
    }

    /// <summary>A direction from the hub, by its degrees from the caliper's middle.</summary>
    private static Vector3 Outward(float degrees)
    {
        var (sin, cos) = MathF.SinCos((degrees + Raised) * Angles.ToRadians);
        return new Vector3(0, sin, cos);
    }

    /// <summary>A cast body with rounded edges, and the brand's two strokes.</summary>
    private static Mesh BuildForStudio()
    {
        const float Round = 0.022f;
        var mesh = new MeshBuilder();
        // Degrees from the middle, and how far the section has shrunk there.
        (float Degrees, float Inset)[] places =
        [
            (-HalfAngle - 2, 0.06f),
            (-HalfAngle - 1.4f, 0.02f),
            (-HalfAngle, 0.004f),
            .. Enumerable.Range(-4, 9).Select(static i => (i * HalfAngle / 4.6f, 0f)),
            (HalfAngle, 0.004f),
            (HalfAngle + 1.4f, 0.02f),
            (HalfAngle + 2, 0.06f),
        ];
        (float X, float R)[] section =
        [
            (Thick, Inner),
            (-Thick + Round, Inner),
            (-Thick + Round * 0.3f, Inner + Round * 0.3f),
            (-Thick, Inner + Round),
            (-Thick, Outer - Round * 2),
            (-Thick + Round * 0.4f, Outer - Round * 0.7f),
            (-Thick + Round * 1.6f, Outer),
            (Thick, Outer),
        ];
        mesh.Grid(
            places.Length - 1,
            section.Length - 1,
            (i, j) =>
            {
                var ((degrees, inset), (x, r)) = (places[i], section[j]);
                r = float.Lerp(r, (Inner + Outer) / 2, inset * 4);
                return (Outward(degrees) * r + new Vector3(MathF.Min(x + inset, Thick), 0, 0), Color.White);
            }
        );
        mesh.Part = 1;
        foreach (var stroke in (float[])[-3.2f, 3.2f])
        {
            var (low, high, front) = ((Inner + Outer) / 2 - 0.05f, (Inner + Outer) / 2 + 0.04f, new Vector3(-Thick - 0.0015f, 0, 0));
            mesh.Face(
                Outward(stroke - 3.4f) * low + front,
                Outward(stroke - 0.2f) * low + front,
                Outward(stroke + 3.2f) * high + front,
                Outward(stroke) * high + front
            );
        }
        return mesh.Build("studio caliper");
    }
}
