/*
 * Furnishes the hall along its wall. Cabinets, benches and tyres go into one mesh and are told
 * apart by vertex colour alone, while each rim is an object of its own from RimList. The helpers
 * draw in local metres, with +z toward the wall, and RadialShapes.At carries them to their angle.
 * Each helper sets the mesh's place and colour itself, so their order is free.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Garage;

/// <summary>The furniture of the hall: cabinets, tyres, a bench, and rims on the wall.</summary>
public static class ShowroomFurniture
{
    private const float Wall = ShowroomHall.Radius;
    /// <summary>
    /// Turns metres along the wall into degrees, about 5.46 for each. The wall picture's middle is
    /// at 180 degrees, so the tools' bay is at about 120 and the rims' at about 240.
    /// </summary>
    private const float DegreesAMetre = 1 / (Wall * Angles.ToRadians);
    private const float ToolsAt = 180 - HallWall.Bay * DegreesAMetre;
    private const float RimsAt = 180 + HallWall.Bay * DegreesAMetre;
    private const int RimsInARow = 6;

    private static readonly Color Black = Color.Hex(0x22242A);
    private static readonly Color Red = Color.Hex(0xA82A1C);
    private static readonly Color Steel = Color.Hex(0xA4A8B0);
    private static readonly Color Leather = Color.Hex(0x7A4A2C);

    public static IEnumerable<SceneObject> Build()
    {
        var mesh = new MeshBuilder();
        // Five cabinets, 1.1 m apart along the wall, centred under the painted tools.
        for (var i = -2; i <= 2; i++)
            Cabinet(mesh, RadialShapes.At(ToolsAt + i * 1.1f * DegreesAMetre, Wall - 0.4f));
        foreach (var angle in (float[])[150, 210])
            Bench(mesh, RadialShapes.At(angle, Wall - 0.6f));
        foreach (var (angle, count) in ((float, int)[])[(58, 4), (62.5f, 3), (76, 5), (-74, 4), (-78.5f, 2)])
            Tyres(mesh, RadialShapes.At(angle, Wall - 0.8f), count);
        var furniture = new SceneObject("Furniture");
        furniture.Add(
            new MeshRenderer
            {
                Mesh = mesh.Build("furniture"),
                Materials = [new("furniture") { Smoothness = 0.1f }],
                CastsShadow = false,
            }
        );
        // Take allows for fewer than twelve designs; the rest of the places then stay empty.
        return [furniture, .. RimList.Designs.Keys.Take(RimsInARow * 2).Select(Rim)];
    }

    private static SceneObject Rim(string name, int number)
    {
        // Columns are 1 m apart and centred on the bay. Number 8 is in column 2, half a metre
        // before the bay's middle, and in the second row, at a height of 1.3 + 1.05 = 2.35 m.
        var angle = RimsAt + (number % RimsInARow - (RimsInARow - 1) / 2f) * DegreesAMetre;
        var rim = RimList.Build(name);
        rim.Transform.LocalPosition = RadialShapes.At(angle, Wall - 0.14f).Translation with { Y = 1.3f + number / RimsInARow * 1.05f };
        rim.Transform.LocalRotation = Angles.FromEuler(0, angle + 90, 0);
        // The extra 90 degrees above set the rim's x axis square to the wall, so the smaller x
        // makes it shallower, not oval.
        rim.Transform.LocalScale = new Vector3(0.34f, 0.4f, 0.4f);
        return rim;
    }

    private static void Cabinet(MeshBuilder mesh, Matrix4x4 place)
    {
        (mesh.Place, mesh.Color) = (place, Black);
        mesh.Box(new(0, 0.47f, 0), new(1.02f, 0.94f, 0.6f));
        for (var drawer = 0; drawer < 4; drawer++)
        {
            mesh.Color = Red;
            mesh.Box(new(0, 0.2f + drawer * 0.2f, -0.31f), new(0.94f, 0.175f, 0.03f));
            mesh.Color = Steel;
            mesh.Box(new(0, 0.255f + drawer * 0.2f, -0.33f), new(0.8f, 0.03f, 0.02f));
        }
        // The top keeps the steel colour of the last handle.
        mesh.Box(new(0, 0.965f, -0.02f), new(1.08f, 0.05f, 0.68f));
    }

    private static void Bench(MeshBuilder mesh, Matrix4x4 place)
    {
        (mesh.Place, mesh.Color) = (place, Black);
        foreach (var x in (float[])[-1, 1])
            mesh.Box(new(x * 1.08f, 0.3f, 0), new(0.06f, 0.6f, 0.7f));
        mesh.Color = Leather;
        // Seats 0.67 m wide at steps of 0.7 m leave gaps of 3 cm. The backrest is on the +z side,
        // so one sits facing the middle.
        foreach (var x in (float[])[-0.7f, 0, 0.7f])
        {
            mesh.Box(new(x, 0.34f, -0.02f), new(0.67f, 0.18f, 0.66f));
            mesh.Box(new(x, 0.64f, 0.26f), new(0.67f, 0.42f, 0.16f));
        }
    }

    private static void Tyres(MeshBuilder mesh, Matrix4x4 place, int count)
    {
        const float Thick = 0.24f;
        mesh.Color = Color.Hex(0x2A2A2E);
        for (var i = 0; i < count; i++)
        {
            // The quarter turn comes first and lays the tyre flat, its width pointing up. Then it
            // is lifted onto those below and pushed up to 2.5 cm aside, so that the stack looks
            // uneven, and last carried to its place.
            mesh.Place =
                Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0.025f * MathF.Sin(i * 2.4f), i * Thick, 0) * place;
            mesh.Lathe([(0, 0.28f, 0), (0.04f, 0.34f, 0), (Thick - 0.04f, 0.34f, 0), (Thick, 0.28f, 0), (Thick - 0.02f, 0.2f, 0)], 16);
        }
    }
}
