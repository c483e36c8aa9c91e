using System.Collections.Concurrent;
using Slipline.Content.Baking;

namespace Slipline.Content.Cars;

/// <summary>Makes a car's meshes and textures during the build, since that takes too long while the game starts.</summary>
public sealed class BakedCar(CarBlueprint blueprint) : IBakedAsset
{
    private static readonly ConcurrentDictionary<(string Path, int Plate), CarShape> Opened = [];
    private static readonly ConcurrentDictionary<string, Lazy<CarShape>> Made = [];

    /// <summary>The source files that a car's look depends on.</summary>
    public static readonly IReadOnlyList<string> Workshop =
    [
        "src/Content/Cars",
        "src/Content/Painting",
        "src/Content/Icons/Shape.cs",
        "src/Game/Garage/CarSlot.cs",
        "!src/Content/Cars/Handling",
        "!src/Content/Cars/Traffic/TrafficChassis.cs",
    ];

    public string Path => PathOf(blueprint);
    public IReadOnlyList<string> Sources => Workshop;

    public void Bake(Stream to)
    {
        using var writer = new BinaryWriter(to);
        Make(blueprint).Write(writer);
    }

    /// <summary>Builds the shape once; the car's mesh file, its picture and its liveries share it. Only the build calls it.</summary>
    public static CarShape Make(CarBlueprint blueprint) => Made.GetOrAdd(blueprint.Name, _ => new(() => CarShape.Build(blueprint))).Value;

    /// <summary>Reads the shape from its baked file once; all cars of the kind with the same plate share it.</summary>
    /// <param name="plate">One of the model's <see cref="NumberPlates"/>.</param>
    public static CarShape Open(CarBlueprint blueprint, int plate = NumberPlates.Own) =>
        Opened.GetOrAdd(
            (PathOf(blueprint), plate),
            key => key.Plate == NumberPlates.Own ? Read(key.Path) : Open(blueprint).WithPlate(plate)
        );

    private static CarShape Read(string path)
    {
        using var reader = new BinaryReader(BakedAssets.Open(path));
        return CarShape.Read(reader, path);
    }

    private static string PathOf(CarBlueprint blueprint) => $"cars/{blueprint.Name.ToLowerInvariant().Replace(' ', '-')}.mesh";
}
