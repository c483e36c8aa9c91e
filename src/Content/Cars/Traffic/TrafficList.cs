using Slipline.Content.Baking;
using Slipline.Engine.Assets;
using Slipline.Game.Ecs;

namespace Slipline.Content.Cars;

/// <summary>A vehicle of the traffic and the colours it is seen in.</summary>
public sealed record TrafficCar(CarBlueprint Shape, params Color[] Colors)
{
    /// <summary>kg.</summary>
    public float Mass { get; init; } = 1300;

    /// <summary>m/s² from a standstill.</summary>
    public float Acceleration { get; init; } = 4;

    /// <summary>How often the vehicle appears, relative to the others.</summary>
    public int Share { get; init; } = 1;

    public bool IsHeavy => Mass > 3000;

    /// <summary>The sound of the vehicle as it passes.</summary>
    public string Sound =>
        IsHeavy ? "traffic/truck"
        : Mass > 1600 ? "traffic/van"
        : "traffic/car";

    public string Key => "traffic/" + Shape.Name.ToLowerInvariant();
}

/// <summary>All traffic vehicles. To add one, write its blueprint and put it in this list.</summary>
public static class TrafficList
{
    private static readonly Color[] Everyday =
    [
        Color.Hex(0xD4D7DA),
        Color.Hex(0x1C60A8),
        Color.Hex(0x8E959D),
        Color.Hex(0xA82420),
        Color.Hex(0x24272C),
        Color.Hex(0x1C7460),
        Color.Hex(0x6E8CA8),
        Color.Hex(0x7C3450),
        Color.Hex(0xE6E2D6),
        Color.Hex(0xA8967A),
        Color.Hex(0x34465C),
        Color.Hex(0xB4582A),
    ];

    public static readonly IReadOnlyList<TrafficCar> All =
    [
        new(FamilyCars.Saloon, Everyday) { Share = 3 },
        new(Hatchback.Blueprint, Color.Hex(0x8CBCAC), Color.Hex(0xDCDEE0), Color.Hex(0xB83C28), Color.Hex(0x5C90BC), Color.Hex(0xD8C8A4))
        {
            Mass = 1100,
            Share = 2,
        },
        new(FamilyCars.Estate, Everyday) { Share = 2 },
        new(FamilyCars.Taxi, FamilyCars.Taxi.Paint),
        new(Van.Blueprint, Color.Hex(0xD8DADC), Color.Hex(0x2F5D7C), Color.Hex(0x8E959D), Color.Hex(0x2C7058))
        {
            Mass = 1900,
            Acceleration = 3,
        },
        new(Van.Bakery, Color.Hex(0xE0CC9C), Color.Hex(0x8C3028), Color.Hex(0xC07C34)) { Mass = 1900, Acceleration = 3 },
        new(Lorry.Blueprint, Color.Hex(0x2B5C8A), Color.Hex(0x9C2B24), Color.Hex(0xD2D4D6), Color.Hex(0x2C7058), Color.Hex(0xC8862C))
        {
            Mass = 4800,
            Acceleration = 2,
        },
        new(Bus.Blueprint, Color.Hex(0xC9442B), Color.Hex(0x2A7F8E)) { Mass = 7000, Acceleration = 2 },
    ];

    public static IEnumerable<IBakedAsset> Baked => All.Select(static car => new BakedCar(car.Shape));

    public static void Register(AssetRegistry assets)
    {
        foreach (var car in All)
            assets.Register(car.Key, () => TemplateOf(car));
    }

    /// <summary>The vehicle's meshes without physics, for pictures.</summary>
    public static SceneObject Look(TrafficCar car, int color = 0) =>
        CarTemplate.BuildTraffic(car.Shape, BakedCar.Open(car.Shape), car.Colors[color % car.Colors.Length], trim: color);

    /// <summary>Every copy gets one of the vehicle's colours, never that of the copy before it, and random trims and number plates.</summary>
    public static Template<EntityView> TemplateOf(TrafficCar car)
    {
        var color = 0;
        return new(
            car.Key,
            () =>
            {
                var plate = RandomSource.Looks.Range(0, NumberPlates.Count);
                color = (color + RandomSource.Looks.Range(1, Math.Max(car.Colors.Length, 2))) % car.Colors.Length;
                var built = CarTemplate.BuildTraffic(car.Shape, BakedCar.Open(car.Shape, plate), car.Colors[color], trim: plate);
                TrafficChassis.Mount(built, car);
                return built;
            }
        );
    }
}
