/*
 * Turns a table of rim designs into wheel objects that can be placed in a scene. The static fields
 * form a chain: the colours feed the designs, and from each design come a sharp mesh, a blurred
 * mesh and a studio mesh that is built on demand. Build looks these up by the rim's name, puts
 * them on one renderer and adds the component that swaps sharp for blurred at speed. Meshes and
 * the brake and tyre materials are shared between wheels, while the rim's paint is made anew for
 * each.
 */
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Economy;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>All rims by name, in the order of the store. They are bought for each car separately.</summary>
public static class RimList
{
    /// <summary>
    /// Static fields are set from top to bottom, so these colours must stay above the designs, and
    /// the designs above the meshes. A colour moved below would still be unset when a design copies
    /// it.
    /// </summary>
    private static readonly Color Graphite = Color.Hex(0x747880);
    private static readonly Color Bronze = Color.Hex(0xB08A50);
    private static readonly Color Chalk = Color.Hex(0xF0F0EC);

    /// <summary>
    /// What an entry leaves out keeps the default of RimDesign. A name used twice raises no error:
    /// the later entry replaces the earlier. Pair may be negative at one end, which makes the two
    /// bars cross: in Lattice, with (-10, 24), one bar of the first pair runs from +5 degrees at
    /// the hub to -12 at the edge, the other from -5 to +12.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, RimDesign> Designs = new Dictionary<string, RimDesign>
    {
        ["Saucer"] = new(Hash: 8, Spokes: 4, Money(300))
        {
            Width = (0.3f, 0.6f),
            Dish = 0.03f,
            Finish = Chalk,
        },
        ["Sprint"] = new(Hash: 9, Spokes: 6, Money(450))
        {
            Width = (0.16f, 0.12f),
            Dish = 0.15f,
            Bulge = 0.02f,
            Lip = 0.04f,
        },
        ["Quint"] = new(Hash: 1, Spokes: 5, Money(600)) { Width = (0.2f, 0.14f), Dish = 0.14f },
        ["Fork"] = new(Hash: 2, Spokes: 5, Money(800))
        {
            Pair = (14, 28),
            Width = (0.1f, 0.07f),
            Dish = 0.12f,
        },
        ["Anvil"] = new(Hash: 5, Spokes: 5, Money(1_000))
        {
            Width = (0.24f, 0.17f),
            Dish = 0.06f,
            Bulge = 0.04f,
            Lip = 0.09f,
            Step = 0.07f,
            Hub = 0.19f,
        },
        ["Button"] = new(Hash: 13, Spokes: 6, Money(1_100))
        {
            Width = (0.22f, 0.3f),
            Dish = 0.02f,
            Lip = 0.1f,
            Step = 0.08f,
            Hub = 0.3f,
            Finish = Chalk,
        },
        ["Twine"] = new(Hash: 3, Spokes: 5, Money(1_300))
        {
            Pair = (30, 14),
            Width = (0.08f, 0.075f),
            Dish = 0.13f,
        },
        ["Trident"] = new(Hash: 14, Spokes: 3, Money(1_400))
        {
            Pair = (34, 26),
            Width = (0.16f, 0.15f),
            Lip = 0.07f,
            Finish = Bronze,
        },
        ["Comb"] = new(Hash: 10, Spokes: 10, Money(1_600))
        {
            Width = (0.08f, 0.06f),
            Dish = 0.16f,
            Finish = Bronze,
        },
        ["Clover"] = new(Hash: 11, Spokes: 4, Money(2_000))
        {
            Pair = (40, 16),
            Width = (0.11f, 0.1f),
            Lip = 0.08f,
            Step = 0.04f,
            Finish = Bronze,
        },
        ["Turbine"] = new(Hash: 4, Spokes: 10, Money(2_300))
        {
            Sweep = 22,
            Width = (0.09f, 0.12f),
            Dish = 0.07f,
            Bulge = 0.015f,
        },
        ["Vortex"] = new(Hash: 15, Spokes: 8, Money(2_500))
        {
            Sweep = 34,
            Width = (0.1f, 0.3f),
            Dish = 0.05f,
            Lip = 0.035f,
            Finish = Bronze,
        },
        ["Talon"] = new(Hash: 12, Spokes: 7, Gems(20))
        {
            Sweep = -24,
            Width = (0.16f, 0.08f),
            Dish = 0.12f,
            Finish = Graphite,
        },
        ["Lattice"] = new(Hash: 6, Spokes: 9, Gems(30))
        {
            Pair = (-10, 24),
            Width = (0.055f, 0.05f),
            Dish = 0.1f,
            Lip = 0.07f,
            Step = 0.03f,
        },
        ["Corona"] = new(Hash: 16, Spokes: 7, Gems(35))
        {
            Pair = (2, 26),
            Width = (0.08f, 0.05f),
            Dish = 0.18f,
            Lip = 0.035f,
        },
        ["Blade"] = new(Hash: 7, Spokes: 5, Gems(40))
        {
            Pair = (4, 20),
            Sweep = -8,
            Width = (0.12f, 0.06f),
            Dish = 0.17f,
            Bulge = 0,
            Lip = 0.035f,
            Finish = Graphite,
        },
    };

