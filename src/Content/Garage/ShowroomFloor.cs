using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Content.Garage;

/// <summary>Polished concrete in large slabs, and the turntable's plate with its ring of light.</summary>
public static class ShowroomFloor
{
    public const float TableRadius = 3.05f;

    private const float Slab = 3, Joint = 0.012f;
    private const int Around = 72;

    public static SceneObject Build()
    {
        var mesh = new MeshBuilder();
        var half = ShowroomHall.HalfSize;
        mesh.Face(new(-half, 0, -half), new(-half, 0, half), new(half, 0, half), new(half, 0, -half));
        mesh.Part = 1;
        for (var i = -(int)(half / Slab); i <= half / Slab; i++)
        {
            Strip(mesh, new(i * Slab - Joint, 0.002f, -half), new(i * Slab + Joint, 0.002f, half));
            Strip(mesh, new(-half, 0.002f, i * Slab - Joint), new(half, 0.002f, i * Slab + Joint));
        }
        mesh.Part = 2;
        Ring(mesh, 0, TableRadius, 0.006f);
        mesh.Part = 1;
        for (var i = 1; i < 4; i++) Ring(mesh, TableRadius * i / 4 - 0.006f, TableRadius * i / 4 + 0.006f, 0.008f);
        Ring(mesh, TableRadius, TableRadius + 0.05f, 0.008f);
        mesh.Part = 3;
        Ring(mesh, TableRadius + 0.05f, TableRadius + 0.085f, 0.01f);
        mesh.Part = 4;
        // Marks like those of a clock, so that one sees the table turn.
        for (var i = 0; i < 36; i++)
        {
            mesh.Place = Matrix4x4.CreateRotationY(MathF.Tau * i / 36);
            Strip(mesh, new(-0.008f, 0.009f, TableRadius + 0.2f), new(0.008f, 0.009f, TableRadius + (i % 9 == 0 ? 0.55f : 0.3f)));
        }

        var floor = new SceneObject("Floor");
        floor.Add(new MeshRenderer
        {
            Mesh = mesh.Build("showroom floor"), CastsShadow = false,
            Materials =
            [
                new("concrete") { BaseColor = Color.Hex(0x34363C), Smoothness = 0.72f, Mirrors = true },
                new("joint") { BaseColor = Color.Hex(0x101114), Smoothness = 0.3f },
                new("plate") { BaseColor = Color.Hex(0x26282D), Smoothness = 0.82f, Mirrors = true },
                new("ring") { BaseColor = Color.Hex(0xD9FF00), Emission = Color.Hex(0xD9FF00) * 1.4f },
                new("mark") { BaseColor = Color.Hex(0x83868E), Smoothness = 0.4f },
            ],
        });
        // The car's springs stand on it.
        floor.Add(new BoxCollider { Size = new(2 * half, 1, 2 * half), Center = new(0, -0.5f, 0) });
        return floor;
    }

    private static void Strip(MeshBuilder mesh, Vector3 low, Vector3 high) =>
        mesh.Face(low, low with { Z = high.Z }, high, low with { X = high.X });

    private static void Ring(MeshBuilder mesh, float inner, float outer, float height)
    {
        for (var i = 0; i < Around; i++)
        {
            var (from, to) = (Out(i), Out(i + 1));
            var up = new Vector3(0, height, 0);
            if (inner > 0) mesh.Face(from * inner + up, from * outer + up, to * outer + up, to * inner + up);
            else mesh.Triangle(mesh.Point(up, Vector3.UnitY), mesh.Point(from * outer + up, Vector3.UnitY), mesh.Point(to * outer + up, Vector3.UnitY));
        }

        static Vector3 Out(int i) => new(MathF.Sin(MathF.Tau * i / Around), 0, MathF.Cos(MathF.Tau * i / Around));
    }
}
