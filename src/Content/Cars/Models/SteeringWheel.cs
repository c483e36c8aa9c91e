/*
 * Builds the steering wheel's mesh once, when the type is first used: a ring for the rim, a hub
 * and three spokes, all through one MeshBuilder whose colour and placement apply to what is added
 * next.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>Turns about its z axis; the driver looks at it from -z.</summary>
public static class SteeringWheel
{
    private const float Radius = 0.175f,
        Grip = 0.016f;

    public static readonly Mesh Mesh = Build();

    public static readonly Material[] Materials = [new("steering wheel") { Smoothness = 0.1f }];

    private static Mesh Build()
    {
        const int Around = 24,
            Thick = 4;
        var mesh = new MeshBuilder { Color = Color.Hex(0x383634) };
        for (var i = 0; i <= Around; i++)
        for (var j = 0; j <= Thick; j++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Around);
            var (up, over) = MathF.SinCos(MathF.Tau * j / Thick);
            var normal = new Vector3(cos * over, sin * over, up);
            mesh.Point(new Vector3(cos * Radius, sin * Radius, 0) + normal * Grip, normal);
            // The first row and column have no neighbours to join yet; both loops run one step
            // past the circle to close it.
            if (i == 0 || j == 0)
                continue;
            // A row has Thick + 1 = 5 points, so the one beside this in the previous row is 5
            // back. At i = 1, j = 1, last is 6 and the quad is 0, 5, 6, 1.
            var last = (uint)mesh.VertexCount - 1;
            mesh.Quad(last - Thick - 2, last - 1, last, last - Thick - 1);
        }
        mesh.Tube(new(0, -0.01f, 0.03f), new(0, -0.01f, -0.004f), 0.058f, 0.05f, 12);
        mesh.Color = Color.Hex(0x55534F);
        foreach (var angle in (float[])[-4, 184, 270])
        {
            mesh.Place = Matrix4x4.CreateRotationZ(angle * Angles.ToRadians);
            // Drawn along +x and then turned by Place. The outer end stops at Radius, the middle
            // of the rim's tube, which hides its edge.
            mesh.Face(new(Radius, -0.013f, 0), new(0.03f, -0.026f, 0.012f), new(0.03f, 0.026f, 0.012f), new(Radius, 0.013f, 0));
        }
        mesh.Place = Matrix4x4.Identity;
        return mesh.Build("steering wheel");
    }
}
