/*
 * Builds a plain car from code alone: one mesh for the body, one for the wheels, and lamps at both
 * ends. Build makes the root object, hangs the body on it and adds wheels and lamps as children.
 * Body stretches two skins with Loft and then adds boxes. A mesh's Part picks the material by its
 * place in the renderer's list, so a change to either order must be made in both. The car faces
 * +z.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Content.TestStrip;

/// <summary>A simple car in three materials, with wheels that can turn. Its origin lies on the ground between the wheels.</summary>
public static class PlainCar
{
    public const float WheelRadius = 0.34f;
    /// <summary>
    /// The height equals the wheel's radius, so the tyres just touch y = 0. The front pair comes
    /// first, left before right.
    /// </summary>
    public static readonly Vector3[] WheelPlaces = [new(-0.8f, WheelRadius, 1.35f), new(0.8f, WheelRadius, 1.35f), new(-0.8f, WheelRadius, -1.3f), new(0.8f, WheelRadius, -1.3f)];

    public static SceneObject Build(Color paint)
    {
        var car = new SceneObject("car");
        car.Add(new MeshRenderer
        {
            Mesh = Body(),
            Materials =
            [
                new("paint") { BaseColor = paint, Smoothness = 0.8f },
                new("glass") { BaseColor = Color.Hex(0x101820), Smoothness = 0.95f },
                new("trim") { BaseColor = Color.Hex(0x18181B), Smoothness = 0.3f },
                new("brake lights") { BaseColor = Color.Hex(0xC01010), Emission = Color.Hex(0xFF2010) },
                new("head lights") { BaseColor = Color.White, Emission = Color.Hex(0xFFF4DC) },
            ],
        });
        Material[] wheel = [new("tyre") { BaseColor = Color.Hex(0x1A1A1C), Smoothness = 0.15f }, new("rim") { BaseColor = Color.Hex(0xC8CCD4), Metallic = 1, Smoothness = 0.7f }];
        var shape = Wheel();
        // One mesh and one pair of materials serve all four wheels, but each wheel is an object of
        // its own and so can turn by itself.
        foreach (var place in WheelPlaces)
            new SceneObject("wheel", car) { Transform = { LocalPosition = place } }.Add(new MeshRenderer { Mesh = shape, Materials = wheel });
        foreach (var x in (float[])[-0.6f, 0.6f])
        {
            new SceneObject("head light", car) { Transform = { LocalPosition = new(x, 0.6f, 2.25f) } }.Add(new Lamp { Color = Color.Hex(0xFFF0D0) * 0.9f, Beam = 45, Halo = 0.9f });
            new SceneObject("tail light", car) { Transform = { LocalPosition = new(x, 0.74f, -2.3f) } }.Add(new Lamp { Color = Color.Hex(0xFF2010) * 0.4f, Radius = 3, Halo = 0.7f });
        }
        return car;
    }

    private static Mesh Body()
    {
        var mesh = new MeshBuilder();
        // Along the car: place, half width, height of the waist.
        (float Z, float Half, float Low, float Top)[] rings =
        [
            (-2.15f, 0.72f, 0.42f, 0.80f), (-2.05f, 0.86f, 0.28f, 0.90f), (-1.3f, 0.92f, 0.24f, 0.93f), (0, 0.91f, 0.22f, 0.88f),
            (1.2f, 0.91f, 0.24f, 0.80f), (1.95f, 0.85f, 0.26f, 0.66f), (2.2f, 0.68f, 0.34f, 0.55f),
        ];
        Loft(mesh, 0, rings.Select(static r => new[]
        {
            new Vector3(r.Half * 0.9f, r.Low, r.Z), new Vector3(r.Half, r.Low + 0.12f, r.Z), new Vector3(r.Half, (r.Low + r.Top) / 2 + 0.05f, r.Z),
            new Vector3(r.Half * 0.93f, r.Top - 0.03f, r.Z), new Vector3(r.Half * 0.75f, r.Top + 0.02f, r.Z),
        }));
        (float Z, float Half, float Top)[] cabin = [(-1.75f, 0.66f, 0.92f), (-1.0f, 0.62f, 1.22f), (-0.3f, 0.62f, 1.27f), (0.25f, 0.62f, 1.22f), (1.15f, 0.70f, 0.82f)];
        // The foot of the cabin stays 0.75 up, below the body's top of 0.8 to 0.93 there, so glass
        // and paint meet without a gap.
        Loft(mesh, 1, cabin.Select(static r => new[]
        {
            new Vector3(0.74f, 0.75f, r.Z), new Vector3(float.Lerp(r.Half, 0.74f, 0.4f), (0.8f + r.Top) / 2, r.Z),
            new Vector3(r.Half, r.Top - 0.05f, r.Z), new Vector3(r.Half * 0.85f, r.Top, r.Z),
        }));
        mesh.Part = 0;
        mesh.Box(new(0, 1.25f, -0.35f), new(1.1f, 0.05f, 1.0f));
        mesh.Part = 2;
        mesh.Box(new(0, 0.3f, 0), new(1.66f, 0.2f, 4.2f));
        foreach (var x in (float[])[-1, 1])
        {
            mesh.Part = 3;
            mesh.Box(new(x * 0.55f, 0.74f, -2.12f), new(0.42f, 0.08f, 0.1f));
            mesh.Part = 4;
            mesh.Box(new(x * 0.52f, 0.53f, 2.13f), new(0.34f, 0.06f, 0.1f));
        }
        return mesh.Build("plain car");
    }

    /// <summary>A smooth skin over half cross-sections, which run from the bottom right up to the middle, mirrored to the left.</summary>
    private static void Loft(MeshBuilder mesh, int part, IEnumerable<Vector3[]> halves)
    {
        mesh.Part = part;
        // Five points of the right half become a ring of ten: the mirrored half follows in
        // reverse, so the ring runs from bottom right over the top to bottom left.
        var rings = halves.Select(static half => half.Concat(half.Reverse().Select(static p => p with { X = -p.X })).ToArray()).ToArray();
        var width = rings[0].Length;
        var first = (uint)mesh.VertexCount;
        for (var i = 0; i < rings.Length; i++)
        {
            for (var j = 0; j < width; j++)
            {
                // Both directions come from the neighbours on either side; at an edge the point
                // itself stands in for the missing one. Around crossed with along points outward,
                // so swapping them would turn the normals inward.
                var along = rings[Math.Min(i + 1, rings.Length - 1)][j] - rings[Math.Max(i - 1, 0)][j];
                var around = rings[i][Math.Min(j + 1, width - 1)] - rings[i][Math.Max(j - 1, 0)];
                mesh.Point(rings[i][j], Vector3.Cross(around, along));
            }
        }
        for (uint i = 0; i + 1 < rings.Length; i++)
        {
            for (uint j = 0; j + 1 < width; j++)
            {
                // Counted from first, because the cabin's points follow the body's in the same
                // mesh. With ten points a ring, i = 1 and j = 2 give first + 12, joined to + 13, +
                // 23 and + 22.
                var a = first + i * (uint)width + j;
                mesh.Quad(a, a + 1, a + (uint)width + 1, a + (uint)width);
            }
        }
        Close(rings[0], false);
        Close(rings[^1], true);

        void Close(Vector3[] ring, bool front)
        {
            for (var j = 0; j + 1 < width / 2; j++)
            {
                // Pairs a step on the right with its mirror on the left: for j = 0 of ten points,
                // these are 0, 1, 8 and 9.
                var (a, b, c, d) = (ring[j], ring[j + 1], ring[width - 2 - j], ring[width - 1 - j]);
                if (front) mesh.Face(a, b, c, d); else mesh.Face(d, c, b, a);
            }
        }
    }

    private static Mesh Wheel()
    {
        var mesh = new MeshBuilder();
        mesh.Tube(new(-0.12f, 0, 0), new(0.12f, 0, 0), WheelRadius, WheelRadius, 20);
        mesh.Part = 1;
        mesh.Tube(new(-0.13f, 0, 0), new(0.13f, 0, 0), 0.08f, 0.08f, 10);
        for (var i = 0; i < 5; i++)
        {
            // Each spoke is turned 72 degrees further about the axle. Place holds for whatever is
            // added next, so reset it before adding an unturned shape.
            mesh.Place = Matrix4x4.CreateRotationX(i * MathF.Tau / 5);
            mesh.Box(new(0, 0.14f, 0), new(0.25f, 0.24f, 0.05f));
        }
        return mesh.Build("plain wheel");
    }
}