    private static readonly Dictionary<string, Mesh> Meshes = Designs.ToDictionary(
        static rim => rim.Key,
        static rim => WheelShape.Near(rim.Value)
    );
    private static readonly Dictionary<string, Mesh> BlurredMeshes = Designs.ToDictionary(
        static rim => rim.Key,
        static rim => WheelShape.Blurred(rim.Value)
    );
    /// <summary>
    /// Unlike the two tables above, which are filled for every rim when the class is initialised,
    /// each of these costs nothing until the first wheel with that rim is built.
    /// </summary>
    private static readonly Dictionary<string, Lazy<Mesh>> StudioMeshes = Designs.ToDictionary(
        static rim => rim.Key,
        static rim => new Lazy<Mesh>(() => StudioWheel.Build(rim.Value))
    );
    /// <summary>
    /// Takes no design, so from afar all rims have the same form and differ by their paint alone.
    /// </summary>
    private static readonly Mesh Far = WheelShape.Far();

    /// <summary>From the hub outward: a dark bell, the disc, and the dark around it.</summary>
    private static readonly Material Brake = new("brake")
    {
        BaseMap = Pictures.Paint(
            "brake",
            1,
            64,
            static (_, v) =>
                Pictures.Between(v, (0.38f, 0x1A1B1E), (0.42f, 0x4E5056), (0.6f, 0x5E6066), (0.74f, 0x46484E), (0.78f, 0x08090A))
        ),
        Smoothness = 0.1f,
    };

    /// <summary>
    /// An unknown name throws, here as in PaintOf and Build.
    /// </summary>
    public static int HashOf(string name) => Designs[name].Hash;

    public static ColorMaterialInfo PaintOf(string name) => new(Designs[name].Finish, 0.45f, 0.62f);

    /// <summary>A wheel with this rim. Its first material, the rim's paint, is its own.</summary>
    public static SceneObject Build(string name)
    {
        var (wheel, paint) = (new SceneObject("Rim " + name), PaintOf(name));
        // The order of the materials has to match the slots of WheelShape: rim 0, brake 1, tyre 2.
        // The last two are shared objects, so a change to one of them would show on every wheel
        // that uses it.
        var renderer = wheel.Add(
            new MeshRenderer
            {
                Mesh = Meshes[name],
                FarMesh = Far,
                FarFrom = 26,
                StudioMesh = StudioMeshes[name].Value,
                Materials =
                [
                    new("rim")
                    {
                        BaseColor = paint.Color,
                        Metallic = paint.Metallic,
                        Smoothness = paint.Smoothness,
                    },
                    Brake,
                    WheelShape.Rubber,
                ],
            }
        );
        // The sharp look must be the mesh the renderer starts with, because WheelBlur begins as
        // not blurred. Neither look names materials, so a swap keeps whatever paint the renderer
        // has by then.
        wheel.Add(new WheelBlur(renderer, new(Meshes[name]), new(BlurredMeshes[name])));
        return wheel;
    }

    private static PriceConfigEntity Money(int price) => new(price, CurrencyType.money);

    private static PriceConfigEntity Gems(int price) => new(price, CurrencyType.gems);
}
