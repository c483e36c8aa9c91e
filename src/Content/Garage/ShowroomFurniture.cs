using Slipline.Content.Cars.Wheels;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Garage;

/// <summary>What makes the hall a place to work in: cabinets, a bench, tyres, and rims on the wall.</summary>
public static class ShowroomFurniture
{
    private const float WallZ = ShowroomHall.HalfSize - 0.2f;

    public static IEnumerable<SceneObject> Build()
    {
        yield return Cabinets();
        var names = RimList.Designs.Keys.ToArray();
        for (var i = 0; i < names.Length; i++)
        {
            var rim = RimList.Build(names[i]);
            rim.Transform.LocalPosition = new Vector3(1.6f + i % 4 * 1.1f, i < 4 ? 1.35f : 2.45f, -WallZ + 0.1f);
            rim.Transform.LocalRotation = Angles.FromEuler(0, -90, 0);
            rim.Transform.LocalScale = new Vector3(0.34f, 0.42f, 0.42f);
            yield return rim;
        }
        for (var i = 0; i < 7; i++)
        {
            var tyre = RimList.Build("Saucer", Color.Hex(0x17181B));
            var (stack, level) = (i < 4 ? 0 : 1, i < 4 ? i : i - 4);
            tyre.Transform.LocalPosition = new Vector3(-8.2f + stack * 0.95f, 0.13f + level * 0.255f, -9.6f + stack * 0.2f);
            tyre.Transform.LocalRotation = Angles.FromEuler(0, i * 40, 90);
            tyre.Transform.LocalScale = new Vector3(0.36f, 0.36f, 0.36f);
            yield return tyre;
        }
    }

    private static SceneObject Cabinets()
    {
        var mesh = new MeshBuilder();
        const float Width = 1.05f;
        for (var i = 0; i < 6; i++)
        {
            var x = -5.6f + i * Width;
            mesh.Part = 0;
            mesh.Box(new(x, 0.5f, WallZ - 0.35f), new(Width - 0.03f, 0.9f, 0.6f));
            for (var drawer = 0; drawer < 4; drawer++)
            {
                mesh.Part = 1;
                mesh.Box(new(x, 0.2f + drawer * 0.2f, WallZ - 0.66f), new(Width - 0.1f, 0.175f, 0.03f));
                mesh.Part = 2;
                mesh.Box(new(x, 0.26f + drawer * 0.2f, WallZ - 0.69f), new(Width - 0.3f, 0.018f, 0.03f));
            }
        }
        mesh.Part = 2;
        mesh.Box(new(-5.6f + 2.5f * Width, 0.98f, WallZ - 0.36f), new(Width * 6 + 0.1f, 0.06f, 0.7f));
        mesh.Part = 0;
        mesh.Box(new(-5.6f + 2.5f * Width, 1.75f, WallZ - 0.05f), new(Width * 6, 1.2f, 0.05f));
        mesh.Part = 2;
        for (var i = 0; i < 14; i++)
        {
            // Spanners, from large to small.
            var (x, length) = (-5.7f + i * 0.3f, 0.55f - i * 0.025f);
            mesh.Box(new(x, 1.9f - length / 2 + 0.2f, WallZ - 0.1f), new(0.035f, length, 0.02f));
            mesh.Box(new(x, 2.12f, WallZ - 0.1f), new(0.08f, 0.07f, 0.02f));
        }
        var cabinets = new SceneObject("Cabinets");
        cabinets.Add(new MeshRenderer
        {
            Mesh = mesh.Build("cabinets"), CastsShadow = false,
            Materials =
            [
                new("cabinet") { BaseColor = Color.Hex(0x1A1C21), Smoothness = 0.5f },
                new("drawer") { BaseColor = Color.Hex(0xB8431F), Smoothness = 0.7f },
                new("steel") { BaseColor = Color.Hex(0x9A9EA6), Metallic = 0.8f, Smoothness = 0.6f },
            ],
        });
        return cabinets;
    }
}
