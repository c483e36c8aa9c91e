using Slipline.Engine.Drawing;

namespace Slipline.Content.Garage;

/// <summary>Walls with ribs and a line of light, beams with long lamps, and windows onto the evening.</summary>
public static class ShowroomHall
{
    public const float HalfSize = 11;
    private const float Height = 5.2f, Rib = 1.1f;

    private enum Part { Wall, Rib, Lamp, Line, Window, Beam }

    public static SceneObject Build()
    {
        var mesh = new MeshBuilder();
        for (var side = 0; side < 4; side++)
        {
            // Each wall is built as the one at the far end, then turned into its place.
            mesh.Place = Matrix4x4.CreateRotationY(MathF.PI / 2 * side);
            Wall(mesh, hasWindows: side != 2);
        }
        mesh.Place = Matrix4x4.Identity;
        Ceiling(mesh);
        var hall = new SceneObject("Hall");
        hall.Add(new MeshRenderer
        {
            Mesh = mesh.Build("showroom hall"), CastsShadow = false,
            Materials =
            [
                new("wall") { BaseColor = Color.Hex(0x2B2E36), Smoothness = 0.25f },
                new("rib") { BaseColor = Color.Hex(0x1B1D23), Smoothness = 0.45f },
                new("lamp") { BaseColor = Color.White, Emission = Color.Hex(0xFFF3E2) * 1.5f },
                new("line") { BaseColor = Color.Hex(0xD9FF00), Emission = Color.Hex(0xD9FF00) * 0.9f },
                new("window") { BaseColor = Color.Black, Emission = Color.White * 0.8f, BaseMap = Evening() },
                new("beam") { BaseColor = Color.Hex(0x16181C), Smoothness = 0.3f },
            ],
        });
        return hall;
    }

    private static void Wall(MeshBuilder mesh, bool hasWindows)
    {
        Use(mesh, Part.Wall);
        mesh.Face(new(HalfSize, 0, HalfSize), new(-HalfSize, 0, HalfSize), new(-HalfSize, Height, HalfSize), new(HalfSize, Height, HalfSize));
        Use(mesh, Part.Rib);
        for (var x = -HalfSize + Rib; x < HalfSize; x += Rib) mesh.Box(new(x, Height / 2, HalfSize - 0.06f), new(0.07f, Height, 0.12f));
        mesh.Box(new(0, 0.14f, HalfSize - 0.09f), new(HalfSize * 2, 0.28f, 0.18f));
        Use(mesh, Part.Line);
        mesh.Box(new(0, 0.315f, HalfSize - 0.1f), new(HalfSize * 2, 0.035f, 0.06f));
        if (!hasWindows) return;
        for (var i = -2; i <= 2; i++)
        {
            var (x, z) = (i * 3.3f, HalfSize - 0.14f);
            Use(mesh, Part.Window);
            // Every window shows its part of one view.
            var (left, right, back) = ((i + 2) / 5f, (i + 3) / 5f, -Vector3.UnitZ);
            mesh.Quad(mesh.Point(new(x + 1.42f, 2.5f, z), back, new(right, 0)), mesh.Point(new(x - 1.42f, 2.5f, z), back, new(left, 0)),
                mesh.Point(new(x - 1.42f, 3.9f, z), back, new(left, 1)), mesh.Point(new(x + 1.42f, 3.9f, z), back, new(right, 1)));
            Use(mesh, Part.Beam);
            mesh.Box(new(x, 2.46f, z), new(3, 0.08f, 0.1f));
            mesh.Box(new(x, 3.94f, z), new(3, 0.08f, 0.1f));
            for (var j = -1; j <= 1; j++) mesh.Box(new(x + j * 1.44f, 3.2f, z), new(j == 0 ? 0.04f : 0.09f, 1.5f, 0.1f));
        }
    }

    private static void Ceiling(MeshBuilder mesh)
    {
        Use(mesh, Part.Beam);
        mesh.Face(new(-HalfSize, Height, HalfSize), new(-HalfSize, Height, -HalfSize), new(HalfSize, Height, -HalfSize), new(HalfSize, Height, HalfSize));
        for (var z = -9f; z <= 9; z += 3) mesh.Box(new(0, Height - 0.2f, z), new(HalfSize * 2, 0.28f, 0.16f));
        foreach (var x in (float[])[-5.6f, 0, 5.6f])
        {
            Use(mesh, Part.Beam);
            mesh.Box(new(x, Height - 0.42f, 0), new(1.1f, 0.12f, 15));
            Use(mesh, Part.Lamp);
            mesh.Box(new(x, Height - 0.5f, 0), new(0.9f, 0.05f, 14.8f));
        }
    }

    /// <summary>Hills before the last light.</summary>
    private static Texture Evening()
    {
        const int Width = 512, Height = 64;
        var pixels = new byte[Width * Height * 4];
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
            {
                var ridge = 0.3f + 0.12f * MathF.Sin(x * 0.021f) + 0.05f * MathF.Sin(x * 0.057f + 1) + 0.015f * MathF.Sin(x * 0.21f);
                var up = y / (float)Height;
                var color = up < ridge ? Color.Hex(0x2A2A44) : Color.Lerp(Color.Hex(0xFFB070), Color.Hex(0x5A5F9A), MathF.Min(1, (up - ridge) * 1.7f));
                var at = (y * Width + x) * 4;
                (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = ((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), 255);
            }
        return new Texture("evening", Width, Height, pixels);
    }

    private static void Use(MeshBuilder mesh, Part part) => mesh.Part = (int)part;
}
