using System.Collections.Concurrent;
using Slipline.Content.Baking;

namespace Slipline.Content.Cars;

/// <summary>Has the build loft and cut a car's body, which takes too long for the start of the game.</summary>
public sealed class BakedCar(CarBlueprint blueprint) : IBakedAsset
{
    private static readonly ConcurrentDictionary<string, CarShape> Opened = [];
    private static readonly ConcurrentDictionary<string, Lazy<CarShape>> Made = [];

    /// <summary>All that decides how a car looks.</summary>
    public static readonly IReadOnlyList<string> Workshop =
    [
        "src/Content/Cars",
        "src/Content/Painting",
        "src/Content/Icons/Shape.cs",
        "src/Game/Garage/CarSlot.cs",
        "!src/Content/Cars/Handling",
        "!src/Content/Cars/Models/RoadPhotos.cs",
        "!src/Content/Cars/Traffic/TrafficChassis.cs",
    ];

    public string Path => PathOf(blueprint);
    public IReadOnlyList<string> Sources => Workshop;

    public void Bake(Stream to)
    {
        using var writer = new BinaryWriter(to);
        Make(blueprint).Write(writer);
    }

    /// <summary>For the build: once for the body, its picture and all its liveries.</summary>
    public static CarShape Make(CarBlueprint blueprint) => Made.GetOrAdd(blueprint.Name, _ => new(() => CarShape.Build(blueprint))).Value;

    /// <summary>Shared by all cars of the kind.</summary>
    public static CarShape Open(CarBlueprint blueprint) =>
        Opened.GetOrAdd(
            PathOf(blueprint),
            static path =>
            {
                using var reader = new BinaryReader(BakedAssets.Open(path));
                return CarShape.Read(reader, path);
            }
        );

    private static string PathOf(CarBlueprint blueprint) => $"cars/{blueprint.Name.ToLowerInvariant().Replace(' ', '-')}.mesh";
}
