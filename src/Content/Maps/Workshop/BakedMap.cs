using Slipline.Content.Baking;

namespace Slipline.Content.Maps;

/// <summary>A map that the build makes from its plan.</summary>
internal sealed class BakedMap(MapPlan plan) : IBakedAsset
{
    public string Path => PathOf(plan);

    public IReadOnlyList<string> Sources { get; } =
    [
        "src/Content/Maps",
        "src/Game/World/Splines",
        "!src/Content/Maps/Cards",
        "!src/Content/Maps/MapCard.cs",
        "!src/Content/Maps/MapStudio.cs",
        "!src/Content/Maps/MapTraffic.cs",
        "!src/Content/Maps/OpenMap.cs",
    ];

    public void Bake(Stream to) => MapBuilder.Build(plan).Write(to);

    public static MapModel Open(MapPlan plan)
    {
        using var stream = BakedAssets.Open(PathOf(plan));
        return MapModel.Read(new BufferedStream(stream, 1 << 20));
    }

    private static string PathOf(MapPlan plan) => $"maps/{plan.Key}.map";
}
