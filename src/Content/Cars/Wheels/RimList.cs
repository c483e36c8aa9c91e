using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars.Wheels;

/// <summary>All rims, by name. A new one is a line at the end.</summary>
public static class RimList
{
    public static readonly IReadOnlyDictionary<string, RimDesign> Designs = new Dictionary<string, RimDesign>
    {
        ["Quint"] = new(5) { Width = (0.2f, 0.15f) },
        ["Fork"] = new(5) { Pair = (6, 30), Width = (0.11f, 0.07f), Dish = 0.08f },
        ["Twine"] = new(6) { Pair = (14, 12), Width = (0.075f, 0.06f), Dish = 0.13f },
        ["Turbine"] = new(9) { Sweep = 26, Width = (0.12f, 0.1f), Dish = 0.05f, Bulge = 0.015f },
        ["Anvil"] = new(5) { Width = (0.26f, 0.2f), Dish = 0.02f, Bulge = 0.05f, Lip = 0.1f, Step = 0.07f, Hub = 0.2f },
        ["Lattice"] = new(9) { Pair = (4, 22), Width = (0.06f, 0.045f), Dish = 0.12f, Lip = 0.08f, Step = 0.03f },
        ["Blade"] = new(6) { Sweep = -10, Width = (0.16f, 0.085f), Dish = 0.17f, Bulge = 0.0f, Lip = 0.035f },
        ["Saucer"] = new(8) { Width = (0.2f, 0.34f), Dish = 0.03f, Bulge = 0.03f },
    };

    public static readonly Color Silver = Color.Hex(0xB9BDC6);

    /// <summary>A rim's number in saved games: its place in the list, from 1 on. New rims go to the end.</summary>
    public static int HashOf(string name) => Designs.Keys.ToList().IndexOf(name) + 1;

    private static readonly Dictionary<string, Mesh> Meshes = [];
    private static Mesh? _far;

    /// <summary>A wheel with this rim. Its first material, the rim's paint, is its own.</summary>
    public static SceneObject Build(string name, Color? paint = null)
    {
        if (!Meshes.TryGetValue(name, out var mesh)) Meshes[name] = mesh = WheelShape.Near(Designs[name]);
        var wheel = new SceneObject("Rim " + name);
        wheel.Add(new MeshRenderer
        {
            Mesh = mesh, FarMesh = _far ??= WheelShape.Far(), FarFrom = 26,
            Materials =
            [
                new("rim") { BaseColor = paint ?? Silver, Metallic = 0.9f, Smoothness = 0.72f },
                new("brake") { Metallic = 0.6f, Smoothness = 0.45f },
                new("tyre") { BaseColor = Color.Hex(0x1B1B1D), Smoothness = 0.12f },
            ],
        });
        return wheel;
    }
}
