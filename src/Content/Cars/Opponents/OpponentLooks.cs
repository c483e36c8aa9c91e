using System.Collections.Concurrent;
using Slipline.Content.Baking;
using Slipline.Content.Painting;
using Slipline.Engine.Assets;
using Slipline.Engine.Drawing;
using Slipline.Game.Ai;
using Slipline.Game.Ecs;
using static Slipline.Content.Cars.Patterns;

namespace Slipline.Content.Cars;

/// <summary>The cars that opponents drive. Every car of <see cref="CarList"/> has a look here, and every class at least four.</summary>
public static class OpponentLooks
{
    private const uint White = 0xF0EEE6;
    private const uint Black = 0x15161A;

    public static readonly IReadOnlyList<OpponentLook> All =
    [
        new(101, Pebble.Car, "Club", "Saucer", new(12, 0x1E6CD8, White, Sweep(0.2f, 0.36f, -0.1f), Stripe(0, 0.17f))),
        new(102, Pebble.Car, "Rally", "Comb", new(27, White, 0xD8301C, Behind(-0.75f, -0.7f), Slashes(-0.35f, 3, 0.08f, -0.7f))),
        new(103, Pebble.Car, "Sprint", "Clover", new(41, 0x2C9C3C, 0xF6D020, Stripe(0.08f, 0.3f), Belt(0, 0.33f))),
        new(201, Vireo.Car, "Street", "Lattice", new(19, 0xF0C018, Black, Stripe(0.06f, 0.28f), Belt(0, 0.33f, 0.02f))),
        new(202, Vireo.Car, "Cup", "Blade", new(55, 0x6C30C4, 0xF88420, Behind(-1.1f, -0.9f), Belt(0, 0.33f, 0.02f))),
        new(301, Aldane.Car, "Touring", "Turbine", new(30, 0x14807C, White, Sweep(0.2f, 0.38f, -0.6f), Stripe(0, 0.14f))),
        new(302, Aldane.Car, "Sport", "Comb", new(16, 0xB81824, White, Behind(-1.2f, -0.7f), Belt(0, 0.34f, 0.02f))),
        new(401, Solenne.Car, "Corsa", "Comb", new(7, 0x38A0DC, 0xF07414, Stripe(0, 0.17f), Belt(0, 0.3f))),
        new(402, Solenne.Car, "Trophy", "Talon", new(21, 0xF0D020, 0x0F5C3C, Stripe(0.06f, 0.3f), Belt(0, 0.3f))),
        new(501, Redoubt.Car, "Outlaw", "Anvil", new(66, 0xE85C10, Black, Stripe(0.05f, 0.36f), Slashes(-1.62f, 3, 0.14f, 0.1f))),
        new(502, Redoubt.Car, "Boss", "Blade", new(11, White, 0x7438C0, Stripe(0.05f, 0.36f), Sweep(0.2f, 0.36f, -0.5f))),
        new(601, Ixion.Car, "Apex", "Blade", new(3, 0x84D414, Black, Slashes(-0.3f, 5, 0.14f, -1.1f), Stripe(0, 0.1f))),
        new(602, Ixion.Car, "Ember", "Talon", new(77, 0xF06410, White, Behind(-0.4f, -1.1f), Stripe(0, 0.1f))),
        new(603, Ixion.Car, "Glacier", "Turbine", new(24, White, 0x1C78D0, Sweep(0.1f, 0.34f, -0.3f), Stripe(0.06f, 0.26f))),
        new(701, Sprig.Car, "Hauler", "Trident", new(9, 0xF07818, 0x3C1C44, Sweep(0.2f, 0.46f, -0.6f), Stripe(0, 0.2f))),
        new(702, Sprig.Car, "Ranch", "Button", new(88, 0xD0201C, White, Slashes(-0.9f, 3, 0.12f, -0.6f), Stripe(0.1f, 0.34f))),
        new(801, Halcyon.Car, "Longtail", "Corona", new(1, 0x0C7CC0, 0xF0B020, Sweep(0.1f, 0.36f, -1), Stripe(0, 0.14f))),
        new(802, Halcyon.Car, "Comet", "Vortex", new(13, 0xC81A22, White, Sweep(0.1f, 0.3f, -0.8f), Stripe(0.06f, 0.2f))),
    ];

    public static IEnumerable<IBakedAsset> Baked => All.Select(static look => look.BakedPaint);

    public static IReadOnlyList<PvpBotVisualConfig> Configs => [.. All.Select(static look => look.ToConfig())];

    public static void Register(AssetRegistry assets)
    {
        foreach (var look in All)
            assets.Register(look.Key, () => new Template<EntityView>(look.Key, () => OpponentCar.Build(look)));
    }
}

/// <summary>One of the player's cars as an opponent drives it.</summary>
/// <param name="Hash">Unique among the looks.</param>
/// <param name="Edition">Follows the car's name.</param>
/// <param name="Rim">A name from <see cref="RimList"/>.</param>
public sealed record OpponentLook(int Hash, PlayerCar Car, string Edition, string Rim, RaceLivery Livery)
{
    private static readonly ConcurrentDictionary<int, Texture> Opened = [];

    public string Key => $"opponents/{Hash}";

    /// <summary>Never that of the player's own car. The looks of one car are numbered in a row, so that each has another one.</summary>
    public int Plate => 1 + Hash % (NumberPlates.Count - 1);

    public BakedPicture BakedPaint => new(Key, BakedCar.Workshop, () => Livery.DesignFor(Car).Paint(BakedCar.Make(Car.Shape).Near));

    /// <summary>Reads the paint from its baked file once.</summary>
    public Texture OpenPaint() => Opened.GetOrAdd(Hash, _ => BakedPaint.Open());

    /// <summary>Its colours are in its livery, which any other body colour would tint.</summary>
    public PvpBotVisualConfig ToConfig() => new($"{Car.Name} {Edition}", Hash, Car.Hash, Key, [Color.White]);
}
