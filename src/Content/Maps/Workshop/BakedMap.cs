/*
 * Bakes a map by building it from its plan and writing it to a stream, and opens it again from the
 * path that PathOf makes of the plan's key for both.
 */
using Slipline.Content.Baking;

namespace Slipline.Content.Maps;

/// <summary>The baked file of a map, built from its plan.</summary>
internal sealed class BakedMap(MapPlan plan) : IBakedAsset
{
    public string Path => PathOf(plan);

    public IReadOnlyList<string> Sources { get; } =
    [
        $"src/Content/Maps/Plans/{plan.Name}.cs",
        .. plan.OwnSources,
        "src/Content/Maps/MapPlan.cs",
        "src/Content/Maps/RoadPlan.cs",
        "src/Content/Maps/Props",
        "src/Content/Maps/Rules",
        "src/Content/Maps/Surfaces",
        "src/Content/Maps/Workshop",
        "src/Game/World/Splines",
    ];

    public void Bake(Stream to) => MapBuilder.Build(plan).Write(to);

    public static MapModel Open(MapPlan plan)
    {
        using var stream = BakedAssets.Open(PathOf(plan));
        // The buffer of 1 MiB gathers small reads into few large ones.
        return MapModel.Read(new BufferedStream(stream, 1 << 20));
    }

    private static string PathOf(MapPlan plan) => $"maps/{plan.Key}.map";
}
