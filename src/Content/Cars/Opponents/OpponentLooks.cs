using Slipline.Engine.Assets;
using Slipline.Game.Ai;
using Slipline.Game.Ecs;

namespace Slipline.Content.Cars;

/// <summary>The cars that opponents drive. Every car of <see cref="CarList"/> has a look here, and every class at least four.</summary>
public static class OpponentLooks
{
    public static readonly IReadOnlyList<OpponentLook> All =
    [
        new(101, Pebble.Car, "Club", "Saucer", [0x2A78D8, 0x3CA8D8]),
        new(102, Pebble.Car, "Rally", "Comb", [0xE8E6DE, 0x9AA4B0]),
        new(103, Pebble.Car, "Sprint", "Clover", [0x4EAE2C, 0x14946E]),
        new(104, Pebble.Car, "Turbo", "Talon", [0xD0201C, 0xD42A78]),
        new(201, Vireo.Car, "Street", "Lattice", [0xF0C018, 0xF07818]),
        new(202, Vireo.Car, "Cup", "Blade", [0x7A3CC8, 0xC82C96]),
        new(301, Aldane.Car, "Touring", "Turbine", [0x1C8C84, 0x2C64C0]),
        new(302, Aldane.Car, "Sport", "Comb", [0xB81824, 0xE4E2DA]),
        new(401, Solenne.Car, "Corsa", "Comb", [0x1E5CE0, 0x38B4E0]),
        new(402, Solenne.Car, "Trophy", "Talon", [0xF0D020, 0x9CD41C]),
        new(501, Redoubt.Car, "Outlaw", "Anvil", [0xE85C10, 0xC01818]),
        new(502, Redoubt.Car, "Boss", "Blade", [0xDCDCD8, 0x8448C8]),
        new(601, Ixion.Car, "Apex", "Blade", [0x8CD818, 0x18C49C]),
        new(602, Ixion.Car, "Ember", "Talon", [0xF06410, 0xD8181C]),
        new(603, Ixion.Car, "Glacier", "Turbine", [0xE8ECF0, 0x6CBCE8]),
        new(604, Ixion.Car, "Nocturne", "Comb", [0x5C2CC0, 0x2038B8]),
        new(701, Sprig.Car, "Hauler", "Trident", [0xF07818, 0x8448C8]),
        new(801, Halcyon.Car, "Longtail", "Corona", [0x0C8CC0, 0xE0B020]),
    ];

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
/// <param name="Colors">Paints as 0xRRGGBB; the look changes between them from visit to visit.</param>
public sealed record OpponentLook(int Hash, PlayerCar Car, string Edition, string Rim, uint[] Colors)
{
    public string Key => $"opponents/{Hash}";

    /// <summary>Never that of the player's own car. The looks of one car are numbered in a row, so that each has another one.</summary>
    public int Plate => 1 + Hash % (NumberPlates.Count - 1);

    public PvpBotVisualConfig ToConfig() =>
        new($"{Car.Name} {Edition}", Hash, Car.Hash, Key, [.. Colors.Select(static rgb => Color.Hex(rgb))]);
}
